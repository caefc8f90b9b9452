/*
 * Builds two shop items that differ only in their price and template. Show joins the config of the
 * existing gold offer with rules made here, wraps both in an offer and hands it to a copy of the
 * template. CSales stands behind each offer and pays out the reward.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>Offers of kinds that the shop knows and does not have today: one that is free once a day, and one for a video.</summary>
public sealed class CGalleryOffers : Component
{
    private Container container = null!;

    /// <summary>Templates.</summary>
    [Authored] private CShopItem free = null!;

    [Authored] private CShopItem video = null!;

    protected override void OnStart()
    {
        Show("freeOffer", free, new ServerData.CFreePrice(EFreePriceId.TreasureMap, 1));
        Show("videoOffer", video, new ServerData.CRewardedVideoPrice(ERewardedVideoPlacement.ShopGold, 3));
    }

    private void Show(string name, CShopItem template, ServerData.IPrice price)
    {
        const EShopOfferId Gold = EShopOfferId.CrystalShop_Gold;
        // Both offers promise 500 gold under the id of the gold offer, whose config must therefore
        // exist.
        var rules = new ServerData.CShopOfferConfig(Gold, new ServerData.CCurrencyReward(new SCurrency(ECurrencyId.Gold, 500)), price, 1, autoClaim: true);
        var offer = container.Make<CShopOffer>(container.Resolve<CShopOfferConfigManager>().GetConfig(Gold)!, rules, container.Make<CSales>());
        var item = container.Instantiate(template, Transform);
        item.Object.Name = name;
        item.Init(offer);
    }

    private void Ctor(Container container) => this.container = container;

    /// <summary>No server sells these.</summary>
    private sealed class CSales(CPlayer player, CServerHits serverHits, CPlayTimeCounter playTimeCounter) : CShopSales(player, serverHits, playTimeCounter)
    {
        /// <summary>
        /// Hides the parameter of the same name inside HandOut, so the parameter is only used for
        /// initialization and by the base.
        /// </summary>
        private readonly CPlayer player = player;

        /// <summary>
        /// Claims straight for the player, and onReceived travels on with the claim.
        /// </summary>
        public override void HandOut(EShopOfferId id, IReward reward, Action? onReceived = null) =>
            reward.Claim(player, CAnalytics.ECurrencyChangedSource.None, onReceived);
    }
}
