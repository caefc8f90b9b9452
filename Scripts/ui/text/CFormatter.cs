using System.Globalization;
using VornEngine;

namespace Client;

/// <summary>The short forms of amounts and times on all screens.</summary>
public static class CFormatter
{
    private const int FirstShortNumber = 10_000;
    private const int Digits = 4;

    /// <summary>Below it a float holds every whole number.</summary>
    private const int FirstRoughNumber = 1 << 24;

    private static readonly NumberFormatInfo numberFormat = CreateNumberFormat();
    private static readonly string[] suffixes = ["", "k", "M", "B", "T", "Q"];

    /// <summary>With a blank between thousands.</summary>
    /// <param name="format">"n", or "n1" for one decimal.</param>
    public static string GetNumber(float number, string format) => number.ToString(format, numberFormat);

    /// <summary>12345 gives 12.34k. It is cut, so that nobody seems to have more than he has.</summary>
    public static string GetNumberShort(long number)
    {
        if (number < FirstShortNumber)
            return GetNumber(number, "n");

        // Larger amounts are shown with the seven digits of a float.
        var value = number < FirstRoughNumber ? number : (decimal)(float)number;
        var thousands = 0;
        while (value >= 1000 && thousands < suffixes.Length - 1)
        {
            value /= 1000;
            thousands++;
        }

        var decimals = Digits - (value < 10 ? 1 : value < 100 ? 2 : 3);
        var scale = decimals == 3 ? 1000 : decimals == 2 ? 100 : 10;
        return (Math.Floor(value * scale) / scale).ToString($"F{decimals}", numberFormat) + suffixes[thousands];
    }

    /// <inheritdoc cref="GetNumberShort(long)"/>
    public static string GetNumberShort(float number) => GetNumberShort(CMath.RoundToLong(number));

    /// <summary>1d 1h 5m, 01:02:05 or 02:05.</summary>
    public static string FormatTime(long seconds, bool alwaysIncludeHours = false, bool includeMinutesOrSeconds = true)
    {
        var time = TimeSpan.FromSeconds(seconds);
        if (time.Days > 0)
            return includeMinutesOrSeconds ? $"{time.Days}d {time.Hours}h {time.Minutes}m" : $"{time.Days}d {time.Hours}h";
        if (alwaysIncludeHours || time.Hours > 0)
            return includeMinutesOrSeconds ? $"{time.Hours:D2}:{time.Minutes:D2}:{time.Seconds:D2}" : $"{time.Hours:D2}";

        return includeMinutesOrSeconds ? $"{time.Minutes:D2}:{time.Seconds:D2}" : "0";
    }

    private static NumberFormatInfo CreateNumberFormat()
    {
        var format = (NumberFormatInfo)CultureInfo.InvariantCulture.NumberFormat.Clone();
        (format.NumberDecimalDigits, format.NumberGroupSeparator) = (0, " ");
        return format;
    }
}
