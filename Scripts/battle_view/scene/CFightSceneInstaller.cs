using Engine;

namespace Client;

/// <summary>Brings the fight into a place to fight in.</summary>
public sealed class CFightSceneInstaller : CComponentInstaller
{
    [Authored] private CFightSceneController fightSceneController = null!;

    /// <summary>A template with a context of its own.</summary>
    [Authored] private CFightController fightController = null!;

    public override void InstallBindings()
    {
        base.InstallBindings();
        Container.Bind<CFightController>().As<CHud>().As<CPlayerController>().As<CGameplayCamera>().As<CGameMenuManager>().As<CQrMenuManager>()
            .As<CCurrencyFieldsManager>().As<CParticlesManager>().FromTemplate(fightController);
    }

    protected override List<object> GetObjectsToBind() => [fightSceneController];
}
