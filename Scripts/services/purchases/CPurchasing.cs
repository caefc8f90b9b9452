using Engine;
using VornEngine;

namespace Client;

/// <summary>Opens the store and asks it about products. A store that does not open is asked again, until it does.</summary>
/// <typeparam name="T">What the game remembers about a purchase.</typeparam>
public abstract class CPurchasing<T> : Component where T : class, IProjectSpecificProductInfo
{
    private const float SecondsUntilRetry = 5;

    private CStoreCallbacks<T> storeCallbacks = null!;
    private IPurchaseResolver purchaseResolver = null!;
    private string[] productIds = [];
    private bool delayedInitialization;

    protected CSerializedPurchaseStorage<T> serializedPurchaseStorage { get; private set; } = null!;

    public virtual bool IsInitialized => storeCallbacks?.IsInitialized == true;
    public CEvent Initialized => storeCallbacks.Initialized;
    public CEvent PurchaseFailed => storeCallbacks.PurchaseFailed;

    public virtual void Initialize(string[] productIds)
    {
        this.productIds = productIds;
        storeCallbacks.InitializationFailed.AddListener(OnInitializationFailure);
        OpenStore();
    }

    /// <summary>While it is locked, purchases that the store delivers wait.</summary>
    public void SetPurchaseResolvingLocked(bool state) => purchaseResolver.SetPurchaseResolvingLocked(state);

    public void InitiatePurchase(string productId, T productInfo) => storeCallbacks.InitiatePurchase(productId, productInfo);

    /// <summary>None before the store is open, and for what it does not sell.</summary>
    public virtual CProductMetadata? GetProductMetadata(string id) => storeCallbacks?.FindProduct(id)?.Metadata;

    public virtual float GetProductPrice(string id) => CMath.Round((float)(GetProductMetadata(id)?.LocalizedPrice ?? 0), 2);

    private void OpenStore()
    {
        SetPurchaseResolvingLocked(true);
        storeCallbacks.Open(productIds);
    }

    private void OnInitializationFailure()
    {
        if (delayedInitialization)
            return;

        delayedInitialization = true;
        this.Timer(() =>
        {
            delayedInitialization = false;
            OpenStore();
        }, SecondsUntilRetry, pUseTimeScale: false);
    }

    private void Ctor(IPurchaseResolver purchaseResolver, CSerializedPurchaseStorage<T> serializedPurchaseStorage, CStoreCallbacks<T> storeCallbacks)
    {
        this.purchaseResolver = purchaseResolver;
        this.serializedPurchaseStorage = serializedPurchaseStorage;
        this.storeCallbacks = storeCallbacks;
    }
}
