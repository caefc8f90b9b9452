/*
 * Small primes to multiply partial hashes with: an odd factor loses no bits when the product wraps
 * around in 32-bit arithmetic.
 */
namespace VornEngine;

/// <summary>Factors for hash codes.</summary>
public static class CPrimeNumbers
{
    public static readonly int Prime7 = 7;
    public static readonly int Prime19 = 19;
    public static readonly int Prime31 = 31;
    public static readonly int Prime47 = 47;
    public static readonly int Prime101 = 101;
    public static readonly int Prime151 = 151;
    public static readonly int Prime307 = 307;
    public static readonly int Prime373 = 373;
}
