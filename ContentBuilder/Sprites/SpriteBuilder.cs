using System.Numerics;
using System.Xml.Linq;
using Engine;

namespace ContentBuilder;

/// <summary>
/// Paints SVG pictures and packs those of a bundle into its atlases. In the files <c>$name</c> stands for a colour, and
/// the materials of Palette.svg can be used everywhere. The root element may say:
/// <list type="bullet">
/// <item><c>data-coats</c>: sets of colours, each of which makes a sprite of its own;</item>
/// <item><c>data-icon</c>: the name by which texts show the picture, with <c>*</c> in place of the coat;</item>
/// <item><c>data-slice="left top right bottom"</c>: borders that keep their size when the sprite is stretched;</item>
/// <item><c>data-overhang</c>: by how much it reaches over the edges of the image that shows it, for shadows and ornaments;</item>
/// <item><c>data-ink</c>: the width of a dark outline around the shape;</item>
/// <item><c>data-density</c>: pixels for each unit.</item>
/// </list>
/// </summary>
internal sealed class SpriteBuilder : SourceBuilder
{
    /// <summary>Screens are laid out for 720 units of height, so two pixels for each are sharp up to 1440 lines.</summary>
    private const float StandardDensity = 2;

    private const string IconFolder = "Icons/";

    public override string Folder => "Sprites";

    public override string Pattern => "*.svg";

    public override string[] Code => ["Sprites"];

    public override IEnumerable<string> SharedFiles(string contentFolder) => [PaletteFile(contentFolder), .. SpriteColors.Files(contentFolder)];

    public override void Build(SourceFile source, AssetOutput output)
    {
        var text = source.ReadText();
        var file = $"{Folder}/{source.Name}.svg";
        if (ContentElement.Parse(text, file, source.Faults) is not { } root)
            return;

        var colors = new SpriteColors(source.ContentFolder, source.Faults);
        var materials = File.Exists(PaletteFile(source.ContentFolder)) ? XElement.Load(PaletteFile(source.ContentFolder)).Elements().Elements().ToList() : [];
        string[] coats = root.Words("data-coats");
        foreach (var own in root.Xml.Descendants().Select(part => part.Attribute("id")?.Value).Where(id => materials.Exists(material => material.Attribute("id")?.Value == id)))
            root.Fault($"its own '{own}' is hidden by the material of that name in Palette.svg");
        foreach (var coat in coats.Length == 0 ? [""] : coats)
        {
            if (coat.Length > 0 && !colors.HasCoat(coat))
                root.Fault($"there is no coat '{coat}'");
            var unknown = new HashSet<string>();
            var svg = XElement.Parse(colors.Fill(text, coat, unknown));
            foreach (var name in unknown)
                root.Fault($"nothing says what colour '${name}' is{(coat.Length > 0 ? $" in the coat {coat}" : "")}");
            Paint(source.Name, coat, root, svg, materials, colors, output);
        }
    }

    public override void Join(string bundle, IReadOnlyList<BuiltAsset> made, AssetOutput output) =>
        SpriteAtlases.Pack(bundle, [.. made.Select(PaintedSprite.Read)], output);

    private static string PaletteFile(string contentFolder) => Path.Combine(contentFolder, "Sprites", "Palette.svg");

    private static void Paint(string picture, string coat, ContentElement root, XElement svg, List<XElement> materials, SpriteColors colors, AssetOutput output)
    {
        if (root.Numbers("viewBox") is not [_, _, var width, var height])
        {
            root.Fault("a sprite needs its size: viewBox=\"0 0 width height\"");
            return;
        }

        var slice = root.Numbers("data-slice", 0, 0, 0, 0);
        if (slice.Length != 4)
            root.Fault("data-slice needs 4 numbers: left, top, right and bottom");
        var density = root.Number("data-density", StandardDensity);
        int pixelWidth = (int)MathF.Round(width * density), pixelHeight = (int)MathF.Round(height * density);
        var text = svg.ToString();
        svg.AddFirst(materials.Where(material => text.Contains($"url(#{material.Attribute("id")?.Value})", StringComparison.Ordinal)));
        svg.SetAttributeValue("width", width);
        svg.SetAttributeValue("height", height);
        if (SpritePainter.Paint(svg.ToString(), pixelWidth, pixelHeight, density, root.Number("data-ink", 0), colors.Ink) is not { } pixels)
        {
            root.Fault("this picture cannot be drawn");
            return;
        }

        var name = picture + coat;
        string[] otherNames = [.. root.Words("data-icon").Select(icon => IconFolder + icon.Replace("*", coat, StringComparison.Ordinal))];
        var border = slice.Length == 4 ? new Vector4(slice[0], slice[3], slice[2], slice[1]) : default;
        var painted = new PaintedSprite(name, otherNames, pixelWidth, pixelHeight, density, border, root.Number("data-overhang", 0), pixels);
        output.Add(PaintedSprite.KindName, name, painted.Write);
    }
}
