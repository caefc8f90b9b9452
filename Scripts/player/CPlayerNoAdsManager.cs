using ServerData;
using VornEngine;

namespace Client;

/// <summary>A time without adverts, which rewards make longer.</summary>
public sealed class CPlayerNoAdsManager
{
    /// <summary>So many seconds before the end the player is told.</summary>
    public static readonly int NotificationTimeUntilEndsStatus = 7200;

    public readonly CEvent OnTimeAdded = new();

    /// <summary>In unix seconds; 0 for never.</summary>
    public long EndNoAdsTimeSeconds { get; private set; }

    /// <summary>The menu that tells of the end may open by itself.</summary>
    public bool CanAutoOpenExpiredMenu { get; private set; }

    public bool IsActive => EndNoAdsTimeSeconds != 0 && CTime.UnixTimestamp() < EndNoAdsTimeSeconds;

    /// <param name="data">None for a player who never had such a time.</param>
    public void SetupTransportData(CPlayerNoAdsTransportData? data)
    {
        EndNoAdsTimeSeconds = data?.EndNoAdsTimeSeconds ?? 0;
        CanAutoOpenExpiredMenu = data?.CanShowExpiredStatusInfo ?? false;
    }

    public void AddNoAdsTime(int seconds)
    {
        EndNoAdsTimeSeconds = (IsActive ? EndNoAdsTimeSeconds : CTime.UnixTimestamp()) + seconds;
        OnTimeAdded.Invoke();
    }

    public void SetAvailableAutoShowExpiredMenu() => CanAutoOpenExpiredMenu = true;

    public void UnsetAvailableAutoShowExpiredMenu() => CanAutoOpenExpiredMenu = false;
}
