/*
 * Holds the offer reached in the grand ritual and a counter for each of four scroll kinds; nothing
 * can be set from outside after construction.
 */
namespace ServerData;

/// <summary>How far the player has gone in the grand ritual.</summary>
public sealed class CGrandRitualTransportData(
    int currentOfferIndex, bool isAllOffersBought, int countSummonedFirstTimeCommonScrolls,
    int countSummonedFirstTimeUncommonScrolls, int countSummonedFirstTimeRareScrolls,
    int countSummonedFirstTimeEpicScrolls)
{
    public int CurrentOfferIndex { get; private set; } = currentOfferIndex;
    public bool IsAllOffersBought { get; private set; } = isAllOffersBought;
    /// <summary>
    /// The four counters are neighbouring int arguments, in the order common, uncommon, rare, epic.
    /// A swap would compile unnoticed.
    /// </summary>
    public int CountSummonedFirstTimeCommonScrolls { get; private set; } = countSummonedFirstTimeCommonScrolls;
    public int CountSummonedFirstTimeUncommonScrolls { get; private set; } = countSummonedFirstTimeUncommonScrolls;
    public int CountSummonedFirstTimeRareScrolls { get; private set; } = countSummonedFirstTimeRareScrolls;
    public int CountSummonedFirstTimeEpicScrolls { get; private set; } = countSummonedFirstTimeEpicScrolls;
}
