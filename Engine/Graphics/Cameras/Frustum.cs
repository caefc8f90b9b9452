/*
 * Tells whether a sphere or box may be in the picture, by its distance to six planes taken from a
 * matrix. The constructor works the planes out once, facing inwards; both tests then need all six
 * to agree. Only what lies wholly behind one plane is refused, so a shape near a corner can pass
 * though it is outside.
 */
using System.Numerics;

namespace Engine;

/// <summary>The part of the world that a picture shows, bounded by six planes.</summary>
internal readonly struct Frustum
{
    private readonly Vector4 left, right, bottom, top, near, far;

    public Frustum(in Matrix4x4 m)
    {
        // Points are row vectors, so each column yields one clip coordinate; -w <= x becomes (w +
        // x) · point >= 0.
        Vector4 x = new(m.M11, m.M21, m.M31, m.M41), y = new(m.M12, m.M22, m.M32, m.M42);
        Vector4 z = new(m.M13, m.M23, m.M33, m.M43), w = new(m.M14, m.M24, m.M34, m.M44);
        (left, right) = (Unit(w + x), Unit(w - x));
        (bottom, top) = (Unit(w + y), Unit(w - y));
        (near, far) = (Unit(w + z), Unit(w - z));
    }

    public bool Shows(BoundingSphere sphere)
    {
        var center = new Vector4(sphere.Center, 1);
        return Vector4.Dot(left, center) >= -sphere.Radius && Vector4.Dot(right, center) >= -sphere.Radius
            && Vector4.Dot(bottom, center) >= -sphere.Radius && Vector4.Dot(top, center) >= -sphere.Radius
            && Vector4.Dot(near, center) >= -sphere.Radius && Vector4.Dot(far, center) >= -sphere.Radius;
    }

    public bool Shows(in Bounds bounds) =>
        IsInFront(left, bounds) && IsInFront(right, bounds) && IsInFront(bottom, bounds) && IsInFront(top, bounds) && IsInFront(near, bounds) && IsInFront(far, bounds);

    private static bool IsInFront(Vector4 plane, in Bounds bounds)
    {
        // Takes the corner farthest along the normal: if even that is behind, the whole box is.
        var nearest = new Vector4(plane.X > 0 ? bounds.Max.X : bounds.Min.X, plane.Y > 0 ? bounds.Max.Y : bounds.Min.Y, plane.Z > 0 ? bounds.Max.Z : bounds.Min.Z, 1);
        return Vector4.Dot(plane, nearest) >= 0;
    }

    /// <summary>
    /// Scales W too, so that dot products are distances comparable with a radius.
    /// </summary>
    private static Vector4 Unit(Vector4 plane) => plane / new Vector3(plane.X, plane.Y, plane.Z).Length();
}
