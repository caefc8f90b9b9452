using System.Text;
using Engine;

namespace ContentBuilder;

/// <summary>Takes texts into a bundle as they are, once they are sound XML. Their kind is their folder, and the game's own types read them.</summary>
internal abstract class TextBuilder(string folder) : SourceBuilder
{
    public override string Folder => folder;

    public override string[] Code => ["Pipeline/TextBuilders"];

    public override void Build(SourceFile source, AssetOutput output)
    {
        if (source.Path.EndsWith(".xml", StringComparison.Ordinal))
        {
            if (source.ReadXml() is not { } root)
                return;

            SharedAttributes.Check(root);
        }
        output.Add(new BuiltAsset(folder, source.Name, Encoding.UTF8.GetBytes(source.ReadText())));
    }
}

internal sealed class SceneBuilder() : TextBuilder(Name)
{
    public const string Name = "Scenes";
}

internal sealed class MenuBuilder() : TextBuilder("Menus");

internal sealed class TemplateBuilder() : TextBuilder("Templates");

internal sealed class ConfigBuilder() : TextBuilder("Configs");

internal sealed class ThemeBuilder() : TextBuilder("Themes");

internal sealed class LanguageBuilder() : TextBuilder("Texts")
{
    public override string Pattern => "*";
}
