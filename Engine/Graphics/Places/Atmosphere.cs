using System.Numerics;

namespace Engine;

/// <summary>
/// Light and air: sun, sky, fog and the look of the finished picture. Colours here are light, not paint: they may be
/// brighter than 1, and <see cref="ToLight"/> turns a colour into one.
/// </summary>
public sealed record Atmosphere
{
    public static readonly Atmosphere Default = new();

    public Vector3 TowardsSun { get; init; } = Vector3.Normalize(new Vector3(-0.5f, 0.7f, 0.5f));
    /// <summary>Where a sun is painted into the sky, seen from the camera; zero for none. Its light may come from elsewhere.</summary>
    public Vector3 PaintedSun { get; init; }

    public Vector3 Sun { get; init; } = new(2.6f, 2.3f, 1.7f);
    public Vector3 Sky { get; init; } = new(0.32f, 0.48f, 0.72f);

    /// <summary>Light that the ground throws back upwards.</summary>
    public Vector3 Bounce { get; init; } = new(0.17f, 0.14f, 0.06f);

    public Vector3 Fog { get; init; } = new(0.43f, 0.57f, 0.62f);

    /// <summary>The fog's colour where one looks towards the sun.</summary>
    public Vector3 SunnyFog { get; init; } = new(1, 0.83f, 0.52f);
    public float FogStart { get; init; } = 14;
    public float FogEnd { get; init; } = 55;
    public float FogCover { get; init; } = 0.9f;

    /// <summary>The height at which the fog has thinned out to a third.</summary>
    public float FogHeight { get; init; } = 18;

    public float Exposure { get; init; } = 1;
    public float Bloom { get; init; } = 0.6f;

    /// <summary>Light weaker than this does not bloom.</summary>
    public float BloomThreshold { get; init; } = 0.9f;
    public Vector3 ShadowTint { get; init; } = Vector3.One;
    public Vector3 LightTint { get; init; } = Vector3.One;
    public float Contrast { get; init; } = 0.3f;
    public float Saturation { get; init; } = 1.1f;
    public float Vignette { get; init; } = 0.5f;

    /// <summary>Squaring is close to the real curve of a display and much cheaper in a shader.</summary>
    public static Vector3 ToLight(Color paint) => new(paint.R * paint.R, paint.G * paint.G, paint.B * paint.B);
}
