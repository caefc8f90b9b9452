using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Sells the game's offers for money, one at a time.</summary>
public class CQrPurchasing : CPurchasing<CQrPurchaseProductInfo>
{
    /// <summary>The server has booked a purchase. It is handed out after this.</summary>
    public readonly CEvent<EShopOfferId> PurchaseProcessed = new();

    /// <summary>Nobody waited for it, so it has to be claimed.</summary>
    public readonly CEvent<EShopOfferId> UnresolvedPurchaseProcessed = new();

    private CTooltipManager tooltipManager = null!;
    private CPendingPurchaseCallbacks? pendingPurchaseCallbacks;

    /// <summary>Lets no click through while a purchase runs.</summary>
    [Authored] private SceneObject purchasingOverlay = null!;

    /// <summary>The player is asked for the money, or the store works. Whoever sells hands the purchase out after that.</summary>
    public bool IsPurchaseRunning => pendingPurchaseCallbacks != null;

    /// <summary>Somebody waits for a purchase of which no trace is left.</summary>
    public bool PurchasePending => IsPurchaseRunning && serializedPurchaseStorage.GetExistingPurchase() == null;

    /// <summary>Called after every connection.</summary>
    public virtual void Initialize() => Initialize([.. CGameValuesConfig.Products.Products.Values.Select(product => product.StoreId)]);

    public override void Initialize(string[] productIds)
    {
        Initialized.AddListener(ResetObject);
        base.Initialize(productIds);
        PurchaseFailed.AddListener(OnPurchaseFailed);
    }

    /// <param name="onSuccess">Hands the offer out. The server has done so already.</param>
    public virtual void BuyProduct(EShopOfferId shopOfferId, EProductId productId, Action? onSuccess, Action? onFail)
    {
        if (!IsInitialized || PurchasePending)
        {
            onFail?.Invoke();
            tooltipManager.SetTextLocalizedSimpleTooltip(IsInitialized ? "Purchase.Pending" : "Purchase.Failed");
            return;
        }

        SetActivePurchasingOverlay(true);
        var info = new CQrPurchaseProductInfo { productId = productId, shopOfferId = shopOfferId };
        pendingPurchaseCallbacks = new CPendingPurchaseCallbacks(shopOfferId, onSuccess, onFail);
        InitiatePurchase(CGameValuesConfig.Products.GetProduct(productId).StoreId, info);
    }

    public void SetActivePurchasingOverlay(bool state) => purchasingOverlay.SetActive(state);

    /// <summary>Otherwise it has to be claimed.</summary>
    public bool IsBuyerWaitingFor(EShopOfferId offer) => pendingPurchaseCallbacks?.ShopOfferId == offer;

    public void OnPurchaseCompleted(EShopOfferId offer)
    {
        PurchaseProcessed.Invoke(offer);
        if (IsBuyerWaitingFor(offer))
            EndPurchase()!.SuccessCallback?.Invoke();
        else
            UnresolvedPurchaseProcessed.Invoke(offer);
    }

    public void OnPurchaseFailed()
    {
        if (EndPurchase() is not { } buyer)
            return;             // one that was delivered again; it will come once more

        tooltipManager.SetTextLocalizedSimpleTooltip("Purchase.Failed");
        buyer.FailCallback?.Invoke();
    }

    private CPendingPurchaseCallbacks? EndPurchase()
    {
        SetActivePurchasingOverlay(false);
        var ended = pendingPurchaseCallbacks;
        pendingPurchaseCallbacks = null;
        return ended;
    }

    private void ResetObject() => SetPurchaseResolvingLocked(false);

    private void Ctor(CTooltipManager tooltipManager) => this.tooltipManager = tooltipManager;

    /// <summary>Who waits for the purchase that runs.</summary>
    private sealed record CPendingPurchaseCallbacks(EShopOfferId ShopOfferId, Action? SuccessCallback, Action? FailCallback);
}
