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
