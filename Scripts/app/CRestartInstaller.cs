using Engine;

namespace Client;

/// <summary>Lets the loading scene begin its work as soon as it is there.</summary>
public sealed class CRestartInstaller : Installer
{
    [Authored] private CGameLoader gameLoader = null!;

    public override void InstallBindings() => Container.Bind<CGameLoader>().As<IInitializable>().Given(gameLoader);
}
