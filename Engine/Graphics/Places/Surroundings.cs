using VornEngine;

namespace Engine;

/// <summary>Light and air of a scene: that of its place, with what is set here on top. One per scene, and only where something differs.</summary>
public sealed class Surroundings : Component
{
    private static readonly List<Surroundings> Live = [];

    private Atmosphere? below;
    private Atmosphere? merged;

    static Surroundings() => StaticState.OnRestart(() =>
    {
        Live.Clear();
        OfPlace = null;
    });

    /// <summary>What lights the picture now.</summary>
    public static Atmosphere Current => Live.Count > 0 ? Live[^1].Merge() : OfPlace ?? Atmosphere.Default;

    /// <summary>What the place that is in the scene brings along.</summary>
    public static Atmosphere? OfPlace { get; set; }

    /// <summary>Light from the sky, for what no lamp reaches.</summary>
    [Authored]
    public Color? Ambient { get; set => Change(ref field, value); }

    [Authored]
    public Color? FogColor { get; set => Change(ref field, value); }

    [Authored]
    public float? FogStart { get; set => Change(ref field, value); }

    [Authored]
    public float? FogEnd { get; set => Change(ref field, value); }

    /// <summary>Drawn behind everything in scenes without a place.</summary>
    [Authored]
    public Material? Sky { get; set; }

    internal static Material? CurrentSky => Live.Count > 0 ? Live[^1].Sky : null;

    protected internal override void OnEnable() => Live.Add(this);

    protected internal override void OnDisable() => Live.Remove(this);

    private void Change<T>(ref T target, T value)
    {
        target = value;
        merged = null;
    }

    private Atmosphere Merge()
    {
        var place = OfPlace ?? Atmosphere.Default;
        if (merged != null && ReferenceEquals(place, below))
            return merged;

        below = place;
        return merged = place with
        {
            Sky = Ambient is { } ambient ? Atmosphere.ToLight(ambient) : place.Sky,
            Fog = FogColor is { } fog ? Atmosphere.ToLight(fog) : place.Fog,
            FogStart = FogStart ?? place.FogStart,
            FogEnd = FogEnd ?? place.FogEnd,
        };
    }
}
