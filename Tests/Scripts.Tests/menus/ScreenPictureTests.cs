using Client;
using Engine;

namespace Scripts.Tests;

/// <summary>Pictures of all screens, for people to look at. A new screen joins by being in the main menu.</summary>
[Collection("Engine")]
public sealed class ScreenPictureTests
{
    private static readonly (int Width, int Height)[] Windows = [(1280, 720), (1024, 768), (1600, 720)];

    [WindowFact]
    public void Every_screen_can_be_seen_in_windows_of_all_shapes()
    {
        using var game = PassTests.Start(level: 9, window: true);
        Shoot(game.Run, "MainMenu");
        foreach (var id in Enum.GetValues<EMenuId>())
        {
            if (game.Menus.GetMenu<CMenu>(id) != null)
            {
                game.Open(id);
                Shoot(game.Run, id.ToString());
                game.Menus.KillAllMenus();
            }
        }
    }

    private static void Shoot(GameRun game, string name)
    {
        foreach (var (width, height) in Windows)
        {
            game.Resize(width, height);
            game.Step(2);
            game.Shot($"{name} {width}x{height}");
        }
    }
}
