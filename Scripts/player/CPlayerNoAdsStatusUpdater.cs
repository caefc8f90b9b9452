using Engine;
using VornEngine;

namespace Client;

/// <summary>Notices the moment at which adverts come back.</summary>
public sealed class CPlayerNoAdsStatusUpdater(CPlayer player) : ITickable
{
    public readonly CEvent OnNoAdsStatusExpired = new();

    private readonly CPlayerNoAdsManager noAdsManager = player.NoAdsManager;
    private bool prevStatusActive;

    public void Tick()
    {
        var isActive = noAdsManager.IsActive;
        if (prevStatusActive && !isActive)
        {
            OnNoAdsStatusExpired.Invoke();
            noAdsManager.SetAvailableAutoShowExpiredMenu();
        }
        prevStatusActive = isActive;
    }
}
