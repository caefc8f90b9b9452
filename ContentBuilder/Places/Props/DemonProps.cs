/*
 * Builds stone, bone, iron and crystal set pieces by sending tubes, boxes, turned shapes and
 * lights to a Sculptor. A public method reads colours and measures from the ContentElement, works
 * out points in local space with y up and the ground near y = 0, and emits shapes as it goes;
 * nothing is returned. The methods stand alone, except that Skull calls Horn once per side.
 * Variation comes from s.Dice, so a shape depends on the draws as well as on the line.
 */
using System.Numerics;
using Engine;

namespace ContentBuilder;

internal static class DemonProps
{
    /// <summary>
    /// Base tint for Brazier and Chain, which multiply it by up to 1.5 to get lighter metal.
    /// </summary>
    private static readonly Vector3 Iron = Colors.Parse("#2f2a30");

    /// <summary>A cluster of leaning basalt columns that end in points.</summary>
    public static void Spikes(Sculptor s, ContentElement line)
    {
        var stone = line.Paint("stone", "#352c33");
        var tip = line.Paint("tip", "#6b5358");
        var high = line.Number("height", 3f);
        var count = line.Whole("count", 6);
        for (var i = 0; i < count; i++)
        {
            // A step of 2.4 radians is close to the golden angle, so successive columns spread
            // around the centre instead of lining up in rows.
            var turn = i * 2.4f + s.Dice.Next();
            // The square root keeps the spacing even as the ring widens: with high 3, column 0
            // stands at the centre and column 4 at 2 * 3 * 0.13 = 0.78.
            var away = MathF.Sqrt(i) * high * 0.13f;
            var foot = new Vector3(MathF.Cos(turn) * away, -0.3f, MathF.Sin(turn) * away);
            // Outer columns shrink: with count 6 the last factor is 1 - 5 * 0.75 / 6 = 0.375. A
            // count of zero skips the loop, so it never divides here.
            var size = high * s.Dice.Between(0.75f, 1.1f) * (1f - i * 0.75f / count);
            // Tilts the column away from the centre. Dividing by high cancels the high inside
            // foot, so the lean is the same at any size; high must not be zero.
            var way = Vector3.Normalize(new Vector3(foot.X * 0.28f / high * 3f, 1f, foot.Z * 0.28f / high * 3f));
            // Goes to the two middle points alone, so the column bends while its foot and point
            // stay on one straight line.
            var side = new Vector3(s.Dice.Around(0.1f), 0f, s.Dice.Around(0.1f)) * size;
            s.Tube(Surface.Plain, [foot, foot + way * size * 0.45f + side, foot + way * size * 0.8f + side, foot + way * size * 1.08f],
                [size * 0.17f, size * 0.14f, size * 0.09f, 0.01f], 5, stone, tip);
        }
    }

    /// <summary>Huge old ribs that bend over the ground in pairs.</summary>
    public static void Ribs(Sculptor s, ContentElement line)
    {
        var bone = line.Paint("bone", "#cbb9a2");
        var dark = line.Paint("root", "#5f4c4c");
        float high = line.Number("height", 6f), wide = line.Number("width", 5f);
        var pairs = line.Whole("pairs", 3);
        const int joints = 9;
        // The buffers are allocated once outside the loops, because stackalloc memory is not
        // released until the method returns. The inner loop refills all nine entries for each rib.
        Span<Vector3> path = stackalloc Vector3[joints];
        Span<float> girth = stackalloc float[joints];
        for (var pair = 0; pair < pairs; pair++)
            for (var side = -1; side <= 1; side += 2)
            {
                // Drawn per rib, so the two sides of a pair differ a little. The first factor
                // stays above zero for up to nine pairs (1 - 8 * 0.12 = 0.04).
                var size = (1f - pair * 0.12f) * s.Dice.Between(0.92f, 1.06f);
                var z = -pair * line.Number("gap", 2f);
                for (var i = 0; i < joints; i++)
                {
                    var t = i / (joints - 1f);
                    // The arc runs from -0.3 to 1.32 radians. It starts below the ground, and it
                    // stops short of a quarter turn, so at width 5 and size 1 the tip is still
                    // about 1.24 from the middle and the pair stays open.
                    var angle = -0.3f + t * 1.62f;
                    path[i] = new Vector3(side * wide * size * MathF.Cos(angle), high * size * MathF.Sin(angle) - 0.2f, z + t * t * 1.6f);
                    // 1.01 - t never reaches zero, which leaves the tip a small thickness. Joint 2
                    // is 12 percent thicker and makes a knuckle.
                    girth[i] = 0.075f * high * size * MathF.Pow(1.01f - t, 0.6f) * (i == 2 ? 1.12f : 1f);
                }
                s.Tube(Surface.Plain, path, girth, 8, dark, bone);
            }
    }

    /// <summary>A giant horned skull, half sunk into the ground, with fire in its eyes.</summary>
    public static void Skull(Sculptor s, ContentElement line)
    {
        var bone = line.Paint("bone", "#c4b299");
        var dark = Colors.Parse("#1c1216");
        var horn = line.Paint("horn", "#4b3c42");
        var fire = line.Paint("fire", "#ff7a24");
        s.Stone(Surface.Plain, new Vector3(0f, 2.15f, -0.35f), new Vector3(1.75f, 1.5f, 1.85f), bone * 0.92f, bone * 1.05f, detail: 2);
        s.Stone(Surface.Plain, new Vector3(0f, 1.05f, 0.75f), new Vector3(1.05f, 1.15f, 0.95f), bone * 0.9f, bone, detail: 2);
        s.Tube(Surface.Plain, [new(0f, 1.95f, 1.38f), new(0f, 1.45f, 1.66f), new(0f, 1.05f, 1.62f)], [0.2f, 0.24f, 0.12f], 7, bone, bone);
        // Multiplying x by side mirrors the eyes, brows, cheeks, nostrils and horns.
        for (var side = -1; side <= 1; side += 2)
        {
            var eye = new Vector3(side * 0.66f, 1.72f, 1.12f);
            s.Stone(Surface.Plain, eye, new Vector3(0.5f, 0.4f, 0.42f), dark, dark, detail: 2);
            // Set 0.33 in front of the dark socket and slightly towards the nose, so that the glow
            // shows inside a dark rim.
            s.Stone(Surface.Plain, eye + new Vector3(side * -0.04f, -0.05f, 0.33f), new Vector3(0.2f, 0.13f, 0.12f), fire, fire, glow: 1f);
            s.Light(eye + Vector3.UnitZ * 0.8f, fire, 4f, 1f);
            s.Tube(Surface.Plain, [new(side * 0.12f, 1.98f, 1.55f), new(side * 0.7f, 2.2f, 1.5f), new(side * 1.35f, 2.42f, 0.95f)],
                [0.17f, 0.24f, 0.2f], 7, bone, bone * 1.05f);
            s.Tube(Surface.Plain, [new(side * 1.3f, 1.75f, 0.55f), new(side * 1.12f, 1.22f, 1.05f), new(side * 0.62f, 0.98f, 1.4f)],
                [0.2f, 0.22f, 0.13f], 7, bone, bone);
            s.Tube(Surface.Plain, [new(side * 0.1f, 1.12f, 1.68f), new(side * 0.16f, 0.86f, 1.62f)], [0.09f, 0.06f], 5, dark, dark);
            Horn(s, side, horn);
        }
        s.Light(new Vector3(0f, 4.6f, 3.6f), fire * 0.8f, 7f, 0f);
        s.Stone(Surface.Plain, new Vector3(0f, 0.02f, 0.62f), new Vector3(1.05f, 0.42f, 1.05f), bone * 0.85f, bone * 0.95f, detail: 2);
        for (var i = 0; i < 6; i++)
        {
            // Six teeth centred on zero, from x = -0.675 to 0.675. The x * x term below sets the
            // outer ones back by about 0.16, so the row follows a curved jaw.
            var x = (i - 2.5f) * 0.27f;
            // The two end teeth reach down to y = -0.2 and taper almost to a point; the four
            // between them stop at 0.25 and stay blunt.
            var fang = i is 0 or 5;
            s.Tube(Surface.Plain, [new(x, 0.72f, 1.48f - x * x * 0.35f), new(x, fang ? -0.2f : 0.25f, 1.56f - x * x * 0.35f)],
                [0.15f, fang ? 0.02f : 0.08f], 6, bone * 1.1f, bone * 0.95f);
        }
    }

    /// <summary>
    /// Emits one curved horn as a single tube; side is -1 or 1 and mirrors it in x.
    /// </summary>
    private static void Horn(Sculptor s, int side, Vector3 color)
    {
        const int joints = 12;
        Span<Vector3> path = stackalloc Vector3[joints];
        Span<float> girth = stackalloc float[joints];
        for (var i = 0; i < joints; i++)
        {
            var t = i / (joints - 1f);
            var turn = -0.5f + t * 2.5f;
            // x swings out from 1.15 to about 2.9 and comes back to about 2.46, because 2.3
            // radians goes past the peak of the sine. Height climbs from about 2.5 to 5.3.
            path[i] = new Vector3(side * (1.15f + 1.75f * MathF.Sin(t * 2.3f)), 3.1f + 1.5f * (0.5f - MathF.Cos(turn)) + t * 0.8f, -0.2f + t * 1.1f);
            // Odd joints are 12 percent thinner, which gives ridges. The power reaches zero at the
            // last joint, so the added 0.02 is the whole tip.
            girth[i] = 0.62f * MathF.Pow(1f - t, 0.75f) * (i % 2 == 0 ? 1f : 0.88f) + 0.02f;
        }
        s.Tube(Surface.Plain, path, girth, 9, color, color * 1.9f);
    }

    /// <summary>
    /// Three legs a third of a turn apart pinch in at y = 0.75 and open again to hold a bowl.
    /// Turned points read as radius and height above the given base, so the bowl's rim is at 0.85 +
    /// 0.56 = 1.41 and the glowing cone starts inside it at 1.3.
    /// </summary>
    public static void Brazier(Sculptor s, ContentElement line)
    {
        var fire = line.Paint("fire", "#ff8a30");
        for (var i = 0; i < 3; i++)
        {
            var turn = i * MathF.Tau / 3f + 0.5f;
            var way = new Vector3(MathF.Cos(turn), 0f, MathF.Sin(turn));
            s.Tube(Surface.Plain, [way * 0.62f - Vector3.UnitY * 0.05f, way * 0.25f + Vector3.UnitY * 0.75f, way * 0.55f + Vector3.UnitY * 1.55f],
                [0.08f, 0.07f, 0.05f], 4, Iron, Iron * 1.4f);
        }
        s.Turned(Surface.Plain, Vector3.UnitY * 0.85f, [new(0.1f, 0f), new(0.42f, 0.14f), new(0.6f, 0.46f), new(0.64f, 0.56f), new(0.5f, 0.5f)], 9,
            Iron * 1.25f);
        s.Turned(Surface.Plain, Vector3.UnitY * 1.3f, [new(0.52f, 0f), new(0.01f, 0.16f)], 7, fire, 0.5f);
        s.Light(new Vector3(0f, 2f, 0f), fire, 8f, 2.2f);
        s.Fire(new Vector3(0f, 1.4f, 0f));
    }

    /// <summary>
    /// Crystal 0 is the tall, nearly upright centre; the others are shorter and lean out by a
    /// random amount.
    /// </summary>
    public static void Crystals(Sculptor s, ContentElement line)
    {
        var color = line.Paint("color", "#d8304a");
        var size = line.Number("height", 1.4f);
        var count = line.Whole("count", 6);
        for (var i = 0; i < count; i++)
        {
            var turn = i * 2.4f + s.Dice.Next() * 0.8f;
            var lean = i == 0 ? 0.1f : s.Dice.Between(0.3f, 0.75f);
            var way = new Vector3(MathF.Cos(turn) * lean, 1f, MathF.Sin(turn) * lean);
            var length = size * (i == 0 ? 1.2f : s.Dice.Between(0.45f, 0.85f));
            // The foot is offset along the lean, so the crystals fan out from one spot. Thickness
            // follows length: at size 1.4 the centre one is 1.68 long and 0.27 thick.
            s.Crystal(new Vector3(way.X * 0.3f, -0.1f, way.Z * 0.3f) * size, way, length, length * 0.16f, color, line.Number("glow", 0.5f));
        }
        s.Light(new Vector3(0f, size * 0.6f, 0.4f), color, 3.6f, size * 1.4f);
    }

    /// <summary>A hanging chain; it comes from above the picture.</summary>
    public static void Chain(Sculptor s, ContentElement line)
    {
        float high = line.Number("height", 9f), length = line.Number("length", 5f);
        // Links hang 0.36 apart but are 0.4 tall, so neighbours interlock. Length 5 gives 14
        // links, and a length of zero gives none.
        for (var i = 0; i * 0.36f < length; i++)
        {
            var y = high - i * 0.36f;
            // Odd links turn by a quarter circle, as in a real chain.
            var turn = i % 2 * MathF.PI / 2f + 0.5f;
            Vector3 side = new(MathF.Cos(turn) * 0.13f, 0f, MathF.Sin(turn) * 0.13f), up = Vector3.UnitY * 0.2f;
            var middle = new Vector3(MathF.Sin(i * 0.2f) * 0.1f, y, 0f);
            // The path ends on its starting point to close the loop, so seven points need seven
            // radii.
            s.Tube(Surface.Plain, [middle + up, middle + side + up * 0.4f, middle + side - up * 0.4f, middle - up, middle - side - up * 0.4f,
                middle - side + up * 0.4f, middle + up],
                [0.05f, 0.05f, 0.05f, 0.05f, 0.05f, 0.05f, 0.05f], 4, Iron * 1.5f, Iron * 1.5f);
        }
    }

    /// <summary>
    /// Puts three pairs of glowing strokes on the front of a tapering slab. They sit at 0.28, 0.48
    /// and 0.68 of the height and step back by 0.025 as the slab narrows, and their leans change
    /// with i so that the signs differ.
    /// </summary>
    public static void Runestone(Sculptor s, ContentElement line)
    {
        var stone = line.Paint("stone", "#453a42");
        var rune = line.Paint("rune", "#ff5a2a");
        var high = line.Number("height", 2.8f);
        s.Box(Surface.Plain, new Vector3(0f, high * 0.45f, 0f), new Vector3(1.05f, high, 0.6f), stone, lean: s.Dice.Around(0.1f), taper: 0.68f);
        for (var i = 0; i < 3; i++)
        {
            var y = high * (0.28f + i * 0.2f);
            s.Box(Surface.Plain, new Vector3(0f, y, 0.31f - i * 0.025f), new Vector3(0.09f, 0.42f, 0.06f), rune, lean: 0.5f - i * 0.5f, glow: 1f);
            s.Box(Surface.Plain, new Vector3(0.1f, y + 0.04f, 0.31f - i * 0.025f), new Vector3(0.07f, 0.28f, 0.06f), rune, lean: -0.9f + i * 0.6f, glow: 1f);
        }
        s.Light(new Vector3(0f, high * 0.5f, 0.7f), rune, 3.4f, 1.1f);
    }
}
