/*
 * Checks how a player gets into the server and stays known to it: by ticket and token, after
 * deletion, migration and a restart, and with the wishes, versions and faults that developers set.
 * Most tests share the server of the fixture and keep apart by connecting players of their own,
 * each with a new user id. Tests that need other options, faults or a restart start a server for
 * themselves, so the others do not feel it.
 */
using System.Diagnostics;
using ServerData;

namespace Server.Tests;

public sealed class ConnectionTests(TestServer server) : IClassFixture<TestServer>
{
    [Fact]
    public void A_new_player_stands_before_the_first_fight()
    {
        var state = server.Connect().State;

        Assert.True(state.IsNewPlayer);
        Assert.Equal([EHeroId.GuardianOfLight, EHeroId.MasterMeteorite, EHeroId.Marcigold], state.Heroes.Heroes.Select(hero => hero.Id));
        Assert.Equal([1, 2, 3], state.Heroes.Heroes.Select(hero => hero.Uid));
        // All values of the enum but one are listed, even those of which the player has nothing;
        // Play.Amount relies on finding them.
        Assert.Equal(Enum.GetValues<ECurrencyId>().Length - 1, state.Currencies.Currencies.Length);
        Assert.Equal(15, state.Amount(ECurrencyId.Energy));
        Assert.Null(state.League);
        Assert.Null(state.NoAdsData);
    }

    [Fact]
    public void Only_the_last_token_of_a_player_counts()
    {
        var player = server.Connect();
        var first = player.Token;
        // Ask does not store the new token in the player, so both are at hand for the loop.
        var second = player.Ask<CRefreshTokenResponse>(new CRefreshTokenRequest(player.Ticket, null)).CommunicationToken;

        // The valid token comes last, which also shows that the refused attempts before it did not
        // spoil it.
        foreach (var token in new[] { first, null, second })
        {
            player.Token = token;
            var expected = token == second ? EErrorState.Ok : EErrorState.InvalidCommunicationToken;
            Assert.Equal(expected, player.ErrorOf(new CTodayPlayTimeHitRequest(0)));
        }
    }

    [Fact]
    public void Nobody_connects_without_a_valid_ticket()
    {
        var player = server.Connect();
        // Nothing at all, nonsense in three parts, a valid ticket with one letter too many, and
        // one without its dots.
        var tickets = new[] { "", "x.y.z", player.Ticket + "A", player.Ticket.Replace('.', '_') };

        Assert.All(tickets, ticket => Assert.Equal(
            EErrorState.InvalidServiceValidation, player.ErrorOf(new CConnectHitRequest(ticket, true, "device", new CConnectionTransportData()))));
    }

    [Fact]
    public void A_deleted_player_begins_anew()
    {
        var player = server.Connect();
        // After this fight the player is no longer new; otherwise being new at the end would prove
        // nothing.
        player.Win(Play.FirstFight, 1, 2, 3);
        var uid = player.State.PublicUid;

        player.Ask<CDeletePlayerHitResponse>(new CDeletePlayerHitRequest(player.Ticket, true, "device", null));

        // The token dies with the player, while the ticket still works: the same user connects and
        // gets another public uid.
        Assert.Equal(EErrorState.InvalidCommunicationToken, player.ErrorOf(new CTodayPlayTimeHitRequest(0)));
        player.Connect();
        Assert.True(player.State.IsNewPlayer);
        Assert.NotEqual(uid, player.State.PublicUid);
    }

    [Fact]
    public void The_progress_of_this_device_can_move_to_another_sign_in()
    {
        var player = server.Connect();
        var other = server.Connect();
        player.Win(Play.FirstFight, 1, 2, 3);
        // Shows the progress behind the other ticket, which is that of a fresh player with three
        // heroes, before anything is moved.
        Assert.Equal(3, player.Ask<CPlayerProgressDataResponse>(new CPlayerProgressDataRequest(other.Ticket, 0)).Heroes!.Heroes.Length);

        // With useCurrent the progress of the asking player wins and replaces that of the other
        // sign-in.
        player.Ask<CMigrateResponse>(new CMigrateRequest(useCurrent: true, other.Ticket, 0));

        Assert.Equal(EErrorState.Ok, player.ErrorOf(new CTodayPlayTimeHitRequest(0)));        // the game goes on without a new connection
        other.Connect();
        Assert.Equal(player.State.PublicUid, other.State.PublicUid);
        Assert.False(other.State.IsNewPlayer);
    }

    [Fact]
    public void Requests_of_developers_are_unknown_to_other_servers()
    {
        var wishes = Play.BeginAt(ETutorialSequenceId.RankUp, default, new SCurrency(ECurrencyId.Hc, 1000));
        wishes.OverrideUid = "somebody else";
        var player = server.Connect(wishes);

        // The wishes do not make the connection fail; they are just not granted. A debug request,
        // on the other hand, is answered with an error.
        Assert.True(player.State.IsNewPlayer);
        Assert.NotEqual("somebody else", player.State.UserId);
        Assert.Equal(0, player.State.Amount(ECurrencyId.Hc));
        Assert.Equal(EErrorState.ParseUnkownHitName, player.ErrorOf(new CFastForwardDebugHitRequest(1000)));
    }

    [Fact]
    public void Developers_get_the_level_and_the_amounts_that_they_wish_for()
    {
        using var forDevelopers = new TestServer(new ServerOptions { Folder = "", IsDeveloper = true });
        SCurrency[] wished = [new(ECurrencyId.Energy, 2), new(ECurrencyId.PlayerXp, 5000), new(ECurrencyId.MultiBattle, 1), new(ECurrencyId.Gold, 7)];
        var player = forDevelopers.Connect(Play.BeginAt(ETutorialSequenceId.RankUp, default, wished));

        Assert.InRange(player.State.PlayerLevelProgress.Level, CPlayerLevelConfig.ArenaUnlockedPlayerLevel, 100);
        Assert.NotNull(player.State.League);
        // Experience is left out of the comparison, because it shows in the level; the other
        // amounts must match exactly, even where a new player would have had more.
        Assert.All(wished.Where(currency => currency.Id != ECurrencyId.PlayerXp), currency => Assert.Equal(currency.Value, player.State.Amount(currency.Id)));
    }

    [Fact]
    public void A_game_of_another_version_is_told_to_update()
    {
        using var strict = new TestServer(new ServerOptions { Folder = "", GameVersion = "1.2.3" });
        var player = strict.NewPlayer();
        // Static, so it holds for the requests of all players in the process. Send is used because
        // Ask would fail on the answer expected here.
        CBaseRequestData.Version = "1.2.2";
        Assert.IsType<CHitBadGameVersionResponse>(player.Send(new CValidateDbHitRequest()));

        CBaseRequestData.Version = "1.2.3";
        Assert.True(player.Ask<CValidateDbHitResponse>(new CValidateDbHitRequest()).IsSuccess);
    }

    [Fact]
    public void Developers_can_let_the_server_fail()
    {
        using var faulty = new TestServer();
        var player = faulty.Connect();

        // With a HitId the fault strikes this one request; the next line shows that others are
        // still answered.
        faulty.Server.Faults = new ServerFaults { HitId = EHitId.SummonHeroesRequest, Error = EErrorState.PlannedMaintenance };
        Assert.Equal(EErrorState.PlannedMaintenance, player.ErrorOf(new CSummonHeroesHitRequest(EScrollRarity.Common, false, default, false, -1, 0)));
        Assert.Equal(EErrorState.Ok, player.ErrorOf(new CTodayPlayTimeHitRequest(0)));

        // Replaces the earlier fault as a whole, so the error is gone. Without a HitId the delay
        // also holds for the connection that is timed here.
        faulty.Server.Faults = new ServerFaults { Delay = TimeSpan.FromMilliseconds(200) };
        var start = Stopwatch.GetTimestamp();
        player.Connect();
        Assert.True(Stopwatch.GetElapsedTime(start) >= faulty.Server.Faults.Delay);

        // The fight is over, but nobody hears of it.
        player.Start(Play.FirstFight, 1, 2, 3);
        // Set after the start, so only the end is lost. The server closes without an answer, which
        // the player sees as the end of the stream.
        faulty.Server.Faults = new ServerFaults { IsSilent = true };
        Assert.Throws<EndOfStreamException>(() => player.Send(Play.End(Play.FirstFight, [1, 2, 3])));
        faulty.Server.Faults = new ServerFaults();
        // Sends the same end again, marked as a retry, as the game would after a lost answer. It
        // must be accepted, and the victory must count.
        player.Ask<CEndFightHitResponse>(Play.End(Play.FirstFight, [1, 2, 3], isRetry: true));
        player.Connect();
        Assert.False(player.State.IsNewPlayer);
    }

    [Fact]
    public void What_was_answered_survives_the_end_of_the_server()
    {
        using var mortal = new TestServer();
        var player = mortal.Connect();
        player.Win(Play.FirstFight, 1, 2, 3);
        player.Summon(EScrollRarity.Uncommon);
        player.Summon(EScrollRarity.Uncommon);

        mortal.Restart();
        player.MoveTo(mortal.Server.Address);

        // Comes before the connection on purpose, since connecting would bring a new token and
        // hide whether the old one outlived the restart.
        player.Summon(EScrollRarity.Rare);      // the token goes on, too
        player.Connect();
        // The first two were summoned before the restart and the third after it; their order must
        // be kept.
        Assert.Equal([EHeroId.Witch, EHeroId.WarHound, EHeroId.Valkyrie], player.State.Heroes.Heroes.Select(hero => hero.Id));
    }
}
