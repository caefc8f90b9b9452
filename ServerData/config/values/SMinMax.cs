using VornEngine;

namespace ServerData;

/// <summary>The integers from a minimum up to, but without, a maximum.</summary>
public readonly struct SMinMax(int pMin, int pMax)
{
    private readonly int min = pMin;
    private readonly int max = pMax;

    public SMinMax(int pMinMax)
        : this(pMinMax, pMinMax)
    {
    }

    /// <summary>A random one of them, or the minimum if there is none.</summary>
    public int Value => min == max ? min : CThreadSafeRandom.Next(min, max);

    /// <summary>The largest that <see cref="Value"/> can give.</summary>
    public int ValueMax => min == max ? min : max - 1;

    public bool Contains(int value) => min <= value && value < max;

    public override string ToString() => $"{min}-{max}";
}
