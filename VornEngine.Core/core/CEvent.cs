namespace VornEngine;

/// <summary>Tells its listeners that something happened.</summary>
/// <example><code>
/// public readonly CEvent OnClosed = new();
/// ...
/// OnClosed.AddListener(ShowNext);
/// OnClosed.Invoke();
/// </code></example>
public class CEvent : CEventBase<Action>
{
    /// <param name="mustRemove">Says that listeners are expected to leave before the event's owner goes. Nothing checks it.</param>
    /// <param name="initialSizeToPreallocate">Room for this many listeners, for events that very many objects listen to.</param>
    public CEvent(bool mustRemove = true, int initialSizeToPreallocate = 0) : base(initialSizeToPreallocate)
    {
    }

    public void Invoke()
    {
        var listeners = TakeCopy();
        for (var i = listeners.Count - 1; i >= 0; i--)
            listeners[i]?.Invoke();
        CGenericListsPool<Action?>.ReturnAndClearList(listeners);
    }

    public static CEvent operator +(CEvent pEvent, Action? pListener)
    {
        pEvent.AddListener(pListener);
        return pEvent;
    }

    public static CEvent operator -(CEvent pEvent, Action? pListener)
    {
        pEvent.RemoveListener(pListener);
        return pEvent;
    }
}
