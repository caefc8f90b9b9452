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
    /// <summary>How far the first start of the game has come.</summary>
    public enum EFirstTechnicalFlow
    {
        ServerConectionStarted = 12,
        ServerHitsInited = 13,
        ServerConfigInited = 14,
        ServerIpFetched = 15,
        AuthSignedIn = 16,
        AuthTokenGot = 17,
        ConnectHitSent = 18,
        ConnectHitResponded = 19,
        AnalyticsPlayerPublicIdSet = 20,
        TimeSet = 21,
        AppsFlyerPlayerPublicIdSet = 22,
        AdManagerProvidersInited = 23,
        PurchasingInited = 24,
        ConnectHitProcessed = 25,
        ConnectHitCallbackProcessed = 26,
    }

    public virtual void FirstTechnicalFlow(EFirstTechnicalFlow step)
    {
    }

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

    public virtual void SetHighestCompletedCampaignStageUserProperty(ECampaignDifficultyId difficultyId, ECampaignChapterId chapterId, int stageIndex)
    {
    }
}
