/*
 * Tells the container what the gallery's menus ask for. Managers that are authored in the scene
 * are handed over as they are, and the rest are bound by type.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>Binds the gallery's menus.</summary>
public sealed class CGalleryInstaller : Installer
{
    [Authored] private CQrMenuManager menuManager = null!;
    [Authored] private CCurrencyFieldsManager currencies = null!;
    [Authored] private CParticlesManager flights = null!;

    public override void InstallBindings()
    {
        Container.Bind<IMenuInstantiator>().New<CMenuInstatiator>();
        Container.Bind<IObjectInstatiator>().New<CQrObjectInstatiator>();
        Container.Bind<CQrMenuManager>().As<IInitializable>().Given(menuManager);
        Container.Bind<CCurrencyFieldsManager>().As<IInitializable>().Given(currencies);
        Container.Bind<CParticlesManager>().Given(flights);
        Container.Bind<IPrice.Factory>();
        // Two types share the name IPrice: this maker takes the one from ServerData and gives the
        // client's.
        Container.Bind<IMaker<ServerData.IPrice, IPrice>>().New<IPrice.CustomFactory>();
    }
}
