using System.Globalization;

namespace Engine;

/// <summary>The names that content files use for colours and sets of attributes. They stand in the files of the folder Themes.</summary>
public static class Theme
{
    private static readonly Dictionary<string, Color> Colors = [];
    private static readonly Dictionary<string, ContentElement> Styles = [];

    /// <summary>A colour of the theme, or one written as <c>#RRGGBBAA</c>. <c>gold/40</c> has 40 per cent opacity.</summary>
    public static Color? FindColor(string name)
    {
        if (Color.TryParse(name, out var written))
            return written;

        var slash = name.IndexOf('/');
        if (!Colors.TryGetValue(slash < 0 ? name : name[..slash], out var color))
            return null;
        if (slash < 0)
            return color;

        return int.TryParse(name.AsSpan(slash + 1), NumberStyles.None, CultureInfo.InvariantCulture, out var percent) ? color.WithAlpha(color.A * percent / 100) : null;
    }

    internal static ContentElement? FindStyle(string name) => Styles.TryGetValue(name, out var style) ? style : null;

    internal static void Clear()
    {
        Colors.Clear();
        Styles.Clear();
    }

    internal static void Read(ContentElement root)
    {
        foreach (var entry in root.Children)
        {
            var name = entry.Text("name");
            if (entry.Kind is not ("color" or "style"))
                entry.Fault($"a theme has colours and styles, but no '{entry.Kind}'");
            else if (!(entry.Kind == "color" ? Colors.TryAdd(name, entry.Color("value", Color.White)) : Styles.TryAdd(name, entry)))
                entry.Fault($"the theme has two of {entry.Kind} '{name}'");
        }
    }
}
