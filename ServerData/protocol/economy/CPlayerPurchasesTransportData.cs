/*
 * Gathers what the player's purchases leave behind: offers still to be taken, two flags and one
 * entry per starter pack. The arrays are kept by reference, not copied, so a later change to the
 * caller's array shows here too.
 */
namespace ServerData;

/// <summary>What the player has bought for money.</summary>
public sealed class CPlayerPurchasesTransportData(
    EShopOfferId[] unclaimedPurchases, bool isPromotionalWeeklyPackPurchased, bool hasPurchasedAnyProduct,
    CPlayerStarterPackPurchasesInfoTransportData[] starterPackPurchasesInfo)
{
    /// <summary>Paid, but not yet taken.</summary>
    public EShopOfferId[] UnclaimedPurchases { get; private set; } = unclaimedPurchases;

    public bool IsPromotionalWeeklyPackPurchased { get; private set; } = isPromotionalWeeklyPackPurchased;
    public bool HasPurchasedAnyProduct { get; private set; } = hasPurchasedAnyProduct;
    public CPlayerStarterPackPurchasesInfoTransportData[] StarterPackPurchasesInfo { get; private set; } = starterPackPurchasesInfo;
}
