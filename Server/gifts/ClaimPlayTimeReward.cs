/*
 * Claims the play time reward at the requested index, where every claim type except Default counts
 * as paid by video. The mission's record is made after the claim.
 */
using ServerData;

namespace Server;

internal sealed class ClaimPlayTimeReward : PlayerHandler<CClaimPlayTimeRewardHitRequest>
{
    protected override CHitResponseBase Answer(CClaimPlayTimeRewardHitRequest request, Player player)
    {
        var gain = player.PlayTime.Claim(request.RewardIndex, byVideo: request.ClaimType != EPlayTimeRewardClaimType.Default);
        return new CClaimPlayTimeRewardHitResponse(gain.Currency, player.Mission.ToRecord());
    }
}
