using Engine;
using VornEngine;

namespace Client;

/// <summary>Pools of one class, whose templates are as large as the next fight needs them.</summary>
public sealed class CPoolController : CPoolControllerBase
{
    public CPoolController(IObjectInstatiator objectInstatiator) => this.objectInstatiator = objectInstatiator;

    public override CPoolControllerBase Init(CPoolIdBase[]? pPrefabs = null, bool pRemoveExcess = true)
    {
        // A pool keeps its first template, so that one has to know the new size.
        foreach (var prefab in pPrefabs ?? [])
        {
            if (IsInPool(prefab.GetId()) && TemplateOf(prefab.GetId()) is CDynamicPoolSizePoolIdBase known)
                known.SetPoolSize(prefab.GetPoolSize());
        }
        return base.Init(pPrefabs, pRemoveExcess);
    }

    /// <summary>Adds the pool of one more template; one that is there already stays as it is.</summary>
    public void AddPrefab(CPoolIdBase prefab)
    {
        if (!IsInPool(prefab.GetId()))
            Init([.. GetPoolIds().Select(TemplateOf).OfType<CPoolIdBase>(), prefab], pRemoveExcess: false);
    }

    private CPoolIdBase? TemplateOf(int id) => GetPrefab(id)?.Get<CPoolIdBase>();

    public sealed class Factory : Factory<CPoolController>;
}
