using ServerData;
using static Client.CAnalytics;

namespace Client;

/// <summary>What all prices in currency have in common.</summary>
internal static class CCurrencyPrices
{
    /// <summary>The icon and the amount.</summary>
    public static string GetText(CCurrencyConfigManager currencyManager, SCurrency currency, CCurrencyConfig.ESize size) =>
        $"<sprite=\"{currencyManager.GetConfig(currency.Id)?.GetInlineIcon(size)?.Name}\" index=0> {CFormatter.GetNumberShort(currency.Value)}";

    /// <summary>What the player lacks, as a negative amount.</summary>
    public static SCurrency GetShortfall(CPlayer player, SCurrency price) =>
        new(price.Id, player.PlayerCurrencies.GetValueCurrencyById(price.Id) - price.Value);

    /// <summary>The menu in which the player wanted to pay.</summary>
    public static EMenuId GetSourceMenu(ECurrencyChangedSource spendLocation) => spendLocation switch
    {
        ECurrencyChangedSource.HeroSummon => EMenuId.SummoningMenu,
        ECurrencyChangedSource.Shop => EMenuId.ShopMenu,
        ECurrencyChangedSource.Trader => EMenuId.TraderMenu,
        ECurrencyChangedSource.HeroLevelUp or ECurrencyChangedSource.HeroRankUp => EMenuId.HeroesMenu,
        ECurrencyChangedSource.ItemLevelUp or ECurrencyChangedSource.ItemRankUp => EMenuId.HeroesMenu,
        _ => EMenuId.None,
    };
}
