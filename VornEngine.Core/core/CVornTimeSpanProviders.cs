/*
 * Turns the parts of a time span into text, one class per style. The base class keeps a label for
 * each unit, and the styles that write units fill in s, m, h and d when constructed. A style gives
 * the separator and the greatest number of parts, and converts one number at a time; an empty
 * result drops that part.
 */
using System.Globalization;

namespace VornEngine;

public abstract class CVornTimeSpanProviderBase : IVornTimeSpanProvider
{
    /// <summary>
    /// Belongs to one provider, so changing a label here leaves other providers as they are.
    /// </summary>
    private readonly Dictionary<EVornTimeSpanNumberType, string> labels = [];

    public abstract int MaxDisplayParts { get; }
    public virtual string Separator => "";

    public abstract string ConvertNumberToString(int value, EVornTimeSpanNumberType type, bool isLastPart);

    public void SetLabel(EVornTimeSpanNumberType type, string label) => labels[type] = label;

    /// <summary>
    /// A unit without a label gives an empty text, so callers can append the result without a
    /// check.
    /// </summary>
    public string GetLabel(EVornTimeSpanNumberType type) => labels.GetValueOrDefault(type, "");

    protected void SetUnitLabels()
    {
        SetLabel(EVornTimeSpanNumberType.Seconds, "s");
        SetLabel(EVornTimeSpanNumberType.Minutes, "m");
        SetLabel(EVornTimeSpanNumberType.Hours, "h");
        SetLabel(EVornTimeSpanNumberType.Days, "d");
    }

    /// <summary>
    /// Pads to at least two digits but cuts nothing off: 7 gives 07 and 123 stays 123.
    /// </summary>
    protected static string TwoDigits(int value) => value.ToString("00", CultureInfo.InvariantCulture);
}

/// <summary>1d 2h 3m</summary>
public sealed class CVornTimeSpawnProviderDefault : CVornTimeSpanProviderBase
{
    public CVornTimeSpawnProviderDefault(int maxDisplayParts)
    {
        MaxDisplayParts = maxDisplayParts;
        SetUnitLabels();
    }

    public override int MaxDisplayParts { get; }
    public override string Separator => " ";

    public override string ConvertNumberToString(int value, EVornTimeSpanNumberType type, bool isLastPart) =>
        value.ToString(CultureInfo.InvariantCulture) + GetLabel(type);
}

/// <summary>1h, where others write 1h 0m.</summary>
public sealed class CVornTimeSpanProviderNoTrailingZeros : CVornTimeSpanProviderBase
{
    public CVornTimeSpanProviderNoTrailingZeros() => SetUnitLabels();

    public override int MaxDisplayParts => 2;
    public override string Separator => " ";

    /// <summary>
    /// Only zeros at the end vanish: in 1d 0h 5m the hours are zero but the minutes are not, so 0h
    /// stays.
    /// </summary>
    public override string ConvertNumberToString(int value, EVornTimeSpanNumberType type, bool isLastPart) =>
        isLastPart ? "" : value.ToString(CultureInfo.InvariantCulture) + GetLabel(type);
}

/// <summary>02:03:04. Days are left out.</summary>
public sealed class CVornTimeSpanProviderHMS : CVornTimeSpanProviderBase
{
    public override int MaxDisplayParts => 3;
    public override string Separator => ":";

    /// <summary>
    /// Days give an empty text, which drops them without adding their hours to the hour part.
    /// </summary>
    public override string ConvertNumberToString(int value, EVornTimeSpanNumberType type, bool isLastPart) =>
        type is EVornTimeSpanNumberType.Seconds or EVornTimeSpanNumberType.Minutes or EVornTimeSpanNumberType.Hours ? TwoDigits(value) : "";
}

/// <summary>01:02:03 for a day and some hours, 02:03:04 for less than a day.</summary>
public sealed class CVornTimeSpanProviderDHMS : CVornTimeSpanProviderBase
{
    public override int MaxDisplayParts => 3;
    public override string Separator => ":";

    public override string ConvertNumberToString(int value, EVornTimeSpanNumberType type, bool isLastPart) => TwoDigits(value);
}
