using ServerData;

namespace Server;

/// <summary>What the trader offers to the player. Both sides draw the same offers from the seed.</summary>
public sealed class Trader(Player player) : PlayerPart(player)
{
    /// <summary>0 before the player has met the trader.</summary>
    public long GenerationTime { get; private set; }

    public int Seed { get; private set; }
    public int PlayerLevel { get; private set; }
    public ETraderSpecialOffersId SpecialOffers { get; private set; }

    /// <summary>One for each offer.</summary>
    public bool[] AreSold { get; private set; } = new bool[Rules.MaxOffersCount];

    /// <summary>After new offers for nothing or for gold, a video brings the next ones once.</summary>
    public bool CanRefreshByVideo { get; private set; } = true;

    /// <summary>The offers are new since the player last looked.</summary>
    public bool IsNew { get; private set; }

    /// <summary>How many of the good rewards that hide behind the first mystery offers have been bought, ever and before these offers.</summary>
    public int CountMysteries { get; private set; }
    public int CountEarlierMysteries { get; private set; }

    private static CTraderOffersConfig Rules => CGameValuesConfig.TraderOffersConfig;

    private bool IsRefreshFree => Player.Now.Ahead.Seconds >= GenerationTime + CTraderOffersConfig.OffersRegenerationTimePeriodSeconds;

    public void MendTime() => GenerationTime = Math.Min(GenerationTime, Player.Now.Seconds);

    /// <summary>New offers come by themselves while the player is away.</summary>
    public void RefreshWhileAway()
    {
        if (Player.Level < CPlayerLevelConfig.TraderUnlockedPlayerLevel || !IsRefreshFree)
            return;
        Draw();
        IsNew = CanRefreshByVideo = true;
    }

    public void Refresh(ETraderRefreshOffersMode mode)
    {
        switch (mode)
        {
            case ETraderRefreshOffersMode.ByTime:
                Refusal.Unless(IsRefreshFree);
                CanRefreshByVideo = true;
                break;
            case ETraderRefreshOffersMode.ByCurrency:
                Player.Wallet.Pay(Rules.CurrencyRefreshCost);
                Player.Count(CDeeds.TraderRefreshed(Rules.CurrencyRefreshCost));
                CanRefreshByVideo = true;
                break;
            case ETraderRefreshOffersMode.ByVideoReward or ETraderRefreshOffersMode.ByNoAdsVideoReward:
                Refusal.Unless(CanRefreshByVideo);
                CanRefreshByVideo = false;
                Player.Count(CDeeds.VideoWatched());
                break;
            default:
                throw new Refusal($"Offers cannot be refreshed by {mode}");
        }
        Draw();
    }

    public Gain Buy(int index)
    {
        var offers = Rules.GetShownOffers(PlayerLevel, Seed, SpecialOffers);
        Refusal.Unless(index >= 0 && index < Math.Min(offers.Length, AreSold.Length) && !AreSold[index]);
        var offer = offers[index];
        var isMystery = CTraderOffersConfig.IsMystery(index, SpecialOffers);
        var reward = Rules.GetGoods(offer, isMystery ? CountMysteries : null);
        if (!isMystery)
            Player.Wallet.Pay(offer.Price);
        else if (CountMysteries < Rules.CountFirstTimeProfitableMysteryOffers)
            CountMysteries++;

        Refusal.Unless(reward is not CHeroReward || Player.Roster.HasRoomFor(1));
        AreSold[index] = true;
        if (isMystery)
            Player.Count(CDeeds.VideoWatched());
        Player.Count(CDeeds.TraderOfferBought(reward));
        if (!isMystery && offer.Price is CCurrencyPrice { Currency.Value: var paid })
            Player.Count(CDeeds.SpentAtTrader(paid));
        return Player.Receive(reward);
    }

    public Gain WatchForGold()
    {
        Player.Wallet.Pay(Rules.VideoRewardPrice);
        return Player.Receive(Rules.VideoRewardCurrency);
    }

    public CPlayerTraderOffersTransportData ToRecord()
    {
        var firstMysteries = CountMysteries > CountEarlierMysteries ? new[] { 0 } : [];
        var record = new CPlayerTraderOffersTransportData(
            Seed, PlayerLevel, CountMysteries, CountEarlierMysteries, AreSold, GenerationTime, CanRefreshByVideo, IsNew, SpecialOffers,
            firstMysteries);
        IsNew = false;
        return record;
    }

    /// <summary>The first three times the offers are the same for every player.</summary>
    private void Draw()
    {
        if (SpecialOffers != ETraderSpecialOffersId.None || GenerationTime == 0)
            SpecialOffers = SpecialOffers == ETraderSpecialOffersId.ThirdTimeRefreshOffers ? ETraderSpecialOffersId.None : SpecialOffers + 1;

        GenerationTime = Player.Now.Seconds;
        Seed = Seeds.New();
        PlayerLevel = Player.Level;
        CountEarlierMysteries = CountMysteries;
        AreSold = new bool[Rules.MaxOffersCount];
        Player.Wallet.Videos[ERewardedVideoPlacement.TraderMysteryOffer] = CTraderOffersConfig.CountMysteryOffersPerRefresh;
    }
}
