using ServerData;

namespace Client;

/// <summary>Takes the rewards of hero pass quests. The player has them at once; claims that follow each other reach the server together.</summary>
public sealed class CHeroPassQuestClaimer(CPlayer player, CServerHits serverHits, CPlayTimeCounter playTimeCounter, CAnalytics analytics)
{
    /// <param name="rewards">Those of the quest, which may know where to fly from.</param>
    public bool TryClaim(CBaseHeroPassQuest quest, IReadOnlyList<IReward> rewards)
    {
        if (!player.BattlePass.HeroPassQuests.CanClaim(quest))
            return false;

        quest.ClaimRewards();
        foreach (var reward in rewards)
            reward.Claim(player, CAnalytics.ECurrencyChangedSource.HeroPassQuests, null);

        var isAboutAllOthers = quest.Id == EHeroPassQuestId.CompleteAllQuests;
        var isMissionComplete = isAboutAllOthers
            && player.ProgressionQuests.CurrentProgressionQuest is { Type: EProgressionQuestType.CompleteAllHeroPassQuests, IsComplete: true };
        var record = new CClaimHeroPassQuestRewardsRecord(quest.Id, quest.GetId());
        serverHits.Hit<CClaimHeroPassQuestRewardsRequest, CClaimHeroPassQuestRewardsResponse>(
                new CClaimHeroPassQuestRewardsRequest(record, playTimeCounter.GetTotalPlayTimeSeconds()))
            .SuccessCallback(response =>
            {
                player.ReportMission(isMissionComplete);
                response.Records.ForEach(accepted => analytics.HeroPassQuestRewardsClaimed(accepted.EnumId));
            })
            .Go();
        if (isAboutAllOthers)
            serverHits.TryExecuteMultiHit();
        return true;
    }
}
