namespace ServerData;

/// <summary>
/// The dungeons of a game mode, or the chapters of a campaign difficulty, in the order in which they are played. While a
/// table is built, the calls without an id go on with the last dungeon, its last stage and that stage's last round.
/// </summary>
public sealed class CDungeonsConfig<TDungeonId, TDungeonConfig>(
    CValueConfig stageEnergyEntryCostValueConfig, CValueConfig stageEnemyLevelValueConfig)
    where TDungeonId : struct, Enum
    where TDungeonConfig : CDungeonConfig
{
    private readonly List<TDungeonConfig> dungeons = [];
    private readonly Dictionary<TDungeonId, TDungeonConfig> dungeonsDictionary = [];

    public CStarsRewardsConfig StarsRewards { get; } = new();

    public int Count => dungeons.Count;

    public TDungeonConfig LastDungeon => dungeons[^1];

    public TDungeonConfig Get(int index) => dungeons[index];

    public TDungeonConfig Get(TDungeonId id) => dungeonsDictionary[id];

    public void Add(TDungeonId id, TDungeonConfig config)
    {
        dungeonsDictionary.Add(id, config);
        dungeons.Add(config);
    }

    /// <param name="totalIndex">By default the stage counts from the start of its dungeon.</param>
    public void AddStage(EFightLayout fightLayout, int totalIndex = -1)
    {
        if (totalIndex < 0)
            totalIndex = LastDungeon.StagesCount;

        LastDungeon.AddStage(totalIndex, fightLayout, (int)stageEnemyLevelValueConfig.LevelValue(totalIndex));
        LastDungeon.AddEntryCost(ECurrencyId.Energy, (int)stageEnergyEntryCostValueConfig.LevelValue(totalIndex));
    }

    public void AddRound() => LastDungeon.AddRound();

    public void AddBossSetup(EBossSetup setup) => LastDungeon.AddBossSetup(setup);

    /// <inheritdoc cref="CRoundConfig.AddEnemy(EHeroId, int, int?)"/>
    public void AddEnemy(EHeroId id, int index = -1, int? customLevel = null) => LastDungeon.AddEnemy(id, index, customLevel);

    public void AddEmptyEnemy(int index = -1) => LastDungeon.AddEmptyEnemy(index);

    /// <summary>All stages of the dungeon share the array.</summary>
    public void AddStageCompleteRewardsPools(TDungeonId id, CRewardsPool[] stageCompleteRewardsPools)
    {
        var dungeon = Get(id);
        for (var i = 0; i < dungeon.StagesCount; i++)
            dungeon.GetStage(i).AddCompleteRewardsPools(stageCompleteRewardsPools);
    }

    public void AddStageFirstTimeCompleteRewards(TDungeonId id, int stageIndex, IReward reward) =>
        Get(id).GetStage(stageIndex).AddFirstTimeCompleteRewards(reward);
}
