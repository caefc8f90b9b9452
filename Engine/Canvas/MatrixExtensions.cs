using System.Numerics;

namespace Engine;

internal static class MatrixExtensions
{
    /// <summary>How much larger a matrix draws things in the plane of a canvas.</summary>
    public static float GetScale(this in Matrix4x4 m) => MathF.Sqrt(Math.Abs(m.M11 * m.M22 - m.M12 * m.M21));
}
