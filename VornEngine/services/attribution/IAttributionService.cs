namespace VornEngine;

/// <summary>Counts which advertisement has brought a player, and what came of it.</summary>
public interface IAttributionService
{
    /// <summary>The service's own name for this machine; null where it has none.</summary>
    string? Id { get; }

    void SetCustomerId(string customerId);

    /// <param name="receiver">Told from any thread what the service has found out.</param>
    void Start(string devKey, IAttributionReceiver receiver);

    void LogEvent(string eventName, IReadOnlyDictionary<string, string> values);

    void LogPurchase(SAttributedPurchase purchase);
}

/// <summary>Data comes as JSON, failures as their reason.</summary>
public interface IAttributionReceiver
{
    void ConversionDataReceived(string data);

    void ConversionDataFailed(string error);

    void AppOpenAttributionReceived(string data);

    void AppOpenAttributionFailed(string error);
}

/// <summary>A purchase with what its store has for proof: a signed receipt or a transaction.</summary>
public readonly record struct SAttributedPurchase(
    string ProductId, string Price, string Currency, string? TransactionId = null, string? Receipt = null, string? Signature = null, string? PublicKey = null);
