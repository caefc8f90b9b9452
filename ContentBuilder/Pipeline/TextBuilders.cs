using System.Text;
using Engine;

namespace ContentBuilder;

/// <summary>Takes texts into a bundle as they are, once they are sound XML. Their kind is their folder, and the game's own types read them.</summary>
public abstract class TextBuilder(string folder) : SourceBuilder
{
    public override string Folder => folder;

    public override int Version => 5;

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

public sealed class SceneBuilder() : TextBuilder(Name)
{
    public const string Name = "Scenes";
}

public sealed class MenuBuilder() : TextBuilder("Menus");

public sealed class TemplateBuilder() : TextBuilder("Templates");

public sealed class ConfigBuilder() : TextBuilder("Configs");

public sealed class ThemeBuilder() : TextBuilder("Themes");

public sealed class LanguageBuilder() : TextBuilder("Texts")
{
    public override string Pattern => "*";
}
