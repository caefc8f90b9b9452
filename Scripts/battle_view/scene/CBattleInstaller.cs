using Engine;
using VornEngine;

namespace Client;

/// <summary>Binds what all fights share, for the whole run: the configs of all that fights and shows, the pools and the clock.</summary>
public sealed class CBattleInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<CPoolManager>().NewComponent<CPoolManager>();
        Container.Bind<CPoolController.Factory>();
        Container.Bind<IObjectInstatiator>().New<CQrObjectInstatiator>();
        Container.Bind<CTimeController>();
        Container.Bind<CAnimationManager>();
        Container.Bind<CFightStarter>();
        Container.Bind<CFightRewards>();

        Container.Bind<CSceneConfigManager>();
        Container.Bind<CSkillConfigManager>();
        Container.Bind<CBuffConfigManager>();
        Container.Bind<CFightLayoutManager>();
        Container.Bind<CMarkerManager>();
        Container.Bind<CAgentConfigManager>();
        Container.Bind<CCharacterModelConfigManager>();
        Container.Bind<CProjectileConfigManager>();
        Container.Bind<CVisualEffectConfigManager>();
        Container.Bind<CVisualEffectProvider>();
    }
}
