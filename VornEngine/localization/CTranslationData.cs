using System.Globalization;
using System.Text.RegularExpressions;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace VornEngine;

/// <summary>
/// The texts of one language by key. A line of its file has four fields in double quotes, joined by colons: key, comment
/// for translators, greatest length, text.
/// </summary>
public sealed partial class CTranslationData
{
    public const string Folder = "Texts/Localizations/";

    internal const string ColumnSeparator = "\":\"";
    internal const string KeyTag = "<key>";
    internal const string NewTag = "<new>";

    private const int TextColumn = 3;

    private readonly Dictionary<string, TranslationValue> data = [];
    private string currentFont = "";

    public CTranslationData()
    {
    }

    public CTranslationData(string lang, bool doEscapeTags) => Load(lang, doEscapeTags);

    [Flags]
    public enum TranslationFlags
    {
        None = 1,
        /// <summary>Not translated yet: the English text is shown.</summary>
        IsNew = 2,
        /// <summary>The text is the key of another text.</summary>
        IsKey = 4,
    }

    public string CurrentLang { get; private set; } = "en";
    public string CurrentFont => currentFont;

    /// <summary>Without a file for the language the texts stay as they are.</summary>
    public void Load(string lang, bool doEscapeTags)
    {
        CurrentLang = lang;
        if (Engine.Content.Text(Folder + lang) is { } text)
            Parse(text, doEscapeTags);
    }

    /// <summary>Reads the lines of a file; those with fewer than four fields are notes. Of a repeated key the first entry counts.</summary>
    public void Parse(string txt, bool doEscapeTags)
    {
        data.Clear();
        foreach (var line in CTextAssetReader.Lines(txt))
        {
            var columns = line.Split(ColumnSeparator);
            if (columns.Length <= TextColumn)
                continue;

            var text = columns[TextColumn].Trim('"');
            TranslationFlags flag = 0;
            if (doEscapeTags && text.StartsWith(KeyTag, StringComparison.Ordinal))
                flag = TranslationFlags.IsKey;
            else if (doEscapeTags && text.StartsWith(NewTag, StringComparison.Ordinal))
                flag = TranslationFlags.IsNew;
            if (flag != 0)
                text = text[KeyTag.Length..];
            data.TryAdd(columns[0].Trim('"'), new TranslationValue(WithLineBreaks(text), flag));
        }
    }

    public bool KeyExists(string? key) => !string.IsNullOrEmpty(key) && data.ContainsKey(key);

    public bool HasFlag(string key, TranslationFlags flag) => data.TryGetValue(key, out var value) && (value.Flag & flag) == flag;

    /// <summary>None for an unknown key, for a text that is still to be translated, and for aliases that lead in a circle.</summary>
    public string? GetText(string? key)
    {
        // Each alias leads to another entry, so a way with more steps than entries is a circle.
        for (var steps = 0; steps <= data.Count; steps++)
        {
            if (string.IsNullOrEmpty(key) || !data.TryGetValue(key, out var value) || value.Flag.HasFlag(TranslationFlags.IsNew))
                return null;

            if (!value.Flag.HasFlag(TranslationFlags.IsKey))
                return value.Text;

            key = value.Text;
        }
        return null;
    }

    public bool GetTextShowModififer(string? key, out CTranslation.ShowModifier modifier)
    {
        modifier = default;
        if (string.IsNullOrEmpty(key) || !data.TryGetValue(key, out var value))
            return false;

        modifier = value.ShowModifier;
        return true;
    }

    public string[] GetAllValues() => [.. data.Values.Select(value => value.Text)];

    public IEnumerable<string> Keys => data.Keys;

    public void Clear() => data.Clear();

    public Engine.Font? GetFont() => null;

    /// <summary>
    /// Reads the older files: three or four fields, then groups that say how to show the text, and a line that names the font.
    /// </summary>
    public void ParseOld(string txt)
    {
        data.Clear();
        currentFont = "";
        foreach (var line in CTextAssetReader.Lines(txt))
        {
            if (FontLine().Match(line) is { Success: true } font)
            {
                if (currentFont.Length == 0)
                    currentFont = font.Groups[1].Value;
                continue;
            }

            var match = FourFields().Match(line);
            if (!match.Success)
                match = ThreeFields().Match(line);
            if (match.Success)
                data.TryAdd(match.Groups["key"].Value, ReadOldValue(match.Groups["value"].Value, match.Groups["modifier"]));
        }
    }

    /// <summary>Reads one JSON object with a member for each key.</summary>
    public void ParseJson(string txt)
    {
        data.Clear();
        using var reader = new JsonTextReader(new StringReader(txt)) { DateParseHandling = DateParseHandling.None };
        foreach (var (key, value) in JObject.Load(reader))
            data.TryAdd(key, new TranslationValue(value?.ToString() ?? "", 0));
    }

    private static TranslationValue ReadOldValue(string text, Group modifiers)
    {
        TranslationFlags flag = 0;
        if (text.Contains(NewTag, StringComparison.Ordinal))
            flag |= TranslationFlags.IsNew;
        if (text.StartsWith(KeyTag, StringComparison.Ordinal))
        {
            flag |= TranslationFlags.IsKey;
            text = text[KeyTag.Length..];
        }

        CTranslation.ShowModifier modifier = default;
        if (modifiers.Success)
        {
            var numbers = modifiers.Value.Split(';');
            if (int.TryParse(numbers[0], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var kind))
                modifier.Modifier = (CTranslation.TextShowModifier)kind;
            if (numbers.Length > 1 && int.TryParse(numbers[1], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number))
                modifier.Value = number;
        }
        return new TranslationValue(WithLineBreaks(text), flag, modifier);
    }

    private static string WithLineBreaks(string text) => text.Replace("\\n", "\n", StringComparison.Ordinal);

    [GeneratedRegex("^Font:\"([^\"]*)\"$")]
    private static partial Regex FontLine();

    [GeneratedRegex("^\"(?<key>[^\"]+)\":\"[^\"]*\":\"[^\"]*\":\"(?<value>[^\"]+)\"(:\"(?<modifier>[^\"]*)\")*$")]
    private static partial Regex FourFields();

    [GeneratedRegex("^\"(?<key>[^\"]+)\":\"[^\"]*\":\"(?<value>[^\"]+)\"(:\"(?<modifier>[^\"]*)\")*$")]
    private static partial Regex ThreeFields();

    private sealed record TranslationValue(string Text, TranslationFlags Flag, CTranslation.ShowModifier ShowModifier = default);
}
