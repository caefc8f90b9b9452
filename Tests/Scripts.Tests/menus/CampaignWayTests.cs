/*
 * Checks the campaign through the screens of a running game that CampaignPlayer has prepared: the
 * way in and out with what is locked on it, and the rewards, whose claims must outlast a restart.
 * The last test needs no game; it gives CActSelectModel.GetRewards made-up tiers and checks which
 * ones the map would show.
 */
using Client;
using Engine;
using ServerData;

namespace Scripts.Tests;

/// <summary>From the main menu over the map to a stage, and back.</summary>
[Collection("Engine")]
public sealed class CampaignWayTests
{
    [Fact]
    public void The_way_leads_to_the_next_stage_and_escape_leads_back_step_by_step()
    {
        using var game = new TestGame(CampaignPlayer.Prepare);
        game.Click("play");
        game.Click("campaign");
        game.Click("act3");
        // Act 2 is not finished, so the click on act 3 leaves the player where he is and brings up
        // a tooltip.
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.ActSelectMenu));
        Assert.Contains(Objects.FindAll<CSimpleTooltip>(), tooltip => tooltip.IsActive && tooltip.Content == "Finish the act before this one");
        game.Click("act2");
        game.Click("stage4/battle");
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.StageSelectMenu));     // locked
        game.Click("stage3/battle");

        // Listed from the innermost screen outwards: each Escape must close just one, and after
        // the fourth none is left.
        foreach (var menu in (EMenuId[])[EMenuId.PartySelect, EMenuId.StageSelectMenu, EMenuId.ActSelectMenu, EMenuId.GameModes])
        {
            Assert.True(game.Menus.IsCurrentMenu(menu), $"{menu} is not open");
            game.Run.Press(Key.Escape);
            game.Run.Run(1);
        }
        Assert.False(game.Menus.IsAnyMenuOpen);
    }

    [Fact]
    public void Rewards_for_stars_and_for_a_first_victory_are_there_at_once_and_after_a_restart()
    {
        using var game = new TestGame(CampaignPlayer.Prepare);
        var (gold, scrolls) = (Amount(ECurrencyId.Gold), Amount(ECurrencyId.ScrollUncommon));
        game.Menus.OpenActSelectMenu(EGameMode.Campaign, closeCurrentMenu: true, null, null);
        game.Run.Run(1);
        game.Click("reward1");
        // The second click falls on a reward already claimed and must not pay again, hence exactly
        // 10,000 more.
        game.Click("reward1");
        Assert.Equal(gold + 10_000, Amount(ECurrencyId.Gold));

        game.Click("act1");
        game.Click("stage10/rewards/reward1");
        Assert.True(Amount(ECurrencyId.ScrollUncommon) > scrolls);

        scrolls = Amount(ECurrencyId.ScrollUncommon);
        game.Restart();
        Assert.Equal((gold + 10_000, scrolls), (Amount(ECurrencyId.Gold), Amount(ECurrencyId.ScrollUncommon)));
        Assert.Equal(0, game.Player.GameModes.Campaign.GetCountAvailableRewards());

        int Amount(ECurrencyId id) => game.Player.PlayerCurrencies.GetValueCurrencyById(id);
    }

    /// <summary>Four are seen at once besides the last, beginning with the first group in which one is left.</summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(3, 30, 0)]
    [InlineData(4, 45, 4)]
    [InlineData(8, 100, 6)]         // the last group ends before the last reward
    [InlineData(10, 110, 6)]
    public void The_map_shows_the_rewards_for_stars_that_come_next(int claimed, int stars, int first)
    {
        // Eleven tiers at 10, 20 and so on to 110 stars, with indices 0 to 10.
        var tiers = Enumerable.Range(1, 11).Select(i => new CRewardStars(10 * i, new CReward(null!))).ToArray();
        foreach (var tier in tiers[..claimed])
            tier.Reward.SetAsClaimed();

        var shown = CActSelectModel.GetRewards(tiers, stars);

        // Groups begin at 0 and 4. After eight claims the next would begin at 8, but four must fit
        // before index 10, so 6 to 9 are shown.
        Assert.Equal(Enumerable.Range(first, 4), shown.ActiveRewards.Select(reward => reward.Index));
        Assert.Equal(10, shown.LastReward.Index);
        // The next full ten, at most 110: 45 stars give 50, and 110 stars stay at 110.
        Assert.Equal(Math.Min(stars / 10 * 10 + 10, 110), shown.CountNextStars);
    }
}
