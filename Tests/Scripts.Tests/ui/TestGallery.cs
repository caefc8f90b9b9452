using Client;
using ContentBuilder;
using Engine;

namespace Scripts.Tests;

/// <summary>Opens the gallery with the content of the game.</summary>
internal static class TestGallery
{
    /// <summary>Holds what screens need. Places and figures stay away.</summary>
    private static readonly string[] Bundles = ["Core", "VornEngine", "MainMenu", "GameScenes"];

    public static GameRun Open(Func<GameRun>? start = null)
    {
        GC.KeepAlive(typeof(CConfigBuild));
        var game = start == null ? Headless.Start() : start();
        ContentBuild.Open(Bundles);
        Scenes.Load("Gallery");
        game.RunUntil(() => Objects.FindAll<CGalleryMenu>().Any(menu => menu.MenuState == VornEngine.EMenuState.Opened), within: 5);
        return game;
    }
}
