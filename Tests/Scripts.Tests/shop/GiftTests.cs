/*
 * Plays through the gifts a player gets for coming back: the daily calendar, the treasure map and
 * the rewards for time played. Each test drives a whole game by clicks, key presses and simulated
 * seconds, then reads the player's state or the open menus. Days pass either by a restart with a
 * clock offset or by moving UtcClock under the running game. Most tests that are not about the
 * calendar itself call TakeTodaysGift first, because an untaken gift keeps its window in the way.
 */
using System.Numerics;
using Client;
using Engine;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

/// <summary>
/// Tests of one collection do not run in parallel, which matters because UtcClock is set for the
/// whole process.
/// </summary>
[Collection("Engine")]
public sealed class GiftTests : IDisposable
{
    private const long Day = CTime.SecondsPerDay;

    /// <summary>
    /// xUnit creates the class anew for each test, so every test has its own game, and Dispose ends
    /// it.
    /// </summary>
    private readonly TestGame game = new(offers: true, prepare: player =>
    {
        player.SkipTutorial = ETutorialSequenceId.RankUp;
        player.unlockDifficulty = ECampaignDifficultyId.Normal;
        player.unlockChapter = 1;
        player.unlockStage = 7;
        player.defaultCurrencies = [new CConnectionData.SCurrencySettings { id = ECurrencyId.PlayerXp, value = 2500 }];
    });

    /// <summary>
    /// Read afresh at each use, so a test that wants to compare must keep the earlier amount in a
    /// local.
    /// </summary>
    private int Gold => game.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.Gold);
    private CDailyRewards Window => game.Menus.DailyRewards;

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_calendar_greets_the_player_until_the_gift_is_taken_and_once_a_day()
    {
        game.Run.RunUntil(() => Window.IsActive, within: 5);
        game.Run.Run(seconds: 1);
        game.Click("window/close");
        game.Run.Press(Key.Escape);
        game.Run.Run(seconds: 1);
        // Neither the close button nor Escape has worked, as the gift is still untaken.
        Assert.True(Window.IsActive);

        var gold = Gold;
        game.Click("day1/take");
        game.Click("day1/take");            // the second half of a double click
        // One gift is 50,000 gold; a second click that counted would make it 100,000.
        Assert.Equal(gold + 50_000, Gold);
        game.Run.Press(Key.Escape);
        game.Run.Run(seconds: 1);
        Assert.False(Window.IsActive);

        game.Restart();
        game.Run.Run(seconds: 2);
        // After a restart on the same day the window stays away, since the day's gift is taken.
        Assert.False(Window.IsActive);
        for (var day = 2; day <= 7; day++)
        {
            // Day 2 runs with an offset of one day and day 7 with six, so exactly one new gift is
            // due each time.
            game.Restart(clockOffset: (day - 1) * Day);
            game.Run.RunUntil(() => Window.IsActive, within: 5);
            game.Run.Run(seconds: 1);
            game.Click(day < 7 ? $"day{day}/take" : "final/take");
            Assert.Equal(day, game.Player.DailyRewards.LastDailyRewardClaimed);
            // True for day 4 alone: that gift starts a time without adverts, which must be over
            // when day 5 is claimed.
            Assert.Equal(day >= 4 && day < 5, game.Player.NoAdsManager.IsActive);
        }
        Assert.Contains(game.Player.Heroes.HeroesList, hero => hero.Id == EHeroId.Sprator);

        game.Restart(clockOffset: 7 * Day);
        game.Run.RunUntil(() => Window.IsActive, within: 5);
        game.Run.Run(seconds: 1);
        Window.Object.GetInChildren<ScrollView>()!.NormalizedPosition = Vector2.Zero;       // a long list this time
        // Escape must fail here again, or there would be no day8 button left to click.
        game.Run.Press(Key.Escape);
        game.Run.Run(seconds: 1);
        game.Click("day8/take");
        Assert.Equal(8, game.Player.DailyRewards.LastDailyRewardClaimed);
    }

    /// <summary>Behind a screen the calendar would take the keys, and nobody could see it.</summary>
    [Fact]
    public void The_calendar_waits_while_one_screen_leads_back_to_another()
    {
        var difficulty = game.Player.GameModes.Campaign.GetDifficulty(ECampaignDifficultyId.Normal)!;
        var act = difficulty.Chapters.Get(ECampaignChapterId.Chapter1);
        // No gift is taken in this test, so the calendar is due all the while and only the open
        // screens hold it back.
        game.Open(EMenuId.MultiBattleMenu, _ => game.Menus.OpenMultiBattleMenu(act.Stages[0], EGameMode.Campaign, act, difficulty, 0));
        LeaveFor(EMenuId.PartySelect);
        game.Open(EMenuId.ScrollRulesAndProbabilities, _ => game.Menus.OpenScrollProbabilitiesAndRulesMenu(EScrollRarity.Common));
        LeaveFor(EMenuId.SummoningMenu);

        void LeaveFor(EMenuId menu)
        {
            game.Run.Press(Key.Escape);
            game.Run.Run(seconds: 2);
            Assert.Equal((true, false), (game.Menus.IsCurrentMenu(menu), Window.IsActive));
        }
    }

    [Fact]
    public void The_calendar_makes_room_for_the_shop_to_which_a_gift_leads_and_comes_back()
    {
        game.Run.RunUntil(() => Window.IsActive, within: 5);
        game.Run.Run(seconds: 1);
        // Nothing was taken before, so the fourth gift is not yet due; its button brings up goto,
        // which leads to the shop.
        game.Click("day4/take");
        game.Click("goto");
        game.Run.Run(seconds: 1);
        Assert.Equal((true, false), (game.Menus.IsCurrentMenu(EMenuId.ShopMenu), Window.IsActive));
        game.Run.Press(Key.Escape);
        game.Run.Run(seconds: 2);
        // With the shop closed no menu is left, and the calendar returns because today's gift
        // still waits.
        Assert.Equal((false, true), (game.Menus.IsAnyMenuOpen, Window.IsActive));
    }

    [Fact]
    public void A_day_that_begins_while_the_window_is_open_brings_its_gift_there()
    {
        TakeTodaysGift();
        game.Click("dailyRewards");
        Assert.True(Window.IsActive);
        // The clock jumps 86,400 seconds while the window is open, and the player must enter the
        // new day without a restart.
        Pass(seconds: (int)Day);
        game.Run.Run(seconds: 2);
        Assert.Equal(CTime.GetCurrentDay(0), game.Player.EnterDay);
        game.Click("window/close");
        // The window could be closed a moment ago, but the new day's gift now holds it open until
        // day2 is taken.
        Assert.True(Window.IsActive);
        game.Click("day2/take");
        game.Click("window/close");
        Assert.Equal((false, 2), (Window.IsActive, game.Player.DailyRewards.LastDailyRewardClaimed));
    }

    /// <summary>The server may hear of it only after midnight, and counts it for the new day.</summary>
    [Fact]
    public void A_gift_taken_in_the_last_moment_of_a_day_holds_nobody_in_the_next_one()
    {
        game.Run.RunUntil(() => Window.IsActive, within: 5);
        game.Run.Run(seconds: 1);
        // Fixed before the listener is added, so the clock jumps to one known moment however often
        // it is read.
        var tomorrow = UtcClock.Now.AddDays(1);
        // The clock changes as soon as the gift is claimed, while the answer takes two more
        // seconds and so arrives on the next day.
        game.Run.Find<CDailyRewardsListUi>().OnDailyRewardClaimed.AddListener(() => UtcClock.Use(() => tomorrow));
        game.AnswerLater(seconds: 2);
        game.Click("day1/take");
        game.Click("window/close");         // the answer that brings the new day is still on its way
        game.Run.Run(seconds: 2);
        game.Click("window/close");
        // The claim counts for the new day, so no other gift is due and the second click may close
        // the window.
        Assert.False(Window.IsActive);
    }

    [Fact]
    public void The_treasure_map_is_followed_step_by_step()
    {
        TakeTodaysGift();
        // Without adverts the video ways pay without a video, so the loop below can click one step
        // after another.
        game.Player.NoAdsManager.AddNoAdsTime(1000);
        game.Open(EMenuId.TreasureMapMenu);
        game.Run.Run(seconds: 1);
        var gold = Gold;
        game.Click("step3/ways/video");
        // Step 3 gives nothing while the index is 0, for the steps can only be taken in order.
        Assert.Equal(0, game.Player.TreasureMap.CurrentOfferIndex);
        game.Click("step1/ways/buy");
        Assert.Equal(gold + 5000, Gold);
        game.Click("step2/ways/video");
        game.Run.Run(seconds: 1);
        for (var step = 3; step <= 11; step++)
            game.Click($"step{step}/ways/video");

        Assert.True(game.Player.TreasureMap.IsAllRewardsClaimed);
        // Taken again after the last step, as the steps may have changed the amount; the restart
        // must bring back the same one.
        gold = Gold;
        game.Restart();
        Assert.Equal(gold, Gold);
        Assert.True(game.Player.TreasureMap.IsAllRewardsClaimed);
    }

    [Fact]
    public void Play_time_brings_a_gift_and_without_adverts_a_second_one_at_once()
    {
        TakeTodaysGift();
        game.Open(EMenuId.PlayTimeRewards);
        var scrolls = Scrolls;
        // Six passes of 50 seconds make 300 on the clock, though the game itself runs only one
        // second in each.
        for (var played = 0; played < 300; played += 50)
            Pass(seconds: 50);
        game.Click("gift1/take");
        Assert.Equal(scrolls + 1, Scrolls);
        game.Player.NoAdsManager.AddNoAdsTime(5);
        game.Run.Run(seconds: 1);
        game.Click("gift1/bonus");
        Assert.Equal(scrolls + 2, Scrolls);

        game.Click("window/close");
        // Six seconds outlast the 5 added above, so the time without adverts has run out.
        Pass(seconds: 6);
        Assert.True(game.Player.NoAdsManager.CanAutoOpenExpiredMenu);
        game.Click("renew");
        game.Run.Run(seconds: 1);
        // Opening the window by hand uses up the flag, so it will not open by itself as well.
        Assert.False(game.Player.NoAdsManager.CanAutoOpenExpiredMenu);
        game.Click("keep");
        game.Run.Run(seconds: 1);
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.ShopMenu));
    }

    [Fact]
    public void A_gift_for_the_time_played_is_announced_on_any_screen()
    {
        // Clears the calendar away first, as it would otherwise lie over the screen under test.
        TakeTodaysGift();
        game.Open(EMenuId.HeroesMenu);
        for (var played = 0; played < 300; played += 50)
            Pass(seconds: 50);
        Assert.True(game.Run.Find<CCompleteTaskTable>().IsProgress);
    }

    private int Scrolls => game.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.ScrollCommon);

    private void Pass(int seconds)
    {
        // Worked out before the clock is replaced: time then stands still at this moment until the
        // next call.
        var later = UtcClock.Now.AddSeconds(seconds);
        UtcClock.Use(() => later);
        game.Run.Run(seconds: 1);
    }

    /// <summary>
    /// Leaves the player with day 1 claimed and the calendar closed, so day 2 is the next gift.
    /// </summary>
    private void TakeTodaysGift()
    {
        game.Player.DepletePopupTimer();
        game.Run.RunUntil(() => Window.IsActive, within: 5);
        game.Run.Run(seconds: 1);
        game.Click("day1/take");
        game.Click("window/close");
    }
}
