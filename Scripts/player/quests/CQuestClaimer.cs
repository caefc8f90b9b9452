using ServerData;
using VornEngine;

namespace Client;

/// <summary>Takes the rewards of quests. The player has them at once; claims that follow each other reach the server together.</summary>
public sealed class CQuestClaimer(CPlayer player, CServerHits serverHits, CPlayTimeCounter playTimeCounter, CAnalytics analytics)
{
    /// <summary>The server has accepted claims, and says whether there are other quests now: those of a finished week or month.</summary>
    public readonly CEvent<bool> OnAccepted = new();

    private readonly CServerWaitingScreenToken waitingScreenToken = new();

    /// <param name="rewards">Those of the quest, which may know where to fly from.</param>
    /// <param name="byVideo">Takes the same rewards a second time.</param>
    public bool TryClaim(CQuest quest, IReadOnlyList<IReward> rewards, bool byVideo = false)
    {
        if (byVideo ? !quest.CanClaimVideoRewards : !quest.CanClaimRewards)
            return false;

        if (byVideo)
            quest.ClaimVideoRewards();
        else
            quest.ClaimRewards();
        foreach (var reward in rewards)
            reward.Claim(player, CAnalytics.ECurrencyChangedSource.Quest, null);

        var record = new CClaimQuestRewardsHitRecord(quest.Type, quest.IntId, new SRewardedVideoInfo(byVideo, player.NoAdsManager.IsActive));
        serverHits.Hit<CQuestHitRequest, CQuestHitResponse>(new CQuestHitRequest(record, playTimeCounter.GetTotalPlayTimeSeconds()), AwaitsNewQuests ? waitingScreenToken : null)
            .SuccessCallback(Accept)
            .Go();
        return true;
    }

    private bool AwaitsNewQuests => IsFinished(player.Quests.WeeklyQuests) || IsFinished(player.Quests.MonthlyQuests);

    private static bool IsFinished(CQuest[] quests) => quests.Length > 0 && Array.TrueForAll(quests, quest => quest.Claimed);

    /// <summary>Of claims that travel as one only the last one hears of it, so this looks at all of them.</summary>
    private void Accept(CQuestHitResponse response)
    {
        foreach (var record in response.Records)
        {
            if (Array.Find(player.Quests.ListOf(record.QuestType), quest => quest.IntId == record.QuestId) is { } quest)
                quest.ReportRewardClaimed(analytics, record.RewardedVideoInfo.UseRewardedVideo);
            if (!record.RewardedVideoInfo.UseRewardedVideo && DeedOf(record) is { } deed && player.Count(deed))
                player.ProgressionQuests.SendCompletedProgressionQuestToAnalytics();
        }

        var quests = response.PlayerQuestsTransportData;
        var areNew = quests.isWeeklyQuestsGenerated || quests.isMonthlyQuestsGenerated;
        player.Quests.SetupNewLists(quests);
        OnAccepted.Invoke(areNew);
    }

    private static CDeed? DeedOf(CClaimQuestRewardsHitRecord record) => (record.QuestType, record.QuestId) switch
    {
        (EQuestType.Daily, (int)EDailyQuestId.CompleteAllDailyQuests) => CDeeds.DayClaimed(),
        (EQuestType.Weekly, (int)EWeeklyQuestId.ClaimAllWeeklyRewards) => CDeeds.WeekClaimed(),
        _ => null,
    };
}
