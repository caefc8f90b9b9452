/*
 * Offers products, asks the player through a dialog, records payments with ITestPayments and hands
 * them to the listener. Initialize builds the products and starts Open, which reports readiness a
 * frame later and delivers the payments still open. InitiatePurchase sends the dialog's answer to
 * Pay, which records a payment and delivers it after a delay. A delivered payment ends at once if
 * the listener answers Complete, otherwise through ConfirmPendingPurchase.
 */
using System.Collections;
using System.Globalization;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>
/// A store that takes no money. It asks the player as a real one would, keeps what was "paid" with the game's own server, and
/// delivers it again after every start until the game confirms it.
/// </summary>
public sealed class CTestStore : Component, IStore, IStoreController
{
    public const float SecondsOfWork = 1;

    /// <summary>
    /// Left out when the products are built, so a purchase started with this id would find no
    /// product and throw.
    /// </summary>
    private static readonly string NeverSold = CGameValuesConfig.Products.GetProduct(EProductId.Preregistration).StoreId;

    private ITestPayments payments = null!;
    private CPersistentMenuManager menuManager = null!;
    private IStoreListener listener = null!;
    private Routine? opening;

    public IReadOnlyList<CStoreProduct> Products { get; private set; } = [];

    private static string Buyer => CPlayerPrefsX.GetString(CPlayerBaseInfo.LastKnownUserUidPrefsKey);

    public void Initialize(IReadOnlyCollection<string> productIds, IStoreListener listener)
    {
        this.listener = listener;
        // Built once, so a repeated Initialize keeps the same product objects and only changes the
        // listener and opens again.
        if (Products.Count == 0)
            Products = [.. productIds.Where(id => id != NeverSold).Select(id => new CStoreProduct(id, Describe(id)))];
        // Without this, two calls within one frame would report readiness and deliver the open
        // payments twice.
        Stop(opening);
        opening = Run(Open());
    }

    public void InitiatePurchase(string productId, string? purpose = null)
    {
        var product = Products.First(product => product.Id == productId);
        // The offer travels inside the purpose text, and Deliver writes it onto the product in the
        // same form.
        var offer = CQrPurchaseProductInfo.ReadPurpose(purpose);
        // A menu that fails to open counts as a refusal, so the listener is answered in that case
        // too.
        menuManager.OpenMenu<CTestPurchaseMenu>(
            EMenuId.TestPurchase, menu => menu!.Ask(offer, product.Metadata.LocalizedPriceString, isAgreed => Pay(product, offer, isAgreed)),
            onFail: () => Pay(product, offer, isAgreed: false), closeCurrent: true);
    }

    public bool ConfirmPendingPurchase(CStoreProduct product, bool isReceived = true)
    {
        if (product.TransactionId is not { } transaction)
            return false;

        if (!payments.Confirm(Buyer, transaction, isReceived))
        {
            // Who waits for it hears that nothing was bought, and may buy again. It must not come later as well.
            if (isReceived)
                payments.Cancel(Buyer, transaction);
            return false;
        }

        // Cleared only after a successful confirmation, so a second call for the same payment
        // returns false at the top.
        product.TransactionId = product.Purpose = null;
        return true;
    }

    public void FetchAdditionalProducts(IReadOnlyCollection<string> productIds, Action onSuccess, Action<EInitializationFailureReason, string> onFail) =>
        onFail(EInitializationFailureReason.NoProductsAvailable, "There are no others");

    private static CProductMetadata Describe(string id)
    {
        // A price of 4.99 gives 499 as the amount and $4.99 as the text; the invariant culture
        // keeps the dot in any language.
        var price = (decimal)CGooglePricesParser.GetPrice(id, ECurrencyType.USD);
        return new CProductMetadata(decimal.Round(price * 100), price.ToString("$0.00", CultureInfo.InvariantCulture), nameof(ECurrencyType.USD));
    }

    /// <summary>In the next frame, because the game still reads the player's record.</summary>
    private IEnumerator Open()
    {
        yield return null;
        opening = null;
        var open = payments.GetOpen(Buyer);
        // Set before the listener hears of readiness, so it can already see which products have an
        // open payment. Those without one get null, which also clears an old id.
        foreach (var product in Products)
            product.TransactionId = open.FirstOrDefault(payment => payment.ProductId == product.Id)?.Id;
        listener.OnInitialized(this);
        foreach (var payment in open)
            Deliver(payment);
    }

    private void Pay(CStoreProduct product, EShopOfferId offer, bool isAgreed)
    {
        // The payment is recorded before the delay, so if the game is closed in between, Open
        // finds it at the next start.
        if (!isAgreed)
            listener.OnPurchaseFailed(product, EPurchaseFailureReason.UserCancelled, "");
        else if (payments.Pay(Buyer, product.Id, offer) is { } payment)
            this.Timer(() => Deliver(payment), SecondsOfWork, pUseTimeScale: false);
        else
            listener.OnPurchaseFailed(product, EPurchaseFailureReason.ProductUnavailable, $"{offer} cannot be bought now");
    }

    private void Deliver(CTestPayment payment)
    {
        // The listener receives nothing but the product, so the transaction and purpose must be on
        // it before ProcessPurchase.
        var product = Products.First(product => product.Id == payment.ProductId);
        (product.TransactionId, product.Purpose) = (payment.Id, new CQrPurchaseProductInfo { shopOfferId = payment.Offer }.Purpose);
        if (listener.ProcessPurchase(product) == EPurchaseProcessingResult.Complete)
            payments.Cancel(Buyer, payment.Id);
    }

    private void Ctor(ITestPayments payments, CPersistentMenuManager menuManager)
    {
        this.payments = payments;
        this.menuManager = menuManager;
    }
}
