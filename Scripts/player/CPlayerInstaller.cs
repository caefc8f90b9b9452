using Engine;
using ServerData;

namespace Client;

/// <summary>Binds the player for the whole run, with all that makes and names heroes and rewards.</summary>
public sealed class CPlayerInstaller : Installer
{
    public static void Bind(Container container)
    {
        container.Bind<CPlayer>();
        container.Bind<CQrTranslation>();
        container.Bind<CPlayTimeCounter>().NewComponent<CPlayTimeCounter>();
        container.Bind<CPlayerNoAdsStatusUpdater>().As<ITickable>();
        container.Bind<CHeroUidGenerator>();
        container.Bind<CHero.Factory>();
        container.Bind<CDailyReward.Factory>();
        container.Bind<IReward.Factory>();
        container.Bind<IMaker<ServerData.IReward, IReward>>().New<IReward.CustomFactory>();

        container.Bind<CHeroConfigManager>();
        container.Bind<CAffinityConfigManager>();
        container.Bind<CFactionConfigManager>();
        container.Bind<CHeroRoleConfigManager>();
        container.Bind<CRarityConfigManager>();
        container.Bind<CCurrencyConfigManager>();
        container.Bind<CCurrencyRewardCustomIconConfigManager>();
    }

    public override void InstallBindings() => Bind(Container);
}
