using System.Globalization;
using VornEngine;

namespace ServerData;

/// <summary>
/// Prices of store products in many currencies. A product that has no price in a currency takes its price in US dollars, at
/// the rate of the first product that has both.
/// </summary>
public sealed class CStorePrices
{
    private readonly Dictionary<string, double> tempaltesDb = [];
    private readonly Dictionary<string, Dictionary<ECurrencyType, double>> productPrices = [];
    private readonly Dictionary<ECurrencyType, double> exchangeRateToUsd = [];
    private readonly Dictionary<ECountryType, ECurrencyType> countryCurrency = [];

    /// <param name="countryCurrencies">A country, its code, its currency and the code of that in each line.</param>
    /// <param name="templates">A template and its price in US dollars in each line.</param>
    /// <param name="products">The export of a store: the price list is the seventh field, the template the last one.</param>
    public CStorePrices(string countryCurrencies, string templates, string products)
    {
        foreach (var line in Lines(countryCurrencies))
        {
            var fields = line.Split(';');
            if (TryFind<ECountryType>(fields[1], out var country) && TryFind<ECurrencyType>(fields[3], out var currency))
                countryCurrency.TryAdd(country, currency);
        }

        foreach (var line in Lines(templates))
        {
            var fields = line.Split(';');
            tempaltesDb.Add(fields[0], double.Parse(fields[1], CultureInfo.InvariantCulture));
        }

        foreach (var line in Lines(products))
        {
            var fields = WithoutTitle(line).Split(',');
            AddProduct(fields[0], fields[6], fields[^1]);
        }
    }

    /// <summary>0 for a product or a currency that the tables don't know.</summary>
    public float GetPrice(string storeId, ECurrencyType currency)
    {
        if (!productPrices.TryGetValue(storeId, out var prices))
        {
            CDebug.LogError("Unknown product " + storeId);
            return 0;
        }

        if (prices.TryGetValue(currency, out var price))
            return (float)price;

        if (exchangeRateToUsd.TryGetValue(currency, out var rate))
            return (float)(prices[ECurrencyType.USD] * rate);

        CDebug.LogError($"Unknown exchange rate for price {currency}");
        return 0;
    }

    private void AddProduct(string storeId, string priceList, string template)
    {
        var prices = new Dictionary<ECurrencyType, double>();
        productPrices.Add(storeId, prices);

        // The list begins with the price that the others were made from.
        var entries = priceList.Split(';');
        for (var i = 2; i < entries.Length; i += 2)
        {
            if (!TryFind<ECountryType>(entries[i].Trim(), out var country) || !countryCurrency.TryGetValue(country, out var currency))
                continue;

            // Countries with the euro have different prices. One of them has to speak for all.
            if (currency != ECurrencyType.EUR || country == ECountryType.DE)
                prices.TryAdd(currency, long.Parse(entries[i + 1], CultureInfo.InvariantCulture) / 1_000_000.0);
        }

        if (prices.TryGetValue(ECurrencyType.USD, out var usdPrice))
        {
            foreach (var (currency, price) in prices)
                exchangeRateToUsd.TryAdd(currency, price / usdPrice);
            return;
        }

        if (!tempaltesDb.TryGetValue(template, out usdPrice))
            CDebug.LogError($"Template {template} not found");
        prices.Add(ECurrencyType.USD, usdPrice);
    }

    /// <summary>All lines but the header.</summary>
    private static IEnumerable<string> Lines(string text) =>
        text.Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries).Skip(1);

    /// <summary>Titles stand in quotes and may hold commas. Nothing behind a second title is needed.</summary>
    private static string WithoutTitle(string line)
    {
        var parts = line.Split('"');
        return parts.Length > 2 ? parts[0] + parts[2] : parts[0];
    }

    /// <summary>Accepts names only, where the platform would also take numbers.</summary>
    private static bool TryFind<T>(string name, out T value) where T : struct, Enum =>
        Enum.TryParse(name, out value) && value.ToString() == name;
}
