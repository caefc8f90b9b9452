using System.Globalization;
using System.Text;

namespace VornEngine;

/// <summary>
/// Puts arguments into texts that translators write. Unlike the platform's formatting it never fails: a placeholder that
/// is malformed or has no argument stays as it is written.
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
            else if (c == '{' && ReadPlaceholder(text, i, out var end) is { } index && index < args.Length)
            {
                result.Append(Convert.ToString(args[index], CultureInfo.InvariantCulture));
                i = end;
                continue;
            }
            result.Append(c);
        }
        return result.ToString();
    }

    /// <summary>The number between the brace at <paramref name="start"/> and its partner; null for anything else.</summary>
    private static int? ReadPlaceholder(string text, int start, out int end)
    {
        end = text.IndexOf('}', start);
        return end > 0 && int.TryParse(text.AsSpan(start + 1, end - start - 1), NumberStyles.None, CultureInfo.InvariantCulture, out var index) ? index : null;
    }
}
