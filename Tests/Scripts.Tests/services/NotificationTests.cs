/*
 * Checks the window title that calls a player back once the energy is full. The tests take the
 * focus away, move a clock of their own forward and step the game, which compares and sets the
 * title while it runs. The title read at the start is the measure for the normal state.
 */
using Client;
using Engine;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class NotificationTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(13)]        // a new day has begun, and the server tells all amounts anew
    public void The_title_tells_those_who_look_elsewhere_that_energy_is_full(int hours)
    {
        using var game = new TestGame(player => (player.SkipTutorial, player.defaultCurrencies) = (ETutorialSequenceId.RankUp, [new() { id = ECurrencyId.Energy, value = 14 }]));
        var (name, now) = (App.Title, UtcClock.Now);
        // The clock reads the variable at each call, so a new value in now moves the time of the
        // whole game.
        UtcClock.Use(() => now);
        game.Run.Focus(false);
        game.Run.Step(2);
        // Losing the focus changes nothing as long as the 14 energy are not yet full.
        Assert.Equal(name, App.Title);

        now = now.AddHours(hours);
        game.Run.Step(2);
        Assert.Equal($"Your energy is full – {name}", App.Title);
        // No step follows, so the title must be back at once when the player returns.
        game.Run.Focus(true);
        Assert.Equal(name, App.Title);
    }

    [Fact]
    public void Energy_that_is_spent_behind_other_windows_is_not_full_any_more()
    {
        using var game = new TestGame(player => (player.SkipTutorial, player.defaultCurrencies) = (ETutorialSequenceId.RankUp, [new() { id = ECurrencyId.Energy, value = 14 }]));
        var (name, now) = (App.Title, UtcClock.Now);
        UtcClock.Use(() => now);
        game.Run.Focus(false);
        now = now.AddHours(1);
        game.Run.Step(2);
        Assert.NotEqual(name, App.Title);

        // Spending 5 brings the energy below full while the window is still in the background, so
        // the title has to go back without the focus returning.
        game.Player.PlayerCurrencies.TryToSpendCurrency(new SCurrency(ECurrencyId.Energy, 5), null, null, CAnalytics.ECurrencyChangedSource.None);
        game.Run.Step(2);
        Assert.Equal(name, App.Title);
    }
}
