using ServerData;

namespace Client;

/// <summary>A pack that the player can buy for money.</summary>
public abstract class CShopPack(EPlayerPackId id, EShopOfferId offerId, CAnalytics.ECurrencyChangedSource source, CQrPurchasing purchasing, IReward.Factory rewardFactory)
{
    /// <summary>A pack that the player has just seen does not open by itself for so many seconds.</summary>
    private const int AutoOpenMenuDelay = 300;

    private IReward? reward;

    public EPlayerPackId Id => id;
    public EShopOfferId OfferId => offerId;
    public CAnalytics.ECurrencyChangedSource AnalyticsCurrencySource => source;
    public IReward Reward => reward ??= rewardFactory.Create(CGameValuesConfig.ShopOffers.ShopOffers[offerId].Reward);

    /// <summary>Until when it is on offer, in unix seconds; 0 for a pack that stays.</summary>
    public long FinishPackTimeInSeconds { get; protected set; }

    /// <summary>Before this time, in unix seconds, it does not open by itself.</summary>
    public long PopupAvailableTime { get; private set; }

    public virtual bool CanPurchase() => purchasing.IsInitialized;

    public void RefreshAutoOpenMenuTime() => PopupAvailableTime = CTime.UnixTimestamp() + AutoOpenMenuDelay;
}

/// <summary>Can be bought once, and makes room for the weekly pack then.</summary>
public sealed class CPromotionalPack(CPlayer player, CQrPurchasing purchasing, IReward.Factory rewardFactory) : CShopPack(
    EPlayerPackId.PromotionalWeeklyPack, EShopOfferId.SpecialShop_PromotionalWeeklyPack, CAnalytics.ECurrencyChangedSource.PromotionalWeeklyPack, purchasing, rewardFactory)
{
    public override bool CanPurchase() => !player.PlayerPurchases.IsPromotionalWeeklyPackPurchased && base.CanPurchase();
}

/// <summary>Can be bought again and again, with a pause of so many seconds.</summary>
/// <param name="before">While this one can be bought, the pack cannot.</param>
public sealed class CRepeatedPack(
    EPlayerPackId id, EShopOfferId offerId, CAnalytics.ECurrencyChangedSource source, int pause, CShopPack? before, CQrPurchasing purchasing, IReward.Factory rewardFactory)
    : CShopPack(id, offerId, source, purchasing, rewardFactory)
{
    /// <summary>In unix seconds.</summary>
    public long PurchasedTimeInSeconds { get; set; }

    /// <summary>In seconds; negative once it can be bought again.</summary>
    public long RemainingTimeToPurchase => PurchasedTimeInSeconds + pause - CTime.UnixTimestamp();

    public override bool CanPurchase() => RemainingTimeToPurchase < 0 && before?.CanPurchase() != true && base.CanPurchase();
}
