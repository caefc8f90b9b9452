/*
 * Builds the item dungeons from the game values in the constructor, then lays the player's saved
 * progress over them in SetupTransportData. CStages.Build makes each dungeon's stages in order, so
 * that a stage can be given the one before it. The last played id and index live in the base
 * class, and the two getters turn them into objects through Dungeons.
 */
using ServerData;

namespace Client;

/// <summary>The player's way through the dungeons in which equipment grows. All of them open at the same level.</summary>
public sealed class CItemDungeons : CPlayerGameMode<EItemDungeonId>
{
    private readonly CPlayer player;

    public CItemDungeons(CPlayer player, CAnalytics analytics, IReward.Factory rewardFactory)
    {
        this.player = player;
        var config = CGameValuesConfig.ItemDungeons.Dungeons;
        var dungeons = new CItemDungeon[config.Count];
        for (var i = 0; i < dungeons.Length; i++)
        {
            var stages = CStages.Build(config.Get(i), (CDungeonStage? previous, CStageConfig stage) => new CDungeonStage(stage, rewardFactory, previous, analytics, player));
            dungeons[i] = new CItemDungeon(this, config.Get(i), stages);
        }
        Dungeons = new CDungeons<EItemDungeonId, CItemDungeon>(dungeons, CStages.BuildRewardStars(config.StarsRewards, rewardFactory));
        Dungeons.UpdateStarsCount();
    }

    public bool IsUnlocked => player.LevelProgress.IsItemDungeonsUnlocked;
    public CDungeons<EItemDungeonId, CItemDungeon> Dungeons { get; }

    /// <summary>Everything that the player can claim in the dungeons.</summary>
    public int GetCountAvailableRewards() =>
        Dungeons.GetCountAvailableRewards() + Dungeons.Dungeons.TakeWhile(dungeon => dungeon.IsUnlocked).Sum(dungeon => dungeon.GetCountAvailableRewards());

    public override CDungeonStage GetLastPlayedStage() => GetLastPlayedDungeon().Stages[LastPlayedStageIndex];

    public override CItemDungeon GetLastPlayedDungeon() => Dungeons.Get(LastPlayedDungeonId);

    public void SetupTransportData(CItemDungeonsTransportData data)
    {
        // A player who has not fought here yet has None, which becomes Dungeon1 so that
        // GetLastPlayedDungeon has a real id to look up. The stage index is kept as it comes.
        SetLastPlayedStage(data.LastPlayedItemDungeonId == EItemDungeonId.None ? EItemDungeonId.Dungeon1 : data.LastPlayedItemDungeonId, data.LastPlayerStageIndex);
        SetupMultiBattle(data.MultiBattleData, player);
        SetGameValues(data.UseAutoplay, data.SpeedIndex);
        SetMultiBattleValues(data.MultiBattleSpeedIndex);
        Dungeons.SetupTransportData(data.ItemDungeons, data.StarsRewards);
        // Counted again because the count from the constructor was made before this progress
        // arrived.
        Dungeons.UpdateStarsCount();
    }
}
