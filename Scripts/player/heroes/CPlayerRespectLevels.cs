using ServerData;

namespace Client;

/// <summary>What a player has bought in the league for the heroes of each affinity.</summary>
public sealed class CPlayerRespectLevels
{
    public Dictionary<EAffinity, CPlayerAffinityRespectState> LeagueRespectLevels { get; set; } =
        Enum.GetValues<EAffinity>().Where(affinity => affinity != EAffinity.None).ToDictionary(affinity => affinity, _ => new CPlayerAffinityRespectState());

    /// <summary>Somebody else plays.</summary>
    public void Forget()
    {
        foreach (var affinity in LeagueRespectLevels.Keys)
            LeagueRespectLevels[affinity] = new CPlayerAffinityRespectState();
    }

    /// <summary>The states stay the same objects, so whoever holds one sees the new levels.</summary>
    public void SetupTransportData(CPlayerAffinityRespectStateTransportData[] data)
    {
        foreach (var state in data)
            LeagueRespectLevels[state.Affinity].SetupTransportData(state);
    }
}
