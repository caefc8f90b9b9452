using VornEngine;

namespace ServerData;

/// <summary>One fight: its rounds of enemies, what it costs and what it gives.</summary>
public sealed class CStageConfig
{
    private readonly List<CRoundConfig> rounds = [];
    private readonly List<SCurrency> entryCosts = [];
    private readonly List<IReward> firstTimeCompleteRewards = [];
    private readonly HashSet<EAffinity> enemyAffinities = [];

    public CStageConfig(int index, int totalIndex, EFightLayout fightLayout, int enemyLevel)
    {
        Index = index;
        TotalIndex = totalIndex;
        EnemyLevel = enemyLevel;
        SetFightLayout(fightLayout);
    }

    /// <summary>The position in the dungeon.</summary>
    public int Index { get; }

    /// <summary>The running number in the whole game mode. Levels, costs and rewards grow with it.</summary>
    public int TotalIndex { get; }

    public EFightLayout FightLayout { get; private set; }

    /// <summary>Cells on each side.</summary>
    public int UnitsCount { get; private set; }

    public int EnemyLevel { get; }

    public bool IsBossStage { get; private set; }

    public IReadOnlySet<EAffinity> EnemyAffinities => enemyAffinities;

    public IReadOnlyList<SCurrency> EntryCosts => entryCosts;

    /// <summary>Each pool gives one reward after every fight.</summary>
    public CRewardsPool[] CompleteRewardsPools { get; private set; } = [];

    /// <summary>All of them are given once, for the first victory.</summary>
    public IReadOnlyList<IReward> FirstTimeCompleteRewards => firstTimeCompleteRewards;

    public int RoundsCount => rounds.Count;

    public static int LayoutToUnitCount(EFightLayout layout)
    {
        if (layout is >= EFightLayout.ThreeManLayout and <= EFightLayout.SevenManLayout)
            return 2 * (int)layout + 1;

        CDebug.LogError($"Unknown unit count for fight layout {layout}, add it in CFightConfig");
        return 5;
    }

    public CRoundConfig GetRound(int index) => rounds[index];

    /// <summary>
    /// Draws the rewards of a fight, one from each pool. Client and server call it with the same numbers and get the same
    /// list. A lost fight pays for the enemies that fell.
    /// </summary>
    public List<IReward> GetRandomRewards(
        EFightFinishType fightFinishType, int countAllEnemies, int countDeadEnemies, int generationSeed)
    {
        CWeightedProbability.SetSeed(generationSeed);
        var countPaidEnemies = fightFinishType == EFightFinishType.Win ? countAllEnemies : countDeadEnemies;
        var deadEnemiesCoef = (float)countPaidEnemies / countAllEnemies;

        var rewards = new List<IReward>();
        foreach (var pool in CompleteRewardsPools)
        {
            var reward = pool.GetRandomReward(TotalIndex, deadEnemiesCoef);
            if (reward is not CCurrencyReward { Currency.Id: ECurrencyId.None })
                rewards.Add(reward);
        }
        return rewards;
    }

    public void AddEntryCost(ECurrencyId currencyId, int amount) => entryCosts.Add(new SCurrency(currencyId, amount));

    public CRoundConfig AddRound()
    {
        var round = new CRoundConfig(this);
        rounds.Add(round);
        return round;
    }

    public void AddCompleteRewardsPools(CRewardsPool[] completeRewardsPools) => CompleteRewardsPools = completeRewardsPools;

    public void AddFirstTimeCompleteRewards(IReward reward) => firstTimeCompleteRewards.Add(reward);

    /// <summary>Rounds that exist already keep their number of cells.</summary>
    public void SetFightLayout(EFightLayout fightLayout)
    {
        FightLayout = fightLayout;
        UnitsCount = LayoutToUnitCount(fightLayout);
    }

    /// <summary>Removes all rounds, so that the stage can be filled anew. Level, costs and rewards stay.</summary>
    public void Reset(EFightLayout fightLayout)
    {
        SetFightLayout(fightLayout);
        rounds.Clear();
        enemyAffinities.Clear();
        IsBossStage = false;
    }

    /// <summary>The rounds call it for every cell that they fill.</summary>
    /// <param name="enemy">Null for an empty cell.</param>
    public void OnRoundEnemyAdded(CHeroTransportData? enemy)
    {
        if (enemy == null)
            return;

        var hero = CGameValuesConfig.Heroes.GetHeroConfig(enemy.Id);
        enemyAffinities.Add(hero.Affinity);
        IsBossStage |= hero.IsBoss;
    }
}
