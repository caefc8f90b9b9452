namespace Client;

/// <summary>A time without adverts.</summary>
public sealed class CNoAdsReward(ServerData.CNoAdsReward config) : IReward
{
    private const int SecondsPerDay = 86400;

    public int DurationInSecs => config.DurationInSecs;

    /// <summary>Whole days.</summary>
    public int GetDurationDays() => DurationInSecs / SecondsPerDay;

    public void Claim(CPlayer player, CAnalytics.ECurrencyChangedSource claimLocation, Action? onComplete)
    {
        player.NoAdsManager.AddNoAdsTime(DurationInSecs);
        onComplete?.Invoke();
    }
}
