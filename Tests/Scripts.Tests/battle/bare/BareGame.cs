using Client;
using Engine;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

/// <summary>Binds the services of the whole game that a fight asks for.</summary>
internal static class BareGame
{
    /// <param name="effects">Without them any fighter can use any skill: nobody looks for what it shows.</param>
    public static GameRun Start(string scene, bool effects = true)
    {
        var game = Headless.Start(scene, container => Bind(container, effects), new BareContent());
        game.Resolve<CPlayer>().LevelProgress.SetupTransportData(new CPlayerLevelProgressTransportData(CPlayerLevelConfig.MaxPlayerLevel, 0));
        return game;
    }

    private static void Bind(Container container, bool effects)
    {
        var configs = Content.Find<CQrConfigsManager>("All")!;
        configs.Init();
        container.Bind<CQrConfigsManager>().Given(configs);
        container.Bind<CBundleManagerBase>().NewComponent<BareBundles>();
        container.Bind<CPoolManager>().NewComponent<CPoolManager>();
        New<CPoolController.Factory>();
        container.Bind<IObjectInstatiator>().New<CQrObjectInstatiator>();
        New<CSceneConfigManager>();
        New<CSkillConfigManager>();
        New<CBuffConfigManager>();
        New<CFightLayoutManager>();
        New<CMarkerManager>();
        New<CAgentConfigManager>();
        New<CCharacterModelConfigManager>();
        New<CProjectileConfigManager>();
        New<CVisualEffectConfigManager>();
        container.Bind<CVisualEffectProvider>().From(services => effects ? services.Make<CVisualEffectProvider>() : services.Make<NoEffects>());
        New<CAnimationManager>();
        New<CTimeController>();
        CStandInInstaller.Bind(container);
        container.Bind<CTooltipManager>().As<IInitializable>().NewComponent<CTooltipManager>();
        CMediaInstaller.Bind(container);
        CPlayerInstaller.Bind(container);
        container.Bind<CSaveController>().New<CSaveController>(CCipherKeyMaterial.Draw());
        container.Bind<CServerTime>().NewComponent<CServerTime>();
        container.Bind<CServerHits>().As<BareServer>().From(_ => new SceneObject().Add<BareServer>());

        void New<T>() => container.Bind<T>().New<T>();
    }

    private sealed class NoEffects : CVisualEffectProvider
    {
        public override CVisualEffect? SpawnVisualEffect(CVisualEffectConfig config) => null;
    }
}
