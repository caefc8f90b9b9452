using Client;
using Engine;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

/// <summary>A game with all the services that fights ask for, and nothing to see or to hear.</summary>
internal static class BareGame
{
    /// <param name="scene">By default there is none yet.</param>
    /// <param name="effects">Without them any fighter can use any skill: nobody looks for what it shows.</param>
    /// <param name="server">The game's own server answers, not the test.</param>
    public static GameRun Start(string scene = "", bool effects = true, bool server = false)
    {
        var game = Headless.Start(content: new BareContent());
        var project = Objects.Copy(Content.Find<ProjectContext>("Bare/Project")!);
        var installer = project.Object.Get<BareInstaller>()!;
        (installer.HasEffects, installer.HasServer) = (effects, server);
        Objects.KeepAcrossScenes(project.Object);
        project.Run();
        game.Resolve<CPlayer>().LevelProgress.SetupTransportData(new CPlayerLevelProgressTransportData(CPlayerLevelConfig.MaxPlayerLevel, 0));
        if (scene.Length > 0)
        {
            var load = Scenes.Load(scene);
            game.RunUntil(() => load.IsDone, within: 1);
        }
        return game;
    }

    /// <param name="skills">By default those that it has in the game.</param>
    public static CHero CreateHero(GameRun game, EHeroId id, int level, ESkillId[]? skills = null)
    {
        var rules = CGameValuesConfig.Heroes.GetHeroConfig(id);
        var equipment = new CHeroTransportData(id, level, new int[rules.Skills.Length]).Equipment;
        var heroes = game.Resolve<CHero.Factory>();
        var hero = heroes.Create(new CHeroTransportData(0, id, level / CHeroesConfig.LevelsPerRank + 1, level, 0, [], equipment), heroes.AiRespectLevels);
        if (skills != null)
            hero.Skills = Array.ConvertAll(skills, skill => new CSkillTransportData(skill, 1));
        return hero;
    }

    private sealed class BareInstaller : Installer
    {
        public bool HasEffects { get; set; }
        public bool HasServer { get; set; }

        public override void InstallBindings()
        {
            var configs = Content.Find<CQrConfigsManager>("All")!;
            configs.Init();
            Container.Bind<CQrConfigsManager>().Given(configs);
            Container.Bind<CBundleManagerBase>().NewComponent<BareBundles>();
            Container.Bind<CSceneManager>().NewComponent<BareSceneManager>();
            // Neither asks for the services of the real one.
            if (HasServer)
                Container.Bind<CServerHits>().As<LocalHits>().From(_ => new SceneObject("server", Transform).Add<LocalHits>());
            else
                Container.Bind<CServerHits>().As<BareServer>().From(_ => new SceneObject("server", Transform).Add<BareServer>());
            var effects = Container.Bind<CVisualEffectProvider>();
            if (!HasEffects)
                effects.New<NoEffects>();
            Container.Bind<CServerTime>().NewComponent<CServerTime>();
            CProjectInstaller.BindCommon(Container);
        }
    }

    private sealed class NoEffects : CVisualEffectProvider
    {
        public override CVisualEffect? SpawnVisualEffect(CVisualEffectConfig config) => null;
    }
}
