namespace VornEngine;

/// <summary>What all events share, whatever they tell their listeners.</summary>
public abstract class CEventBase
{
    public abstract void RemoveAllListeners();
}

/// <summary>
/// Holds the listeners of an event. A call runs over a copy from the last listener to the first, so listeners may add and
/// remove themselves and others while it runs: whoever is removed is still called this time, whoever is added is not yet.
/// </summary>
public abstract class CEventBase<TListener> : CEventBase where TListener : Delegate
{
    private readonly CListenerSet<TListener> actions;

    protected CEventBase(int initialSizeToPreallocate) => actions = new CListenerSet<TListener>(initialSizeToPreallocate);

    /// <summary>A listener is held once, however often it is added.</summary>
    public void AddListener(TListener? listener, bool multiple = false) => actions.Add(listener);

    public void RemoveListener(TListener? listener) => actions.Remove(listener);

    public override void RemoveAllListeners() => actions.Clear();

    /// <summary>Give the list back with <see cref="CGenericListsPool{T}.ReturnAndClearList"/>.</summary>
    protected List<TListener?> TakeCopy()
    {
        var copy = CGenericListsPool<TListener?>.GetList();
        actions.CopyTo(copy);
        return copy;
    }
}
