namespace VornEngine;

/// <summary>Decides how the parts of a time span are written.</summary>
public interface IVornTimeSpanProvider
{
    int MaxDisplayParts { get; }
    string Separator { get; }

    /// <param name="isLastPart">Whether this part and all smaller ones are zero.</param>
    /// <returns>An empty text leaves the part out.</returns>
    string ConvertNumberToString(int value, EVornTimeSpanNumberType type, bool isLastPart);
}
