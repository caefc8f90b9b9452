/*
 * Reflects points and rotations across the plane X = 0.
 */
using System.Numerics;

namespace ContentBuilder;

/// <summary>Swaps left and right.</summary>
internal static class Mirror
{
    public static Vector3 Of(Vector3 v) => v with { X = -v.X };

    /// <summary>
    /// Mirroring along X keeps turns around X and reverses those around Y and Z.
    /// </summary>
    public static Quaternion Of(Quaternion q) => new(q.X, -q.Y, -q.Z, q.W);

    public static Vector3 If(bool mirrored, Vector3 v) => mirrored ? Of(v) : v;

    public static Quaternion If(bool mirrored, Quaternion q) => mirrored ? Of(q) : q;
}
