using ServerData;

namespace Client;

/// <summary>A stage that the rules describe. It opens once the one before it is completed.</summary>
public abstract class CFixedStage : CStage
{
    private readonly CStageConfig config;
    private readonly CFixedStage? previousStage;

    /// <param name="previousStage">None for the first of its dungeon.</param>
    protected CFixedStage(CStageConfig config, IReward.Factory rewardFactory, CFixedStage? previousStage, CAnalytics? analytics, CPlayer player)
        : base(rewardFactory, ToRounds(config), analytics, player)
    {
        this.config = config;
        this.previousStage = previousStage;
        FirstTimeCompleteRewards = [.. config.FirstTimeCompleteRewards.Select(reward => new CReward(rewardFactory.Create(reward)))];
        if (config.IsBossStage)
            TotalCountEnemies += BossExtraEnemies;
    }

    public CReward[] FirstTimeCompleteRewards { get; }

    /// <summary>In whole seconds; 0 before the first victory.</summary>
    public int FastestTime { get; private set; }

    public CDungeon Dungeon { get; private set; } = null!;

    public bool IsUnlocked => previousStage?.IsCompleted ?? true;
    public override IReadOnlyList<SCurrency> EntryCosts => config.EntryCosts;
    public override EFightLayout FightLayout => config.FightLayout;
    public override bool IsBossStage => config.IsBossStage;
    public override int UnitsCount => config.UnitsCount;
    public override int Index => config.Index;
    public override ESceneId SceneId => Dungeon.SceneId;

    public int EnemyLevel => config.EnemyLevel;

    /// <summary>The running number in the whole game mode.</summary>
    public int TotalIndex => config.TotalIndex;

    /// <summary>Those of the enemies.</summary>
    public IReadOnlySet<EAffinity> Affinities => config.EnemyAffinities;

    public CRewardsPool[] CompleteRewardsPools => config.CompleteRewardsPools;

    /// <summary>Notes a victory. The caller keeps the best stars and the best time.</summary>
    public virtual void Complete(int countStars, int timeSeconds)
    {
        if (!IsUnlocked)
            return;

        if (!IsCompleted && FirstTimeCompleteRewards.Length > 0)
            SendAvailableProgressRewardToAnalytics();
        IsCompleted = true;
        SetPreviousStars();
        StarsCount = countStars;
        FastestTime = timeSeconds;
    }

    public virtual void SetPreviousStars() => previousStarsCount = StarsCount;

    /// <summary>The gifts for the first victory that the player has not taken.</summary>
    public int GetAvailableRewards() => FirstTimeCompleteRewards.Count(reward => !reward.IsClaimed);

    /// <summary>What the last fight gives. The server draws the same.</summary>
    public IEnumerable<IReward> GetRewards(EFightFinishType fightFinishType, int countAllEnemies, int countDeadEnemies) =>
        config.GetRandomRewards(fightFinishType, countAllEnemies, countDeadEnemies, Player.GetStageRewardsGenerationSeed()).ConvertAll(RewardFactory.Create);

    public void SetDungeon(CDungeon dungeon) => Dungeon = dungeon;

    /// <summary>As if nobody had ever fought here.</summary>
    public void Reset()
    {
        (IsCompleted, StarsCount, previousStarsCount, FastestTime) = (false, 0, 0, 0);
        foreach (var reward in FirstTimeCompleteRewards)
            reward.Reset();
    }

    public void SetupTransportData(CStageTransportData data)
    {
        if (data.Completed)
            (IsCompleted, StarsCount, FastestTime) = (true, data.StarsCount, data.FastestTime);

        foreach (var (reward, rewardData) in FirstTimeCompleteRewards.Zip(data.Rewards))
        {
            if (rewardData.IsClaimed)
                reward.SetAsClaimed();
        }
    }

    private static IRound[] ToRounds(CStageConfig config)
    {
        var rounds = new IRound[config.RoundsCount];
        for (var i = 0; i < rounds.Length; i++)
            rounds[i] = new CFixedRound(config.GetRound(i));
        return rounds;
    }
}
