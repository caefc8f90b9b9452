/*
 * Fits the general dungeon and its stages to the ingot dungeons. The dungeon keeps a link to the
 * whole group, because star rewards are counted over all dungeons in it and not for one alone. A
 * finished stage goes up through its dungeon to that group to renew the sum and report a newly
 * reached reward.
 */
using ServerData;

namespace Client;

/// <summary>A dungeon that gives one or two kinds of ingots.</summary>
public sealed class CItemDungeon(CItemDungeons itemDungeons, CItemDungeonConfig config, CDungeonStage[] stages) : CDungeon(config, stages)
{
    public CItemDungeons ItemDungeons { get; } = itemDungeons;
    public new CItemDungeonConfig Config => (CItemDungeonConfig)base.Config;
    public new CDungeonStage[] Stages => (CDungeonStage[])base.Stages;
    public EItemDungeonId Id => Config.Id;
    public override int IntId => (int)Id;
    /// <summary>
    /// Only the dungeon is open from the start; its stages still wait for the one before them.
    /// </summary>
    public override bool IsUnlocked => true;
    public ECurrencyId Ingot1 => Config.Ingot1;

    /// <summary>None in a dungeon with one kind.</summary>
    public ECurrencyId Ingot2 => Config.Ingot2;
}

public sealed class CDungeonStage(
    CStageConfig config, IReward.Factory rewardFactory, CDungeonStage? previousStage, CAnalytics analytics, CPlayer player)
    : CFixedStage(config, rewardFactory, previousStage, analytics, player)
{
    public CItemDungeon ItemDungeon => (CItemDungeon)Dungeon;

    public override void Complete(int countStars, int timeSeconds)
    {
        var dungeons = ItemDungeon.ItemDungeons.Dungeons;
        // Has to come before UpdateStarsCount, which changes the sum that the index is taken from.
        // A locked stage is ignored by the base method, so the index then stays the same and
        // nothing is reported.
        var before = dungeons.GetLastAvailableRewardIndex();
        base.Complete(countStars, timeSeconds);
        dungeons.UpdateStarsCount();

        var after = dungeons.GetLastAvailableRewardIndex();
        if (after > before)
            Analytics!.StarsRewardAvailable(EGameMode.ItemDungeons, ECampaignDifficultyId.None, dungeons.RewardStars[after].CountStars);
    }

    /// <summary>
    /// Called by the base Complete at a first victory, and only if the stage has first-time
    /// rewards.
    /// </summary>
    public override void SendAvailableProgressRewardToAnalytics() =>
        Analytics!.ProgressRewardAvailable(EGameMode.ItemDungeons, ItemDungeon.Id, ECampaignDifficultyId.None, ECampaignChapterId.None, Index);
}
