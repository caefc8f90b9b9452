/*
 * Checks what depends on the clock or on the player's level: the change of day, energy, daily and
 * play time rewards, time without adverts, popups and features that open at a level. The clock
 * stands still until a test moves it with Pass, which runs no frame; Game.Step runs the frames in
 * which the game notices by itself that time has gone by. The client asks the server for a new day
 * through TryRefreshMidnightTime, and the test answers with NewDay or leaves the request open. A
 * TestPlayer starts at noon, so half a day leads to midnight.
 */
using Client;
using ServerData;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class DayTests
{
    private const int Day = CTime.SecondsPerDay;

    [Fact]
    public void A_new_day_is_asked_for_once()
    {
        using var player = new TestPlayer();
        var told = new List<string>();
        player.Client.OnMidnightTimeRefresh.AddListener(() => told.Add("new day"));
        // Uses up the first reward, so that CanClaimFirstReward can only become true again through
        // the new day.
        player.Client.GrandRitual.ClaimCurrentReward();
        player.Pass(3600);
        Assert.False(player.Client.TryRefreshMidnightTime());

        player.Pass(Day);
        Assert.True(player.Client.TryRefreshMidnightTime(() => told.Add("done")));
        // While the first request is open a second call returns false and sends nothing, as the
        // single request shows.
        Assert.False(player.Client.TryRefreshMidnightTime());
        Assert.Single(player.Server.Requests);
        // Play time goes back to zero when the day is asked for, before the server has answered.
        Assert.Equal(0, player.Resolve<CPlayTimeCounter>().GetTotalPlayTimeSeconds());

        player.Server.Answer<CMidnightTimeInfoRequest>(player.NewDay());
        // The callback of the caller runs before the listeners of the event.
        Assert.Equal(["done", "new day"], told);
        Assert.True(player.Client.GrandRitual.CanClaimFirstReward());

        player.Pass(Day);
        Assert.True(player.Client.TryRefreshMidnightTime());
    }

    [Fact]
    public void A_new_connection_makes_up_for_a_day_that_was_never_answered()
    {
        using var player = new TestPlayer();
        player.Pass(Day);
        player.Client.TryRefreshMidnightTime();

        // The connection brings the state of the current day, so nothing is left to ask for. It
        // also drops the open request, which would otherwise block the day after.
        player.Connect();
        Assert.False(player.Client.TryRefreshMidnightTime());
        player.Pass(Day);
        Assert.True(player.Client.TryRefreshMidnightTime());
    }

    [Fact]
    public void Whoever_starts_the_game_some_seconds_before_midnight_has_the_new_day_already()
    {
        using var player = new TestPlayer();
        // Three seconds before midnight. The client treats a start this close as part of the
        // coming day, so passing midnight neither asks for a day nor resets the play time: all 60
        // seconds count.
        player.Pass(Day / 2 - 3);
        player.Connect();

        player.Pass(60);
        Assert.False(player.Client.TryRefreshMidnightTime());
        Assert.Equal(60, player.Resolve<CPlayTimeCounter>().GetTotalPlayTimeSeconds());
    }

    [Theory]
    [InlineData(-3)]        // the server reckons some seconds ahead
    [InlineData(3)]         // the machine has slept, and the game has not looked at the clock since
    public void Energy_may_grow_on_the_server_first(int secondsAfterPoint)
    {
        using var player = new TestPlayer();
        player.Pass(Day / 2 - 60);
        SCurrency[] price = [new(ECurrencyId.Energy, 5)];
        // The price is paid on the client and, through Connect, in the server's record too, so
        // both sides start from the same 10 energy.
        player.Wallet.TryToSpendCurrencies(price, CAnalytics.ECurrencyChangedSource.Fight);
        player.Connect(record => record.Wallet.Pay(price));
        // Stops three seconds before or after the moment when the next point is due on the
        // client's clock.
        player.Pass(CGameValuesConfig.Currencies.GetEnergyRefreshSeconds(player.Wallet.GetMaxEnergy()) + secondsAfterPoint);

        Assert.True(player.Client.TryRefreshMidnightTime());
        player.Server.Answer<CMidnightTimeInfoRequest>(player.NewDay());
        // 10 and the one point that has grown. Whichever side counts it first, it must be neither
        // lost nor added twice.
        Assert.Equal(11, player[ECurrencyId.Energy]);
    }

    [Fact]
    public void No_energy_grows_beside_that_of_a_new_level_which_the_player_has_not_seen()
    {
        using var player = new TestPlayer();
        player.Wallet.TryToSpendCurrencies([new(ECurrencyId.Energy, 2)], CAnalytics.ECurrencyChangedSource.Fight);
        player.Client.LevelProgress.Refresh(100, null);
        player.Pass(Day / 4);
        // Six hours have passed, but the gift of the new level is still unclaimed, so nothing
        // grows. Otherwise the two spent points would be back before the gift.
        player.Wallet.TryToRegenerateEnergy();
        player.Client.LevelProgress.ClaimGifts(2);

        // The 5 energy of the gift are added in full, even beyond the maximum: two below it become
        // three above it.
        Assert.Equal(player.Wallet.GetMaxEnergy() - 2 + 5, player[ECurrencyId.Energy]);
    }

    [Fact]
    public void Daily_rewards_wait_for_the_next_day()
    {
        using var player = new TestPlayer();
        Assert.False(player.Client.DailyRewards.TryGetNextClaimableDailyReward(out _));
        // Daily rewards start only after six stages of the first chapter.
        foreach (var stage in player.Client.GameModes.Campaign.Difficulties[0].Chapters.Get(0).Stages.Take(6))
            stage.Complete(3, 40);
        Assert.True(player.Client.DailyRewards.TryGetNextClaimableDailyReward(out var sequence));
        var rewards = player.Resolve<CDailyReward.Factory>().Create(sequence);

        Assert.True(rewards[0].TryClaim(0));
        // After a claim both the same reward and the next one are refused. Refused claims send
        // nothing, so one request remains.
        Assert.False(rewards[0].TryClaim(0) || rewards[1].TryClaim(0));
        Assert.Equal([(true, false, false), (false, false, true)], rewards.Take(2).Select(at => (at.IsClaimed, at.IsClaimable, at.IsClaimableTomorrow)));
        Assert.Single(player.Server.Requests);

        player.Pass(Day);
        // The date alone opens the next reward; the client has not asked for the new day here.
        Assert.True(rewards[1].TryClaim(0));
    }

    [Fact]
    public void Play_time_counts_while_the_game_has_the_focus_and_stops_at_midnight()
    {
        using var player = new TestPlayer();
        var counter = player.Resolve<CPlayTimeCounter>();

        player.Play(minutes: 20);
        counter.SetActiveCalculatedPlayTime(false);
        // Losing the focus reports the time played so far, 20 minutes or 1200 seconds.
        Assert.Equal(1200, player.Server.Answer<CTodayPlayTimeHitRequest>(new CPlayTimeHitResponse()).TodayPlayTime);
        player.Pass(3600);
        counter.SetActiveCalculatedPlayTime(true);
        player.Pass(60);
        Assert.Equal(1260, counter.GetTotalPlayTimeSeconds());
        // A gap of 60 seconds between two readings counts, one of 600 does not, since the game
        // cannot have been running through it.
        player.Pass(600);           // the machine sleeps
        Assert.Equal(1260, counter.GetTotalPlayTimeSeconds());

        player.Pass(-Day);          // the clock was ahead, and is set right
        // The reading is needed: it takes the corrected clock as the new starting point, from
        // which the next 60 seconds are counted.
        counter.GetTotalPlayTimeSeconds();
        player.Pass(60);
        Assert.Equal(1320, counter.GetTotalPlayTimeSeconds());
        player.Pass(Day);

        counter.SetActiveCalculatedPlayTime(false);
        player.Pass(Day);
        counter.SetActiveCalculatedPlayTime(true);
        player.Pass(60);
        // Midnight passed without the focus. Until a frame notices it the counter holds
        // yesterday's 1320 seconds and adds nothing of the new day.
        Assert.Equal(1320, counter.GetTotalPlayTimeSeconds());
        player.Game.Step();
        Assert.Contains(player.Server.Requests, request => request is CMidnightTimeInfoRequest);
        player.Pass(60);
        Assert.Equal(60, counter.GetTotalPlayTimeSeconds());
    }

    [Fact]
    public void Rewards_for_play_time_are_announced_when_they_are_reached()
    {
        using var player = new TestPlayer();
        player.Resolve<CPlayTimeCounter>().SetupPlayTime(450);
        var rewards = player.Client.PlayTimeRewards;
        rewards.SetupTransportData(new CPlayTimeRewardsTransportData([.. Enumerable.Repeat(new CPlayTimeRewardTransportData(false, true), 9)], 450));
        var announced = new List<int>();
        rewards.OnCurrentTimeRewardIndexAvailable.AddListener(reward =>
        {
            announced.Add(reward.TotalSeconds);
            // The index has already moved on when listeners are called, so they see the time left
            // until the following reward.
            Assert.True(rewards.GetNextRewardRemainingTimeSeconds() > 0);
        });

        // 450 seconds are played and the next reward is due at 600. Two minutes and 29 seconds
        // later it is 599, still one too few.
        Assert.Equal(150, rewards.GetNextRewardRemainingTimeSeconds());
        player.Play(minutes: 2);
        player.Pass(29);
        rewards.TryUpdateNextTimeRewardIndex();
        Assert.Empty(announced);
        player.Pass(1);
        rewards.TryUpdateNextTimeRewardIndex();
        // The second call finds nothing new, so the reward is announced once.
        rewards.TryUpdateNextTimeRewardIndex();

        Assert.Equal([600], announced);
        // The one at 600 and an earlier one, which was reached before the data was loaded and
        // therefore not announced.
        Assert.Equal(2, rewards.GetCountAvailableRewards());
    }

    [Fact]
    public void The_end_of_the_time_without_adverts_is_told_once()
    {
        using var player = new TestPlayer();
        var updater = player.Resolve<CPlayerNoAdsStatusUpdater>();
        var count = 0;
        updater.OnNoAdsStatusExpired.AddListener(() => count++);
        player.Client.NoAdsManager.AddNoAdsTime(100);

        player.Game.Step();
        player.Pass(99);
        player.Game.Step();
        Assert.Equal(0, count);
        player.Pass(1);
        // The time is over at exactly 100 seconds. Three frames show that the event is not
        // repeated.
        player.Game.Step(3);

        Assert.Equal((1, true), (count, player.Client.NoAdsManager.CanAutoOpenExpiredMenu));
    }

    [Fact]
    public void Popups_leave_the_player_alone_for_a_quarter_of_an_hour()
    {
        using var player = new TestPlayer();
        Assert.True(player.Client.CanShowPopup);

        player.Client.DepletePopupTimer();
        // The pause includes its last second: popups return after 901 seconds, not at 900.
        player.Pass(900);
        Assert.False(player.Client.CanShowPopup);
        player.Pass(1);
        Assert.True(player.Client.CanShowPopup);
    }

    [Fact]
    public void Exactly_the_needed_experience_raises_the_player()
    {
        var needed = CGameValuesConfig.PlayerLevelConfig.GetMaxCountXpPerLevel(3);
        // Leaves 60 points to the next level, so 59 fall one short and one more fills the bar and
        // resets it to 0.
        using var player = new TestPlayer(record => (record.Level, record.Xp) = (3, needed - 60));
        var progress = player.Client.LevelProgress;
        var told = new List<int>();
        progress.OnRefresh.AddListener(reward => told.Add(reward.Currency.Value));

        progress.Refresh(59, null);
        Assert.Equal((3, needed - 1), (progress.Level, progress.Xp));
        progress.Refresh(1, null);
        Assert.Equal((4, 0), (progress.Level, progress.Xp));
        // One large amount may raise several levels, yet listeners are told once, with the amount
        // gained and not what is left in the bar.
        progress.Refresh(100_000, null);
        Assert.True(progress.Level > 5);
        Assert.Equal([59, 1, 100_000], told);
    }

    [Theory]
    [InlineData(10, 9, false, false)]
    [InlineData(10, 4, true, true)]         // without adverts players wait no longer than until level 4
    [InlineData(10, 3, true, false)]
    [InlineData(2, 2, true, true)]          // but never longer than others
    public void Features_open_at_their_level(int remoteLevel, int level, bool hasNoAds, bool isOpen)
    {
        using var player = new TestPlayer(record => record.Level = level);
        var remote = player.Resolve<CQrFirebase>().RemoteConfig;
        // In a raw string with two dollar signs only double braces insert a value, so the single
        // ones stay part of the JSON. The source must be set before TryFetch reads it.
        remote.Source = new OneRecord($$"""{"GrandRitualUnlockedPlayerLevel": {{remoteLevel}}}""");
        remote.TryFetch();
        if (hasNoAds)
            player.Client.NoAdsManager.AddNoAdsTime(100);

        Assert.Equal(isOpen, player.Client.LevelProgress.IsGrandRitualUnlocked);
    }
}
