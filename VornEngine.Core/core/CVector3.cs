using System.Numerics;

namespace VornEngine;

/// <summary>Directions of the world, and distances and angles with and without height.</summary>
public static class CVector3
{
    public static readonly Vector3 zero = new(0, 0, 0);
    public static readonly Vector3 one = new(1, 1, 1);
    public static readonly Vector3 right = new(1, 0, 0);
    public static readonly Vector3 left = new(-1, 0, 0);
    public static readonly Vector3 up = new(0, 1, 0);
    public static readonly Vector3 down = new(0, -1, 0);
    public static readonly Vector3 back = new(0, 0, -1);
    public static readonly Vector3 forward = new(0, 0, 1);
    public static readonly Vector3 half = new(0.5f, 0.5f, 0.5f);

    public static Vector3 Ceil(Vector3 pVec) => new(MathF.Ceiling(pVec.X), MathF.Ceiling(pVec.Y), MathF.Ceiling(pVec.Z));

    public static Vector3 Floor(Vector3 pVec) => new(MathF.Floor(pVec.X), MathF.Floor(pVec.Y), MathF.Floor(pVec.Z));

    /// <summary>Rounds a half to the even neighbour, unlike <see cref="CMath.Round(float, int)"/>.</summary>
    public static Vector3 Round(Vector3 pVec) => new(MathF.Round(pVec.X), MathF.Round(pVec.Y), MathF.Round(pVec.Z));

    public static float Distance3D(Vector3 a, Vector3 b) => Vector3.Distance(a, b);

    public static float Distance2D(Vector3 a, Vector3 b) => MathF.Sqrt(SqrMagnitudeXZ(a - b));

    public static float SqrMagnitudeXZ(Vector3 pVector) => pVector.X * pVector.X + pVector.Z * pVector.Z;

    /// <summary>In degrees, from 0 to 180; 0 if one of them has no length.</summary>
    public static float Angle3D(Vector3 a, Vector3 b)
    {
        var lengths = MathF.Sqrt(a.LengthSquared() * b.LengthSquared());
        return lengths < 1e-15f ? 0 : MathF.Acos(CMath.Clamp(Vector3.Dot(a, b) / lengths, -1, 1)) * CMath.Rad2Deg;
    }

    /// <summary>In degrees, from 0 to 180, as seen from above.</summary>
    public static float Angle2D(Vector3 a, Vector3 b)
    {
        var cross = (double)a.X * b.Z - (double)a.Z * b.X;
        var dot = (double)a.X * b.X + (double)a.Z * b.Z;
        return (float)Math.Abs(Math.Atan2(cross, dot) * 180 / Math.PI);
    }
}
