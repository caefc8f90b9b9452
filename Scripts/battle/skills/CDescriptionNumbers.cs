using System.Globalization;

namespace Client;

/// <summary>Numbers as they stand in the descriptions of skills and buffs. Seven digits hide what binary fractions cannot say.</summary>
internal static class CDescriptionNumbers
{
    public static string General(float value) => value.ToString("G7", CultureInfo.InvariantCulture);

    /// <summary>12.5 for an eighth.</summary>
    public static string PlainPercent(float value) => General(value * 100);

    /// <summary>12 for an eighth: halves go to the even neighbour.</summary>
    public static int RoundedPercent(float value) => (int)MathF.Round(value * 100);
}
