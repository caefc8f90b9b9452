/*
 * Sums weighted planes into the ten terms of a symmetric 4x4 matrix, so the cost of measuring does
 * not grow with their number. Plane starts a sum, Add joins two, and ErrorAt and BestPoint read
 * it. The weight is summed only to scale a limit in BestPoint.
 */
using System.Numerics;

namespace ContentBuilder;

/// <summary>Sum of the squared distances from a point to a set of planes.</summary>
internal struct ErrorQuadric
{
    private double xx, xy, xz, xw, yy, yz, yw, zz, zw, ww, weight;

    /// <summary>
    /// The normal must have length 1, and offset is minus its dot product with a point of the
    /// plane.
    /// </summary>
    public static ErrorQuadric Plane(Vector3 normal, float offset, float weight) => new()
    {
        xx = weight * normal.X * normal.X,
        xy = weight * normal.X * normal.Y,
        xz = weight * normal.X * normal.Z,
        xw = weight * normal.X * offset,
        yy = weight * normal.Y * normal.Y,
        yz = weight * normal.Y * normal.Z,
        yw = weight * normal.Y * offset,
        zz = weight * normal.Z * normal.Z,
        zw = weight * normal.Z * offset,
        ww = weight * offset * offset,
        weight = weight,
    };

    public void Add(in ErrorQuadric other)
    {
        xx += other.xx;
        xy += other.xy;
        xz += other.xz;
        xw += other.xw;
        yy += other.yy;
        yz += other.yz;
        yw += other.yw;
        zz += other.zz;
        zw += other.zw;
        ww += other.ww;
        weight += other.weight;
    }

    public readonly double ErrorAt(Vector3 p)
    {
        var sum = xx * p.X * p.X + yy * p.Y * p.Y + zz * p.Z * p.Z + ww
            + 2 * (xy * p.X * p.Y + xz * p.X * p.Z + yz * p.Y * p.Z + xw * p.X + yw * p.Y + zw * p.Z);
        return Math.Max(sum, 0);
    }

    /// <summary>The point of least error near an edge, or the best of its ends and middle where that is undefined.</summary>
    public readonly Vector3 BestPoint(Vector3 from, Vector3 to)
    {
        var c0 = yy * zz - yz * yz;
        var c1 = xz * yz - xy * zz;
        var c2 = xy * yz - xz * yy;
        var determinant = xx * c0 + xy * c1 + xz * c2;
        var middle = (from + to) * 0.5f;
        // The determinant grows with the cube of the weight, and so does the limit: three
        // perpendicular planes of weight 1 give 1 against 0.0027. Parallel planes or a straight
        // crease give about 0 and have no single best point.
        if (determinant > 1e-4 * weight * weight * weight)
        {
            var point = new Vector3(
                (float)(-(c0 * xw + c1 * yw + c2 * zw) / determinant),
                (float)(-(c1 * xw + (xx * zz - xz * xz) * yw + (xy * xz - xx * yz) * zw) / determinant),
                (float)(-(c2 * xw + (xy * xz - xx * yz) * yw + (xx * yy - xy * xy) * zw) / determinant));
            // Nearly parallel planes can meet far away, so a point further from the middle than
            // the edge is long is dropped.
            if (Vector3.DistanceSquared(point, middle) < Vector3.DistanceSquared(from, to))
            {
                return point;
            }
        }

        double atFrom = ErrorAt(from), atTo = ErrorAt(to), atMiddle = ErrorAt(middle);
        return atMiddle <= atFrom && atMiddle <= atTo ? middle : atFrom < atTo ? from : to;
    }
}
