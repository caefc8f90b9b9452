using ServerData;
using VornEngine;

namespace Client;

/// <summary>Makes fighters of heroes, for both sides of a fight.</summary>
public sealed class CFighterFactory(
    CPoolManager poolManager, CHero.Factory heroFactory, CFightProvider fightProvider, CGameAnimatorController animatorController,
    CSimpleMovementController movementController)
{
    /// <summary>Whoever shows fighters begins to follow this one.</summary>
    public readonly CEvent<CGameAgent> OnCreated = new(true, 0);

    /// <summary>Empty places of a formation are written in several ways.</summary>
    public static bool IsEnemy(CHeroTransportData? enemy) => enemy != null && enemy.Id != EHeroId.None;

    /// <summary>Makes all that the fight can need at once, before anybody appears in it.</summary>
    public void Prepare(CStage stage, CHero?[] party, CLocationSceneConfig location) => poolManager.SetupBattlePools(
        [.. party.OfType<CHero>().Select(hero => hero.Id)],
        [.. stage.Rounds.Select(round => round.Enemies.Take(stage.UnitsCount).Where(IsEnemy).Select(enemy => enemy!.Id).ToArray())],
        location);

    /// <returns>By places; those without a hero are empty.</returns>
    public CGameAgent?[] CreateParty(CStage stage, CHero?[] party)
    {
        var agents = new CGameAgent?[stage.UnitsCount];
        for (var i = 0; i < Math.Min(agents.Length, party.Length); i++)
        {
            if (party[i] is { } hero)
                agents[i] = Create(hero, $"Player ({i + 1}) - {hero.Id}", isPlayer: true);
        }
        return agents;
    }

    /// <inheritdoc cref="CreateParty"/>
    public CGameAgent?[] CreateEnemies(CStage stage, IRound round)
    {
        var agents = new CGameAgent?[stage.UnitsCount];
        for (var i = 0; i < Math.Min(agents.Length, round.Enemies.Length); i++)
        {
            if (!IsEnemy(round.Enemies[i]))
                continue;

            var hero = heroFactory.Create(round.Enemies[i]!, heroFactory.AiRespectLevels);
            agents[i] = Create(hero, $"Enemy ({i + 1}) - {hero.Id}", isPlayer: false);
        }
        return agents;
    }

    private CGameAgent Create(CHero hero, string name, bool isPlayer)
    {
        var agent = poolManager.Get<CGameAgent>((int)EAgentId.GameAgent)!;
        agent.Name = name;
        agent.Setup(hero, fightProvider, animatorController, movementController, isPlayer);
        OnCreated.Invoke(agent);
        return agent;
    }
}
