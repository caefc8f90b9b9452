using System.Globalization;
using System.Text;

namespace VornEngine;

/// <summary>
/// Puts arguments into texts that translators write. <c>{0}</c> stands for the first argument, and <c>{0:turn|turns}</c> for
/// the word that goes with its number. Unlike the platform's formatting it never fails: a placeholder that is malformed or
/// has no argument stays as it is written.
/// </summary>
public static class CTextTemplate
{
    /// <param name="language">The one that the text is written in.</param>
    public static string Fill(string text, string language, params ReadOnlySpan<object?> args)
    {
        var result = new StringBuilder(text.Length + 16);
        for (var i = 0; i < text.Length; i++)
        {
            var c = text[i];
            if (c is '{' or '}' && i + 1 < text.Length && text[i + 1] == c)
                i++;
            else if (c == '{' && text.IndexOf('}', i) is > 0 and var end && Read(text[(i + 1)..end], language, args) is { } value)
            {
                result.Append(value);
                i = end;
                continue;
            }
            result.Append(c);
        }
        return result.ToString();
    }

    private static string? Read(string placeholder, string language, ReadOnlySpan<object?> args)
    {
        var parts = placeholder.Split(':', 2);
        if (!int.TryParse(parts[0], NumberStyles.None, CultureInfo.InvariantCulture, out var index) || index >= args.Length)
            return null;

        var argument = Convert.ToString(args[index], CultureInfo.InvariantCulture);
        return parts.Length == 1 ? argument : ChooseForm(parts[1].Split('|'), language, argument);
    }

    /// <summary>The forms stand for one, for few and for many. Where there are only two, the second one is for few as well.</summary>
    private static string ChooseForm(string[] forms, string language, string? number)
    {
        if (!double.TryParse(number, NumberStyles.Float, CultureInfo.InvariantCulture, out var count))
            return forms[^1];

        return forms[Math.Min(FormOf(Math.Abs(count), language.ToLowerInvariant()), forms.Length - 1)];
    }

    private static int FormOf(double count, string language)
    {
        var lastDigit = count % 100 is > 10 and < 20 ? 0 : count % 10;      // 12 does not go like 2
        return language switch
        {
            "ru" => lastDigit == 1 ? 0 : lastDigit is 2 or 3 or 4 ? 1 : 2,
            "pl" => count == 1 ? 0 : lastDigit is 2 or 3 or 4 ? 1 : 2,
            "fr" or "pt" => count < 2 ? 0 : 1,
            _ => count == 1 ? 0 : count is 2 or 3 or 4 ? 1 : 2,
        };
    }
}
