/*
 * Buys from the trader in a windowed game and checks that the price is taken once, that the reward
 * arrives, and that a bought offer stays bought after a restart. One game, started by the field
 * initialiser with 300,000 gold, serves the test and is closed by Dispose.
 */
using Client;
using Engine;
using ServerData;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class TraderTests : IDisposable
{
    private readonly TestGame game = new(window: true, prepare: player =>
    {
        player.SkipTutorial = ETutorialSequenceId.RankUp;
        player.defaultCurrencies =
        [
            new CConnectionData.SCurrencySettings { id = ECurrencyId.Gold, value = 300_000 },
            new CConnectionData.SCurrencySettings { id = ECurrencyId.PlayerXp, value = 2500 },
        ];
    });

    /// <summary>
    /// Asks the player anew at each use, so a balance needed for comparison must be kept in a local
    /// before the click.
    /// </summary>
    private int Gold => game.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.Gold);

    public void Dispose() => game.Dispose();

    [WindowFact]
    public void What_is_bought_is_paid_once_and_stays_sold_after_a_restart()
    {
        game.Open(EMenuId.TraderMenu);
        game.Run.Run(seconds: 1);
        var before = Gold;
        var cards = Objects.FindAll<CTradeOfferCard>();
        Assert.Equal(10, cards.Length);
        // The reward must not be gold, or price and reward would change the same balance and could
        // not be checked apart.
        var card = cards.First(card => !game.Resolve<CTraderDeals>().IsMystery(card.Index) && card.Offer.Reward is ServerData.CCurrencyReward { Currency.Id: not ECurrencyId.Gold });
        var reward = ((ServerData.CCurrencyReward)card.Offer.Reward).Currency;
        var owned = game.Player.PlayerCurrencies.GetValueCurrencyById(reward.Id);

        game.Click($"offer{card.Index}/buy");
        Assert.Equal(before - ((ServerData.CCurrencyPrice)card.Offer.Price).Currency.Value, Gold);
        Assert.Equal(owned + reward.Value, game.Player.PlayerCurrencies.GetValueCurrencyById(reward.Id));
        Assert.Equal($"You have {owned + reward.Value}", game.TextOf($"offer{card.Index}/reward/Currency/owned"));

        game.Run.Shot("Trader");

        var (index, gold) = (card.Index, Gold);
        game.Run.Click("byGold");
        game.Run.Run(seconds: 0.1f);
        game.Run.Click("byGold");       // a double click buys once
        game.Run.Run(seconds: 1);
        // A second payment would have taken 40,000. The offer bought above no longer counts as
        // bought, so offer 5 is bought for the restart.
        Assert.Equal(gold - 20_000, Gold);
        Assert.False(game.Resolve<CTraderDeals>().IsBought(index));
        game.Click("offer5/buy");
        gold = Gold;
        game.Restart();
        Assert.Equal(gold, Gold);
        Assert.True(game.Resolve<CTraderDeals>().IsBought(5));
    }
}
