using ServerData;

namespace Client;

// What the player asks of quests and missions, before they are there. Whoever brings one of these classes deletes it here.
// Nobody has a quest yet, so nothing is counted.

public class CPlayerQuests
{
    public CPlayerQuests(CPlayer player, CAnalytics analytics, IReward.Factory rewardFactory, CQrTranslation translation)
    {
    }

    public void SetupTransportData(CPlayerQuestsTransportData data)
    {
    }

    /// <param name="questId">Belongs to the enumeration of the type.</param>
    public void AddDoneTaskCount(EQuestType questType, int questId, int count)
    {
    }

    public IReadOnlyList<CWinStreakQuest> GetDailyWinStreakQuests() => [];
    public IReadOnlyList<CWinStreakQuest> GetWeeklyWinStreakQuests() => [];
    public IReadOnlyList<CWinStreakQuest> GetMonthlyWinStreakQuests() => [];
}

/// <summary>Asks for victories in a row.</summary>
public sealed class CWinStreakQuest(EQuestType questType, int intId, float arenaWinStreak)
{
    public EQuestType QuestType { get; } = questType;
    public int IntId { get; } = intId;

    /// <summary>The multiplier of the streak.</summary>
    public float GetArenaWinStreak() => arenaWinStreak;
}

public class CProgressionQuests
{
    public CProgressionQuests(CPlayer player, CAnalytics analytics, IReward.Factory rewardFactory, CQrTutorial tutorial, CQrFirebase firebase)
    {
    }

    public void SetupTransportData(CPlayerProgressionQuestsTransportData data)
    {
    }

    public void SendAvailableProgressionQuestToAnalytics()
    {
    }

    public void SendCompletedProgressionQuestToAnalytics()
    {
    }

    // Each of these counts for the current mission and tells whether that has completed it.
    public bool CheckCurrentHeroRankItemProgressionQuest(EItemType itemType) => false;
    public bool CheckCurrentLevelUpItemXTimesProgressionQuest(EItemType itemType, int count) => false;
    public bool CheckCurrentUpdateArenaDefenceProgressionQuest() => false;
    public bool CheckCurrentRefreshArenaEnemiesQuestsProgressionQuest() => false;
    public bool CheckCurrentCompletePlayArenaBattlesProgressionQuest() => false;
    public bool CheckCurrentCompleteMultiBattleProgressionQuest() => false;
    public bool CheckCurrentGetXStarsProgressionQuest(EGameMode gameMode, ECampaignDifficultyId difficultyId, int countNewStars) => false;
    public bool CheckCurrentCompleteDifficultyProgressionQuest(ECampaignDifficultyId difficultyId) => false;
    public bool CheckCurrentCampaignStageCompleteProgressionQuest(ECampaignDifficultyId difficultyId, ECampaignChapterId chapterId, int stageIndex) => false;
    public bool CheckCurrentCompleteCampaignStageOnMaxStarsProgressionQuest(ECampaignDifficultyId difficultyId, int stageIndex, int countStars) => false;
    public bool CheckCurrentItemDungeonsStageCompleteProgressionQuest(EItemDungeonId itemDungeonId, int stageIndex) => false;
    public bool CheckCurrentCompleteItemDungeonsStageOnMaxStarsProgressionQuest(EItemDungeonId itemDungeonId, int stageIndex, int countStars) => false;

    public bool CheckCurrentCompleteDungeonProgressionQuest(
        EGameMode gameMode, EItemDungeonId itemDungeonId, ECampaignChapterId chapterId, ECampaignDifficultyId difficultyId) => false;
}
