using Engine;

namespace Client;

/// <summary>Binds the ways to claim and buy rewards of the passes, for the whole run.</summary>
public sealed class CPassesInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<CPassClaimer>();
        Container.Bind<CHeroPassQuestClaimer>();
    }
}
