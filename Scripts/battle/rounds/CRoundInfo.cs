using System.Collections;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The state of a round that turns and skills share: who fights, and the steps of the running turn.</summary>
public sealed class CRoundInfo(CTimeController timeController)
{
    private static readonly CGameAgent?[] Nobody = [];

    /// <summary>After every turn, whoever had it.</summary>
    public readonly CEvent TurnEnd = new(true, 0);

    /// <summary>The party by places; those without a fighter are empty.</summary>
    public CGameAgent?[] PlayerGroup { get; internal set; } = [];

    /// <summary>The enemies of this round by places.</summary>
    public CGameAgent?[] EnemyGroup { get; internal set; } = [];

    /// <summary>The steps that are still to come in this turn.</summary>
    public Queue<IRoundElement> RoundQueue { get; } = new();

    /// <summary>Whoever falls before it is his turn is left out.</summary>
    public static IEnumerable<CGameAgent> LivingOf(CGameAgent?[] group) => group.Where(agent => agent is { HpController.IsDead: false })!;

    /// <summary>Those who fight on the same side, the fighter itself included.</summary>
    public CGameAgent?[] GetAllyGroup(CGameAgent source) => source.DataController.IsPlayer ? PlayerGroup : EnemyGroup;

    public CGameAgent?[] GetEnemyGroup(CGameAgent source) => source.DataController.IsPlayer ? EnemyGroup : PlayerGroup;

    /// <summary>Runs the queue to its end. Steps that are done at once do not cost a frame.</summary>
    public IEnumerator DoTurn()
    {
        while (RoundQueue.TryDequeue(out var element))
        {
            while (!element.DoUpdate())
                yield return null;
        }
    }

    public void AddAwaitTime(float timeToWait) => RoundQueue.Enqueue(new CWaitTimeRoundElement(timeToWait, timeController));

    /// <summary>Starts the routine at once; the turn waits for it when it gets there.</summary>
    public void AddAwaitCompletion(IEnumerator routine, Component source) => RoundQueue.Enqueue(new CWaitCompletion(routine, source));

    /// <summary>Counts down in game time. Even without any time to wait it takes a frame.</summary>
    public IEnumerator WaitCompletionCoroutine(float completeTime, Action? onDone)
    {
        while (completeTime >= 0)
        {
            yield return null;
            completeTime -= timeController.DeltaTime;
        }
        onDone?.Invoke();
    }

    /// <summary>The fighters that an effect means. Whole groups are handed out with their empty places.</summary>
    /// <param name="targetDead">Whether a choice among several is made among the dead or among the living.</param>
    public CGameAgent?[] GetRelativeTarget(ERelativeTarget targetType, CGameAgent? source, CGameAgent target, bool targetDead)
    {
        if (source == null)
            return Nobody;

        switch (targetType)
        {
            case ERelativeTarget.Target:
                return [target];
            case ERelativeTarget.Source:
                return [source];
            case ERelativeTarget.TargetTeam:
                return [.. GetAllyGroup(target)];
            case ERelativeTarget.SourceTeam:
                return [.. GetAllyGroup(source)];
            case ERelativeTarget.SourceEnemyTeam:
                return [.. GetEnemyGroup(source)];
            case ERelativeTarget.RandomEnemyTeam:
                return GetRandom(GetEnemyGroup(source), targetDead, except: null);
            case ERelativeTarget.RandomAllyTeam:
                return GetRandom(GetAllyGroup(source), targetDead, except: null);
            case ERelativeTarget.TargetNearby:
                return [.. target.CombatPosition!.AdjacentPositions.Select(position => position.CurrentAgent).Where(agent => agent?.HpController.IsDead == targetDead), target];
            case ERelativeTarget.SourceTeamOthers:
                return Array.FindAll(GetAllyGroup(source), agent => agent != source);
            case ERelativeTarget.TargetTeamOthers:
                return Array.FindAll(GetAllyGroup(target), agent => agent != target);
            case ERelativeTarget.RandomTargetTeam:
                return GetRandom(GetAllyGroup(target), targetDead, except: null);
            case ERelativeTarget.RandomTargetTeamOthers:
                return GetRandom(GetAllyGroup(target), targetDead, except: target);
            default:
                CDebug.LogWarning($"Unknown relative target {targetType} in GetRelativeTarget", ELogCategory.Harlo);
                return Nobody;
        }
    }

    private static CGameAgent?[] GetRandom(CGameAgent?[] group, bool isDead, CGameAgent? except)
    {
        var possible = Array.FindAll(group, agent => agent != null && agent != except && agent.HpController.IsDead == isDead);
        return possible.Length == 0 ? Nobody : [possible[SharedRandom.Range(0, possible.Length)]];
    }
}
