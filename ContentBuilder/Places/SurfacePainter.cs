/*
 * Turns a Surface into a square grey picture in two passes. The first asks the chosen painter for
 * a tone and a height at each pixel, with u and v from 0 to just below 1. The second shades the
 * tones by the heights of neighbours, so it can't start before the first is done.
 */
using System.Numerics;
using Engine;

namespace ContentBuilder;

/// <summary>Paints the tiling textures: pale grey pictures of two metres that vertex colours tint.</summary>
internal static class SurfacePainter
{
    private const int Size = 256;

    public static Picture Draw(Surface surface)
    {
        Func<float, float, Spot> spot = surface switch
        {
            Surface.Bark => Bark,
            Surface.Planks => Planks,
            Surface.Masonry => Masonry,
            Surface.Plaster => Plaster,
            Surface.Shingles => Shingles,
            _ => Plain,
        };
        var spots = new Spot[Size * Size];
        // Rows can run side by side, since a row writes just its own stretch of spots.
        Parallel.For(0, Size, y =>
        {
            for (var x = 0; x < Size; x++)
                spots[y * Size + x] = spot((float)x / Size, (float)y / Size);
        });

        var pixels = new uint[Size * Size];
        for (var y = 0; y < Size; y++)
            for (var x = 0; x < Size; x++)
            {
                // Indices wrap, so column 0 looks at column 255 and the shading runs on across the
                // seam between tiles.
                var lower = spots[(y + Size - 1) % Size * Size + (x + Size - 1) % Size].Height;
                var upper = spots[(y + 1) % Size * Size + (x + 1) % Size].Height;
                // Slopes that fall towards greater x and y get lighter, others darker: a drop of
                // 0.2 gives 1.26.
                var relief = Math.Clamp(1f + (lower - upper) * 1.3f, 0.55f, 1.4f);
                pixels[y * Size + x] = Colors.Pack(new Vector3(spots[y * Size + x].Tone * relief * 0.66f), 1f);
            }
        return Colors.ToPicture(pixels, Size, Size);
    }

    private static Spot Plain(float u, float v)
    {
        var strokes = Grain.Cloud(u * 5f, v * 14f, 3, 1);
        var large = Grain.Cloud(u * 3f + strokes, v * 3f, 3, 3);
        return new Spot(0.86f + 0.28f * large, large * 0.7f);
    }

    private static Spot Bark(float u, float v)
    {
        var warp = Grain.Cloud(u * 4f, v * 3f, 2, 1) * 0.6f;
        // Folding the noise around its middle makes thin creases where it crosses 0.5, and the
        // smaller factor on v stretches them lengthwise.
        var ridge = MathF.Abs(Grain.Value(u * 9f + warp, v * 2f, 1) * 2f - 1f);
        var fine = Grain.Cloud(u * 22f, v * 4f, 2, 2);
        var height = MathF.Sqrt(ridge) * 0.8f + fine * 0.3f;
        return new Spot(0.58f + 0.5f * height, height);
    }

    private static Spot Planks(float u, float v)
    {
        const int boards = 7;
        var board = (int)(u * boards);
        var across = u * boards - board;
        var gap = Grain.Step(0f, 0.08f, MathF.Min(across, 1f - across));
        // The shift by board breaks the grain off at a seam.
        var grain = Grain.Cloud(u * 40f, v * 3f + board * 5.3f, 3, 1);
        var shade = 0.84f + 0.26f * Grain.Value(board * 3.7f, 0.5f, boards * 4);
        return new Spot((0.42f + 0.58f * gap) * shade * (0.86f + 0.26f * grain), gap * 0.8f + grain * 0.2f);
    }

    private static Spot Masonry(float u, float v)
    {
        const int rows = 6;
        const int blocks = 4;
        u += (Grain.Cloud(u * 8f, v * 8f, 2, 8) - 0.5f) * 0.035f;
        v += (Grain.Cloud(u * 8f + 3f, v * 8f, 2, 8) - 0.5f) * 0.035f;
        // The wobble above can push v below 0. Floor then gives row -1, where a cast would give 0.
        var row = (int)MathF.Floor(v * rows);
        var along = u * blocks + (row & 1) * 0.5f + Grain.Value(row * 2.3f, 7f) * 0.3f;
        var block = (int)MathF.Floor(along) % blocks;
        float across = along - MathF.Floor(along), up = v * rows - row;
        // A block is 1/4 wide and a row 1/6 high, so the factor 1.5 makes joints equally thick
        // both ways.
        var border = MathF.Min(MathF.Min(across, 1f - across) * 1.5f, MathF.Min(up, 1f - up));
        var stone = Grain.Step(0.02f, 0.2f, border);
        // Wrapping gives row -1 the shade of row 5, so a stone cut by the picture's edge matches
        // its other half.
        var shade = 0.76f + 0.42f * Grain.Value((block + 4) % 4 * 5.1f + 0.5f, (row + rows) % rows * 3.9f + 0.5f);
        var rough = Grain.Cloud(u * 12f, v * 12f, 3, 12);
        return new Spot(Grain.Mix(0.5f, shade, stone) * (0.85f + 0.3f * rough), stone + rough * 0.35f);
    }

    private static Spot Plaster(float u, float v)
    {
        var blotch = Grain.Cloud(u * 3f, v * 3f, 4, 3);
        var trowel = Grain.Cloud(u * 10f + blotch * 2f, v * 5f, 2, 5);
        return new Spot(0.84f + 0.22f * blotch + 0.1f * trowel, trowel * 0.45f);
    }

    /// <summary>Rows of rounded tiles; each row hides the upper part of the one below.</summary>
    private static Spot Shingles(float u, float v)
    {
        const int rows = 7;
        const int tiles = 7;
        var row = (int)(v * rows);
        var along = u * tiles + (row & 1) * 0.5f;
        // Odd rows reach 7.5, and tile 7 wraps to 0, whose other half begins the row.
        var tile = (int)along % tiles;
        float across = along - MathF.Floor(along), up = v * rows - row;
        var round = MathF.Sqrt(MathF.Max(0f, 1f - MathF.Pow(across * 2f - 1f, 2f)));
        // The lip is at up = 0 in the middle of a tile and at 0.32 by its sides, which rounds the
        // edge.
        var lip = up - 0.32f * (1f - round);
        var shade = 0.74f + 0.44f * Grain.Value(tile * 4.7f + 0.5f, row * 6.1f + 0.5f);
        var edge = Grain.Step(-0.03f, 0.07f, lip);
        var gap = Grain.Step(0f, 0.07f, MathF.Min(across, 1f - across));
        return new Spot(shade * (0.4f + 0.6f * edge) * (0.65f + 0.35f * gap) * (1.08f - 0.32f * up), edge * gap * (1f - up * 0.8f));
    }

    private readonly record struct Spot(float Tone, float Height);
}
