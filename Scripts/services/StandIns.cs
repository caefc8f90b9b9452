using System.Collections;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

// What the player asks of the services around the game, before they are there. Whoever brings one of these classes deletes it
// here. Nothing leaves the machine.

public class CNotificationsManager : Component
{
    public void RefreshDailyRewardNotification()
    {
    }
}

/// <summary>Which requests for a review are open.</summary>
public sealed class CReviewsState
{
    public void TrySetReviewRequest(int missionIndex)
    {
    }

    public void TrySetReviewRequest(EGameMode gameMode, ECampaignDifficultyId difficultyId, ECampaignChapterId chapterId, int stageIndex)
    {
    }
}

public sealed class CNotificationRequestManager
{
    public IEnumerator GameStart()
    {
        yield break;
    }

    public void SetSaviorNotification()
    {
    }

    public void StageCompleted(ECampaignDifficultyId difficultyId, ECampaignChapterId chapterId, int stageIndex)
    {
    }
}

public enum EAdUnit
{
    None = 0,
    Rewarded = 1,
    Interstitial = 2,
}

public enum EAdPlayResult
{
    None = 0,
    Success = 1,
    Closed = 2,
    Failed = 3,
    NoCallbackFired = 4,
    NotReady = 5,
}

/// <summary>What somebody who plays an advert wants to have back with its result.</summary>
public interface ICustomAdData;

public readonly record struct SAdFinishInfo(EAdPlayResult Result, string? Info, string? AdNetwork, string? InstanceName, double Revenue);

public readonly record struct SAdFinishData(SAdFinishInfo Result, EAdUnit Unit, ICustomAdData? CustomData);

public readonly record struct SAdReadyData(EAdUnit Unit, int ElapsedSeconds);

public readonly record struct SAdClickData(EAdUnit Unit, double Revenue);

/// <summary>Never has an advert.</summary>
public abstract class CAdsManagerBase : Component
{
    public readonly CEvent OnAdOpened = new();
    public readonly CEvent OnAdClosed = new();
    public readonly CEvent<SAdReadyData> OnAdReady = new();
    public readonly CEvent<SAdFinishData> OnAdFinish = new();
    public readonly CEvent<ICustomAdData?, SAdClickData> OnAdClicked = new();

    public virtual void Initialize()
    {
    }

    public virtual bool IsAdReady(EAdUnit unit) => false;

    public virtual void InitializeAdProviders(string userId)
    {
    }

    public virtual void TryPlayAd(EAdUnit unit, Action<ICustomAdData?>? onSuccessfullyFinished, Action<SAdFinishInfo, ICustomAdData?>? onFailed, ICustomAdData? customAdData)
    {
        var result = new SAdFinishInfo(EAdPlayResult.NotReady, null, null, null, 0);
        onFailed?.Invoke(result, customAdData);
        OnAdFinish.Invoke(new SAdFinishData(result, unit, customAdData));
    }
}

/// <summary>Believes in the network until somebody says otherwise.</summary>
public sealed class CNetworkReachability
{
    public CEvent<bool> OnStatusChanged { get; } = new();
    public bool Status { get; private set; } = true;

    public void SetStatus(bool status)
    {
        if (Status == status)
            return;

        Status = status;
        OnStatusChanged.Invoke(status);
    }
}
