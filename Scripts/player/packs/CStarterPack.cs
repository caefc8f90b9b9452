using ServerData;

namespace Client;

/// <summary>A pack that is offered once, for a while, when the player has reached its level.</summary>
public class CStarterPack(
    EPlayerPackId id, int variantIndex, int unlockLevel, CPlayer player, CShopPacksManager shopPacksManager, CQrPurchasing purchasing, IReward.Factory rewardFactory)
    : CShopPack(id, FindOffer(id, variantIndex), CAnalytics.ECurrencyChangedSource.StarterPack, purchasing, rewardFactory)
{
    public int UnlockLevel => unlockLevel;

    /// <summary>In unix seconds; 0 while it is not on offer.</summary>
    public long UnlockFirstTimeInSeconds { get; private set; }

    /// <summary>The player is to see it.</summary>
    public bool IsActive => CanPurchase() && IsEnoughTimeForPurchasing();

    protected CPlayer Player => player;

    public void SetUnlockTime(long seconds)
    {
        UnlockFirstTimeInSeconds = seconds;
        FinishPackTimeInSeconds = seconds + CGameValuesConfig.ShopPacksConfig.GetStarterPackVariantOffer(Id)!.AvailableDelayPackPurchasingInSeconds;
    }

    public bool IsEnoughTimeForPurchasing() => FinishPackTimeInSeconds > CTime.UnixTimestamp();

    public override bool CanPurchase() =>
        base.CanPurchase() && UnlockFirstTimeInSeconds != 0 && player.LevelProgress.Level >= unlockLevel
        && shopPacksManager.GetActiveStarterPacks().Contains(Id) && !player.PlayerPurchases.IsPurchasedStarterPack(Id);

    /// <summary>The index is set from afar and may be anything.</summary>
    private static EShopOfferId FindOffer(EPlayerPackId id, int variantIndex)
    {
        var variants = CGameValuesConfig.ShopPacksConfig.GetStarterPackVariantOffer(id)!;
        var offer = variants.GetVariant(variantIndex);
        return offer != EShopOfferId.None ? offer : variants.GetVariant(0);
    }
}

/// <summary>Only for those who have never bought anything.</summary>
public sealed class CStarterPackAdvanced(
    EPlayerPackId id, int variantIndex, int unlockLevel, CPlayer player, CShopPacksManager shopPacksManager, CQrPurchasing purchasing, IReward.Factory rewardFactory)
    : CStarterPack(id, variantIndex, unlockLevel, player, shopPacksManager, purchasing, rewardFactory)
{
    public override bool CanPurchase() => !Player.PlayerPurchases.HasPurchasedAnyProduct && base.CanPurchase();
}
