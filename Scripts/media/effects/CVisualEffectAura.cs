using Engine;

namespace Client;

/// <summary>
/// Its particles travel from the one who has the aura to one whom it reaches. On the way each stays near a point that gets there
/// when its life ends, and ever nearer the older it is.
/// </summary>
public sealed class CVisualEffectAura : CVisualEffect
{
    /// <summary>How far a new particle may be away from that point.</summary>
    private const float AuraRange = 1;

    /// <summary>All auras use it, one after the other.</summary>
    private static readonly Particle[] Particles = new Particle[1000];

    /// <summary>A part of the effect that is put on the target.</summary>
    [Authored] private Transform targetTransform = null!;

    [Authored] private ParticleSystem auraParticleSystem = null!;

    public override CVisualEffect SetParticleTarget(Transform target)
    {
        targetTransform.Position = target.Position;
        targetTransform.Rotation = target.Rotation;
        return this;
    }

    protected override void OnUpdate()
    {
        var system = auraParticleSystem.Transform;
        var start = system.Position;
        var way = targetTransform.Position - start;
        var count = auraParticleSystem.Get(Particles);
        for (var i = 0; i < count; i++)
        {
            ref var particle = ref Particles[i];
            var left = particle.Life / particle.StartLife;
            var position = system.TransformPoint(particle.Position);
            var toAnchor = start + way * (1 - left) - position;
            var excess = toAnchor.Length() - AuraRange * left;
            if (excess > 0)
                particle.Position = system.InverseTransformPoint(position + Vector.Normalized(toAnchor) * excess);
        }
        auraParticleSystem.Set(Particles, count);
        base.OnUpdate();
    }
}
