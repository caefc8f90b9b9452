/*
 * Checks the heroes' menu in a whole game that starts with the heroes of HeroWishes: which hero is
 * chosen, which faction scene is loaded, which figure stands in it, and how tabs, currency bar and
 * roster follow. Each test makes and disposes its own TestGame. Those that need a settled menu use
 * Open; others call the menu manager themselves, because they pass a hero or tab, or interrupt the
 * opening. Scenes and models load over several frames, so the number of steps before an action is
 * part of what is tested.
 */
using System.Numerics;
using Client;
using Engine;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class HeroesMenuTests
{
    /// <summary>
    /// Searches anew at each access, so it tells which figures exist now and must not be taken for
    /// a stored list.
    /// </summary>
    private static CMenuAgent[] Figures => Objects.FindAll<CMenuAgent>();

    [Fact]
    public void Sent_away_while_it_still_opens_the_menu_goes_and_leaves_no_hero_behind()
    {
        using var game = new TestGame(HeroWishes.Prepare);
        // The second round shows that the first left nothing behind that hinders another opening.
        for (var time = 0; time < 2; time++)
        {
            game.Menus.OpenHeroesMenu();
            // Three frames start the opening but do not finish it.
            game.Run.Step(3);
            game.Menus.CloseAllMenus();             // as a notice does that leads elsewhere
            game.Run.RunUntil(() => !game.Menus.IsActive(), within: 5);
            game.Run.Run(1);
            // Only the scene of the main menu may remain; a faction scene that finished loading
            // late would be a second one.
            Assert.Single(Scenes.Loaded);
        }
    }

    [Fact]
    public void The_strongest_hero_stands_in_its_scene_first_and_the_last_chosen_one_stays()
    {
        using var game = new TestGame(HeroWishes.Prepare);
        var menu = Open(game);
        Assert.Equal((EHeroId.Samurai, 24), (menu.CurrSelectedHero!.Id, menu.CurrSelectedHero.Level));
        Assert.Equal($"{game.Player.Heroes.HeroesList.Count}/50", game.TextOf("info"));
        Assert.Equal(["HumanFactionScene"], HeroScenes());

        // Faster than anything can load, through all factions.
        foreach (var hero in game.Player.Heroes.HeroesList)
        {
            // Two frames for each hero, so the next choice comes while the scene and model of the
            // last are still on their way.
            menu.SetSelectedHero(hero);
            game.Run.Step(2);
        }
        var yeti = game.Player.Heroes.HeroesList.Find(hero => hero.Id == EHeroId.Yeti)!;
        menu.SetSelectedHero(yeti);
        game.Run.Run(3);

        // Of all the scenes asked for, only that of the last choice may be left, with a single
        // figure in it.
        Assert.Equal([yeti.Faction.HeroesMenuSceneId.ToString()], HeroScenes());
        Assert.Equal(yeti.ModelConfig.Id.ToString(), Assert.Single(Figures).Model!.AnimationGroup!.Name);
        Assert.Equal(yeti.FullName, game.TextOf("heroName"));
    }

    [Fact]
    public void A_hero_who_has_dissolved_does_not_flash_up_once_more()
    {
        using var game = new TestGame(HeroWishes.Prepare);
        var menu = Open(game);
        // The agent stays while its model is exchanged, so the old model is kept to notice the
        // moment of the change.
        var (agent, model) = (Assert.Single(Figures), Assert.Single(Figures).Model!);
        var material = model.Object.GetInChildren<SkinnedRenderer>()!.Material;

        menu.SetSelectedHero(game.Player.Heroes.HeroesList.Find(hero => hero.Id == EHeroId.Yeti));
        game.Run.Step();
        // Looks at every frame until the agent has another model. If the keyword went off while
        // the old model was still there, the old hero would be seen whole for a moment.
        for (; agent.Model == model; game.Run.Step())
            Assert.True(material.IsKeywordOn("_DISSOLVE_ON"));
    }

    [Fact]
    public void Nothing_is_left_of_a_menu_that_closes_while_its_scene_loads()
    {
        using var game = new TestGame(HeroWishes.Prepare);
        var menu = Open(game);
        menu.SetSelectedHero(game.Player.Heroes.HeroesList.Find(hero => hero.Id == EHeroId.Yeti)!);
        // Long enough for the change of scene to have begun, short enough for it to be unfinished
        // when the menu closes.
        game.Run.Step(8);
        game.Menus.CloseMenu(EMenuId.HeroesMenu);
        game.Run.Run(2);

        Assert.Equal(EMenuState.Closed, menu.MenuState);
        Assert.Empty(HeroScenes());
        Assert.Empty(Figures);

        // Closing halfway must not spoil the menu: it opens again with a hero chosen and one
        // figure.
        Assert.NotNull(Open(game).CurrSelectedHero);
        Assert.Single(Figures);
    }

    [Fact]
    public void An_opener_decides_about_hero_tab_and_item()
    {
        using var game = new TestGame(HeroWishes.Prepare);
        var hero = game.Player.Heroes.HeroesList.Find(hero => hero.Id == EHeroId.DireWolf)!;
        game.Menus.OpenHeroesMenuWithActiveTab(CHeroesMenu.ETab.Items, hero, true, EItemType.Ring);
        game.Run.Step(3);
        // Checks each of the 117 frames from 3 to 119, because another hero's name could appear
        // briefly while things load and be gone by the end.
        for (var frame = 3; frame < 120; frame++)
        {
            Assert.Equal("Dire Wolf", game.TextOf("heroName"));
            game.Run.Step();
        }

        Assert.Equal(hero, game.Menus.GetMenu<CHeroesMenu>(EMenuId.HeroesMenu)!.CurrSelectedHero);
        Assert.Equal("Ring", game.TextOf("itemName"));
    }

    [Fact]
    public void The_menu_tells_about_a_hero_from_its_first_frame()
    {
        using var game = new TestGame(HeroWishes.Prepare);
        game.Menus.OpenHeroesMenu();
        // The name must already be there before the scene and the figure have had time to load.
        game.Run.Step(3);
        Assert.Equal("Samurai", game.TextOf("heroName"));

        game.Run.Run(2);
        Assert.False(game.Run.Find<Image>("itemsTab/lock").Enabled);
    }

    /// <summary>As in a fight that a dungeon above it has begun.</summary>
    [Fact]
    public void A_hero_can_grow_after_the_menu_has_gone_with_its_scene()
    {
        using var game = new TestGame(HeroWishes.Prepare);
        game.Open(EMenuId.HeroesMenu);
        // The hero is kept from before the scene goes, since it outlives the menu that showed it.
        var (menu, hero) = (game.Run.Find<CHeroesMenu>(), game.Run.Find<CHeroesMenu>().CurrSelectedHero!);
        game.Resolve<CSceneManager>().LoadMainMenu();
        game.Run.RunUntil(() => !menu.Exists(), within: 10);
        // There is nothing to compare: the test passes if this does not throw. A menu that still
        // listened to the hero would be reached here after its objects are gone.
        hero.RefreshStats();
    }

    [Fact]
    public void Escape_leaves_the_choice_of_upgrades_before_the_menu()
    {
        using var game = new TestGame(HeroWishes.Prepare);
        game.Menus.OpenHeroesMenuWithActiveTab(CHeroesMenu.ETab.Items, null, true, EItemType.Weapon);
        game.Run.Run(2);
        game.Click("upgradeOptions");

        // The first Escape only closes the choice of upgrades; the second one closes the menu.
        game.Run.Press(Key.Escape);
        game.Run.Run(1);
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.HeroesMenu));
        game.Run.Press(Key.Escape);
        game.Run.Run(1);
        Assert.False(game.Menus.IsAnyMenuOpen);
    }

    [Fact]
    public void What_items_cost_makes_room_in_the_currency_bar_for_the_screens_that_lead_to_it()
    {
        using var game = new TestGame(HeroWishes.Prepare);
        game.Menus.OpenHeroesMenuWithActiveTab(CHeroesMenu.ETab.Items, null, true, EItemType.Weapon);
        game.Run.Run(2);
        // Written in the order of the enum's values, because Shown sorts the fields by id.
        ECurrencyId[] ofItems = [ECurrencyId.Gold, ECurrencyId.Hc, ECurrencyId.IngotWeapon, ECurrencyId.Ore];
        Assert.Equal(ofItems, Shown());

        // The negative amount is what is missing, here five ore.
        game.Menus.OpenNotEnoughCurrencyMenu(new SCurrency(ECurrencyId.Ore, -5), EMenuId.HeroesMenu, isAddAction: false);
        game.Run.Run(1);
        game.Click("sources/dungeons");
        game.Run.Run(2);
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.StageSelectMenu));
        // Goes back one screen with each Escape. None on the way may still show ore, and the bar
        // must have the currencies of the items again when the heroes' menu returns.
        while (!game.Menus.IsCurrentMenu(EMenuId.HeroesMenu))
        {
            Assert.DoesNotContain(ECurrencyId.Ore, Shown());
            game.Run.Press(Key.Escape);
            game.Run.Run(2);
        }
        Assert.Equal(ofItems, Shown());

        // Reads the ids from the fields that exist at that moment, so one left over from another
        // screen would be found too.
        static IEnumerable<ECurrencyId> Shown() => Objects.FindAll<CCurrencyField>().Select(field => field.Id).Order();
    }

    [Fact]
    public void A_hero_who_comes_while_another_screen_is_open_stands_in_the_row()
    {
        using var game = new TestGame(HeroWishes.Prepare);
        game.Menus.OpenHeroesMenuWithActiveTab(CHeroesMenu.ETab.Upgrade, null, true, EItemType.None);
        game.Run.Run(2);
        // Remembered before the detour, because a newcomer must not take over the choice.
        var hero = game.Menus.GetMenu<CHeroesMenu>(EMenuId.HeroesMenu)!.CurrSelectedHero;
        game.Menus.OpenNotEnoughCurrencyMenu(new SCurrency(ECurrencyId.HeroXpPotion, -1), EMenuId.HeroesMenu, isAddAction: true);
        game.Run.Run(1);
        game.Click("sources/trader");
        // What the trader has is left to chance, but not what a scroll brings.
        var newcomer = game.Resolve<CSummoner>().Summon(CGameValuesConfig.Scrolls.GetConfig(EScrollRarity.Common), byVideo: true)[0];
        game.Run.Press(Key.Escape);
        game.Run.Run(2);
        // The hero was summoned while the trader's screen was on top, so the list has to catch up
        // when the menu comes back.
        Assert.Contains(newcomer, game.Run.Find<CHeroListUi>().ContentHeroes);
        Assert.Equal($"{game.Player.Heroes.HeroesList.Count}/50", game.TextOf("names/info"));
        Assert.Equal(hero, game.Menus.GetMenu<CHeroesMenu>(EMenuId.HeroesMenu)!.CurrSelectedHero);
    }

    [Fact]
    public void A_fling_chooses_whoever_comes_to_rest_in_the_middle_and_a_click_on_a_card_brings_it_there()
    {
        using var game = new TestGame(HeroWishes.Prepare);
        // Clicks at a place on the screen and not by name, so whatever lies there gets the click.
        game.Run.Click(game.Run.Find<CMenuClickable>("heroes").Transform.Position);
        game.Run.Run(2);
        var menu = game.Menus.GetMenu<CHeroesMenu>(EMenuId.HeroesMenu)!;
        var first = menu.CurrSelectedHero;

        game.Run.Drag("roster/view", new Vector2(-420, 0));
        // The fling needs time to run out; the choice is compared only when the row rests.
        game.Run.Run(4);
        Assert.NotEqual(first, menu.CurrSelectedHero);
        AssertIsInTheMiddle(menu.CurrSelectedHero!);

        // 640 is the middle of a window 1280 wide. A card at 860 is 220 away and is taken; the one
        // in the middle is too near, and one at 1300 is 660 away and beyond the edge.
        var neighbour = Cards().First(card => MathF.Abs(card.Transform.Position.X - 640) is > 150 and < 600);
        // Read before the click, so the comparison does not depend on what the card shows after
        // the row has moved.
        var wanted = neighbour.Hero;
        neighbour.OnPointerClick(new PointerEvent());
        game.Run.Run(1);
        Assert.Equal(wanted, menu.CurrSelectedHero);
        AssertIsInTheMiddle(wanted);

        static IEnumerable<CHeroCardButton> Cards() => Objects.FindAll<CHeroCardButton>();

        // Exactly one card may show the hero, and its centre may be off by two units at most.
        static void AssertIsInTheMiddle(CHero hero) => Assert.Equal(640, Cards().Single(card => card.Hero == hero).Transform.Position.X, 2f);
    }

    /// <summary>
    /// Goes by the ending of the name, which leaves out the scene of the main menu.
    /// </summary>
    private static string[] HeroScenes() => [.. Scenes.Loaded.Select(scene => scene.Name).Where(name => name.EndsWith("FactionScene", StringComparison.Ordinal))];

    /// <summary>
    /// Two seconds let the menu, its scene and the first figure arrive, which the callers rely on.
    /// </summary>
    private static CHeroesMenu Open(TestGame game)
    {
        game.Menus.OpenHeroesMenu();
        game.Run.Run(2);
        return game.Menus.GetMenu<CHeroesMenu>(EMenuId.HeroesMenu)!;
    }
}
