namespace Scripts.Tests;

[Collection("Engine")]
public sealed class SessionTests
{
    [Fact]
    public void A_new_player_connects()
    {
        using var game = new OnlineGame();
        Assert.True(game.Connect());
        Assert.True(game.Player.BaseInfo.IsNewPlayer);
        Assert.Equal(3, game.Player.Heroes.HeroesList.Count);
    }
}
