using ServerData;

namespace Server;

/// <summary>
/// The game reports what each video has earned. Whoever sees no adverts never sends it, so videos are counted where they pay.
/// </summary>
internal sealed class CountVideo : PlayerHandler<CRewardedVideoRevenueRequest>
{
    protected override CHitResponseBase Answer(CRewardedVideoRevenueRequest request, Player player) => new CRewardedVideoRevenueResponse();
}
