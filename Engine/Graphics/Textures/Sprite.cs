using System.Numerics;

namespace Engine;

/// <summary>A picture for canvases: a part of a texture, with borders that keep their size when it is stretched.</summary>
public sealed class Sprite : Asset
{
    /// <param name="density">Pixels of the texture for each unit on a canvas.</param>
    /// <param name="border">Left, bottom, right and top, in units from the picture's outer edges.</param>
    /// <param name="overhang">By how many units the picture reaches over the edges of the image that shows it.</param>
    public Sprite(string name, Texture texture, Rect rect, Vector2 pivot, float density = 1, Vector4 border = default, float overhang = 0)
    {
        Name = name;
        (Texture, Rect, Pivot, Density, Border, Overhang) = (texture, rect, pivot, density, border, overhang);
        Size = rect.Size / density - new Vector2(2 * overhang);

        var pixels = new Vector4(texture.Width, texture.Height, texture.Width, texture.Height);
        var outer = new Vector4(rect.X, rect.Y, rect.Right, rect.Top);
        OuterUv = outer / pixels;
        InnerUv = (outer + new Vector4(border.X, border.Y, -border.Z, -border.W) * density) / pixels;
    }

    public Texture Texture { get; }

    /// <summary>Where it lies in the texture, in pixels. Its size on a canvas is <see cref="Size"/>: sprites have more pixels than units.</summary>
    public Rect Rect { get; }

    /// <summary>The size in which it was drawn, in units of a canvas.</summary>
    public Vector2 Size { get; }

    /// <summary>Pixels of the texture for each unit.</summary>
    public float Density { get; }

    /// <summary>Left, bottom, right and top, in units; zero for pictures that are stretched as a whole.</summary>
    public Vector4 Border { get; }

    public Vector2 Pivot { get; }

    public float Overhang { get; }

    /// <summary>The texture coordinates within the borders: left, bottom, right, top.</summary>
    public Vector4 InnerUv { get; }

    /// <summary>The texture coordinates of the whole picture: left, bottom, right, top.</summary>
    public Vector4 OuterUv { get; }

    /// <summary>The same as <see cref="OuterUv"/>, for quads.</summary>
    internal Rect Uv => new(OuterUv.X, OuterUv.Y, OuterUv.Z - OuterUv.X, OuterUv.W - OuterUv.Y);

    /// <summary>A part of a texture, one unit for each pixel.</summary>
    public static Sprite Create(Texture texture, Rect rect, Vector2 pivot) => new(texture.Name, texture, rect, pivot);
}
