/*
 * Plays the hero pass through its buttons and compares crystals, tier index and points with fixed
 * figures, except in Look, which only takes pictures. Each test builds its game with Start, whose
 * player owns 100 crystals, and clicks into the pass from there. Where progress has to last, the
 * test restarts the game, fetches its objects from game.Player again and expects the same figures.
 */
using Client;
using Engine;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

/// <summary>
/// xUnit runs the classes of one collection one after another. These tests depend on that, since
/// UtcClock.Use sets the clock through a static call.
/// </summary>
[Collection("Engine")]
public sealed class HeroPassTests
{
    /// <summary>
    /// Holds no assertion, so only an exception, such as the GameRunException of a refused click,
    /// makes it fail.
    /// </summary>
    [Fact]
    public void Look()
    {
        using var game = Start(level: 14, points: 250, window: true);
        game.Run.Run(1);
        game.Run.Shot("pass-0");
        game.Run.Click("heroPass");
        game.Run.Run(1.5f);
        game.Run.Shot("pass-1");
        game.Click("getPremiumPass");
        game.Run.Run(2f);
        game.Run.Shot("pass-3");
    }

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
        game.Run.Click("claimFree");
        game.Run.Step(2);
        Assert.Equal(103, Crystals(game));
        Assert.Throws<GameRunException>(() => game.Run.Click("claimVideo"));        // a double click starts no video
        game.Run.Run(0.5f);
        game.Run.Click("claimVideo");
        game.Run.Run(12);
        Assert.Equal(106, Crystals(game));

        // Tier index 1 already holds 50 points. The missing 50 cost 8 crystals, so 106 falls to
        // 98, the index moves to 2 and no points are left over.
        game.Click("getPremium");
        Assert.False(pass.GetPassReward(0).IsClaimedPremiumReward);
        game.Click("unlock");
        Assert.Equal((106 - 8, 2, 0), (Crystals(game), pass.CurrentActiveRewardIndex, pass.CountPoints));

        game.Restart();
        pass = game.Player.BattlePass.HeroPassRewards;
        Assert.Equal((106 - 8, 2, 0), (Crystals(game), pass.CurrentActiveRewardIndex, pass.CountPoints));
        Assert.Equal([true, false], pass.Rewards.Take(2).Select(tier => tier.IsClaimedVideoReward));
    }

    /// <summary>
    /// Two claims pay 3 crystals each, 100 to 106, and leave 50 points, too few for a third, so
    /// that click throws.
    /// </summary>
    [Fact]
    public void Behind_the_last_tier_points_bring_crystals_again_and_again()
    {
        using var game = Start(level: 9, points: 4_450);
        game.Click("heroPass");
        game.Click("endless/claim");
        game.Click("endless/claim");
        Assert.Throws<GameRunException>(() => game.Run.Click("endless/claim"));
        Assert.Equal((106, 50), (Crystals(game), game.Player.BattlePass.HeroPassRewards.CountPoints));

        game.Restart();
        Assert.Equal((106, 50), (Crystals(game), game.Player.BattlePass.HeroPassRewards.CountPoints));
    }

    [Fact]
    public void A_season_ends_before_the_players_eyes()
    {
        var now = new DateTime(2031, 5, 1, 23, 50, 0, DateTimeKind.Utc);
        // The lambda reads the variable on each call, so assigning to now later moves the game's
        // clock without another Use. It is set before Start so that the game already begins at
        // 23:50; twelve minutes later it is past midnight.
        UtcClock.Use(() => now);
        using var game = Start(level: 9, points: 150);
        game.Click("heroPass");
        var (season, pass) = (game.Player.HeroPassSeason, game.Player.BattlePass.HeroPassRewards);
        var number = season.ActualSeason;
        game.Run.Run(1);
        Assert.Equal(1, pass.CurrentActiveRewardIndex);
        now = now.AddMinutes(12);
        game.Run.Run(2);

        Assert.Equal((number + 1, 0, 0), (season.ActualSeason, pass.CurrentActiveRewardIndex, pass.CountPoints));
        Assert.Equal("0/100", game.TextOf("points"));
        game.Restart();
        Assert.Equal((number + 1, 0), (game.Player.HeroPassSeason.ActualSeason, game.Player.BattlePass.HeroPassRewards.CurrentActiveRewardIndex));
    }

    private static int Crystals(TestGame game) => game.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.Hc);

    /// <summary>
    /// The level is reached through experience: the sum runs over levels 1 to level - 1, so level 9
    /// adds up eight thresholds. Level 1 gives an empty sum of 0, and anything lower makes
    /// Enumerable.Range throw.
    /// </summary>
    private static TestGame Start(int level, int points = 0, bool window = false) => new(player =>
    {
        player.SkipTutorial = ETutorialSequenceId.RankUp;
        player.unlockDifficulty = ECampaignDifficultyId.Normal;
        player.unlockChapter = 1;
        player.unlockStage = 7;
        player.defaultCurrencies =
        [
            new() { id = ECurrencyId.PlayerXp, value = Enumerable.Range(1, level - 1).Sum(CGameValuesConfig.PlayerLevelConfig.GetMaxCountXpPerLevel) },
            new() { id = ECurrencyId.HeroPassPoint, value = points },
            new() { id = ECurrencyId.Hc, value = 100 },
        ];
    }, window: window);
}
