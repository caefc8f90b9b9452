/*
 * Works out each shape from formulas alone, without pictures or state, so points can be asked for
 * in any order and from several threads. The caller passes the point and, where needed, its radius
 * and angle. Most methods return solidity and whiteness together; those that return a single
 * number leave the whiteness to the caller. Strokes are mostly drawn by Line or a similar bell
 * curve over the distance to them, and repeated parts by folding the point into one sector or
 * quarter first.
 */
using System.Numerics;

namespace ContentBuilder;

/// <summary>
/// The shapes of effect sprites, point by point: how solid one is there and how white-hot. Points lie between -1 and 1;
/// <c>r</c> is their distance to the middle.
/// </summary>
internal static class EffectShapes
{
    /// <summary>The brighter a point is, the whiter. The rim keeps the sprite from being cut off at its edges.</summary>
    public static (float Shape, float Core) Glow(float value, float rim) => (Math.Clamp(value * rim, 0f, 1f), Grain.Step(0.72f, 1.15f, value));

    /// <summary>
    /// Each ray is brightest on its axis, 0.018 / 0.012 = 1.5, and falls to about 0.035 half a unit
    /// beside it. The 0.012 also prevents a division by zero. The power lets the rays end at r = 1,
    /// and the last term adds the round middle.
    /// </summary>
    public static (float Shape, float Core) Flare(Vector2 p, float r, float rim) =>
        Glow((0.018f / (MathF.Abs(p.X) + 0.012f) + 0.018f / (MathF.Abs(p.Y) + 0.012f)) * MathF.Pow(MathF.Max(0f, 1f - r), 2.2f)
            + MathF.Exp(-r * r * 26f), rim);

    public static (float Shape, float Core) Flame(Vector2 p, float r)
    {
        var lick = Grain.Cloud(p.X * 2.4f + 5f, p.Y * 1.7f + 3f, 4);
        // The noise decides how far the flame reaches: on the lower half, body gets to 0 at r =
        // 1.22 where lick is 0, but at 0.64 where it is 1. That makes the outline ragged.
        var body = 1f - r * (0.82f + 0.75f * lick) - MathF.Max(0f, p.Y) * 0.16f;
        return (Grain.Step(0.02f, 0.42f, body), Grain.Step(0.45f, 0.85f, body));
    }

    public static (float Shape, float Core) Smoke(Vector2 p, float r)
    {
        var puff = Grain.Cloud(p.X * 2.1f + 9f, p.Y * 2.1f, 5);
        return (Grain.Step(0.05f, 0.75f, (1f - r) * 1.25f * (0.35f + puff)) * 0.9f, Math.Clamp(puff * 1.3f - 0.6f + p.Y * 0.25f, 0f, 0.5f));
    }

    /// <summary>
    /// The bright line lies at 0.84 and a faint fill inside it. The line has all but faded at r =
    /// 1, so no rim is needed.
    /// </summary>
    public static (float Shape, float Core) Ring(float r) =>
        Glow(MathF.Exp(-MathF.Pow((r - 0.84f) * 16f, 2f)) + Grain.Step(0.25f, 0.84f, r) * Grain.Step(0.9f, 0.84f, r) * 0.28f, 1f);

    /// <summary>A magic circle: rings, two triangles and a band of signs.</summary>
    public static float Rune(Vector2 p, float r, float angle)
    {
        var value = Line(r - 0.93f, 0.026f) + Line(r - 0.72f, 0.018f) + Line(r - 0.3f, 0.018f);
        for (var i = 0; i < 6; i++)
        {
            // Six lines, 60 degrees apart and each 0.36 from the middle, make two triangles. The
            // corners of such a triangle lie at twice that distance, 0.72, on the second circle;
            // the limit of 0.73 cuts the lines off there.
            var turn = i * MathF.PI / 3f;
            var across = p.X * MathF.Cos(turn) + p.Y * MathF.Sin(turn);
            if (r < 0.73f)
                value += Line(across - 0.36f, 0.018f);
        }
        // Divides the circle into 18 places. Within each, x runs from -1 to 1 along the band and y
        // from -1 to 1 between the radii 0.75 and 0.9.
        var place = (angle / MathF.Tau + 0.5f) * 18f;
        float sign = MathF.Floor(place), x = (place - sign - 0.5f) * 2f, y = (r - 0.825f) / 0.075f;
        if (MathF.Abs(y) < 0.85f && MathF.Abs(x) < 0.62f)
        {
            // Depends only on the number of the place, so all its points agree on one sign. It
            // shifts the upright stroke, picks the slant of the second and decides whether there
            // is a bar on top.
            var kind = Grain.Value(sign * 3.7f + 0.5f, 4.5f);
            value += Line(x - (kind - 0.5f) * 0.8f, 0.13f) + Line(y - x * (kind > 0.5f ? 1f : -1f) * 0.9f, 0.16f) + (kind > 0.35f ? Line(y - 0.7f, 0.14f) : 0f);
        }
        return value + MathF.Exp(-MathF.Pow((r - 0.83f) * 7f, 2f)) * 0.2f;
    }

    public static (float Shape, float Core) Star(float r, float angle)
    {
        const float sector = MathF.Tau / 5f;
        // Folds the angle to its distance from the nearest of five tips, the first pointing up: 0
        // at a tip, 36 degrees between two. With the next line the outline lies at r = 0.82 at a
        // tip and at about 0.49 between them.
        var folded = MathF.Abs((angle - MathF.PI / 2f) / sector - MathF.Round((angle - MathF.PI / 2f) / sector)) * sector;
        var edge = r * (MathF.Cos(folded) + MathF.Sin(folded) * 1.45f) - 0.82f;
        return (Grain.Step(0.05f, -0.05f, edge), Grain.Step(0f, -0.7f, edge) * 0.8f);
    }

    /// <summary>x runs along the cut, its head at 1; y from the inner to the sharp outer edge.</summary>
    public static (float Shape, float Core) Slash(Vector2 p)
    {
        var across = (p.Y + 1f) / 2f;
        var streaks = 0.55f + 0.6f * Grain.Cloud(p.X * 1.2f + 3f, across * 16f, 2);
        var body = MathF.Pow(across, 2.2f) * Grain.Step(1f, 0.94f, across) * Grain.Step(-1f, 0.2f, p.X) * streaks;
        return (Math.Clamp(body * 1.35f, 0f, 1f), Grain.Step(0.7f, 0.95f, across));
    }

    public static (float Shape, float Core) Ribbon(Vector2 p)
    {
        var across = 1f - MathF.Abs(p.Y);
        return (Math.Clamp(across * across * (0.6f + 0.7f * Grain.Cloud(p.X * 3f, p.Y * 2.5f, 3)) * 1.3f, 0f, 1f), Grain.Step(0.6f, 1f, across));
    }

    /// <summary>
    /// Uses only p.Y, so the bolt looks the same along its whole length.
    /// </summary>
    public static (float Shape, float Core) Bolt(Vector2 p) =>
        (Math.Clamp(MathF.Exp(-p.Y * p.Y * 60f) + MathF.Exp(-p.Y * p.Y * 7f) * 0.3f * Grain.Step(1f, 0.6f, MathF.Abs(p.Y)), 0f, 1f),
        MathF.Exp(-p.Y * p.Y * 90f));

    public static (float Shape, float Core) Beam(Vector2 p) =>
        (MathF.Pow(MathF.Max(0f, 1f - MathF.Abs(p.Y)), 1.6f) * (0.75f + 0.25f * Grain.Cloud(1f, p.Y * 7f, 2)), MathF.Exp(-p.Y * p.Y * 14f));

    public static float Flake(float r, float angle)
    {
        var sector = MathF.PI / 3f;
        // Folds the six arms onto one, so y below is the distance to the nearest arm and a twig
        // drawn once appears on both sides of each.
        var folded = MathF.Abs(angle - MathF.Round(angle / sector) * sector);
        float x = r * MathF.Cos(folded), y = r * MathF.Sin(folded);
        var value = x < 0.86f ? Line(y, 0.035f) : 0f;
        foreach (var joint in (ReadOnlySpan<float>)[0.36f, 0.58f])
            if (x > joint && x < joint + 0.2f)
                value += Line(y - (x - joint) * 0.9f, 0.03f);
        return value + MathF.Exp(-r * r * 16f) * 0.5f + MathF.Exp(-r * r * 5f) * 0.1f;
    }

    public static (float Shape, float Core) Leaf(Vector2 p)
    {
        var half = 0.46f * (1f - p.X * p.X) * (1f - 0.25f * p.X);
        var body = Grain.Step(0.02f, -0.05f, MathF.Abs(p.Y) - half);
        return (body, MathF.Abs(p.Y) < 0.035f ? 0.5f : p.Y > 0f ? 0.25f : 0f);
    }

    public static (float Shape, float Core) Cross(Vector2 p, float rim)
    {
        float x = MathF.Abs(p.X), y = MathF.Abs(p.Y);
        // The larger value means inside both limits of a bar, the smaller one inside either bar;
        // negative is inside. The point (0.1, 0.5) gives -0.12 for the upright bar and 0.28 for
        // the other, so -0.12: it is in the cross.
        var arm = MathF.Min(MathF.Max(x - 0.22f, y - 0.68f), MathF.Max(x - 0.68f, y - 0.22f));
        return Glow(Grain.Step(0.04f, -0.06f, arm) + MathF.Exp(-MathF.Max(arm, 0f) * 9f) * 0.3f * rim, 1f);
    }

    public static (float Shape, float Core) Drop(Vector2 p)
    {
        var wide = 0.5f * MathF.Sqrt(MathF.Max(0f, 1f - MathF.Pow(p.Y + 0.25f, 2f) / 0.5f));
        // The tail takes over from the ellipse at -0.1, where they are 0.5 and about 0.49 wide, so
        // the join hardly shows. It ends in a point at 0.9.
        var tail = p.Y > -0.1f ? 0.5f * MathF.Pow(MathF.Max(0f, 0.9f - p.Y), 1.4f) : wide;
        return (Grain.Step(0.05f, -0.08f, MathF.Abs(p.X) - tail), Grain.Step(0.26f, 0.05f, Vector2.Distance(p, new Vector2(-0.14f, -0.2f))));
    }

    public static (float Shape, float Core) Bubble(Vector2 p, float r) =>
        Glow(MathF.Exp(-MathF.Pow((r - 0.78f) * 13f, 2f)) * 0.9f + Grain.Step(0.85f, 0.2f, r) * 0.12f
            + Grain.Step(0.17f, 0.05f, Vector2.Distance(p, new Vector2(-0.34f, 0.38f))), 1f);

    public static float Honeycomb(Vector2 p)
    {
        var scaled = p * 3f;
        var a = Hex(scaled);
        // The centres of a honeycomb form two rectangular grids, shifted against each other by
        // half a step. Hex gives 0 at a centre and 0.5 at the border of a cell; the nearer centre
        // counts.
        var b = Hex(scaled - new Vector2(0.5f, 0.8660254f));
        var edge = MathF.Min(a, b);
        return Grain.Step(0.38f, 0.5f, edge) * 0.9f + 0.1f;

        static float Hex(Vector2 point)
        {
            var x = MathF.Abs(point.X - MathF.Round(point.X));
            var y = MathF.Abs(point.Y - MathF.Round(point.Y / 1.7320508f) * 1.7320508f);
            return MathF.Max(x, x * 0.5f + y * 0.8660254f);
        }
    }

    public static (float Shape, float Core) Crack(Vector2 p, float r)
    {
        var (border, _) = Grain.Cells(p.X * 2.4f + 8f, p.Y * 2.4f, 0f);
        // The cracks get thinner outwards: the limit is 0.11 in the middle and 0.01 at r = 1.
        var line = Grain.Step(0.1f * (1.1f - r), 0f, border) * Grain.Step(1f, 0.45f, r);
        return (Math.Clamp(line + MathF.Exp(-r * r * 8f) * 0.5f, 0f, 1f), line * 0.7f);
    }

    public static (float Shape, float Core) Skull(Vector2 p)
    {
        var x = MathF.Abs(p.X);
        var head = Grain.Step(0.03f, -0.03f, new Vector2(p.X / 0.62f, (p.Y - 0.2f) / 0.58f).Length() - 1f);
        var jaw = Grain.Step(0.03f, -0.03f, MathF.Max(x - 0.33f, MathF.Abs(p.Y + 0.45f) - 0.28f));
        var eye = Grain.Step(0.17f, 0.22f, Vector2.Distance(new Vector2(x, p.Y), new Vector2(0.25f, 0.12f)));
        var nose = Grain.Step(0.05f, 0.09f, MathF.Max(x, MathF.Abs(p.Y + 0.17f) * 0.7f));
        // Eyes, nose and the gaps between the teeth are factors that go to 0 and so cut holes. The
        // gaps lie at 0.08 and 0.24 on either side.
        var teeth = p.Y < -0.46f ? Grain.Step(0.02f, 0.05f, MathF.Abs(x % 0.16f - 0.08f)) : 1f;
        return (MathF.Max(head, jaw) * eye * nose * teeth, 0.35f + p.Y * 0.3f);
    }

    public static (float Shape, float Core) Feather(Vector2 p)
    {
        var half = 0.26f * MathF.Sqrt(MathF.Max(0f, 1f - MathF.Pow(p.X, 4f))) * (1f - 0.35f * MathF.Abs(p.X));
        var barbs = 0.75f + 0.25f * MathF.Sin((p.X + MathF.Abs(p.Y)) * 42f);
        return (Grain.Step(0.03f, -0.05f, MathF.Abs(p.Y) - half) * barbs, MathF.Abs(p.Y) < 0.03f ? 0.6f : 0.2f);
    }

    public static (float Shape, float Core) Wind(float r, float angle)
    {
        // One spiral arm, which turns by 9 radians from the middle to the rim. The sine repeats
        // after a full circle, so there is no seam where the angle jumps.
        var swirl = MathF.Sin(angle + r * 9f) * 0.5f + 0.5f;
        return (MathF.Pow(swirl, 5f) * Grain.Step(1f, 0.55f, r) * Grain.Step(0.05f, 0.3f, r), 0.25f);
    }

    /// <summary>A ring with a point in each direction and dashes inside.</summary>
    public static float Mark(Vector2 p, float r, float angle)
    {
        // Folds the four directions into one, so a single point of the ring, from 0.74 to its tip
        // at 0.97, is enough.
        float x = MathF.Abs(p.X), y = MathF.Abs(p.Y), along = MathF.Max(x, y), across = MathF.Min(x, y);
        var point = Grain.Step(0.02f, -0.02f, MathF.Max(0.74f - along, across - (0.97f - along) * 0.6f));
        var ring = Grain.Step(0.06f, 0.03f, MathF.Abs(r - 0.78f)) + Line(r - 0.78f, 0.11f) * 0.25f;
        var dashes = Line(r - 0.64f, 0.016f) * Grain.Step(-0.5f, -0.2f, MathF.Cos(angle * 16f));
        return Math.Clamp(MathF.Max(point, ring + dashes), 0f, 1f);
    }

    /// <summary>
    /// A soft stroke: 1 on the line, 0.37 at a distance of width and 0.02 at twice that. The sign
    /// of the distance does not matter.
    /// </summary>
    private static float Line(float distance, float width) => MathF.Exp(-distance * distance / (width * width));
}
