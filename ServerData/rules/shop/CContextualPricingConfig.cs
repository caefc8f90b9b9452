/*
 * Finds the store product for a price point and a price tier. The constructor registers every
 * price point except None with its full-price product, and gives some of them six further products
 * through AddTiers. GetProduct looks up the price point first and leaves the tier to
 * CContextualPrice, which falls back to the full-price product where the tier has none of its own.
 */
using VornEngine;
using static ServerData.CInAppPrice;

namespace ServerData;

/// <summary>
/// Which store product a player pays for a price point. Some points have other products for players who are asked for less
/// or more than the full price.
/// </summary>
public sealed class CContextualPricingConfig
{
    public const EContextualPriceTier DefaultPriceTier = EContextualPriceTier._100;

    private readonly Dictionary<EInAppPrice, CContextualPrice> pricesDb = [];

    public CContextualPricingConfig()
    {
        // No price point lies below Usd1, so the cheaper tiers stay on it, and only the 150 and
        // 200 percent tiers move up to Usd2.
        AddPrice(EInAppPrice.Usd1, Usd1).AddTiers(Usd1, Usd1, Usd1, Usd1, Usd2, Usd2);
        AddPrice(EInAppPrice.Usd2, Usd2);
        AddPrice(EInAppPrice.Usd3, Usd3).AddTiers(Usd1, Usd2, Usd2, Usd4, Usd5, Usd6);
        AddPrice(EInAppPrice.Usd4, Usd4);
        AddPrice(EInAppPrice.Usd5, Usd5).AddTiers(Usd1, Usd2, Usd3, Usd6, Usd8, Usd10);
        AddPrice(EInAppPrice.Usd6, Usd6);
        AddPrice(EInAppPrice.Usd8, Usd8);
        AddPrice(EInAppPrice.Usd9, Usd9);
        // Tiers can only use price points that exist, so the percentages are approximate: 25
        // percent of 10 is 2.5 and becomes Usd3, 75 percent becomes Usd8, and 125 percent becomes
        // Usd12.
        AddPrice(EInAppPrice.Usd10, Usd10).AddTiers(Usd3, Usd5, Usd8, Usd12, Usd15, Usd20);
        AddPrice(EInAppPrice.Usd12, Usd12);
        AddPrice(EInAppPrice.Usd13, Usd13).AddTiers(Usd3, Usd6, Usd10, Usd17, Usd20, Usd25);
        AddPrice(EInAppPrice.Usd15, Usd15).AddTiers(Usd4, Usd8, Usd12, Usd17, Usd23, Usd30);
        AddPrice(EInAppPrice.Usd17, Usd17);
        AddPrice(EInAppPrice.Usd20, Usd20).AddTiers(Usd5, Usd10, Usd15, Usd25, Usd30, Usd40);
        AddPrice(EInAppPrice.Usd23, Usd23);
        AddPrice(EInAppPrice.Usd25, Usd25);
        AddPrice(EInAppPrice.Usd30, Usd30).AddTiers(Usd8, Usd15, Usd23, Usd40, Usd45, Usd60);
        AddPrice(EInAppPrice.Usd35, Usd35);
        AddPrice(EInAppPrice.Usd40, Usd40).AddTiers(Usd10, Usd20, Usd30, Usd50, Usd60, Usd80);
        AddPrice(EInAppPrice.Usd45, Usd45);
        AddPrice(EInAppPrice.Usd50, Usd50).AddTiers(Usd13, Usd25, Usd40, Usd60, Usd80, Usd100);
        AddPrice(EInAppPrice.Usd60, Usd60);
        AddPrice(EInAppPrice.Usd80, Usd80).AddTiers(Usd20, Usd40, Usd60, Usd100, Usd120, Usd160);
        AddPrice(EInAppPrice.Usd100, Usd100).AddTiers(Usd25, Usd50, Usd80, Usd120, Usd160, Usd200);
        AddPrice(EInAppPrice.Usd120, Usd120);
        AddPrice(EInAppPrice.Usd160, Usd160);
        AddPrice(EInAppPrice.Usd200, Usd200);
    }

    public EProductId GetProduct(EInAppPrice priceId, EContextualPriceTier tierId)
    {
        if (priceId == EInAppPrice.None)
            return EProductId.None;

        if (pricesDb.TryGetValue(priceId, out var price))
            return price.GetProduct(tierId);

        // A price point without an entry is logged and answered with the full-price product of
        // Usd10, whatever the tier. A new member of EInAppPrice therefore needs its own AddPrice
        // call above.
        CDebug.LogError($"Cena pro {priceId} {tierId} nenalezena");
        return Usd10;
    }

    /// <summary>
    /// Returns the new entry so that AddTiers can be chained to it. Registering a price point twice
    /// throws, because Dictionary.Add refuses a known key.
    /// </summary>
    private CContextualPrice AddPrice(EInAppPrice priceId, EProductId defaultProduct)
    {
        var price = new CContextualPrice(priceId, defaultProduct);
        pricesDb.Add(priceId, price);
        return price;
    }

    /// <summary>The products of one price point.</summary>
    public sealed class CContextualPrice
    {
        private readonly Dictionary<EContextualPriceTier, CContextualPriceTier> priceTiers = [];

        public CContextualPrice(EInAppPrice priceId, EProductId defaultProduct)
        {
            PriceId = priceId;
            // The full-price tier goes in at construction, so the fallback in GetProduct has an
            // entry to find even if AddTiers is not called.
            AddTier(DefaultPriceTier, defaultProduct);
        }

        public EInAppPrice PriceId { get; }

        public void AddTier(EContextualPriceTier tierId, EProductId productId) =>
            priceTiers.Add(tierId, new CContextualPriceTier(tierId, productId));

        /// <summary>
        /// The six parameters share one type, so swapped arguments would still compile: keep them
        /// in rising order. There is none for 100 percent, as the constructor has added it, and a
        /// second call on the same price throws.
        /// </summary>
        public void AddTiers(EProductId _25, EProductId _50, EProductId _75, EProductId _125, EProductId _150, EProductId _200)
        {
            AddTier(EContextualPriceTier._25, _25);
            AddTier(EContextualPriceTier._50, _50);
            AddTier(EContextualPriceTier._75, _75);
            AddTier(EContextualPriceTier._125, _125);
            AddTier(EContextualPriceTier._150, _150);
            AddTier(EContextualPriceTier._200, _200);
        }

        /// <summary>
        /// A missing tier yields null and then the full-price entry. Usd2 has no tiers, so _50
        /// still gives Usd2, while Usd3 at _50 gives Usd2.
        /// </summary>
        public EProductId GetProduct(EContextualPriceTier tierId) =>
            (priceTiers.GetValueOrDefault(tierId) ?? priceTiers[DefaultPriceTier]).ProductId;
    }

    /// <summary>The product for players of one price tier.</summary>
    public sealed class CContextualPriceTier(EContextualPriceTier tierId, EProductId productId)
    {
        public EContextualPriceTier TierId { get; } = tierId;
        public EProductId ProductId { get; } = productId;
    }
}
