/*
 * Builds the beach pieces from tubes, sheets, boxes and turned shapes, placed around the origin
 * with Y up and the front towards positive Z. A builder reads colours and sizes from the content
 * line, with a default beside each name, and hands its shapes straight to the Sculptor; nothing is
 * returned or kept between calls. PropCatalogue reaches the public methods by name. Boat and Wreck
 * share Hull, so a change to its curves alters both. Draws from s.Dice are taken in code order, so
 * an extra draw in the middle shifts the values that later shapes receive.
 */
using System.Numerics;
using Engine;

namespace ContentBuilder;

/// <summary>What stands and lies on a beach far from every map.</summary>
internal static class IslandProps
{
    public static void Palm(Sculptor s, ContentElement line)
    {
        var leaves = line.Paints("leaves", "#2f7a3c>#8ac04a");
        var bark = line.Paint("bark", "#9a7a58");
        var high = line.Number("height", 6) * s.Dice.Between(0.85f, 1.15f);
        var lean = new Vector3(s.Dice.Around(1.8f), 0, s.Dice.Around(0.8f));
        // The points take 0.15, 0.5 and then all of the lean, so the trunk bends more the higher
        // it gets. It starts 0.3 below the ground to leave no gap. The last point is the crown,
        // from which the leaves are measured.
        Vector3[] trunk = [new(0, -0.3f, 0), new Vector3(0, high * 0.35f, 0) + lean * 0.15f, new Vector3(0, high * 0.7f, 0) + lean * 0.5f,
            new Vector3(0, high, 0) + lean];
        s.Tube(Surface.Bark, trunk, [0.36f, 0.24f, 0.19f, 0.2f], 8, bark * 0.85f, bark * 1.1f);

        // A leaf is a bent rib with a fringe on each side.
        const int fronds = 13;
        for (var i = 0; i < fronds; i++)
        {
            // Each leaf owns a slice of about 27.7 degrees and is pushed on by at most half of it,
            // so the spacing varies but neighbours keep their order.
            var turn = (i + s.Dice.Next() * 0.5f) * MathF.Tau / fronds;
            var way = new Vector3(MathF.Cos(turn), 0, MathF.Sin(turn));
            var aside = new Vector3(-way.Z, 0, way.X);
            var color = Vector3.Lerp(leaves[0], leaves[^1], s.Dice.Next());
            var lift = s.Dice.Around(0.14f);
            var last = trunk[3];
            for (var piece = 1; piece <= 5; piece++)
            {
                var t = piece / 5f;
                // The rib runs evenly outwards while its height follows a parabola. At height 6
                // with no lift it peaks about 0.2 above the crown near t = 0.26, and its tip ends
                // 2.76 out and 1.44 below.
                var next = trunk[3] + way * (high * 0.46f * t) + Vector3.UnitY * (high * ((0.26f + lift) * t - 0.5f * t * t));
                // The step back of 0.2 is one of the five pieces, so a piece starts as wide as the
                // one before it ended. Change it together with the number of pieces, or the fringe
                // gets steps.
                var (wide, narrow) = (Width(t - 0.2f), Width(t));
                for (var side = -1; side <= 1; side += 2)
                {
                    var droop = -Vector3.UnitY * 0.55f;
                    s.Sheet(Surface.Plain, last, next, next + (aside * side + droop) * narrow, last + (aside * side + droop) * wide,
                        color * (side < 0 ? 0.85f : 1.05f), 4);
                    // The same four corners in reverse order, so this sheet faces the other way
                    // and gives the leaf a darker back.
                    s.Sheet(Surface.Plain, last + (aside * side + droop) * wide, next + (aside * side + droop) * narrow, next, last, color * 0.7f, 4);
                }
                last = next;
            }
        }
        for (var i = 0; i < 3; i++)
            s.Stone(Surface.Plain, trunk[3] + new Vector3(s.Dice.Around(0.25f), -0.2f, s.Dice.Around(0.25f)), new Vector3(0.17f), Colors.Parse("#5a4030"),
                Colors.Parse("#7a5a40"), detail: 0);

        // Part of a sine wave: about 0.18 at the stem, 0.5 near t = 0.45 and 0.05 at the tip.
        static float Width(float t) => 0.5f * MathF.Sin(MathF.PI * Math.Clamp(t * 0.85f + 0.12f, 0, 1));
    }

    /// <summary>A round hut on stilts with a roof of straw.</summary>
    public static void Hut(Sculptor s, ContentElement line)
    {
        var straw = line.Paint("straw", "#c8a050");
        var wood = line.Paint("wood", "#8a6440");
        var lit = Colors.Parse("#ffc060");
        for (var i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6);
            // The posts stand at radius 1.5, outside the wall at 1.34 but within the floor edge at
            // 1.85, and carry on up under the roof.
            s.Tube(Surface.Planks, [new(cos * 1.5f, -0.2f, sin * 1.5f), new(cos * 1.45f, 2.6f, sin * 1.45f)], [0.1f, 0.08f], 5, wood, wood);
        }
        s.Turned(Surface.Planks, Vector3.UnitY * 0.6f, [new(1.85f, 0), new(1.85f, 0.14f), new(0.01f, 0.15f)], 12, wood * 1.1f);
        // Starts at 0.74, the top of the floor (0.6 + 0.14), and ends at 2.24, above the eaves at
        // 2.1, so no gap shows. Moving the floor or the roof means moving this too.
        s.Turned(Surface.Planks, Vector3.UnitY * 0.74f, [new(1.34f, 0), new(1.34f, 1.5f)], 12, wood * 0.8f);
        s.Box(Surface.Plain, new Vector3(0, 1.4f, 1.3f), new Vector3(0.8f, 1.25f, 0.12f), lit, glow: 0.5f);
        s.Turned(Surface.Shingles, Vector3.UnitY * 2.1f, [new(2.25f, 0), new(2.1f, 0.12f), new(1.2f, 1), new(0.5f, 1.75f), new(0.02f, 2.3f)], 12, straw);
        // Closes the eaves from below, from the rim to radius 1.3, which is just inside the wall.
        s.Turned(Surface.Shingles, Vector3.UnitY * 2.1f, [new(2.25f, 0), new(1.3f, 0.1f)], 12, straw * 0.5f);
        s.Light(new Vector3(0, 1.5f, 2), lit, 5, 1.2f);
    }

    /// <summary>Carved faces, one on top of the other.</summary>
    public static void Totem(Sculptor s, ContentElement line)
    {
        var colors = line.Paints("colors", "#a05a30>#3f8a80>#c8a040");
        var eyes = line.Paint("eyes", "#ffd860");
        var faces = line.Whole("faces", 3);
        for (var i = 0; i < faces; i++)
        {
            // Faces are 1.2 tall and set 1.25 apart. Colours repeat when they run out: with three
            // of them the fourth face takes the first again.
            var (foot, color) = (i * 1.25f, colors[i % colors.Length]);
            s.Box(Surface.Planks, new Vector3(0, foot + 0.6f, 0), new Vector3(1.05f, 1.2f, 0.95f), color);
            s.Box(Surface.Planks, new Vector3(0, foot + 0.92f, 0.5f), new Vector3(0.9f, 0.16f, 0.2f), color * 0.7f);
            s.Box(Surface.Planks, new Vector3(0, foot + 0.58f, 0.54f), new Vector3(0.2f, 0.42f, 0.24f), color * 1.25f);
            s.Box(Surface.Plain, new Vector3(0, foot + 0.24f, 0.5f), new Vector3(0.6f, 0.18f, 0.1f), color * 0.4f);
            for (var side = -1; side <= 1; side += 2)
            {
                s.Box(Surface.Plain, new Vector3(side * 0.28f, foot + 0.74f, 0.5f), new Vector3(0.2f, 0.15f, 0.08f), eyes, glow: 0.7f);
                // Only the topmost face gets wings, in the colour after its own; with three faces
                // and three colours that wraps round to the first.
                if (i == faces - 1)
                    s.Box(Surface.Planks, new Vector3(side * 1.05f, foot + 0.85f, 0), new Vector3(1.2f, 0.36f, 0.14f), colors[(i + 1) % colors.Length],
                        lean: side * 0.3f);
            }
        }
    }

    /// <summary>A small boat that somebody pulled ashore.</summary>
    public static void Boat(Sculptor s, ContentElement line)
    {
        var wood = line.Paint("wood", "#a8744a");
        // The rim of this hull lies at 0.84 amidships and rises to 1.12 at the ends, so the
        // benches at 0.72 sit just below it and must move if the hull is resized.
        Hull(s, new Vector3(0, 0.2f, 0), 2.4f, 0.8f, 0.8f, wood);
        for (var i = -1; i <= 1; i++)
            s.Box(Surface.Planks, new Vector3(i * 0.9f, 0.72f, 0), new Vector3(0.3f, 0.08f, 1.3f), wood * 1.2f);
        s.Tube(Surface.Planks, [new(-1.4f, 0.9f, 0.5f), new(1.6f, 1.05f, 0.95f)], [0.05f, 0.05f], 5, wood * 0.8f, wood * 0.8f);
    }

    public static void Torch(Sculptor s, ContentElement line)
    {
        var fire = line.Paint("fire", "#ff9a3c");
        var high = line.Number("height", 2);
        var wood = Colors.Parse("#7a5638");
        s.Tube(Surface.Planks, [new(0, -0.2f, 0), new(0, high, 0)], [0.08f, 0.09f], 6, wood, wood);
        // Bowl, glow, flame and light are all measured from the height, so the head stays together
        // on a pole of another length.
        s.Turned(Surface.Planks, Vector3.UnitY * (high - 0.1f), [new(0.1f, 0), new(0.24f, 0.3f), new(0.2f, 0.28f)], 7, wood * 1.2f);
        s.Turned(Surface.Plain, Vector3.UnitY * (high + 0.14f), [new(0.18f, 0), new(0.01f, 0.1f)], 6, fire, 0.6f);
        s.Light(new Vector3(0, high + 0.6f, 0), fire, 6, 1.5f);
        s.Fire(new Vector3(0, high + 0.2f, 0));
    }

    /// <summary>The stern of a large ship, half sunk into the sand.</summary>
    public static void Wreck(Sculptor s, ContentElement line)
    {
        var wood = line.Paint("wood", "#7c5c44");
        // The keel lies 0.9 under the ground, which leaves the rim at about 2.2 amidships and 3.6
        // at the ends.
        Hull(s, new Vector3(0, -0.9f, 0), 7, 2.4f, 3.9f, wood);
        for (var i = 0; i < 6; i++)
        {
            var x = -5 + i * 1.8f;
            // An ellipse narrows the pairs of ribs towards the ends, as the hull does: 2.5 at x =
            // 0, but about 1.85 at x = -5. Max keeps the root from a negative number should x be
            // taken past about 7.4.
            var wide = 2.5f * MathF.Sqrt(MathF.Max(0, 1 - x * x / 55));
            for (var side = -1; side <= 1; side += 2)
                s.Tube(
                    Surface.Planks,
                    [new(x, 0.3f, side * wide * 0.7f), new(x, 2.6f, side * wide), new(x + 0.2f, s.Dice.Between(3.6f, 5), side * wide * 0.96f)],
                    [0.2f, 0.17f, 0.1f], 5, wood * 0.8f, wood);
        }
        s.Tube(Surface.Planks, [new(1, 0, 0), new(2, 5, 0.2f), new(3.1f, 9.5f, 0.4f)], [0.32f, 0.26f, 0.16f], 7, wood, wood);
        s.Tube(Surface.Planks, [new(0.2f, 7, 0.9f), new(4.6f, 7.6f, -0.3f)], [0.12f, 0.1f], 5, wood, wood);
        // The upper corners lie just under the yard drawn above, so the two must move together.
        s.Sheet(Surface.Plain, new(0.5f, 4.4f, 0.9f), new(3.6f, 4.2f, 0.3f), new(4.3f, 7.5f, -0.1f), new(0.5f, 7, 0.9f), line.Paint("sail", "#d8c8a8"), 1,
            sag: 0.3f);
    }

    /// <summary>Two curved sides that meet at both ends, seen from outside and inside.</summary>
    private static void Hull(Sculptor s, Vector3 keel, float half, float wide, float high, Vector3 wood)
    {
        const int ribs = 8;
        for (var side = -1; side <= 1; side += 2)
        {
            for (var i = 0; i < ribs; i++)
            {
                var (a, b) = (At(i, side), At(i + 1, side));
                var (c, d) = (Low(i + 1, side), Low(i, side));
                // Both sheets cover the same strip with opposite corner order, one facing out and
                // one facing in. Mirroring a side swaps which is which, so the colours swap as
                // well, and the darker one stays inside.
                s.Sheet(Surface.Planks, d, c, b, a, side > 0 ? wood : wood * 0.6f, 1.5f);
                s.Sheet(Surface.Planks, a, b, c, d, side > 0 ? wood * 0.6f : wood, 1.5f);
            }
        }

        Vector3 At(int i, int side)
        {
            var along = i * 2f / ribs - 1;
            // The rim: along runs from -1 to 1, and at both ends the width falls to 0, so the two
            // sides meet. The fourth power keeps the middle broad (still 94% at along = 0.5),
            // while the square lifts the ends from 0.8 to 1.15 of the height.
            return keel + new Vector3(along * half, high * (0.8f + 0.35f * along * along), side * wide * (1 - along * along * along * along));
        }

        Vector3 Low(int i, int side)
        {
            var along = i * 2f / ribs - 1;
            // The lower edge is shorter and about a third as wide, which makes the sides flare and
            // the ends rake outwards.
            return keel + new Vector3(along * half * 0.86f, 0, side * wide * 0.35f * (1 - along * along));
        }
    }
}
