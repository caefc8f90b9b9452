/*
 * Draws a burst or stream and stores none of its particles. Alive turns a moment into a range of
 * particle numbers, and TryFind rolls each one afresh from dice seeded by its number, so the same
 * number gets the same rolls at any moment. Draw and Get walk that range alike, because places
 * moved by hand are matched to particles by order alone. The order of rolls in TryFind matters:
 * one added or removed changes what follows it.
 */
using System.Numerics;

namespace Engine;

/// <summary>
/// Many small pictures: a burst (<c>count</c>) or a stream (<c>rate</c>). Every particle's path is a formula
/// of its age, seeded by its number.
/// </summary>
public sealed class ParticlesElement : Element
{
    private enum Way
    {
        Out,
        Up,
        Down,
        In,
        Ahead,
        Flat,
    }

    private readonly Way way;
    private readonly float rate;
    private readonly int count;
    private readonly Spread life;
    private readonly Spread speed;
    private readonly Spread size;
    private readonly Keys grow;
    private readonly Vector3 box;
    private readonly float radius;
    private readonly float rise;
    private readonly float drag;
    private readonly float swirl;
    private readonly float wander;
    private readonly float spin;
    private readonly float stretch;
    private readonly float twinkle;
    private readonly float spread;

    public ParticlesElement(ContentElement line, Effect effect) : base(line, effect)
    {
        way = line.Choice("way", Way.Out);
        count = line.Whole("count", 0);
        // A burst is a stream spread over Time: 20 particles in 0.5 seconds are born at 40 a
        // second, and the rate key is not read. The floor keeps a time of 0 from dividing by zero.
        rate = count > 0 ? count / MathF.Max(Time, 0.001f) : line.Number("rate", 30f);
        life = line.Range("life", 0.5f, 0.9f);
        speed = line.Range("speed", 0f, 0f);
        size = line.Range("size", 0.2f, 0.4f);
        grow = new Keys(line.Keys("grow", 1f));
        box = line.Vector3("box", Vector3.Zero);
        radius = line.Number("radius", 0f);
        rise = line.Number("rise", 0f);
        drag = line.Number("drag", 0f);
        swirl = line.Number("swirl", 0f);
        wander = line.Number("wander", 0f);
        spin = line.Number("spin", 0f);
        stretch = line.Number("stretch", 0f);
        twinkle = line.Number("twinkle", 0f);
        spread = line.Number("spread", 0.35f);
    }

    public override float End => base.End + life.High;

    public float LongestLife => life.High;

    public override void Draw(EffectBatch batch, in Stage stage, float time)
    {
        var (first, last) = Alive(stage, time - Start);
        for (var i = first; i <= last; i++)
        {
            // A particle that is not alive must not take a moved place, or the places would slip
            // to the wrong ones.
            if (!TryFind(stage, time - Start, i, out var particle, out var light))
                continue;

            if (stage.Moved != null && stage.Moved.TryTake(out var moved))
                particle.Position = stage.Space.FromWorld(moved);
            if (stretch > 0f && particle.Velocity != Vector3.Zero)
                Streak(batch, particle.Position, particle.Velocity, particle.Size, light);
            else
                batch.Billboard(Sprite, particle.Position, particle.Size, particle.Rotation, light);
        }
    }

    /// <summary>Copies the living particles, in the order and the space in which they are drawn.</summary>
    internal int Get(in Stage stage, float time, Span<Particle> into)
    {
        var count = 0;
        var (first, last) = Alive(stage, time - Start);
        for (var i = first; i <= last && count < into.Length; i++)
            if (TryFind(stage, time - Start, i, out var particle, out var light))
                into[count++] = particle with { Rotation = float.RadiansToDegrees(particle.Rotation), Color = new Color(light.X, light.Y, light.Z, light.W) };
        return count;
    }

    /// <summary>The numbers of those that may live at a moment.</summary>
    private (int First, int Last) Alive(in Stage stage, float since)
    {
        // Births end with Time or with the stop, whichever is sooner; those already born live on.
        var open = MathF.Min(Time, stage.Until - Start);
        if (since < 0f || since > open + life.High)
            return (0, -1);

        var last = (int)(MathF.Min(since, open) * rate);
        // The range is generous, and TryFind drops those whose own life is shorter. At 30 a
        // second, with a longest life of 0.5 and 2 seconds gone, it is 45 to 60. A burst is capped
        // because at the end of Time the rate would give one too many.
        return (Math.Max(0, (int)((since - life.High) * rate)), count > 0 ? Math.Min(last, count - 1) : last);
    }

    private bool TryFind(in Stage stage, float since, int number, out Particle particle, out Vector4 light)
    {
        particle = default;
        light = default;
        var dice = new Dice(Seed + (uint)number * 7919);
        dice.Next();
        var birth = number / rate;
        float age = since - birth, full = life.Pick(ref dice);
        if (age < 0f || age >= full)
            return false;

        var ripe = age / full;
        var round = dice.Direction();
        var offset = round * radius * MathF.Sqrt(dice.Next()) + new Vector3(dice.Around(box.X), dice.Around(box.Y), dice.Around(box.Z));
        var velocity = Velocity(stage, round, dice.Direction()) * speed.Pick(ref dice);
        // The sum of a speed that fades by drag: with drag 2, one second carries as far as 0.43
        // seconds without it. No drag would divide by zero, so there it is the plain age.
        var travel = drag > 0f ? (1f - MathF.Exp(-drag * age)) / drag : age;
        offset += velocity * travel + Vector3.UnitY * (rise * 0.5f * age * age);
        if (swirl != 0f)
            offset = Vector3.Transform(offset, Matrix4x4.CreateRotationY(swirl * MathF.Tau * age));
        if (wander > 0f)
        {
            var phase = dice.Next() * 40f;
            offset += new Vector3(MathF.Sin(age * 1.1f + phase), MathF.Sin(age * 1.7f + phase * 2f) * 0.6f, MathF.Cos(age * 0.9f + phase)) * wander;
        }

        // The origin is that of the moment of birth, so a moving anchor leaves its particles
        // behind.
        var at = Origin(stage, Start + birth) + offset;
        at.Y = MathF.Max(at.Y, stage.Ground + 0.04f);
        var wide = size.Pick(ref dice) * grow.At(ripe);
        light = LightAt(ripe);
        if (twinkle > 0f)
            light *= 1f - twinkle * (0.5f + 0.5f * MathF.Sin(age * 9f + number * 2.4f));

        // With no spin the picture stays upright; from 0.1 turns a second on, the roll can start
        // it at any angle.
        var turn = dice.Next() * MathF.Tau * MathF.Min(1f, MathF.Abs(spin) * 10f) + spin * MathF.Tau * age;
        particle = new Particle(at, velocity * MathF.Exp(-drag * age) + Vector3.UnitY * (rise * age), full - age, full, wide, turn, default);
        return true;
    }

    private Vector3 Velocity(in Stage stage, Vector3 round, Vector3 other)
    {
        var aside = other * spread;
        switch (way)
        {
            case Way.Up: return Vector3.UnitY + aside;
            case Way.Down: return -Vector3.UnitY + aside;
            case Way.In: return -round;
            // The small height keeps a direction that points straight up from becoming a zero
            // vector.
            case Way.Flat: return Vector3.Normalize(round with { Y = 0.02f });
            case Way.Ahead:
                var ahead = stage.Target - stage.Caster;
                return (ahead == Vector3.Zero ? Vector3.UnitX : Vector3.Normalize(ahead)) + aside;
            default: return round;
        }
    }

    /// <summary>A picture drawn out along its flight.</summary>
    private void Streak(EffectBatch batch, Vector3 at, Vector3 velocity, float size, Vector4 light)
    {
        var along = velocity * (stretch * 0.5f);
        var side = Vector3.Cross(along, at - batch.Eye);
        // Flying straight at the eye leaves no side to span the picture, so nothing is drawn.
        if (side.LengthSquared() < 0.000001f)
            return;
        // Half the size is added at each end: speed 4, stretch 0.1 and size 0.2 give a picture 0.6
        // long.
        along += Vector3.Normalize(velocity) * size * 0.5f;
        batch.Picture(Sprite, at, along, Vector3.Normalize(side) * size * 0.5f, light);
    }
}
