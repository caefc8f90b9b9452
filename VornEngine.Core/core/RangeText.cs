/*
 * Cuts a text at the first pair of dots and lets the bound type parse each side, for float and int
 * ranges alike.
 */
using System.Diagnostics.CodeAnalysis;

namespace VornEngine;

/// <summary>Reads ranges written as <c>low..high</c>.</summary>
internal static class RangeText
{
    private const string Between = "..";

    public static bool TryParse<T>([NotNullWhen(true)] string? text, IFormatProvider? provider, out T min, out T max) where T : struct, IParsable<T>
    {
        (min, max) = (default, default);
        if (text == null)
            return false;

        var dots = text.IndexOf(Between, StringComparison.Ordinal);
        // Without dots the whole text is both bounds: 5 gives 5 and 5.
        var low = dots < 0 ? text : text[..dots];
        var high = dots < 0 ? text : text[(dots + Between.Length)..];
        return T.TryParse(low, provider, out min) && T.TryParse(high, provider, out max);
    }
}
