/*
 * Runs fights between two teams on the game's round controller, without the course of a stage
 * around them. The constructor loads the camp, takes the fight's services from it and makes the
 * round controller. Start then sets up both teams, and the caller repeats PlayTurn until IsOver.
 * Start can be called again on the same object, so many fights share one loaded game. Subclasses
 * shape the fighters by overriding Create.
 */
using Client;
using Engine;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

/// <summary>Two teams on a battlefield, with the game's own classes behind them, and nothing to see. Time passes as fast as it can.</summary>
internal class BareFight : IDisposable
{
    /// <summary>In frames.</summary>
    private const int LongestTurn = 2000;

    private readonly Container services;
    private readonly CFightLayout layout;

    /// <param name="effects">Off: any fighter can use any skill, because nobody looks for what it shows.</param>
    public BareFight(EFightLayout size = EFightLayout.FiveManLayout, bool effects = true)
    {
        Game = BareGame.Start("Camp", effects);
        // The fight has a container of its own. Time, player and provider come from it; tooltips,
        // bundles and layouts come from the game's.
        services = Game.Find<CFightController>().Object.Get<ObjectContext>()!.Container;
        Time = services.Resolve<CTimeController>();
        Time.SetTimescale(1000);
        Player = services.Resolve<CPlayerController>();
        Player.SetAutoplay(true);
        services.Resolve<CHud>().Skills.Init(Player, Game.Resolve<CTooltipManager>());
        Provider = services.Resolve<CFightProvider>();
        Rounds = new CRoundController(Player, Time);
        // Has to come before the first Start, because Create hands this provider to every fighter.
        Provider.SetCombatController(Rounds);
        layout = Game.Resolve<CBundleManagerBase>().Instantiate<CFightLayout>(
            Game.Resolve<CFightLayoutManager>().GetConfig(size)!.GetCombatVariant(0), EBundleCacheType.None, pLoadSubAssets: false)!;
    }

    public GameRun Game { get; }
    public CTimeController Time { get; }
    public CPlayerController Player { get; }
    public CFightProvider Provider { get; }
    public CRoundController Rounds { get; }

    /// <summary>Whoever had the last turn, or has it now.</summary>
    public CGameAgent Actor => Rounds.CurrentAgent;

    public bool IsOver => Rounds.IsPlayerDead() || Rounds.IsEnemyDead();
    public IEnumerable<CGameAgent> Everybody => Rounds.RoundInfo.PlayerGroup.Concat(Rounds.RoundInfo.EnemyGroup).OfType<CGameAgent>();

    /// <inheritdoc cref="BareGame.CreateHero"/>
    public CHero CreateHero(EHeroId id, int level, ESkillId[]? skills = null) => BareGame.CreateHero(Game, id, level, skills);

    /// <summary>Ends the last fight and lets others begin. They stand in the order of the formation's places.</summary>
    public void Start(CHero?[] party, CHero?[] enemies)
    {
        // The fighters come from these pools, so the last fight's are given back before new ones
        // are taken.
        Provider.PoolManager.ReturnPoolables();
        // One group of enemies in the list, as there is a single round.
        Provider.PoolManager.SetupBattlePools(IdsOf(party), [IdsOf(enemies)], new CLocationSceneConfig());
        Rounds.SetPlayerGroup(Array.ConvertAll(party, hero => Create(hero, isPlayer: true)));
        Rounds.SetCurrentLayout(layout);
        // Only after the layout is set, since the places are read from CombatPosition. Free places
        // are null and are skipped.
        foreach (var agent in Rounds.RoundInfo.PlayerGroup)
            agent?.Transform.Position = agent.CombatPosition!.CharacterPosition.Position;
        Rounds.SetEnemyGroup(Array.ConvertAll(enemies, hero => Create(hero, isPlayer: false)));
        Provider.OnNewCombat.Invoke();
        Rounds.CombatStart();
    }

    public void PlayTurn()
    {
        Rounds.CalculateNextTurn();
        Finish();
        Rounds.EndOfTurn();
    }

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Plays all that is queued.</summary>
    protected void Finish()
    {
        // The turn is a coroutine and goes on only while the loop below steps the game.
        var turn = Provider.PoolManager.Run(Rounds.RoundInfo.DoTurn());
        for (var frames = 0; !turn.IsDone; frames++)
        {
            // IsDone is asked first, so a turn that ends with exactly its 2000th frame still
            // passes.
            if (frames == LongestTurn)
                throw new InvalidOperationException($"the turn of {Actor.Name} does not end; next is {Rounds.RoundInfo.RoundQueue.FirstOrDefault()}");
            Game.Step();
        }
    }

    protected virtual CGameAgent? Create(CHero? hero, bool isPlayer)
    {
        // Null stays null, so that each fighter's index remains its place in the formation.
        if (hero == null)
            return null;

        var agent = Provider.PoolManager.Get<CGameAgent>((int)EAgentId.GameAgent)!;
        agent.Name = hero.Id.ToString();
        agent.Setup(hero, Provider, services.Resolve<CGameAnimatorController>(), services.Resolve<CSimpleMovementController>(), isPlayer);
        return agent;
    }

    /// <summary>
    /// Free places are dropped, but a hero who stands there twice is listed twice.
    /// </summary>
    private static EHeroId[] IdsOf(CHero?[] team) => [.. team.OfType<CHero>().Select(hero => hero.Id)];
}
