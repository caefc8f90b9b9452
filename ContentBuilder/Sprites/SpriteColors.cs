/*
 * Replaces $name marks in SVG text with colours read from XML under the content folder. The
 * constructor fills two tables, one of colours common to the whole content from the theme files
 * and one for each coat from the coats file, and they are only read after that. Fill looks in the
 * coat first and then in the common colours, so a coat can override a theme.
 */
using System.Text.RegularExpressions;
using Engine;

namespace ContentBuilder;

/// <summary>What <c>$name</c> stands for in a picture: the colours of the themes, and those of one coat.</summary>
internal sealed partial class SpriteColors
{
    private const string CoatsFile = "Sprites/Coats.xml";

    private readonly Dictionary<string, string> common = [];
    private readonly Dictionary<string, Dictionary<string, string>> coats = [];

    public SpriteColors(string contentFolder, ContentFaults faults)
    {
        // Themes share one table and are read in ordinal order of their paths, so where two define
        // the same name the later file wins.
        foreach (var file in ThemeFiles(contentFolder))
            if (Read(contentFolder, Path.GetRelativePath(contentFolder, file), faults) is { } theme)
                foreach (var color in theme.All("color"))
                    common[color.Text("name")] = color.Text("value");
        if (Read(contentFolder, CoatsFile, faults) is not { } root)
            return;

        // Each attribute but the name becomes a colour: <coat name="red" fur="#aa0000"/> makes
        // $fur give #aa0000 for the coat "red".
        foreach (var coat in root.All("coat"))
            coats[coat.Text("name")] = coat.Xml.Attributes().Where(attribute => attribute.Name != "name").ToDictionary(attribute => attribute.Name.LocalName, attribute => attribute.Value);
    }

    /// <summary>
    /// Names the coats file even where it does not exist, but only those theme files that are
    /// found.
    /// </summary>
    public static IEnumerable<string> Files(string contentFolder) => [Path.Combine(contentFolder, CoatsFile), .. ThemeFiles(contentFolder)];

    /// <summary>The colour of outlines.</summary>
    public Color Ink => Color.TryParse(common.GetValueOrDefault("ink", ""), out var ink) ? ink : Color.Black;

    public bool HasCoat(string name) => coats.ContainsKey(name);

    /// <summary>Puts colours in place of their names. Names that nothing explains are given back.</summary>
    public string Fill(string svg, string coat, ICollection<string> unknown)
    {
        // An unknown coat gets an empty table, so its picture falls back to the common colours.
        var own = coats.GetValueOrDefault(coat, []);
        return ColorName().Replace(svg, match =>
        {
            var name = match.Groups[1].Value;
            if (own.TryGetValue(name, out var color) || common.TryGetValue(name, out color))
                return color;

            // Magenta keeps the SVG paintable and shows the gap, while the caller learns the name
            // through the collection.
            unknown.Add(name);
            return "#ff00ff";
        });
    }

    private static IEnumerable<string> ThemeFiles(string contentFolder) => Path.Combine(contentFolder, "Themes") is var themes && Directory.Exists(themes)
        ? Directory.EnumerateFiles(themes, "*.xml").Order(StringComparer.Ordinal)
        : [];

    private static ContentElement? Read(string contentFolder, string name, ContentFaults faults) => Path.Combine(contentFolder, name) is var file && File.Exists(file)
        ? ContentElement.Parse(File.ReadAllText(file), name, faults)
        : null;

    /// <summary>
    /// Takes letters only, so $ink2 is read as the name "ink" followed by a plain 2.
    /// </summary>
    [GeneratedRegex(@"\$([a-zA-Z]+)")]
    private static partial Regex ColorName();
}
