using Engine;

namespace VornEngine;

/// <summary>
/// Speaks with the store for a game, one purchase at a time. A purchase that has succeeded stays open at the store until the
/// game finishes it.
/// </summary>
/// <typeparam name="T">What the game keeps about a purchase.</typeparam>
public abstract class CPurchaseResolver<T>(IStore store) : IStoreListener, IDisposable where T : class
{
    public readonly CEvent<CPurchaseData<T>> OnPurchaseProcessedCallback = new();
    public readonly CEvent<CPurchaseData<T>> OnPurchaseFinalized = new();
    public readonly CEvent OnInitialize = new();
    public readonly CEvent OnProductsLoaded = new();

    /// <summary>Waits to be finished.</summary>
    private CPurchaseData<T>? runningPurchase;

    /// <summary>Started at the store, which has not said yet how it went.</summary>
    private bool purchaseIsRunning;

    public IStoreController? StoreController { get; private set; }

    /// <summary>Also true before the store has answered.</summary>
    public bool InitializationFailed { get; private set; } = true;

    /// <summary>It is open, or has said why not.</summary>
    public bool HasStoreAnswered { get; private set; }

    public EStoreId StoreId => CPlatform.Platform == EPlatform.Android ? EStoreId.GooglePlayStore : EStoreId.iTunes;
    public bool IsInitialized => StoreController != null;
    public bool PurchaseRunning => runningPurchase != null || purchaseIsRunning;

    public virtual void OnPurchaseFailed(CStoreProduct product, EPurchaseFailureReason reason, string message)
    {
        purchaseIsRunning = false;
        if (reason == EPurchaseFailureReason.DuplicateTransaction)
            ClearDuplicateTransaction();
        else
            EngineLog.Write(LogType.Warning, $"Purchase failed for {product.Id} {reason} {product.Receipt} {message}");
        OnPurchaseProcessedCallback.Invoke(new CPurchaseData<T>(product.Id, StoreController, reason));
    }

    public virtual void OnInitializeFailed(EInitializationFailureReason reason, string? message)
    {
        EngineLog.Write(LogType.Log, $"OnInitializeFailed InitializationFailureReason: {reason}{(message == null ? "" : $" | {message}")}");
        InitializationFailed = HasStoreAnswered = true;
    }

    public virtual EPurchaseProcessingResult ProcessPurchase(CStoreProduct product)
    {
        runningPurchase = new CPurchaseData<T>(product.Id, StoreController);
        OnPurchaseProcessedCallback.Invoke(runningPurchase);
        return EPurchaseProcessingResult.Pending;
    }

    public virtual void OnInitialized(IStoreController controller)
    {
        StoreController = controller;
        (InitializationFailed, HasStoreAnswered) = (false, true);
        OnInitialize.Invoke();
        OnProductsLoaded.Invoke();
    }

    public virtual void Init() => store.Initialize(GetProducts(), this);

    public virtual void Dispose()
    {
        OnPurchaseProcessedCallback.RemoveAllListeners();
        OnPurchaseFinalized.RemoveAllListeners();
        OnInitialize.RemoveAllListeners();
        OnProductsLoaded.RemoveAllListeners();
        GC.SuppressFinalize(this);
    }

    public virtual CProductMetadata? GetProductMetadata(string id) => GetProduct(id)?.Metadata;

    public virtual float GetProductPrice(string id) => (float)(GetProductMetadata(id)?.LocalizedPrice ?? 0);

    public CStoreProduct? GetProduct(string id) => StoreController?.WithId(id);

    /// <summary>Loads products that the store did not know of yet.</summary>
    public void FetchAdditionalProducts(HashSet<string> ids)
    {
        var unknown = ids.Where(id => GetProductMetadata(id) == null).ToHashSet();
        if (unknown.Count > 0)
            StoreController?.FetchAdditionalProducts(unknown, TellLoaded, TellFailed);

        void TellLoaded()
        {
            OnProductsLoaded.Invoke();
            EngineLog.Write(LogType.Log, "Additional products fetched");
        }

        void TellFailed(EInitializationFailureReason reason, string message) =>
            EngineLog.Write(LogType.Error, $"Additional products fetch ended with {string.Join(", ", unknown)} | {reason} | {message}");
    }

    /// <summary>False when nothing was started.</summary>
    public bool BuyProductId(string id)
    {
        var refusal = PurchaseRunning ? "Purchase already running"
            : !IsInitialized ? "BuyProductID FAIL. Not initialized."
            : GetProduct(id) is not { AvailableToPurchase: true } ? $"BuyProductID: FAIL. Not purchasing product, either is not found or is not available for purchase. id {id}"
            : null;
        if (refusal != null)
        {
            EngineLog.Write(LogType.Log, refusal);
            return false;
        }

        purchaseIsRunning = true;
        StoreController!.InitiatePurchase(id);
        return true;
    }

    /// <summary>The game has handed out what was bought.</summary>
    public void FinishRunningPurchase()
    {
        if (runningPurchase is not { } finished)
        {
            ClearDuplicateTransaction();
            return;
        }

        OnPurchaseFinalized.Invoke(finished);
        purchaseIsRunning = false;
        if (finished.Product is { } product)
            StoreController!.ConfirmPendingPurchase(product);
        runningPurchase = null;
    }

    /// <summary>Closes what earlier runs have left open.</summary>
    public void ClearDuplicateTransaction()
    {
        foreach (var product in StoreController?.Products ?? [])
            if (!string.IsNullOrEmpty(product.TransactionId))
                StoreController!.ConfirmPendingPurchase(product);
    }

    protected abstract IReadOnlyCollection<string> GetProducts();
}
