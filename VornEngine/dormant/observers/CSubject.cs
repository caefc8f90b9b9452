using Engine;

namespace VornEngine;

/// <summary>Refreshes its observers, in the order in which they were attached.</summary>
public abstract class CSubject : Component, ISubject
{
    protected readonly List<IObserver> observers = [];

    // Whoever comes or goes during a refresh waits here for its end.
    private readonly List<IObserver> attachWaitingList = [];
    private readonly List<IObserver> detachWaitingList = [];
    private bool isRefreshing;

    public virtual void Attach(IObserver observer) => (isRefreshing ? attachWaitingList : observers).Add(observer);

    public virtual void Detach(IObserver observer)
    {
        if (isRefreshing)
            detachWaitingList.Add(observer);
        else
            observers.Remove(observer);
    }

    public virtual void RefreshAll()
    {
        isRefreshing = true;
        try
        {
            foreach (var observer in observers)
                observer.Refresh();
        }
        finally
        {
            isRefreshing = false;
            ApplyWaitingLists();
        }
    }

    private void ApplyWaitingLists()
    {
        if (attachWaitingList.Count == 0 && detachWaitingList.Count == 0)
            return;

        CEngineDebug.LogError("Observer wanted to attach/detach to subject during refresh! May happen when one observer is child of another in hierarchy.", this);
        foreach (var observer in detachWaitingList)
            observers.Remove(observer);
        detachWaitingList.Clear();
        observers.AddRange(attachWaitingList);
        attachWaitingList.Clear();
    }
}
