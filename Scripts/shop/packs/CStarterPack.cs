using ServerData;

namespace Client;

/// <summary>A pack that is offered once, for a while, when the player has reached its level.</summary>
public class CStarterPack(
    EPlayerPackId id, int variantIndex, int unlockLevel, CPlayer player, CShopPacksManager shopPacksManager, CQrPurchasing purchasing, IReward.Factory rewardFactory)
{
    private readonly ServerData.CShopOfferConfig offerConfig = FindOffer(id, variantIndex);
    private IReward? reward;

    public EPlayerPackId Id => id;
    public int UnlockLevel => unlockLevel;
    public EShopOfferId OfferId => offerConfig.Id;
    public IReward Reward => reward ??= rewardFactory.Create(offerConfig.Reward);

    /// <summary>Before this time, in unix seconds, it does not open by itself.</summary>
    public long PopupAvailableTime { get; private set; }

    /// <summary>In unix seconds; 0 while it is not on offer.</summary>
    public long UnlockFirstTimeInSeconds { get; private set; }

    public long FinishPackTimeInSeconds { get; private set; }

    /// <summary>The player is to see it.</summary>
    public bool IsActive => CanPurchase() && IsEnoughTimeForPurchasing();

    protected CPlayer Player => player;

    public void SetUnlockTime(long seconds)
    {
        UnlockFirstTimeInSeconds = seconds;
        FinishPackTimeInSeconds = seconds + CGameValuesConfig.ShopPacksConfig.GetStarterPackVariantOffer(id)!.AvailableDelayPackPurchasingInSeconds;
    }

    public bool IsEnoughTimeForPurchasing() => FinishPackTimeInSeconds > CTime.UnixTimestamp();

    public virtual bool CanPurchase() =>
        purchasing.IsInitialized && UnlockFirstTimeInSeconds != 0 && player.LevelProgress.Level >= unlockLevel
        && shopPacksManager.GetActiveStarterPacks().Contains(id) && !player.PlayerPurchases.IsPurchasedStarterPack(id);

    public void RefreshAutoOpenMenuTime() => PopupAvailableTime = CTime.UnixTimestamp() + CShopPacksManager.AutoOpenMenuDelay;

    /// <summary>The index is set from afar and may be anything.</summary>
    private static ServerData.CShopOfferConfig FindOffer(EPlayerPackId id, int variantIndex)
    {
        var variants = CGameValuesConfig.ShopPacksConfig.GetStarterPackVariantOffer(id)!;
        var offer = variants.GetVariant(variantIndex);
        return CGameValuesConfig.ShopOffers.ShopOffers[offer != EShopOfferId.None ? offer : variants.GetVariant(0)];
    }
}

/// <summary>Only for those who have never bought anything.</summary>
public sealed class CStarterPackAdvanced(
    EPlayerPackId id, int variantIndex, int unlockLevel, CPlayer player, CShopPacksManager shopPacksManager, CQrPurchasing purchasing, IReward.Factory rewardFactory)
    : CStarterPack(id, variantIndex, unlockLevel, player, shopPacksManager, purchasing, rewardFactory)
{
    public override bool CanPurchase() => !Player.PlayerPurchases.HasPurchasedAnyProduct && base.CanPurchase();
}
