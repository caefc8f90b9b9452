using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Graphics of a canvas that are drawn in one go.</summary>
internal sealed class CanvasCall
{
    private readonly List<int> indices = [];
    private readonly List<Rect> areas = [];
    private Rect around;

    public Texture? Sprites { get; private set; }
    public Texture? Letters { get; private set; }

    /// <summary>None is the standard one.</summary>
    public Material? Material { get; private set; }

    public Rect Clip { get; private set; }
    public DrawStep Step { get; private set; }
    public int MaskLevel { get; private set; }

    /// <summary>Neither letters nor plain colours are among them.</summary>
    public bool HasOnlyPictures { get; private set; }

    public ReadOnlySpan<int> Indices => CollectionsMarshal.AsSpan(indices);

    public void Begin(DrawStep step, int maskLevel, Material? material, Rect clip, Texture? sprites = null)
    {
        indices.Clear();
        areas.Clear();
        (Sprites, Letters, Material, Clip, Step, MaskLevel) = (sprites, null, material, clip, step, maskLevel);
        HasOnlyPictures = true;
    }

    /// <summary>False when the graphic needs another texture, material, mask or cutting edge. One that is not cut off at all fits between any edges that do not cut it either.</summary>
    public bool CanTake(in DrawItem item, Material? material, Rect bounds, Rect clip) =>
        Step == DrawStep.Draw && item.Step == DrawStep.Draw && Material == material && MaskLevel == item.MaskLevel
        && (item.Graphic.MainTexture is not { } texture || (item.Graphic.HasLetters ? Letters : Sprites) is not { } bound || bound == texture)
        && (Clip == clip || (clip.Contains(bounds) && Clip.Contains(bounds)));

    public void Take(Graphic graphic, Rect bounds)
    {
        if (graphic.HasLetters)
            Letters ??= graphic.MainTexture;
        else
            Sprites ??= graphic.MainTexture;
        HasOnlyPictures &= graphic is { HasLetters: false, MainTexture: not null };
        around = areas.Count == 0 ? bounds : around.Including(bounds);
        areas.Add(bounds);
    }

    /// <summary>Whether something in it overlaps this area. Masks let nothing pass.</summary>
    public bool Touches(Rect area)
    {
        if (Step != DrawStep.Draw)
            return true;
        if (!around.Overlaps(area))
            return false;

        // What lies below a graphic was mostly drawn right before it.
        for (var i = areas.Count - 1; i >= 0; i--)
            if (areas[i].Overlaps(area))
                return true;
        return false;
    }

    public void Add(ReadOnlySpan<int> triangles, int firstVertex)
    {
        foreach (var index in triangles)
            indices.Add(firstVertex + index);
    }
}
