using System.Numerics;

namespace VornEngine;

/// <summary>
/// Numbers for rules and screens. Client and server must agree on <see cref="Round(double, int)"/> and all that stands on
/// it, so the order of its steps is part of the rules.
/// </summary>
public static class CMath
{
    public const float PI = 3.14159274f;
    public const float Infinity = float.PositiveInfinity;
    public const float NegativeInfinity = float.NegativeInfinity;
    public const float Epsilon = 0.00001f;
    public const float Deg2Rad = 0.0174532924f;
    public const float Rad2Deg = 57.29578f;

    private const float Nothing = 0.000001f;

    /// <summary>Rounds a half up; a negative number only loses its further digits (-2.7 gives -2).</summary>
    public static double Round(double val, int decimals)
    {
        var scale = (long)Math.Pow(10, decimals);
        var whole = Math.Truncate(scale * 10 * val / 10.0);
        var next = (long)(val * (long)Math.Pow(10, decimals + 1));
        var up = next % 10 > 4 ? 1 : 0;
        return (long)(whole + up) / (double)scale;
    }

    /// <inheritdoc cref="Round(double, int)"/>
    public static float Round(float val, int decimals) => (float)Round((double)val, decimals);

    /// <inheritdoc cref="Round(double, int)"/>
    public static Vector2 Round(Vector2 val, int decimals) => new(Round(val.X, decimals), Round(val.Y, decimals));

    /// <inheritdoc cref="Round(double, int)"/>
    public static int RoundToInt(float val) => (int)Round(val, 0);

    /// <inheritdoc cref="Round(double, int)"/>
    public static int RoundToInt(double val) => (int)Round(val, 0);

    /// <inheritdoc cref="Round(double, int)"/>
    public static long RoundToLong(double val) => (long)Round(val, 0);

    public static int FloorToInt(float val) => (int)MathF.Floor(val);
    public static int FloorToInt(double val) => (int)Math.Floor(val);
    public static int CeilToInt(float val) => (int)MathF.Ceiling(val);
    public static int CeilToInt(double val) => (int)Math.Ceiling(val);

    public static float Floor(float val) => MathF.Floor(val);
    public static float Ceil(float val) => MathF.Ceiling(val);
    public static Vector2 Floor(Vector2 vec) => new(FloorToInt(vec.X), FloorToInt(vec.Y));
    public static Vector3 Floor(Vector3 vec) => new(FloorToInt(vec.X), FloorToInt(vec.Y), FloorToInt(vec.Z));

    public static int Min(int a, int b) => a < b ? a : b;
    public static long Min(long a, long b) => a < b ? a : b;
    public static float Min(float a, float b) => a >= b ? b : a;

    public static int Max(int a, int b) => a > b ? a : b;
    public static long Max(long a, long b) => a > b ? a : b;
    public static float Max(float a, float b) => a <= b ? b : a;
    public static double Max(double a, double b) => a <= b ? b : a;

    /// <summary>The lower bound wins where the bounds are crossed.</summary>
    public static int Clamp(int val, int min, int max) => val <= min ? min : val >= max ? max : val;

    /// <inheritdoc cref="Clamp(int, int, int)"/>
    public static long Clamp(long val, long min, long max) => val <= min ? min : val >= max ? max : val;

    /// <inheritdoc cref="Clamp(int, int, int)"/>
    public static float Clamp(float val, float min, float max) => val <= min ? min : val >= max ? max : val;

    /// <inheritdoc cref="Clamp(int, int, int)"/>
    public static double Clamp(double val, double min, double max) => val <= min ? min : val >= max ? max : val;

    public static float Clamp01(float val) => Clamp(val, 0, 1);
    public static double Clamp01(double val) => Clamp(val, 0, 1);

    public static int Abs(int val) => Math.Abs(val);
    public static long Abs(long val) => Math.Abs(val);
    public static float Abs(float val) => MathF.Abs(val);
    public static double Abs(double val) => Math.Abs(val);

    /// <summary>1 also for zero.</summary>
    public static float Sign(float f) => f < 0 ? -1 : 1;

    /// <summary>The remainder, moved up into the range from 0 to <paramref name="m"/>.</summary>
    public static int Mod(int x, int m)
    {
        var rest = x % m;
        return rest < 0 ? rest + m : rest;
    }

    /// <inheritdoc cref="Mod(int, int)"/>
    public static float Mod(float x, float m)
    {
        var rest = x % m;
        return rest < 0 ? rest + m : rest;
    }

    /// <summary>0 for a divisor that is all but 0.</summary>
    public static float ZeroSafeDivide(float x, float y) => Approx0(y) ? 0 : x / y;

    /// <inheritdoc cref="ZeroSafeDivide(float, float)"/>
    public static int ZeroSafeDivide(int x, int y) => y == 0 ? 0 : x / y;

    public static bool Approx(float x, float y, float eps = Epsilon) => x - y >= -eps && x - y <= eps;
    public static bool Approx0(float x) => x is > -Nothing and < Nothing;
    public static bool Approx0(double x) => x is > -1e-8 and < 1e-8;
    public static bool Approx1(float x) => x is > 0.999999f and < 1.000001f;
    public static bool Approx1(double x) => x is > 0.9999999 and < 1.00000001;

    /// <summary>Computed in double precision, because client and server must agree on the last bit.</summary>
    public static float Pow(float val, float exponent) => (float)Math.Pow(val, exponent);

    /// <inheritdoc cref="Pow(float, float)"/>
    public static double Pow(float val, double exponent) => Math.Pow(val, exponent);

    public static float Sqrt(float f) => MathF.Sqrt(f);
    public static float Log10(float f) => MathF.Log10(f);
    public static double Log10(double f) => Math.Log10(f);
    public static float Atan2(float y, float x) => MathF.Atan2(y, x);
    public static float Cos(float x) => MathF.Cos(x);
    public static float Sin(float x) => MathF.Sin(x);

    public static float MoveTowards(float current, float target, float maxDelta) =>
        Abs(target - current) <= maxDelta ? target : current + Sign(target - current) * maxDelta;

    public static float Lerp(float a, float b, float t) => LerpUnclamped(a, b, Clamp01(t));

    public static float LerpUnclamped(float a, float b, float t) => a + (b - a) * t;

    /// <summary>Where a value lies between two others, from 0 to 1; 0 if those are all but equal.</summary>
    public static float InverseLerp(float a, float b, float value) => Approx(a, b) ? 0 : Clamp01((value - a) / (b - a));

    public static float SmoothStep(float x, float min, float max)
    {
        var t = (Clamp(x, min, max) - min) / (max - min);
        return t * t * (3 - 2 * t);
    }

    /// <summary>Starts again at 0 whenever <paramref name="t"/> reaches the length.</summary>
    public static float Repeat(float t, float length) => Clamp(t - Floor(t / length) * length, 0, length);

    /// <summary>Goes up to the length and back to 0, again and again.</summary>
    public static float PingPong(float t, float length) => length - Abs(Repeat(t, 2 * length) - length);

    /// <summary>Turns the shorter way. The result may lie outside 0 to 360 degrees.</summary>
    public static float LerpAngle(float a, float b, float t)
    {
        var delta = Repeat(b - a, 360);
        if (delta > 180)
            delta -= 360;
        return a + delta * Clamp01(t);
    }

    /// <summary>The point of the endless line through both points that is nearest to a third.</summary>
    public static Vector3 NearestPoint(Vector3 lineStart, Vector3 lineEnd, Vector3 point)
    {
        var line = lineEnd - lineStart;
        var length = line.Length();
        if (length <= Epsilon)
            return lineStart;

        var direction = line / length;
        return lineStart + direction * (Vector3.Dot(point - lineStart, direction) / Vector3.Dot(direction, direction));
    }

    public static float DistanceFromPointToVector(Vector3 lineStart, Vector3 lineEnd, Vector3 point) =>
        Vector3.Distance(point, NearestPoint(lineStart, lineEnd, point));

    /// <inheritdoc cref="Noise.Perlin"/>
    public static float PerlinNoise(float x, float y) => Noise.Perlin(x, y);

    /// <summary>A part of an sRGB colour as an amount of light.</summary>
    public static float GammaToLinearSpace(float value) =>
        value <= 0.04045f ? value / 12.92f : MathF.Pow((value + 0.055f) / 1.055f, 2.4f);
}
