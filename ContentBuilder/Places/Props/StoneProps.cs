/*
 * Builds boulders and masonry, from a single rock to a tower, around the origin with the front
 * towards positive Z. Sizes and colours come from the content line and the shapes go straight to
 * the Sculptor, so no state passes between methods. Pairs given to Turned are radius and height,
 * listed along the outline. Parts are made to overlap by small amounts, so moving one usually
 * means moving its neighbours. Tower borrows its windows from HouseProp.
 */
using System.Numerics;
using Engine;

namespace ContentBuilder;

internal static class StoneProps
{
    public static void Rock(Sculptor s, ContentElement line)
    {
        var stone = line.Paint("stone", "#77736d");
        var moss = line.Paint("moss", "#6c8238");
        var size = line.Number("radius", 0.8f);
        s.Stone(Surface.Plain, new Vector3(0f, size * 0.3f, 0f),
            new Vector3(size * s.Dice.Between(0.9f, 1.3f), size * s.Dice.Between(0.65f, 1f), size), stone, moss, detail: 2);
        for (var i = 0; i < 2; i++)
        {
            var small = size * s.Dice.Between(0.25f, 0.45f);
            // The two small stones lie on an ellipse around the big one, wider in x because the
            // big stone is usually wider there too.
            var turn = s.Dice.Next() * MathF.Tau;
            s.Stone(Surface.Plain, new Vector3(MathF.Cos(turn) * size * 1.15f, small * 0.35f, MathF.Sin(turn) * size),
                new Vector3(small * 1.2f, small, small), stone, moss);
        }
    }

    /// <summary>A ruined gate of big blocks, with a rune stone in its crown and ivy over it.</summary>
    public static void Archway(Sculptor s, ContentElement line)
    {
        var stone = line.Paint("stone", "#8b8578");
        var rune = line.Paint("rune", "#7fe8d8");
        // Halved at once: from here on this is the distance from the middle to a post, and also
        // the arch's radius.
        var wide = line.Number("width", 3.4f) * 0.5f;
        var high = line.Number("height", 3f);
        for (var side = -1; side <= 1; side += 2)
        {
            s.Box(Surface.Masonry, new Vector3(side * wide, 0.2f, 0f), new Vector3(1.5f, 0.7f, 1.5f), stone * 0.9f);
            // Blocks are placed by their lower edge. Height 3 gives four, at 0.5, 1.25, 2 and
            // 2.75, the last reaching up into the foot of the arch.
            for (var y = 0.5f; y < high; y += 0.75f)
                s.Box(Surface.Plain, new Vector3(side * wide + s.Dice.Around(0.05f), y + 0.37f, s.Dice.Around(0.05f)), new Vector3(1.05f, 0.72f, 1f),
                    stone * s.Dice.Between(0.85f, 1.1f), turn: s.Dice.Around(0.09f));
            for (var i = 0; i < 5; i++)
                s.Tuft(new Vector3(side * wide + s.Dice.Around(0.5f), high * s.Dice.Between(0.45f, 0.8f), 0.56f), 1, new Vector2(1f, 1.3f), Leaf.Ivy,
                    Colors.Mix(line.Paints("ivy", "#3f6426>#8ea544"), s.Dice.Next()));
        }
        const int blocks = 9;
        for (var i = 0; i < blocks; i++)
        {
            // The half puts each block in the middle of its slice, at 10, 30 and so on to 170
            // degrees. The number of blocks must stay odd for one to land at 90 degrees as the
            // keystone.
            var angle = MathF.PI * (i + 0.5f) / blocks;
            var at = new Vector3(MathF.Cos(angle) * wide, high + MathF.Sin(angle) * wide * 0.85f, 0f);
            var key = i == blocks / 2;
            // Tilting by the same angle points the block's x side away from the centre of the
            // arch, so its y side follows the curve. That side is 0.42 of the radius, longer than
            // a slice, so the blocks overlap.
            s.Box(Surface.Plain, at, new Vector3(key ? 0.95f : 0.85f, wide * 0.42f, key ? 1.2f : 1f), stone * s.Dice.Between(0.85f, 1.12f), lean: angle);
        }
        var crown = new Vector3(0f, high + wide * 0.85f, 0.66f);
        // The keystone's front is at 0.6, so the rune at 0.66 stands out from it; an eighth of a
        // turn makes the square a diamond.
        s.Box(Surface.Plain, crown, new Vector3(0.3f, 0.3f, 0.12f), rune, lean: MathF.PI / 4f, glow: 1f);
        s.Light(crown + Vector3.UnitZ * 0.4f, rune, 5f, 1.5f);
    }

    public static void Pillar(Sculptor s, ContentElement line)
    {
        var stone = line.Paint("stone", "#8b8578");
        var high = line.Number("height", 2.6f) * s.Dice.Between(0.6f, 1.2f);
        s.Box(Surface.Plain, new Vector3(0f, 0.12f, 0f), new Vector3(1.15f, 0.5f, 1.15f), stone * 0.9f);
        // The shaft starts at 0.3, inside the base that ends at 0.37. The last point lies lower
        // than the one before, which leaves a slight hollow in the broken top.
        s.Turned(Surface.Plain, Vector3.Zero, [new(0.46f, 0.3f), new(0.4f, 0.5f), new(0.36f, high), new(0.2f, high + 0.12f), new(0.02f, high + 0.1f)],
            9, stone);
        s.Stone(Surface.Plain, new Vector3(s.Dice.Around(1.2f), 0.1f, 0.8f), new Vector3(0.4f, 0.3f, 0.35f), stone, stone);
    }

    /// <summary>A stretch of town wall with battlements.</summary>
    public static void Wall(Sculptor s, ContentElement line)
    {
        var stone = line.Paint("stone", "#8d8377");
        float length = line.Number("length", 8f), high = line.Number("height", 3f);
        // Only the front face of the wall is drawn; the slab above it is a full box and reaches
        // 0.15 further forward.
        s.Sheet(Surface.Masonry, new(-length / 2f, -0.3f, 0.4f), new(length / 2f, -0.3f, 0.4f), new(length / 2f, high, 0.4f),
            new(-length / 2f, high, 0.4f), stone);
        s.Box(Surface.Masonry, new Vector3(0f, high, 0f), new Vector3(length, 0.22f, 1.1f), stone * 1.08f);
        // Steps of 1.1 with battlements 0.62 wide leave gaps of 0.48. Length 8 gives seven, the
        // first 0.4 from the left end.
        for (var x = -length / 2f + 0.4f; x < length / 2f; x += 1.1f)
            s.Box(Surface.Masonry, new Vector3(x, high + 0.42f, 0.28f), new Vector3(0.62f, 0.7f, 0.45f), stone * 1.05f);
    }

    /// <summary>A round tower with a pointed roof, a lit window and a flag.</summary>
    public static void Tower(Sculptor s, ContentElement line)
    {
        var stone = line.Paint("stone", "#8d8377");
        var roof = line.Paint("roof", "#4e5f86");
        float high = line.Number("height", 9f), wide = line.Number("radius", 1.7f);
        s.Turned(Surface.Masonry, Vector3.Zero,
            [new(wide * 1.15f, -0.4f), new(wide, 1.2f), new(wide * 0.94f, high * 0.5f), new(wide * 0.94f, high), new(wide * 1.25f, high + 0.5f),
            new(wide * 1.25f, high + 1.3f)], 14, stone);
        // The roof begins 0.1 below the parapet's top and is wider than it, so the joint is
        // covered. Its tip is at height + 6.6, and the flagpole starts 0.2 below that.
        s.Turned(Surface.Shingles, Vector3.UnitY * (high + 1.2f),
            [new(wide * 1.5f, 0f), new(wide * 0.95f, 1.3f), new(wide * 0.45f, 3f), new(0.02f, 5.4f)], 14, roof);
        s.Tube(Surface.Plain, [new(0f, high + 6.4f, 0f), new(0f, high + 8f, 0f)], [0.05f, 0.03f], 4, stone, stone);
        s.Sheet(Surface.Plain, new(0f, high + 7.1f, 0f), new(1.4f, high + 7.3f, 0.1f), new(1.3f, high + 7.7f, 0f), new(0f, high + 7.9f, 0f),
            line.Paint("flag", "#b8382e"));
        // Both windows are placed by the tower's radius at their height, 0.94 of the base radius
        // here and 1.25 at the parapet, so they must follow a change of the outline.
        HouseProp.Window(s, new Vector3(0f, high * 0.72f, wide * 0.97f), new Vector2(0.5f, 0.95f), line.Paint("lit", "#ffb859"), lit: true);
        HouseProp.Window(s, new Vector3(0f, high + 0.85f, wide * 1.22f), new Vector2(0.6f, 0.7f), line.Paint("lit", "#ffb859"), lit: true);
    }

    /// <summary>A round basin with a column and a bowl; the water shines faintly.</summary>
    public static void Fountain(Sculptor s, ContentElement line)
    {
        var stone = line.Paint("stone", "#9a9083");
        var water = line.Paint("water", "#4c86a8");
        // The outline climbs the outside, crosses the rim at 0.9 and goes down the inside to 0.5,
        // so the basin has a visible inner wall.
        s.Turned(Surface.Plain, Vector3.Zero,
            [new(2.15f, -0.1f), new(2.1f, 0.25f), new(1.95f, 0.3f), new(1.9f, 0.68f), new(2.05f, 0.78f), new(2.05f, 0.9f), new(1.68f, 0.9f),
            new(1.62f, 0.5f)], 20, stone);
        // The water is a little wider than the basin is at this height, so its edge disappears in
        // the stone. The bowl's water below does the same.
        s.Turned(Surface.Plain, Vector3.UnitY * 0.66f, [new(1.7f, 0f), new(0.02f, 0.02f)], 20, water, 0.25f);
        s.Turned(Surface.Plain, Vector3.UnitY * 0.5f,
            [new(0.42f, 0f), new(0.24f, 0.5f), new(0.2f, 1.2f), new(0.34f, 1.4f), new(0.95f, 1.66f), new(1.0f, 1.8f), new(0.85f, 1.78f),
            new(0.2f, 1.6f)], 14, stone);
        s.Turned(Surface.Plain, Vector3.UnitY * 2.2f, [new(0.85f, 0f), new(0.02f, 0.02f)], 14, water, 0.3f);
        s.Turned(Surface.Plain, Vector3.UnitY * 2.1f, [new(0.16f, 0f), new(0.12f, 0.5f), new(0.24f, 0.66f), new(0.2f, 0.9f), new(0.02f, 1.05f)], 9, stone);
    }
}
