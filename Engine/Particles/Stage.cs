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

/// <summary>
/// Who takes part in an effect: the places on the ground of the one who casts and the one who is hit. Effects are drawn
/// larger or smaller around a point; the places are those from before that.
/// </summary>
public readonly record struct Stage(Vector3 Caster, Vector3 Target)
{
    /// <summary>When nothing new begins any more; what lives then finishes.</summary>
    public float Until { get; init; } = float.PositiveInfinity;

    /// <summary>No particle falls below it.</summary>
    public float Ground { get; init; } = float.MinValue;

    internal MovedParticles? Moved { get; init; } = null;

    /// <summary>Where the target was before in the world, for effects on something that moves.</summary>
    internal Wake? Wake { get; init; } = null;

    internal EffectSpace Space { get; init; } = EffectSpace.World;

    public static Stage At(Vector3 place) => new(place, place);

    public Vector3 TargetAt(float time) => Wake == null ? Target : Space.FromWorld(Wake.At(time));
}

/// <summary>The space in which an effect is given: it is drawn so much larger around a point of the world.</summary>
internal readonly record struct EffectSpace(Vector3 Pivot, float Scale)
{
    public static readonly EffectSpace World = new(Vector3.Zero, 1);

    public Vector3 FromWorld(Vector3 place) => Scale == 0 ? Pivot : Pivot + (place - Pivot) / Scale;

    public Vector3 ToWorld(Vector3 place) => Pivot + (place - Pivot) * Scale;
}
