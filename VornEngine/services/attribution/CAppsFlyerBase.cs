/*
 * Passes purchases, refunds, subscriptions and other events to an IAttributionService and receives
 * its answers. Ctor has to supply the service before Id or Init is used. The first Init stores its
 * arguments and starts the service; until then events are dropped without a word. Answers take the
 * opposite way: the receiver methods queue an action on runOnMainThread, which calls the matching
 * On method, empty here for derived classes to override.
 */
using System.Globalization;
using Engine;
using Newtonsoft.Json;

namespace VornEngine;

/// <summary>Tells the attribution service what players do, once it has started, and brings its answers to the main thread.</summary>
public abstract class CAppsFlyerBase : Component, IAttributionReceiver
{
    private IAttributionService service = null!;
    private CRunOnMainThread runOnMainThread = null!;
    private string googlePublicKey = "";
    private bool isInitialized;

    /// <summary>Null before the first start, which decides for the whole run.</summary>
    public string? CustomerId { get; private set; }

    public string? Id => service.Id;

    /// <param name="googlePublicKey">By which purchases of a store with signed receipts are checked.</param>
    public virtual void Init(CRunOnMainThread runOnMainThread, string devKey, string googlePublicKey, string customerId)
    {
        if (isInitialized)
            return;

        // The fields are filled before Start, because from then on the service may call back from
        // any thread, and those callbacks need runOnMainThread.
        isInitialized = true;
        (this.runOnMainThread, this.googlePublicKey, CustomerId) = (runOnMainThread, googlePublicKey, customerId);
        // The id goes first, so that even the "start" record of CAttributionLog names the
        // customer.
        service.SetCustomerId(customerId);
        service.Start(devKey, this);
    }

    public void LogEvent(string eventName, Dictionary<string, string> values)
    {
        if (isInitialized)
            service.LogEvent(eventName, values);
    }

    /// <summary>
    /// The lambda runs only after LogPurchase has found Init done and metadata present, so
    /// googlePublicKey has its value by then. The null is the transaction id: here receipt and
    /// signature are the proof, in LogIapIos the transaction is.
    /// </summary>
    public void LogIapAndroid(string productId, string receipt, string signature, CProductMetadata? metadata) =>
        LogPurchase(metadata, (price, currency) => new SAttributedPurchase(productId, price, currency, null, receipt, signature, googlePublicKey));

    public void LogIapIos(string productId, string? transactionId, CProductMetadata? metadata) =>
        LogPurchase(metadata, (price, currency) => new SAttributedPurchase(productId, price, currency, transactionId));

    public void LogAipRefund(CProductMetadata? metadata)
    {
        // The minus is put before the text of the price, so a refund of 4.99 is sent as "-4.99".
        if (metadata != null)
            LogEvent("cancel_purchase", new() { ["af_revenue"] = $"-{PriceOf(metadata)}", ["af_currency"] = metadata.IsoCurrencyCode, ["af_quantity"] = "1" });
    }

    public void LogSubscription(string productId, CProductMetadata? metadata, bool renewal)
    {
        if (metadata != null)
            LogEvent("af_subscribe", new()
            {
                ["af_content_id"] = productId,
                ["af_revenue"] = PriceOf(metadata),
                ["af_currency"] = metadata.IsoCurrencyCode,
                ["renewal"] = renewal ? "true" : "false",
            });
    }

    /// <summary>
    /// The JSON is parsed inside the queued action, so text that ToMap refuses throws there and not
    /// in the service's own call.
    /// </summary>
    public virtual void ConversionDataReceived(string data) => runOnMainThread.AddAction(() => OnConversionDataSuccess(ToMap(data)));

    public virtual void ConversionDataFailed(string error) => runOnMainThread.AddAction(() => OnConversionDataFail(error));

    public virtual void AppOpenAttributionReceived(string data) => runOnMainThread.AddAction(() => OnAppOpenAttribution(ToMap(data)));

    public virtual void AppOpenAttributionFailed(string error) => runOnMainThread.AddAction(() => OnAppOpenAttributionFailure(error));

    protected virtual void OnConversionDataSuccess(Dictionary<string, object?> conversionData)
    {
    }

    protected virtual void OnConversionDataFail(string error)
    {
    }

    protected virtual void OnAppOpenAttribution(Dictionary<string, object?> attributionData)
    {
    }

    protected virtual void OnAppOpenAttributionFailure(string error)
    {
    }

    private void LogPurchase(CProductMetadata? metadata, Func<string, string, SAttributedPurchase> describe)
    {
        if (isInitialized && metadata != null)
            service.LogPurchase(describe(PriceOf(metadata), metadata.IsoCurrencyCode));
    }

    /// <summary>
    /// The invariant culture gives a decimal point whatever language the player uses: "4.99", not
    /// "4,99".
    /// </summary>
    private static string PriceOf(CProductMetadata metadata) => metadata.LocalizedPrice.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// The JSON word null is refused like malformed text, since it deserializes to null; {} gives
    /// an empty map.
    /// </summary>
    private static Dictionary<string, object?> ToMap(string data) =>
        JsonConvert.DeserializeObject<Dictionary<string, object?>>(data) ?? throw new JsonException($"'{data}' holds no values");

    private void Ctor(IAttributionService service) => this.service = service;
}
