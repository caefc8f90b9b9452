/*
 * Plays long random sessions and checks that a game loaded afresh from the server describes the
 * same player as the game that was just played. Both tests connect, gain experience, settle and
 * restart once before the random actions begin. The seed feeds the player's choices, and
 * ExpectAgreement makes the final comparison.
 */
namespace Scripts.Tests;

[Collection("Engine")]
public sealed class LongSessionTests
{
    private const string BehindTheLessons = """
        <CConfigServer>
          <connectionData skipTutorial="RankUp" unlockDifficulty="Normal" unlockChapter="1" unlockStage="7">
            <defaultCurrencies id="Gold" value="3000000"/>
            <defaultCurrencies id="Hc" value="2000"/>
            <defaultCurrencies id="Energy" value="150"/>
            <defaultCurrencies id="HeroXpPotion" value="60"/>
            <defaultCurrencies id="ScrollCommon" value="12"/>
            <defaultCurrencies id="Ore" value="8000"/>
            <defaultCurrencies id="IngotWeapon" value="900"/>
            <defaultCurrencies id="IngotRing" value="900"/>
            <defaultCurrencies id="RespectPoint" value="400"/>
          </connectionData>
        </CConfigServer>
        """;

    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void After_a_hundred_actions_game_and_server_agree_on_what_the_player_owns_and_has_done(int seed)
    {
        using var game = new OnlineGame(BehindTheLessons);
        var player = new RandomPlayer(game, seed);
        Assert.True(game.Connect());
        player.GainXp(1800);
        player.Settle();
        player.Restart();
        for (var i = 0; i < 100; i++)
            player.Act();
        ExpectAgreement(game, player);
    }

    [Theory, InlineData(4), InlineData(5)]
    public void Whoever_leaves_the_game_open_for_nights_has_the_same_days_weeks_and_seasons_as_the_server(int seed)
    {
        using var game = new OnlineGame(BehindTheLessons);
        var player = new RandomPlayer(game, seed);
        Assert.True(game.Connect());
        player.GainXp(1800);
        player.Settle();
        player.Restart();
        var season = game.Player.HeroPassSeason.ActualSeason;
        for (var night = 0; night < 6; night++)
        {
            for (var i = 0; i < 15; i++)
                player.Act();
            // Sleep runs past midnight, so the clock crosses at least six midnights in this test,
            // and the season is expected to turn once on the way.
            player.Sleep();
        }
        Assert.Equal(season + 1, game.Player.HeroPassSeason.ActualSeason);
        ExpectAgreement(game, player);
    }

    private static void ExpectAgreement(OnlineGame game, RandomPlayer player)
    {
        // Requests still under way would be lost when the server stops, and the two descriptions
        // would differ for that reason alone.
        player.Settle();
        // Has to be taken before Restart, because afterwards game.Player holds what the server has
        // kept.
        var progress = Progress.Describe(game.Player);
        player.Restart();
        Assert.Equal(Progress.Describe(game.Player), progress);
    }
}
