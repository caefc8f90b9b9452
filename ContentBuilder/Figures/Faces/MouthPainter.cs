/*
 * Draws the mouth around a point on the middle line of the face, as a curved line or as an opening
 * with throat, tongue and teeth. Paint picks the form and the size of the opening by expression;
 * both forms finish with the fangs, so that these lie on top.
 */
using SkiaSharp;

namespace ContentBuilder;

/// <summary>Paints the mouth: a line when calm, open when the hero shouts, groans or cheers.</summary>
internal sealed class MouthPainter(FaceStyle style, SKCanvas canvas)
{
    private static readonly SKColor Throat = new(92, 24, 32);
    private static readonly SKColor Tongue = new(222, 96, 92);
    private static readonly SKColor Teeth = new(250, 244, 230);

    private readonly MouthStyle mouth = style.Mouth;

    public void Paint(Expression expression)
    {
        // A width of 0 is how a style leaves out the mouth, fangs included.
        if (mouth.Width <= 0)
        {
            return;
        }

        canvas.Save();
        canvas.Translate(0, -mouth.Height);
        switch (expression)
        {
            case Expression.Fierce:
                PaintOpen(mouth.Width * 1.05f, 0.05f, 0.2f);
                break;
            case Expression.Pain:
                PaintOpen(mouth.Width * 0.9f, 0.1f, 0.1f);
                break;
            case Expression.Joy:
                PaintOpen(mouth.Width * 1.15f, -0.02f, 0.26f);
                break;
            case Expression.Stunned:
                PaintOpen(mouth.Width * 0.5f, 0.07f, 0.1f);
                break;
            default:
                PaintLine();
                break;
        }

        canvas.Restore();
    }

    private void PaintLine()
    {
        var half = mouth.Width * 0.5f;
        using var line = new SKPathBuilder();
        // With these factors the corners lie half the curve above the origin and the middle half
        // below: a curve of 0.1 gives -0.05 and 0.05. The skew lowers one corner and raises the
        // other equally, so the middle stays.
        line.MoveTo(-half, -mouth.Curve * 0.5f + mouth.Skew);
        line.QuadTo(0, mouth.Curve * 1.5f, half, -mouth.Curve * 0.5f - mouth.Skew);
        canvas.Stroke(line, style.Ink, 0.04f);
        PaintFangs(half);
    }

    private void PaintOpen(float width, float rise, float drop)
    {
        var half = width * 0.5f;
        using var opening = new SKPathBuilder();
        opening.MoveTo(-half, 0);
        // The control point is doubled so that the lip really rises by rise; Joy's -0.02 makes it
        // sag by 0.02 instead.
        opening.QuadTo(0, -rise * 2, half, 0);
        opening.CubicTo(half * 0.95f, drop * 1.25f, -half * 0.95f, drop * 1.25f, -half, 0);
        opening.Close();
        canvas.Fill(opening, Throat);

        canvas.Save();
        canvas.Clip(opening);
        // The centre lies below the lower lip, so the clip leaves only the top of the tongue.
        canvas.FillOval(0, drop * 1.05f, half * 0.6f, drop * 0.4f, Tongue);
        // The lower edge of the teeth is at 0.06 whatever the rise, because the centre's -rise and
        // the radius cancel out.
        canvas.FillOval(0, -rise, half * 1.1f, rise + 0.06f, Teeth);
        canvas.Restore();

        // Half of the stroke lies outside the opening, so it has to wait until the clip is gone.
        canvas.Stroke(opening, style.Ink, 0.035f);
        PaintFangs(half * 0.8f);
    }

    private void PaintFangs(float half)
    {
        if (mouth.Fangs == 0)
        {
            return;
        }

        foreach (var side in new[] { 1f, -1f })
        {
            using var fang = new SKPathBuilder();
            fang.MoveTo(side * half * 0.78f, 0);
            // The base stays at the height of the corners and only the tip moves: down for
            // positive fangs, up for negative ones.
            fang.LineTo(side * half * 0.62f, mouth.Fangs);
            fang.LineTo(side * half * 0.42f, 0);
            fang.Close();
            canvas.Fill(fang, Teeth);
        }
    }
}
