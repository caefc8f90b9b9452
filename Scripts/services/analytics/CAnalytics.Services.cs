/*
 * Turns happenings around sign-in, downloads, memory and attribution into named events with name
 * and value pairs. The methods here pass their pairs to Send, or to SendToBackend for the server
 * latency, and both refill one shared dictionary before handing it to the bridge. Names within one
 * call must differ, because filling adds them as keys and a duplicate throws.
 */
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Start-up, connection and the services around the game.</summary>
public partial class CAnalytics
{
    /// <summary>
    /// A sign-in that is not anonymous counts as GooglePlay, so a further method would need its own
    /// value here.
    /// </summary>
    public void SignedIn(bool isAnonymous) => Send("SignedIn", ("SignInMethod", isAnonymous ? "Anonymous" : "GooglePlay"));

    /// <summary>
    /// Goes through the bridge's call typed to CAnalyticsProviderFirebase, not the untyped one
    /// behind Send.
    /// </summary>
    public void ServerHitLatency(EHitId hitId, int timeInMilliseconds) => SendToBackend("ServerLatency", ("Latency", timeInMilliseconds), ("Id", hitId));

    public void AuthTokenCleared(EErrorState errorState) => Send("AuthTokenCleared", ("State", errorState));

    public void LoadCoreBundlesFailed() => Send("LoadCoreBundlesFailed");

    public void BundleDownloadFailed(EBundleLoadResult result, EPadError padError, bool isNewPlayer) =>
        Send("BundleDownloadFailed", ("IsNewPlayer", isNewPlayer), ("PadError", padError), ("Result", result));

    /// <summary>In megabytes.</summary>
    public void LowMemory(long maxMemory, long currentMemory) => Send("LowMemory", ("TotalMemory", maxMemory), ("UsedMemory", currentMemory));

    public void OpenThruNotification(string notificationId) => Send("OpenThruNotification", ("Id", notificationId));

    public void ReviewScreening(EReviewScreeningPlacement placement, int rating) => Send("ReviewScreening", ("Placement", placement), ("Count", rating));

    public void DeletePlayer(bool deleted) => Send("DeletePlayer", ("Result", deleted ? "Deleted" : "Kept"));

    /// <summary>
    /// A null value still enters the event as a pair under its name.
    /// </summary>
    public void AppsFlyerConversion(string? campaignIid, string? channel, string? status, string? mediaSource, string? campaign, string? installTime) => Send(
        "AppsFlyerConversion", ("CampaignIid", campaignIid), ("Channel", channel), ("Status", status), ("MediaSource", mediaSource), ("Campaign", campaign),
        ("InstallTime", installTime));

    public void AppsFlyerConversionFail(string error) => Send("AppsFlyerConversionFail", ("InfoValue", error));

    public void AppsFlyerAttribution(string attributionData) => Send("AppsFlyerAttribution", ("InfoValue", attributionData));

    public void AppsFlyerAttributionFail(string error) => Send("AppsFlyerAttributionFail", ("InfoValue", error));
}
