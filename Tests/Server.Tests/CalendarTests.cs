/*
 * Checks what the server grants or refuses as time goes by: energy, daily rewards, play time,
 * trader offers, leagues and the time without adverts. xUnit makes a new instance for each test,
 * so each has its own server and player. Wait moves the server's clock by a request, so days pass
 * without sleeping. Tests send requests through Ask, or through ErrorOf where the error code
 * matters, and call Connect before they read State, so that it shows what the server holds.
 */
using ServerData;

namespace Server.Tests;

public sealed class CalendarTests : IDisposable
{
    private const int Hour = 3600;
    private const int Day = 24 * Hour;

    private readonly TestServer server = new(new ServerOptions { Folder = "", IsDeveloper = true });
    private readonly TestPlayer player;

    public CalendarTests() => player = server.Connect(Play.BeginAt(
        ETutorialSequenceId.RankUp, StagePlace.First with { DungeonId = 2 }, new SCurrency(ECurrencyId.Gold, 100_000)));

    public void Dispose() => server.Dispose();

    [Fact]
    public void Energy_grows_with_time_up_to_its_limit()
    {
        var full = player.State.Amount(ECurrencyId.Energy);
        var cost = StagePlace.First.Rules.EntryCosts[0].Value;
        // The fight costs energy. After an hour the server reports exactly that cost as newly
        // generated, not more, because the balance stops where it began.
        player.Win(StagePlace.First, 4);

        Wait(Hour);
        var answer = player.Connect();

        Assert.Equal(cost, answer.NewlyGeneratedEnergyCount);
        Assert.Equal(full, player.State.Amount(ECurrencyId.Energy));
    }

    [Fact]
    public void What_belongs_to_a_day_comes_back_with_the_next_one()
    {
        var reward = player.Ask<CClaimDailyRewardHitResponse>(new CClaimDailyRewardHitRequest(0)).GeneratedCurrencyReward;
        Assert.Equal(new SCurrency(ECurrencyId.Gold, 50_000), reward);
        player.Ask<CTreasureMapHitResponse>(new CTreasureMapHitRequest(0, false, 0));
        player.Ask<CTreasureMapHitResponse>(new CTreasureMapHitRequest(1, false, 0));
        CHitRequestBase[] onceADay = [new CClaimDailyRewardHitRequest(0), new CTreasureMapHitRequest(0, false, 0)];
        // ErrorOf really sends the request. Here both are refused because the claims above have
        // used up the day.
        Assert.All(onceADay, request => Assert.Equal(EErrorState.InternalHitError, player.ErrorOf(request)));

        Wait(Day);
        // This request brings in the new day: it makes the daily quests, but leaves the last
        // claimed reward at 1.
        var midnight = player.Ask<CMidnightTimeInfoResponse>(new CMidnightTimeInfoRequest());

        Assert.True(midnight.PlayerQuests.isDailyQuestsGenerated);
        Assert.Equal(1, midnight.DailyRewards.LastDailyRewardClaimed);
        // These calls claim again, which is why the last claimed reward is 2 after the next
        // Connect.
        Assert.All(onceADay, request => Assert.Equal(EErrorState.Ok, player.ErrorOf(request)));
        player.Connect();
        Assert.Equal(2, player.State.DailyRewards.LastDailyRewardClaimed);
    }

    [Fact]
    public void Play_time_counts_only_as_fast_as_time_passes()
    {
        // Sixty reports arrive while the server's clock hardly moves, so the 300 seconds they add
        // up to must not be believed yet.
        for (var seconds = 5; seconds <= 300; seconds += 5)        // a clock may be ahead by so much, but only once
            player.Ask<CPlayTimeHitResponse>(new CTodayPlayTimeHitRequest(seconds));
        Assert.Equal(EErrorState.InternalHitError, player.ErrorOf(new CClaimPlayTimeRewardHitRequest(0, EPlayTimeRewardClaimType.Default, 300)));

        Wait(300);
        // No new report is sent after the wait, yet the claim for 300 seconds now passes. The
        // default and the video reward are separate claims, and each can be had once.
        player.Ask<CClaimPlayTimeRewardHitResponse>(new CClaimPlayTimeRewardHitRequest(0, EPlayTimeRewardClaimType.Default, 300));
        player.Ask<CClaimPlayTimeRewardHitResponse>(new CClaimPlayTimeRewardHitRequest(0, EPlayTimeRewardClaimType.VideoReward, 300));
        Assert.Equal(EErrorState.InternalHitError, player.ErrorOf(new CClaimPlayTimeRewardHitRequest(0, EPlayTimeRewardClaimType.VideoReward, 300)));
        player.Connect();
        Assert.Equal(2, player.State.Amount(ECurrencyId.ScrollCommon));
    }

    [Fact]
    public void Play_time_goes_on_while_a_request_waits()
    {
        // Made before the wait but sent after it, and reporting 0 seconds. The claim that follows
        // can pass only if the 300 seconds in between count as play time.
        var late = new CTodayPlayTimeHitRequest(0);
        Wait(300);
        player.Ask<CPlayTimeHitResponse>(late);
        player.Ask<CClaimPlayTimeRewardHitResponse>(new CClaimPlayTimeRewardHitRequest(0, EPlayTimeRewardClaimType.Default, 300));
    }

    [Fact]
    public void The_trader_has_new_offers_after_an_hour_or_for_gold()
    {
        LevelUpTo(CPlayerLevelConfig.TraderUnlockedPlayerLevel);
        var first = player.State.PlayerTraderOffers;
        Assert.Equal(ETraderSpecialOffersId.FirstTimeRefreshOffers, first.SpecialOffersId);
        // The first offers are fresh, so a refresh by time is refused until an hour has passed.
        // Refreshes for gold or for a video do not need that hour, but the second one for a video
        // is refused.
        Assert.Equal(EErrorState.InternalHitError, player.ErrorOf(new CTraderRefreshOffersHitRequest(ETraderRefreshOffersMode.ByTime, 0)));

        var gold = player.State.Amount(ECurrencyId.Gold);
        player.Ask<CTraderRefreshOffersHitResponse>(new CTraderRefreshOffersHitRequest(ETraderRefreshOffersMode.ByCurrency, 0));
        Wait(Hour);
        player.Ask<CTraderRefreshOffersHitResponse>(new CTraderRefreshOffersHitRequest(ETraderRefreshOffersMode.ByTime, 0));
        player.Ask<CTraderRefreshOffersHitResponse>(new CTraderRefreshOffersHitRequest(ETraderRefreshOffersMode.ByVideoReward, 0));
        Assert.Equal(EErrorState.InternalHitError, player.ErrorOf(new CTraderRefreshOffersHitRequest(ETraderRefreshOffersMode.ByVideoReward, 0)));
        player.Connect();
        Assert.Equal(ETraderSpecialOffersId.None, player.State.PlayerTraderOffers.SpecialOffersId);
        // Three refreshes went through, but only the one by currency may cost gold.
        Assert.Equal(gold - CGameValuesConfig.TraderOffersConfig.CurrencyRefreshCost.Value, player.State.Amount(ECurrencyId.Gold));

        // Behind the first mystery offer waits the same gift for everybody, and each offer is sold once.
        player.Ask<CTraderBuyOfferHitResponse>(new CTraderBuyOfferHitRequest(new CTraderBuyOfferHitRecord(0), 0));
        Assert.Equal(EErrorState.InternalHitError, player.ErrorOf(new CTraderBuyOfferHitRequest(new CTraderBuyOfferHitRecord(0), 0)));
        player.Connect();
        Assert.Equal((1, true), (player.State.PlayerTraderOffers.CountPurchasedMysteryOffers, player.State.PlayerTraderOffers.BuyOffersStatus[0]));
    }

    [Fact]
    public void A_league_ends_with_a_reward_and_the_next_league()
    {
        LevelUpTo(CPlayerLevelConfig.ArenaUnlockedPlayerLevel);
        // Reaching the arena's level is enough to be placed in the lowest league used here, Wood3,
        // with a full set of players.
        Assert.Equal(EDivisionId.Wood3, player.State.League!.CurrentLeague);
        Assert.Equal(CLeaguesConfig.MaxPlayersInLeague, player.State.League.Players!.Length);
        // The hero with uid 4 defends here and also fights the opponents below.
        player.Ask<CArenaSetupDefenceResponse>(new CArenaSetupDefenceRequest([new CDungeonHero(4, ECellType.Back)], 0));
        var opponents = player.Ask<CArenaGenerateEnemiesResponse>(new CArenaGenerateEnemiesRequest(EArenaRefreshPayment.Free, 0)).NewEnemies;
        for (var i = 0; i < opponents.Length; i++)
            player.Win(new StagePlace(EGameMode.Arena, default, 0, i), 4);
        player.Connect();
        // The four opponents are worth 10, 15, 20 and 25 points, 70 in all.
        Assert.Equal((int)(10 * (1 + 1.5f + 2 + 2.5f)), player.State.League.LeaguePoints);
        // The reward is refused as long as the league runs; the debug request below ends it at
        // once.
        Assert.Equal(EErrorState.InternalHitError, player.ErrorOf(new CGetLeagueRewardRequest(0)));

        player.Ask<CEndLeagueDebugResponse>(new CEndLeagueDebugRequest(0));
        var standings = player.Ask<CGetLeagueResultResponse>(new CGetLeagueResultRequest(0)).FinalStandings;
        var reward = player.Ask<CGetLeagueRewardResponse>(new CGetLeagueRewardRequest(0));

        Assert.Equal(player.State.PublicUid, standings[0].PublicUid);       // nobody else had time for a victory
        Assert.Equal(1500, reward.FinalRespectReward);
        // Winning moves the player up one league, where the points start at 0 again.
        Assert.Equal((EDivisionId.Wood2, 0), (reward.NewLeague.CurrentLeague, reward.NewLeague.LeaguePoints));
        player.Ask<CLeagueBuyRespectBonusHitResponse>(new CLeagueBuyRespectBonusHitRequest(
            [new(EAffinity.Fire, CHeroRespect.EAttribute.Hp), new(EAffinity.Fire, CHeroRespect.EAttribute.Hp)], 0));
        player.Connect();
        // The second step of the same attribute costs more than the first: 5, then 10, which
        // leaves 1485 of 1500.
        Assert.Equal(1500 - 5 - 10, player.State.Amount(ECurrencyId.RespectPoint));
        Assert.Equal(2, player.State.LeagueRespectLevels.Single(levels => levels.Affinity == EAffinity.Fire).HpRespectValue);
    }

    /// <summary>
    /// If a report of play time arrives after the time without adverts has ended, the next Connect
    /// no longer announces the end. Without such a report the first Connect announces it and the
    /// second is silent.
    /// </summary>
    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void The_end_of_the_time_without_adverts_is_told_once(bool wasGameRunning, bool isTold)
    {
        // The fourth daily reward is eight hours without adverts.
        for (var day = 1; day <= 4; day++)
        {
            Wait(Day);
            player.Ask<CMidnightTimeInfoResponse>(new CMidnightTimeInfoRequest());
            player.Ask<CClaimDailyRewardHitResponse>(new CClaimDailyRewardHitRequest(0));
        }
        // Exactly the eight hours granted, so the time is over at this moment.
        Wait(8 * Hour);
        if (wasGameRunning)
            player.Ask<CPlayTimeHitResponse>(new CTodayPlayTimeHitRequest(0));

        player.Connect();
        Assert.Equal(isTold, player.State.NoAdsData!.CanShowExpiredStatusInfo);
        player.Connect();
        Assert.False(player.State.NoAdsData!.CanShowExpiredStatusInfo);
    }

    /// <summary>
    /// Moves the clock of the server, not of the test, so a call returns at once whatever the
    /// number of seconds.
    /// </summary>
    private void Wait(int seconds) => player.Ask<CFastForwardDebugHitResponse>(new CFastForwardDebugHitRequest(seconds));

    private void LevelUpTo(int level)
    {
        // Adds up the xp of levels 1 to level - 1; for level 3 these are 1 and 2. For level 1 the
        // range is empty and the sum 0.
        var xp = Enumerable.Range(1, level - 1).Sum(CGameValuesConfig.PlayerLevelConfig.GetMaxCountXpPerLevel);
        player.Give(ECurrencyId.PlayerXp, xp);
        player.Connect();
    }
}
