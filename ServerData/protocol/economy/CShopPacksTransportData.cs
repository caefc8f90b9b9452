/*
 * Joins one unlock record per starter pack with two purchase times, one for the weekly and one for
 * the monthly pack. It only stores them and decides nothing about expiry.
 */
namespace ServerData;

/// <summary>When packs were offered and bought, in unix seconds.</summary>
public sealed class CShopPacksTransportData(
    CStarterPackTransportData[] starterPacks, long purchasedWeeklyPackTimeInSeconds,
    long purchasedMonthlyPackTimeInSeconds)
{
    public CStarterPackTransportData[] StarterPacks { get; private set; } = starterPacks;
    public long PurchasedWeeklyPackTimeInSeconds { get; private set; } = purchasedWeeklyPackTimeInSeconds;
    public long PurchasedMonthlyPackTimeInSeconds { get; private set; } = purchasedMonthlyPackTimeInSeconds;
}
