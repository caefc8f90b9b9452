/*
 * Offers the authored menu manager, also as IInitializable, and a CMenuInstatiator behind
 * IMenuInstantiator to whatever the container builds.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>Binds the gallery's menus.</summary>
public sealed class CGalleryInstaller : Installer
{
    [Authored] private CQrMenuManager menuManager = null!;

    public override void InstallBindings()
    {
        Container.Bind<IMenuInstantiator>().New<CMenuInstatiator>();
        Container.Bind<CQrMenuManager>().As<IInitializable>().Given(menuManager);
    }
}
