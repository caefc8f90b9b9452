namespace Engine;

/// <summary>A character with the tags that apply to it, or an inline icon.</summary>
/// <param name="Length">How many characters of the text without its tags it stands for.</param>
internal readonly record struct RichCharacter(int CodePoint, int Length, bool Bold, Color? Color, string? Icon);

/// <summary>
/// Reads the tags of a text: &lt;b&gt;, &lt;color=#RRGGBB&gt; or a colour of the theme, and
/// &lt;sprite="Name" index=0 color=#RRGGBB&gt;. Anything else in angle brackets is shown as it is written.
/// </summary>
internal static class RichText
{
    private const int IconCharacter = 0xFFFC;
    private const string Icon = "sprite=\"";

    /// <summary>Written behind a bracket it keeps a tag from being one; it has no width itself.</summary>
    public const char Guard = '\u200B';

    public static void Parse(string text, bool hasTags, List<RichCharacter> into)
    {
        into.Clear();
        var bold = 0;
        Span<Color> colors = stackalloc Color[8];
        var open = 0;
        for (var i = 0; i < text.Length;)
        {
            var end = hasTags && text[i] == '<' ? text.IndexOf('>', i) : -1;
            if (end > 0 && ReadTag(text.AsSpan(i + 1, end - i - 1), into, ref bold, colors, ref open))
            {
                i = end + 1;
                continue;
            }

            var length = char.IsSurrogatePair(text, i) ? 2 : 1;
            into.Add(new RichCharacter(length == 2 ? char.ConvertToUtf32(text, i) : text[i], length, bold > 0, open > 0 ? colors[open - 1] : null, null));
            i += length;
        }
    }

    private static bool ReadTag(ReadOnlySpan<char> tag, List<RichCharacter> into, ref int bold, Span<Color> colors, ref int open)
    {
        if (tag is "b")
            bold++;
        else if (tag is "/b")
            bold = Math.Max(0, bold - 1);
        else if (tag is "/color")
            open = Math.Max(0, open - 1);
        else if (tag.StartsWith("color=") && open < colors.Length && Theme.FindColor(tag[6..].ToString()) is { } color)
            colors[open++] = color;
        else if (tag.StartsWith(Icon) && tag[Icon.Length..].IndexOf('"') is > 0 and var length)
            into.Add(new RichCharacter(IconCharacter, 0, false, IconColor(tag[(Icon.Length + length)..]), tag.Slice(Icon.Length, length).ToString()));
        else
            return false;
        return true;
    }

    private static Color? IconColor(ReadOnlySpan<char> rest)
    {
        var at = rest.IndexOf("color=");
        if (at < 0)
            return null;

        rest = rest[(at + 6)..];
        var end = rest.IndexOf(' ');
        return Theme.FindColor((end < 0 ? rest : rest[..end]).ToString());
    }
}
