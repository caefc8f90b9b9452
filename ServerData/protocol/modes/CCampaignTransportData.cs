/*
 * Holds campaign progress as an array of difficulties with their chapters, beside the last played
 * place and the fight settings. A stage is reached through GetDifficulty, then GetChapter, then
 * GetStage. The first two search by id and give null when nothing matches, so check both results
 * before the next step.
 */
namespace ServerData;

/// <summary>Progress in the campaign, and the settings of its last fight.</summary>
public sealed class CCampaignTransportData(
    bool useAutoplay, int speedIndex, CCampaignDifficultyTransportData[] difficulties,
    ECampaignDifficultyId lastPlayedDifficultyId, ECampaignChapterId lastPlayedChapterId, int lastPlayedStageIndex,
    CMultiBattleTransportData? multiBattleData, int multiBattleSpeedIndex)
{
    /// <summary>
    /// GetDifficulty searches this by id, so the order does not matter to it; of two entries with
    /// the same id it finds the first.
    /// </summary>
    public CCampaignDifficultyTransportData[] Difficulties { get; private set; } = difficulties;
    public ECampaignDifficultyId LastPlayedDifficultyId { get; private set; } = lastPlayedDifficultyId;
    public ECampaignChapterId LastPlayedChapterId { get; private set; } = lastPlayedChapterId;

    /// <summary>Null before the first multi-battle.</summary>
    public CMultiBattleTransportData? MultiBattleData { get; private set; } = multiBattleData;

    public int LastPlayedStageIndex { get; private set; } = lastPlayedStageIndex;
    public bool UseAutoplay { get; private set; } = useAutoplay;
    public int SpeedIndex { get; private set; } = speedIndex;
    public int MultiBattleSpeedIndex { get; private set; } = multiBattleSpeedIndex;

    /// <summary>Null for a difficulty without progress.</summary>
    public CCampaignDifficultyTransportData? GetDifficulty(ECampaignDifficultyId difficultyId) =>
        Array.Find(Difficulties, difficulty => difficulty.Id == difficultyId);
}
