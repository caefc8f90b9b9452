/*
 * Builds mine and cave pieces: timber, track, cart and lamp in two fixed colours, and rock shapes
 * whose colours come from the content line. The methods do not call one another and hand their
 * shapes straight to the Sculptor. Rails and MineCart agree only through matching numbers, as both
 * run along x and place rails and wheels 0.52 to either side. Irregular shapes come from s.Dice,
 * drawn in code order.
 */
using System.Numerics;
using Engine;

namespace ContentBuilder;

/// <summary>Old galleries under a mountain, and what was left in them.</summary>
internal static class MineProps
{
    private static readonly Vector3 Wood = Colors.Parse("#7a5a3c");
    private static readonly Vector3 Iron = Colors.Parse("#4a4a54");

    /// <summary>Two posts and a beam that hold the mountain up, with a lamp.</summary>
    public static void TimberFrame(Sculptor s, ContentElement line)
    {
        float half = line.Number("width", 5) / 2, high = line.Number("height", 4.4f);
        for (var side = -1; side <= 1; side += 2)
        {
            s.Box(Surface.Planks, new Vector3(side * half, high / 2, 0), new Vector3(0.46f, high + 0.4f, 0.46f), Wood, lean: side * 0.05f);
            // A brace from the post at 0.72 of the height up to the beam, reaching inwards to 0.62
            // of the half width.
            s.Tube(Surface.Planks, [new(side * half, high * 0.72f, 0.1f), new(side * half * 0.62f, high, 0.1f)], [0.14f, 0.14f], 4, Wood * 0.85f, Wood * 0.85f);
        }
        // The beam sticks out 0.5 past the centre of each post and overlaps the post tops, so its
        // slight random tilt opens no gap.
        s.Box(Surface.Planks, new Vector3(0, high + 0.2f, 0), new Vector3(half * 2 + 1, 0.5f, 0.5f), Wood * 1.1f, lean: s.Dice.Around(0.03f));
        // Leaves before the lamp, so a dark frame has neither lamp nor light and skips the lamp's
        // random draw.
        if (line.Flag("dark"))
            return;

        var lit = line.Paint("light", "#ffb050");
        var lamp = new Vector3(s.Dice.Around(half * 0.4f), high - 0.6f, 0.3f);
        // The wire runs from the beam, 0.7 above the lamp, down to the shade; all parts of the
        // lamp are placed from this one point.
        s.Tube(Surface.Plain, [lamp + Vector3.UnitY * 0.7f, lamp + Vector3.UnitY * 0.2f], [0.02f, 0.02f], 3, Iron, Iron);
        s.Turned(Surface.Plain, lamp, [new(0.16f, -0.22f), new(0.2f, 0), new(0.14f, 0.2f)], 7, lit, 1);
        s.Turned(Surface.Plain, lamp + Vector3.UnitY * 0.18f, [new(0.24f, 0), new(0.04f, 0.14f)], 7, Iron);
        s.Light(lamp + new Vector3(0, -0.2f, 0.4f), lit, 9, 2.4f);
    }

    public static void Rails(Sculptor s, ContentElement line)
    {
        var length = line.Number("length", 12);
        // Starts at one end and goes on in steps of 0.8, so the default length of 12 has a sleeper
        // at about every fifteenth part. A length that is no multiple of 0.8 leaves a shorter rest
        // at the far end, though the rails still run the full length.
        for (var x = -length / 2; x <= length / 2; x += 0.8f)
            s.Box(Surface.Planks, new Vector3(x, 0.03f, 0), new Vector3(0.26f, 0.12f, 1.7f), Wood * s.Dice.Between(0.6f, 0.85f), turn: s.Dice.Around(0.06f));
        for (var side = -1; side <= 1; side += 2)
            s.Box(Surface.Plain, new Vector3(0, 0.14f, side * 0.52f), new Vector3(length, 0.12f, 0.09f), Iron * 1.5f);
    }

    /// <summary>A cart on wheels, full of ore.</summary>
    public static void MineCart(Sculptor s, ContentElement line)
    {
        var ore = line.Paint("ore", "#ffc040");
        s.Box(Surface.Planks, new Vector3(0, 0.85f, 0), new Vector3(1.5f, 0.8f, 1.05f), Wood, taper: 1.25f);
        // The body widens upwards, so the upper band is larger: 1.87 by 1.34 against 1.62 by 1.16
        // below.
        foreach (var height in (ReadOnlySpan<float>)[0.5f, 1.2f])
            s.Box(Surface.Plain, new Vector3(0, height, 0), new Vector3(1.62f + (height - 0.5f) * 0.36f, 0.09f, 1.16f + (height - 0.5f) * 0.26f), Iron * 1.3f);
        for (var wheel = 0; wheel < 4; wheel++)
        {
            // The low bit picks the end and the next bit the side: wheel 0 is at (-0.5, -0.52),
            // wheel 1 at (0.5, -0.52), and 2 and 3 repeat this at z = 0.52.
            var at = new Vector3((wheel & 1) * 1 - 0.5f, 0.36f, (wheel >> 1) * 1.04f - 0.52f);
            // The third point shrinks to almost nothing within 0.005 and so closes the wheel's
            // front with a flat face.
            s.Tube(Surface.Plain, [at - Vector3.UnitZ * 0.05f, at + Vector3.UnitZ * 0.05f, at + Vector3.UnitZ * 0.055f], [0.24f, 0.24f, 0.01f], 10, Iron,
                Iron * 1.4f);
        }
        // The body ends at about 1.25, so these lumps lie half sunk at its brim and no filling is
        // needed below.
        for (var i = 0; i < 8; i++)
            s.Stone(Surface.Plain, new Vector3(s.Dice.Around(0.6f), 1.3f + s.Dice.Next() * 0.16f, s.Dice.Around(0.4f)),
                new Vector3(s.Dice.Between(0.16f, 0.28f)), ore * 0.5f, ore, detail: 0, glow: 0.12f);
    }

    /// <summary>A rough wall of rock that closes a cave.</summary>
    public static void CaveWall(Sculptor s, ContentElement line)
    {
        var rock = line.Paint("rock", "#4a4250");
        var edge = line.Paint("edge", "#7a6c74");
        float length = line.Number("length", 10), high = line.Number("height", 8);
        // A grid of stones larger than its steps, so that neighbours run into each other. Length
        // 10 and height 8 give six columns and four rows. Higher rows lean back slightly, and the
        // top row reaches above the height.
        for (var x = -length / 2; x <= length / 2; x += 1.9f)
            for (var y = 0f; y < high; y += 2.1f)
                s.Stone(Surface.Plain, new Vector3(x + s.Dice.Around(0.6f), y + s.Dice.Around(0.5f), s.Dice.Around(0.6f) - y * 0.05f),
                    new Vector3(s.Dice.Between(1.5f, 2.2f), s.Dice.Between(1.3f, 1.9f), 1.5f), rock * s.Dice.Between(0.8f, 1.1f), edge, detail: 1);
    }

    /// <summary>Teeth of stone that hang from a ceiling outside of the picture.</summary>
    public static void Stalactites(Sculptor s, ContentElement line)
    {
        var rock = line.Paint("rock", "#544a5a");
        var high = line.Number("height", 9);
        for (var i = 0; i < 6; i++)
        {
            // The height is where a spike begins to taper, not its tip: at 9 with lengths of 1.4
            // to 4 the tips hang between 7.6 and 5. The tube goes on 4 further up, so its root
            // stays out of view.
            var at = new Vector3(s.Dice.Around(2.2f), high, s.Dice.Around(1));
            var length = s.Dice.Between(1.4f, 4);
            var girth = length * 0.16f;
            s.Tube(Surface.Plain, [at + Vector3.UnitY * 4, at, at - Vector3.UnitY * length * 0.55f, at - Vector3.UnitY * length],
                [girth * 1.7f, girth, girth * 0.5f, 0.01f], 6, rock * 0.7f, rock * 1.3f);
        }
    }

    /// <summary>A rock with a vein of metal that catches the light.</summary>
    public static void Ore(Sculptor s, ContentElement line)
    {
        var rock = line.Paint("rock", "#5a505c");
        var vein = line.Paint("vein", "#ffc040");
        var size = line.Number("radius", 1);
        s.Stone(Surface.Plain, new Vector3(0, size * 0.35f, 0), new Vector3(size * 1.2f, size, size), rock, rock * 1.3f, detail: 1);
        for (var i = 0; i < 7; i++)
        {
            // Between 0.3 and 2.8 radians the sine is positive, so the crystals sit on the front
            // half of the rock.
            var turn = s.Dice.Between(0.3f, 2.8f);
            var at = new Vector3(MathF.Cos(turn) * size * 0.95f, size * s.Dice.Between(0.2f, 1.1f), MathF.Sin(turn) * size * 0.78f);
            // The second argument is a direction: from the middle of the rock out through the
            // foot, tilted a little upwards.
            s.Crystal(at, at + Vector3.UnitY * 0.2f, size * s.Dice.Between(0.2f, 0.45f), size * 0.09f, vein, 0.3f);
        }
        s.Light(new Vector3(0, size, size), vein, 3.5f, 0.8f);
    }
}
