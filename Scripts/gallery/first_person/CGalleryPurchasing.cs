/*
 * Provides a shop that runs without any real store. CGalleryPurchasing creates the store, and the
 * resolver names the one product in it. Initialize has to come first, as it keeps the listener
 * that every purchase is reported to. A purchase then goes from InitiatePurchase to the listener,
 * and ConfirmPendingPurchase closes it.
 */
using VornEngine;

namespace Client;

/// <summary>Sells a thing that does not exist, for nothing.</summary>
public sealed class CGalleryPurchasing : VornEngine.CPurchasing<object, object>
{
    public override bool DebugMode => true;

    protected override IStore GetStore() => new CGalleryStore();
}

public sealed class CGalleryPurchaseResolver(IStore store) : VornEngine.CPurchaseResolver<object>(store)
{
    public const string Product = "cloud";

    protected override IReadOnlyCollection<string> GetProducts() => [Product];
}

/// <summary>Is open at once, and every purchase succeeds.</summary>
public sealed class CGalleryStore : IStore, IStoreController
{
    private IStoreListener listener = null!;

    public IReadOnlyList<CStoreProduct> Products { get; private set; } = [];

    public void Initialize(IReadOnlyCollection<string> productIds, IStoreListener listener)
    {
        this.listener = listener;
        Products = [.. productIds.Select(id => new CStoreProduct(id, new CProductMetadata(0, "Free", "")))];
        // Comes last, since the listener receives this store and may read the products at once.
        listener.OnInitialized(this);
    }

    public void InitiatePurchase(string productId, string? purpose = null)
    {
        // The id must be among those given to Initialize, otherwise First throws.
        var product = Products.First(product => product.Id == productId);
        // Marks the product as being bought until ConfirmPendingPurchase clears it.
        product.TransactionId = productId;
        listener.ProcessPurchase(product);
    }

    public bool ConfirmPendingPurchase(CStoreProduct product, bool isReceived = true)
    {
        product.TransactionId = null;
        return true;
    }

    /// <summary>
    /// Always fails, so the products stay those from Initialize.
    /// </summary>
    public void FetchAdditionalProducts(IReadOnlyCollection<string> productIds, Action onSuccess, Action<EInitializationFailureReason, string> onFail) =>
        onFail(EInitializationFailureReason.NoProductsAvailable, "");
}
