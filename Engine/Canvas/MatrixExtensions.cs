using System.Numerics;

namespace Engine;

internal static class MatrixExtensions
{
    /// <summary>How much larger a matrix draws things in the plane of a canvas.</summary>
    public static float GetScale(this in Matrix4x4 m) => MathF.Sqrt(new Vector3(m.M11, m.M12, m.M13).Length() * new Vector3(m.M21, m.M22, m.M23).Length());
}
