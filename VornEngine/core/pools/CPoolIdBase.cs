using Engine;

namespace VornEngine;

/// <summary>Makes an object poolable: it sits on the template and on each copy and tells which pool they belong to.</summary>
public abstract class CPoolIdBase : Component
{
    private IPoolable[] poolables = [];

    /// <summary>How many copies are made in advance.</summary>
    [Authored] protected int poolSize = 1;

    /// <summary>Whether the pool may take all copies back and change its size when pools are set up anew.</summary>
    [Authored] protected bool canReinit;

    public bool CanReinit => canReinit;
    public bool IsInited { get; private set; }

    /// <summary>Handed out at the moment.</summary>
    public bool IsActive { get; private set; }

    public virtual int GetPoolSize() => poolSize;

    public abstract int GetId();

    /// <summary>None for an object that is not pooled.</summary>
    public abstract CPoolControllerBase? GetPoolController();

    /// <summary>The enumeration that names the ids, if there is one.</summary>
    public virtual Type? GetEnumType() => null;

    public void Init()
    {
        poolables = Object.GetAllInChildren<IPoolable>(inactive: true);
        foreach (var poolable in poolables)
            poolable.OnPoolInit();
        IsInited = true;
    }

    public void OnGetFromPool()
    {
        foreach (var poolable in poolables)
            poolable.OnGetFromPool();
    }

    public void OnReturnToPool()
    {
        foreach (var poolable in poolables)
            poolable.OnReturnToPool();
    }

    /// <summary>Gives the object back, wherever it is now.</summary>
    /// <param name="pReturnToParent">Whether it also moves back below its pool.</param>
    public void ReturnToPool(bool pReturnToParent = false) => GetPoolController()?.Return(this, pReturnToParent);

    public void SetIsActive(bool state) => IsActive = state;

    /// <summary>An object that was placed in a scene by hand has no pool that sets it up.</summary>
    protected override void OnStart()
    {
        if (!IsInited)
            Init();
    }
}
