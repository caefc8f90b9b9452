using System.Numerics;
using System.Runtime.InteropServices;

namespace ContentBuilder;

/// <summary>One corner of scenery as it goes to the graphics card; see <see cref="Engine.Place.Layout"/>. Colours are packed bytes, red first.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct SurfaceVertex
{
    public Vector3 Position;

    /// <summary>Paint colour; the fourth byte says how much of the sky reaches this corner.</summary>
    public uint Color;

    /// <summary>Direction as signed bytes; the fourth byte is how far the wind moves the corner.</summary>
    public uint Normal;

    /// <summary>
    /// Light of lamps and fires, baked when the place is built. The fourth byte makes the surface glow; for leaves it
    /// says how much sun reaches them.
    /// </summary>
    public uint Lamps;

    public Vector2 Uv;

    public static uint PackNormal(Vector3 normal, float sway) =>
        Signed(normal.X) | Signed(normal.Y) << 8 | Signed(normal.Z) << 16 | Signed(sway) << 24;

    public static Vector3 UnpackNormal(uint packed) =>
        new Vector3((sbyte)packed, (sbyte)(packed >> 8), (sbyte)(packed >> 16)) / 127;

    private static uint Signed(float value) => (byte)(sbyte)MathF.Round(Math.Clamp(value, -1, 1) * 127);
}
