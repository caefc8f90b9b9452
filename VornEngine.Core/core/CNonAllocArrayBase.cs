namespace VornEngine;

/// <summary>
/// A list for work that is done every frame: it is made once, filled, read and cleared, and never gives its room back.
/// Removing leaves an empty place, so that no element moves.
/// </summary>
public abstract class CNonAllocArrayBase<T>(int pSize)
{
    protected T[] array = new T[pSize];
    protected int count;

    /// <summary>Grows when elements are taken from the front.</summary>
    private int indexOffset;

    /// <summary>How many elements have room.</summary>
    public int MaxLenght { get; private set; } = pSize;

    public int Count => count;
    public bool IsEmpty => count == 0;

    /// <summary>All places, also those that hold nothing alive.</summary>
    public T[] Array => array;

    public T this[int pIndex]
    {
        get => array[pIndex + indexOffset];
        set => array[pIndex + indexOffset] = value;
    }

    private Span<T> Alive => array.AsSpan(indexOffset, count);

    /// <returns>False if there is no room and none may be made.</returns>
    public bool Add(T pItem, bool pResize = true)
    {
        if (indexOffset + count >= MaxLenght)
        {
            if (!pResize)
            {
                CDebug.Log("Nedostatek místa v poli - objekt bude discártnut");
                return false;
            }

            CDebug.Log("Přeteklo pole - musí se resizovat");
            MaxLenght = CMath.Max(1, MaxLenght * 2);
            System.Array.Resize(ref array, MaxLenght);
        }

        this[count] = pItem;
        count++;
        return true;
    }

    public bool Contains(T pItem, IEqualityComparer<T> pComparer)
    {
        for (var i = 0; i < count; i++)
        {
            if (pComparer.Equals(this[i], pItem))
                return true;
        }
        return false;
    }

    /// <summary>Takes the last element.</summary>
    public T Pop()
    {
        count--;
        return this[count];
    }

    /// <summary>The last element.</summary>
    public T Peak() => this[count - 1];

    /// <summary>Takes the first element.</summary>
    public T Dequeue()
    {
        var first = this[0];
        count--;
        indexOffset++;
        return first;
    }

    /// <summary>Forgets the elements but keeps them in memory. For objects that should be freed there is <see cref="ClearAndNull"/>.</summary>
    public void Clear()
    {
        count = 0;
        indexOffset = 0;
    }

    public abstract void Remove(T pItem, IEqualityComparer<T> pComparer);
    public abstract void RemoveAt(int pIndex);

    public virtual void ClearAndNull()
    {
        Alive.Clear();
        Clear();
    }

    public void Reverse() => Alive.Reverse();

    public void CopyFrom(T[] pArray)
    {
        Clear();
        foreach (var item in pArray)
            Add(item);
    }

    /// <summary>No element stays at its place.</summary>
    public void Shuffle()
    {
        for (var i = count - 1; i > 0; i--)
        {
            var other = SharedRandom.Range(0, i);
            (this[i], this[other]) = (this[other], this[i]);
        }
    }

    public void Sort(IComparer<T> pComparer) => System.Array.Sort(array, indexOffset, count, pComparer);

    public List<T> ToList()
    {
        var list = new List<T>(count);
        list.AddRange(Alive);
        return list;
    }
}
