/*
 * Tests the summoning of heroes from scrolls, by video and by the grand ritual, up to the scene
 * that shows the new hero. Rich gives every test a player with plenty of scrolls, Open brings up
 * the menu with one scroll chosen, and AwaitHero waits until the hero stands there. Tests then
 * compare the roster, whose newest hero is last, and the scrolls left. Where the server's view
 * counts, they restart the game first.
 */
using Client;
using Engine;
using Server;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class SummoningMenuTests
{
    [Fact]
    public void Ten_heroes_come_as_cards_and_each_can_be_looked_at()
    {
        using var game = new TestGame(Rich);
        FillRoster(game, 40);
        var menu = Open(game, EScrollRarity.Common);
        game.Click("ten");
        Assert.True(menu.IsSceneLoading);
        // Skipping ends the scene, but not the summoning: all ten heroes have joined the 40.
        game.Click("skip");
        Assert.False(menu.IsSceneLoading);
        Assert.Equal(50, game.Player.Heroes.HeroesList.Count);

        game.Click("hero7");
        AwaitHero(game, menu);
        // Cards count from 1 and the list from 0, so the seventh card after 40 old heroes is 40 +
        // 7 - 1 = 46.
        Assert.Equal(game.Player.Heroes.HeroesList[46].FullName, game.TextOf("heroName"));

        // Each Escape goes back one level only: from the hero to the cards, from the cards to the
        // menu, and then out of it.
        Back(game);
        Assert.True(game.Run.Find<CSummonedHeroCards>().IsShown);
        Back(game);
        Assert.False(game.Run.Find<CSummonedHeroCards>().IsShown);
        Assert.True(menu.IsActive);
        Back(game);
        Assert.False(menu.IsActive);
    }

    /// <summary>
    /// The roster holds 50. Ten more on top of 41 make 51 and are refused as a whole, while one
    /// more on top of 49 just fits.
    /// </summary>
    [Theory]
    [InlineData(41, "ten", false)]
    [InlineData(49, "one", true)]
    [InlineData(50, "one", false)]
    [InlineData(50, "video", false)]
    public void Nobody_pays_for_heroes_who_find_no_room(int heroes, string button, bool hasRoom)
    {
        using var game = new TestGame(Rich);
        FillRoster(game, heroes);
        var menu = Open(game, EScrollRarity.Common);
        var scrolls = game.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.ScrollCommon);
        game.Click(button);
        Assert.Equal(hasRoom, menu.IsSceneLoading);
        // Without room the scroll must be kept, so a refusal has to come before the payment.
        Assert.Equal(hasRoom ? scrolls - 1 : scrolls, game.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.ScrollCommon));
    }

    [Fact]
    public void A_double_click_opens_one_scroll()
    {
        using var game = new TestGame(Rich);
        var menu = Open(game, EScrollRarity.Rare);
        var heroes = game.Player.Heroes.HeroesList.Count;
        game.Run.Click("one");
        // The first click has already taken the button away, so a second one finds nothing to
        // press and throws.
        Assert.ThrowsAny<Exception>(() => game.Run.Click("one"));
        // Escape during the scene must not lose the hero, who is awaited next.
        game.Run.Press(Key.Escape);
        AwaitHero(game, menu);
        Assert.Equal(heroes + 1, game.Player.Heroes.HeroesList.Count);
    }

    [Fact]
    public void The_hero_comes_also_when_there_is_no_scroll_to_be_seen()
    {
        using var game = new TestGame(Rich);
        var menu = Open(game, EScrollRarity.Rare);
        // Takes away the model that the scene would show, to see that the hero does not depend on
        // it.
        Objects.Destroy(game.Run.Find<CScrollModelHolder>().Object);
        game.Run.Step(2);

        game.Run.Click("one");
        AwaitHero(game, menu);
        Back(game);
        Assert.False(menu.IsHeroScene);
    }

    [Fact]
    public void A_summon_that_the_server_refuses_costs_no_scroll()
    {
        using var game = new TestGame(Rich);
        var heroes = game.Player.Heroes.HeroesList.Count;
        Open(game, EScrollRarity.Rare);
        // Set only after the menu is open, so that the refusal meets the summoning itself.
        game.Faults = new ServerFaults { HitId = EHitId.SummonHeroesRequest, Error = EErrorState.InternalHitError };
        game.Run.Expect("refuses CSummonHeroesHitRequest");
        game.Click("one");

        game.Restart();
        Assert.Equal(heroes, game.Player.Heroes.HeroesList.Count);
        // All 60 scrolls from Rich are still there after the restart, so the server has booked
        // neither the payment nor a hero.
        Assert.Equal(60, game.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.ScrollRare));
    }

    [Fact]
    public void A_video_opens_a_scroll_of_the_chosen_kind_and_is_gone_for_the_day()
    {
        using var game = new TestGame(Rich);
        var menu = Open(game, EScrollRarity.Uncommon);
        Assert.Equal("1/1", game.TextOf("videoCount"));
        game.Click("video");
        // Lets the video play to its end; the scroll opens only after it.
        game.Run.Run(6);
        AwaitHero(game, menu);
        Back(game);
        Assert.Equal("0/1", game.TextOf("videoCount"));
        Assert.NotEqual(EHeroRarity.Common, game.Player.Heroes.HeroesList[^1].Rarity.Id);

        Back(game);
        // Opening the menu again must not give the video back, as it is used up for the day.
        Open(game, EScrollRarity.Uncommon);
        Assert.False(game.Run.Find<CRewardedVideoButton>("video").Interactable);

        var heroes = game.Player.Heroes.HeroesList.Count;
        game.Restart();
        Assert.Equal(heroes, game.Player.Heroes.HeroesList.Count);
    }

    [Fact]
    public void The_ritual_leads_from_offer_to_hero_to_the_next_one_and_back()
    {
        using var game = new TestGame(Rich);
        var menu = Open(game, EScrollRarity.Rare);
        game.Click("ritual");
        game.Click("ways/video");
        // The first offer is not to be had by video, so the click changes nothing.
        Assert.Equal(0, game.Player.GrandRitual.CurrentOfferIndex);

        game.Click("ways/buy");
        AwaitHero(game, menu);
        Assert.Equal(EHeroId.Unicorn, game.Player.Heroes.HeroesList[^1].Id);
        Assert.Equal("1/11", game.TextOf("offer"));

        // Goes to the second offer straight from the hero's scene, by way of a video.
        game.Click("next");
        game.Run.Run(6);
        AwaitHero(game, menu);
        Assert.Equal(EHeroId.FlyingSkull, game.Player.Heroes.HeroesList[^1].Id);
        Assert.Equal("2/11", game.TextOf("offer"));

        Back(game);
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.GrandRitualMenu));

        // Index 10 is the last of the eleven offers, counted from 0. Those before it are summoned
        // without the menu, to spare their scenes.
        while (game.Player.GrandRitual.CurrentOfferIndex < 10)
            game.Resolve<CSummoner>().SummonByRitual();
        // The menu knows nothing of the summons made behind its back and must be refreshed before
        // its button fits the last offer.
        game.Menus.GetMenu<CGrandRitualMenu>(EMenuId.GrandRitualMenu)!.RefreshRewards();
        game.Click("ways/video");
        game.Run.Run(6);
        AwaitHero(game, menu);
        Assert.Equal(EHeroId.Hellborn, game.Player.Heroes.HeroesList[^1].Id);
        Assert.False(game.Run.Find<CRewardedVideoButton>("next").Object.ActiveSelf);

        // Nothing is left today.
        Back(game);
        // With no offer left, the way back passes over the ritual's menu and ends at the scrolls.
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.SummoningMenu));
        Assert.NotEqual("", game.TextOf("time"));
    }

    [Fact]
    public void Nobody_watches_a_video_for_the_free_offer_of_the_next_day()
    {
        using var game = new TestGame(Rich);
        var now = UtcClock.Now;
        UtcClock.Use(() => now);
        var menu = Open(game, EScrollRarity.Common);
        game.Click("ritual");
        game.Click("ways/buy");
        AwaitHero(game, menu);
        var next = game.Run.Find<CRewardedVideoButton>("next");
        Assert.True(next.Object.ActiveSelf);

        // The new day starts the ritual over, and its first offer needs no video, so the button
        // for one has to disappear.
        now = now.AddDays(1);
        game.Run.Run(1);
        Assert.False(next.Object.ActiveSelf);
        Back(game);
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.GrandRitualMenu));
    }

    [Fact]
    public void The_table_of_chances_leads_back_to_the_same_scroll()
    {
        using var game = new TestGame(Rich);
        Open(game, EScrollRarity.Epic);
        Assert.Contains("19", TextOf<CSummoningScrollCard>(game, "epic", "guaranteed"), StringComparison.Ordinal);
        Assert.Equal("", TextOf<CSummoningScrollCard>(game, "rare", "guaranteed"));

        game.Click("rules");
        game.Run.Run(2);
        Assert.Equal("10%", TextOf<CScrollProbabilitiesItemCard>(game, "epic", "legendary"));
        Assert.Equal("--", TextOf<CScrollProbabilitiesItemCard>(game, "epic", "common"));
        Back(game);
        // The scroll chosen before the visit to the table is still the chosen one.
        Assert.True(game.Run.Find<Toggle>("epic").IsOn);
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.SummoningMenu));
    }

    [Fact]
    public void A_menu_on_its_way_out_takes_no_clicks()
    {
        using var game = new TestGame(Rich);
        var menu = Open(game, EScrollRarity.Common);
        // The places are noted while the menu is still open, because the clicks below go to points
        // on the screen and not to named buttons.
        var places = Array.ConvertAll(["uncommon", "video"], name => game.Run.Find<RectTransform>(name).WorldArea.Center);
        var heroes = game.Player.Heroes.HeroesList.Count;
        game.Run.Click("rules");
        game.Run.RunUntil(() => menu.MenuState == EMenuState.Closing, within: 1);
        Array.ForEach(places, game.Run.Click);
        game.Run.Run(8);        // longer than a video

        // A click that got through would have chosen another scroll or started a video, and the
        // video would have brought a hero by now.
        Assert.Equal(heroes, game.Player.Heroes.HeroesList.Count);
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.ScrollRulesAndProbabilities));
    }

    /// <summary>
    /// Gives 60 scrolls of each configured kind, more than any test here uses up.
    /// </summary>
    private static void Rich(CConnectionData player)
    {
        player.SkipTutorial = ETutorialSequenceId.RankUp;
        player.defaultCurrencies =
        [
            .. CGameValuesConfig.Scrolls.GetAllConfigs().Select(scroll => new CConnectionData.SCurrencySettings { id = scroll.GetScrollCurrencyId, value = 60 }),
            new() { id = ECurrencyId.PlayerXp, value = 5000 },
        ];
    }

    private static CSummoningMenu Open(TestGame game, EScrollRarity scroll)
    {
        game.Menus.OpenSummoningMenu(scroll);
        game.Run.Run(2);
        return game.Menus.GetMenu<CSummoningMenu>(EMenuId.SummoningMenu)!;
    }

    /// <summary>As long as a player may have to wait at most.</summary>
    private static void AwaitHero(TestGame game, CSummoningMenu menu)
    {
        // Both are needed: the hero's scene must be chosen and must have finished loading.
        // RunUntil allows five seconds for it.
        game.Run.RunUntil(() => menu is { IsHeroScene: true, IsSceneLoading: false }, within: 5);
        game.Run.Run(0.5f);
    }

    /// <summary>
    /// Several rows have labels of the same name, so the row is found first and then the label
    /// inside it. Hidden labels count too, and First throws if there is none.
    /// </summary>
    private static string TextOf<T>(TestGame game, string row, string label) where T : Component =>
        game.Run.Find<T>(row).Object.GetAllInChildren<Label>(inactive: true).First(text => text.Name == label).Text;

    private static void Back(TestGame game)
    {
        game.Run.Press(Key.Escape);
        game.Run.Run(2);
    }

    /// <summary>
    /// Summons without the menu until the roster has the wanted size, and does nothing if it is
    /// already that large.
    /// </summary>
    private static void FillRoster(TestGame game, int count)
    {
        // Pays with Rare scrolls, so the Common ones that the test of a full roster counts are
        // left alone.
        var scroll = CGameValuesConfig.Scrolls.GetConfig(EScrollRarity.Rare);
        while (game.Player.Heroes.HeroesList.Count < count)
        {
            // Payment is a separate step from Summon here; the assertion stops the loop if the
            // scrolls run out.
            Assert.True(game.Player.PlayerCurrencies.TryToSpendCurrency(scroll.SummonPrice.Currency, null, null, CAnalytics.ECurrencyChangedSource.HeroSummon));
            game.Resolve<CSummoner>().Summon(scroll);
        }
        game.Run.Step(2);
    }
}
