using System.Numerics;

namespace Engine;

/// <summary>A band of light. It runs through all the pairs of corners that are added.</summary>
internal struct EffectBand(EffectBatch batch)
{
    private (int One, int Other) last;
    private bool hasBegun;

    public void Add(Vector3 one, Vector2 oneUv, Vector3 other, Vector2 otherUv, Vector4 light)
    {
        var next = (One: batch.Add(one, light, oneUv), Other: batch.Add(other, light, otherUv));
        if (hasBegun)
        {
            batch.Triangle(last.One, last.Other, next.Other);
            batch.Triangle(last.One, next.Other, next.One);
        }
        (last, hasBegun) = (next, true);
    }
}
