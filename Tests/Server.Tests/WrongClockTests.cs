/*
 * Starts the server with a clock that is off by minutes up to years, sets it right again, and
 * checks what became of seasons, league, quests and purchases. The constructor prepares for each
 * test a player who has something to lose: paid offers, pass points, arena victories and two days
 * of waiting. Restart brings up a server with another offset on the same folder and connects the
 * player; Wait moves the time of the running one. After Wait the state is old until the next
 * connection.
 */
using Newtonsoft.Json;
using ServerData;

namespace Server.Tests;

/// <summary>The machine's clock is wrong for one start of the game, and then right again.</summary>
public sealed class WrongClockTests : IDisposable
{
    /// <summary>
    /// In seconds, like the clock offset and the times in the state.
    /// </summary>
    private const long Hour = 3600;
    private const long Day = 24 * Hour;
    private const long Year = 365 * Day;
    /// <summary>
    /// The uid of the hero who fights and defends alone, not a position in the list.
    /// </summary>
    private const int Hero = 4;

    /// <summary>
    /// The wishes at the connection, Give and Wait all need a server for developers.
    /// </summary>
    private readonly TestServer server = new(new ServerOptions { Folder = "", IsDeveloper = true });
    private readonly TestPlayer player;

    public WrongClockTests()
    {
        // All the experience that levels 1 to 24 take together, so these levels are already behind
        // the player.
        var xp = Enumerable.Range(1, 24).Sum(CGameValuesConfig.PlayerLevelConfig.GetMaxCountXpPerLevel);
        player = server.Connect(Play.BeginAt(
            ETutorialSequenceId.RankUp, StagePlace.First with { DungeonId = 2 }, new SCurrency(ECurrencyId.PlayerXp, xp)));
        Buy(EShopOfferId.HeroPass_Premium);
        Buy(EShopOfferId.SpecialShop_WeeklyPack);
        player.Give(ECurrencyId.HeroPassPoint, 250);
        player.Ask<CArenaSetupDefenceResponse>(new CArenaSetupDefenceRequest([new CDungeonHero(Hero, ECellType.Back)], 0));
        var opponents = player.Ask<CArenaGenerateEnemiesResponse>(new CArenaGenerateEnemiesRequest(EArenaRefreshPayment.Free, 0)).NewEnemies;
        // Each opponent is beaten once, by position in the list, so there are victories and league
        // points that a wrong clock could take away.
        for (var i = 0; i < opponents.Length; i++)
            player.Win(new StagePlace(EGameMode.Arena, default, 0, i), Hero);

        // Meanwhile the defence is attacked, which costs points.
        Wait(2 * Day);
        player.Connect();
        player.Win(StagePlace.First, Hero);
        player.Ask<CTreasureMapHitResponse>(new CTreasureMapHitRequest(0, false, 0));
        player.Connect();
    }

    public void Dispose() => server.Dispose();

    /// <summary>
    /// Negative offsets set the clock back. Eight days are more than a week, so weekly things are
    /// crossed as well as daily ones.
    /// </summary>
    [Theory]
    [InlineData(-10 * 60)]
    [InlineData(-8 * Day)]
    [InlineData(-3 * Year)]
    [InlineData(-20 * Year)]        // no season had begun
    public void One_that_was_behind_costs_nothing(long offset)
    {
        var before = Progress();

        Restart(offset);
        // Even with the wrong clock, the season that the player sees must still be running.
        Assert.True(player.State.HeroPassSeason.SeasonEndTime > player.State.ServerTime);
        Restart(0);

        Assert.Equal(before, Progress());
    }

    [Fact]
    public void One_that_is_set_right_while_the_game_runs_ends_neither_season_nor_league()
    {
        // Taken before the restart, as each connection replaces the state.
        var (league, pass) = (player.State.League!, player.State.BattlePass.PassRewards);
        Restart(-3 * Year);
        // The server is not started again here: three years behind and then three years forward
        // bring the running one back to the right time.
        Wait(3 * Year);
        player.Ask<CMidnightTimeInfoResponse>(new CMidnightTimeInfoRequest());

        // The league has not ended, so there is no reward to fetch and the request must fail.
        Assert.Equal(EErrorState.InternalHitError, player.ErrorOf(new CGetLeagueRewardRequest(0)));
        player.Connect();
        Assert.Equal((league.LeagueEndTime, league.LeaguePoints), (player.State.League!.LeagueEndTime, player.State.League.LeaguePoints));
        Assert.Equivalent(pass, player.State.BattlePass.PassRewards);
    }

    [Fact]
    public void One_that_was_ahead_lets_nobody_wait()
    {
        // A year ahead the league is over, free opponents are due again and the weekly pack is for
        // sale again. Each of these steps leaves a time that lies in the future once the clock is
        // right.
        Restart(Year);
        player.Ask<CGetLeagueRewardResponse>(new CGetLeagueRewardRequest(0));
        player.Ask<CArenaGenerateEnemiesResponse>(new CArenaGenerateEnemiesRequest(EArenaRefreshPayment.Free, 0));
        Buy(EShopOfferId.HeroPass_Premium);
        Buy(EShopOfferId.SpecialShop_WeeklyPack);

        Restart(0);

        var (state, now) = (player.State, player.State.ServerTime);
        // These times must have come back to the present, at most an hour old and not later than
        // now. If they stayed a year ahead, the player would have to wait that long for the next
        // offers, opponents and pack.
        Assert.All(
            [state.PlayerTraderOffers.GenerationTimestampSeconds, state.GameModes.Arena.LastRefreshTime, state.ShopPacksData.PurchasedWeeklyPackTimeInSeconds],
            time => Assert.InRange(time, now - Hour, now));
        Assert.InRange(state.League!.LeagueEndTime, now, now + (7 * Day));
        Assert.True(state.BattlePass.PassRewards.HasDefaultPremium);

        // One full duration leads from any point of a season to the same point of the next, so the
        // number grows by exactly one and the premium pass has run out.
        Wait(CSeasonsConfig.HeroPassSeasonDurationInSecs);
        player.Connect();
        Assert.Equal(state.HeroPassSeason.ActualSeason + 1, player.State.HeroPassSeason.ActualSeason);
        Assert.False(player.State.BattlePass.PassRewards.HasDefaultPremium);
        Assert.True(player.State.PlayerQuests.isWeeklyQuestsGenerated);
    }

    /// <summary>
    /// The request takes an int; the longest wait here, three years, is 94,608,000 seconds and
    /// fits.
    /// </summary>
    private void Wait(long seconds) => player.Ask<CFastForwardDebugHitResponse>(new CFastForwardDebugHitRequest((int)seconds));

    /// <summary>
    /// The player must learn the new address before connecting. The folder stays the same, so the
    /// server finds the same user again.
    /// </summary>
    private void Restart(long clockOffset)
    {
        server.Restart(clockOffset: clockOffset);
        player.MoveTo(server.Server.Address);
        player.Connect();
    }

    /// <summary>
    /// Pays and confirms directly at the server's payments, without a request of the game. The
    /// product follows from the offer's price in real money; the cast throws for an offer with
    /// another kind of price.
    /// </summary>
    private void Buy(EShopOfferId offer)
    {
        var payments = server.Server.Payments;
        var price = ((CRealMoneyPrice)CGameValuesConfig.ShopOffers.ShopOffers[offer].Price).Price;
        var product = CGameValuesConfig.Products.GetProduct(CGameValuesConfig.ContextualPricingConfig.GetProduct(price, Player.PriceTier));
        Assert.True(payments.Confirm(player.State.UserId, payments.Pay(player.State.UserId, product.StoreId, offer)!.Id, isReceived: true));
    }

    /// <summary>
    /// As text, the parts are compared by value and a failure shows the line that differs. The
    /// server's time is left out, since it moves on between two connections.
    /// </summary>
    private string Progress()
    {
        var state = player.State;
        return JsonConvert.SerializeObject(new
        {
            state.BattlePass,
            state.HeroPassSeason,
            state.LeaguePassRewards,
            state.PlayerQuests,
            state.TreasureMap,
            League = (state.League!.LeaguePoints, state.League.LeagueStartTime, state.League.LeagueEndTime),
            state.GameModes.Arena.Enemies,
            state.Currencies.Currencies,
        }, Formatting.Indented);
    }
}
