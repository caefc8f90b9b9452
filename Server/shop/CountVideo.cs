using ServerData;

namespace Server;

/// <summary>The game reports what each video has earned. Here it only tells that one was watched.</summary>
internal sealed class CountVideo : PlayerHandler<CRewardedVideoRevenueRequest>
{
    protected override CHitResponseBase Answer(CRewardedVideoRevenueRequest request, Player player)
    {
        player.Count(CDeeds.VideoWatched());
        return new CRewardedVideoRevenueResponse();
    }
}
