namespace VornEngine;

/// <summary>Tells its listeners that something happened, and to what.</summary>
/// <example><code>
/// public readonly CEvent&lt;CHero&gt; OnLevelUp = new();
/// ...
/// OnLevelUp.AddListener(ShowLevel);
/// OnLevelUp.Invoke(hero);
/// </code></example>
public class CEvent<T> : CEventBase<Action<T>>
{
    /// <param name="mustRemove">Says that listeners are expected to leave before the event's owner goes. Nothing checks it.</param>
    /// <param name="initialSizeToPreallocate">Room for this many listeners, for events that very many objects listen to.</param>
    public CEvent(bool mustRemove = true, int initialSizeToPreallocate = 0) : base(initialSizeToPreallocate)
    {
    }

    public void Invoke(T value)
    {
        var listeners = TakeCopy();
        for (var i = listeners.Count - 1; i >= 0; i--)
            listeners[i]?.Invoke(value);
        CGenericListsPool<Action<T>?>.ReturnAndClearList(listeners);
    }

    public static CEvent<T> operator +(CEvent<T> pEvent, Action<T>? pListener)
    {
        pEvent.AddListener(pListener);
        return pEvent;
    }

    public static CEvent<T> operator -(CEvent<T> pEvent, Action<T>? pListener)
    {
        pEvent.RemoveListener(pListener);
        return pEvent;
    }
}
