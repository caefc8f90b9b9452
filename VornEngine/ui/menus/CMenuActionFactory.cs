namespace VornEngine;

/// <summary>The unused actions of one kind.</summary>
public static class CMenuActionFactory<T> where T : CMenuActionBase, new()
{
    private static readonly Queue<T> free = new();

    public static T Get() => free.TryDequeue(out var action) ? action : new T();

    public static void Return(T action)
    {
        action.Reset();
        free.Enqueue(action);
    }
}
