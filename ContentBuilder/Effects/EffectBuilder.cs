using System.Globalization;
using System.Text;
using System.Xml.Linq;
using Engine;

namespace ContentBuilder;

/// <summary>
/// Effects from their recipes. A recipe is <c>like</c> a pattern or another effect, in a school: it takes over settings
/// and parts and adds its own. In the bundle each effect stands alone. A file that names a template also gives each of its
/// effects an object that shows it.
/// </summary>
internal sealed class EffectBuilder : SourceBuilder
{
    private const string Schools = "Effects/Schools.xml";
    private const string Patterns = "Effects/Patterns.xml";
    private const string Templates = "Effects/Templates";

    private sealed record Recipe(ContentElement Settings, IReadOnlyList<ContentElement> Parts);

    public override string Folder => "Effects";
    public override string[] Code => ["Effects", "Painting"];

    public override IEnumerable<string> SharedFiles(string contentFolder) =>
        [Path.Combine(contentFolder, Schools), Path.Combine(contentFolder, Patterns), .. Directory.EnumerateFiles(Path.Combine(contentFolder, Templates))];

    public override void Build(SourceFile source, AssetOutput output)
    {
        if (source.ReadXml() is not { } root)
            return;

        if (root.Kind == "sprites")
        {
            var picture = EffectSpritePainter.Paint();
            output.Add(TextureKind.KindName, EffectSprites.TextureName, to => TextureKind.Write(to, picture.Width, picture.Height, Filter.Linear, Wrap.Clamp, picture.Pixels));
            return;
        }

        // Faults in the shared files are told once, by the source that needs them first.
        var schools = ReadShared(source, Schools).ToDictionary(school => school.Text("name"));
        var recipes = new Dictionary<string, Recipe>();
        foreach (var pattern in ReadShared(source, Patterns))
            recipes[pattern.Text("name")] = new Recipe(pattern, [.. pattern.Children]);
        var usualTemplate = root.Text("template", "");
        foreach (var line in root.Children)
        {
            var template = line.Text("template", usualTemplate);
            if (Resolve(line, recipes, schools) is not var (name, text, fade))
                continue;

            output.Add(EffectKind.KindName, name, to => EffectKind.Write(to, text));
            if (template.Length > 0)
                output.Add(new BuiltAsset("Templates", $"{Folder}/{name}", Encoding.UTF8.GetBytes(ReadTemplate(source, template).Replace("$effect", name).Replace("$fade", fade))));
        }
        root.CheckAllRead();
    }

    private static IEnumerable<ContentElement> ReadShared(SourceFile source, string path) =>
        ContentElement.Parse(File.ReadAllText(Path.Combine(source.ContentFolder, path)), path, source.Faults)?.Children ?? [];

    private static string ReadTemplate(SourceFile source, string name) => File.ReadAllText(Path.Combine(source.ContentFolder, Templates, name + ".xml"));

    /// <summary>Also says how many seconds its last particles live.</summary>
    private static (string Name, string Text, string Fade)? Resolve(ContentElement line, Dictionary<string, Recipe> recipes, Dictionary<string, ContentElement> schools)
    {
        var name = line.Text("name");
        Recipe? model = null;
        if (line.Has("like") && !recipes.TryGetValue(line.Text("like"), out model))
        {
            line.Fault($"'{line.Text("like")}' is no pattern, and no effect before this one");
            return null;
        }
        if (!schools.TryGetValue(line.Text("school"), out var school))
        {
            line.Fault($"there is no school '{line.Text("school")}'");
            return null;
        }

        var settings = line.Has("flight") || model == null ? line : model.Settings;
        ContentElement[] parts = [.. model?.Parts ?? [], .. line.Children];
        recipes[name] = new Recipe(settings, parts);

        // Reading it once finds wrong values where they were written.
        var effect = new Effect(name, settings, school, parts);
        var text = new XElement("effect", From(settings, "flight", "lift"), From(school, "colors", "body", "bits"), parts.Select(part => new XElement(part.Xml)));
        return (name, text.ToString(SaveOptions.DisableFormatting), effect.LongestLife.ToString("0.##", CultureInfo.InvariantCulture));
    }

    private static IEnumerable<XAttribute> From(ContentElement element, params string[] names) =>
        names.Select(name => element.Xml.Attribute(name)).OfType<XAttribute>().Select(attribute => new XAttribute(attribute));
}
