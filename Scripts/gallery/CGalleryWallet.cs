/*
 * Shows three buy buttons with a low, a high and a free price, and lets other buttons change the
 * wallet. CGalleryMoney adds or spends a currency; the wallet then reports the change, and
 * CGalleryWallet sets its prices again. The two classes share nothing but the player.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>Changes the wallet, whose bar shows it, and asks for prices.</summary>
public sealed class CGalleryWallet : Component
{
    private CPlayer player = null!;
    private IPrice.Factory priceFactory = null!;

    [Authored] private CBuyButton cheap = null!;
    [Authored] private CBuyButton dear = null!;
    [Authored] private CBuyButton free = null!;

    protected override void OnStart()
    {
        Listen(player.PlayerCurrencies.OnCurrencyChanged, ShowPrices);
        cheap.SetBuyText("Buy");
        // No change has been reported yet, so the first prices are set by hand. ShowPrices ignores
        // both arguments, which are there only to fit the event.
        ShowPrices(ECurrencyId.None, 0);
    }

    private void ShowPrices(ECurrencyId id, int amount)
    {
        cheap.SetPrice(Price(ECurrencyId.Gold, 500), CAnalytics.ECurrencyChangedSource.None);
        dear.SetPrice(Price(ECurrencyId.Hc, 50_000), CAnalytics.ECurrencyChangedSource.None);
        free.SetPrice(priceFactory.Create(new ServerData.CFreePrice(EFreePriceId.TreasureMap, 1)), CAnalytics.ECurrencyChangedSource.None);
    }

    private IPrice Price(ECurrencyId id, int amount) => priceFactory.Create(new ServerData.CCurrencyPrice(new SCurrency(id, amount)));

    private void Ctor(CPlayer player, IPrice.Factory priceFactory)
    {
        this.player = player;
        this.priceFactory = priceFactory;
    }
}

/// <summary>Gives the player something, or takes it.</summary>
public sealed class CGalleryMoney : Component
{
    private CPlayer player = null!;

    [Authored] private ECurrencyId currency;

    /// <summary>Negative for a payment.</summary>
    [Authored] private int amount;

    private void Change()
    {
        // The sign chooses the direction: 300 is added, while -300 is turned round and spent as
        // 300. Zero takes the second way, as a payment of 0.
        if (amount > 0)
            player.PlayerCurrencies.AddCurrency(new SCurrency(currency, amount), Transform, null, CAnalytics.ECurrencyChangedSource.None);
        else
            player.PlayerCurrencies.TryToSpendCurrency(new SCurrency(currency, -amount), Transform, null, CAnalytics.ECurrencyChangedSource.None);
    }

    private void Ctor(CPlayer player) => this.player = player;
}
