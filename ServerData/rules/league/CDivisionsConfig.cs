/*
 * Ranks the league divisions and answers what each one grants and which lie next to it. The
 * constructor sends every division through AddWood or AddWeekly to AddDivision, which files it in
 * a list by rank and in a dictionary by id. Comparisons and neighbours work on the index that it
 * stores, so the order of the calls is the ranking.
 */
using static ServerData.EDivisionId;

namespace ServerData;

/// <summary>The league divisions in ascending order.</summary>
public sealed class CDivisionsConfig
{
    /// <summary>
    /// This and HighestDivision must name the first and last division that the constructor adds,
    /// because the neighbour lookups return them at the ends of the list.
    /// </summary>
    public const EDivisionId LowestDivision = Wood3;
    public const EDivisionId HighestDivision = Gold1;
    public const EDivisionId LowestDivisionFromWhichPlayerCantDemote = Bronze3;

    private readonly List<CDivisionConfig> sortedDivisionList = [];
    private readonly Dictionary<EDivisionId, CDivisionConfig> divisionsDictionary = [];

    public CDivisionsConfig()
    {
        // The bonus lists energy, multi-battles and arena energy. Only a division's own bonus is
        // read, so each row holds the full amount and not the gain over the row before.
        AddWood(Wood3, new(0, 0, 0), 1500);
        AddWood(Wood2, new(1, 2, 2), 3000);
        AddWood(Wood1, new(2, 4, 4), 4500);
        // The third argument is the lock delay in seconds: 21600 is 6 hours, 50400 is 14.
        AddWeekly(Bronze3, new(3, 6, 6), 21600, 13500);
        AddWeekly(Bronze2, new(4, 8, 8), 21600, 20250);
        AddWeekly(Bronze1, new(5, 10, 10), 21600, 27000);
        AddWeekly(Silver3, new(7, 14, 14), 50400, 63000);
        AddWeekly(Silver2, new(9, 18, 18), 50400, 90000);
        AddWeekly(Silver1, new(11, 22, 22), 50400, 117000);
        AddWeekly(Gold3, new(14, 28, 28), 50400, 247500);
        AddWeekly(Gold2, new(17, 34, 34), 50400, 348750);
        AddWeekly(Gold1, new(20, 40, 40), 50400, 450000);
    }

    public void AddDivision(CDivisionConfig config)
    {
        // The count before adding is the new position, so the first division gets 0.
        config.DivisionIndex = sortedDivisionList.Count;
        // Throws on a duplicate id before the list grows, which keeps both collections in step.
        divisionsDictionary.Add(config.Id, config);
        sortedDivisionList.Add(config);
    }

    /// <summary>
    /// Throws for an id that was not added, None included, where GetLeagueIndex returns -1.
    /// </summary>
    public CDivisionConfig GetDivisionConfig(EDivisionId division) => divisionsDictionary[division];

    public IReadOnlyList<CDivisionConfig> GetAllDivisions() => sortedDivisionList;

    /// <summary>0 for the lowest division, -1 for none.</summary>
    public int GetLeagueIndex(EDivisionId division) => divisionsDictionary.GetValueOrDefault(division)?.DivisionIndex ?? -1;

    /// <summary>
    /// None has index -1 and so ranks below every division in these comparisons.
    /// </summary>
    public bool IsLeagueHigherOrEqualThan(EDivisionId a, EDivisionId b) => GetLeagueIndex(a) >= GetLeagueIndex(b);

    public bool IsLeagueHigherThan(EDivisionId a, EDivisionId b) => GetLeagueIndex(a) > GetLeagueIndex(b);

    public bool IsLeagueLowerThan(EDivisionId a, EDivisionId b) => GetLeagueIndex(a) < GetLeagueIndex(b);

    /// <summary>By how much the division raises the limit of a currency.</summary>
    public int GetDivisionMaxCurrencyBonus(EDivisionId division, ECurrencyId currency)
    {
        // None has no entry, so the lookup below would throw.
        if (division == None)
            return 0;

        var bonus = GetDivisionConfig(division).DivisionBonus;
        return currency switch
        {
            ECurrencyId.Energy => bonus.MaxEnergyBonus,
            ECurrencyId.MultiBattle => bonus.MultiBattlesBonus,
            ECurrencyId.ArenaEnergy => bonus.MaxArenaEnergyBonus,
            _ => 0,
        };
    }

    /// <summary>The division above; the highest has none and stays.</summary>
    public EDivisionId GetNextLeague(EDivisionId division)
    {
        var index = GetLeagueIndex(division);
        // Wood3 has index 0 and leads to entry 1, Wood2. For Gold1, 11 + 1 is not below 12.
        return index >= 0 && index + 1 < sortedDivisionList.Count ? sortedDivisionList[index + 1].Id : HighestDivision;
    }

    /// <summary>The division below; the lowest has none and stays.</summary>
    public EDivisionId GetPreviousLeague(EDivisionId division)
    {
        var index = GetLeagueIndex(division);
        return index > 0 ? sortedDivisionList[index - 1].Id : LowestDivision;
    }

    /// <summary>Leagues for beginners are short and may end at any time.</summary>
    private void AddWood(EDivisionId id, CDivisionBonus bonus, int respectReward) =>
        AddDivision(new CDivisionConfig(id, bonus, new CLeagueSetting(3, 14400, 0, true, respectReward)));

    /// <summary>
    /// Lasts 7 days with a minimum time of 172800 seconds, which is 2 days; the wood leagues last 3
    /// days and have no minimum.
    /// </summary>
    private void AddWeekly(EDivisionId id, CDivisionBonus bonus, long lockDelay, int respectReward) =>
        AddDivision(new CDivisionConfig(id, bonus, new CLeagueSetting(7, lockDelay, 172800, false, respectReward)));
}
