using System.Numerics;
using Engine;

namespace ContentBuilder;

/// <summary>Colours of recipes as the painters need them.</summary>
internal static class RecipeElements
{
    public static Vector3 Paint(this ContentElement line, string name, string otherwise) => line.Color(name, Parse(otherwise)).ToPaint();

    /// <summary>Colours parted by <c>&gt;</c>, from dark to light.</summary>
    public static Vector3[] Paints(this ContentElement line, string name, string otherwise) =>
        [.. line.Colors(name, [.. otherwise.Split('>').Select(Parse)]).Select(color => color.ToPaint())];

    /// <summary>
    /// Starts the random numbers of an element. They follow from what is written in it, so that a change to one line of a
    /// recipe leaves everything else where it was.
    /// </summary>
    public static uint Seed(this ContentElement line)
    {
        var hash = 2166136261u;
        foreach (var attribute in line.Xml.Attributes())
            foreach (var letter in attribute.Value)
                hash = (hash ^ letter) * 16777619;
        return hash;
    }

    private static Color Parse(string text) => Color.TryParse(text, out var color) ? color : throw new FormatException($"'{text}' is not a colour");
}
