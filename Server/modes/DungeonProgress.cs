using ServerData;

namespace Server;

/// <summary>
/// How far a player has come in one dungeon or chapter. Stages are won in their order, so a result means that a stage is completed.
/// </summary>
public sealed class DungeonProgress
{
    public List<StageResult> Results { get; } = [];
    public CDungeonHeroTransportData[] Party { get; set; } = [];
    public CDungeonHeroTransportData[]? MultiBattleParty { get; set; }

    public CDungeonTransportData ToRecord(int id, CDungeonConfig rules) =>
        new(id, [.. Enumerable.Range(0, rules.StagesCount).Select(i => ToRecord(Results.ElementAtOrDefault(i), rules.GetStage(i)))],
            Party, MultiBattleParty);

    private static CStageTransportData ToRecord(StageResult? result, CStageConfig rules) =>
        new(result != null, result?.Stars ?? 0, result?.FastestTime ?? 0,
            [.. rules.FirstTimeCompleteRewards.Select((_, i) => new CRewardTransportData(result?.ClaimedRewards.Contains(i) == true))]);
}

/// <summary>The best that a player has done on a stage.</summary>
public sealed class StageResult
{
    public int Stars { get; set; }

    /// <summary>In seconds.</summary>
    public int FastestTime { get; set; }

    public HashSet<int> ClaimedRewards { get; } = [];
}
