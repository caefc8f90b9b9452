/*
 * Lets the trader take the price of a video and pay its gold; the answer itself carries no
 * amounts.
 */
using ServerData;

namespace Server;

internal sealed class WatchForGold : PlayerHandler<CClaimDailyRewardedVideoCurrencyInTraderRequest>
{
    protected override CHitResponseBase Answer(CClaimDailyRewardedVideoCurrencyInTraderRequest request, Player player)
    {
        player.Trader.WatchForGold();
        return new CClaimDailyRewardedVideoCurrencyInTraderResponse();
    }
}
