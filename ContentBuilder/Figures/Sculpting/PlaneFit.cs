using System.Numerics;

namespace ContentBuilder;

/// <summary>Finds the point nearest to a set of planes, with a slight pull to the middle of their anchor points.</summary>
internal struct PlaneFit
{
    private const float Pull = 0.06f;

    private float xx, xy, xz, yy, yz, zz;
    private Vector3 right;
    private Vector3 sum;
    private Vector3 facing;
    private int count;
    private int ways;

    /// <summary>All planes face nearly the same way, and no grid line passes the surface twice: it is one sheet.</summary>
    /// <param name="bulge">How much shorter the mean of the normals may be than each of them.</param>
    public readonly bool IsFlat(float bulge) => facing.Length() > count * (1 - bulge) && (ways & ways >> 1 & 0b010101) == 0;

    /// <param name="way">Has one bit for the axis of the grid line that passes the surface here, and whether it leaves the solid or enters it.</param>
    public void Add(Vector3 anchor, Vector3 normal, int way)
    {
        xx += normal.X * normal.X;
        xy += normal.X * normal.Y;
        xz += normal.X * normal.Z;
        yy += normal.Y * normal.Y;
        yz += normal.Y * normal.Z;
        zz += normal.Z * normal.Z;
        right += normal * Vector3.Dot(normal, anchor);
        sum += anchor;
        facing += normal;
        ways |= way;
        count++;
    }

    public void Add(in PlaneFit other)
    {
        xx += other.xx;
        xy += other.xy;
        xz += other.xz;
        yy += other.yy;
        yz += other.yz;
        zz += other.zz;
        right += other.right;
        sum += other.sum;
        facing += other.facing;
        ways |= other.ways;
        count += other.count;
    }

    public readonly Vector3 Solve()
    {
        // Solved relative to the middle of the anchors, where single precision is at its best.
        var middle = sum / count;
        var target = right - Multiply(middle);
        float a = xx + Pull, d = yy + Pull, f = zz + Pull;
        var c0 = d * f - yz * yz;
        var c1 = xz * yz - xy * f;
        var c2 = xy * yz - xz * d;
        var determinant = a * c0 + xy * c1 + xz * c2;
        var solution = new Vector3(
            c0 * target.X + c1 * target.Y + c2 * target.Z,
            c1 * target.X + (a * f - xz * xz) * target.Y + (xy * xz - a * yz) * target.Z,
            c2 * target.X + (xy * xz - a * yz) * target.Y + (a * d - xy * xy) * target.Z);
        return middle + solution / determinant;
    }

    private readonly Vector3 Multiply(Vector3 v) => new(
        xx * v.X + xy * v.Y + xz * v.Z,
        xy * v.X + yy * v.Y + yz * v.Z,
        xz * v.X + yz * v.Y + zz * v.Z);
}
