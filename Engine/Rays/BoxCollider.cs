/*
 * Meets a ray with a box by moving the ray into the object's space, where the box lies along the
 * axes, and narrowing the stretch of ray that is inside axis by axis.
 */
using System.Numerics;

namespace Engine;

public sealed class BoxCollider : Collider
{
    [Authored]
    public Vector3 Size { get; set; } = Vector3.One;

    internal override float Enter(Ray ray)
    {
        // An object scaled to zero has no inverse, so it counts as missed.
        if (!Matrix4x4.Invert(Transform.LocalToWorld, out var toLocal))
            return -1;

        // The direction keeps the length that it has in the world, so that distances stay what they are.
        var origin = Vector3.Transform(ray.Origin, toLocal) - Center;
        var direction = Vector3.TransformNormal(ray.Direction, toLocal);
        // Starting at 0 makes a ray from inside enter at 0, and a box behind the ray leaves below
        // 0 and misses.
        var (enter, leave) = (0f, float.MaxValue);
        for (var axis = 0; axis < 3; axis++)
        {
            var half = Size[axis] / 2;
            // Along this axis the ray stands still, so it is between the two sides for good or
            // never; dividing would give no usable distance.
            if (MathF.Abs(direction[axis]) < 1e-8f)
            {
                if (MathF.Abs(origin[axis]) > half)
                    return -1;
                continue;
            }

            var (near, far) = ((-half - origin[axis]) / direction[axis], (half - origin[axis]) / direction[axis]);
            enter = Math.Max(enter, Math.Min(near, far));
            leave = Math.Min(leave, Math.Max(near, far));
        }
        return enter <= leave ? enter : -1;
    }
}
