/*
 * Removal overwrites the first element that the comparer finds equal and leaves count alone, so
 * later elements keep their index and emptied places are still counted.
 */
namespace VornEngine;

/// <summary>Of values. An empty place is the default value.</summary>
public sealed class CStructNonAllocArray<T>(int pSize) : CNonAllocArrayBase<T>(pSize) where T : struct
{
    public override void Remove(T pItem, IEqualityComparer<T> pComparer)
    {
        for (var i = 0; i < count; i++)
        {
            if (!pComparer.Equals(this[i], pItem))
                continue;

            RemoveAt(i);
            return;
        }
    }

    public override void RemoveAt(int pIndex) => this[pIndex] = default;
}
