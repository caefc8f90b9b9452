namespace ServerData;

/// <summary>Progress in the item dungeons, and the settings of their last fight.</summary>
public sealed class CItemDungeonsTransportData(
    bool useAutoPlayer, int speedIndex, CDungeonTransportData[] itemDungeons, CRewardTransportData[] starsRewards,
    EItemDungeonId lastPlayedItemDungeonId, int lastPlayerStageIndex, CMultiBattleTransportData? multiBattleData,
    int multiBattleSpeedIndex)
{
    public CDungeonTransportData[] ItemDungeons { get; private set; } = itemDungeons;

    /// <summary>One per tier, in tier order.</summary>
    public CRewardTransportData[] StarsRewards { get; private set; } = starsRewards;

    public EItemDungeonId LastPlayedItemDungeonId { get; private set; } = lastPlayedItemDungeonId;

    /// <summary>Null before the first multi-battle.</summary>
    public CMultiBattleTransportData? MultiBattleData { get; private set; } = multiBattleData;

    public int LastPlayerStageIndex { get; private set; } = lastPlayerStageIndex;
    public bool UseAutoplay { get; private set; } = useAutoPlayer;
    public int SpeedIndex { get; private set; } = speedIndex;
    public int MultiBattleSpeedIndex { get; private set; } = multiBattleSpeedIndex;

    /// <summary>By position, not by id.</summary>
    public CDungeonTransportData GetItemDungeon(int index) => ItemDungeons[index];
}
