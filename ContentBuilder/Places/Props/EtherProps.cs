/*
 * Builds floating islands, columns, a portal, an orb on a stand and a flight of stairs, as shapes
 * and lights sent to a Sculptor. The methods share no state and don't call each other; each reads
 * its colours and sizes from the ContentElement and emits its parts directly. Flags on the line
 * choose variants: an island may carry a crystal, and a column may be broken. Most dimensions are
 * fractions of a radius, width or height, so a prop keeps its joints when it is scaled.
 */
using System.Numerics;
using Engine;

namespace ContentBuilder;

/// <summary>Pieces of a world that forgot which way is down.</summary>
internal static class EtherProps
{
    /// <summary>An island in the air: grass or stone above, a root of rock below.</summary>
    public static void FloatingRock(Sculptor s, ContentElement line)
    {
        var rock = line.Paint("rock", "#6a5a90");
        var top = line.Paint("top", "#7ad8c0");
        var size = line.Number("radius", 2);
        // The random shift is drawn once and kept in high, so root, top and crystal move together.
        var high = line.Number("height", 4) + s.Dice.Around(0.8f);
        // The root is a heap of rocks that get smaller downwards.
        for (var i = 0; i < 5; i++)
        {
            // Widths fall from 0.95 to 0.15 of size while the centres sink from 0.22 to 1.66 of
            // size. The side offsets are multiplied by i, so the top rock stays centred and lower
            // ones stray further.
            var wide = size * (0.95f - i * 0.2f);
            s.Stone(Surface.Plain, new Vector3(s.Dice.Around(size * 0.12f) * i, high - size * (0.22f + i * 0.36f), s.Dice.Around(size * 0.1f) * i),
                new Vector3(wide, size * 0.42f, wide * 0.9f), rock * (1 - i * 0.08f), rock * 1.15f, detail: 1);
        }
        s.Stone(Surface.Plain, new Vector3(0, high + size * 0.03f, 0), new Vector3(size * 0.98f, size * 0.22f, size * 0.95f), top * 0.8f, top, detail: 1);
        // Three loose stones drift below the island, 1.2 to 2.2 times size under its top.
        for (var i = 0; i < 3; i++)
            s.Stone(Surface.Plain, new Vector3(s.Dice.Around(size), high - size * s.Dice.Between(1.2f, 2.2f), s.Dice.Around(size * 0.6f)),
                new Vector3(size * s.Dice.Between(0.08f, 0.18f)), rock, rock);
        if (line.Flag("crystal"))
        {
            var glow = line.Paint("glow", "#c080ff");
            s.Crystal(new Vector3(0, high + size * 0.1f, 0), new Vector3(0.1f, 1, 0), size * 0.9f, size * 0.16f, glow, 0.5f);
            s.Light(new Vector3(0, high + size * 0.7f, 0.4f), glow, 6, 1.6f);
        }
    }

    /// <summary>A white column with golden rings; some are broken.</summary>
    public static void Column(Sculptor s, ContentElement line)
    {
        var marble = line.Paint("stone", "#e8e2f4");
        var gold = line.Paint("trim", "#e0b850");
        var high = line.Number("height", 5);
        var whole = !line.Flag("broken");
        // Shortened before any shape is made, so the shaft and its broken end agree on the height.
        if (!whole)
            high *= s.Dice.Between(0.35f, 0.7f);
        s.Box(Surface.Plain, new Vector3(0, 0.15f, 0), new Vector3(1.5f, 0.5f, 1.5f), marble * 0.9f);
        // The points must climb, so half of high has to stay above 0.6. The shortest draw from a
        // height of 5 gives 1.75, and its half is 0.875.
        s.Turned(Surface.Plain, Vector3.Zero, [new(0.62f, 0.4f), new(0.5f, 0.6f), new(0.47f, high * 0.5f), new(0.42f, high)], 12, marble);
        s.Turned(Surface.Plain, Vector3.UnitY * 0.56f, [new(0.56f, 0), new(0.6f, 0.08f), new(0.56f, 0.16f)], 12, gold);
        if (whole)
        {
            s.Turned(Surface.Plain, Vector3.UnitY * high, [new(0.46f, -0.2f), new(0.5f, -0.1f), new(0.46f, 0), new(0.66f, 0.3f)], 12, gold);
            // The slab's underside is at high + 0.27, a little inside the gold capital that ends
            // at high + 0.3.
            s.Box(Surface.Plain, new Vector3(0, high + 0.42f, 0), new Vector3(1.4f, 0.3f, 1.4f), marble);
        }
        else
        {
            s.Stone(Surface.Plain, new Vector3(0, high, 0), new Vector3(0.42f, 0.25f, 0.42f), marble, marble);
            // A fallen piece of the shaft; its centre is at y = 0.4 and its radius about the same,
            // so it lies on the ground.
            s.Tube(Surface.Plain, [new(0.9f, 0.4f, 0.7f), new(2.4f, 0.4f, 1.1f)], [0.42f, 0.4f], 12, marble * 0.95f, marble * 0.95f);
        }
    }

    /// <summary>A ring of stone in which the air shines.</summary>
    public static void Portal(Sculptor s, ContentElement line)
    {
        var stone = line.Paint("stone", "#8a80b0");
        var glow = line.Paint("glow", "#9a7aff");
        var radius = line.Number("radius", 2.6f);
        // The ring's lowest line is at y = 0.5, below the top of the base slab at 0.6, so the ring
        // looks set into it.
        var middle = new Vector3(0, radius + 0.5f, 0);
        const int blocks = 14;
        for (var i = 0; i < blocks; i++)
        {
            var angle = i * MathF.Tau / blocks;
            var way = new Vector3(MathF.Cos(angle), MathF.Sin(angle), 0);
            // Leaning by angle turns each block with the ring. Blocks are 0.42 of radius long and
            // about 0.45 apart, so the joints stay narrow at any radius.
            s.Box(Surface.Plain, middle + way * radius, new Vector3(radius * 0.3f, radius * 0.42f, 0.7f), stone * s.Dice.Between(0.85f, 1.12f), lean: angle);
            // Marks alternate blocks. The extra 0.78 is about an eighth of a turn, so the square
            // sits as a diamond on its block.
            if (i % 2 == 0)
                s.Box(Surface.Plain, middle + way * radius + Vector3.UnitZ * 0.36f, new Vector3(0.2f, 0.2f, 0.08f), glow, lean: angle + 0.78f, glow: 1);
        }
        // Three very flat cones stand in for the shining air. Their radii are 0.88, 0.6 and 0.32
        // of the ring, and the smaller ones are brighter and closer to white.
        for (var ring = 0; ring < 3; ring++)
            s.Tube(Surface.Plain, [middle - Vector3.UnitZ * (0.1f + ring * 0.02f), middle - Vector3.UnitZ * (0.05f + ring * 0.02f)],
                [radius * (0.88f - ring * 0.28f), 0.01f], 20, glow * (0.5f + ring * 0.25f), Vector3.Lerp(glow, Vector3.One, 0.3f + ring * 0.2f), 0.45f);
        s.Box(Surface.Masonry, new Vector3(0, 0.25f, 0), new Vector3(radius * 2, 0.7f, 1.6f), stone * 0.8f);
        s.Light(middle + Vector3.UnitZ * 1.4f, glow, 10, 4);
    }

    /// <summary>
    /// The stand ends at y = 1.4 and the glowing ball starts at 1.45, so the ball hovers. Its
    /// widest point is at about 1.79, level with the light.
    /// </summary>
    public static void Orb(Sculptor s, ContentElement line)
    {
        var glow = line.Paint("glow", "#7fe8ff");
        var stone = line.Paint("stone", "#d8d0ec");
        s.Turned(Surface.Plain, Vector3.Zero, [new(0.55f, -0.1f), new(0.5f, 0.2f), new(0.2f, 0.35f), new(0.17f, 1.1f), new(0.42f, 1.35f), new(0.36f, 1.4f)],
            10, stone);
        s.Turned(Surface.Plain, Vector3.UnitY * 1.45f, [new(0.02f, 0), new(0.26f, 0.1f), new(0.34f, 0.34f), new(0.26f, 0.58f), new(0.02f, 0.68f)], 12, glow,
            0.8f);
        s.Light(new Vector3(0, 1.8f, 0.5f), glow, 6, 2);
    }

    /// <summary>
    /// Steps climb 0.32 and go back 0.55 each, but are 0.36 high and 0.8 deep, so they overlap
    /// without gaps. The last gets 3 more depth as a landing. Posts stand at every second step:
    /// seven steps give four per side.
    /// </summary>
    public static void Stairs(Sculptor s, ContentElement line)
    {
        var stone = line.Paint("stone", "#d8d0e8");
        var wide = line.Number("width", 5);
        var steps = line.Whole("steps", 7);
        for (var i = 0; i < steps; i++)
            s.Box(Surface.Plain, new Vector3(0, i * 0.32f + 0.1f, -i * 0.55f), new Vector3(wide - i * 0.1f, 0.36f, 0.8f + (i == steps - 1 ? 3 : 0)),
                stone * s.Dice.Between(0.92f, 1.05f));
        for (var side = -1; side <= 1; side += 2)
            for (var i = 0; i < steps; i += 2)
                s.Box(Surface.Plain, new Vector3(side * wide * 0.52f, i * 0.32f + 0.5f, -i * 0.55f), new Vector3(0.4f, 1, 0.5f), stone * 0.9f);
    }
}
