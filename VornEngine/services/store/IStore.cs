namespace VornEngine;

/// <summary>Sells products for money. What it reports comes on the main thread.</summary>
public interface IStore
{
    /// <summary>Opens the store with these products. The listener is told how it went, at once or later.</summary>
    void Initialize(IReadOnlyCollection<string> productIds, IStoreListener listener);
}

/// <summary>An open store.</summary>
public interface IStoreController
{
    IReadOnlyList<CStoreProduct> Products { get; }

    /// <summary>Asks the player to pay. The listener is told what became of it.</summary>
    /// <param name="purpose">The store keeps it with the transaction, for a game that has forgotten what the product was bought for.</param>
    void InitiatePurchase(string productId, string? purpose = null);

    /// <summary>Closes a transaction for good. Until then the store delivers the purchase again after every start.</summary>
    /// <param name="isReceived">The player gets it now, and need not claim it later.</param>
    /// <returns>False when the transaction stays open, or was closed before: then nothing may be handed out.</returns>
    bool ConfirmPendingPurchase(CStoreProduct product, bool isReceived = true);

    void FetchAdditionalProducts(IReadOnlyCollection<string> productIds, Action onSuccess, Action<EInitializationFailureReason, string> onFail);

    /// <summary>None for a product that the store does not sell.</summary>
    CStoreProduct? WithId(string productId) => Products.FirstOrDefault(product => product.Id == productId);
}

/// <summary>Hears what the store does.</summary>
public interface IStoreListener
{
    void OnInitialized(IStoreController controller);

    void OnInitializeFailed(EInitializationFailureReason reason, string? message);

    EPurchaseProcessingResult ProcessPurchase(CStoreProduct product);

    void OnPurchaseFailed(CStoreProduct product, EPurchaseFailureReason reason, string message);
}
