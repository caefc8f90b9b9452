using Engine;
using ServerData;
using static Client.CAnalytics;

namespace Client;

/// <summary>Deals with the trader: what is on offer, buying it, and asking for other goods.</summary>
public sealed class CTraderDeals(CPlayer player, CServerHits serverHits, CPlayTimeCounter playTimeCounter, IReward.Factory rewardFactory, CAnalytics analytics)
{
    private readonly CServerWaitingScreenToken serverWaitingScreenToken = new();

    private static CTraderOffersConfig Rules => CGameValuesConfig.TraderOffersConfig;
    private CPlayerTraderOffers Trader => player.TraderOffers;
    private long PlayTime => playTimeCounter.GetTotalPlayTimeSeconds();

    /// <summary>What the trader has now, place by place.</summary>
    public CTraderOfferConfig[] GetOffers() =>
        Rules.GetShownOffers(Trader.GeneratedPlayerLevel, Trader.GenerationSeed, Trader.SpecialOffersId);

    /// <inheritdoc cref="CTraderOffersConfig.IsMystery"/>
    public bool IsMystery(int index) => CTraderOffersConfig.IsMystery(index, Trader.SpecialOffersId);

    public bool IsBought(int index) => Trader.BuyOffersStatus?[index] == true;

    /// <summary>What the player gets, or has got. The first surprises are fixed.</summary>
    public IReward GetReward(int index, CTraderOfferConfig offer) => rewardFactory.Create(FindGoods(index, offer));

    /// <summary>Hands out what has been paid for, and tells the server.</summary>
    /// <param name="from">Where the goods fly away from; they don't without.</param>
    public void Buy(int index, CTraderOfferConfig offer, Transform? from = null, Action? onClaimed = null)
    {
        var (goods, isMystery) = (FindGoods(index, offer), IsMystery(index));
        Trader.BuyItem(index, isMystery);
        player.Count(CDeeds.TraderOfferBought(goods));
        if (!isMystery && offer.Price is ServerData.CCurrencyPrice price)
            player.Count(CDeeds.SpentAtTrader(price.Currency.Value));
        var reward = rewardFactory.Create(goods);
        (reward as CCurrencyReward)?.SetVfxStartPosition(from);
        reward.Claim(player, ECurrencyChangedSource.Trader, onClaimed);

        var offers = GetOffers();
        serverHits.Hit<CTraderBuyOfferHitRequest, CTraderBuyOfferHitResponse>(new CTraderBuyOfferHitRequest(new CTraderBuyOfferHitRecord(index), PlayTime))
            .SuccessCallback(answer =>
            {
                player.ReportMission(answer.CanSendCompleteProgressionQuestToAnalytics);
                // Purchases that went together have one answer.
                foreach (var place in answer.PurchasedOffers)
                    analytics.TraderBuyOffer(offers[place]);
            })
            .Go();
    }

    /// <summary>Pays gold for other goods. False if the player has too little.</summary>
    public bool TryRefreshForGold(Transform? costsFrom = null, Action? onDone = null)
    {
        if (!player.PlayerCurrencies.TryToSpendCurrency(Rules.CurrencyRefreshCost, costsFrom, null, ECurrencyChangedSource.Trader))
            return false;

        player.Count(CDeeds.TraderRefreshed(Rules.CurrencyRefreshCost));
        Refresh(ETraderRefreshOffersMode.ByCurrency, onDone);
        return true;
    }

    /// <summary>The player has seen a video, or need not.</summary>
    public void RefreshForVideo(Action? onDone = null)
    {
        Trader.SetVideoRewardAsComplete();
        Refresh(player.NoAdsManager.IsActive ? ETraderRefreshOffersMode.ByNoAdsVideoReward : ETraderRefreshOffersMode.ByVideoReward, onDone);
    }

    /// <summary>Other goods come once an hour. False before that.</summary>
    public bool TryRefreshByTime(Action? onDone = null)
    {
        if (!Trader.CanGenerateOffersByTime())
            return false;

        Refresh(ETraderRefreshOffersMode.ByTime, onDone);
        return true;
    }

    /// <summary>The day's gold for a video that has been seen.</summary>
    public void ClaimVideoGold(Transform? from = null)
    {
        player.PlayerCurrencies.SpendDailyAd(ERewardedVideoPlacement.TraderDailyVideoReward);
        var reward = (CCurrencyReward)rewardFactory.Create(Rules.VideoRewardCurrency);
        reward.SetVfxStartPosition(from);
        reward.Claim(player, ECurrencyChangedSource.Trader, null);
        serverHits.Hit<CClaimDailyRewardedVideoCurrencyInTraderRequest, CClaimDailyRewardedVideoCurrencyInTraderResponse>(
            new CClaimDailyRewardedVideoCurrencyInTraderRequest(PlayTime)).Go();
    }

    private ServerData.IReward FindGoods(int index, CTraderOfferConfig offer)
    {
        // One that is bought keeps its number.
        int? countMysteries = !IsMystery(index) ? null
            : !IsBought(index) ? Trader.CountPurchasedMysteryOffers
            : Trader.PurchasedMysteryFirstTimeViewIndexOffers.IndexOf(index) is >= 0 and var at ? at + Trader.StartCountPurchasedGeneratedMysteryOffersIndex
            : null;
        return Rules.GetGoods(offer, countMysteries);
    }

    private void Refresh(ETraderRefreshOffersMode mode, Action? onDone) =>
        serverHits.Hit<CTraderRefreshOffersHitRequest, CTraderRefreshOffersHitResponse>(new CTraderRefreshOffersHitRequest(mode, PlayTime), serverWaitingScreenToken)
            .SuccessCallback(answer =>
            {
                Trader.Setup(answer.GenerationSeed, answer.GenerationTimestampSeconds, answer.SpecialOffersId);
                if (mode is ETraderRefreshOffersMode.ByTime or ETraderRefreshOffersMode.ByCurrency)
                    Trader.SetNewStatusCanGenerateOffersByVideoReward(true);
                player.PlayerCurrencies.RefreshMysteryOfferAds();
                analytics.TraderRefreshOffers(mode);
                onDone?.Invoke();
            })
            .Go();
}
