/*
 * Claims the next daily reward and answers with what it brought; DailyRewards.Claim checks the day
 * and the opening stage.
 */
using ServerData;

namespace Server;

internal sealed class ClaimDailyReward : PlayerHandler<CClaimDailyRewardHitRequest>
{
    protected override CHitResponseBase Answer(CClaimDailyRewardHitRequest request, Player player)
    {
        var gain = player.DailyRewards.Claim();
        return new CClaimDailyRewardHitResponse(gain.Currency, gain.Hero);
    }
}
