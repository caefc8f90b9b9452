/*
 * Registers the player and its helpers with the container, then the config managers. Most are
 * bound plainly by their own type; the play time counter, the no-ads updater and the reward maker
 * state how they are made or under which type they are found.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>Binds the player for the whole run, with all that makes and names heroes and rewards.</summary>
public sealed class CPlayerInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<CPlayer>();
        Container.Bind<CQrTranslation>();
        Container.Bind<CStageRewardClaimer>();
        // CPlayer takes this counter in its constructor and then hands itself over through
        // SetDependencies, so the counter cannot ask for the player while it is being made.
        Container.Bind<CPlayTimeCounter>().NewComponent<CPlayTimeCounter>();
        Container.Bind<CPlayerNoAdsStatusUpdater>().As<ITickable>();
        Container.Bind<CHeroUidGenerator>();
        Container.Bind<CTraderDeals>();
        Container.Bind<CGiftClaimer>();
        Container.Bind<CHero.Factory>();
        Container.Bind<CHeroUpgrader>();
        Container.Bind<CSummoner>();
        Container.Bind<CDailyReward.Factory>();
        Container.Bind<IReward.Factory>();
        // Plain IReward means the one in this namespace, so the server's type needs its full name.
        Container.Bind<IMaker<ServerData.IReward, IReward>>().New<IReward.CustomFactory>();

        Container.Bind<CHeroConfigManager>();
        Container.Bind<CAffinityConfigManager>();
        Container.Bind<CFactionConfigManager>();
        Container.Bind<CHeroRoleConfigManager>();
        Container.Bind<CRarityConfigManager>();
        Container.Bind<CCurrencyConfigManager>();
        Container.Bind<CCurrencyRewardCustomIconConfigManager>();
        Container.Bind<CDailyRewardsFinalRewardCustomIconConfigManager>();
        Container.Bind<CCampaignChapterConfigManager>();
        Container.Bind<CItemsDungeonConfigManager>();
        Container.Bind<CAvatarConfigManager>();
    }
}
