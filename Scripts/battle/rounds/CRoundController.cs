namespace Client;

/// <summary>Runs the turns of a round. The fighter whose turn meter is full first acts first.</summary>
public sealed partial class CRoundController(IPlayersHand playersHand, CTimeController timeController)
{
    /// <summary>The mark at which a turn meter is full.</summary>
    public const float TurnMeterMax = 10_000;

    /// <summary>Seconds of game time for which a hero is shown who cannot act.</summary>
    private const float StunWaitTime = 1;

    private readonly CTurnComparator comparator = new();

    /// <summary>Everybody in this round, the dead included, in the order of their turns.</summary>
    private readonly List<CGameAgent> allAgents = [];

    public CRoundInfo RoundInfo { get; } = new(timeController);

    public CFightLayout FightLayout { get; private set; } = null!;

    /// <summary>Whoever has the turn, or will have it next.</summary>
    public CGameAgent CurrentAgent => allAgents[0];

    /// <summary>The party stays together for the whole fight.</summary>
    public void SetPlayerGroup(CGameAgent?[] playerGroup) => RoundInfo.PlayerGroup = playerGroup;

    /// <summary>Gives the party its places on the next battlefield, to which it still has to walk.</summary>
    public void SetCurrentLayout(CFightLayout fightLayout)
    {
        FightLayout = fightLayout;
        fightLayout.PlayerGroup.SetAgents(RoundInfo.PlayerGroup, teleport: false);
        allAgents.Clear();
    }

    /// <summary>Puts the enemies on their places and lets everybody take part in the turns.</summary>
    public void SetEnemyGroup(CGameAgent?[] enemyGroup)
    {
        RoundInfo.EnemyGroup = enemyGroup;
        FightLayout.EnemyGroup.SetAgents(enemyGroup, teleport: true);
        SetAllAgents();
    }

    public void SetAllAgents()
    {
        allAgents.Clear();
        allAgents.AddRange(RoundInfo.PlayerGroup.OfType<CGameAgent>());
        allAgents.AddRange(RoundInfo.EnemyGroup.OfType<CGameAgent>());
    }

    public bool IsPlayerDead() => IsDead(RoundInfo.PlayerGroup);

    public bool IsEnemyDead() => IsDead(RoundInfo.EnemyGroup);

    public void CombatStart() => comparator.Sort(allAgents);

    /// <summary>
    /// Moves all turn meters on until that of the next fighter is full. Somebody who has lost a tie then stands above the full
    /// mark, and the next move goes back by as much.
    /// </summary>
    public void CalculateNextTurn()
    {
        comparator.Sort(allAgents);
        var cycles = CurrentAgent.TurnController.CycleCount;
        foreach (var agent in allAgents)
            agent.TurnController.AddCycle(cycles);
        comparator.Sort(allAgents);
        AgentTurnStart();
    }

    public void EndOfTurn()
    {
        CurrentAgent.EndTurn();
        comparator.Sort(allAgents);
        RoundInfo.TurnEnd.Invoke();
    }

    /// <summary>Who will have the next turns if nobody's speed changes and nobody falls. Nobody if all have fallen.</summary>
    public CGameAgent[] CalculateNextTurns(int lookAheadCount)
    {
        var turns = allAgents.Where(agent => agent.CanHaveTurn).Select(agent => new CFakeAgentTurn(agent)).ToList();
        if (turns.Count == 0)
            return [];

        var next = new CGameAgent[lookAheadCount];
        for (var i = 0; i < next.Length; i++)
        {
            comparator.Sort(turns);
            next[i] = turns[0].Agent;
            var cycles = turns[0].CycleCount;
            turns[0].ResetCycle();
            foreach (var turn in turns.Skip(1))
            {
                turn.CycleCount -= cycles;
                turn.LastTurnCount++;
            }
        }
        return next;
    }

    /// <summary>Starts a turn of the current fighter, behind all that is queued already.</summary>
    public void AgentTurnStart() => RoundInfo.RoundQueue.Enqueue(new CAgentTurnStart(this));

    /// <summary>Lets the current fighter choose what to do, behind all that is queued already.</summary>
    public void AwaitAgentAction() => RoundInfo.RoundQueue.Enqueue(new CAwaitActionSelection(CurrentAgent, RoundInfo, playersHand));

    /// <summary>Shows the player which of his heroes cannot act.</summary>
    public void TryWaitStun()
    {
        if (CurrentAgent.DataController.IsPlayer && !CurrentAgent.HpController.IsDead && !playersHand.AutoPlay)
            RoundInfo.RoundQueue.Enqueue(new CAwaitStun(CurrentAgent, playersHand, timeController));
    }

    /// <summary>A group without anybody counts as dead.</summary>
    private static bool IsDead(CGameAgent?[] group) => !Array.Exists(group, agent => agent is { HpController.IsDead: false });
}
