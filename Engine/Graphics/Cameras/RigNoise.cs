using System.Numerics;
using VornEngine;

namespace Engine;

/// <summary>How a shaking camera moves.</summary>
public sealed class NoiseProfile : Asset
{
    public static readonly NoiseProfile Default = new();

    /// <summary>The farthest that it goes to each side, in units.</summary>
    [Authored]
    public Vector3 Position { get; set; } = new(0.03f, 0.03f, 0);

    /// <summary>The farthest that it turns, in degrees.</summary>
    [Authored]
    public Vector3 Rotation { get; set; } = new(0.5f, 0.4f, 0.3f);

    /// <summary>Swings a second.</summary>
    [Authored]
    public float Speed { get; set; } = 7;
}

/// <summary>Shakes a <see cref="RigCamera"/> smoothly in all directions.</summary>
public sealed class RigNoise
{
    [Authored]
    public NoiseProfile Profile { get; set; } = NoiseProfile.Default;

    [Authored]
    public float Amplitude { get; set; } = 1;

    [Authored]
    public float Frequency { get; set; } = 1;

    internal (Vector3 Offset, Quaternion Turn) Now
    {
        get
        {
            var time = Time.Now * Profile.Speed * Frequency;
            return (Swing(time, 0) * Profile.Position * Amplitude, Rotations.Euler(Swing(time, 3) * Profile.Rotation * Amplitude));
        }
    }

    /// <summary>Each axis has a line of its own through the noise.</summary>
    private static Vector3 Swing(float time, int line) =>
        new Vector3(Noise.Perlin(time, line + 0.3f), Noise.Perlin(time, line + 1.3f), Noise.Perlin(time, line + 2.3f)) * 2 - Vector3.One;
}
