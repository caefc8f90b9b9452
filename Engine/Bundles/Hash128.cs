/*
 * Hashes bytes with XXH128 into two 64-bit halves and converts them to and from text. Both hashing
 * methods end in the same call, and what ToString writes, TryParse reads back as an equal value.
 */
using System.Buffers.Binary;
using System.Globalization;
using System.IO.Hashing;

namespace Engine;

/// <summary>Names one state of some data; written as 32 hexadecimal digits.</summary>
public readonly record struct Hash128(ulong High, ulong Low)
{
    internal const int Digits = 32;

    public static Hash128 Of(ReadOnlySpan<byte> data)
    {
        var hash = XxHash128.HashToUInt128(data);
        return new Hash128((ulong)(hash >> 64), (ulong)hash);
    }

    /// <summary>The hash of several hashes in their order.</summary>
    public static Hash128 Of(IEnumerable<Hash128> parts)
    {
        var bytes = new List<byte>();
        Span<byte> number = stackalloc byte[16];
        foreach (var part in parts)
        {
            // High goes before Low, both big-endian, so the hashed bytes don't depend on the
            // machine; another layout would change the result.
            BinaryPrimitives.WriteUInt64BigEndian(number, part.High);
            BinaryPrimitives.WriteUInt64BigEndian(number[8..], part.Low);
            bytes.AddRange(number);
        }
        return Of(bytes.ToArray());
    }

    public static Hash128 Parse(string text) => TryParse(text, out var hash) ? hash : throw new FormatException($"'{text}' is not a hash of {Digits} hexadecimal digits");

    public static bool TryParse(string text, out Hash128 hash)
    {
        hash = default;
        // Without the length check, "ff" would pass as 255. Upper-case digits are accepted, spaces
        // and "0x" are not.
        if (text.Length != Digits || !UInt128.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var number))
            return false;

        hash = new Hash128((ulong)(number >> 64), (ulong)number);
        return true;
    }

    /// <summary>
    /// Padding keeps Low's digits in place: halves 1 and 2 give "1" as the 16th digit and "2" as
    /// the 32nd.
    /// </summary>
    public override string ToString() => High.ToString("x16", CultureInfo.InvariantCulture) + Low.ToString("x16", CultureInfo.InvariantCulture);
}
