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
    public static string Fill(string text, params ReadOnlySpan<object?> args)
    {
        var result = new StringBuilder(text.Length + 16);
        for (var i = 0; i < text.Length; i++)
        {
            var c = text[i];
            if (c is '{' or '}' && i + 1 < text.Length && text[i + 1] == c)
                i++;
            else if (c == '{' && text.IndexOf('}', i) is > 0 and var end && Read(text[(i + 1)..end], args) is { } value)
            {
                result.Append(value);
                i = end;
                continue;
            }
            result.Append(c);
        }
        return result.ToString();
    }

    private static string? Read(string placeholder, ReadOnlySpan<object?> args)
    {
        var parts = placeholder.Split(':', 2);
        if (!int.TryParse(parts[0], NumberStyles.None, CultureInfo.InvariantCulture, out var index) || index >= args.Length)
            return null;

        var argument = Convert.ToString(args[index], CultureInfo.InvariantCulture);
        return parts.Length == 1 ? argument : ChooseForm(parts[1].Split('|'), argument);
    }

    /// <summary>Two forms stand for one and for more, three for one, for two to four and for more.</summary>
    private static string ChooseForm(string[] forms, string? number)
    {
        if (!double.TryParse(number, NumberStyles.Float, CultureInfo.InvariantCulture, out var count))
            return forms[^1];

        return forms[count == 1 ? 0 : forms.Length == 3 && count is 2 or 3 or 4 ? 1 : forms.Length - 1];
    }
}
