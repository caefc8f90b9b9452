/*
 * Checks a translation file line by line against an English reference and logs what differs. The
 * constructor sets the separator and the rules, runs Validate on the reference in basic mode,
 * which throws at a malformed line, and then stores each line's key and keyword counts. Later
 * calls of Validate look for repeated keys and aliases without text, split each line into columns
 * and compare the sound ones through ValidateLine, ValidateColumn and ValidateKeyWords. One
 * instance can check several files in turn, but not at the same time, since the messages share
 * processingLanguage.
 */
using System.Text.RegularExpressions;
using Engine;

namespace VornEngine;

/// <summary>
/// Compares each line of a language's file with the English line of the same key: four quoted columns, no forbidden
/// characters, and the same aliases, coloured parts and placeholders.
/// </summary>
public sealed partial class CTranslationValidationCheckerCsv : IValidationChecker
{
    private const char EnDash = '\u2013';

    /// <summary>
    /// One rule for each column, in file order, so index 0 is the key. The count is also the number
    /// of columns that a line must have.
    /// </summary>
    private readonly List<SColumnConstraints> rules = [];
    private readonly Dictionary<string, SLocalizationLine> parsedBaseLanguage = [];
    private readonly char mandatoryStartEndCharacter = '"';
    private string[] columnSeparator = [];
    private string processingLanguage = "";

    /// <summary>Throws a <see cref="FormatException"/> when a line of the reference itself is malformed.</summary>
    public CTranslationValidationCheckerCsv(CTextFile baseLanguageFileText)
    {
        SetColumnSeparators(":");
        DefineRules();
        // Needs the separator and the rules from above. By throwing at a malformed line it
        // guarantees the columns that ParseBaseLanguageLine indexes without a check.
        Validate(baseLanguageFileText, true);
        foreach (var line in LinesOf(baseLanguageFileText).Select(ParseBaseLanguageLine))
            parsedBaseLanguage.TryAdd(line.LocalizationKey, line);
    }

    private enum EColumnType
    {
        None = 0,
        IdColumn = 1,
        UsefulInformation = 2,
        MaxCharacters = 3,
        ActualText = 4,
    }

    private enum EKeyWordType
    {
        None = 0,
        IsNew = 1,
        IsKey = 2,
        Color = 3,
        LocalizationParameter = 4,
    }

    public void Validate(CTextFile supportedLanguageFileText, bool doOnlyBasicCheck)
    {
        processingLanguage = supportedLanguageFileText.Name;
        var name = processingLanguage.ToUpperInvariant();
        EngineLog.Write(LogType.Log, $"VALIDATING: {name}");
        CheckRepeatedKeysAndCircles(supportedLanguageFileText);
        foreach (var line in LinesOf(supportedLanguageFileText))
        {
            var columns = SplitIntoColumns(line);
            // CheckColumns logs a malformed line itself. A full check then skips that line and
            // goes on; a basic one ends with the exception.
            var isSound = CheckColumns(line, columns);
            if (isSound && !doOnlyBasicCheck)
                ValidateLine(columns);
            else if (!isSound && doOnlyBasicCheck)
                throw new FormatException($"The file {processingLanguage} has a malformed line: {line}");
        }
        EngineLog.Write(LogType.Log, $"END OF VALIDATION: {name}");
    }

    private static IEnumerable<string> LinesOf(CTextFile file) => CTextAssetReader.Lines(file.Text).Skip(1);

    private void SetColumnSeparators(string separator) => columnSeparator = [separator];

    private void DefineRules()
    {
        rules.Add(MakeRule(EColumnType.IdColumn));
        rules.Add(MakeRule(EColumnType.UsefulInformation));
        rules.Add(MakeRule(EColumnType.MaxCharacters));
        // Only this column has keywords and forbidden characters. An alias counts as 1 or 0, the
        // other two by their number of matches.
        rules.Add(MakeRule(
            EColumnType.ActualText,
            [
                new SKeyWord(EKeyWordType.IsKey, column => column.StartsWith('"' + CTranslationData.KeyTag, StringComparison.Ordinal) ? 1 : 0),
                new SKeyWord(EKeyWordType.Color, ColouredPart().Count),
                new SKeyWord(EKeyWordType.LocalizationParameter, Placeholder().Count),
            ],
            [EnDash]));
    }

    private static SColumnConstraints MakeRule(EColumnType type, SKeyWord[]? keyWords = null, char[]? forbiddenCharacters = null) =>
        new(type, keyWords ?? [], forbiddenCharacters ?? []);

    /// <summary>Splits at colons, but for those inside of a quoted column.</summary>
    private List<string> SplitIntoColumns(string line)
    {
        // Splits at every colon first and then mends from the right, so that joined pieces are
        // judged again as a whole. The text "b: c" falls into two pieces; the second lacks an
        // opening quote and is joined to the first.
        var columns = line.Split(columnSeparator, StringSplitOptions.None).ToList();
        for (var i = columns.Count - 1; i > 0; i--)
        {
            // The length test catches a lone quote, which both starts and ends with itself. The
            // text "b:" leaves such a piece after its colon, and it has to be rejoined.
            if (columns[i].Length >= 2 && IsQuoted(columns[i]))
                continue;

            columns[i - 1] += columnSeparator[0] + columns[i];
            columns.RemoveAt(i);
        }
        return columns;
    }

    private bool IsQuoted(string text) => text.StartsWith(mandatoryStartEndCharacter) && text.EndsWith(mandatoryStartEndCharacter);

    private bool CheckColumns(string line, List<string> columns)
    {
        // Split gives at least one piece and joining leaves index 0 in place, so columns[0] below
        // exists even for a bad line.
        if (columns.Count == rules.Count && IsQuoted(line))
            return true;

        ShowLineError($"Line with ID __{columns[0]}__ has wrong amount of columns! Most likely the line is badly formatted.");
        return false;
    }

    private void ValidateLine(List<string> columns)
    {
        for (var i = 0; i < rules.Count; i++)
            if (columns[i].Length > 0)
                ValidateColumn(rules[i], columns[i], GetReferenceLine(columns[0]));
    }

    private SLocalizationLine GetReferenceLine(string id)
    {
        if (parsedBaseLanguage.TryGetValue(id, out var line))
            return line;

        ShowLineError($"Base language reference not found for localization key: __{id}__");
        // The empty key lets the checks for forbidden characters and quotes go on, while
        // ValidateColumn skips the comparison of keywords.
        return new SLocalizationLine("", []);
    }

    private void ValidateColumn(SColumnConstraints rule, string column, SLocalizationLine reference)
    {
        // The tests exclude one another, so keywords are compared only in a column that passed the
        // first two. IndexOfAny gives -1 for an empty array, which lets columns without forbidden
        // characters pass.
        if (column.IndexOfAny(rule.ForbiddenCharacters) >= 0)
            ShowLineError($"Line with ID __{reference.LocalizationKey}__ in column: __{column}__ has one or more forbidden characters of [{string.Join(",", rule.ForbiddenCharacters)}]");
        else if (!IsQuoted(column))
            ShowLineError($"Line with ID __{reference.LocalizationKey}__ in column: __{column}__ is missing mandatory start or end character __{mandatoryStartEndCharacter}__");
        else if (reference.LocalizationKey.Length > 0)
            ValidateKeyWords(rule, column, reference);
    }

    private void ValidateKeyWords(SColumnConstraints rule, string column, SLocalizationLine reference)
    {
        foreach (var keyWord in rule.AllowedKeyWords)
        {
            if (!reference.Occurrences.TryGetValue(keyWord.Type, out var expected))
                continue;

            // Only numbers are compared, not contents. If English has {0} and {1}, the expected
            // count is 2: none is reported as missing, a single one as a wrong amount.
            var count = keyWord.CountIn(column);
            if (count == 0)
                ShowLineError($"Line with ID __{reference.LocalizationKey}__ in column: __{column}__ is missing keyword of type __{keyWord.Type}__");
            else if (count != expected)
                ShowLineError($"Line with ID __{reference.LocalizationKey}__ in column: __{column}__ has wrong amount of keywords of type __{keyWord.Type}__");
        }
    }

    private SLocalizationLine ParseBaseLanguageLine(string line)
    {
        var columns = SplitIntoColumns(line);
        var occurrences = new Dictionary<EKeyWordType, int>();
        // Only counts above 0 are stored; ValidateKeyWords takes a missing entry to mean that
        // English does not use the keyword, and passes over it.
        for (var i = 0; i < rules.Count; i++)
            foreach (var keyWord in rules[i].AllowedKeyWords)
                if (keyWord.CountIn(columns[i]) is > 0 and var count)
                    occurrences[keyWord.Type] = count;
        return new SLocalizationLine(columns[0], occurrences);
    }

    /// <summary>What the game itself passes over in silence: it keeps the first of two entries and shows nothing for a circle.</summary>
    private void CheckRepeatedKeysAndCircles(CTextFile file)
    {
        var keys = new HashSet<string>();
        foreach (var id in LinesOf(file).Select(line => SplitIntoColumns(line)[0]).Where(id => !keys.Add(id)))
            ShowLineError($"Line with ID __{id}__ repeats a key; only the first line counts.");

        // Reads the whole file the way CTranslationData does, so that an alias can be followed:
        // one whose text comes out null leads nowhere.
        var data = new CTranslationData();
        data.Parse(file.Text, true);
        foreach (var key in data.Keys)
            if (data.HasFlag(key, CTranslationData.TranslationFlags.IsKey) && data.GetText(key) == null)
                ShowLineError($"Line with ID __\"{key}\"__ stands for another key that has no text, or for itself.");
    }

    private void ShowLineError(string message) => EngineLog.Write(LogType.Error, $"{processingLanguage}: {message}");

    /// <summary>
    /// The lazy middle stops at the nearest closing tag, so two coloured parts in one text count as
    /// two. The colour must have exactly six hex digits.
    /// </summary>
    [GeneratedRegex(@"<color=#([A-Fa-f0-9]{6})>.*?<\/color>")]
    private static partial Regex ColouredPart();

    /// <summary>
    /// Matches a single digit in braces. The last {1} is a quantifier for the brace before it, so
    /// {0} matches and {10} does not.
    /// </summary>
    [GeneratedRegex("{[0-9]}{1}")]
    private static partial Regex Placeholder();

    private readonly record struct SColumnConstraints(EColumnType Type, SKeyWord[] AllowedKeyWords, char[] ForbiddenCharacters);

    private readonly record struct SKeyWord(EKeyWordType Type, Func<string, int> CountIn);

    /// <param name="LocalizationKey">With its quotes; empty for a key that English lacks.</param>
    private readonly record struct SLocalizationLine(string LocalizationKey, Dictionary<EKeyWordType, int> Occurrences);
}
