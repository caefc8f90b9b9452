using Engine;

namespace ContentBuilder;

/// <summary>Packs the sprites of a bundle into few large textures, so that a screen is drawn in few calls.</summary>
internal static class SpriteAtlases
{
    private const int LargestSide = 4096;

    /// <summary>
    /// Larger pictures, such as backdrops, get a texture of their own. They are never shown much smaller than painted, so
    /// they need no smaller copies, which cost time where no graphics card helps.
    /// </summary>
    private const int LargestShared = 1100;

    /// <summary>Places begin at multiples of this and keep that distance, so that smaller copies of the texture do not mix neighbours.</summary>
    private const int Grid = 8;

    public static void Pack(string bundle, IReadOnlyList<PaintedSprite> sprites, AssetOutput output)
    {
        foreach (var large in sprites.Where(IsLarge))
        {
            var texture = $"Atlases/{large.Name}";
            AddTexture(texture, Filter.Mipmaps, large.Width, large.Height, large.Pixels, output);
            AddSprite(large, texture, 0, 0, output);
        }

        var waiting = sprites
            .Where(sprite => !IsLarge(sprite))
            .OrderByDescending(sprite => sprite.Height)
            .ThenByDescending(sprite => sprite.Width)
            .ThenBy(sprite => sprite.Name, StringComparer.Ordinal)
            .ToList();
        for (var page = 0; waiting.Count > 0; page++)
            waiting = PackPage($"Atlases/{bundle}{page}", waiting, output);
    }

    private static bool IsLarge(PaintedSprite sprite) => sprite.Width > LargestShared || sprite.Height > LargestShared;

    /// <summary>Fills one texture and gives back what found no room.</summary>
    private static List<PaintedSprite> PackPage(string texture, List<PaintedSprite> sprites, AssetOutput output)
    {
        var packer = new ShelfPacker(LargestSide / Grid, LargestSide / Grid);
        var placed = new List<(PaintedSprite Sprite, int X, int Y)>();
        var left = new List<PaintedSprite>();
        foreach (var sprite in sprites)
        {
            if (packer.Place(Cells(sprite.Width), Cells(sprite.Height)) is { } place)
                placed.Add((sprite, place.X * Grid, place.Y * Grid));
            else
                left.Add(sprite);
        }

        var width = placed.Max(entry => entry.X + Cells(entry.Sprite.Width) * Grid);
        var height = placed.Max(entry => entry.Y + Cells(entry.Sprite.Height) * Grid);
        var pixels = new byte[width * height * 4];
        foreach (var (sprite, x, y) in placed)
        {
            for (var row = 0; row < sprite.Height; row++)
                sprite.Pixels.Span.Slice(row * sprite.Width * 4, sprite.Width * 4).CopyTo(pixels.AsSpan(((y + row) * width + x) * 4));
            AddSprite(sprite, texture, x, y, output);
        }
        AddTexture(texture, Filter.Mipmaps, width, height, pixels, output);
        return left;
    }

    private static int Cells(int length) => (length + Grid - 1) / Grid + 1;

    private static void AddTexture(string name, Filter filter, int width, int height, ReadOnlyMemory<byte> pixels, AssetOutput output) =>
        output.Add(TextureKind.KindName, name, to => TextureKind.Write(to, width, height, filter, Wrap.Clamp, pixels.Span));

    private static void AddSprite(PaintedSprite sprite, string texture, int x, int y, AssetOutput output)
    {
        var record = new SpriteRecord(texture, new Rect(x, y, sprite.Width, sprite.Height), sprite.Density, sprite.Border, sprite.Overhang);
        foreach (var name in sprite.OtherNames.Prepend(sprite.Name))
            output.Add(SpriteKind.KindName, name, record.Write);
    }
}
