using Engine;

namespace VornEngine;

/// <summary>Takes actions from any thread and runs them on the main thread with the next update. When it is destroyed, waiting actions are dropped.</summary>
public sealed class CRunOnMainThread : Component
{
    private readonly Lock lockObject = new();
    private readonly List<Action?> tempActions = [];
    private List<Action?>? actionsToExecute = [];

    public void AddAction(Action? action)
    {
        lock (lockObject)
            actionsToExecute?.Add(action);
    }

    protected override void OnUpdate()
    {
        lock (lockObject)
        {
            if (actionsToExecute is not { Count: > 0 })
                return;

            tempActions.AddRange(actionsToExecute);
            actionsToExecute.Clear();
        }

        foreach (var action in tempActions)
        {
            try
            {
                action?.Invoke();
            }
            catch (Exception fault)
            {
                EngineLog.Write(fault, this);
            }
        }
        tempActions.Clear();
    }

    protected override void OnDestroy()
    {
        lock (lockObject)
            actionsToExecute = null;
    }
}
