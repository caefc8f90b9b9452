/*
 * Lets the game's services log in to a real server through OnlineGame. One test checks the steps
 * reported on the way and the new player at its end; the other checks when deletePlayer replaces
 * the player.
 */
using Engine;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class ConnectionTests
{
    [Fact]
    public void The_way_into_the_game_is_reported_step_by_step()
    {
        using var game = new OnlineGame();
        Assert.True(game.Connect());
        // Fifteen steps, numbered 12 to 26, each once and in this order.
        Assert.Equal(Enumerable.Range(12, 15), game.Steps.Select(step => (int)step));
        Assert.True(game.Player.BaseInfo.IsNewPlayer);
        Assert.Equal(3, game.Player.Heroes.HeroesList.Count);
    }

    [Fact]
    public void A_developer_can_begin_with_a_new_player_at_every_start()
    {
        using var game = new OnlineGame("""<CConfigServer deletePlayer="true"/>""");
        Assert.True(game.Connect());
        var first = game.Player.BaseInfo.PublicUid;
        // A mark among the local preferences, which must go together with the player.
        Preferences.Set("seen", 1);

        Assert.True(game.Connect());            // the game begins again, but was not started anew
        Assert.Equal(first, game.Player.BaseInfo.PublicUid);
        Assert.True(Preferences.Has("seen"));

        game.Restart();
        Assert.True(game.Connect());
        Assert.NotEqual(first, game.Player.BaseInfo.PublicUid);
        Assert.False(Preferences.Has("seen"));
    }
}
