using System.Reflection;

namespace Engine;

/// <summary>What signals have in common, whatever they hand to their callbacks.</summary>
public abstract class SignalBase
{
    private readonly List<(Component Target, MethodInfo Method)> wires = [];

    /// <summary>Connects a method that a content file names. Copies of the signal's owner are connected to the copy of the target.</summary>
    internal void Wire(Component target, MethodInfo method)
    {
        wires.Add((target, method));
        Connect(target, method);
    }

    internal void CopyWires(SignalBase to)
    {
        foreach (var (target, method) in wires)
            to.Wire(CopyScope.Reference(target)!, method);
    }

    /// <summary>Whether the signal can call such a method.</summary>
    internal abstract bool Fits(MethodInfo method);

    private protected abstract void Connect(Component target, MethodInfo method);
}

/// <summary>Holds callbacks of one kind.</summary>
public abstract class SignalBase<T> : SignalBase where T : Delegate
{
    private readonly List<T?> calls = [];
    private int wired;
    private int running;
    private bool hasGaps;

    public void Add(T handler) => calls.Add(handler);

    public void Remove(T handler)
    {
        var index = calls.LastIndexOf(handler);
        if (index >= 0)
            calls[index] = null;
        hasGaps |= index >= 0;
        CloseGaps();
    }

    /// <summary>Methods that a content file has connected stay.</summary>
    public void RemoveAll()
    {
        for (var i = wired; i < calls.Count; i++)
            calls[i] = null;
        hasGaps = true;
        CloseGaps();
    }

    /// <summary>Starts a call; the result is how many callbacks take part.</summary>
    private protected int Begin()
    {
        running++;
        return calls.Count;
    }

    /// <summary>Null where a callback was removed during the call.</summary>
    private protected T? At(int index) => calls[index];

    private protected void End()
    {
        running--;
        CloseGaps();
    }

    private protected void ConnectFirst(T call) => calls.Insert(wired++, call);

    private void CloseGaps()
    {
        if (running > 0 || !hasGaps)
            return;

        wired -= calls.Take(wired).Count(static call => call == null);
        calls.RemoveAll(static call => call == null);
        hasGaps = false;
    }
}
