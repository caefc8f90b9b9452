namespace Engine;

/// <summary>
/// What texts are set in. The installed families that it prefers come first, then the typefaces that are shipped with the
/// game. A character that they lack comes from the <see cref="Fallbacks"/>, and at last from anything that is installed.
/// </summary>
public sealed class Font : Asset
{
    private static Font? standard;

    private readonly Dictionary<(int, bool), FontFace> found = [];
    private int knownFallbacks;

    static Font() => VornEngine.StaticState.OnRestart(() => standard = null);

    /// <summary>Installed families in the order of preference.</summary>
    [Authored]
    public string[] Families { get; set; } = [];

    /// <summary>The shipped typeface, such as "Inter-SemiBold".</summary>
    [Authored]
    public string Regular { get; set; } = "Inter-SemiBold";

    [Authored]
    public string Bold { get; set; } = "Inter-Bold";

    /// <summary>Asked in their order for what this font lacks.</summary>
    [Authored]
    public List<Font> Fallbacks { get; set; } = [];

    /// <summary>What texts use that name no font.</summary>
    internal static Font Standard => standard ??= new Font { Name = "Standard" };

    /// <summary>Paints the characters for this size in pixels, so that no later frame waits for them.</summary>
    public void Request(string text, int size)
    {
        foreach (var rune in text.EnumerateRunes())
        {
            var face = FaceOf(rune.Value, bold: false);
            GlyphAtlas.Get(face, face.Glyph(rune.Value).Glyph, size);
        }
        GlyphAtlas.PaintMissing();
    }

    /// <summary>Asks this font before all others for what this one lacks.</summary>
    public void Prefer(Font fallback)
    {
        Fallbacks.Remove(fallback);
        Fallbacks.Insert(0, fallback);
        found.Clear();
    }

    /// <summary>By how much a character moves the next one on.</summary>
    public float Advance(char c, int size) => FaceOf(c, bold: false).Glyph(c).Advance * size;

    internal FontFace FaceOf(int codePoint, bool bold)
    {
        if (knownFallbacks != Fallbacks.Count)
        {
            knownFallbacks = Fallbacks.Count;
            found.Clear();
        }
        if (!found.TryGetValue((codePoint, bold), out var face))
            found[(codePoint, bold)] = face = OwnFaceOf(codePoint, bold) ?? FallbackFor(codePoint, bold) ?? SystemFonts.Anywhere(codePoint) ?? SystemFonts.Shipped(bold ? Bold : Regular);
        return face;
    }

    private FontFace? OwnFaceOf(int codePoint, bool bold)
    {
        foreach (var family in Families)
            if (SystemFonts.Installed(family) is { } installed && installed.Has(codePoint))
                return installed;

        var shipped = SystemFonts.Shipped(bold ? Bold : Regular);
        return shipped.Has(codePoint) ? shipped : null;
    }

    private FontFace? FallbackFor(int codePoint, bool bold)
    {
        foreach (var fallback in Fallbacks)
            if (fallback != this && fallback.OwnFaceOf(codePoint, bold) is { } face)
                return face;
        return null;
    }
}
