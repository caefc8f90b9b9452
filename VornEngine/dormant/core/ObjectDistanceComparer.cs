/*
 * Orders ray hits by squared distance, which sorts like the distance itself, from the point given
 * to Init; call Init before sorting, or the zero vector is the reference.
 */
using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>Puts the nearest hits first.</summary>
public sealed class ObjectDistanceComparer : IComparer<RayHit>
{
    private Vector3 referencePosition;

    public void Init(Vector3 pReference) => referencePosition = pReference;

    public int Compare(RayHit pX, RayHit pY)
    {
        var dx = Vector3.DistanceSquared(pX.Point, referencePosition);
        var dy = Vector3.DistanceSquared(pY.Point, referencePosition);
        return dx > dy ? 1 : dx < dy ? -1 : 0;
    }
}
