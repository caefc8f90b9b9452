using Client;
using Engine;

namespace Scripts.Tests;

/// <summary>All places to fight in look the same to it.</summary>
internal sealed class BareSceneManager : CSceneManager
{
    private readonly CLocationSceneConfig location = new();

    private CPoolManager poolManager = null!;

    public void Enter(CStage stage)
    {
        (CurrentScene, CurrentStage) = (location, stage);
        poolManager.ReturnPoolables();
        Scenes.Load("Field");
    }

    private void Ctor(CPoolManager poolManager) => this.poolManager = poolManager;
}
