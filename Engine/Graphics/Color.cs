/*
 * Keeps colours as four floats for calculating and as four bytes for storing, with implicit
 * conversions both ways. Floats may leave the range from 0 to 1 while calculating; they are
 * clamped only on the way to bytes, which also rounds them.
 */
using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>A colour in sRGB with straight alpha, each part from 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    /// <summary>Reads <c>#RGB</c>, <c>#RRGGBB</c> and <c>#RRGGBBAA</c>.</summary>
    public static bool TryParse(string text, out Color color)
    {
        // Callers get white when the text cannot be read.
        color = White;
        if (text.Length is not (4 or 7 or 9) || text[0] != '#')
            return false;

        // Short forms double each digit, and the padding below makes a missing alpha opaque: #F80
        // becomes FF8800, then FF8800ff.
        var digits = text.Length == 4 ? string.Concat(text.Skip(1).Select(digit => new string(digit, 2))) : text[1..];
        if (!uint.TryParse(digits.PadRight(8, 'f'), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value))
            return false;

        // Red sits in the highest byte, alpha in the lowest.
        color = new Color((value >> 24) / 255f, (value >> 16 & 255) / 255f, (value >> 8 & 255) / 255f, (value & 255) / 255f);
        return true;
    }

    /// <summary>
    /// Beyond its ends, t gives the nearer colour; alpha is mixed like the other parts.
    /// </summary>
    public static Color Lerp(Color from, Color to, float t) => FromVector(Vector4.Lerp(from.ToVector(), to.ToVector(), Math.Clamp(t, 0, 1)));

    public static Color FromVector(Vector4 v) => new(v.X, v.Y, v.Z, v.W);

    public Vector4 ToVector() => new(R, G, B, A);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static implicit operator Color32(Color c) => new(ToByte(c.R), ToByte(c.G), ToByte(c.B), ToByte(c.A));

    /// <summary>
    /// The cast cuts off fractions, so the added half rounds to the nearest: 0.5 gives 127.5, then
    /// 128.
    /// </summary>
    private static byte ToByte(float part) => (byte)(Math.Clamp(part, 0, 1) * 255 + 0.5f);
}

/// <summary>A colour in four bytes, as vertices and pictures hold it.</summary>
public readonly record struct Color32(byte R, byte G, byte B, byte A = 255)
{
    public static implicit operator Color(Color32 c) => new(c.R / 255f, c.G / 255f, c.B / 255f, c.A / 255f);
}
