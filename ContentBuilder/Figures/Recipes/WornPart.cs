using Engine;

namespace ContentBuilder;

/// <summary>A part as one figure wears or holds it.</summary>
/// <param name="Scale">Size compared with how the part is described.</param>
/// <param name="Palette">The figure's colours, with what this part changes.</param>
internal sealed record WornPart(ContentElement Element, float Scale, Palette Palette)
{
    /// <summary>The bone of all shapes that name none.</summary>
    public string On => Element.Text("on", "");
}
