namespace Engine;

/// <summary>Callbacks that may be added and removed while they are being called.</summary>
internal sealed class CallList<T> where T : Delegate
{
    private readonly List<T?> calls = [];
    private int running;
    private bool hasGaps;

    /// <summary>Null where a callback was removed during the call.</summary>
    public T? this[int index] => calls[index];

    public void Add(T call) => calls.Add(call);

    public void Remove(T call)
    {
        var index = calls.LastIndexOf(call);
        if (index < 0)
            return;

        if (running == 0)
        {
            calls.RemoveAt(index);
            return;
        }

        calls[index] = null;
        hasGaps = true;
    }

    public void RemoveAll()
    {
        if (running == 0)
        {
            calls.Clear();
            return;
        }

        for (var i = 0; i < calls.Count; i++)
            calls[i] = null;
        hasGaps = true;
    }

    /// <summary>Starts a call; the result is how many callbacks take part.</summary>
    public int Begin()
    {
        running++;
        return calls.Count;
    }

    public void End()
    {
        if (--running > 0 || !hasGaps)
            return;

        calls.RemoveAll(call => call == null);
        hasGaps = false;
    }
}
