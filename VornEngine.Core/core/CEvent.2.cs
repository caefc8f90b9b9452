namespace VornEngine;

/// <summary>Tells its listeners that something happened, with two values.</summary>
/// <example><code>
/// public readonly CEvent&lt;ECurrencyId, int&gt; OnPaid = new();
/// ...
/// OnPaid.AddListener(ShowPrice);
/// OnPaid.Invoke(currency, amount);
/// </code></example>
public class CEvent<T1, T2> : CEventBase<Action<T1, T2>>
{
    /// <param name="mustRemove">Says that listeners are expected to leave before the event's owner goes. Nothing checks it.</param>
    /// <param name="initialSizeToPreallocate">Room for this many listeners, for events that very many objects listen to.</param>
    public CEvent(bool mustRemove = true, int initialSizeToPreallocate = 0) : base(initialSizeToPreallocate)
    {
    }

    public void Invoke(T1 value1, T2 value2)
    {
        var listeners = TakeCopy();
        for (var i = listeners.Count - 1; i >= 0; i--)
            listeners[i]?.Invoke(value1, value2);
        CGenericListsPool<Action<T1, T2>?>.ReturnAndClearList(listeners);
    }

    public static CEvent<T1, T2> operator +(CEvent<T1, T2> pEvent, Action<T1, T2>? pListener)
    {
        pEvent.AddListener(pListener);
        return pEvent;
    }

    public static CEvent<T1, T2> operator -(CEvent<T1, T2> pEvent, Action<T1, T2>? pListener)
    {
        pEvent.RemoveListener(pListener);
        return pEvent;
    }
}
