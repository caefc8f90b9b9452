using System.Numerics;

namespace Engine;

public static class Rotations
{
    private const float Radians = MathF.PI / 180;

    /// <summary>Turns z into <paramref name="forward"/> and y as near to <paramref name="up"/> as that allows.</summary>
    public static Quaternion Look(Vector3 forward, Vector3? up = null)
    {
        var z = Vector.Normalized(forward);
        if (z == Vector3.Zero)
            return Quaternion.Identity;

        var x = Vector.Normalized(Vector3.Cross(up ?? Vector3.UnitY, z));
        if (x == Vector3.Zero)
            return Between(Vector3.UnitZ, z);

        var y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }

    /// <summary>Part <paramref name="t"/> of the way from one rotation to the other, the shorter way round.</summary>
    public static Quaternion Towards(Quaternion from, Quaternion to, float t) => Quaternion.Slerp(from, to, Math.Clamp(t, 0, 1));

    /// <summary>About z, then x, then y.</summary>
    public static Quaternion Euler(Vector3 degrees) => Quaternion.CreateFromYawPitchRoll(degrees.Y * Radians, degrees.X * Radians, degrees.Z * Radians);

    /// <summary>The angles from 0 to 360 that give this rotation.</summary>
    public static Vector3 ToEuler(Quaternion rotation)
    {
        var forward = Vector3.Transform(Vector3.UnitZ, rotation);
        var right = Vector3.Transform(Vector3.UnitX, rotation);
        var level = MathF.Sqrt(forward.X * forward.X + forward.Z * forward.Z);
        var x = MathF.Atan2(-forward.Y, level);

        // Looking straight up or down, turns about y and z are the same: all of it counts as y.
        if (level < 0.0001f)
            return new Vector3(Degrees(x), Degrees(MathF.Atan2(-right.Z, right.X)), 0);

        var up = Vector3.Transform(Vector3.UnitY, rotation);
        return new Vector3(Degrees(x), Degrees(MathF.Atan2(forward.X, forward.Z)), Degrees(MathF.Atan2(right.Y, up.Y)));
    }

    private static float Degrees(float radians)
    {
        var degrees = radians / Radians;
        return degrees < 0 ? degrees + 360 : degrees;
    }

    private static Quaternion Between(Vector3 from, Vector3 to)
    {
        var axis = Vector.Normalized(Vector3.Cross(from, to));
        return Quaternion.CreateFromAxisAngle(axis == Vector3.Zero ? Vector3.UnitY : axis, MathF.Acos(Math.Clamp(Vector3.Dot(from, to), -1, 1)));
    }
}
