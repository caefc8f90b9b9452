using Engine;
using ServerData;

namespace Client;

// What the way to the server asks of the services, before they are there. Whoever brings one of these classes deletes it here.

public sealed class CQrAppsFlyer : Component
{
    public void Init(string publicUid)
    {
    }
}

public partial class CAnalytics
{
    public virtual void ServerHitLatency(EHitId hitId, int timeInMilliseconds)
    {
    }

    public virtual void SetUserId(string userId)
    {
    }

    public virtual void MarkPlayerAsTester()
    {
    }

    public virtual void SignedIn(bool isAnonymous)
    {
    }

    public virtual void AuthTokenCleared(EErrorState errorState)
    {
    }

    public virtual void SetGoldUserProperty(int gold)
    {
    }

    public virtual void SetHcUserProperty(int hc)
    {
    }

    public virtual void SetGraphicsQualityUserProperty(EQuality quality)
    {
    }

    public virtual void SetMaxFpsUserProperty(EFpsLock fpsLock)
    {
    }

    public virtual void SetScreenResolutionUserProperty(int width, int height)
    {
    }

    public virtual void SetSystemMemoryUserProperty(int systemMemory)
    {
    }
}
