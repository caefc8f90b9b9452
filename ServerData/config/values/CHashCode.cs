/*
 * Folds hash codes from left to right, multiplying the running value by 33 before XOR with the
 * next code. Of or OfEach starts a chain, And and AndEach return a new struct, and the conversion
 * to int ends it. Order counts: Of(1).And(2) gives 35, Of(2).And(1) gives 67.
 */
namespace ServerData;

/// <summary>Builds one hash code from several: <c>CHashCode.Of(id).And(level).AndEach(items)</c>.</summary>
public readonly struct CHashCode : IEquatable<CHashCode>
{
    private const int EmptyCollectionPrimeNumber = 19;

    private readonly int value;

    private CHashCode(int value) => this.value = value;

    public static implicit operator int(CHashCode hashCode) => hashCode.value;

    public static bool operator ==(CHashCode a, CHashCode b) => a.Equals(b);
    public static bool operator !=(CHashCode a, CHashCode b) => !a.Equals(b);

    public static CHashCode Of<T>(T item) => new(HashOf(item));
    /// <summary>
    /// Null gives 0, an empty collection 19.
    /// </summary>
    public static CHashCode OfEach<T>(IEnumerable<T>? items) => new(items == null ? 0 : CombineEach(0, items));

    public CHashCode And<T>(T item) => new(Combine(value, HashOf(item)));
    /// <summary>
    /// Null leaves the hash as it is, while an empty collection still changes it.
    /// </summary>
    public CHashCode AndEach<T>(IEnumerable<T>? items) => items == null ? this : new(CombineEach(value, items));

    public bool Equals(CHashCode other) => value == other.value;
    public override bool Equals(object? obj) => obj is CHashCode other && Equals(other);
    public override int GetHashCode() => value;

    private static int HashOf<T>(T item) => item?.GetHashCode() ?? 0;

    private static int CombineEach<T>(int start, IEnumerable<T> items)
    {
        var isEmpty = true;
        // A flag tracks emptiness because hash can equal start even after an item, as when both
        // start and the item's hash are 0.
        var hash = start;
        foreach (var item in items)
        {
            hash = Combine(hash, HashOf(item));
            isEmpty = false;
        }
        return isEmpty ? Combine(start, EmptyCollectionPrimeNumber) : hash;
    }

    private static int Combine(int h1, int h2) => unchecked(h1 * 33) ^ h2;
}
