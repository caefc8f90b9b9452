using VornEngine;

namespace Client;

/// <summary>The ways out of the present scene that lie open to everybody.</summary>
public interface IScenes
{
    /// <summary>Raised before the game begins anew.</summary>
    CEvent OnGameRestartCalled { get; }

    void LoadMainMenu(Action? callback = null);

    /// <summary>Begins with the player's connection anew. The services live on.</summary>
    void LoadGameRestart();
}
