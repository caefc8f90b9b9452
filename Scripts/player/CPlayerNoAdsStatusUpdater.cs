/*
 * Polls the manager every tick and remembers the end time while it is active; the first inactive
 * tick then raises the event once, because the remembered time is cleared afterwards.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>Notices the moment at which adverts come back.</summary>
public sealed class CPlayerNoAdsStatusUpdater(CPlayer player) : ITickable
{
    public readonly CEvent OnNoAdsStatusExpired = new();

    private readonly CPlayerNoAdsManager noAdsManager = player.NoAdsManager;

    /// <summary>0 while there are adverts.</summary>
    private long activeUntil;

    public void Tick()
    {
        if (noAdsManager.IsActive)
        {
            activeUntil = noAdsManager.EndNoAdsTimeSeconds;
            return;
        }
        // An end time that was changed meanwhile, for instance to 0 by new player data, is no
        // expiry.
        if (activeUntil != 0 && activeUntil == noAdsManager.EndNoAdsTimeSeconds)
        {
            OnNoAdsStatusExpired.Invoke();
            noAdsManager.SetAvailableAutoShowExpiredMenu();
        }
        activeUntil = 0;
    }
}
