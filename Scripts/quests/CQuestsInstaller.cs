using Engine;

namespace Client;

/// <summary>Binds the ways to claim quests and missions, for the whole run.</summary>
public sealed class CQuestsInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<CQuestClaimer>();
        Container.Bind<CMissionClaimer>();
        Container.Bind<CQuestMenuData>();
    }
}
