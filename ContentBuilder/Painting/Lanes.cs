global using Lanes = System.Runtime.Intrinsics.Vector256<float>;

using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace ContentBuilder;

/// <summary>
/// Painters work out eight points at once, one in each lane. With these operators their formulas read as if it were one
/// point. A comparison fills lanes with ones where it holds, so <c>condition &amp; value</c> is the value there and 0 elsewhere.
/// </summary>
internal static class LaneOperators
{
    /// <summary>0, 1, 2 ... 7</summary>
    public static Lanes Numbers { get; } = Vector256.Create(0f, 1, 2, 3, 4, 5, 6, 7);

    extension(Lanes)
    {
        public static Lanes operator +(Lanes a, float b) => a + Vector256.Create(b);
        public static Lanes operator +(float a, Lanes b) => Vector256.Create(a) + b;
        public static Lanes operator -(Lanes a, float b) => a - Vector256.Create(b);
        public static Lanes operator -(float a, Lanes b) => Vector256.Create(a) - b;
        public static Lanes operator /(float a, Lanes b) => Vector256.Create(a) / b;
        public static Lanes operator >(Lanes a, float b) => Vector256.GreaterThan(a, Vector256.Create(b));
        public static Lanes operator <(Lanes a, float b) => Vector256.LessThan(a, Vector256.Create(b));
    }
}

/// <summary>Eight colours, as <see cref="Colors"/> has one.</summary>
internal readonly record struct LaneColors(Lanes Red, Lanes Green, Lanes Blue)
{
    public static implicit operator LaneColors(Vector3 color) => new(Vector256.Create(color.X), Vector256.Create(color.Y), Vector256.Create(color.Z));

    public static LaneColors operator +(LaneColors a, LaneColors b) => new(a.Red + b.Red, a.Green + b.Green, a.Blue + b.Blue);
    public static LaneColors operator +(LaneColors color, Lanes light) => new(color.Red + light, color.Green + light, color.Blue + light);
    public static LaneColors operator *(LaneColors color, Lanes by) => new(color.Red * by, color.Green * by, color.Blue * by);
    public static LaneColors operator *(LaneColors color, float by) => color * Vector256.Create(by);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static LaneColors Lerp(LaneColors a, LaneColors b, Lanes t) =>
        new(Grain.Mix(a.Red, b.Red, t), Grain.Mix(a.Green, b.Green, t), Grain.Mix(a.Blue, b.Blue, t));

    /// <summary>Colours between evenly spaced ones; <paramref name="place"/> runs from 0 to 1.</summary>
    public static LaneColors Mix(Vector3[] colors, Lanes place)
    {
        LaneColors mixed = colors[0];
        for (var i = 0; i < colors.Length - 1; i++)
            mixed += (LaneColors)(colors[i + 1] - colors[i]) * Vector256.Clamp(place * (colors.Length - 1) - i, Lanes.Zero, Lanes.One);
        return mixed;
    }

    /// <summary>Four bytes for each lane, red first.</summary>
    public Vector256<uint> Pack(Lanes alpha) => Byte(Red) | Byte(Green) << 8 | Byte(Blue) << 16 | Byte(alpha) << 24;

    private static Vector256<uint> Byte(Lanes value) => Vector256.ConvertToInt32Native(Vector256.Clamp(value, Lanes.Zero, Lanes.One) * 255 + 0.5f).AsUInt32();
}
