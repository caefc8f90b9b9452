/*
 * Checks the client's arena and league: the order of opponents, win streaks, the defence and its
 * record, places in the league and the season calendar. Each test starts a fresh TestPlayer, then
 * either loads server data through Fill and League or lets the client send a request and plays the
 * server with Server.Answer. Answer hands back the request it answers, so a test can also check
 * what was sent. The "Engine" collection keeps xUnit from running these tests in parallel with
 * other classes of that collection.
 */
using Client;
using ServerData;
using static ServerData.ECellType;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class ArenaTests
{
    [Fact]
    public void Opponents_are_shown_from_weak_to_strong_and_known_by_their_number()
    {
        using var player = new TestPlayer();
        var arena = Fill(player, Team("Strong", 50, FrontLeft, Back), Team("Weak", 1, FrontRight, None), Team("", 20, FlankRight));

        // The order goes by strength, here levels 1, 20 and 50, while Index stays the team's place
        // in the array given to Fill. GetStage takes that number, so GetStage(0) is the strongest
        // team although it is shown last.
        Assert.Equal([1, 2, 0], arena.Enemies!.Select(enemy => enemy.Index));
        var stage = arena.GetStage(0);
        // FrontLeft fills slot 1 and Back slot 2 of the five. The null hero that Team puts first
        // must neither take a slot nor stop the game.
        Assert.Equal([false, true, true, false, false], stage.Rounds[0].Enemies.Select(enemy => enemy != null));
        Assert.Equal((new SCurrency(ECurrencyId.ArenaEnergy, 1), ESceneId.UnchartedIsland, 5), (stage.EntryCosts[0], stage.SceneId, stage.UnitsCount));
        Assert.False(stage.IsBotEnemy);
        Assert.True(arena.GetStage(2).IsBotEnemy);
    }

    [Fact]
    public void Victories_in_a_row_are_worth_more_until_one_is_lost()
    {
        using var player = new TestPlayer();
        var arena = Fill(player, [.. Enumerable.Range(0, 6).Select(i => Team($"{i}", 1, Back))]);
        var points = new List<int>();
        for (var i = 0; i < 6; i++)
        {
            // The reward has to be read before Complete, because the win raises the streak that
            // sets the amount: 10, plus 5 for each win before it, up to four. So the fifth and the
            // sixth win both pay 30.
            var stage = arena.GetStage(i);
            points.Add(((Client.CCurrencyReward)stage.GetRewards()[0]).Currency.Value);
            stage.Complete();
        }

        Assert.Equal([10, 15, 20, 25, 30, 30], points);
        Assert.Equal((4, false, 0), (arena.WinStreak, arena.HasReachedNewWinStreak(), arena.GetCountRemainingStage()));

        // The loss ends the streak, so the next win makes it 1. ProtectWinStreak then brings back
        // the 4 from before the loss instead of adding the new win to it.
        arena.LostStage();
        arena.WinStage(0);
        Assert.Equal((1, true), (arena.WinStreak, arena.HasReachedNewWinStreak()));
        arena.ProtectWinStreak();
        Assert.Equal((4, false), (arena.WinStreak, arena.HasReachedNewWinStreak()));
    }

    [Fact]
    public void Only_a_player_with_a_defence_gets_opponents()
    {
        using var player = new TestPlayer();
        var arena = player.Client.GameModes.Arena;
        var hero = player.Client.Heroes.HeroesList[0];
        // Without a defence the call ends before a request is sent and without running the
        // callback, which would fail the test.
        arena.GenerateNewEnemies(null!, EArenaRefreshPayment.Free, () => Assert.Fail("nobody asked"));
        Assert.Empty(player.Server.Requests);

        // A cell without a hero may be passed as null. It is left out of the request, which then
        // names one hero only.
        arena.SetupNewDefence(new Dictionary<ECellType, CHero?> { [Back] = hero, [FrontLeft] = null });
        var sent = player.Server.Answer<CArenaSetupDefenceRequest>(new CArenaSetupDefenceResponse());
        Assert.Equal([(hero.Uid, Back)], sent.Heroes.Select(at => (at.HeroUid, at.Cell)));
        Assert.Equal((hero.Power, true), (arena.Defense.Power, arena.Defense.IsExistsHeroInDefence(hero)));

        var isDone = false;
        arena.GenerateNewEnemies(null!, EArenaRefreshPayment.Free, () => isDone = true);
        player.Server.Answer<CArenaGenerateEnemiesRequest>(new CArenaGenerateEnemiesResponse([Team("New", 1, Back)], 77, EArenaRefreshPayment.Free));
        Assert.Equal((true, 77, "New"), (isDone, arena.LastRefreshTime, arena.Enemies![0].Username));
    }

    [Fact]
    public void The_record_of_the_defence_is_asked_for_once_an_hour()
    {
        using var player = new TestPlayer();
        var statistics = new CArenaDefenceStatistic(new CArenaDefenceStatisticTransportData(9, 4, 1, 2, 0, 0));
        // Success is the third number over the second: 1 of 4 gives 0.25, and after the refresh 2
        // of 4 gives 0.5.
        Assert.Equal((0.25f, 0f), (statistics.OverallSuccess, statistics.LastWeekSuccess));

        // Select is lazy, so Assert.Equal itself moves the clock while it walks the results:
        // nothing is sent at 3599 seconds, a request goes out at 3600, and ten seconds later the
        // next hour has only begun. The assertion below relies on this having run.
        Assert.Equal([false, true, false], new[] { 3599, 1, 10 }.Select(Refresh));
        Assert.Equal(0.5f, statistics.OverallSuccess);

        bool Refresh(int seconds)
        {
            player.Pass(seconds);
            statistics.TryAutoRefreshDataWithServer(out var isSent, player.Server, player.Resolve<CPlayTimeCounter>(), () => { });
            if (isSent)
                player.Server.Answer<CAutoRefreshArenaDefenceStatisticRequest>(
                    new CAutoRefreshArenaDefenceStatisticResponse(new CArenaDefenceStatisticTransportData(9, 4, 2, 2, 0, 0)));
            return isSent;
        }
    }

    [Fact]
    public void Places_in_the_league_count_equal_points_in_the_order_of_the_list()
    {
        using var player = new TestPlayer();
        var league = player.Client.League;
        var me = player.Client.BaseInfo.PublicUid;

        Assert.Equal(0, league.GetPlayerPosition());
        // The player and "b" both have 50 points, and "b" comes first in the list, so the player
        // is second.
        league.SetupTransportData(League(player, EDivisionId.Wood1, ("a", 30), ("b", 50), (me, 50)));
        Assert.Equal(2, league.GetPlayerPosition());
        // The player is missing from this list and gets place 3, the number of its entries, not
        // the 0 that stands for no league data.
        league.SetupTransportData(League(player, EDivisionId.Wood1, ("a", 30), ("b", 50), ("c", 10)));
        Assert.Equal(3, league.GetPlayerPosition());
    }

    [Theory]
    [InlineData(EDivisionId.Wood1, 6)]          // counted back from the end
    [InlineData(EDivisionId.Bronze3, 4)]
    public void A_league_knows_its_day_and_week(EDivisionId division, int day)
    {
        using var player = new TestPlayer();
        var league = player.Client.League;
        league.SetupTransportData(League(player, division));

        // The season time lies 14 days after the first season began, so two full weeks are over
        // and the third one runs.
        Assert.Equal((day, "3"), (league.GetLeagueDay(), league.GetLeagueSeason()));
        // The energy limit follows the division as soon as the league data is set, with no further
        // call to the wallet.
        Assert.Equal(15 + CGameValuesConfig.Divisions.GetDivisionConfig(division).DivisionBonus.MaxEnergyBonus, player.Wallet.GetMaxEnergy());
    }

    /// <summary>
    /// Loads the teams as if the server had sent them and returns the client's own arena, so later
    /// calls change the state of this player.
    /// </summary>
    private static CArena Fill(TestPlayer player, params CArenaEnemyTransportData[] enemies)
    {
        player.Client.GameModes.Arena.SetupTransportData(new CArenaTransportData(false, 0, new CArenaDefenseTransportData([], "", ""), null, enemies, 0, 0, []));
        return player.Client.GameModes.Arena;
    }

    /// <summary>
    /// Puts a null before the heroes, so that each team also shows that empty entries are skipped.
    /// The heroes share one level, which decides how strong the team is.
    /// </summary>
    private static CArenaEnemyTransportData Team(string name, int level, params ECellType[] cells) => new(
        new CArenaDefenseTransportData(
            [null, .. cells.Select(cell => new CArenaDefenceHeroTransportData(cell, new CHeroTransportData(EHeroId.Peasant, level, [1, 1, 1])))], name, name), [], false);

    /// <summary>
    /// Most times are relative to the test clock, which keeps the day of the league the same
    /// whenever the tests run.
    /// </summary>
    private static CLeagueTransportData League(TestPlayer player, EDivisionId division, params (string Uid, int Points)[] players)
    {
        const int day = CTime.SecondsPerDay;
        var firstSeason = CTime.UnixTimestamp(CLeaguesConfig.StartFirstSeasonTime);
        return new CLeagueTransportData(
            "", division, division, 0, player.Now + 2 * day, player.Now - 3 * day, player.Now + day,
            Array.ConvertAll(players, at => new CCompetitionPlayerTransportData(at.Uid, at.Points, 0, at.Uid, EAvatarId.Default, false)), 1, division, firstSeason + 14 * day);
    }
}
