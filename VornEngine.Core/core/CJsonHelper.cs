using System.Text;

namespace VornEngine;

public static class CJsonHelper
{
    private const string IndentString = "    ";

    /// <summary>Gives every element of a compact JSON text a line of its own. Nothing is parsed or checked.</summary>
    public static string FormatJson(string pStr)
    {
        var text = new StringBuilder();
        var inString = false;
        var depth = 0;
        for (var i = 0; i < pStr.Length; i++)
        {
            var c = pStr[i];
            if (c == '"' && !IsEscaped(pStr, i))
                inString = !inString;

            if (inString)
            {
                text.Append(c);
                continue;
            }

            switch (c)
            {
                case '{' or '[':
                    StartLine(text.Append(c), ++depth);
                    break;
                case '}' or ']':
                    StartLine(text, --depth).Append(c);
                    break;
                case ',':
                    StartLine(text.Append(c), depth);
                    break;
                case ':':
                    text.Append(": ");
                    break;
                default:
                    text.Append(c);
                    break;
            }
        }
        return text.ToString();
    }

    private static StringBuilder StartLine(StringBuilder text, int depth) => text.AppendLine().Insert(text.Length, IndentString, depth);

    /// <summary>An odd number of backslashes before a quote makes it a part of the string.</summary>
    private static bool IsEscaped(string text, int quote)
    {
        var start = quote;
        while (start > 0 && text[start - 1] == '\\')
            start--;
        return (quote - start) % 2 == 1;
    }
}
