using ServerData;

namespace Client;

/// <summary>Builds what all game modes with dungeons have in common.</summary>
internal static class CStages
{
    /// <param name="create">Gets the stage before it; none for the first.</param>
    public static TStage[] Build<TStage>(CDungeonConfig dungeon, Func<TStage?, CStageConfig, TStage> create) where TStage : CFixedStage
    {
        var stages = new TStage[dungeon.StagesCount];
        for (var i = 0; i < stages.Length; i++)
            stages[i] = create(i > 0 ? stages[i - 1] : null, dungeon.GetStage(i));
        return stages;
    }

    public static CRewardStars[] BuildRewardStars(CStarsRewardsConfig config, IReward.Factory rewardFactory)
    {
        var tiers = new CRewardStars[config.Count];
        for (var i = 0; i < tiers.Length; i++)
            tiers[i] = new CRewardStars(config.Get(i).CountStars, new CReward(rewardFactory.Create(config.Get(i).Reward)));
        return tiers;
    }
}
