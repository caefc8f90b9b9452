using System.Numerics;
using Engine;
using Vector = Engine.Vector;

namespace VornEngine;

/// <summary>How particles get to their target over their life.</summary>
public enum EParticleAnimationType
{
    None = 0,

    /// <summary>On their own path, which shrinks towards the target.</summary>
    Original = 1,

    /// <summary>On the line from the effect to the target.</summary>
    Straight = 2,

    /// <summary>As they like, but ever nearer to the target.</summary>
    Approaching = 3,

    /// <summary>Around that line, ever closer to it.</summary>
    StraightApproaching = 4,
}

/// <summary>Leads the particles of an effect to a target.</summary>
public sealed class ParticleToTarget : Component
{
    /// <summary>All of them use it, one after the other.</summary>
    private static readonly Particle[] particles = new Particle[1000];

    [Authored] private EParticleAnimationType animationType;
    [Authored] private float straightApproachingRadius;
    [Authored] private ParticleSystem? system;

    [Authored] public Transform? Target;

    protected override void OnStart()
    {
        system ??= Object.Get<ParticleSystem>();
        if (system == null)
            Enabled = false;
        else
            system.Play();
    }

    protected override void OnUpdate()
    {
        if (system == null || !Target.Exists() || animationType == EParticleAnimationType.None)
            return;

        var transform = system.Transform;
        var (source, target) = (transform.Position, Target.Position);
        var count = system.Get(particles);
        for (var i = 0; i < count; i++)
        {
            ref var particle = ref particles[i];
            var position = Lead(transform.TransformPoint(particle.Position), particle.Life / particle.StartLife, source, target);
            particle.Position = transform.InverseTransformPoint(position);
        }
        system.Set(particles, count);
    }

    /// <param name="left">1 at the birth of the particle, 0 at its death.</param>
    private Vector3 Lead(Vector3 position, float left, Vector3 source, Vector3 target) => animationType switch
    {
        EParticleAnimationType.Original => target + (position - target) * left,
        EParticleAnimationType.Straight => target - (target - source) * left,
        EParticleAnimationType.Approaching => KeepNear(position, target, Vector3.Distance(source, target) * left),
        _ => KeepNear(position, source + (target - source) * (1 - left), left * straightApproachingRadius),
    };

    private static Vector3 KeepNear(Vector3 position, Vector3 point, float radius)
    {
        var way = point - position;
        var excess = way.Length() - radius;
        return excess > 0 ? position + Vector.Normalized(way) * excess : position;
    }
}
