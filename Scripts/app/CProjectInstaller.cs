using Engine;
using VornEngine;

namespace Client;

/// <summary>Binds the ground that all subjects stand on: configs, files, scenes and what is kept on this machine.</summary>
public sealed class CProjectInstaller : Installer
{
    [Authored] private CQrConfigsManager configsManager = null!;

    /// <summary>A template.</summary>
    [Authored] private CLoadingScreen loadingScreen = null!;

    public override void InstallBindings()
    {
        configsManager.Init();
        Container.Bind<CQrConfigsManager>().Given(configsManager);
        // The game has brought its own along, because it had to open the bundle with these services.
        var bundles = Container.Bind<CBundleManager>().As<CBundleManagerBase>();
        if (Object.GetInChildren<CBundleManager>() is { } bundleManager)
            bundles.Given(bundleManager);
        else
            bundles.NewComponent<CBundleManager>();
        Container.Bind<CBundleDataFactory>();
        Container.Bind<CBundleStageLoader>();
        Container.Bind<CSceneManager>().As<IScenes>().NewComponent<CSceneManager>();
        Container.Bind<CSceneUnloader>();
        Container.Bind<CLoadingScreen>().As<IInitializable>().FromTemplate(loadingScreen);
        Container.Bind<CCipherKeyMaterial>().Given(CCipherKeyStore.Open(Folders.Data));
        Container.Bind<CSaveController>();
        Container.Bind<CTimer>().NewComponent<CTimer>();
        Container.Bind<CRunOnMainThread>().NewComponent<CRunOnMainThread>();
        Container.Bind<CEditorConfigsConnector>();
    }
}
