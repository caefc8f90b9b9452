/*
 * Writes strings and numbers into text graphics. The overloads for numbers turn the value into
 * text with the invariant culture and then call the string overload that takes the same extra
 * argument, where the label is assigned.
 */
using System.Globalization;
using Engine;

namespace VornEngine;

/// <summary>Fills labels. Numbers are written the same way in every country, without grouping.</summary>
public static class CTextExtensions
{
    public static void TrySetText(this TextGraphic label, string text) => label.Text = text;

    public static void TrySetText(this TextGraphic label, string text, Color color)
    {
        label.Text = text;
        label.Color = color;
    }

    public static void TrySetText(this TextGraphic label, string text, string appendText) => label.Text = text + appendText;

    public static void TrySetText(this TextGraphic label, long text) => label.TrySetText(Digits(text));

    public static void TrySetText(this TextGraphic label, long text, Color color) => label.TrySetText(Digits(text), color);

    public static void TrySetText(this TextGraphic label, long text, string appendText) => label.TrySetText(Digits(text), appendText);

    /// <summary>
    /// An int argument picks the long overload, because long converts to float but not the reverse;
    /// 0.5f comes here and gives "0.5" under any culture.
    /// </summary>
    public static void TrySetText(this TextGraphic label, float text) => label.TrySetText(text.ToString(CultureInfo.InvariantCulture));

    private static string Digits(long number) => number.ToString(CultureInfo.InvariantCulture);
}
