using VornEngine;

namespace Engine;

/// <summary>A letter's distance field; the box, in ems from the baseline, includes its soft margin.</summary>
internal readonly record struct GlyphImage(Rect Uv, Rect Box, float Spread)
{
    /// <summary>A space, or a letter that is not painted yet.</summary>
    public bool IsEmpty => Spread == 0;
}

/// <summary>
/// The one texture of all letters. Each letter has a distance field for each of a few sizes, so that small text keeps its
/// thin strokes and large text its corners. They are painted on all cores when they are first needed.
/// </summary>
internal static class GlyphAtlas
{
    private const int FirstSide = 2048, LargestSide = 4096;
    private static readonly int[] Sizes = [16, 22, 30, 42, 60, 84];

    private static readonly Dictionary<GlyphKey, GlyphImage> Images = [];
    private static readonly List<GlyphKey> Missing = [];
    private static ShelfPacker packer = new(FirstSide, FirstSide);
    private static Texture? texture;

    static GlyphAtlas() => StaticState.OnRestart(() =>
    {
        texture = null;
        Clear(FirstSide);
    });

    /// <summary>Grows when all letters have moved, so that texts must be built again.</summary>
    public static int Generation { get; private set; }

    public static bool HasMissing => Missing.Count > 0;

    public static Texture Texture => texture ??= new Texture(packer.Width, packer.Height, new byte[packer.Width * packer.Height], PixelFormat.Grey8) { Name = "Letters" };

    /// <summary>The field that suits text of this size in pixels best; empty for spaces and until <see cref="PaintMissing"/>.</summary>
    public static GlyphImage Get(FontFace face, ushort glyph, float pixels)
    {
        var size = Sizes[^1];
        for (var i = Sizes.Length - 1; i >= 0 && Sizes[i] >= pixels * 0.95f; i--)
            size = Sizes[i];
        var key = new GlyphKey(face, glyph, size);
        if (Images.TryGetValue(key, out var image))
            return image;

        Images.Add(key, default);
        Missing.Add(key);
        return default;
    }

    /// <summary>Paints all letters that were asked for in vain. False when there were none.</summary>
    public static bool PaintMissing()
    {
        if (Missing.Count == 0)
            return false;

        // Without a screen nobody sees them.
        if (GraphicsDevice.Current.Draws)
            PaintAll();
        Missing.Clear();
        return true;
    }

    private static void PaintAll()
    {
        var fields = new DistanceField?[Missing.Count];
        Parallel.For(0, fields.Length, i =>
        {
            using var outline = Missing[i].Face.Outline(Missing[i].Glyph, Missing[i].Size);
            fields[i] = outline.IsEmpty ? null : DistanceField.From(outline, 2 + Missing[i].Size / 5);
        });
        for (var i = 0; i < fields.Length; i++)
        {
            if (fields[i] is not { } field)
                continue;
            if (Store(field, 1f / Missing[i].Size) is { } image)
            {
                Images[Missing[i]] = image;
                continue;
            }

            // A larger texture, or a fresh one of the largest size: texts ask again for what they show.
            Clear(LargestSide);
            return;
        }
    }

    private static GlyphImage? Store(DistanceField field, float em)
    {
        const int border = 1;
        if (packer.Place(field.Width + border, field.Height + border) is not { } place)
            return null;

        Texture.Update(place.X, place.Y, field.Width, field.Height, field.Pixels);
        float width = packer.Width, height = packer.Height;
        // Rows lie from the top down, so the letter's foot is the upper end of its place.
        var uv = new Rect(place.X / width, (place.Y + field.Height) / height, field.Width / width, -field.Height / height);
        var box = new Rect(field.Left * em, -(field.Top + field.Height) * em, field.Width * em, field.Height * em);
        return new GlyphImage(uv, box, field.Spread * em);
    }

    private static void Clear(int side)
    {
        Images.Clear();
        packer = new ShelfPacker(side, side);
        Objects.Destroy(texture);
        texture = null;
        Generation++;
    }

    private readonly record struct GlyphKey(FontFace Face, ushort Glyph, int Size);
}
