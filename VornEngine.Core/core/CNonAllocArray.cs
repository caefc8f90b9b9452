namespace VornEngine;

/// <summary>Of objects. They are compared by identity, and an empty place is null.</summary>
public sealed class CNonAllocArray<T>(int pSize) : CNonAllocArrayBase<T?>(pSize) where T : class
{
    public bool Contains(T? pItem) => IndexOf(pItem) >= 0;

    /// <param name="pComparer">Not needed: objects are compared by identity.</param>
    public override void Remove(T? pItem, IEqualityComparer<T?>? pComparer = null)
    {
        var index = IndexOf(pItem);
        if (index >= 0)
            RemoveAt(index);
    }

    public override void RemoveAt(int pIndex) => this[pIndex] = null;

    private int IndexOf(T? item)
    {
        for (var i = 0; i < count; i++)
        {
            if (ReferenceEquals(this[i], item))
                return i;
        }
        return -1;
    }
}
