/*
 * Checks how store prices are read from three texts and converted between currencies. The
 * countries map a country code to a currency, the templates give a price by name, and the product
 * rows hold prices per country in millionths or point to a template. A lookup takes the store's
 * price for the currency if there is one and otherwise converts the dollar price by a rate found
 * in other products. The last test runs the real price data against the product list.
 */
using static ServerData.ECurrencyType;

namespace ServerData.Tests;

public class StorePricesTests
{
    /// <summary>
    /// In the row "euro" the US entry of 5.00 counts, not the leading 4.99. The quoted comma, the
    /// blank before GB and the mixed line ends must not disturb the parser.
    /// </summary>
    private static readonly CStorePrices Prices = new(
        "Country;Code;Currency;Currency code\nUSA;US;Dollar;USD\nGermany;DE;Euro;EUR\r\nAustria;AT;Euro;EUR\nFrance;FR;Euro;EUR\nBritain;GB;Pound;GBP\nNowhere;XX;None;XXX\n",
        "Template;Price\nten;9.99\n",
        """
        Product,State,Kind,Translated,Title,Filled,Prices,Template
        both,,,,"A title, with a comma",,USD;4990000;US;4990000; GB;4490000,ten
        euro,,,,,,USD;4990000;AT;5490000;DE;4990000;FR;5990000;US;5000000,ten
        plain,,,,,,,ten
        lost,,,,,,,eleven
        """);

    /// <summary>
    /// Pounds for "euro" are 5.00 * 4.49 / 4.99, about 4.50, with the rate taken from "both". Euros
    /// for "plain" are 9.99 * 4.99 / 5, about 9.97.
    /// </summary>
    [Theory]
    [InlineData("both", GBP, 4.49)]
    [InlineData("euro", EUR, 4.99)]                     // Germany speaks for all
    [InlineData("euro", GBP, 5.0 * 4.49 / 4.99)]        // at the rate of the product before
    [InlineData("plain", USD, 9.99)]                    // from its template
    [InlineData("plain", EUR, 9.99 * 4.99 / 5)]
    public void A_price_comes_from_the_store_or_from_the_rate(string product, ECurrencyType currency, double price) =>
        Assert.Equal((float)price, Prices.GetPrice(product, currency));

    [Fact]
    public void Unknown_things_cost_nothing_and_are_reported()
    {
        using var log = new TestLog();

        // Parsed after the log is opened, so that complaints from parsing would be caught too.
        var broken = new CStorePrices("\n", "\n", "header\nlost,,,,,,,eleven");
        Assert.Equal((0, 0, 0), (broken.GetPrice("lost", USD), broken.GetPrice("lost", CZK), broken.GetPrice("found", USD)));

        Assert.Equal(["Template eleven not found", "Unknown exchange rate for price CZK", "Unknown product found"], log.Lines);
    }

    [Fact]
    public void Every_store_product_has_a_price_on_a_developers_machine()
    {
        using var log = new TestLog();

        foreach (var product in CGameValuesConfig.Products.Products.Values)
        {
            // The prefix "ios_" must not change the price.
            var price = CGooglePricesParser.GetPrice("ios_" + product.StoreId, USD);
            Assert.Equal(price, CGooglePricesParser.GetPrice(product.StoreId, USD));
            Assert.True(price > 0 || product.Id == EProductId.Preregistration, product.StoreId);
        }
        Assert.InRange(CGooglePricesParser.GetPrice("qr.specialpack9", CZK), 200, 300);
        Assert.Empty(log.Lines);
    }
}
