using Engine;

namespace VornEngine;

/// <summary>Runs actions later, on the main thread. It costs nothing while none is waiting.</summary>
/// <example><code>
/// var hint = timer.AddTimer(ShowHint, 2.5f);
/// ...
/// timer.StopTimer(hint);
/// </code></example>
public sealed class CTimer : Component
{
    private static int countTimers;

    private readonly Dictionary<Guid, SQueuedAction> actions = [];
    private readonly CStructNonAllocArray<Guid> actionsToExecute = new(10);

    public bool IsRunning => Enabled;

    /// <summary>The action never runs inside this call, however short the delay.</summary>
    /// <param name="useTimescale">Whether slow motion and pause hold the action up.</param>
    public Guid AddTimer(Action? pAction, float pDelay, bool useTimescale = true)
    {
        // Not a random one: the system takes longer to draw it than all else here.
        var guid = new Guid(++countTimers, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0);
        actions.Add(guid, new SQueuedAction(pAction, pDelay, useTimescale));
        Enabled = true;
        return guid;
    }

    public void StopTimer(Guid? pGuid)
    {
        if (pGuid is not { } guid)
            return;

        actions.Remove(guid);
        SleepWhenIdle();
    }

    /// <summary>0 for a timer that has run, was stopped or never was.</summary>
    public float GetRemainingTime(Guid pGuid) =>
        actions.TryGetValue(pGuid, out var action) ? CMath.Max(0, action.ExecutionTime - Clock(action.UseTimescale)) : 0;

    public void Clear()
    {
        actions.Clear();
        Enabled = false;
    }

    protected override void OnCreate() => SleepWhenIdle();

    protected override void OnUpdate()
    {
        // What is due is noted first: the actions may add and stop timers.
        actionsToExecute.Clear();
        foreach (var (guid, action) in actions)
        {
            if (Clock(action.UseTimescale) >= action.ExecutionTime)
                actionsToExecute.Add(guid);
        }

        for (var i = 0; i < actionsToExecute.Count; i++)
        {
            if (actions.TryGetValue(actionsToExecute[i], out var action))
                Execute(actionsToExecute[i], action);
        }
        SleepWhenIdle();
    }

    private static float Clock(bool useTimescale) => useTimescale ? Time.Now : Time.UnscaledNow;

    private void Execute(Guid guid, SQueuedAction action)
    {
        try
        {
            action.Action?.Invoke();
        }
        catch (Exception fault)
        {
            EngineLog.Write(fault, this);
        }
        actions.Remove(guid);
    }

    private void SleepWhenIdle() => Enabled = actions.Count > 0;

    private readonly struct SQueuedAction(Action? action, float delay, bool useTimescale)
    {
        public readonly Action? Action = action;
        public readonly float ExecutionTime = Clock(useTimescale) + delay;
        public readonly bool UseTimescale = useTimescale;
    }
}
