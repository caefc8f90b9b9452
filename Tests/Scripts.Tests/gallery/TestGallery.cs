/*
 * Starts a TestGame in the GalleryScreens scene with StayingSceneManager bound as its scene
 * manager, and returns it only when a gallery menu has fully opened, which may take five seconds
 * at most.
 */
using Client;
using Engine;

namespace Scripts.Tests;

/// <summary>The gallery, with all that the game has behind it.</summary>
internal static class TestGallery
{
    public static TestGame Open(bool window = false)
    {
        var game = new TestGame(scene: "GalleryScreens", window: window, replace: container => container.Bind<CSceneManager>().As<IScenes>().NewComponent<StayingSceneManager>());
        game.Run.RunUntil(() => Objects.FindAll<CGalleryMenu>().Any(menu => menu.MenuState == VornEngine.EMenuState.Opened), within: 5);
        return game;
    }
}
