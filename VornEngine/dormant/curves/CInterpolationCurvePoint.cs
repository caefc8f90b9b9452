/*
 * Holds curve points in two forms: a read-only one for the curve code, and an authored, mutable
 * one that is converted anew on each access.
 */
using System.Numerics;
using Engine;

namespace VornEngine;

public readonly struct CInterpolationCurvePoint(float x, float y)
{
    public readonly float x = x;
    public readonly float y = y;
}

/// <summary>A point of a curve in a content file.</summary>
public struct CInterpolationCurveSerialized
{
    [Authored] public float x;
    [Authored] public float y;

    public readonly Vector2 Vector2Position => new(x, y);
    public readonly CInterpolationCurvePoint InterpolationCurvePoint => new(x, y);
}
