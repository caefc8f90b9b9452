/*
 * Registers with the container what the main menu's classes ask for in their Ctor methods. The
 * camera and the post-processing controller are passed in as the authored objects themselves,
 * while the manager and the animator are bound from authored templates. The remaining bindings
 * name a type alone or the class to create for it.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>Binds what the screens of the main menu share.</summary>
public sealed class CMainMenuInstaller : Installer
{
    /// <summary>A template.</summary>
    [Authored] private CMainMenuManager menuManager = null!;

    [Authored] private CMenuAnimatorController menuAnimator = null!;
    [Authored] private CMainMenuCamera mainMenuCamera = null!;
    [Authored] private CQrPostProcessController postProcessController = null!;

    public override void InstallBindings()
    {
        Container.Bind<IMenuInstantiator>().New<CMenuInstatiator>();
        Container.Bind<IObjectInstatiator>().New<CQrObjectInstatiator>();
        Container.Bind<CTaskGuide>();
        Container.Bind<CHeroPassGuide>();
        Container.Bind<CDivisionConfigManager>();
        Container.Bind<CMainMenuCamera>().Given(mainMenuCamera);
        // One binding answers for the manager's own type and for the narrower ones, so
        // CPlayerProgressViewer can ask for CCurrencyFieldsManager and CParticlesManager without a
        // binding of their own here.
        Container.Bind<CMainMenuManager>().As<CQrMenuManager>().As<IShortageMenus>().As<CCurrencyFieldsManager>().As<CParticlesManager>().As<IInitializable>().FromTemplate(menuManager);
        Container.Bind<CMainMenuGreeter>().NewComponent<CMainMenuGreeter>();
        Container.Bind<CMenuAnimatorController>().FromTemplate(menuAnimator);
        Container.Bind<IPrice.Factory>();
        Container.Bind<CShopItem.Factory>();
        Container.Bind<IMaker<ServerData.IPrice, IPrice>>().New<IPrice.CustomFactory>();
        Container.Bind<CQrPostProcessController>().As<IInitializable>().Given(postProcessController);
        Container.Bind<CMainMenuTutorialController>().As<IInitializable>();
    }

    protected override void OnStart() => CStaticBatcherBase.InitAll();
}
