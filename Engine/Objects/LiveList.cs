namespace Engine;

/// <summary>
/// Components and others that have a step in every frame, in the order in which they were switched on. They may come and go
/// meanwhile: who comes waits for the next frame, who goes is left out.
/// </summary>
internal sealed class LiveList<T> where T : class
{
    private readonly List<T?> all = [];
    private bool isWalking;
    private bool hasGaps;

    public void Add(T component) => all.Add(component);

    public void Remove(T component)
    {
        var index = all.IndexOf(component);
        if (index < 0)
            return;

        if (isWalking)
            (all[index], hasGaps) = (null, true);
        else
            all.RemoveAt(index);
    }

    public void Clear() => all.Clear();

    /// <summary>An exception ends only the step that threw it.</summary>
    public void ForEach(Action<T> step)
    {
        isWalking = true;
        for (int i = 0, count = all.Count; i < count && i < all.Count; i++)
        {
            if (all[i] is not { } component)
                continue;

            try
            {
                step(component);
            }
            catch (Exception fault)
            {
                EngineLog.Write(fault, component as EngineObject);
            }
        }
        isWalking = false;
        if (hasGaps)
            all.RemoveAll(component => component == null);
        hasGaps = false;
    }
}
