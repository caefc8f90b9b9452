using System.Collections;
using Engine;

namespace VornEngine;

/// <summary>Buys a product for a game: covers the screen meanwhile and tells the buyer how it went.</summary>
/// <typeparam name="TSuccessResponse">What a game's server answers to a purchase.</typeparam>
/// <typeparam name="TPurchaseData">What the game keeps about a purchase.</typeparam>
public abstract class CPurchasing<TSuccessResponse, TPurchaseData> : Component, IDisposable where TSuccessResponse : class where TPurchaseData : class
{
    private CPurchaseResolver<TPurchaseData>? purchasing;
    private Action<CPurchaseData<TPurchaseData>?, TSuccessResponse?>? onSuccess;
    private Action<CPurchaseData<TPurchaseData>>? onFail;

    [Authored] protected SceneObject purchasingOverlay = null!;
    [Authored] protected CPurchasingDebugMenu debugPurchasingMenu = null!;

    public virtual bool PurchaseRunning => purchasing?.PurchaseRunning == true;

    /// <summary>Testers choose how a purchase ends.</summary>
    public abstract bool DebugMode { get; }

    public bool IsInitialized => purchasing?.IsInitialized == true;
    public bool InitializationFailed => purchasing?.InitializationFailed == true;

    public virtual void Dispose()
    {
        purchasing?.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <param name="resolverType">A <see cref="CPurchaseResolver{T}"/> of the game, made with the store.</param>
    public virtual void Init(Type resolverType)
    {
        if (purchasing != null)
            return;

        purchasing = (CPurchaseResolver<TPurchaseData>)Activator.CreateInstance(resolverType, GetStore())!;
        purchasing.OnPurchaseProcessedCallback.AddListener(OnPurchaseStatusChanged);
        purchasing.Init();
        debugPurchasingMenu.Init();
        purchasingOverlay.SetActive(false);
    }

    /// <summary>Ends when the store is open or has refused.</summary>
    public IEnumerator InitAsync(Type resolverType)
    {
        Init(resolverType);
        while (!purchasing!.HasStoreAnswered)
            yield return null;
    }

    /// <summary>False when the purchase was refused at once; the buyer has been told then.</summary>
    public virtual bool BuyProduct(
        string productId, Action<CPurchaseData<TPurchaseData>?, TSuccessResponse?>? onSuccess, Action<CPurchaseData<TPurchaseData>>? onFailCallback)
    {
        if (PurchaseRunning)
            return Refuse(EPurchaseFailureReason.ExistingPurchasePending);
        if (purchasing == null || InitializationFailed)
            return Refuse(EPurchaseFailureReason.PurchasingUnavailable);

        purchasingOverlay.SetActive(true);
        if (!DebugMode)
            return Buy();

        debugPurchasingMenu.Set(() => Buy(), () => Refuse(EPurchaseFailureReason.Unknown));
        return true;

        bool Buy()
        {
            (this.onSuccess, onFail) = (onSuccess, Fail);
            if (purchasing.BuyProductId(productId))
                return true;

            ClearCallbacks();
            return Refuse(EPurchaseFailureReason.Unknown);
        }

        bool Refuse(EPurchaseFailureReason reason)
        {
            // Another purchase may still need the overlay.
            if (!PurchaseRunning)
                purchasingOverlay.SetActive(false);
            Fail(new CPurchaseData<TPurchaseData>(productId, purchasing?.StoreController, reason));
            return false;
        }

        void Fail(CPurchaseData<TPurchaseData> data)
        {
            onFailCallback?.Invoke(data);
            OnPurchaseFailed(data);
        }
    }

    public virtual CProductMetadata? GetProductMetadata(string id) => InitializationFailed ? null : purchasing?.GetProductMetadata(id);

    public virtual float GetProductPrice(string id) => InitializationFailed ? 0 : CMath.Round(purchasing?.GetProductPrice(id) ?? 0, 2);

    public virtual void FinishRunningPurchase() => purchasing?.FinishRunningPurchase();

    public bool BuyProductId(string productId)
    {
        if (purchasing?.BuyProductId(productId) != true)
            return false;

        purchasingOverlay.SetActive(true);
        return true;
    }

    protected abstract IStore GetStore();

    protected virtual void OnPurchaseFailed(CPurchaseData<TPurchaseData> data)
    {
    }

    /// <summary>The overlay goes in any case, also when the store reports a purchase twice.</summary>
    protected virtual void OnPurchaseStatusChanged(CPurchaseData<TPurchaseData> data)
    {
        var (succeed, fail) = (onSuccess, onFail);
        ClearCallbacks();
        if (data.PurchaseFailedReason == null)
            succeed?.Invoke(null, null);
        else
            fail?.Invoke(data);
    }

    protected virtual void ClearCallbacks()
    {
        (onSuccess, onFail) = (null, null);
        purchasingOverlay.SetActive(false);
    }
}
