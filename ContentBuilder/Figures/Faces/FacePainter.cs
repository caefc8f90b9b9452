/*
 * Paints faces into square cells on a transparent ground, either one expression alone or the whole
 * set in a grid. PaintCell maps a cell to coordinates from -1 to 1, in which PaintFace lays skin,
 * eyes with brows, and mouth over each other. The caller owns the returned bitmap and must dispose
 * of it.
 */
using System.Numerics;
using SkiaSharp;

namespace ContentBuilder;

/// <summary>Paints the expressions of a face.</summary>
internal sealed class FacePainter(FaceStyle style, int cellSize)
{
    private const int Columns = 3;
    private const int Rows = 2;

    public SKBitmap Paint(Expression expression)
    {
        var picture = new SKBitmap(new SKImageInfo(cellSize, cellSize, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(picture);
        canvas.Clear();
        PaintCell(canvas, expression, Vector2.Zero);
        return picture;
    }

    /// <summary>All six in one picture, three to a row.</summary>
    public SKBitmap PaintAll()
    {
        var picture = new SKBitmap(new SKImageInfo(cellSize * Columns, cellSize * Rows, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(picture);
        canvas.Clear();
        // The number of the expression picks its cell, so reordering the enum moves the pictures.
        // Joy is 4: column 1, row 1, which starts at (256, 256) with cells of 256.
        foreach (var expression in Enum.GetValues<Expression>())
            PaintCell(canvas, expression, new Vector2((int)expression % Columns, (int)expression / Columns) * cellSize);
        return picture;
    }

    private void PaintCell(SKCanvas canvas, Expression expression, Vector2 corner)
    {
        canvas.Save();
        // The corner is in pixels, so the clip must come before the move and the scaling; it keeps
        // wide strokes out of the neighbouring cells.
        canvas.ClipRect(SKRect.Create(corner.X, corner.Y, cellSize, cellSize));

        // From here on 1 is half the picture, y points down, the middle is the middle of the face.
        canvas.Translate(corner.X + cellSize * 0.5f, corner.Y + cellSize * 0.5f);
        canvas.Scale(cellSize * 0.5f);
        PaintFace(canvas, expression);
        canvas.Restore();
    }

    private void PaintFace(SKCanvas canvas, Expression expression)
    {
        var eye = new EyePainter(style, canvas);
        // A single eye stays at the origin, without skin, brows or mouth; its place and those
        // styles are not used.
        if (style.SingleEye)
        {
            eye.Paint(expression, lightSide: 1);
            return;
        }

        PaintSkin(canvas);
        foreach (var side in new[] { 1f, -1f })
        {
            canvas.Save();
            // Mirroring comes before the move, so it flips the eye's place as well as its shape.
            canvas.Scale(side, 1);
            // Styles measure upwards and the canvas downwards, hence the minus on y.
            canvas.Translate(style.Eyes.At.X, -style.Eyes.At.Y);
            eye.Paint(expression, lightSide: side);
            eye.PaintBrow(expression);
            canvas.Restore();
        }

        new MouthPainter(style, canvas).Paint(expression);
    }

    private void PaintSkin(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true };
        foreach (var side in new[] { 1f, -1f })
        {
            // Here the canvas is not mirrored, so side is multiplied into x by hand, for the
            // freckles too.
            var cheek = new SKPoint(side * (style.Eyes.At.X + 0.13f), -style.Eyes.At.Y + style.Eyes.Size.Y + 0.12f);
            if (style.Blush > 0)
            {
                var rose = new SKColor(226, 84, 70, (byte)(style.Blush * 255));
                paint.Shader = SKShader.CreateRadialGradient(cheek, 0.2f, [rose, rose.WithAlpha(0)], SKShaderTileMode.Clamp);
                canvas.DrawCircle(cheek, 0.2f, paint);
                // A shader takes the place of the paint's colour, so it has to go before the
                // freckles are drawn.
                paint.Shader = null;
            }

            if (style.Freckles)
            {
                paint.Color = new SKColor(168, 92, 52, 150);
                foreach (var (x, y) in new[] { (-0.09f, -0.02f), (0.01f, 0.03f), (0.1f, -0.03f), (-0.03f, 0.09f) })
                {
                    canvas.DrawCircle(cheek.X + x * side, cheek.Y + y, 0.016f, paint);
                }
            }
        }
    }
}
