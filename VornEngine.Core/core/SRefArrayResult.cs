namespace VornEngine;

/// <summary>An array of which only the first elements count.</summary>
public struct SRefArrayResult<T>(int pCount, T[] pArray)
{
    public int Count = pCount;
    public T[] Array = pArray;
}
