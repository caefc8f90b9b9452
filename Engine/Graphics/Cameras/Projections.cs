using System.Numerics;

namespace Engine;

/// <summary>Projections for cameras that look along z. Only here it matters that OpenGL's depths run from -1 to 1.</summary>
public static class Projections
{
    /// <param name="fieldOfView">In degrees, from the lower to the upper edge.</param>
    public static Matrix4x4 Perspective(float fieldOfView, float aspect, float near, float far)
    {
        var height = 1 / MathF.Tan(fieldOfView * MathF.PI / 360);
        return new Matrix4x4(
            height / aspect, 0, 0, 0,
            0, height, 0, 0,
            0, 0, (far + near) / (far - near), 1,
            0, 0, -2 * far * near / (far - near), 0);
    }

    /// <summary>Without perspective; the sizes are half the width and half the height.</summary>
    public static Matrix4x4 Flat(float halfWidth, float halfHeight, float near, float far) => new(
        1 / halfWidth, 0, 0, 0,
        0, 1 / halfHeight, 0, 0,
        0, 0, 2 / (far - near), 0,
        0, 0, -(far + near) / (far - near), 1);
}
