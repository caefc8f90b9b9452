/*
 * Runs rewarded videos and handles what comes of them. TryPlayRewardedVideo passes the request to
 * the base class with the placement attached as custom data. When the video ends, CallOnAdFinish
 * reads the placement back, then either reports the revenue to analytics and the server or shows a
 * tooltip and reports the reason for the failure. Initialize has to run first, as it connects
 * these handlers to the base class's events, and each step leaves a line in the fault reporter's
 * log.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Plays the videos that players watch for a reward, and tells them when it did not work.</summary>
public sealed class CQrAdsManager : CAdsManagerBase, IInitializable
{
    private CAnalytics analytics = null!;
    private CTooltipManager tooltipManager = null!;
    private CServerHits serverHits = null!;
    private CQrFirebase firebase = null!;

    public override void Initialize()
    {
        base.Initialize();
        // Without these subscriptions a video could still be requested, but neither revenue,
        // tooltips nor failures would be handled.
        Listen(OnAdReady, CallOnAdReady);
        Listen(OnAdFinish, CallOnAdFinish);
        Listen(OnAdClicked, AdClicked);
        Listen(OnAdOpened, AdOpened);
        Listen(OnAdClosed, AdClosed);
    }

    /// <summary>Exactly one of the two actions runs, at once or after the video.</summary>
    public void TryPlayRewardedVideo(ERewardedVideoPlacement placement, Action? onSuccessfullyFinished, Action? onFailed)
    {
        Note($"Try play ad - {placement}");
        // Both callbacks may be null. The placement goes along in SCustomAdData because
        // CallOnAdFinish has no other way to learn which video ended.
        TryPlayAd(EAdUnit.Rewarded, _ => onSuccessfullyFinished?.Invoke(), (_, _) => onFailed?.Invoke(), new SCustomAdData(placement));
    }

    /// <summary>
    /// Sends the revenue along with the total play time in seconds. The request is only started
    /// here; nothing waits for the response.
    /// </summary>
    public void SendRevenueToServer(double revenue) =>
        serverHits.Hit<CRewardedVideoRevenueRequest, CRewardedVideoRevenueResponse>(
            new CRewardedVideoRevenueRequest(revenue, serverHits.PlayTimeCounter.GetTotalPlayTimeSeconds())).Go();

    public void CallOnAdReady(SAdReadyData data) => analytics.SendAdReady(data.ElapsedSeconds);

    public void CallOnAdFinish(SAdFinishData data)
    {
        Note("AdFinished");
        // Custom data that is null or of another type gives None, so the result is still reported,
        // only without a placement.
        var placement = data.CustomData is SCustomAdData custom ? custom.Placement : ERewardedVideoPlacement.None;
        if (data.Result.Result == EAdPlayResult.Success)
        {
            analytics.FinishRewardedVideo(placement, data.Result.Revenue);
            SendRevenueToServer(data.Result.Revenue);
            // A success ends here, so the player sees no tooltip and no failure is counted.
            return;
        }

        var tooltips = tooltipManager.AdsTooltips;
        // Picks the tooltip and the reason together, without showing anything yet. An unlisted
        // result gives no tooltip and an empty reason.
        var (tell, reason) = data.Result.Result switch
        {
            EAdPlayResult.Closed => (tooltips.Closed, "Closed"),
            EAdPlayResult.Failed => (tooltips.Failed, "AdFailed"),
            EAdPlayResult.NoCallbackFired => (tooltips.NotCallbackFired, "NoCallbackFired"),
            EAdPlayResult.NotReady => (tooltips.NotReady, "NotReady"),
            _ => ((Action?)null, ""),
        };
        tell?.Invoke();
        // NotReady is reported as "Ads.NotReady" and Failed as "Ads.AdFailed". An empty reason is
        // sent without the prefix, so an unlisted result still counts as a failure.
        analytics.AdsFailInfo(reason.Length > 0 ? $"Ads.{reason}" : "", placement);
    }

    public void AdOpened() => Note("AdOpened");

    public void AdClosed() => Note("AdClosed");

    public void AdClicked(ICustomAdData? adData, SAdClickData adClickData) => Note("AdClicked");

    /// <summary>
    /// The lines go to the fault reporter, so a report shows what the advertisements did before the
    /// fault.
    /// </summary>
    private void Note(string line) => firebase.Crashlytics.Log(line);

    private void Ctor(CAnalytics analytics, CTooltipManager tooltipManager, CServerHits serverHits, CQrFirebase firebase)
    {
        this.analytics = analytics;
        this.tooltipManager = tooltipManager;
        this.serverHits = serverHits;
        this.firebase = firebase;
    }
}

/// <summary>Which video it was.</summary>
public readonly struct SCustomAdData(ERewardedVideoPlacement placement) : ICustomAdData
{
    public ERewardedVideoPlacement Placement { get; } = placement;
}
