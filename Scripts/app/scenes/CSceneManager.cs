using Engine;
using VornEngine;

namespace Client;

/// <summary>Knows where the game is at the moment.</summary>
public class CSceneManager : Component
{
    public readonly CEvent OnGameRestartCalled = new();

    /// <summary>The last scene that was asked for, without those that are loaded beside it.</summary>
    public CSceneConfig? CurrentScene { get; protected set; }

    /// <summary>None outside of fights.</summary>
    public CStage? CurrentStage { get; protected set; }

    /// <summary>Starts nothing yet, but tells that everything has to begin anew.</summary>
    public virtual void LoadGameRestart() => OnGameRestartCalled.Invoke();
}
