/*
 * Builds street and market furnishings from simple shapes, each standing on the ground around the
 * origin. The public methods take colours and sizes from the recipe line and add geometry and
 * lights to the Sculptor; Crates shares one helper for its three boxes. Barrel, Bunting and Fence
 * draw from the Sculptor's dice, and Stall does so through its stones. Those draws come in
 * sequence, so adding or moving one changes the look of what is drawn after it in the same
 * element.
 */
using System.Numerics;
using Engine;

namespace ContentBuilder;

internal static class TownProps
{
    private static readonly Vector3 Iron = Colors.Parse("#3a3a42");
    private static readonly Vector3 Wood = Colors.Parse("#7a5638");

    public static void StreetLamp(Sculptor s, ContentElement line)
    {
        var lit = line.Paint("lit", "#ffb454");
        const float high = 3.1f;
        s.Turned(Surface.Plain, Vector3.Zero, [new(0.3f, -0.1f), new(0.26f, 0.3f), new(0.11f, 0.5f), new(0.08f, high)], 7, Iron);
        s.Tube(Surface.Plain, [new(0f, high - 0.1f, 0f), new(0.3f, high + 0.25f, 0f), new(0.62f, high + 0.1f, 0f)], [0.06f, 0.05f, 0.04f], 5, Iron, Iron);
        // The centre of the lantern, from which its roof, floor and light are placed. The roof
        // rises from 0.22 above it to 3.24, so its tip meets the end of the arm at 3.2; change the
        // arm and this together.
        var lantern = new Vector3(0.62f, high - 0.32f, 0f);
        s.Box(Surface.Plain, lantern, new Vector3(0.3f, 0.44f, 0.3f), lit, taper: 1.25f, glow: 1f);
        s.Turned(Surface.Plain, lantern + Vector3.UnitY * 0.22f, [new(0.3f, 0f), new(0.02f, 0.24f)], 4, Iron);
        s.Box(Surface.Plain, lantern - Vector3.UnitY * 0.24f, new Vector3(0.28f, 0.07f, 0.28f), Iron);
        s.Light(lantern + new Vector3(0f, -0.3f, 0.3f), lit, 8.5f, 2.6f);
    }

    public static void Barrel(Sculptor s, ContentElement line)
    {
        var wood = line.Paint("wood", "#8a6240") * s.Dice.Between(0.85f, 1.15f);
        // The profile steps in at the rim and then drops from 0.98 to 0.93 at the middle, which
        // makes a sunken lid.
        s.Turned(Surface.Planks, Vector3.Zero,
            [new(0.36f, 0f), new(0.46f, 0.3f), new(0.47f, 0.6f), new(0.37f, 0.98f), new(0.31f, 0.98f), new(0.01f, 0.93f)], 11, wood);
        // The hoops reach 0.475, just beyond the barrel's widest 0.47, and use the same 11 sides
        // so that their flats line up with the wood.
        foreach (var height in (ReadOnlySpan<float>)[0.14f, 0.74f])
            s.Turned(Surface.Plain, Vector3.UnitY * height, [new(0.435f, 0f), new(0.475f, 0.03f), new(0.475f, 0.1f), new(0.435f, 0.13f)], 11, Iron * 1.2f);
    }

    public static void Crates(Sculptor s, ContentElement line)
    {
        var wood = line.Paint("wood", "#9a7247");
        // The height of each centre is half the crate's size, so it rests on the ground. The third
        // rests on the first: 0.9 + 0.32 = 1.22.
        Crate(s, new Vector3(0f, 0.45f, 0f), 0.9f, wood);
        Crate(s, new Vector3(1f, 0.36f, 0.15f), 0.72f, wood * 0.9f);
        Crate(s, new Vector3(0.15f, 1.22f, -0.05f), 0.64f, wood * 1.1f);
    }

    /// <summary>A market stall with a striped awning and goods on the table.</summary>
    public static void Stall(Sculptor s, ContentElement line)
    {
        var stripes = line.Paints("cloth", "#b8402f>#ead9b4");
        const float half = 1.6f;
        // The back posts end at 2.7 and the front ones at 2.1, following the slope of the awning
        // and staying just under it. All go 0.1 into the ground.
        for (var x = -1; x <= 1; x += 2)
            for (var z = -1; z <= 1; z += 2)
                s.Box(Surface.Planks, new Vector3(x * half, 1.15f - z * 0.15f, z * 0.7f), new Vector3(0.12f, 2.5f - z * 0.3f, 0.12f), Wood);
        s.Box(Surface.Planks, new Vector3(0f, 0.85f, 0.2f), new Vector3(half * 2f + 0.2f, 0.12f, 1.2f), Wood * 1.25f);
        s.Box(Surface.Planks, new Vector3(0f, 0.42f, 0.66f), new Vector3(half * 2f, 0.8f, 0.08f), Wood);

        const int bands = 8;
        for (var i = 0; i < bands; i++)
        {
            // Splits the awning, which reaches 0.25 past the posts on each side, into equal bands:
            // the first runs from -1.85 to -1.3875. The cast to float keeps the division from
            // rounding down to zero.
            float left = (i / (float)bands * 2f - 1f) * (half + 0.25f), right = ((i + 1f) / bands * 2f - 1f) * (half + 0.25f);
            // The bands alternate between the first two colours, so the cloth list needs at least
            // two; further ones are not used.
            var color = stripes[i % 2];
            s.Sheet(Surface.Plain, new(left, 2.05f, 1.25f), new(right, 2.05f, 1.25f), new(right, 2.75f, -0.8f), new(left, 2.75f, -0.8f), color, 1f);
            // The strip that hangs down from the front edge shares that edge's height and depth,
            // so the two sheets join.
            s.Sheet(Surface.Plain, new(left, 1.76f, 1.27f), new(right, 1.76f, 1.27f), new(right, 2.05f, 1.25f), new(left, 2.05f, 1.25f), color * 0.9f, 1f);
        }
        var goods = line.Paints("goods", "#c8452f>#e0a03a>#7f9a3c");
        // Two rows of seven: the remainder gives the place along the table and the whole division
        // the row. Item 9 lies at x -0.42 in the second row. The colours run once through the
        // whole list along each row.
        for (var i = 0; i < 14; i++)
            s.Stone(Surface.Plain, new Vector3((i % 7 - 3f) * 0.42f, 1.03f, 0.05f + i / 7 * 0.4f), new Vector3(0.15f), Colors.Mix(goods, i % 7 / 6f),
                Colors.Mix(goods, i % 7 / 6f) * 1.15f, detail: 0);
        var lit = Colors.Parse("#ffb454");
        s.Box(Surface.Plain, new Vector3(1.2f, 1.85f, 0.9f), new Vector3(0.2f, 0.28f, 0.2f), lit, glow: 1f);
        s.Light(new Vector3(1.2f, 1.75f, 1f), lit, 5f, 1.8f);
    }

    /// <summary>A tall pole with a hanging cloth that ends in two points.</summary>
    public static void Banner(Sculptor s, ContentElement line)
    {
        var cloth = line.Paint("cloth", "#a8322c");
        var trim = line.Paint("trim", "#e2b24e");
        var high = line.Number("height", 4.4f);
        s.Turned(Surface.Planks, Vector3.Zero, [new(0.12f, -0.2f), new(0.07f, high), new(0.16f, high + 0.08f), new(0.01f, high + 0.4f)], 6, Wood);
        s.Box(Surface.Planks, new Vector3(0f, high - 0.3f, 0.08f), new Vector3(1.4f, 0.09f, 0.09f), Wood * 1.2f);
        // The cloth's points end 0.5 below low, so the pole must be over 3 high to keep them off
        // the ground. The default 4.4 puts them at 1.4.
        float top = high - 0.32f, low = high - 2.5f, z = 0.14f;
        s.Sheet(Surface.Plain, new(-0.58f, low, z + 0.12f), new(0.58f, low, z + 0.02f), new(0.58f, top, z), new(-0.58f, top, z), cloth, 0.6f);
        for (var side = -1; side <= 1; side += 2)
        {
            // Only the outer corner drops by 0.5 while the inner one stays level, which leaves a
            // notch in the middle. Min and Max keep the corners in left-to-right order on both
            // sides, as in the main cloth, so both tails face the same way.
            s.Sheet(Surface.Plain, new(MathF.Min(0f, side * 0.58f), low - (side < 0 ? 0.5f : 0f), z + 0.1f),
                new(MathF.Max(0f, side * 0.58f), low - (side > 0 ? 0.5f : 0f), z + 0.1f),
                new(MathF.Max(0f, side * 0.58f), low, z + 0.07f), new(MathF.Min(0f, side * 0.58f), low, z + 0.07f), cloth * 0.92f, 0.6f);
            s.Box(Surface.Plain, new Vector3(side * 0.54f, (top + low) / 2f, z + 0.06f), new Vector3(0.09f, top - low, 0.05f), trim);
        }
        s.Box(Surface.Plain, new Vector3(0f, top - 0.85f, z + 0.07f), new Vector3(0.5f, 0.5f, 0.05f), trim, lean: MathF.PI / 4f);
        // A smaller piece in the cloth's colour lies 0.02 in front of the trim and leaves only its
        // border visible.
        s.Box(Surface.Plain, new Vector3(0f, top - 0.85f, z + 0.09f), new Vector3(0.27f, 0.27f, 0.05f), cloth, lean: MathF.PI / 4f);
    }

    /// <summary>A string of small flags between two points in the air; <c>span</c> is its length.</summary>
    public static void Bunting(Sculptor s, ContentElement line)
    {
        var colors = line.Paints("colors", "#c8452f>#e6c15a>#3f7f8f>#ead9b4");
        float span = line.Number("span", 9f), high = line.Number("height", 5f), slack = line.Number("slack", 1.2f);
        // Rounded down, so 9 gives 16 flags of 0.5625 each. The span must be at least 0.55,
        // because the count divides the position below.
        var flags = (int)(span / 0.55f);
        Span<Vector3> rope = stackalloc Vector3[flags + 1];
        Span<float> thick = stackalloc float[flags + 1];
        for (var i = 0; i <= flags; i++)
        {
            var t = (float)i / flags;
            // The curve is a parabola that is zero at both ends and one in the middle, so slack is
            // the full sag there: 5 - 1.2 = 3.8.
            rope[i] = new Vector3((t - 0.5f) * span, high - slack * 4f * t * (1f - t), 0f);
            thick[i] = 0.025f;
        }
        s.Tube(Surface.Plain, rope, thick, 3, Wood, Wood);
        for (var i = 0; i < flags; i++)
        {
            // Each flag takes the first 80 percent of its piece of rope and leaves the rest as a
            // gap. Its tip hangs 0.5 below and is blown a little forwards or backwards.
            Vector3 a = rope[i], b = Vector3.Lerp(a, rope[i + 1], 0.8f), tip = (a + b) / 2f - Vector3.UnitY * 0.5f + Vector3.UnitZ * s.Dice.Around(0.12f);
            // A sheet wants four corners, so the tip is given twice, 0.01 apart, to make a
            // triangle.
            s.Sheet(Surface.Plain, tip, tip + Vector3.UnitX * 0.01f, b, a, colors[i % colors.Length], 2f);
        }
    }

    public static void Fence(Sculptor s, ContentElement line)
    {
        var wood = line.Paint("wood", "#80603f");
        var length = line.Number("length", 4f);
        // Five posts, at -2, -1, 0, 1 and 2 for a length of 4. The extra 0.01 keeps rounding from
        // dropping the last one. The length must be above zero, since the step is taken from it.
        for (var x = -length / 2f; x <= length / 2f + 0.01f; x += length / 4f)
            s.Box(Surface.Planks, new Vector3(x, 0.45f, 0f), new Vector3(0.17f, 1.25f, 0.17f), wood, lean: s.Dice.Around(0.08f));
        foreach (var height in (ReadOnlySpan<float>)[0.4f, 0.82f])
            s.Box(Surface.Planks, new Vector3(0f, height, 0.08f), new Vector3(length + 0.4f, 0.13f, 0.08f), wood * 1.15f, lean: s.Dice.Around(0.025f));
    }

    /// <summary>
    /// Builds a crate around its centre, with frame boards only on the side towards positive z. The
    /// body is 0.94 of the size, and the outer edges of the frame fall exactly on the full size.
    /// </summary>
    private static void Crate(Sculptor s, Vector3 center, float size, Vector3 wood)
    {
        s.Box(Surface.Planks, center, new Vector3(size * 0.94f), wood * 0.85f);
        for (var side = -1; side <= 1; side += 2)
        {
            s.Box(Surface.Planks, center + new Vector3(0f, side * size * 0.43f, size * 0.47f), new Vector3(size, size * 0.14f, 0.07f), wood * 1.2f);
            s.Box(Surface.Planks, center + new Vector3(side * size * 0.43f, 0f, size * 0.47f), new Vector3(size * 0.14f, size, 0.07f), wood * 1.2f);
        }
        // The diagonal is thinner than the frame boards, 0.05 against 0.07, so its face lies
        // behind theirs and does not flicker where they cross.
        s.Box(Surface.Planks, center + new Vector3(0f, 0f, size * 0.47f), new Vector3(size * 1.1f, size * 0.12f, 0.05f), wood * 1.15f, lean: 0.75f);
    }
}
