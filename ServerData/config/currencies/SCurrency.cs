/*
 * Pairs a currency with an amount as an immutable value that Json.NET rebuilds through the
 * constructor, since the properties have no setters.
 */
using Newtonsoft.Json;

namespace ServerData;

/// <summary>An amount of a currency. Travels as <c>{"Id":9,"Value":100}</c>.</summary>
[method: JsonConstructor]
public readonly struct SCurrency(ECurrencyId id, int value) : IEquatable<SCurrency>
{
    public ECurrencyId Id { get; } = id;
    public int Value { get; } = value;

    public static bool operator ==(SCurrency a, SCurrency b) => a.Equals(b);
    public static bool operator !=(SCurrency a, SCurrency b) => !a.Equals(b);

    /// <summary>
    /// A default SCurrency is empty, a negative amount of a real currency is not.
    /// </summary>
    public bool IsEmpty() => Id == ECurrencyId.None || Value == 0;

    public bool Equals(SCurrency other) => Id == other.Id && Value == other.Value;
    public override bool Equals(object? obj) => obj is SCurrency other && Equals(other);
    /// <summary>
    /// Overflow wraps instead of throwing; Id 9 with Value 100 gives 3573 ^ 100 = 3473.
    /// </summary>
    public override int GetHashCode() => unchecked((int)Id * 397) ^ Value;
    public override string ToString() => $"{Id} {Value}";
}
