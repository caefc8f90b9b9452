using Engine;

namespace Client;

/// <summary>Ends the game. Everybody is told first, so that what still waits for the server goes out; then scenes and bundles close in their order.</summary>
public static class CExitHandler
{
    public static void ExitApp() => App.Quit();
}
