namespace ServerData;

/// <summary>
/// Prices for places where no store answers, such as a developer's machine. They come from tables that are part of this
/// assembly and are read when the first price is asked for.
/// </summary>
public static class CGooglePricesParser
{
    public const string PRICES_FILE_NAME = "inaps.csv";
    public const string TEMPLATES_FILE_NAME = "inaps-templates.csv";
    public const string CURRENCY_FILE_NAME = "country_currency.csv";

    private const string IosPrefix = "ios_";

    private static readonly Lazy<CStorePrices> Prices =
        new(() => new CStorePrices(Read(CURRENCY_FILE_NAME), Read(TEMPLATES_FILE_NAME), Read(PRICES_FILE_NAME)));

    /// <inheritdoc cref="CStorePrices.GetPrice"/>
    public static float GetPrice(string storeId, ECurrencyType currency) => Prices.Value.GetPrice(StripIosPrefix(storeId), currency);

    /// <summary>One platform's store knows our products by longer ids.</summary>
    public static string StripIosPrefix(string storeId) =>
        storeId.StartsWith(IosPrefix, StringComparison.Ordinal) ? storeId[IosPrefix.Length..] : storeId;

    public static ECurrencyType[] GetCurrencyTypes() => Enum.GetValues<ECurrencyType>();

    public static ECountryType[] GetCountryTypes() => Enum.GetValues<ECountryType>();

    private static string Read(string fileName)
    {
        using var stream = typeof(CGooglePricesParser).Assembly.GetManifestResourceStream(fileName)!;
        using var reader = new StreamReader(stream);
        return reader.ReadToEnd();
    }
}
