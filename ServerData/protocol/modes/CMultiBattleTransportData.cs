/*
 * Remembers the settings of the last multi-battle together with where it was fought. The first
 * four values match those of CBaseMultiBattleSettingsTransportData; the rest name a place in the
 * campaign and one in the item dungeons.
 */
namespace ServerData;

/// <summary>How the player last ran several fights in a row.</summary>
public sealed class CMultiBattleTransportData(
    int countFights, bool useCrystalsToAutoRefillEnergy, bool stopMultiBattleWhenYouLoseFight,
    bool stopMultiBattleWhenAllHeroesReachMaxLevel, ECampaignDifficultyId lastPlayedCampaignDifficulty,
    ECampaignChapterId lastPlayedCampaignChapterId, EItemDungeonId lastPlayedItemDungeonId,
    int lastPlayedCampaignStageIndex, int lastPlayedItemDungeonStageIndex)
{
    public int CountFights { get; private set; } = countFights;
    public bool UseCrystalsToAutoRefillEnergy { get; private set; } = useCrystalsToAutoRefillEnergy;
    public bool StopMultiBattleWhenYouLoseFight { get; private set; } = stopMultiBattleWhenYouLoseFight;
    public bool StopMultiBattleWhenAllHeroesReachMaxLevel { get; private set; } = stopMultiBattleWhenAllHeroesReachMaxLevel;
    public ECampaignDifficultyId LastPlayedCampaignDifficulty { get; private set; } = lastPlayedCampaignDifficulty;
    /// <summary>
    /// Stands before the chapter here but after it in the constructor, so do not read the argument
    /// order off the properties.
    /// </summary>
    public EItemDungeonId LastPlayedItemDungeonId { get; private set; } = lastPlayedItemDungeonId;
    public ECampaignChapterId LastPlayedCampaignChapterId { get; private set; } = lastPlayedCampaignChapterId;
    /// <summary>
    /// Goes with the campaign difficulty and chapter, while the next index goes with the item
    /// dungeon; both are ints and can be swapped without a compile error.
    /// </summary>
    public int LastPlayedCampaignStageIndex { get; private set; } = lastPlayedCampaignStageIndex;
    public int LastPlayedItemDungeonStageIndex { get; private set; } = lastPlayedItemDungeonStageIndex;
}
