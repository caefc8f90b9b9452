/*
 * Connects the attribution service with the game's analytics. Init starts the base class with the
 * keys from the build configuration, and the overridden callbacks pass conversion and attribution
 * results, or their errors, on to CAnalytics. Ctor has to run before Init, because it supplies the
 * objects that Init and the callbacks use.
 */
using System.Globalization;
using Newtonsoft.Json;
using VornEngine;

namespace Client;

/// <summary>Passes the steps that say whether an advertisement was worth it to the attribution service, and counts what that knows of the player.</summary>
public sealed class CQrAppsFlyer : CAppsFlyerBase, IAppsFlyerLogEvent
{
    private CRunOnMainThread runOnMainThread = null!;
    private CAnalytics analytics = null!;

    /// <summary>
    /// Needs CConfigBuild.Instance to be set already, since both keys are read from it.
    /// </summary>
    public void Init(string customerId) => Init(runOnMainThread, CConfigBuild.Instance!.AttributionKey, CConfigBuild.Instance.StorePublicKey, customerId);

    protected override void OnConversionDataSuccess(Dictionary<string, object?> conversionData)
    {
        analytics.AppsFlyerConversion(Text("campaign_id"), Text("af_channel"), Text("af_status"), Text("media_source"), Text("campaign"), Text("install_time"));

        // A missing key gives an empty text, while a key that is present with a null value gives
        // null. Other values are written independently of the machine's culture, so 1.5 stays
        // "1.5".
        string? Text(string key) => !conversionData.TryGetValue(key, out var value) ? "" : value == null ? null : Convert.ToString(value, CultureInfo.InvariantCulture);
    }

    protected override void OnConversionDataFail(string error) => analytics.AppsFlyerConversionFail(error);

    /// <summary>
    /// The whole dictionary travels as one JSON text, so keys that are not known here are kept.
    /// </summary>
    protected override void OnAppOpenAttribution(Dictionary<string, object?> attributionData) =>
        analytics.AppsFlyerAttribution(JsonConvert.SerializeObject(attributionData));

    protected override void OnAppOpenAttributionFailure(string error) => analytics.AppsFlyerAttributionFail(error);

    private void Ctor(CRunOnMainThread runOnMainThread, CAnalytics analytics)
    {
        (this.runOnMainThread, this.analytics) = (runOnMainThread, analytics);
        // Also makes this object the receiver of the events that CAnalytics sends for attribution.
        analytics.SetAppsFlyerEvent(this);
    }
}
