using System.Collections;
using Engine;
using VornEngine;

namespace Client;

/// <summary>Takes the player from scene to scene.</summary>
public class CSceneManager : Component
{
    public readonly CEvent OnGameRestartCalled = new();
    public readonly CEvent<CSceneConfig> OnSceneLoadCompleted = new();

    /// <summary>The last scene that was asked for, without those that are loaded beside it.</summary>
    public CSceneConfig? CurrentScene { get; protected set; }

    /// <summary>None outside of fights.</summary>
    public CStage? CurrentStage { get; protected set; }

    /// <summary>Goes to the place where a stage is fought. The fight begins there by itself.</summary>
    public virtual void LoadStage(CStage stage, CSceneConfig scene, Action? callback)
    {
        (CurrentScene, CurrentStage) = (scene, null);
        Scenes.Load(scene.SceneName).Completed.Add(() =>
        {
            OnSceneLoadCompleted.Invoke(scene);
            callback?.Invoke();
            CurrentStage = stage;
            Run(TidyUp());
        });
    }

    /// <summary>What only the last place needed is large. It goes once the new one is set up and has been drawn, which both take long.</summary>
    private static IEnumerator TidyUp()
    {
        yield return null;
        yield return null;
        yield return Assets.ReleaseUnused();
    }

    /// <summary>Starts nothing yet, but tells that everything has to begin anew.</summary>
    public virtual void LoadGameRestart() => OnGameRestartCalled.Invoke();
}
