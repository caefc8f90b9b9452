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

    /// <summary>In seconds, until nothing is left of the effect.</summary>
    public float Duration => Effect?.Length ?? 0;

    /// <summary>The longest that one particle lives.</summary>
    public float LongestLife => Effect?.LongestLife ?? 0;

    /// <summary>Seconds since the effect began. Set it to show any other moment.</summary>
    public float Now { get; set; }

    public bool IsPlaying { get; private set; }

    public int Count => Get(Counted);

    int IEffectSource.Layer => Object.Layer;

    private Stage Stage
    {
        get
        {
            var at = Transform.Position;
            var caster = Caster == Vector3.Zero ? at : Transform.TransformPoint(Caster);
            var target = Target == Vector3.Zero ? at : Transform.TransformPoint(Target);
            return new Stage(caster, target)
            {
                Until = stoppedAt,
                Ground = MathF.Min(at.Y, 0),
                Wake = Target == Vector3.Zero ? wake : null,
                Moved = movedInFrame == Time.Frame ? moved : null,
            };
        }
    }

    public void Play(bool children = true)
    {
        Now = 0;
        stoppedAt = float.PositiveInfinity;
        IsPlaying = true;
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
        var count = 0;
        if (!IsPlaying || Effect == null)
            return 0;

        var stage = Stage;
        foreach (var particles in Effect.Particles)
            count += particles.Get(stage, Now, into.AsSpan(count));
        for (var i = 0; i < count; i++)
            into[i].Position = Transform.InverseTransformPoint(stage.Moved != null && i < moved.Count ? moved.Items[i].Position : into[i].Position);
        return count;
    }

    /// <summary>Shows the particles at other places in this frame. Their paths go on as before, so move them again in the next one.</summary>
    public void Set(Particle[] from, int count)
    {
        if (moved.Items.Length < count)
            moved.Items = new Particle[Math.Max(count, moved.Items.Length * 2)];
        for (var i = 0; i < count; i++)
            moved.Items[i] = from[i] with { Position = Transform.TransformPoint(from[i].Position) };
        moved.Count = count;
        movedInFrame = Time.Frame;
    }

    void IEffectSource.Draw(EffectBatch batch)
    {
        if (!IsPlaying || Effect == null)
            return;

        moved.Next = 0;
        batch.ScaleAround(Transform.Position, Transform.LossyScale.X);
        Effect.Draw(batch, Stage, Now);
        batch.ScaleAround(Vector3.Zero, 1);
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

    /// <summary>The list is used again by the next call.</summary>
    private List<ParticleSystem> Below()
    {
        Object.GetAllInChildren(Found);
        Found.Remove(this);
        return Found;
    }
}
