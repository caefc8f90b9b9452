/*
 * Cuts a count of seconds into days, hours, minutes and seconds and joins them into one text.
 * GetTime offers the parts from the largest to the smallest; ProcessTime drops some, and the
 * format provider words the rest, supplies the separator and limits how many appear.
 */
using System.Text;

namespace VornEngine;

/// <summary>A number of seconds as a text for players: <c>new SVornTimeSpan(93784, SVornTimeSpan.DefaultFormatTwoParts).GetTime()</c> gives 1d 2h.</summary>
public readonly struct SVornTimeSpan
{
    public static readonly IVornTimeSpanProvider DefaultFormat = new CVornTimeSpawnProviderDefault(3);
    public static readonly IVornTimeSpanProvider DefaultFormatTwoParts = new CVornTimeSpawnProviderDefault(2);
    public static readonly IVornTimeSpanProvider FormatWithNoTrailingZeros = new CVornTimeSpanProviderNoTrailingZeros();
    public static readonly IVornTimeSpanProvider HMSFormat = new CVornTimeSpanProviderHMS();

    // Shared, because screens write the remaining time again and again, and only one text is written at a time.
    private static readonly StringBuilder sb = new();
    private static int appendedParts;

    private readonly IVornTimeSpanProvider formatProvider;

    /// <summary>A negative span counts as none.</summary>
    public SVornTimeSpan(long seconds, IVornTimeSpanProvider formatProvider)
    {
        Seconds = CMath.Max(0, seconds);
        this.formatProvider = formatProvider;
    }

    public long Seconds { get; }

    public string GetTime()
    {
        var days = (int)(Seconds / 86400);
        var hours = (int)(Seconds / 3600 % 24);
        var minutes = (int)(Seconds / 60 % 60);
        var seconds = (int)(Seconds % 60);

        sb.Clear();
        appendedParts = 0;
        // The flag is true when this part and all smaller ones are zero. For 90000 seconds, a day
        // and an hour, it is false for hours, as 90000 % 86400 is 3600, and true for minutes and
        // seconds.
        ProcessTime(days, EVornTimeSpanNumberType.Days, Seconds == 0);
        ProcessTime(hours, EVornTimeSpanNumberType.Hours, Seconds % 86400 == 0);
        ProcessTime(minutes, EVornTimeSpanNumberType.Minutes, Seconds % 3600 == 0);
        ProcessTime(seconds, EVornTimeSpanNumberType.Seconds, seconds == 0);
        return sb.ToString();
    }

    private void ProcessTime(int value, EVornTimeSpanNumberType type, bool isLastZeroPart)
    {
        // Zeros before the first written part are skipped, but not seconds, so a span of 0 still
        // reaches the provider. In 86460 seconds the 0 hours are offered once the day is written.
        var isLeadingZero = value == 0 && appendedParts == 0 && type != EVornTimeSpanNumberType.Seconds;
        if (isLeadingZero || appendedParts >= formatProvider.MaxDisplayParts)
            return;

        var text = formatProvider.ConvertNumberToString(value, type, isLastZeroPart);
        if (text.Length == 0)
            return;

        if (appendedParts > 0)
            sb.Append(formatProvider.Separator);
        sb.Append(text);
        appendedParts++;
    }
}
