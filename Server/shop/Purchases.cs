using ServerData;
using static ServerData.EPlayerPackId;
using static ServerData.EShopOfferId;

namespace Server;

/// <summary>What the player has bought for money. Such a purchase is paid, then booked, and some wait to be claimed.</summary>
public sealed class Purchases(Player player) : PlayerPart(player)
{
    /// <summary>Paid, and not booked yet.</summary>
    public List<CTestPayment> Open { get; } = [];

    /// <summary>Booked, and not handed out yet.</summary>
    public List<EShopOfferId> Unclaimed { get; } = [];

    /// <summary>When each pack was bought last.</summary>
    public Dictionary<EPlayerPackId, long> PackTimes { get; } = [];

    public bool HasBoughtAnything { get; private set; }

    /// <summary>Refuses what is not on sale for this player now.</summary>
    public CTestPayment Pay(string productId, EShopOfferId id)
    {
        Refusal.Unless(CGameValuesConfig.ShopOffers.ShopOffers.TryGetValue(id, out var offer));
        Refusal.Unless(offer.Price is CRealMoneyPrice price && productId == GetStoreId(price));
        Refusal.Unless(Player.Level >= offer.UnlockOnPlayerLevel && IsOnSale(offer));
        var payment = new CTestPayment(Guid.NewGuid().ToString("N"), productId, id);
        Open.Add(payment);
        return payment;
    }

    /// <summary>Closes a payment. What was bought goes to the player at once, or waits to be claimed.</summary>
    public void Book(string paymentId, bool isReceived)
    {
        var payment = Open.Find(payment => payment.Id == paymentId);
        Refusal.Unless(payment != null && !IsForEndedPass(payment));
        Open.Remove(payment);
        HasBoughtAnything = true;
        if (PackOf(payment.Offer) is not EPlayerPackId.None and var pack)
            PackTimes[pack] = Player.Now.Seconds;
        if (isReceived)
            Player.Receive(RewardOf(payment.Offer));
        else
            Unclaimed.Add(payment.Offer);
    }

    /// <summary>A pass has nothing to claim: one that was paid just before the game ended is simply open the next time that its track runs.</summary>
    public void OpenPaidPasses()
    {
        foreach (var payment in Open.Where(payment => RewardOf(payment.Offer) is CPassPremiumReward && !IsForEndedPass(payment)).ToArray())
            Book(payment.Id, isReceived: true);
    }

    public void MendTimes()
    {
        foreach (var (pack, time) in PackTimes)
            PackTimes[pack] = Math.Min(time, Player.Now.Seconds);
    }

    public EShopOfferId[] Claim()
    {
        Refusal.Unless(Unclaimed.Count > 0);
        EShopOfferId[] claimed = [.. Unclaimed];
        Unclaimed.Clear();
        foreach (var offer in claimed)
            Player.Receive(RewardOf(offer));
        return claimed;
    }

    public CPlayerPurchasesTransportData ToRecord() => new(
        [.. Unclaimed], PackTimes.ContainsKey(PromotionalWeeklyPack), HasBoughtAnything,
        [.. Shop.AllStarterPacks.Select(pack => new CPlayerStarterPackPurchasesInfoTransportData(pack, PackTimes.ContainsKey(pack)))]);

    private static IReward RewardOf(EShopOfferId offer) => CGameValuesConfig.ShopOffers.ShopOffers[offer].Reward;

    private static string GetStoreId(CRealMoneyPrice price) =>
        CGameValuesConfig.Products.GetProduct(CGameValuesConfig.ContextualPricingConfig.GetProduct(price.Price, Player.PriceTier)).StoreId;

    private static EPlayerPackId PackOf(EShopOfferId offer) => offer switch
    {
        SpecialShop_WeeklyPack => WeeklyPack,
        SpecialShop_MonthlyPack => MonthlyPack,
        SpecialShop_PromotionalWeeklyPack => PromotionalWeeklyPack,
        _ => CGameValuesConfig.ShopPacksConfig.GetStarterPackIdByVariant(offer),
    };

    private bool IsForEndedPass(CTestPayment payment) => RewardOf(payment.Offer) is CPassPremiumReward premium && Player.PassOf(premium.PassId).IsOver;

    /// <summary>A payment that is still open counts like a purchase: the player will get it.</summary>
    private bool IsOnSale(CShopOfferConfig offer)
    {
        var pack = PackOf(offer.Id);
        if (offer.Reward is CPassPremiumReward premium)
            return Player.PassOf(premium.PassId) is { HasAnyPremium: false, IsOver: false } && !Open.Exists(payment => RewardOf(payment.Offer) is CPassPremiumReward open && open.PassId == premium.PassId);
        if (pack == EPlayerPackId.None)
            return true;
        if (Open.Exists(payment => PackOf(payment.Offer) == pack))
            return false;

        return !PackTimes.TryGetValue(pack, out var time) || pack switch
        {
            WeeklyPack => time + CShopPacksConfig.WeeklyPackIntervalPurchasing < Player.Now.Ahead.Seconds,
            MonthlyPack => time + CShopPacksConfig.MonthlyPackIntervalPurchasing < Player.Now.Ahead.Seconds,
            _ => false,
        };
    }
}
