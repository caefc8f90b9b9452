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
        var game = Headless.Start(content: new BareContent(), bindings: container => Replace(container, effects, server));
        ProjectContext.Start(Content.Find<ProjectContext>("Services")!);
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

    private static void Replace(Container container, bool effects, bool server)
    {
        container.Bind<CBundleManagerBase>().NewComponent<BareBundles>();
        container.Bind<CSceneManager>().As<IScenes>().NewComponent<BareSceneManager>();
        container.Bind<IRealtimeDatabase>().Given(new OneRecord("1"));
        if (server)
            container.Bind<CServerHits>().As<LocalHits>().From(_ => Make<LocalHits>());
        else
            container.Bind<CServerHits>().As<BareServer>().From(_ => Make<BareServer>());
        if (!effects)
            container.Bind<CVisualEffectProvider>().New<NoEffects>();
    }

    /// <summary>It does not ask for the services of the real one.</summary>
    private static T Make<T>() where T : CServerHits, new()
    {
        var o = new SceneObject("server");
        Objects.KeepAcrossScenes(o);
        return o.Add<T>();
    }

    private sealed class NoEffects : CVisualEffectProvider
    {
        public override CVisualEffect? SpawnVisualEffect(CVisualEffectConfig config) => null;
    }
}
