using Engine;

namespace Client;

/// <summary>Binds the ways to claim and buy what passes and leagues offer, for the whole run.</summary>
public sealed class CPassesInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<CPassClaimer>();
        Container.Bind<CHeroPassQuestClaimer>();
        Container.Bind<CRespectBuyer>();
        Container.Bind<CLeagueClaimer>();
    }
}
