/*
 * Hands out and takes back copies of templates, choosing the CResourcesPool by id. Init has to
 * fill the dictionary first; an id without a pool gives a log entry, and null where something was
 * asked for. On the way out the pool only activates the copy, and this class then calls
 * OnGetFromPool; on the way back the pool itself calls OnReturnToPool. Copies find their way home
 * by the id of their CPoolIdBase.
 */
using Engine;

namespace VornEngine;

/// <summary>Pools of several templates by their ids, all below one object.</summary>
public class CPoolControllerBase
{
    private readonly Dictionary<int, CResourcesPool> poolDatabase = new(CUtils.IntDictionaryComparer);
    private Transform? _holder;

    /// <summary>Templates that are always pooled.</summary>
    [Authored] private CPoolIdBase[] prefabs = [];
    [Authored] private Transform? poolHolder;
    [Authored] private bool logResize = true;

    /// <summary>
    /// Read only when Init makes a pool, so it has to be set before that; existing pools keep the
    /// one they got. With null the pool uses a CBaseObjectInstantiator.
    /// </summary>
    protected IObjectInstatiator? objectInstatiator;

    /// <summary>
    /// Falls back to the authored object when SetHolder was not called or its object is gone.
    /// </summary>
    private Transform? holder => _holder.Exists() ? _holder : poolHolder;

    /// <summary>Puts pools that are made from now on below this object. The one that was set before is destroyed.</summary>
    public CPoolControllerBase SetHolder(Transform pHolder)
    {
        // Setting the same holder again destroys nothing, and the authored poolHolder is not
        // touched.
        if (_holder.Exists() && _holder != pHolder)
            Objects.Destroy(_holder.Object);
        _holder = pHolder;
        return this;
    }

    /// <summary>Makes a pool for each template, or sets it up anew where there is one.</summary>
    /// <param name="pRemoveExcess">Whether pools go that have no template here.</param>
    public virtual CPoolControllerBase Init(CPoolIdBase[]? pPrefabs = null, bool pRemoveExcess = true)
    {
        var listed = new HashSet<int>();
        foreach (var prefab in (CPoolIdBase[])[.. prefabs, .. pPrefabs ?? []])
        {
            var id = prefab.GetId();
            listed.Add(id);
            // The pool keeps the template it was made with, and ReInit does nothing unless that
            // template allows it. Of two templates with one id the first therefore counts.
            if (poolDatabase.TryGetValue(id, out var pool))
                pool.ReInit();
            else
                poolDatabase.Add(id, new CResourcesPool(prefab, holder, prefab.GetEnumType(), id, logResize, objectInstatiator));
        }

        // With no authored templates and pools 1 and 2, Init for templates 2 and 3 removes pool 1,
        // sets up 2 anew and adds 3. Pass false to add pools beside the present ones.
        if (pRemoveExcess)
            RemovePools(id => !listed.Contains(id));
        return this;
    }

    public SceneObject? Get(int pIdentificator, bool pSetActive = true)
    {
        if (!poolDatabase.TryGetValue(pIdentificator, out var pool))
        {
            EngineLog.Write(LogType.Error, $"Identifikátor '{pIdentificator}' ve seznamu poolů neexisuje, nebo je ve prázdný!");
            return null;
        }

        var copy = pool.Take(pSetActive);
        // Runs after the activation. With pSetActive false the poolables are told while the copy
        // is still inactive, and the caller has to activate it.
        copy?.OnGetFromPool();
        return copy?.Object;
    }

    public T? Get<T>(int pIdentificator, bool pSetActive = true) where T : Component
    {
        if (poolDatabase.TryGetValue(pIdentificator, out var pool))
            return Get<T>(pool, pSetActive);

        EngineLog.Write(LogType.Error, $"Identifikátor '{pIdentificator}' ve seznamu poolů pro {holder?.Name} neexisuje, nebo je ve prázdný!");
        return null;
    }

    /// <summary>From any of the pools; each is as likely as the others.</summary>
    public T? GetRandom<T>(bool pSetActive = true) where T : Component =>
        poolDatabase.Count == 0 ? null : Get<T>(poolDatabase.Values.ElementAt(SharedRandom.Range(0, poolDatabase.Count)), pSetActive);

    /// <summary>
    /// Looks for the CPoolIdBase on the object itself, so pass the root of the copy and not one of
    /// its children.
    /// </summary>
    public void Return(SceneObject? pObject, bool pReturnToPoolHolderParent = false) => Return(pObject?.Get<CPoolIdBase>(), pReturnToPoolHolderParent);

    public void Return(CPoolIdBase? pPoolId, bool pReturnToPoolHolderParent = false)
    {
        // An object without a pool is only logged and stays as it is: neither hidden nor
        // destroyed.
        if (!pPoolId.Exists())
            EngineLog.Write(LogType.Log, "Objekt který ničím nemá komponentu poolu");
        else if (!poolDatabase.TryGetValue(pPoolId.GetId(), out var pool))
            EngineLog.Write(LogType.Log, "Objekt není napoolovaný");
        else
            pool.Return(pPoolId, pReturnToPoolHolderParent);
    }

    /// <summary>Takes back everything that is out.</summary>
    public void Reset()
    {
        foreach (var pool in poolDatabase.Values)
            pool.Reset();
    }

    public void ReInit()
    {
        // Pools whose template forbids it skip this and leave their copies out, whereas Reset
        // takes back those too.
        foreach (var pool in poolDatabase.Values)
            pool.ReInit();
    }

    /// <summary>Destroys all pools with their copies.</summary>
    public void Cleanup()
    {
        RemovePools(_ => true);
        // Forgets the authored templates as well, so a later Init makes pools only for those
        // passed to it.
        prefabs = [];
    }

    public bool IsInPool(int id) => poolDatabase.ContainsKey(id);

    public List<int> GetPoolIds() => [.. poolDatabase.Keys];

    public SceneObject? GetPrefab(int id)
    {
        // Gives the template itself, not a copy; changes to it show in copies made later.
        if (poolDatabase.TryGetValue(id, out var pool))
            return pool.Prefab?.Object;

        EngineLog.Write(LogType.Error, $"Prefab '{id}' není v poolu!");
        return null;
    }

    private static T? Get<T>(CResourcesPool pool, bool setActive) where T : Component
    {
        var component = pool.Get<T>(setActive);
        // The pool hands out the bare component, so the id is looked up on its object to tell the
        // poolables, as the other Get does.
        component?.Object.Get<CPoolIdBase>()?.OnGetFromPool();
        return component;
    }

    private void RemovePools(Func<int, bool> isExcess)
    {
        // GetPoolIds returns a new list, so entries can be removed from the dictionary during the
        // loop.
        foreach (var id in GetPoolIds().Where(isExcess))
        {
            poolDatabase[id].CleanupInstance();
            poolDatabase.Remove(id);
        }
    }
}
