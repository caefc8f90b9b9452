using System.Numerics;
using VornEngine;

namespace Engine;

/// <summary>
/// Plays an effect at its object. The paths of particles are formulas of their age, so a system can run at any speed and
/// keeps nothing in memory but its clock.
/// </summary>
public sealed class ParticleSystem : Component, IEffectSource
{
    private static readonly List<ParticleSystem> Live = [];
    private static readonly List<ParticleSystem> Found = [];
    private static readonly Particle[] Counted = new Particle[1000];

    private readonly Wake wake = new();
    private readonly MovedParticles moved = new();
    private float stoppedAt = float.PositiveInfinity;
    private int movedInFrame = -1;
    private float movedAt;

    static ParticleSystem() => StaticState.OnRestart(Live.Clear);

    [Authored]
    public Effect? Effect { get; set; }

    [Authored]
    public bool PlayOnEnable { get; set; } = true;

    /// <summary>Begins again when nothing is left of it.</summary>
    [Authored]
    public bool Loop { get; set; }

    [Authored]
    public float SimulationSpeed { get; set; } = 1;

    /// <summary>Where the one stands who casts, in the space of this object; only effects that fly or point somewhere need it.</summary>
    [Authored]
    public Vector3 Caster { get; set; }

    /// <summary>Where the one stands who is hit, in the space of this object.</summary>
    [Authored]
    public Vector3 Target { get; set; }

    /// <summary>How many such effects play side by side. Each is the weaker, so that together they do not hide what they are about.</summary>
    public int Crowd { get; set; } = 1;

    /// <summary>In seconds, until nothing is left of the effect.</summary>
    public float Duration => Effect?.Length ?? 0;

    /// <summary>The longest that one particle lives.</summary>
    public float LongestLife => Effect?.LongestLife ?? 0;

    /// <summary>Seconds since the effect began. Set it to show any other moment.</summary>
    public float Now { get; set; }

    public bool IsPlaying { get; private set; }

    public int Count => Get(Counted);

    private bool IsMoved => movedInFrame == Time.Frame;

    /// <summary>Particles that were moved are shown as they were then: one that has gone since would leave its place to the next one.</summary>
    private float Shown => IsMoved ? movedAt : Now;

    private Stage Stage
    {
        get
        {
            var at = Transform.Position;
            var space = new EffectSpace(at, Transform.LossyScale.X);
            return new Stage(PlaceOf(Caster, space), PlaceOf(Target, space))
            {
                Until = stoppedAt,
                Ground = space.FromWorld(at with { Y = MathF.Min(at.Y, 0) }).Y,
                Wake = Target == Vector3.Zero ? wake : null,
                Moved = IsMoved ? moved : null,
                Space = space,
            };
        }
    }

    public void Play(bool children = true)
    {
        Now = 0;
        stoppedAt = float.PositiveInfinity;
        IsPlaying = true;
        movedInFrame = -1;
        wake.Clear();
        wake.Add(0, Transform.Position);
        if (children)
            foreach (var system in Below())
                system.Play(children: false);
    }

    /// <summary>Nothing new begins; living particles finish.</summary>
    public void Stop(bool children = true)
    {
        stoppedAt = MathF.Min(stoppedAt, Now);
        if (children)
            foreach (var system in Below())
                system.Stop(children: false);
    }

    /// <summary>Ends the effect with all that lives of it.</summary>
    public void Clear() => IsPlaying = false;

    /// <summary>Copies the living particles and says how many they are.</summary>
    public int Get(Particle[] into)
    {
        if (!IsPlaying || Effect == null || !Matrix4x4.Invert(Transform.LocalToWorld, out var toLocal))
            return 0;

        var stage = Stage;
        var count = 0;
        foreach (var particles in Effect.Particles)
            count += particles.Get(stage, Shown, into.AsSpan(count));
        for (var i = 0; i < count; i++)
        {
            ref var particle = ref into[i];
            var place = stage.Moved != null && i < moved.Count ? moved.Places[i] : stage.Space.ToWorld(particle.Position);
            particle.Position = Vector3.Transform(place, toLocal);
            particle.Velocity = Vector3.TransformNormal(particle.Velocity * stage.Space.Scale, toLocal);
        }
        return count;
    }

    /// <summary>Shows the particles at other places in this frame. Their paths go on as before, so move them again in the next one.</summary>
    public void Set(Particle[] from, int count)
    {
        if (moved.Places.Length < count)
            moved.Places = new Vector3[Math.Max(count, moved.Places.Length * 2)];
        for (var i = 0; i < count; i++)
            moved.Places[i] = Transform.TransformPoint(from[i].Position);
        moved.Count = count;
        (movedAt, movedInFrame) = (Shown, Time.Frame);
    }

    void IEffectSource.Draw(EffectBatch batch)
    {
        if (!IsPlaying || Effect == null)
            return;

        var stage = Stage;
        moved.Next = 0;
        (batch.Space, batch.Strength) = (stage.Space, 1f / Crowd);
        Effect.Draw(batch, stage, Shown);
        (batch.Space, batch.Strength) = (EffectSpace.World, 1);
    }

    internal static void StepAll()
    {
        for (var i = 0; i < Live.Count; i++)
            Live[i].Step();
    }

    protected internal override void OnEnable()
    {
        Live.Add(this);
        EffectBatch.Sources.Add(this);
        if (PlayOnEnable)
            Play(children: false);
    }

    protected internal override void OnDisable()
    {
        Live.Remove(this);
        EffectBatch.Sources.Remove(this);
        Clear();
    }

    private void Step()
    {
        if (!IsPlaying || Effect == null)
            return;

        Now += Time.Delta * SimulationSpeed;
        wake.Add(Now, Transform.Position);
        if (Now > Effect.Length || Now > stoppedAt + LongestLife + 1)
        {
            IsPlaying = false;
            if (Loop && float.IsPositiveInfinity(stoppedAt))
                Play(children: false);
        }
    }

    /// <summary>Without an own place it is that of this object.</summary>
    private Vector3 PlaceOf(Vector3 local, in EffectSpace space) => local == Vector3.Zero ? space.Pivot : space.FromWorld(Transform.TransformPoint(local));

    /// <summary>The list is used again by the next call.</summary>
    private List<ParticleSystem> Below()
    {
        Object.GetAllInChildren(Found);
        Found.Remove(this);
        return Found;
    }
}
