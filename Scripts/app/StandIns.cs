using Engine;

namespace Client;

// What the menus ask of the scenes, before they are there. Whoever brings one of these classes deletes it here.

public sealed class CExitHandler : Component
{
    public static void ExitApp() => App.Quit();
}
