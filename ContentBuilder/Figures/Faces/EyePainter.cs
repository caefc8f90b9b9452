/*
 * Draws one eye in a shape that depends on the expression, and separately the brow above it. The
 * caller first moves the origin to the middle of the eye and mirrors the canvas for the other
 * side, so the code here knows only one eye. Paint and PaintBrow each save and restore the canvas,
 * so neither passes its tilt on to the other. An open eye is built in layers: white, iris and lid
 * shadow clipped to the opening, then the lashes over its upper edge.
 */
using SkiaSharp;

namespace ContentBuilder;

/// <summary>Paints an eye and its brow around the origin; the outer corner is at positive x.</summary>
internal sealed class EyePainter(FaceStyle style, SKCanvas canvas)
{
    private const float LashWidth = 0.055f;

    private readonly EyeStyle eye = style.Eyes;

    /// <param name="lightSide">1 or -1: on which side of the iris the light is mirrored.</param>
    public void Paint(Expression expression, float lightSide)
    {
        canvas.Save();
        // Positive angles turn clockwise on a canvas whose y points down, so the minus makes a
        // positive tilt raise the outer corner.
        canvas.RotateDegrees(-eye.Tilt);
        switch (expression)
        {
            case Expression.Blink:
                PaintClosed(0.45f);
                break;
            case Expression.Joy:
                PaintClosed(-0.7f);
                break;
            case Expression.Pain:
                PaintSqueezed();
                break;
            case Expression.Stunned:
                PaintSpiral();
                break;
            default:
                // Fierce lowers the lid to at least 0.3, but an eye whose lid already hangs lower
                // keeps it.
                PaintOpen(expression == Expression.Fierce ? Math.Max(eye.Lid, 0.3f) : eye.Lid, lightSide);
                break;
        }

        canvas.Restore();
    }

    public void PaintBrow(Expression expression)
    {
        var brow = style.Brows;
        if (brow.Thickness <= 0)
        {
            return;
        }

        // A positive tilt raises the outer end and so pulls the inner one down, as in a frown; a
        // positive lift moves the brow up.
        var (tilt, lift) = expression switch
        {
            Expression.Fierce => (20, -0.05f),
            Expression.Pain => (-14, 0),
            Expression.Joy => (-8, 0.06f),
            Expression.Stunned => (-8, 0),
            _ => (0, 0),
        };

        canvas.Save();
        canvas.Translate(0, -(eye.Size.Y + brow.Height + lift));
        canvas.RotateDegrees(-brow.Tilt - tilt);

        // Thick at the nose, thin at the temple.
        var (half, thick, arch) = (brow.Length * 0.5f, brow.Thickness, brow.Arch * 2);
        using var shape = new SKPathBuilder();
        shape.MoveTo(-half, -thick * 0.1f);
        shape.QuadTo(-half * 0.1f, -arch - thick * 0.7f, half, 0);
        shape.QuadTo(-half * 0.1f, -arch + thick * 0.7f, -half, thick * 0.3f);
        shape.Close();
        canvas.Fill(shape, style.BrowColor);
        // The stroke in the same colour rounds the pointed ends and widens the brow by 0.275 of
        // its thickness on each side.
        canvas.Stroke(shape, style.BrowColor, thick * 0.55f);
        canvas.Restore();
    }

    private void PaintOpen(float lid, float lightSide)
    {
        var (w, h) = (eye.Size.X, eye.Size.Y);
        // The lid moves the upper edge through the full height of 2h: 0 leaves it at -h, 0.5 puts
        // it at the middle. With h 0.2 and lid 0.3 it lies at -0.08.
        var top = -h + lid * 2 * h;
        // The outer corner sinks with the lid but is never higher than 0.3h: lid 0 gives -0.3h,
        // lid 0.3 gives -0.18h.
        var corner = Math.Max(top * 0.45f, -h * 0.3f);

        using var opening = new SKPathBuilder();
        opening.MoveTo(-w, h * 0.15f);
        // The factors above 1 make up for a curve that stays short of its control points: with lid
        // 0 it passes about 0.94h above the middle.
        opening.CubicTo(-w * 0.8f, top * 1.15f, w * 0.55f, top * 1.3f, w, corner);
        opening.CubicTo(w * 1.02f, h * 0.75f, w * 0.5f, h, 0, h);
        opening.CubicTo(-w * 0.6f, h, -w * 0.95f, h * 0.7f, -w, h * 0.15f);
        opening.Close();
        canvas.Fill(opening, eye.White);

        canvas.Save();
        canvas.Clip(opening);
        if (eye.Iris > 0)
        {
            PaintIris(h * 0.08f, h * eye.Iris, lightSide);
            PaintLidShadow(w, h, top);
        }

        canvas.Restore();

        using var lashes = new SKPathBuilder();
        lashes.MoveTo(-w, h * 0.15f);
        // This must stay the same curve as the upper edge of the opening, or a gap shows between
        // lashes and eye. The way back runs a little higher, which leaves a crescent that ends in
        // a tip beyond the outer corner.
        lashes.CubicTo(-w * 0.8f, top * 1.15f, w * 0.55f, top * 1.3f, w, corner);
        lashes.LineTo(w * 1.22f, corner - h * 0.14f);
        lashes.CubicTo(w * 0.6f, top * 1.3f - LashWidth * 1.6f, -w * 0.7f, top * 1.15f - LashWidth * 1.5f, -w * 1.02f, h * 0.1f);
        lashes.Close();
        canvas.Fill(lashes, style.Ink);
    }

    private void PaintIris(float y, float radius, float lightSide)
    {
        var rim = style.Iris.Mix(style.Ink, 0.7f);
        canvas.FillOval(0, y, radius, radius, rim);
        using var paint = new SKPaint { IsAntialias = true };
        paint.Shader = SKShader.CreateLinearGradient(new SKPoint(0, y - radius), new SKPoint(0, y + radius),
            [rim, style.Iris, style.Iris.Mix(SKColors.White, 0.4f)], [0, 0.55f, 1], SKShaderTileMode.Clamp);
        // Covers 0.87 of the radius, so the dark oval beneath remains as a ring.
        canvas.DrawCircle(0, y, radius * 0.87f, paint);

        // The height does not fall below 0.62 of the iris: a pupil of 0.2 becomes a tall slit, one
        // of 0.7 stays round.
        canvas.FillOval(0, y, radius * eye.Pupil, radius * Math.Max(eye.Pupil, 0.62f), style.Ink);
        // On the mirrored eye lightSide is -1, which cancels the mirroring, so both eyes have
        // their light on the same side of the picture.
        canvas.FillOval(-radius * 0.36f * lightSide, y - radius * 0.38f, radius * 0.28f, radius * 0.28f, SKColors.White);
        canvas.FillOval(radius * 0.4f * lightSide, y + radius * 0.42f, radius * 0.13f, radius * 0.13f, SKColors.White);
    }

    private void PaintLidShadow(float w, float h, float top)
    {
        using var paint = new SKPaint();
        paint.Shader = SKShader.CreateLinearGradient(new SKPoint(0, top), new SKPoint(0, top + h * 0.7f),
            [style.Ink.WithAlpha(110), style.Ink.WithAlpha(0)], SKShaderTileMode.Clamp);
        // The rectangle is larger than the eye and relies on the clip that PaintOpen has set.
        canvas.DrawRect(-w * 1.1f, -h, w * 2.2f, 2 * h, paint);
    }

    /// <param name="sag">Positive hangs down like sleep, negative arches up like laughter.</param>
    private void PaintClosed(float sag)
    {
        using var line = new SKPathBuilder();
        line.MoveTo(-eye.Size.X, 0);
        // The line bends by half of the control point's offset: 0.45 sags by about 0.34 of the
        // eye's half height, -0.7 rises by about 0.53.
        line.QuadTo(0, sag * eye.Size.Y * 1.5f, eye.Size.X, 0);
        canvas.Stroke(line, style.Ink, LashWidth * 1.2f);
    }

    private void PaintSqueezed()
    {
        var (w, h) = (eye.Size.X, eye.Size.Y * 0.55f);
        using var line = new SKPathBuilder();
        line.MoveTo(w, -h);
        line.LineTo(-w * 0.7f, 0);
        line.LineTo(w, h);
        canvas.Stroke(line, style.Ink, LashWidth * 1.2f);
    }

    private void PaintSpiral()
    {
        const float Turns = 2.3f;
        var size = Math.Max(eye.Size.X, eye.Size.Y) * 0.95f;
        using var line = new SKPathBuilder();
        line.MoveTo(0, 0);
        for (var turn = 0f; turn < Turns; turn += 0.05f)
        {
            // The radius grows evenly with the angle, in steps of 18 degrees, from 0 to almost the
            // full size.
            var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
            line.LineTo(cos * size * turn / Turns, sin * size * turn / Turns);
        }

        canvas.FillOval(0, 0, size * 1.05f, size * 1.05f, eye.White);
        canvas.Stroke(line, style.Ink, LashWidth * 0.8f);
    }
}
