using HarfBuzzSharp;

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

    private const int FirstMark = 0x300;

    private static readonly Stack<Color> OpenColors = [];

    public static void Parse(string text, bool hasTags, List<RichCharacter> into)
    {
        into.Clear();
        OpenColors.Clear();
        var bold = 0;
        for (var i = 0; i < text.Length;)
        {
            var end = hasTags && text[i] == '<' ? text.IndexOf('>', i) : -1;
            if (end > 0 && ReadTag(text.AsSpan(i + 1, end - i - 1), into, ref bold))
            {
                i = end + 1;
                continue;
            }

            var length = char.IsSurrogatePair(text, i) ? 2 : 1;
            var codePoint = length == 2 ? char.ConvertToUtf32(text, i) : text[i] == '\t' ? ' ' : text[i];
            if (!Joins(codePoint, length, into))
                into.Add(new RichCharacter(codePoint, length, bold > 0, OpenColors.TryPeek(out var color) ? color : null, null));
            i += length;
        }
    }

    /// <summary>Some keyboards and systems write an accent behind its letter, where fonts have one character for both.</summary>
    private static bool Joins(int mark, int length, List<RichCharacter> into)
    {
        if (mark < FirstMark || into.Count == 0 || !UnicodeFunctions.Default.TryCompose((uint)into[^1].CodePoint, (uint)mark, out var both))
            return false;

        into[^1] = into[^1] with { CodePoint = (int)both, Length = into[^1].Length + length };
        return true;
    }

    private static bool ReadTag(ReadOnlySpan<char> tag, List<RichCharacter> into, ref int bold)
    {
        if (tag is "b")
            bold++;
        else if (tag is "/b")
            bold = Math.Max(0, bold - 1);
        else if (tag is "/color")
            OpenColors.TryPop(out _);
        else if (tag.StartsWith("color=") && Theme.FindColor(tag[6..].ToString()) is { } color)
            OpenColors.Push(color);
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
