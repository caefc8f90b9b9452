using Engine;

namespace VornEngine;

/// <summary>The rows of one list on the screen. They are copied from one or more templates and reused when the list changes.</summary>
public class CSimplePool<T> where T : Component, ISimplePoolable
{
    /// <summary>The rows that are handed out, in that order.</summary>
    public readonly List<T> usedItems = [];

    private readonly Queue<SSimplePoolItem<T>> freeItems = new();
    private readonly T[] templates;
    private readonly Transform?[] rowsParentHolders;
    private readonly IObjectInstatiator objectInstantiator;

    public CSimplePool(T template, int initialPoolSize, Transform? parent = null, IObjectInstatiator? instantiator = null)
        : this([template], initialPoolSize, parent, instantiator)
    {
    }

    /// <param name="templates">Each new row is a copy of one of them, by chance.</param>
    /// <param name="parent">Where the rows go; without it, beside their template.</param>
    public CSimplePool(T[] templates, int initialPoolSize, Transform? parent = null, IObjectInstatiator? instantiator = null)
    {
        this.templates = templates;
        objectInstantiator = instantiator ?? new CBaseObjectInstantiator();
        rowsParentHolders = [.. templates.Select(template => parent.Exists() ? parent : template.Transform.Parent)];
        foreach (var template in templates)
            template.Object.SetActive(false);

        for (var i = 0; i < initialPoolSize; i++)
            Park(GetNewRow(), isNewItem: true);
    }

    public SSimplePoolItem<T> Get()
    {
        if (!freeItems.TryDequeue(out var row))
            row = new SSimplePoolItem<T>(GetNewRow(), isNewItem: true);

        row.item.Enable();
        usedItems.Add(row.item);
        return row;
    }

    /// <summary>Does nothing for a row that is not handed out.</summary>
    public void Return(T pRow)
    {
        if (usedItems.Remove(pRow))
            Park(pRow, isNewItem: false);
    }

    public void ReturnAllRunningInstances()
    {
        for (var i = usedItems.Count - 1; i >= 0; i--)
            Park(usedItems[i], isNewItem: false);
        usedItems.Clear();
    }

    public bool AllInstancesInactive() => usedItems.Count == 0;

    /// <summary>Components of the rows that wait for their use.</summary>
    public TComponent[] GetAllFree<TComponent>() where TComponent : class =>
        [.. freeItems.SelectMany(row => row.item.Object.GetAllInChildren<TComponent>(inactive: true))];

    public IMenuPart[] GetAllMenuParts() => GetAllFree<IMenuPart>();

    public Button[] GetAllButtons() => GetAllFree<Button>();

    private void Park(T row, bool isNewItem) => row.Disable(() => freeItems.Enqueue(new SSimplePoolItem<T>(row, isNewItem)));

    private T GetNewRow()
    {
        var index = SharedRandom.Range(0, templates.Length);
        var row = objectInstantiator.Instantiate(templates[index], rowsParentHolders[index]);
        if (row is ISimplePoolInitable initable)
            initable.PoolInit();
        return row;
    }
}
