/*
 * Leads the heroes' menu through its tabs in a real window and saves a picture of each state, then
 * one picture for each faction scene. It asserts nothing about what is drawn. Click and Wait let
 * every change settle before the next step, and Shoot takes one state in all window sizes.
 */
using Client;
using Engine;
using ServerData;

namespace Scripts.Tests;

/// <summary>Pictures of the heroes' menu for people to look at.</summary>
[Collection("Engine")]
public sealed class HeroesMenuPictures
{
    /// <summary>
    /// A 16:9, a 4:3 and a 20:9 window. The first is also the size to which Shoot returns.
    /// </summary>
    private static readonly (int Width, int Height)[] Windows = [(1280, 720), (1024, 768), (1600, 720)];

    [WindowFact]
    public void All_tabs_can_be_seen_in_windows_of_all_shapes_and_each_faction_in_its_scene()
    {
        using var game = new TestGame(HeroWishes.Prepare, window: true);
        game.Menus.OpenHeroesMenu();
        Wait(game.Run);
        Click(game.Run, "skill2");
        Shoot(game.Run, "Heroes Hero");
        Click(game.Run, "stats");
        Shoot(game.Run, "Heroes Values");
        Click(game.Run, "close");

        Click(game.Run, "upgradeTab");
        Click(game.Run, "potions");
        Click(game.Run, "potions");
        game.Run.Find<CHeroesCollection>("food").RefreshHeroes(game.Player.Heroes.HeroesList.First(hero => hero.Rarity.Id == EHeroRarity.Common), isLateRefresh: false);
        Wait(game.Run);
        Shoot(game.Run, "Heroes Level up");

        var menu = game.Menus.GetMenu<CHeroesMenu>(EMenuId.HeroesMenu)!;
        // Only a hero at its maximum level can show the rank-up side of this tab, hence the second
        // condition.
        menu.SetSelectedHero(game.Player.Heroes.HeroesList.Find(hero => hero is { Id: EHeroId.Leech, IsMaxLevel: true }));
        Wait(game.Run);
        Shoot(game.Run, "Heroes Rank up");
        Click(game.Run, "itemsTab");
        Click(game.Run, "upgradeOptions");
        Shoot(game.Run, "Heroes Items");
        Click(game.Run, "o3");

        Click(game.Run, "heroTab");
        // Keeps the first hero of each scene, so heroes who share one do not load and picture it
        // again.
        foreach (var hero in game.Player.Heroes.HeroesList.DistinctBy(hero => hero.Faction.HeroesMenuSceneId))
        {
            menu.SetSelectedHero(hero);
            Wait(game.Run);
            game.Run.Shot($"Heroes {hero.Faction.FactionName}");
        }
    }

    private static void Click(GameRun game, string name)
    {
        game.Click(name);
        Wait(game);
    }

    /// <summary>Two seconds in few frames, because each of them is drawn.</summary>
    private static void Wait(GameRun game) => game.Step(20, 0.1f);

    private static void Shoot(GameRun game, string name)
    {
        foreach (var (width, height) in Windows)
        {
            game.Resize(width, height);
            // A few frames let the layout follow the new size before the picture is taken.
            game.Step(3);
            game.Shot($"{name} {width}x{height}");
        }
        // Later clicks and pictures start from the usual size again, whatever the last window was.
        game.Resize(1280, 720);
        game.Step(3);
    }
}
