namespace VornEngine;

public interface IGenericPoolElement
{
    void OnReturnToPool();
}

/// <summary>Reuses plain objects, class by class. What was asked for first comes back first.</summary>
public sealed class CGenericsPool
{
    private readonly Dictionary<Type, Queue<IGenericPoolElement>> db = [];

    public T Get<T>() where T : class, IGenericPoolElement, new()
    {
        if (!db.TryGetValue(typeof(T), out var free))
            db.Add(typeof(T), free = new Queue<IGenericPoolElement>());
        return free.TryDequeue(out var element) ? (T)element : new T();
    }

    /// <summary>Return each object once. Objects of a class that nobody has asked for are left alone.</summary>
    public void Return(IGenericPoolElement pObject)
    {
        if (!db.TryGetValue(pObject.GetType(), out var free))
            return;

        pObject.OnReturnToPool();
        free.Enqueue(pObject);
    }
}
