/*
 * Keeps a small pool of entries and moves them over a long list of data as it scrolls. Init hooks
 * the scroll event, SetContentItems sizes the content for the whole list, and both scrolling and
 * ForceRefresh end in OnRectMove. That works out which indexes are in view, returns the entries
 * outside them to the pool and fills the gaps. Whether an entry is free is told by its IsPooled
 * flag alone; it stays in PoolableItemsPool either way.
 */
using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Engine;
using VornEngine;

namespace Client;

/// <summary>
/// A list of any length that only has as many entries as can be seen. Those that leave the view come back at the other end
/// with new data.
/// </summary>
public abstract class CPoolableScrollRect<TItem, TData> : Component where TItem : CPoolableItem<TData>
{
    private Container diContainer = null!;

    [Authored] protected ScrollView scrollRect { get; private set; } = null!;

    /// <summary>What is seen of the list.</summary>
    [Authored] protected RectTransform scrollRectTransform { get; private set; } = null!;
    [Authored] private TItem poolableItemPrefab = null!;
    [Authored] private float beginMargin;
    [Authored] private float endMargin;
    [Authored] private float spacing;

    /// <summary>What the direction of the list decides.</summary>
    public abstract CScrollRectStrategy ScrollRectStrategy { get; }

    public virtual float Margin => beginMargin + endMargin;

    public RectTransform ScrollRectContent { get; private set; } = null!;

    /// <summary>The caller's own list.</summary>
    public List<TData> ContentItems { get; private set; } = [];

    /// <summary>All entries that were ever made.</summary>
    public List<TItem> PoolableItemsPool { get; } = [];

    /// <summary>
    /// Taken from the prefab, so the window is worked out correctly only if the entries have the
    /// prefab's size.
    /// </summary>
    public float PoolableItemSizeWithSpacing => poolableItemPrefab.Size + spacing;

    /// <summary>Call it once, before the list gets its data.</summary>
    public virtual void Init()
    {
        ScrollRectContent = scrollRect.Content;
        // The strategy keeps these transforms, so the property must give the same instance at each
        // call, and it must have them before OnRectMove first measures with it.
        ScrollRectStrategy.Init(ScrollRectContent, scrollRectTransform, beginMargin);
        scrollRect.Changed.Add(OnRectMove);
    }

    /// <summary>Entries that stay in view keep what they show. Call <see cref="ReturnAllOwned"/> first when the data is another.</summary>
    public void SetContentItems(List<TData> list)
    {
        ContentItems = list;
        var (axis, size) = ScrollRectStrategy.GetContentSize(list.Count, PoolableItemSizeWithSpacing, Margin);
        // The content gets its full length before the refresh, since its edges decide both the
        // window and where entries are placed.
        ScrollRectContent.SetSize(axis, size);
        ForceRefresh();
    }

    public void ForceRefresh() => OnRectMove(scrollRect.NormalizedPosition);

    public void ReturnAllOwned()
    {
        for (var i = PoolableItemsPool.Count - 1; i >= 0; i--)
            RemovePoolableItem(PoolableItemsPool[i]);
    }

    public void RemovePoolableItem(TItem item)
    {
        if (item.IsPooled)
            return;

        // The entry keeps its ActualIndex, which is why a search by index has to skip pooled ones.
        item.IsPooled = true;
        item.SetVisible(false);
    }

    public bool TryGetPoolableItemByActualIndex(int index, [NotNullWhen(true)] out TItem? item)
    {
        item = GetPoolableItemByActualIndex(index);
        return item != null;
    }

    /// <summary>None for data that cannot be seen.</summary>
    public TItem? GetPoolableItemByActualIndex(int index)
    {
        for (var i = PoolableItemsPool.Count - 1; i >= 0; i--)
            if (!PoolableItemsPool[i].IsPooled && PoolableItemsPool[i].ActualIndex == index)
                return PoolableItemsPool[i];
        return null;
    }

    public void InsertPoolableItemOnIndex(int index)
    {
        // OnRectMove asks for each visible index at every move; an entry already there is left
        // alone, so its data is not set up again.
        if (GetPoolableItemByActualIndex(index) != null)
            return;

        var item = GetPoolableItemFromPool();
        item.ActualIndex = index;
        item.SetVisible(true);
        item.SetupData(ContentItems[index]);
        item.Place(index, ScrollRectStrategy.GetContentStart(), ScrollRectStrategy.ScrollDirection, spacing);
        OnPoolableItemInserted(item);
    }

    public SVisibleContentItemsWindow GetCurrentVisibleContentItemsWindow()
    {
        // Needs data: for an empty list this is -1, below the lower bound of the clamp. With 10
        // items, size 110, begin margin 20, scrolled 250 and a view of 300, min is (int)(230 /
        // 110) = 2 and max is (int)(550 / 110) = 5. A negative distance, from pulling beyond the
        // beginning, is clamped to 0.
        var last = ContentItems.Count - 1;
        var scrolled = ScrollRectStrategy.GetScrolledDistance();
        var size = PoolableItemSizeWithSpacing;
        var min = CMath.Clamp((int)((scrolled - beginMargin) / size), 0, last);
        return new SVisibleContentItemsWindow(min, CMath.Clamp((int)((scrolled + ScrollRectStrategy.GetViewPortSize()) / size), min, last));
    }

    public TItem GetPoolableItemFromPool()
    {
        for (var i = PoolableItemsPool.Count - 1; i >= 0; i--)
        {
            if (!PoolableItemsPool[i].IsPooled)
                continue;

            PoolableItemsPool[i].IsPooled = false;
            return PoolableItemsPool[i];
        }
        // Reached only when none is free, so the pool grows to the largest number of entries in
        // use at once.
        return CreateNewPoolableItem();
    }

    public TItem CreateNewPoolableItem()
    {
        var item = diContainer.Instantiate(poolableItemPrefab, ScrollRectContent);
        item.Init();
        item.IsPooled = false;
        PoolableItemsPool.Add(item);
        OnNewPoolableItemCreated(item);
        return item;
    }

    protected virtual void OnRectMove(Vector2 position)
    {
        if (ContentItems.Count == 0)
        {
            ReturnAllOwned();
            return;
        }

        var window = GetCurrentVisibleContentItemsWindow();
        // Return first, insert after: the entries freed here are the ones the loop below reuses.
        // The other way round, it would have to make new ones.
        for (var i = PoolableItemsPool.Count - 1; i >= 0; i--)
            if (PoolableItemsPool[i].ActualIndex < window.MinIndex || PoolableItemsPool[i].ActualIndex > window.MaxIndex)
                RemovePoolableItem(PoolableItemsPool[i]);
        for (var index = window.MinIndex; index <= window.MaxIndex; index++)
            InsertPoolableItemOnIndex(index);
    }

    protected virtual void OnPoolableItemInserted(TItem item)
    {
    }

    protected virtual void OnNewPoolableItemCreated(TItem item)
    {
    }

    private void Ctor(Container diContainer) => this.diContainer = diContainer;

    /// <summary>The part of the data that can be seen, with both ends.</summary>
    public readonly record struct SVisibleContentItemsWindow(int MinIndex, int MaxIndex);
}
