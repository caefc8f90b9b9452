/*
 * Keeps a set of layers as the bits of an int and reads it from names, whose places in Layers give
 * the bits. The conversions to and from int let masks be combined with plain bit operators.
 */
using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>A set of layers, with one bit for each. Content files write their names, parted by blanks.</summary>
public readonly record struct LayerMask(int Bits) : IParsable<LayerMask>
{
    public static readonly LayerMask All = ~0;

    public static implicit operator int(LayerMask mask) => mask.Bits;
    public static implicit operator LayerMask(int bits) => new(bits);

    /// <summary>
    /// Give 0 to 31: C# shifts an int by the low five bits only, so 32 would ask for layer 0.
    /// </summary>
    public bool Has(int layer) => (Bits >> layer & 1) != 0;

    public static LayerMask Parse(string s, IFormatProvider? provider = null) =>
        TryParse(s, provider, out var mask) ? mask : throw new FormatException($"'{s}' has a name that is no layer's");

    /// <summary>
    /// Null or blank text gives the empty set and true. Names at places 0 and 3 give 9. On false,
    /// the result still holds the names before the unknown one.
    /// </summary>
    public static bool TryParse([NotNullWhen(true)] string? s, IFormatProvider? provider, out LayerMask result)
    {
        result = 0;
        foreach (var name in (s ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var index = Layers.Find(name);
            if (index < 0)
                return false;

            result |= 1 << index;
        }
        return true;
    }
}
