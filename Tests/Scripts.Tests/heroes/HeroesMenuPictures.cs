using Engine;

namespace Scripts.Tests;

/// <summary>Pictures of the heroes' menu for people to look at.</summary>
[Collection("Engine")]
public sealed class HeroesMenuPictures
{
    private static readonly (int Width, int Height)[] Windows = [(1280, 720), (1024, 768), (1600, 720)];

    [WindowFact]
    public void The_tabs_can_be_seen_in_windows_of_all_shapes()
    {
        using var game = new TestGame(HeroWishes.Prepare, window: true);
        game.Menus.OpenHeroesMenu();
        game.Run.Run(3);
        Shoot(game.Run, "Heroes Hero");
        game.Click("upgradeTab");
        Shoot(game.Run, "Heroes Upgrade");
        game.Click("itemsTab");
        Shoot(game.Run, "Heroes Items");
    }

    private static void Shoot(GameRun game, string name)
    {
        foreach (var (width, height) in Windows)
        {
            game.Resize(width, height);
            game.Step(3);
            game.Shot($"{name} {width}x{height}");
        }
        game.Resize(1280, 720);
        game.Step(3);
    }
}
