/*
 * Checks how prices, products, offers and tabs of the shop refer to each other. A price and a
 * player's tier select a product, a product names the offer it is sold in, and an offer names its
 * own id again in a real money price. Building the shop completes some of these links, so the
 * order in which the shared configurations are first read matters here. Tests that change a
 * product use their own CProductsConfig.
 */
using static ServerData.CGameValuesConfig;
using static ServerData.EContextualPriceTier;
using static ServerData.EShopOfferId;

namespace ServerData.Tests;

public class ShopTests
{
    /// <summary>
    /// Price and tier together pick the product: 10 dollars lead to SpecialPack7 at tier _75 and to
    /// SpecialPack9 at _100. Different prices may meet in one product, as 2 dollars at _50 and 1
    /// dollar at _150 do.
    /// </summary>
    [Theory]
    [InlineData(EInAppPrice.Usd10, _75, EProductId.SpecialPack7)]
    [InlineData(EInAppPrice.Usd10, _100, EProductId.SpecialPack9)]
    [InlineData(EInAppPrice.Usd2, _50, EProductId.SpecialPack2)]        // has one price for everybody
    [InlineData(EInAppPrice.Usd1, _150, EProductId.SpecialPack2)]
    [InlineData(EInAppPrice.Usd100, _200, EProductId.SpecialPack27)]
    [InlineData(EInAppPrice.None, _25, EProductId.None)]
    public void Players_of_different_tiers_pay_with_different_products(EInAppPrice price, EContextualPriceTier tier, EProductId product) =>
        Assert.Equal(product, ContextualPricingConfig.GetProduct(price, tier));

    [Fact]
    public void Unknown_prices_and_offers_are_reported()
    {
        // Read before the log begins, so that lines logged while the shop is built are not
        // compared below.
        var offers = ShopOffers;
        using var log = new TestLog();

        // No price is named for 28, so the log shows the bare number. The answer falls back to
        // SpecialPack9, the product for 10 dollars at tier _100.
        Assert.Equal(EProductId.SpecialPack9, ContextualPricingConfig.GetProduct((EInAppPrice)28, _50));
        Assert.Null(offers.GetShopOfferConfig(CrystalShop_FreeGold));
        Assert.Empty(offers.GetShopTabOffers(EShopTab.None));

        Assert.Equal(
            [
                "Cena pro 28 _50 nenalezena",
                "Pro zadany EShopOfferId=CrystalShop_FreeGold neexistuje zadna shop offer!",
                "Pro zadany EShopTab=None neexistuji zadne shop offers!",
            ],
            log.Lines);
    }

    [Fact]
    public void Offers_stand_on_their_tabs_and_know_themselves_in_their_price()
    {
        Assert.Equal(33, ShopOffers.ShopOffers.Count);
        // The sequences are compared in order, so moving an offer on its tab breaks this test as
        // well as adding one.
        Assert.Equal([35, 1, 25, 26, 34, 5, 21, 22, 23], ShopOffers.GetShopTabOffers(EShopTab.CrystalShop).Select(id => (int)id));
        Assert.Equal([37, 39, 38], ShopOffers.GetShopTabOffers(EShopTab.SpecialShop).Select(id => (int)id));

        // Without a real money price the offer is compared with itself and passes.
        Assert.All(ShopOffers.ShopOffers.Values, offer => Assert.Equal(offer.Price is CRealMoneyPrice price ? price.OfferId : offer.Id, offer.Id));
        Assert.Equal([Preregistration], ShopOffers.ShopOffers.Values.Where(offer => !offer.AutoClaim).Select(offer => offer.Id));
    }

    [Fact]
    public void A_purchase_without_a_start_is_known_by_its_product()
    {
        var products = new CProductsConfig();
        // The store id is matched with its case, so the same id in capitals finds nothing.
        Assert.Equal((38, StarterPack, null), (products.Products.Count, products.GetProduct("qr.starter_pack")!.ShopOfferId, products.GetProduct("QR.STARTER_PACK")));
        Assert.Equal(None, products.GetProduct(EProductId.Preregistration).ShopOfferId);

        // Building the shop pairs the gift for early friends with its product.
        Assert.NotNull(ShopOffers);
        Assert.Equal(Preregistration, Products.GetProduct("qr.pre_registration_reward")!.ShopOfferId);

        using var log = new TestLog();
        // The product already belongs to StarterPack. Pairing it again is reported, yet the new
        // offer replaces the old one.
        products.GetProduct(EProductId.StarterPack).PairWithShopOffer(CrystalShop_Gold);
        Assert.Equal(["Tento CProduct jiz ma definovanou EShopOfferId: StarterPack"], log.Lines);
        Assert.Equal(CrystalShop_Gold, products.GetProduct("qr.starter_pack")!.ShopOfferId);
    }

    [Fact]
    public void A_starter_pack_takes_one_of_its_forms()
    {
        var pack = ShopPacksConfig.GetStarterPackVariantOffer(EPlayerPackId.StarterPackStandard2)!;

        // Variants are counted from 0, so index 3 is Variant4. An index outside 0 to 3 gives None
        // instead of failing.
        Assert.Equal([None, StarterPackStandard2_Variant1, StarterPackStandard2_Variant4, None], [.. new[] { -1, 0, 3, 4 }.Select(pack.GetVariant)]);
        Assert.Equal(EPlayerPackId.StarterPackStandard2, ShopPacksConfig.GetStarterPackIdByVariant(StarterPackStandard2_Variant3));
        Assert.Equal(EPlayerPackId.None, ShopPacksConfig.GetStarterPackIdByVariant(StarterPack));
        Assert.Null(ShopPacksConfig.GetStarterPackVariantOffer(EPlayerPackId.WeeklyPack));
    }
}
