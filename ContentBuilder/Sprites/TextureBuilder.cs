/*
 * Turns each SVG source into a texture asset: the size comes from the viewBox, SpritePainter makes
 * the pixels, and TextureKind writes them with linear filtering and clamped edges.
 */
using Engine;

namespace ContentBuilder;

/// <summary>Paints SVG pictures that shaders read as a whole. One unit is one pixel.</summary>
internal sealed class TextureBuilder : SourceBuilder
{
    public override string Folder => "Textures";

    public override string[] Code => ["Sprites"];

    public override string Pattern => "*.svg";

    public override void Build(SourceFile source, AssetOutput output)
    {
        if (source.ReadXml() is not { } root)
            return;

        // Needs exactly four numbers and ignores the first two. Fractions are cut off, so 64.5
        // gives 64; painting and writing use the same cast, which keeps the pixel array in step
        // with the stated size.
        if (root.Numbers("viewBox") is not [_, _, var width, var height] || SpritePainter.Paint(source.ReadText(), (int)width, (int)height, density: 1, ink: 0, Color.Black) is not { } pixels)
            root.Fault("a texture needs its size, viewBox=\"0 0 width height\", and a picture");
        else
            output.Add(TextureKind.KindName, source.Name, to => TextureKind.Write(to, (int)width, (int)height, Filter.Linear, Wrap.Clamp, pixels));
    }
}
