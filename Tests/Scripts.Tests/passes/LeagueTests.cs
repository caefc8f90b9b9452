/*
 * Takes a player through the end of a league: the lock, the results, the reward and the start of
 * the next league, along with the ranking list and the arena at the moment of locking. Games come
 * from PassTests.Start. A test gets close to a deadline by restarting with an offset in seconds,
 * computed from LockTime or EndTime, and then crosses it with Wait, which moves the clock kept in
 * the field now. That field must be set from UtcClock.Now after the restart and before the first
 * Wait.
 */
using Client;
using Engine;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class LeagueTests
{
    /// <summary>
    /// The first place in the seasonal rewards below pays the same amount. A tenth of it, 150, is
    /// what the tests expect for the last places.
    /// </summary>
    private const int Wood3Respect = 1500;

    /// <summary>Nobody in the lowest division gets less.</summary>
    private const int LastReward = Wood3Respect / 10;

    /// <summary>
    /// Time that Wait adds to and hands to UtcClock. xUnit creates a new instance for each test, so
    /// it starts at the default DateTime, year 1, until a test assigns it.
    /// </summary>
    private DateTime now;

    [Fact]
    public void A_league_ends_before_the_players_eyes_and_the_next_one_begins()
    {
        using var game = PassTests.Start(level: 9, leaguePoints: 150);
        game.Click("claimPass");
        Assert.True(game.Run.Find<Toggle>("passTab").IsOn);

        // Lands 60 seconds before the lock, so that the Wait of 62 below passes it by two seconds.
        var offset = game.Player.League.LockTime - CTime.UnixTimestamp() - 60;
        game.Restart(offset);
        now = UtcClock.Now;
        game.Click("league");
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.LeagueMenu));

        Wait(game, 62);
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.LeagueExpiredMenu));
        game.Click("ok");
        Assert.False(game.Menus.IsActive());
        // Between lock and end, the league button leads to the same notice again; the results come
        // only after EndTime.
        game.Click("league");
        game.Run.Run(1);
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.LeagueExpiredMenu));

        // The clock stands still between calls of Wait, so the difference is exact and the extra
        // second puts it just past the end.
        Wait(game, game.Player.League.EndTime - CTime.UnixTimestamp() + 1);
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.LeagueResultsMenu));
        Assert.Equal(0, Respect(game));
        game.Click("claim");
        game.Run.Run(1);

        // Without a victory the player is among the last, who cannot fall any lower.
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.LeagueChangedMenu));
        Assert.Equal("Wood III", game.TextOf("division"));
        Assert.Equal(LastReward, Respect(game));
        game.Click("goOn");
        game.Run.Run(1);
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.LeagueMenu));
        Assert.Equal((true, 2L), (game.Player.League.IsValid, game.Player.League.TotalLeagueCount));
        // The 150 points the player started with belonged to the old league's pass, so the new one
        // begins at 0.
        Assert.Equal(0, game.Player.LeaguePassRewards.CountPoints);
    }

    /// <summary>
    /// Both cases must end with the reward paid exactly once, 150 respect, and with the second
    /// league running, whichever side of the claim the break falls on.
    /// </summary>
    [Theory]
    [InlineData(false)]     // the server has never heard of the claim
    [InlineData(true)]      // nobody has seen its answer
    public void A_connection_that_breaks_off_between_results_and_reward_costs_nothing(bool hasArrived)
    {
        using var game = PassTests.Start(level: 9);
        var offset = game.Player.League.EndTime - CTime.UnixTimestamp() + 60;
        game.Restart(offset);
        game.Click("league");
        game.Run.Run(1);
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.LeagueResultsMenu));
        Assert.Equal(0, Respect(game));
        // Claims behind the menu's back with a callback that ignores the answer. The claim is
        // made, but the open results menu learns nothing of it before the restart.
        if (hasArrived)
            game.Resolve<CLeagueClaimer>().Claim(rank: 20, null, (_, _) => { });

        game.Restart(offset);
        game.Click("league");
        game.Run.Run(1);
        // An unrecorded claim brings the results back after the restart, and the player has to
        // claim again. A recorded one leads straight to the menu with the new division.
        if (!hasArrived)
        {
            game.Click("claim");
            game.Run.Run(1);
        }
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.LeagueChangedMenu));
        game.Click("goOn");
        game.Run.Run(1);
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.LeagueMenu));
        Assert.Equal((LastReward, 2L), (Respect(game), game.Player.League.TotalLeagueCount));
    }

    [Fact]
    public void A_league_that_locks_while_the_party_is_chosen_costs_no_energy()
    {
        using var game = PassTests.Start(level: 9);
        game.Restart(game.Player.League.LockTime - CTime.UnixTimestamp() - 60);
        now = UtcClock.Now;
        game.Menus.OpenArenaDefenceMenu(canOpenArenaSelectMenuOnClosedMenu: true, closeCurrentMenu: true);
        game.Run.Run(1);
        game.Click("hero1");
        // Leaving the defence menu opens the enemy selection, as its first argument asks, and the
        // next step finds that menu.
        game.Run.Press(Key.Escape);
        game.Run.Run(2);
        game.Run.Find<CArenaEnemySelectMenu>().OpenPartySelectMenu(stageIndex: 0);
        game.Run.Run(1);
        game.Click("auto");
        game.Run.Run(1.5f);

        // Read before the lock, so that the comparison at the end covers the refused start alone.
        var energy = game.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.ArenaEnergy);
        Wait(game, 62);
        game.Click("large");

        Assert.Contains(Objects.FindAll<CSimpleTooltip>(), tooltip => tooltip.IsActive && tooltip.Content == "The league is over: have a look at it first");
        Assert.Equal(energy, game.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.ArenaEnergy));
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.PartySelect));
    }

    [Fact]
    public void The_ranking_shows_who_rises_and_falls_and_tells_more_about_everybody()
    {
        using var game = PassTests.Start(level: 9);
        game.Click("league");
        // Row 0 is used again below: MarksIn sets it up for one place after another, always with
        // the same competitor, so the click that follows opens the details of that competitor.
        var rows = game.Run.Find<CLeagueRankingList>().Object.GetAllInChildren<CLeagueRankingPlayer>();
        Assert.Equal(CLeaguesConfig.MaxPlayersInLeague, rows.Length);

        var competitor = game.Player.League.Players![0];
        // Of 20 players the first six rise and the last six fall, leaving eight in between. With 8
        // players the two groups would overlap, and rising wins: places 1 to 6 go up, and only 7
        // and 8 go down.
        Assert.Equal("↑↑↑↑↑↑--------↓↓↓↓↓↓", MarksIn(20));
        Assert.Equal("↑↑↑↑↑↑↓↓", MarksIn(8));

        rows[0].Object.Get<Button>()!.Click.Raise();
        game.Run.Run(1);
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.CompetitionDetailMenu));
        // Details are fetched on demand, so one click fills them in for one player and leaves the
        // rest without.
        Assert.Single(game.Player.League.Players, player => player.HasDetail);
        game.Run.Press(Key.Escape);
        game.Run.Run(1);

        game.Click("rewards");
        var rewards = game.Run.Find<CLeagueSeasonalRewardsListUi>();
        Assert.Equal([1500, 1000, 750, 500, 500, 300], rewards.ContentItems.Take(6).Select(place => ((ServerData.CCurrencyReward)place.Rewards[0]).Currency.Value));
        game.Run.Find<CLeagueRewardsMenu>().SetCategory(CSeasonalRewardsConfig.ECategory.Country);
        game.Run.Step(2);
        // The item at index 3 stands for two places together, the fourth and the fifth.
        Assert.Equal("4-5", rewards.GetPoolableItemByActualIndex(3)!.Object.GetInChildren<Label>()!.Text);

        // Asks for the upward mark first, so a row that showed both would count as rising.
        string MarksIn(int countPlayers) => string.Concat(Enumerable.Range(0, countPlayers).Select(index =>
        {
            rows[0].Setup(competitor, index, countPlayers);
            return IsShown("up") ? "↑" : IsShown("down") ? "↓" : "-";
        }));

        // Hidden images are included because a mark that is switched off must still be found.
        // Single throws if the name is missing or occurs twice.
        bool IsShown(string mark) => rows[0].Object.GetAllInChildren<Image>(inactive: true).Single(image => image.Name == mark).Object.ActiveSelf;
    }

    [Fact]
    public void A_competitor_does_not_follow_the_player_out_of_the_league()
    {
        using var game = PassTests.Start(level: 9);
        game.Click("league");
        // The answer takes one second, and Escape comes before it. The run of two seconds then
        // lets it arrive with the player already gone from the menu.
        game.AnswerLater(seconds: 1);
        game.Run.Find<CLeagueRankingPlayer>().Object.Get<Button>()!.Click.Raise();
        game.Run.Press(Key.Escape);
        game.Run.Run(2);
        // Proves that the answer did arrive. Without this check the test would also pass if it
        // were still on its way.
        Assert.Contains(game.Player.League.Players!, player => player.HasDetail);
        Assert.False(game.Menus.IsMenuActive((int)EMenuId.CompetitionDetailMenu));
    }

    private static int Respect(TestGame game) => game.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.RespectPoint);

    /// <summary>
    /// Moves the clock in one jump and holds it there, then runs the game for two seconds so that
    /// menus can react. The jump counts from now, not from the current clock.
    /// </summary>
    private void Wait(TestGame game, long seconds)
    {
        now = now.AddSeconds(seconds);
        UtcClock.Use(() => now);
        game.Run.Run(2);
    }
}
