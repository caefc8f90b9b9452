namespace Engine;

/// <summary>
/// A list of callbacks in the order in which they were added. One added during a call first runs at the next call; one
/// removed during a call does not run any more. An exception ends only the callback that threw it.
/// </summary>
public sealed class Signal
{
    private readonly CallList<Action> calls = new();

    public void Add(Action handler) => calls.Add(handler);

    public void Remove(Action handler) => calls.Remove(handler);

    public void RemoveAll() => calls.RemoveAll();

    public void Raise()
    {
        var count = calls.Begin();
        for (var i = 0; i < count; i++)
        {
            try
            {
                calls[i]?.Invoke();
            }
            catch (Exception fault)
            {
                EngineLog.Write(fault);
            }
        }
        calls.End();
    }
}

/// <inheritdoc cref="Signal"/>
public sealed class Signal<T>
{
    private readonly CallList<Action<T>> calls = new();

    public void Add(Action<T> handler) => calls.Add(handler);

    public void Remove(Action<T> handler) => calls.Remove(handler);

    public void RemoveAll() => calls.RemoveAll();

    public void Raise(T value)
    {
        var count = calls.Begin();
        for (var i = 0; i < count; i++)
        {
            try
            {
                calls[i]?.Invoke(value);
            }
            catch (Exception fault)
            {
                EngineLog.Write(fault);
            }
        }
        calls.End();
    }
}
