using Engine;

namespace VornEngine;

/// <summary>The copies of one template. They are reused in the order in which they came back.</summary>
public sealed class CResourcesPool
{
    private readonly IObjectInstatiator objectInstatiator;
    private readonly bool logResize;
    private readonly SceneObject parentObject;

    private readonly Queue<CPoolIdBase> freeObjects = new();
    private readonly HashSet<CPoolIdBase> freeObjectsSet = [];      // the same ones: returning an object twice must be cheap to notice
    private readonly List<CPoolIdBase> allObjects = [];

    /// <param name="enumType">Names the pool's object after the id, if there is one.</param>
    public CResourcesPool(CPoolIdBase? pPrefab, Transform? parent, Type? enumType, int pPoolId, bool pLogResize, IObjectInstatiator? instantiator = null)
    {
        Prefab = pPrefab;
        logResize = pLogResize;
        objectInstatiator = instantiator ?? new CBaseObjectInstantiator();
        parentObject = new SceneObject(enumType == null ? $"{pPoolId}" : $"{Enum.ToObject(enumType, pPoolId)}", parent);
        CreateResources(pPrefab?.GetPoolSize() ?? 0);
    }

    public CPoolIdBase? Prefab { get; private set; }

    public int GetAllObjectsCount() => allObjects.Count;

    /// <summary>None only when the template is gone.</summary>
    public SceneObject? Get(bool pSetActive) => Take(pSetActive)?.Object;

    /// <summary>None also when the copy has no such component.</summary>
    public T? Get<T>(bool pSetActive) where T : class
    {
        if (Take(pSetActive) is not { } copy)
            return null;

        var component = copy.Object.Get<T>();
        if (component == null)
            EngineLog.Write(LogType.Error, $"Požadovaný obejkt {copy.Name} nemá komponentu {typeof(T).Name}");
        return component;
    }

    /// <summary>Does nothing for an object that has come back already.</summary>
    public void Return(CPoolIdBase? pObject, bool pReturnToPoolHolderParent)
    {
        if (!pObject.Exists())
        {
            EngineLog.Write(LogType.Warning, "You are trying return null object to " + parentObject.Name);
            return;
        }

        if (freeObjectsSet.Contains(pObject))
            return;

        pObject.OnReturnToPool();
        AddFree(pObject);
        pObject.Object.SetActive(false);
        pObject.SetIsActive(false);
        if (pReturnToPoolHolderParent)
            pObject.Transform.SetParent(parentObject.Transform);
    }

    /// <summary>Takes back every copy that is out.</summary>
    public void Reset()
    {
        allObjects.RemoveAll(static copy => !copy.Exists());
        foreach (var copy in allObjects)
            Return(copy, true);
    }

    /// <summary>Takes everything back and grows or shrinks to the size that the template asks for now, unless it forbids that.</summary>
    public void ReInit()
    {
        if (Prefab is not { CanReinit: true })
            return;

        Reset();
        var surplus = allObjects.Count - Prefab.GetPoolSize();
        if (surplus > 0)
            DestroyOldest(surplus);
        else
            CreateResources(-surplus);
    }

    /// <summary>Destroys the copies, also those that are out. The pool is of no use afterwards.</summary>
    public void CleanupInstance()
    {
        Prefab = null;
        freeObjects.Clear();
        freeObjectsSet.Clear();
        foreach (var copy in allObjects)
            DestroyCopy(copy);
        allObjects.Clear();
        Objects.Destroy(parentObject);
    }

    internal CPoolIdBase? Take(bool setActive)
    {
        var copy = TakeFree();
        while (copy != null && !copy.Exists())
        {
            if (freeObjects.Count > 0)
                EngineLog.Write(LogType.Error, $"V poolu je null hodnota pro objekt {Prefab?.Name} - je to relativně ok, pokud jich není moc posobě, ale jepší by bylo to asi pořešit");
            copy = TakeFree();
        }

        if (copy == null)
            return null;

        if (setActive)
            copy.Object.SetActive(true);
        copy.SetIsActive(true);
        return copy;
    }

    private static void DestroyCopy(CPoolIdBase copy)
    {
        if (copy.Exists())
            Objects.Destroy(copy.Object);
    }

    private CPoolIdBase? TakeFree()
    {
        if (freeObjects.Count == 0)
            Grow();
        if (!freeObjects.TryDequeue(out var copy))
            return null;

        freeObjectsSet.Remove(copy);
        return copy;
    }

    private void Grow()
    {
        if (logResize && CConfigVorn.Instance is { EnableLogs: true })
            EngineLog.Write(LogType.Warning, "Pool size was increased for " + Prefab?.Name);
        CreateResources(1);
    }

    private void CreateResources(int count)
    {
        if (!Prefab.Exists())
        {
            EngineLog.Write(LogType.Warning, "Can't initialize Object poool because prefab is null");
            return;
        }

        for (var i = 0; i < count; i++)
        {
            var copy = objectInstatiator.Instantiate(Prefab, parentObject.Transform);
            copy.Init();
            copy.Object.SetActive(false);
            AddFree(copy);
            allObjects.Add(copy);
        }
    }

    private void DestroyOldest(int count)
    {
        for (var i = 0; i < count; i++)
        {
            freeObjectsSet.Remove(allObjects[i]);
            DestroyCopy(allObjects[i]);
        }
        allObjects.RemoveRange(0, count);

        var kept = freeObjects.Where(freeObjectsSet.Contains).ToArray();
        freeObjects.Clear();
        foreach (var copy in kept)
            freeObjects.Enqueue(copy);
    }

    private void AddFree(CPoolIdBase copy)
    {
        freeObjects.Enqueue(copy);
        freeObjectsSet.Add(copy);
    }
}
