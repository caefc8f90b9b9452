using Client;
using Engine;

namespace Scripts.Tests;

/// <summary>Knows only places to fight in, and loads nothing for them.</summary>
internal sealed class BareSceneManager : StayingSceneManager
{
    private CPoolManager poolManager = null!;
    private CSceneConfigManager places = null!;

    public void Enter(CStage stage)
    {
        (CurrentScene, CurrentStage) = (places.GetConfig(stage.SceneId), stage);
        poolManager.ReturnPoolables();
        Scenes.Load(CurrentScene!.SceneName);
    }

    public override void LoadStage(CStage stage, CHero?[] playerHeroes, bool isTutorial, Action? callback) => Enter(stage);

    private void Ctor(CPoolManager poolManager, CSceneConfigManager places)
    {
        this.poolManager = poolManager;
        this.places = places;
    }
}
