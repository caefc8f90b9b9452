/*
 * Holds the figures shown for one competitor: country, platform, best division, power, hero count
 * and first places. It carries no name or uid, so whoever receives it must remember which player
 * was asked for.
 */
using VornEngine;

namespace ServerData;

/// <summary>What a competitor shows of himself.</summary>
public sealed class CCompetitionPlayerDetailTransportData(
    string countryCode, EPlatform platform, EDivisionId highestAchievedDivision, float topPower, float totalPower,
    int heroCount, int firstPlacesInLeague)
{
    public string CountryCode { get; private set; } = countryCode;
    public EPlatform Platform { get; private set; } = platform;
    public EDivisionId HighestAchievedDivision { get; private set; } = highestAchievedDivision;
    public float TopPower { get; private set; } = topPower;
    public float TotalPower { get; private set; } = totalPower;
    public int HeroCount { get; private set; } = heroCount;
    public int FirstPlacesInLeague { get; private set; } = firstPlacesInLeague;
}
