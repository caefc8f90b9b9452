/*
 * Takes a purchasing component through purchases against a store that is worked by hand, so each
 * test decides when the store answers. Buy starts a purchase through the front, and its two
 * callbacks write the outcome into told. Store.Succeed and Store.Fail then speak to the listener
 * that Initialize received during the constructor's Init call. What the test reads afterwards is
 * told, the overlay, PurchaseRunning and the ids that the store was asked to confirm.
 */
using Engine;

namespace VornEngine.Tests;

[Collection("Engine")]
public sealed class PurchaseTests : IDisposable
{
    private readonly GameRun game = Headless.Start();
    private readonly Store store = new();
    private readonly Front front;
    private readonly List<string> told = [];

    /// <summary>
    /// Selling is static and GetStore reads it without any argument, so the store is put there
    /// before Init. A new test instance replaces it with its own store.
    /// </summary>
    public PurchaseTests()
    {
        Front.Selling = store;
        front = new SceneObject().Add<Front>();
        front.Overlay = new SceneObject("overlay");
        front.Choice = new SceneObject("choice").Add<CPurchasingDebugMenu>();
        front.Init(typeof(Resolver));
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void One_purchase_runs_at_a_time_until_the_game_has_finished_it()
    {
        Assert.True(Buy("gold"));
        Assert.True(front.Overlay.ActiveSelf);
        // A second request is turned down at once, through the failure callback as well as the
        // result, and the overlay stays up for the first.
        Assert.False(Buy("gold"));
        Assert.Equal("failed ExistingPurchasePending", Assert.Single(told));
        Assert.True(front.Overlay.ActiveSelf);

        store.Succeed("gold");
        store.Succeed("gold");      // it may say so twice
        Assert.Equal(["failed ExistingPurchasePending", "bought"], told);
        Assert.False(front.Overlay.ActiveSelf);
        // Success closes the overlay but not the purchase, which runs on until
        // FinishRunningPurchase. The doubled answer leaves one "bought" and one confirmation.
        Assert.True(front.PurchaseRunning);

        front.FinishRunningPurchase();
        Assert.False(front.PurchaseRunning);
        Assert.Equal(["gold"], store.Confirmed);
    }

    [Fact]
    public void A_failure_ends_the_purchase_and_a_doubled_one_closes_what_was_left_open()
    {
        // Products keep the order of GetProducts, so index 1 is wood. Its transaction id marks it
        // as left open, and the duplicate failure of gold therefore confirms wood, not gold.
        store.Products[1].TransactionId = "old";
        Buy("gold");
        store.Fail("gold", EPurchaseFailureReason.DuplicateTransaction);

        Assert.Equal("failed DuplicateTransaction", Assert.Single(told));
        Assert.Equal(["wood"], store.Confirmed);
        Assert.Equal((false, false), (front.Overlay.ActiveSelf, front.PurchaseRunning));
        // No product is called cloud, so the request fails without the store having to answer.
        Assert.False(Buy("cloud"));
        Assert.Equal("failed Unknown", told[^1]);
        Assert.False(front.Overlay.ActiveSelf);
    }

    private bool Buy(string product) => front.BuyProduct(product, (_, _) => told.Add("bought"), data => told.Add($"failed {data.PurchaseFailedReason}"));

    private sealed class Front : CPurchasing<object, object>
    {
        public static Store Selling { get; set; } = null!;

        public SceneObject Overlay { get => purchasingOverlay; set => purchasingOverlay = value; }
        public CPurchasingDebugMenu Choice { set => debugPurchasingMenu = value; }
        public override bool DebugMode => false;

        protected override IStore GetStore() => Selling;
    }

    private sealed class Resolver(IStore store) : CPurchaseResolver<object>(store)
    {
        protected override IReadOnlyCollection<string> GetProducts() => ["gold", "wood"];
    }

    private sealed class Store : IStore, IStoreController
    {
        private IStoreListener listener = null!;

        public List<string> Confirmed { get; } = [];
        public IReadOnlyList<CStoreProduct> Products { get; private set; } = [];

        public void Initialize(IReadOnlyCollection<string> productIds, IStoreListener listener)
        {
            this.listener = listener;
            // The list is filled before OnInitialized, because the listener gets this controller
            // and may read Products from it.
            Products = [.. productIds.Select(id => new CStoreProduct(id, new CProductMetadata(1, "1", "")))];
            listener.OnInitialized(this);
        }

        /// <summary>
        /// Left empty so that a purchase stays pending until the test calls Succeed or Fail.
        /// </summary>
        public void InitiatePurchase(string productId, string? purpose = null)
        {
        }

        public bool ConfirmPendingPurchase(CStoreProduct product, bool isReceived = true)
        {
            Confirmed.Add(product.Id);
            return true;
        }

        public void FetchAdditionalProducts(IReadOnlyCollection<string> productIds, Action onSuccess, Action<EInitializationFailureReason, string> onFail) => onSuccess();

        public void Succeed(string id) => listener.ProcessPurchase(Products.First(product => product.Id == id));

        public void Fail(string id, EPurchaseFailureReason reason) => listener.OnPurchaseFailed(Products.First(product => product.Id == id), reason, "");
    }
}
