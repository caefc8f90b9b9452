using Engine;
using VornEngine;

namespace Client;

/// <summary>Takes the player from scene to scene.</summary>
public class CSceneManager : Component
{
    public readonly CEvent OnGameRestartCalled = new();
    public readonly CEvent<CSceneConfig> OnSceneLoadCompleted = new();

    private CSceneConfigManager sceneConfigManager = null!;
    private CPoolManager poolManager = null!;

    /// <summary>The last scene that was asked for, without those that are loaded beside it.</summary>
    public CSceneConfig? CurrentScene { get; protected set; }

    /// <summary>None outside of fights.</summary>
    public CStage? CurrentStage { get; protected set; }

    private void Ctor(CSceneConfigManager sceneConfigManager, CPoolManager poolManager, CStepAudioHolder stepAudioHolder)
    {
        this.sceneConfigManager = sceneConfigManager;
        this.poolManager = poolManager;
        OnSceneLoadCompleted.AddListener(stepAudioHolder.OnSceneLoad);
    }

    /// <summary>Goes to the place where the stage is fought. The fight begins there by itself.</summary>
    public void LoadStage(CStage stage, Action? callback)
    {
        var scene = sceneConfigManager.GetConfig(stage.SceneId) ?? throw new InvalidOperationException($"there is no scene {stage.SceneId} to fight in");
        (CurrentScene, CurrentStage) = (scene, null);
        poolManager.ReturnPoolables();
        Scenes.Load(scene.SceneName).Completed.Add(() =>
        {
            OnSceneLoadCompleted.Invoke(scene);
            callback?.Invoke();
            CurrentStage = stage;
        });
    }

    /// <summary>Starts nothing yet, but tells that everything has to begin anew.</summary>
    public virtual void LoadGameRestart() => OnGameRestartCalled.Invoke();
}
