using System.Runtime.InteropServices;
using HarfBuzzSharp;
using SkiaSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace Engine;

/// <summary>One opened typeface. All measures are in ems: multiply them by the text's size.</summary>
internal sealed class FontFace
{
    private const int Em = 1024;
    private static readonly Feature[] NoLigatures = [Feature.Parse("-liga"), Feature.Parse("-clig"), Feature.Parse("-calt")];

    private readonly SKFont font;
    private readonly HarfBuzzSharp.Font shaper;
    private readonly Dictionary<int, (ushort Glyph, float Advance)> glyphs = [];
    private readonly Dictionary<(int, int), float> kerning = [];
    private byte[] file = [];   // pinned: the shaper reads it in place

    public FontFace(SKTypeface typeface)
    {
        font = new SKFont(typeface, Em) { Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true };
        CapHeight = font.Metrics.CapHeight / Em;
        shaper = OpenShaper(typeface);
    }

    public float CapHeight { get; }

    public bool Has(int codePoint) => Glyph(codePoint).Glyph != 0;

    public (ushort Glyph, float Advance) Glyph(int codePoint)
    {
        if (glyphs.TryGetValue(codePoint, out var known))
            return known;

        var glyph = font.GetGlyph(codePoint);
        var advance = font.GetGlyphWidths([glyph])[0] / Em;
        return glyphs[codePoint] = (glyph, advance);
    }

    /// <summary>By how much the second character moves away from the first; below zero it comes closer.</summary>
    public float Kerning(int first, int second)
    {
        if (kerning.TryGetValue((first, second), out var known))
            return known;

        using var buffer = new Buffer();
        buffer.AddCodepoints([(uint)first, (uint)second]);
        buffer.GuessSegmentProperties();
        shaper.Shape(buffer, NoLigatures);
        var moved = buffer.Length == 2 ? (float)buffer.GlyphPositions[0].XAdvance / Em - Glyph(first).Advance : 0;
        return kerning[(first, second)] = moved;
    }

    /// <summary>The outline at the given size in pixels; y grows downwards from the baseline. Empty for spaces.</summary>
    public SKPath Outline(ushort glyph, float size)
    {
        using var path = font.GetGlyphPath(glyph);
        var scaled = new SKPath();
        path?.Transform(SKMatrix.CreateScale(size / Em, size / Em), scaled);
        return scaled;
    }

    private HarfBuzzSharp.Font OpenShaper(SKTypeface typeface)
    {
        using var stream = typeface.OpenStream(out var index);
        file = GC.AllocateUninitializedArray<byte>(stream.Length, pinned: true);
        stream.Read(file, file.Length);
        using var blob = new Blob(Marshal.UnsafeAddrOfPinnedArrayElement(file, 0), file.Length, MemoryMode.ReadOnly);
        using var face = new Face(blob, index);
        var opened = new HarfBuzzSharp.Font(face);
        opened.SetScale(Em, Em);
        opened.SetFunctionsOpenType();
        return opened;
    }
}
