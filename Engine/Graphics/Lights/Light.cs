using System.Numerics;
using VornEngine;

namespace Engine;

public enum LightKind
{
    /// <summary>Shines everywhere along the object's forward axis, in place of the scene's own sun.</summary>
    Sun,
    /// <summary>Shines around the object, as far as <see cref="Light.Range"/>.</summary>
    Lamp,
}

/// <summary>A light that can move and change. Still lamps are baked into their place and cost nothing.</summary>
public sealed class Light : Component
{
    internal static readonly List<Light> Live = [];

    static Light() => StaticState.OnRestart(Live.Clear);

    public static IReadOnlyList<Light> All => Live;

    [Authored]
    public LightKind Kind { get; set; }

    [Authored]
    public Color Color { get; set; } = Color.White;

    [Authored]
    public float Intensity { get; set; } = 1;

    [Authored]
    public float Range { get; set; } = 6;

    /// <summary>It lights only pictures of cameras that show one of these layers.</summary>
    [Authored]
    public LayerMask Layers { get; set; } = LayerMask.All;

    internal Vector3 Radiance => Atmosphere.ToLight(Color) * Intensity;

    internal bool Shines(Camera camera) => (Layers & camera.Layers) != 0 && camera.ShowsScene(Object.Scene);

    protected internal override void OnEnable() => Live.Add(this);

    protected internal override void OnDisable() => Live.Remove(this);
}
