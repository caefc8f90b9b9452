/*
 * Checks how the client's prices decide, pay and report, and how a crossed-out price is written.
 * PricesOf binds a price factory in the player's container, Create turns a ServerData price into a
 * client one, and Pay turns the callbacks of TryPay into a string that can be compared. Menus and
 * Store stand in for the shortage menu and the shop, so that a test can see what was opened and
 * can choose the store's texts and values.
 */
using Client;
using Engine;
using ServerData;
using VornEngine;
using static Client.CAnalytics;
using static ServerData.ECurrencyId;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class PriceTests
{
    [Fact]
    public void Whoever_lacks_currency_is_shown_how_much()
    {
        using var player = new TestPlayer(record => record.Wallet.Set(Gold, 300));
        var menus = new Menus();
        var price = PricesOf(player, menus).Create(new ServerData.CCurrencyPrice(new SCurrency(Gold, 500)));

        Assert.False(price.CanBeBought());
        Assert.Equal("fail", Pay(price, ECurrencyChangedSource.Shop));
        // The shortage is handed over as a negative amount: 300 owned less 500 asked gives -200.
        Assert.Equal((new SCurrency(Gold, -200), EMenuId.ShopMenu), menus.Shown);
        Assert.Equal(300, player[Gold]);

        // The source of the payment decides which menu is named as the origin, although the price
        // and the shortage are the same.
        Assert.Equal("fail", Pay(price, ECurrencyChangedSource.ArenaRefreshEnemies));
        Assert.Equal(EMenuId.ArenaEnemySelectMenu, menus.Shown.Source);
    }

    [Fact]
    public void Combined_prices_are_paid_as_a_whole_or_not_at_all()
    {
        using var player = new TestPlayer(record =>
        {
            record.Wallet.Set(Gold, 150);
            record.Wallet.Set(Ore, 8);
        });
        var price = PricesOf(player).Create(new ServerData.CCombinedPrice(
            [new ServerData.CCurrencyPrice(new SCurrency(Gold, 100)), new ServerData.CCurrencyPrice(new SCurrency(Ore, 5))]));

        // The value of a combined price is the sum over its parts, here 100 for the gold and 5 for
        // the ore.
        Assert.Equal(105, price.GetPriceHcValue());
        Assert.Equal("success", Pay(price));
        Assert.Equal((50, 3), (player[Gold], player[Ore]));

        player.Wallet.AddCurrency(new SCurrency(Gold, 1000), null, null, ECurrencyChangedSource.None);
        // Gold would suffice now, but 3 ore do not cover 5, so the gold must stay untouched.
        // Neither callback runs in this case, unlike a single currency price, which reports a
        // failure.
        Assert.Equal("", Pay(price));
        Assert.Equal((1050, 3), (player[Gold], player[Ore]));
    }

    [Fact]
    public void Free_uses_and_videos_are_counted()
    {
        using var player = new TestPlayer();
        var prices = PricesOf(player);
        var free = prices.Create(new ServerData.CFreePrice(EFreePriceId.TreasureMap, 1));
        var video = prices.Create(new ServerData.CRewardedVideoPrice(ERewardedVideoPlacement.StreakProtection, 3));

        Assert.Equal(["success", "fail"], [Pay(free), Pay(free)]);
        // The elements are evaluated from left to right, so these are four payments in a row
        // against a limit of three.
        Assert.Equal(["success", "success", "success", "fail"], [Pay(video), Pay(video), Pay(video), Pay(video)]);
        Assert.False(video.CanBeBought());
    }

    [Theory]
    [InlineData("$4.99", "$9.99")]
    [InlineData("4,99 Kč", "9.99Kč")]
    [InlineData("٤٫٩٩ ر.س", "9.99ر.س")]
    [InlineData("", "9.99")]
    public void The_crossed_out_price_has_the_sign_where_the_store_puts_it(string price, string expected)
    {
        using var player = new TestPlayer();
        var money = new ServerData.CRealMoneyPrice(EInAppPrice.Usd5, EInAppPrice.Usd10);
        // Values are in hundredths: 999 becomes 9.99, and 999 / 499 gives the 200% expected below.
        var store = new Store(GetStoreId(EInAppPrice.Usd5), price, 499, GetStoreId(EInAppPrice.Usd10), 999);
        var real = new Client.CRealMoneyPrice(money, store, player.Resolve<CQrTranslation>(), player.Client);

        Assert.Equal(expected, real.GetFakePrice());
        Assert.StartsWith("200% ", real.GetFakePriceValueText());
        Assert.Equal("success", Pay(real));

        static string GetStoreId(EInAppPrice point) =>
            CGameValuesConfig.Products.GetProduct(CGameValuesConfig.ContextualPricingConfig.GetProduct(point, EContextualPriceTier._100)).StoreId;
    }

    private static Client.IPrice.Factory PricesOf(TestPlayer player, Menus? menus = null)
    {
        var container = player.Resolve<Container>();
        // The bindings must be in place before the factory is resolved. Passing the Menus object
        // in lets the test read Shown from the very instance that the price uses.
        container.Bind<IShortageMenus>().Given(menus ?? new Menus());
        container.Bind<Client.IPrice.Factory>();
        container.Bind<IMaker<ServerData.IPrice, Client.IPrice>>().New<Client.IPrice.CustomFactory>();
        return container.Resolve<Client.IPrice.Factory>();
    }

    private static string Pay(Client.IPrice price, ECurrencyChangedSource source = ECurrencyChangedSource.Shop)
    {
        // Appending keeps a trace of every callback: an empty result means that none ran, and a
        // second one would show as a longer text. It is read right after TryPay, so the callbacks
        // have to run before that returns.
        var result = "";
        price.TryPay(null, source, () => result += "success", () => result += "fail");
        return result;
    }

    private sealed class Menus : IShortageMenus
    {
        public (SCurrency Lacking, EMenuId Source) Shown { get; private set; }

        public void OpenNotEnoughCurrencyMenu(SCurrency currency, EMenuId sourceMenu, bool isAddAction) => Shown = (currency, sourceMenu);
    }

    private sealed class Store(string id, string price, float value, string fakeId, float fakeValue) : CQrPurchasing
    {
        public override bool IsInitialized => true;

        /// <summary>
        /// Only the real product has a readable text; for another one the question mark would turn
        /// up in the result.
        /// </summary>
        public override CProductMetadata? GetProductMetadata(string product) => new((decimal)GetProductPrice(product), product == id ? price : "?", "");

        public override float GetProductPrice(string product) => product == fakeId ? fakeValue : value;

        public override void BuyProduct(EShopOfferId shopOfferId, EProductId productId, Action? onSuccess, Action? onFail) => onSuccess?.Invoke();
    }
}
