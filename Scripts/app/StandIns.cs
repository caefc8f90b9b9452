using Engine;
using VornEngine;

namespace Client;

// What the menus ask of the scenes, before they are there. Whoever brings one of these classes deletes it here.

/// <summary>Loads nothing yet.</summary>
public class CSceneManager : Component
{
    public readonly CEvent OnGameRestartCalled = new();

    public virtual void LoadGameRestart() => OnGameRestartCalled.Invoke();
}

public sealed class CExitHandler : Component
{
    public static void ExitApp() => App.Quit();
}
