using Engine;
using VornEngine;

namespace Client;

/// <summary>Binds what all fights share, for the whole run: the configs of all that fights and shows, the pools and the clock.</summary>
public sealed class CBattleInstaller : Installer
{
    public static void Bind(Container container)
    {
        container.Bind<CPoolManager>().NewComponent<CPoolManager>();
        container.Bind<CPoolController.Factory>();
        container.Bind<IObjectInstatiator>().New<CQrObjectInstatiator>();
        container.Bind<CTimeController>();
        container.Bind<CAnimationManager>();

        container.Bind<CSceneConfigManager>();
        container.Bind<CSkillConfigManager>();
        container.Bind<CBuffConfigManager>();
        container.Bind<CFightLayoutManager>();
        container.Bind<CMarkerManager>();
        container.Bind<CAgentConfigManager>();
        container.Bind<CCharacterModelConfigManager>();
        container.Bind<CProjectileConfigManager>();
        container.Bind<CVisualEffectConfigManager>();
    }

    public override void InstallBindings() => Bind(Container);
}
