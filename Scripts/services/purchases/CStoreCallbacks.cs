using VornEngine;

namespace Client;

/// <summary>Speaks with the store. It knows nothing of offers, and leaves to the game what a purchase brings.</summary>
/// <typeparam name="T">What the game remembers about a purchase.</typeparam>
public sealed class CStoreCallbacks<T> : IStoreListener where T : class, IProjectSpecificProductInfo
{
    public readonly CEvent InitializationFailed = new();
    public readonly CEvent Initialized = new();
    public readonly CEvent PurchaseFailed = new();

    /// <summary>Null where nothing can be bought.</summary>
    private IStore? store;

    private IPurchaseResolver purchaseResolver = null!;
    private CSerializedPurchaseStorage<T> serializedPurchaseStorage = null!;
    private CQrFirebaseCrashlytics crashlytics = null!;

    /// <summary>None until the store has opened for the first time.</summary>
    private IStoreController? storeController;

    public bool IsInitialized => storeController != null;

    public void Open(string[] productIds) => store?.Initialize(productIds, this);

    /// <summary>None before the store is open, and for what it does not sell.</summary>
    public CStoreProduct? FindProduct(string productId) => storeController?.WithId(productId);

    /// <summary>Notes what the product is for, because the game may be gone when the store delivers it.</summary>
    public void InitiatePurchase(string productId, T productInfo)
    {
        serializedPurchaseStorage.SavePurchase(new CSerializedPurchase<T>(productId, productInfo));
        storeController!.InitiatePurchase(productId, productInfo.Purpose);
    }

    public void OnInitialized(IStoreController controller)
    {
        storeController = controller;
        TryClearInvalidCache();
        Initialized.Invoke();
        crashlytics.Log("Purchasing - OnInitialized");
    }

    public void OnInitializeFailed(EInitializationFailureReason reason, string? message)
    {
        CDebug.LogError($"Purchasing - OnInitializeFailed {reason} | {message}");
        InitializationFailed.Invoke();
        crashlytics.Log("Purchasing - OnInitializeFailed");
    }

    /// <summary>A purchase that somebody has paid is only given up when there is nothing to give for it.</summary>
    public EPurchaseProcessingResult ProcessPurchase(CStoreProduct product)
    {
        crashlytics.Log($"Purchasing - ProcessPurchase {product.Id}");
        try
        {
            return product.AvailableToPurchase
                ? purchaseResolver.ProcessPurchase(product, isReceived => ConfirmPendingPurchase(product, isReceived))
                : throw new CUnsellableException("Purchasing - Not available to purchase");
        }
        catch (Exception fault)
        {
            CDebug.LogError($"Purchasing ProcessPurchase - {fault}", ELogCategory.Harlo);
            OnPurchaseFailed(product, EPurchaseFailureReason.Unknown, fault.Message);
            return fault is CUnsellableException ? EPurchaseProcessingResult.Complete : EPurchaseProcessingResult.Pending;
        }
    }

    public void OnPurchaseFailed(CStoreProduct product, EPurchaseFailureReason reason, string message)
    {
        crashlytics.Log($"Purchasing - OnPurchaseFailed {reason} {message}");
        if (reason != EPurchaseFailureReason.UserCancelled)
            CDebug.LogError($"Purchasing OnPurchaseFailed - {reason}");
        PurchaseFailed.Invoke();
        serializedPurchaseStorage.DeletePurchase();
    }

    private bool ConfirmPendingPurchase(CStoreProduct product, bool isReceived)
    {
        if (!storeController!.ConfirmPendingPurchase(product, isReceived))
            return false;

        serializedPurchaseStorage.DeletePurchase();
        crashlytics.Log("Purchasing - ConfirmPendingPurchase");
        return true;
    }

    /// <summary>Forgets a purchase that the store knows nothing of: it was never paid.</summary>
    private void TryClearInvalidCache()
    {
        if (serializedPurchaseStorage.GetExistingPurchase() is { } purchase && FindProduct(purchase.productId) is { TransactionId: null })
            serializedPurchaseStorage.DeletePurchase();
    }

    private void Ctor(
        IPurchaseResolver purchaseResolver, CSerializedPurchaseStorage<T> serializedPurchaseStorage, CQrFirebaseCrashlytics crashlytics, IStore? store = null)
    {
        this.store = store;
        this.purchaseResolver = purchaseResolver;
        this.serializedPurchaseStorage = serializedPurchaseStorage;
        this.crashlytics = crashlytics;
    }
}
