using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Graphics of a canvas that are drawn in one go.</summary>
internal sealed class CanvasCall
{
    /// <summary>Areas are kept by the strips of the screen that they lie in: long lists have many, and each is compared with all before it.</summary>
    private const int Strips = 32;
    private const float StripHeight = 32;

    private readonly List<int> indices = [];
    private readonly List<Rect>[] areas = [.. Enumerable.Range(0, Strips).Select(_ => new List<Rect>())];
    private Rect? around;

    public Texture? Sprites { get; private set; }
    public Texture? Letters { get; private set; }

    /// <summary>None is the standard one.</summary>
    public Material? Material { get; private set; }

    public CanvasClip Clip { get; private set; }

    /// <summary>Something in it lies at a soft edge.</summary>
    public bool Fades { get; private set; }

    public DrawStep Step { get; private set; }
    public int MaskLevel { get; private set; }

    /// <summary>Neither letters nor plain colours are among them.</summary>
    public bool HasOnlyPictures { get; private set; }

    public ReadOnlySpan<int> Indices => CollectionsMarshal.AsSpan(indices);

    public void Begin(DrawStep step, int maskLevel, Material? material, in CanvasClip clip, Texture? sprites = null)
    {
        indices.Clear();
        foreach (var strip in areas)
            strip.Clear();
        around = null;
        (Sprites, Letters, Material, Clip, Step, MaskLevel) = (sprites, null, material, clip, step, maskLevel);
        (HasOnlyPictures, Fades) = (true, false);
    }

    /// <summary>False when the graphic needs another texture, material, mask or cutting edge. One that is not cut off at all fits between any edges that do not cut it either.</summary>
    public bool CanTake(in DrawItem item, Material? material, Rect bounds, in CanvasClip clip) =>
        Step == DrawStep.Draw && item.Step == DrawStep.Draw && Material == material && MaskLevel == item.MaskLevel
        && (item.Graphic.MainTexture is not { } texture || (item.Graphic.HasLetters ? Letters : Sprites) is not { } bound || bound == texture)
        && (Clip == clip || (clip.Spares(bounds) && Clip.Spares(bounds)));

    public void Take(Graphic graphic, Rect bounds)
    {
        if (graphic.HasLetters)
            Letters ??= graphic.MainTexture;
        else
            Sprites ??= graphic.MainTexture;
        HasOnlyPictures &= graphic is { HasLetters: false, MainTexture: not null };
        Fades |= Clip.Fade != Vector4.Zero && !Clip.Spares(bounds);
        around = around?.Including(bounds) ?? bounds;
        for (var i = StripOf(bounds.Y); i <= StripOf(bounds.Top); i++)
            areas[i].Add(bounds);
    }

    /// <summary>Whether something in it overlaps this area. Masks let nothing pass.</summary>
    public bool Touches(Rect area)
    {
        if (Step != DrawStep.Draw)
            return true;
        if (around?.Overlaps(area) != true)
            return false;

        for (var strip = StripOf(area.Y); strip <= StripOf(area.Top); strip++)
        {
            // What lies below a graphic was mostly drawn right before it.
            var there = CollectionsMarshal.AsSpan(areas[strip]);
            for (var i = there.Length - 1; i >= 0; i--)
                if (there[i].Overlaps(area))
                    return true;
        }
        return false;
    }

    public void Add(ReadOnlySpan<int> triangles, int firstVertex)
    {
        foreach (var index in triangles)
            indices.Add(firstVertex + index);
    }

    private static int StripOf(float y) => (int)Math.Clamp(y / StripHeight, 0, Strips - 1);
}
