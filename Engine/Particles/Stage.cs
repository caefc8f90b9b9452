using System.Numerics;

namespace Engine;

/// <summary>Where an element is placed.</summary>
public enum Anchor
{
    Caster,
    Target,
    /// <summary>On the way from the one to the other.</summary>
    Flight,
    Sky,
}

/// <summary>Who takes part in an effect: the places on the ground of the one who casts and the one who is hit.</summary>
public readonly record struct Stage(Vector3 Caster, Vector3 Target)
{
    /// <summary>When nothing new begins any more; what lives then finishes.</summary>
    public float Until { get; init; } = float.PositiveInfinity;

    /// <summary>No particle falls below it.</summary>
    public float Ground { get; init; } = float.MinValue;

    internal MovedParticles? Moved { get; init; } = null;

    /// <summary>Where the target was before, for effects on something that moves.</summary>
    internal Wake? Wake { get; init; } = null;

    public static Stage At(Vector3 place) => new(place, place);

    public Vector3 TargetAt(float time) => Wake?.At(time) ?? Target;
}
