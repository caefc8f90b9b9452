using System.Collections;
using Engine;
using ServerData;

namespace Client;

// What the player asks of the services around the game, before they are there. Whoever brings one of these classes deletes it
// here. Nothing leaves the machine.

public class CNotificationsManager : Component
{
    public void RefreshDailyRewardNotification()
    {
    }
}

/// <summary>Which requests for a review are open.</summary>
public sealed class CReviewsState
{
    public void TrySetReviewRequest(int missionIndex)
    {
    }

    public void TrySetReviewRequest(EScrollRarity scrollRarity, EHeroRarity heroRarity)
    {
    }

    public void TrySetReviewRequest(EGameMode gameMode, ECampaignDifficultyId difficultyId, ECampaignChapterId chapterId, int stageIndex)
    {
    }
}

public sealed class CNotificationRequestManager
{
    public IEnumerator GameStart()
    {
        yield break;
    }

    public void SetSaviorNotification()
    {
    }

    public void StageCompleted(ECampaignDifficultyId difficultyId, ECampaignChapterId chapterId, int stageIndex)
    {
    }
}
