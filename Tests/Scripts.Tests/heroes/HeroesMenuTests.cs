using Client;
using Engine;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class HeroesMenuTests
{
    private static CMenuAgent[] Figures => Objects.FindAll<CMenuAgent>();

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
            menu.SetSelectedHero(hero);
            game.Run.Step(2);
        }
        var yeti = game.Player.Heroes.HeroesList.Find(hero => hero.Id == EHeroId.Yeti)!;
        menu.SetSelectedHero(yeti);
        game.Run.Run(3);

        Assert.Equal([yeti.Faction.HeroesMenuSceneId.ToString()], HeroScenes());
        Assert.Equal(yeti.ModelConfig.Id.ToString(), Assert.Single(Figures).Model!.AnimationGroup!.Name);
        Assert.Equal(yeti.FullName, game.TextOf("heroName"));
    }

    [Fact]
    public void Nothing_is_left_of_a_menu_that_closes_while_its_scene_loads()
    {
        using var game = new TestGame(HeroWishes.Prepare);
        var menu = Open(game);
        menu.SetSelectedHero(game.Player.Heroes.HeroesList.Find(hero => hero.Id == EHeroId.Yeti)!);
        game.Run.Step(8);
        game.Menus.CloseMenu(EMenuId.HeroesMenu);
        game.Run.Run(2);

        Assert.Equal(EMenuState.Closed, menu.MenuState);
        Assert.Empty(HeroScenes());
        Assert.Empty(Figures);

        Assert.NotNull(Open(game).CurrSelectedHero);
        Assert.Single(Figures);
    }

    [Fact]
    public void An_opener_decides_about_hero_tab_and_item()
    {
        using var game = new TestGame(HeroWishes.Prepare);
        var hero = game.Player.Heroes.HeroesList.Find(hero => hero.Id == EHeroId.DireWolf)!;
        game.Menus.OpenHeroesMenuWithActiveTab(CHeroesMenu.ETab.Items, hero, true, EItemType.Ring);
        game.Run.Run(2);

        Assert.Equal(hero, game.Menus.GetMenu<CHeroesMenu>(EMenuId.HeroesMenu)!.CurrSelectedHero);
        Assert.Equal("Ring", game.TextOf("itemName"));
    }

    private static string[] HeroScenes() => [.. Scenes.Loaded.Select(scene => scene.Name).Where(name => name.EndsWith("FactionScene", StringComparison.Ordinal))];

    private static CHeroesMenu Open(TestGame game)
    {
        game.Menus.OpenHeroesMenu();
        game.Run.Run(2);
        return game.Menus.GetMenu<CHeroesMenu>(EMenuId.HeroesMenu)!;
    }
}
