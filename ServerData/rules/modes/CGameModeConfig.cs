namespace ServerData;

/// <summary>
/// The rules of one game mode. Everything that depends on how far a stage lies in the mode is looked up by the stage's
/// total index.
/// </summary>
public abstract class CGameModeConfig
{
    public const int MaxStarsCount = 3;

    protected CGameModeConfig() =>
        StageHcRewardValueConfig = new CFormulaValueConfig(StageHcReward, 0, 0);

    /// <summary>What a stage is worth in hard currency. The amounts of its rewards follow from it.</summary>
    public CValueConfig StageHcRewardValueConfig { get; }

    public abstract CValueConfig StageEnergyEntryCostValueConfig { get; }

    public abstract CValueConfig StageEnemyLevelValueConfig { get; }

    /// <summary>The stars, from 0 to <see cref="MaxStarsCount"/>, that a fight has earned.</summary>
    public abstract int GetFightStarsRating(CFightResultInfoTransportData fightResultInfo);

    /// <summary>A win gives one star, without losses two, and three if a small party did it.</summary>
    protected static int RateByLosses(CFightResultInfoTransportData fightResultInfo)
    {
        if (fightResultInfo.FinishType != EFightFinishType.Win)
            return 0;

        var used = fightResultInfo.HeroUids.Count(uid => uid != -1);
        var alive = fightResultInfo.IsAliveHeroes.Count(isAlive => isAlive);
        if (used != alive)
            return 1;

        return used <= CFightConfig.MaxCountHeroesForMaxStars ? MaxStarsCount : 2;
    }

    private float StageHcReward(int totalIndex) => (StageEnemyLevelValueConfig.LevelValue(totalIndex) - 1) * 0.016f + 0.2f;
}
