/*
 * Checks how a league ends, pays and hands over to the next one. Some tests work directly on a
 * Player from PlayerIn and move its clock by setting Now. The others go through a server with
 * ConnectToArena, where time passes only by debug requests, because locks, lost answers and
 * refusals show up there as hits. In both ways a league must be over before its reward can be had,
 * and finishing it opens the next league at once.
 */
using ServerData;

namespace Server.Tests;

public sealed class LeagueTests
{
    /// <summary>
    /// Times in these tests are counted in seconds.
    /// </summary>
    private const int Minute = 60;
    private const int Day = 24 * 60 * Minute;
    /// <summary>
    /// Used as the uid of a hero in parties and in the defence, so the state that ConnectToArena
    /// starts from has to hold a hero with this uid.
    /// </summary>
    private const int Hero = 4;

    /// <summary>
    /// The first place rises from Wood3 but stays in Gold1. Without points a player drops from
    /// Bronze2 to Bronze3, yet does not fall from Bronze3 into the Wood divisions.
    /// </summary>
    [Theory]
    [InlineData(EDivisionId.Wood3, true, EDivisionId.Wood2, 1500)]
    [InlineData(EDivisionId.Wood2, false, EDivisionId.Wood2, 300)]         // nobody falls among the beginners
    [InlineData(EDivisionId.Bronze3, false, EDivisionId.Bronze3, 1350)]
    [InlineData(EDivisionId.Bronze2, false, EDivisionId.Bronze3, 2025)]
    [InlineData(EDivisionId.Gold1, true, EDivisionId.Gold1, 450_000)]
    public void Who_returns_after_the_end_is_paid_for_the_place_and_moves_on(EDivisionId division, bool isFirst, EDivisionId next, int respect)
    {
        var player = PlayerIn(division);
        // A million points put the player ahead of all rivals. Without them the player ends the
        // league with no points.
        if (isFirst)
            player.League.AddPoints(1_000_000, player.Now.Seconds);
        player.Now = player.Now.After(30 * Day);

        Assert.Equal(respect, player.League.Finish());

        Assert.Equal(next, player.League.Division);
        Assert.True(player.League.IsOpenAt(player.Now.Seconds));
        // The league that has just been opened is not over, so it cannot be finished. The wallet
        // is read after this refusal, to show that the second try paid nothing.
        Assert.Throws<Refusal>(() => player.League.Finish());
        Assert.Equal(respect, player.Wallet[ECurrencyId.RespectPoint]);
    }

    [Fact]
    public void A_reward_whose_answer_is_lost_is_paid_once()
    {
        using var server = new TestServer(new ServerOptions { Folder = "", IsDeveloper = true });
        var player = ConnectToArena(server);
        player.Ask<CEndLeagueDebugResponse>(new CEndLeagueDebugRequest(0));
        player.Ask<CGetLeagueResultResponse>(new CGetLeagueResultRequest(0));
        // The fault holds back only the answer to the reward request. The client sees a broken
        // connection, while the server has already paid and moved on to the second league.
        server.Server.Faults = new ServerFaults { HitId = EHitId.GetLeagueRewardRequest, IsSilent = true };
        Assert.ThrowsAny<IOException>(() => player.Send(new CGetLeagueRewardRequest(0)));
        // The fault must be lifted before the reward is asked for again below, or that request
        // would stay without an answer too.
        server.Server.Faults = new ServerFaults();

        player.Connect();

        var respect = player.State.Amount(ECurrencyId.RespectPoint);
        Assert.True(respect > 0);
        Assert.Equal(2, player.State.League!.TotalLeagueCount);
        Assert.Equal(EErrorState.InternalHitError, player.ErrorOf(new CGetLeagueRewardRequest(0)));
        player.Connect();
        Assert.Equal(respect, player.State.Amount(ECurrencyId.RespectPoint));
    }

    [Fact]
    public void A_pass_that_was_paid_at_the_end_of_its_league_opens_with_the_next_one()
    {
        var player = PlayerIn(EDivisionId.Wood3);
        player.Level = CPlayerLevelConfig.ArenaUnlockedPlayerLevel;
        // The store knows a pass by its product, and the product depends on the price tier of the
        // player. So the way leads from the offer to its price, from there to the product of the
        // tier, and then to the store id that is paid.
        var price = ((CRealMoneyPrice)CGameValuesConfig.ShopOffers.ShopOffers[EShopOfferId.LeaguePass_Premium].Price).Price;
        var product = CGameValuesConfig.Products.GetProduct(CGameValuesConfig.ContextualPricingConfig.GetProduct(price, Player.PriceTier));
        player.Purchases.Pay(product.StoreId, EShopOfferId.LeaguePass_Premium);

        player.Now = player.Now.After(30 * Day);
        // Here the old league is over but not yet finished. The payment must outlast this call, so
        // that the pass is premium once Finish has begun the next league.
        player.Purchases.OpenPaidPasses();
        player.League.Finish();
        player.Purchases.OpenPaidPasses();
        Assert.True(player.LeaguePass.HasDefaultPremium);
    }

    [Fact]
    public void A_fight_that_began_before_the_lock_still_counts()
    {
        using var server = new TestServer(new ServerOptions { Folder = "", IsDeveloper = true });
        var player = ConnectToArena(server);
        var league = player.State.League!;
        Assert.Equal(10 * Minute, league.LeagueEndTime - league.LeagueLockTime);
        player.Ask<CArenaSetupDefenceResponse>(new CArenaSetupDefenceRequest([new CDungeonHero(Hero, ECellType.Back)], 0));
        player.Ask<CArenaGenerateEnemiesResponse>(new CArenaGenerateEnemiesRequest(EArenaRefreshPayment.Free, 0));

        // Waiting is counted from the start of the league, so this relies on a league that has
        // only just begun. The fight starts one minute before the lock and ends one minute after
        // it, nine minutes before the league does.
        Wait((int)(league.LeagueLockTime - league.LeagueStartTime) - Minute);
        player.Start(Opponent(0), Hero);
        Wait(2 * Minute);
        var answer = player.Ask<CEndFightHitResponse>(Play.End(Opponent(0), [Hero]));

        Assert.Equal(CLeaguesConfig.WinRewardCount, answer.LeagueTransportData!.LeaguePoints);
        // After the lock no new fight may begin, but the result is not to be had before the end
        // either. Both refusals fall into the ten minutes between.
        Assert.Equal(EErrorState.InternalHitError, player.ErrorOf(Play.Begin(Opponent(1), [Hero])));
        Assert.Equal(EErrorState.InternalHitError, player.ErrorOf(new CGetLeagueResultRequest(0)));

        static StagePlace Opponent(int index) => new(EGameMode.Arena, default, 0, index);
        void Wait(int seconds) => player.Ask<CFastForwardDebugHitResponse>(new CFastForwardDebugHitRequest(seconds));
    }

    [Fact]
    public void Fights_elsewhere_tell_of_the_league_too()
    {
        using var server = new TestServer(new ServerOptions { Folder = "", IsDeveloper = true });
        var player = ConnectToArena(server);

        player.Start(StagePlace.First, Hero);
        var answer = player.Ask<CEndFightHitResponse>(Play.End(StagePlace.First, [Hero]));

        // A campaign fight earns no place in the league, but its answer carries the league data
        // too, here with the division in which a newcomer starts.
        Assert.Equal(CDivisionsConfig.LowestDivision, answer.LeagueTransportData!.CurrentLeague);
    }

    internal static Player PlayerIn(EDivisionId division)
    {
        // The clock stands one minute before the end of a day, so even a short step forward
        // crosses into the next one.
        var player = new Player { Now = new Moment((20_000L * Day) - Minute, Day, null) };
        player.League.Begin(division);
        return player;
    }

    private static TestPlayer ConnectToArena(TestServer server)
    {
        // Adds up the experience of all levels below the one that opens the arena. If that were
        // level 5, the range would give 1, 2, 3 and 4.
        var xp = Enumerable.Range(1, CPlayerLevelConfig.ArenaUnlockedPlayerLevel - 1).Sum(CGameValuesConfig.PlayerLevelConfig.GetMaxCountXpPerLevel);
        return server.Connect(Play.BeginAt(
            ETutorialSequenceId.RankUp, StagePlace.First with { DungeonId = 2 }, new SCurrency(ECurrencyId.PlayerXp, xp)));
    }
}
