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
}
