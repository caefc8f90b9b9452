/*
 * Hands a number of seconds without adverts to the player's manager; the day count is an integer
 * division, so a day and a half reads as 1.
 */
using ServerData;

namespace Client;

/// <summary>A time without adverts.</summary>
public sealed class CNoAdsReward(ServerData.CNoAdsReward config) : IReward
{
    public int DurationInSecs => config.DurationInSecs;

    /// <summary>Whole days.</summary>
    public int GetDurationDays() => DurationInSecs / CTime.SecondsPerDay;

    public void Claim(CPlayer player, CAnalytics.ECurrencyChangedSource claimLocation, Action? onComplete)
    {
        player.NoAdsManager.AddNoAdsTime(DurationInSecs);
        onComplete?.Invoke();
    }
}
