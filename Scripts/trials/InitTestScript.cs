using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Tries out whether a service finds its way into a scene.</summary>
public sealed class InitTestScript : Component
{
    private CHeroConfigManager heroConfigManager = null!;

    [Inject]
    public void Init(CHeroConfigManager heroConfigManager)
    {
        this.heroConfigManager = heroConfigManager;
        CDebug.LogError(this.heroConfigManager.GetConfig(EHeroId.Peasant)?.Id, ELogCategory.Wisp);
    }
}

/// <summary>Binds <see cref="InitTestScript"/> in a scene of its own.</summary>
public sealed class InitTestSceneInstaller : CComponentInstaller
{
    [Authored] private InitTestScript initTestScript = null!;

    protected override List<object> GetObjectsToBind() => [initTestScript];
}
