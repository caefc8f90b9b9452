/*
 * Builds the furnishings of a temple from boxes, turned profiles, sheets, tubes and lights, with y
 * pointing up from the ground at zero. Each public method reads colours and sizes from the recipe
 * line, falling back on the values written in the call, and adds its shapes straight to the
 * Sculptor, so nothing is returned. Altar and Candles both hand their candles to one helper, which
 * sets a light only when asked. Here only Candles draws from the dice directly, once for each
 * candle.
 */
using System.Numerics;
using Engine;

namespace ContentBuilder;

/// <summary>What summoners need for their work.</summary>
internal static class TempleProps
{
    private static readonly Vector3 Wax = Colors.Parse("#f0e0c0");

    public static void Altar(Sculptor s, ContentElement line)
    {
        var stone = line.Paint("stone", "#5a5068");
        var cloth = line.Paint("cloth", "#7a1f3c");
        var glow = line.Paint("glow", "#c070ff");
        // The three blocks sink into each other so that no gap shows: the base ends at 0.35 and
        // the block starts at 0.3, the block ends at 1.3 and the slab starts at 1.27. Move one and
        // its neighbours must follow.
        s.Box(Surface.Plain, new Vector3(0, 0.15f, 0), new Vector3(4, 0.4f, 2.4f), stone * 0.8f);
        s.Box(Surface.Masonry, new Vector3(0, 0.8f, 0), new Vector3(2.8f, 1, 1.3f), stone);
        s.Box(Surface.Plain, new Vector3(0, 1.38f, 0), new Vector3(3.3f, 0.22f, 1.6f), stone * 1.2f);
        // The cloth hangs at z 0.82 to 0.86, just clear of the slab's front at 0.8.
        s.Sheet(Surface.Plain, new(-0.55f, 0.4f, 0.86f), new(0.55f, 0.4f, 0.86f), new(0.55f, 1.52f, 0.82f), new(-0.55f, 1.52f, 0.82f), cloth, 0.6f);
        s.Box(Surface.Plain, new Vector3(0, 0.95f, 0.88f), new Vector3(0.44f, 0.44f, 0.04f), Colors.Parse("#d8a840"), lean: MathF.PI / 4);
        s.Box(Surface.Plain, new Vector3(0, 1.56f, 0.1f), new Vector3(0.8f, 0.12f, 0.6f), Colors.Parse("#4a2c20"));
        s.Box(Surface.Plain, new Vector3(0, 1.64f, 0.1f), new Vector3(0.7f, 0.06f, 0.5f), Wax, glow: 0.15f);
        s.Crystal(new Vector3(0, 2.1f, -0.1f), Vector3.UnitY, 0.9f, 0.2f, glow, 0.8f);
        s.Light(new Vector3(0, 2.5f, 0.6f), glow, 8, 2.4f);
        // The step of two gives only -1 and 1. Both candles glow, but only the one at positive x
        // also casts a light.
        for (var side = -1; side <= 1; side += 2)
            Candle(s, new Vector3(side * 1.25f, 1.48f, 0.2f), 0.5f, line.Paint("flame", "#ffb050"), side > 0);
    }

    /// <summary>Candles of all heights that have melted together.</summary>
    public static void Candles(Sculptor s, ContentElement line)
    {
        var flame = line.Paint("flame", "#ffb050");
        for (var i = 0; i < 8; i++)
        {
            // A turn of 2.4 radians, about the golden angle, with a distance that grows by the
            // square root spreads the candles evenly without rows. The eighth stands 0.53 out,
            // still within the pool of wax below.
            var turn = i * 2.4f;
            var away = MathF.Sqrt(i) * 0.2f;
            Candle(s, new Vector3(MathF.Cos(turn) * away, 0, MathF.Sin(turn) * away), s.Dice.Between(0.25f, 0.9f) * (1 - i * 0.06f), flame, i == 0);
        }
        s.Turned(Surface.Plain, Vector3.Zero, [new(0.75f, -0.05f), new(0.6f, 0.06f), new(0.02f, 0.1f)], 9, Wax * 0.85f);
    }

    /// <summary>A figure in a long robe; nobody has ever seen its face.</summary>
    public static void HoodedStatue(Sculptor s, ContentElement line)
    {
        var stone = line.Paint("stone", "#6a6078");
        var eyes = line.Paint("eyes", "#c070ff");
        var high = line.Number("height", 5);
        // All proportions are written for a figure five high and scaled by this, so a height of 10
        // doubles them. The last two numbers of the light are not scaled.
        var unit = high / 5;
        s.Box(Surface.Masonry, new Vector3(0, 0.35f, 0) * unit, new Vector3(2, 0.9f, 2) * unit, stone * 0.75f);
        Span<Vector2> robe = [new(0.95f, 0.8f), new(0.8f, 1.3f), new(0.62f, 2.2f), new(0.6f, 3), new(0.74f, 3.5f), new(0.5f, 3.85f), new(0.22f, 4)];
        // The ref writes each scaled point back into the span, which is built anew on every call,
        // so the scaling does not pile up.
        foreach (ref var point in robe)
            point *= unit;
        s.Turned(Surface.Plain, Vector3.Zero, robe, 11, stone);
        s.Turned(Surface.Plain, new Vector3(0, 3.8f, 0.06f) * unit,
            [new(0.42f * unit, 0), new(0.5f * unit, 0.3f * unit), new(0.42f * unit, 0.7f * unit), new(0.14f * unit, 1 * unit), new(0.01f, 1.08f * unit)], 10,
            stone * 0.9f);
        s.Box(Surface.Plain, new Vector3(0, 4.25f, 0.47f) * unit, new Vector3(0.5f, 0.55f, 0.12f) * unit, Colors.Parse("#120c18"));
        for (var side = -1; side <= 1; side += 2)
        {
            // The eyes begin at z 0.53, exactly where the dark face box ends; further back they
            // would vanish inside it.
            s.Box(Surface.Plain, new Vector3(side * 0.12f, 4.3f, 0.55f) * unit, new Vector3(0.1f, 0.06f, 0.04f) * unit, eyes, lean: side * 0.2f, glow: 1);
            s.Tube(
                Surface.Plain,
                [new Vector3(side * 0.7f, 3.4f, 0) * unit, new Vector3(side * 0.75f, 2.6f, 0.5f) * unit, new Vector3(side * 0.12f, 2.55f, 0.85f) * unit],
                [0.24f * unit, 0.26f * unit, 0.2f * unit], 6, stone * 1.05f, stone * 1.05f);
        }
        s.Light(new Vector3(0, 4.3f, 1.2f) * unit, eyes, 4, 0.8f);
    }

    /// <summary>A tall pointed window of coloured glass, in its piece of wall.</summary>
    public static void Window(Sculptor s, ContentElement line)
    {
        var stone = line.Paint("stone", "#4a4258");
        var glass = line.Paints("glass", "#8a3cff>#ff4a7a>#ffc04a>#4ac8ff");
        float wide = line.Number("width", 2.4f), high = line.Number("height", 7);
        s.Box(Surface.Masonry, new Vector3(0, high * 0.55f, -0.3f), new Vector3(wide * 2.1f, high * 1.25f, 0.6f), stone * 0.8f);
        const int columns = 3;
        // Rounded down: a height of 7 gives 7 rows, the last centred at 5.88.
        var rows = (int)(high / 0.9f);
        for (var row = 0; row < rows; row++)
        {
            // Only the top two rows shrink, towards the point of the arch. With 7 rows, row 5 gets
            // 0.7 and row 6 gets 0.4.
            var narrow = row > rows - 3 ? 1 - (row - rows + 3) * 0.3f : 1;
            // The colour of a pane follows from its row and column instead of the dice, so adding
            // rows leaves the element's later random numbers alone.
            for (var column = 0; column < columns; column++)
                s.Box(Surface.Plain, new Vector3((column - 1) * wide * 0.31f * narrow, 1.2f + row * 0.78f, 0.03f),
                    new Vector3(wide * 0.28f * narrow, 0.7f, 0.06f),
                    Colors.Mix(glass, Grain.Value(row * 2.7f + 0.5f, column * 3.1f + 0.5f)), glow: 0.5f);
        }
        // Each side draws half of the frame, and the two halves meet at the peak above the middle.
        for (var side = -1; side <= 1; side += 2)
            s.Tube(
                Surface.Plain,
                [new(side * wide * 0.56f, 0.5f, 0.1f), new(side * wide * 0.56f, high * 0.72f, 0.1f), new(side * wide * 0.36f, high * 0.92f, 0.1f), new(0, high * 1.06f, 0.1f)],
                [0.18f, 0.17f, 0.16f, 0.14f], 6, stone * 1.4f, stone * 1.4f);
        s.Light(new Vector3(0, high * 0.5f, 2), glass[0], 8, 0);
    }

    /// <summary>
    /// The profile runs up the outside and ends 0.02 below the rim, which leaves a small hollow for
    /// the flame. The light sits 0.35 above the rim, clear of the flame's tip at 0.24.
    /// </summary>
    private static void Candle(Sculptor s, Vector3 foot, float high, Vector3 flame, bool shines)
    {
        s.Turned(Surface.Plain, foot, [new(0.11f, 0), new(0.09f, high * 0.2f), new(0.08f, high), new(0.02f, high - 0.02f)], 7, Wax, 0.12f);
        s.Turned(Surface.Plain, foot + Vector3.UnitY * (high + 0.02f), [new(0.01f, 0), new(0.05f, 0.07f), new(0.01f, 0.22f)], 5, flame, 1);
        if (shines)
            s.Light(foot + Vector3.UnitY * (high + 0.35f), flame, 4.5f, 1);
    }
}
