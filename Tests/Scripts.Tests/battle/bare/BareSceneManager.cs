using Client;
using Engine;

namespace Scripts.Tests;

/// <summary>Knows only places to fight in, and loads nothing for them. Like the real one it leaves no sound of the last place behind.</summary>
internal sealed class BareSceneManager : StayingSceneManager
{
    private CPoolManager poolManager = null!;
    private CSceneConfigManager places = null!;
    private CAudioController audioController = null!;

    public void Enter(CStage stage)
    {
        (CurrentScene, CurrentStage) = (places.GetConfig(stage.SceneId), stage);
        poolManager.ReturnPoolables();
        audioController.StopAll(forcePersistent: true);
        Scenes.Load(CurrentScene!.SceneName);
    }

    public override void LoadStage(CStage stage, CHero?[] playerHeroes, bool isTutorial, Action? callback) => Enter(stage);

    private void Ctor(CPoolManager poolManager, CSceneConfigManager places, CAudioController audioController)
    {
        this.poolManager = poolManager;
        this.places = places;
        this.audioController = audioController;
    }
}
