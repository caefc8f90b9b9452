using Engine;
using ServerData;
using static Client.CAnalytics;

namespace Client;

/// <summary>Hands out the gifts of the day: those for the time played, and those along the treasure map.</summary>
public sealed class CGiftClaimer(CPlayer player, CServerHits serverHits, CPlayTimeCounter playTimeCounter, CAnalytics analytics)
{
    private long PlayTime => playTimeCounter.GetTotalPlayTimeSeconds();

    /// <param name="byVideo">The player has seen a video, or need not, and gets the same once more.</param>
    /// <param name="from">Where the gift flies away from.</param>
    /// <returns>False if there is nothing to take.</returns>
    public bool TryClaimPlayTimeReward(int index, bool byVideo, Transform? from = null)
    {
        var rewards = player.PlayTimeRewards;
        var gift = rewards.GetReward(index);
        if (!gift.IsComplete || gift.Reward.IsClaimed != byVideo || !gift.IsAvailableVideoReward)
            return false;

        var isMissionCompleted = false;
        if (byVideo)
            gift.SetClaimedVideoReward();
        else
            player.Count(CDeeds.PlayTimeRewardClaimed());
        gift.Reward.Claim(player, ECurrencyChangedSource.PlayTimeReward, from, null);
        analytics.PlayTimeRewardClaimed(index, byVideo);
        if (!byVideo && rewards.IsAllRewardsClaimed())
            isMissionCompleted = player.Count(CDeeds.AllPlayTimeRewardsClaimed());

        var how = !byVideo ? EPlayTimeRewardClaimType.Default
            : player.NoAdsManager.IsActive ? EPlayTimeRewardClaimType.NoAdsVideoReward
            : EPlayTimeRewardClaimType.VideoReward;
        serverHits.Hit<CClaimPlayTimeRewardHitRequest, CClaimPlayTimeRewardHitResponse>(new CClaimPlayTimeRewardHitRequest(index, how, PlayTime))
            .SuccessCallback(_ => player.ReportMission(isMissionCompleted))
            .Go();
        return true;
    }

    /// <summary>Gives the next thing on the treasure map, which has been paid for.</summary>
    public void ClaimFromTreasureMap(IReward reward)
    {
        var map = player.TreasureMap;
        var (index, isNoAdsActive) = (map.CurrentOfferIndex, player.NoAdsManager.IsActive);
        var isForVideo = map.GetOffers()[index].Price is ServerData.CRewardedVideoPrice;
        var isMissionCompleted = map.IsAtLastOffer && player.Count(CDeeds.TreasureJourneyFinished());
        reward.Claim(player, ECurrencyChangedSource.TreasureMap, null);
        serverHits.Hit<CTreasureMapHitRequest, CTreasureMapHitResponse>(new CTreasureMapHitRequest(index, isNoAdsActive, PlayTime))
            .SuccessCallback(_ =>
            {
                player.ReportMission(isMissionCompleted);
                analytics.ClaimTreasureMap(index, isForVideo, isNoAdsActive);
            })
            .Go();
        map.ClaimCurrentReward();
    }
}
