using ServerData;

namespace Client;

/// <summary>Hands out what the player has paid for in the shop.</summary>
public class CShopSales(CPlayer player, CServerHits serverHits, CPlayTimeCounter playTimeCounter)
{
    /// <param name="reward">That of the offer. It knows where it flies from.</param>
    public virtual void HandOut(EShopOfferId id, IReward reward, Action? onReceived = null)
    {
        reward.Claim(player, CAnalytics.ECurrencyChangedSource.Shop, onReceived);

        // What was paid with money the server has booked already.
        var price = CGameValuesConfig.ShopOffers.ShopOffers[id].Price;
        if (price is ServerData.CRealMoneyPrice)
            return;

        player.Count(CDeeds.ShopOfferBought(id, (price as ServerData.CCurrencyPrice)?.Currency ?? default));
        serverHits.Hit<CBuyShopOfferHitRequest, CBuyShopOfferHitResponse>(
            new CBuyShopOfferHitRequest(new CBuyShopOfferHitRecord(id), playTimeCounter.GetTotalPlayTimeSeconds())).Go();
    }
}
