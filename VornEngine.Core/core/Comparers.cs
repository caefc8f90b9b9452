/*
 * Equality and hash codes for dictionary keys, passed in as comparers; equal keys must give equal
 * hashes.
 */
namespace VornEngine;

public sealed class IntDictionaryComparer : IEqualityComparer<int>
{
    public bool Equals(int pX, int pY) => pX == pY;
    public int GetHashCode(int pObj) => pObj;
}

public sealed class ULongDictionaryComparer : IEqualityComparer<ulong>
{
    public bool Equals(ulong pX, ulong pY) => pX == pY;
    /// <summary>
    /// Keeps the low 32 bits: 1 and 4294967297 both hash to 1, and Equals tells them apart.
    /// </summary>
    public int GetHashCode(ulong pObj) => (int)pObj;
}

public sealed class StringDictionaryComparer : IEqualityComparer<string>
{
    public bool Equals(string? pX, string? pY) => string.Equals(pX, pY);
    public int GetHashCode(string pObj) => pObj.GetHashCode();
}
