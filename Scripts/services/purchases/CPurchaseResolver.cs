using ServerData;
using VornEngine;

namespace Client;

/// <summary>Finds out for which offer a product was bought, and gives it to the buyer once the store has closed the transaction.</summary>
public sealed class CPurchaseResolver : IPurchaseResolver
{
    private CSerializedPurchaseStorage<CQrPurchaseProductInfo> purchaseStorage = null!;
    private CQrPurchasing purchasing = null!;
    private CAnalytics analytics = null!;
    private CQrAppsFlyer appsFlyer = null!;
    private bool resolvingLocked = true;

    /// <summary>One at a time: the store delivers the others again.</summary>
    private Action? purchaseToResolve;

    /// <summary>The only store so far is the test store.</summary>
    public static EStoreId GetStore() => EStoreId.Editor;

    public EPurchaseProcessingResult ProcessPurchase(CStoreProduct product, Func<bool, bool> confirm)
    {
        var offer = FindOffer(product);
        purchaseToResolve = () => Complete(product, offer, confirm);
        TryResolveRunningPurchase();
        return EPurchaseProcessingResult.Pending;
    }

    public void SetPurchaseResolvingLocked(bool state)
    {
        resolvingLocked = state;
        TryResolveRunningPurchase();
    }

    /// <summary>The file may tell of another purchase, so the store's own note comes next, and the product's usual offer last.</summary>
    private EShopOfferId FindOffer(CStoreProduct delivered)
    {
        if (purchaseStorage.GetExistingPurchase() is { } saved && saved.HasInfo() && saved.productId == delivered.Id)
            return saved.projectSpecificProductInfo!.shopOfferId;

        var product = CGameValuesConfig.Products.GetProduct(CGooglePricesParser.StripIosPrefix(delivered.Id))
            ?? throw new CUnsellableException("Purchasing - Empty purchase data - Null product");
        return CQrPurchaseProductInfo.ReadPurpose(delivered.Purpose) is not EShopOfferId.None and var offer ? offer
            : product.ShopOfferId != EShopOfferId.None ? product.ShopOfferId
            : throw new CUnsellableException("Purchasing - Empty purchase data - Unlinked product");
    }

    private void TryResolveRunningPurchase()
    {
        if (resolvingLocked || purchaseToResolve is not { } resolve)
            return;

        purchaseToResolve = null;
        resolve();
    }

    private void Complete(CStoreProduct product, EShopOfferId offer, Func<bool, bool> confirm)
    {
        var transaction = product.TransactionId;

        // With the transaction the server books the reward. Nothing may be handed out before, or it could come twice.
        if (!confirm(purchasing.IsBuyerWaitingFor(offer)))
        {
            purchasing.OnPurchaseFailed();
            return;
        }

        purchasing.OnPurchaseCompleted(offer);
        if (GetStore() == EStoreId.Editor)
            return;

        analytics.LogPurchase(product.Metadata.IsoCurrencyCode, (float)product.Metadata.LocalizedPrice, CGameValuesConfig.Products.GetProduct(product.Id)!.Id, offer, product.Id);
        // Stores of desktops have a transaction for proof, too.
        appsFlyer.LogIapIos(product.Id, transaction, product.Metadata);
    }

    private void Ctor(CSerializedPurchaseStorage<CQrPurchaseProductInfo> purchaseStorage, CQrPurchasing purchasing, CAnalytics analytics, CQrAppsFlyer appsFlyer)
    {
        this.purchaseStorage = purchaseStorage;
        this.purchasing = purchasing;
        this.analytics = analytics;
        this.appsFlyer = appsFlyer;
    }
}
