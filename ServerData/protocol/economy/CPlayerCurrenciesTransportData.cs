namespace ServerData;

/// <summary>The player's wallet with the counters that start anew each day.</summary>
public sealed class CPlayerCurrenciesTransportData(
    CPlayerCurrencyTransportData[] currencies, CDailyAdsTransportData[] dailyAds,
    CDailyFreePriceTransportData[] dailyFreePrices, long lastEnergyRefreshTimestamp, int randomIngotGeneratorSeed)
{
    public CPlayerCurrencyTransportData[] Currencies { get; private set; } = currencies;
    public CDailyAdsTransportData[] DailyAds { get; set; } = dailyAds;
    public CDailyFreePriceTransportData[] DailyFreePrices { get; set; } = dailyFreePrices;

    /// <summary>Energy grows from this moment on, in unix seconds.</summary>
    public long LastEnergyRefreshTimestamp { get; private set; } = lastEnergyRefreshTimestamp;

    public int RandomIngotGeneratorSeed { get; private set; } = randomIngotGeneratorSeed;
}
