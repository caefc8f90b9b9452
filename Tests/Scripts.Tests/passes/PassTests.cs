/*
 * Covers the hero pass and the league pass: claiming and buying tiers, quests, premium purchases,
 * and what happens when a season or league ends in the middle of something. Start builds a game
 * with chosen level and points and 100 crystals, and LeagueTests uses it too. Tests about
 * deadlines restart the game shortly before one, then replace the clock with a lambda over a local
 * variable and move that variable on. After a restart, state is read from game.Player again,
 * because the assertions are about what was kept.
 */
using Client;
using Engine;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class PassTests
{
    [Fact]
    public void The_pass_waits_for_level_9()
    {
        using var game = Start(level: 8, points: 150);
        game.Click("heroPass");
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.NotEnoughPlayerLevel));
    }

    [Fact]
    public void A_tier_pays_twice_and_the_next_one_can_be_bought_for_what_is_missing()
    {
        using var game = Start(level: 9, points: 150);
        game.Click("heroPass");
        var pass = game.Player.BattlePass.HeroPassRewards;
        // The free reward pays 3 crystals. Two steps later the button still refuses a click, and
        // after 1.1 seconds it takes one. The video then needs its own run of 12 seconds before it
        // pays another 3.
        game.Run.Click("claimFree");
        game.Run.Step(2);
        Assert.Equal(103, Crystals(game));
        Assert.Throws<GameRunException>(() => game.Run.Click("claimVideo"));        // a double click starts no video
        game.Run.Run(1.1f);
        game.Run.Click("claimVideo");
        game.Run.Run(12);
        Assert.Equal(106, Crystals(game));

        game.Click("getPremium");
        Assert.False(pass.GetPassReward(0).IsClaimedPremiumReward);
        game.Click("unlock");
        // The 50 points held stay part of the price: only the missing 50 are paid for, with 8
        // crystals. 106 becomes 98, and the index moves from 1 to 2.
        Assert.Equal((106 - 8, 2, 0), (Crystals(game), pass.CurrentActiveRewardIndex, pass.CountPoints));

        game.Restart();
        pass = game.Player.BattlePass.HeroPassRewards;
        Assert.Equal((106 - 8, 2, 0), (Crystals(game), pass.CurrentActiveRewardIndex, pass.CountPoints));
        Assert.Equal([true, false], pass.Rewards.Take(2).Select(tier => tier.IsClaimedVideoReward));
    }

    [Fact]
    public void The_main_menu_counts_the_last_hour_of_a_season_by_the_second()
    {
        using var game = Start(level: 9);
        // Leaves 1700 seconds, which is 28 minutes (1680) and 20 seconds. Seven seconds later 1693
        // are left, shown as 28m 13s.
        var now = UtcClock.Now.AddSeconds(game.Player.HeroPassSeason.GetRemainingTimeToRefreshIsSeconds() - 1700);
        UtcClock.Use(() => now);
        game.Run.Run(1);
        Assert.Equal("28m 20s", game.TextOf("heroPass/progress/time"));
        now = now.AddSeconds(7);
        game.Run.Run(1);
        Assert.Equal("28m 13s", game.TextOf("heroPass/progress/time"));
    }

    [Fact]
    public void A_tier_that_can_be_paid_after_a_visit_to_the_shop_looks_so()
    {
        using var game = Start(level: 9, points: 50);
        // Spends all 100 crystals before the menu opens, so the price first appears in the colour
        // for too little money. The crystals come back while the menu stays open, and the label
        // has to notice by itself.
        game.Player.PlayerCurrencies.TryToSpendCurrencies(CAnalytics.ECurrencyChangedSource.HeroPassRewards, null, null, [new SCurrency(ECurrencyId.Hc, 100)]);
        game.Click("heroPass");
        var price = game.Run.Find<Label>("unlock/unlockLabel");
        Assert.Equal(CCurrencyConfig.InsufficientAmountTextColor, price.Color);
        game.Player.PlayerCurrencies.AddCurrency(new SCurrency(ECurrencyId.Hc, 100), null, null, CAnalytics.ECurrencyChangedSource.HeroPassRewards);
        game.Run.Step(2);
        Assert.Equal(Color.White, price.Color);
    }

    [Fact]
    public void A_quest_brings_points_that_open_a_tier()
    {
        using var game = Start(level: 9, points: 50);
        var quests = game.Player.BattlePass.HeroPassQuests;
        // Completes a quest, which waits to be claimed. Its points, on top of the 50 held, must
        // reach 100 to open the tier.
        BuyGold(game);
        game.Click("heroPass");
        game.Click("questsTab");
        game.Click("claim");
        // A claimed quest no longer counts as completed, hence 0 here, while its Claimed flag
        // remains and is checked after the restart.
        Assert.Equal((1, 0), (game.Player.BattlePass.HeroPassRewards.CurrentActiveRewardIndex, quests.GetCountCompletedQuests()));

        game.Restart();
        quests = game.Player.BattlePass.HeroPassQuests;
        Assert.Equal((1, 0), (game.Player.BattlePass.HeroPassRewards.CurrentActiveRewardIndex, quests.GetCountCompletedQuests()));
        Assert.Single(quests.Quests, quest => quest.Claimed);
    }

    [Fact]
    public void New_quests_are_no_news_for_whoever_sees_them_come()
    {
        using var game = Start(level: 9);
        game.Click("heroPass");
        game.Click("questsTab");
        // Held for comparison with the next day's quests. The check relies on renewal putting
        // another collection in its place: one refilled in place would equal itself.
        var quests = game.Player.BattlePass.HeroPassQuests.Quests;
        var tomorrow = UtcClock.Now.AddDays(1);
        UtcClock.Use(() => tomorrow);
        game.Run.Run(2);
        Assert.NotEqual(quests, game.Player.BattlePass.HeroPassQuests.Quests);
        // The quests tab is open while the new quests arrive, so the marker for news must stay
        // off.
        Assert.False(game.Run.Find<CNoticeMenuMarker>("newQuests").IsActive);
    }

    [Fact]
    public void A_quest_that_is_done_in_the_shop_above_can_be_claimed_at_once()
    {
        using var game = Start(level: 9);
        game.Click("heroPass");
        game.Click("questsTab");
        // The shop lies over the quests tab, which therefore is not opened afresh when the shop
        // closes. The claim button must be there right after going back.
        game.Menus.OpenShopMenu(null, -1, ECurrencyId.None);
        game.Run.Run(1);
        BuyGold(game);
        game.Click("back");
        game.Click("claim");
        Assert.Single(game.Player.BattlePass.HeroPassQuests.Quests, quest => quest.Claimed);
    }

    [Fact]
    public void The_greater_premium_pass_opens_the_premium_rewards_and_fills_15_tiers_at_once()
    {
        using var game = Start(level: 9, points: 150);
        game.Click("heroPass");
        game.Click("getPremiumPass");
        game.Click("buyExtraPremium");
        game.Click("agree");
        game.Run.Run(2);
        AssertOwned(game);
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.HeroPassMenu));
        game.Click("claimPremium");

        game.Restart();
        AssertOwned(game);
        Assert.Single(game.Player.BattlePass.HeroPassRewards.Rewards, tier => tier.IsClaimedPremiumReward);

        // Called before and after the restart. 150 points give index 1 with 50 left; 15 tiers more
        // make 16, and the 50 stay untouched. The purchase also adds 250 crystals to the first
        // 100, and no quest remains locked.
        static void AssertOwned(TestGame game)
        {
            var pass = game.Player.BattlePass.HeroPassRewards;
            Assert.Equal((true, 16, 50, 100 + 250), (pass.HasExtraPremium, pass.CurrentActiveRewardIndex, pass.CountPoints, Crystals(game)));
            Assert.DoesNotContain(game.Player.BattlePass.HeroPassQuests.Quests, game.Player.BattlePass.HeroPassQuests.IsLocked);
        }
    }

    /// <summary>
    /// From 4450 points two claims bring 3 crystals each and leave 50, which is not enough for a
    /// third. The restart must not give back what was used.
    /// </summary>
    [Fact]
    public void Behind_the_last_tier_points_bring_crystals_again_and_again()
    {
        using var game = Start(level: 9, points: 4_450);
        game.Click("heroPass");
        game.Click("claim");
        game.Click("claim");
        Assert.Throws<GameRunException>(() => game.Run.Click("claim"));
        Assert.Equal((106, 50), (Crystals(game), game.Player.BattlePass.HeroPassRewards.CountPoints));

        game.Restart();
        Assert.Equal((106, 50), (Crystals(game), game.Player.BattlePass.HeroPassRewards.CountPoints));
    }

    [Fact]
    public void A_video_that_ends_after_the_season_still_pays_for_its_tier()
    {
        using var game = Start(level: 9, points: 150);
        // Starts again two minutes before the season ends, so the jump of 121 seconds below passes
        // the end by one second while the video is running.
        game.Restart(game.Player.HeroPassSeason.GetRemainingTimeToRefreshIsSeconds() - 120);
        var now = UtcClock.Now;
        UtcClock.Use(() => now);
        game.Click("heroPass");
        game.Run.Click("claimFree");
        game.Run.Run(1.1f);
        game.Run.Click("claimVideo");
        game.Run.Run(1);
        now = now.AddSeconds(121);
        game.Run.Run(12);

        // 106 is 100 plus 3 for the free reward and 3 for the video. The 0 points show that the
        // new season had begun by then.
        Assert.Equal((106, 0), (Crystals(game), game.Player.BattlePass.HeroPassRewards.CountPoints));
    }

    [Fact]
    public void A_pass_whose_season_ends_while_the_store_works_is_not_bought_and_the_next_one_can_be()
    {
        using var game = Start(level: 9);
        game.Restart(game.Player.HeroPassSeason.GetRemainingTimeToRefreshIsSeconds() - 120);
        var now = UtcClock.Now;
        UtcClock.Use(() => now);
        game.Click("heroPass");
        Buy(sleep: 121);
        Assert.False(game.Player.BattlePass.HeroPassRewards.HasAnyPremium);
        Buy(sleep: 0);
        Assert.True(game.Player.BattlePass.HeroPassRewards.HasAnyPremium);

        // Moves the clock after the agreement but before the run in which the store finishes. With
        // 121 the season ends in between and nothing may be owned; with 0 the same steps succeed
        // in the new season.
        void Buy(int sleep)
        {
            game.Click("getPremiumPass");
            game.Click("buyPremium");
            game.Run.Click("agree");
            now = now.AddSeconds(sleep);
            game.Run.Run(2);
        }
    }

    [Fact]
    public void A_season_ends_before_the_players_eyes()
    {
        using var game = Start(level: 9, points: 150);
        var offset = game.Player.HeroPassSeason.GetRemainingTimeToRefreshIsSeconds() - 120;
        game.Restart(offset);
        game.Click("heroPass");
        var (season, pass) = (game.Player.HeroPassSeason, game.Player.BattlePass.HeroPassRewards);
        var number = season.ActualSeason;
        Assert.Equal((1, 50), (pass.CurrentActiveRewardIndex, pass.CountPoints));

        var now = UtcClock.Now.AddSeconds(121);
        UtcClock.Use(() => now);
        game.Run.Run(2);

        Assert.Equal((number + 1, 0, 0), (season.ActualSeason, pass.CurrentActiveRewardIndex, pass.CountPoints));
        Assert.Equal("0", game.TextOf("points"));
        // Offset lies 120 seconds before the end of the season, so 130 more is ten seconds after
        // it. The restarted game must already be in the new season and not move on by another.
        game.Restart(offset + 130);
        Assert.Equal((number + 1, 0), (game.Player.HeroPassSeason.ActualSeason, game.Player.BattlePass.HeroPassRewards.CurrentActiveRewardIndex));
    }

    [Fact]
    public void After_its_league_the_league_pass_is_empty_and_sells_nothing_until_the_next_one()
    {
        using var game = Start(level: 9, leaguePoints: 150);
        var pass = game.Player.LeaguePassRewards;
        // TryEnd is false while the league is running and leaves the pass as it is.
        Assert.Equal((1, 50, true, false), (pass.CurrentActiveRewardIndex, pass.CountPoints, pass.CanBePurchased, pass.TryEnd()));

        // One minute before the end. The 120 seconds added below then lie a minute after it.
        game.Restart(pass.EndTime - CTime.UnixTimestamp() - 60);
        game.Menus.OpenPurchasePremiumPassMenu(EPassRewardId.LeaguePass);
        game.Run.Run(1);
        game.Click("buyPremium");
        Assert.True(game.Resolve<CPersistentMenuManager>().IsActive());
        var later = UtcClock.Now.AddSeconds(120);
        UtcClock.Use(() => later);
        game.Run.Run(1);
        // The purchase menu and the confirmation above it belong to different managers, and the
        // end of the league has to close both.
        Assert.False(game.Menus.IsAnyMenuOpen || game.Resolve<CPersistentMenuManager>().IsActive());
        pass = game.Player.LeaguePassRewards;
        // The elements are evaluated from left to right: the first call ends the pass, and the
        // second finds nothing left to end. The order matters, since the emptied pass is checked
        // next.
        Assert.Equal((true, false), (pass.TryEnd(), pass.TryEnd()));
        Assert.Equal((0, 0, false), (pass.CurrentActiveRewardIndex, pass.CountPoints, pass.CanBePurchased));
        Assert.False(game.Resolve<CPassClaimer>().TryBuyTier(pass, null));
    }

    /// <summary>
    /// Hands out the gold offer's reward directly through the shop's sales, without menu or store.
    /// The quest tests use it to complete one quest.
    /// </summary>
    private static void BuyGold(TestGame game)
    {
        var gold = CGameValuesConfig.ShopOffers.ShopOffers[EShopOfferId.CrystalShop_Gold].Reward;
        game.Resolve<CShopSales>().HandOut(EShopOfferId.CrystalShop_Gold, game.Resolve<Client.IReward.Factory>().Create(gold));
    }

    private static int Crystals(TestGame game) => game.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.Hc);

    /// <summary>
    /// Experience is the sum of the thresholds of levels 1 to level - 1, so level 9 needs eight of
    /// them. Points are given as starting currencies, which the passes turn into tiers: 150 become
    /// index 1 and 50 points.
    /// </summary>
    internal static TestGame Start(int level, int points = 0, int leaguePoints = 0, bool window = false) => new(player =>
    {
        player.SkipTutorial = ETutorialSequenceId.RankUp;
        player.unlockDifficulty = ECampaignDifficultyId.Normal;
        player.unlockChapter = 1;
        player.unlockStage = 7;
        player.defaultCurrencies =
        [
            new() { id = ECurrencyId.PlayerXp, value = Enumerable.Range(1, level - 1).Sum(CGameValuesConfig.PlayerLevelConfig.GetMaxCountXpPerLevel) },
            new() { id = ECurrencyId.HeroPassPoint, value = points },
            new() { id = ECurrencyId.LeaguePassPoint, value = leaguePoints },
            new() { id = ECurrencyId.Hc, value = 100 },
        ];
    }, window: window);
}
