using System.Numerics;
using System.Runtime.InteropServices;
using Engine;

namespace ContentBuilder;

/// <summary>
/// Colours while something is painted: red, green and blue from 0 to 1. They are mixed and stored as recipes write them,
/// and squared into light only for shading.
/// </summary>
internal static class Colors
{
    /// <summary>For colours that stand in code, such as #ffcc00.</summary>
    public static Vector3 Parse(string text) => Color.TryParse(text, out var color) ? color.ToPaint() : throw new FormatException($"'{text}' is no colour like #ffcc00");

    public static Vector3 ToLight(Vector3 paint) => paint * paint;

    public static Vector3 ToPaint(this Color color) => new(color.R, color.G, color.B);

    /// <summary>A colour between evenly spaced ones; <paramref name="place"/> runs from 0 to 1.</summary>
    public static Vector3 Mix(Vector3[] colors, float place)
    {
        if (colors.Length == 1)
            return colors[0];

        var at = Math.Clamp(place, 0, 1) * (colors.Length - 1);
        var index = Math.Min((int)at, colors.Length - 2);
        return Vector3.Lerp(colors[index], colors[index + 1], at - index);
    }

    /// <summary>Four bytes, red first.</summary>
    public static uint Pack(Vector3 color, float alpha) =>
        Byte(color.X) | Byte(color.Y) << 8 | Byte(color.Z) << 16 | Byte(alpha) << 24;

    /// <summary>The pixels of a picture as <see cref="Pack"/> makes them.</summary>
    public static Span<uint> Texels(this Picture picture) => MemoryMarshal.Cast<byte, uint>(picture.Pixels.AsSpan());

    public static Picture ToPicture(uint[] pixels, int width, int height) => new(width, height, MemoryMarshal.AsBytes(pixels.AsSpan()).ToArray());

    private static uint Byte(float value) => (uint)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
}
