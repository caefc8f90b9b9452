using System.Numerics;

namespace Engine;

/// <summary>A small repeatable random source: the same seed always gives the same numbers.</summary>
public struct Dice(uint seed)
{
    private uint state = seed * 2654435761u + 1u;

    /// <summary>A number from 0 up to, but not including, 1.</summary>
    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (state >> 8) * (1f / 16777216f);
    }

    public float Between(float low, float high) => low + (high - low) * Next();

    /// <summary>A number around 0, at most <paramref name="reach"/> away.</summary>
    public float Around(float reach) => (Next() * 2f - 1f) * reach;

    public int Index(int count) => Math.Min((int)(Next() * count), count - 1);

    public Vector3 Direction()
    {
        var height = Around(1f);
        var angle = Next() * MathF.Tau;
        var side = MathF.Sqrt(1f - height * height);
        return new Vector3(MathF.Cos(angle) * side, height, MathF.Sin(angle) * side);
    }
}
