/*
 * Collects actions under a lock from whichever thread adds them, and runs them in their order on
 * the thread that calls Run.
 */
namespace VornEngine;

/// <summary>Brings the answers of other threads to the main thread, in their order.</summary>
public sealed class CMainThreadActions
{
    private readonly Lock lockObject = new();
    private List<Action> actionsToExecute = [];
    private List<Action> tempActions = [];

    public void AddAction(Action action)
    {
        lock (lockObject)
            actionsToExecute.Add(action);
    }

    public void Run()
    {
        // Only the swap holds the lock, so nobody waits while the actions run; what these add
        // themselves comes with the next Run.
        lock (lockObject)
            (actionsToExecute, tempActions) = (tempActions, actionsToExecute);

        for (var i = 0; i < tempActions.Count; i++)
        {
            try
            {
                tempActions[i]();
            }
            catch (Exception fault)
            {
                CDebug.LogError(fault);
            }
        }
        tempActions.Clear();
    }
}
