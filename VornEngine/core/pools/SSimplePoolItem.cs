namespace VornEngine;

/// <summary>A row that a pool hands out.</summary>
public readonly struct SSimplePoolItem<T>(T item, bool isNewItem)
{
    public readonly T item = item;

    /// <summary>It was never handed out before.</summary>
    public readonly bool isNewItem = isNewItem;
}
