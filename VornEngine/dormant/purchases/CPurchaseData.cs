using Engine;
using Newtonsoft.Json;

namespace VornEngine;

/// <summary>A purchase that has succeeded or failed. A game can keep something about it until it is finished.</summary>
/// <typeparam name="T">What the game keeps. There is one value for the whole game, not one for each purchase.</typeparam>
public sealed class CPurchaseData<T>(string productId, IStoreController? storeController, EPurchaseFailureReason? purchaseFailedReason = null) where T : class
{
    public const string CustomDataPrefsKey = "p_cdpk";

    public string ProductId { get; } = productId;

    /// <summary>None for a purchase that has succeeded.</summary>
    public EPurchaseFailureReason? PurchaseFailedReason { get; } = purchaseFailedReason;

    public CStoreProduct? Product => storeController?.WithId(ProductId);

    public static void SaveCustomData(T data) => CPlayerPrefsX.SetString(CustomDataPrefsKey, JsonConvert.SerializeObject(data));

    /// <summary>None when nothing was kept, or nothing that can be read.</summary>
    public static T? GetCustomData() => CPlayerPrefsX.HasKey(CustomDataPrefsKey) ? Read<T>(CPlayerPrefsX.GetString(CustomDataPrefsKey)) : null;

    public static void ClearCustomData() => CPlayerPrefsX.DeleteKey(CustomDataPrefsKey);

    /// <summary>What the store of a phone adds to a receipt. A desktop's adds nothing.</summary>
    public SPayload? GetPayload() => CPlatform.Platform switch
    {
        EPlatform.Android when GetParsedGoogleReceipt() is { } receipt => Read<SPayload>(receipt.json),
        EPlatform.IOs when ReadWrapper() is { } wrapper => new SPayload { purchaseToken = wrapper.Payload },
        _ => null,
    };

    public SGoogleReceipt? GetParsedGoogleReceipt() => ReadWrapper() is { } wrapper ? Read<SGoogleReceipt>(wrapper.Payload) : null;

    private SPurchasePayloadWrapper? ReadWrapper() => Product?.Receipt is { } receipt ? Read<SPurchasePayloadWrapper>(receipt) : null;

    private static TRead? Read<TRead>(string? text) where TRead : class
    {
        try
        {
            return text == null ? null : JsonConvert.DeserializeObject<TRead>(text);
        }
        catch (JsonException fault)
        {
            EngineLog.Write(fault);
            return null;
        }
    }

    public sealed class SPayload
    {
        public string? purchaseToken;
    }
}

/// <summary>Lies around what one kind of store says in a receipt.</summary>
public sealed class SPurchasePayloadWrapper
{
    public string? Payload;
}

public sealed class SGoogleReceipt
{
    /// <summary>The purchase in the store's own words.</summary>
    public string? json;

    public string? signature;
}
