using Engine;
using VornEngine;

namespace Client;

/// <summary>Binds what lives for the whole run.</summary>
public sealed class CProjectInstaller : Installer
{
    [Authored] private CQrConfigsManager configsManager = null!;

    public override void InstallBindings()
    {
        configsManager.Init();
        Container.Bind<CQrConfigsManager>().Given(configsManager);
        Container.Bind<CBundleManagerBase>().NewComponent<CBundleManager>();
        Container.Bind<CSceneManager>().NewComponent<CSceneManager>();
        Container.Bind<CVisualEffectProvider>();
        BindCommon(Container);
    }

    /// <summary>All but the ways out of the game: to its files, its scenes and its server.</summary>
    public static void BindCommon(Container container)
    {
        container.Bind<CCipherKeyMaterial>().Given(CCipherKeyStore.Open(Folders.Data));
        container.Bind<CSaveController>();
        CMediaInstaller.Bind(container);
        CBattleInstaller.Bind(container);
        CPlayerInstaller.Bind(container);
        CStandInInstaller.Bind(container);
    }
}
