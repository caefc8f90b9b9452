using System.Numerics;
using VornEngine;

namespace Engine;

/// <summary>
/// Lets capes, hair and tails trail behind a figure, and keeps wings and tentacles moving. It adds to what the figure's
/// clips do and follows the speed of its animator.
/// </summary>
public sealed class LooseBones : Component
{
    private const float LongestStep = 1 / 120f;
    private const float Stiffness = 260;
    private const float Drag = 11;

    /// <summary>Pull on a leaning figure's loose parts, for each unit of their length.</summary>
    private const float Weight = 40;

    /// <summary>A bone that is this many lengths away from its place was carried off at once, so it does not swing back.</summary>
    private const float Teleport = 6;

    private static readonly LiveList<LooseBones> Swinging = new();

    [Authored] private readonly List<LooseBone> bones = [];

    private Animator? animator;
    private float clock;

    static LooseBones() => StaticState.OnRestart(Swinging.Clear);

    internal static void StepAll() => Swinging.ForEach(static loose => loose.Step(Time.Delta));

    protected internal override void OnEnable()
    {
        animator = Object.Get<Animator>();
        foreach (var bone in bones)
            bone.IsStarted = false;
        Swinging.Add(this);
    }

    protected internal override void OnDisable() => Swinging.Remove(this);

    private void Step(float seconds)
    {
        seconds *= animator?.Pace ?? 1;
        clock += seconds;
        foreach (var bone in bones)
        {
            TakeBase(bone);
            var wave = MathF.Sin((clock / bone.Period + bone.Phase) * MathF.Tau);
            var place = bone.Place + bone.Drift * wave;
            var turn = bone.Turn * TurnBy(bone.Sway * wave + Vector3.UnitY * (bone.Spin * clock % 360));
            if (bone.Looseness > 0 && bone.Bone.Parent is { } parent)
                turn = Swing(bone, parent, place, turn, seconds);

            (bone.ShownTurn, bone.ShownPlace, bone.IsStarted) = (turn, place, true);
            bone.Bone.LocalRotation = turn;
            if (bone.Drift != Vector3.Zero)
                bone.Bone.LocalPosition = place;
        }
    }

    /// <summary>What the bone shows now is either a new pose from a clip or the work of the last step.</summary>
    private static void TakeBase(LooseBone bone)
    {
        if (!bone.IsStarted || bone.Bone.LocalRotation != bone.ShownTurn)
            bone.Turn = bone.Bone.LocalRotation;
        if (!bone.IsStarted || bone.Drift != Vector3.Zero && bone.Bone.LocalPosition != bone.ShownPlace || bone.Drift == Vector3.Zero)
            bone.Place = bone.Bone.LocalPosition;
    }

    /// <summary>The tip of the bone is a weight on a spring that pulls it to where it would be if it were stiff.</summary>
    private static Quaternion Swing(LooseBone bone, Transform parent, Vector3 place, Quaternion turn, float seconds)
    {
        var above = parent.Rotation;
        var joint = parent.TransformPoint(place);
        var goal = parent.TransformPoint(place + Vector3.Transform(bone.Tip, turn));
        var length = Vector3.Distance(joint, goal);
        if (!bone.IsStarted || Vector3.DistanceSquared(goal, bone.TipNow) > length * length * Teleport * Teleport)
            (bone.TipNow, bone.Speed) = (goal, Vector3.Zero);

        // At rest the bone already hangs as it should; weight only shows when the body leans.
        var weight = (Vector3.Transform(Vector3.UnitY, above) - Vector3.UnitY) * length * Weight;
        for (var left = seconds; left > 0; left -= LongestStep)
        {
            var step = Math.Min(left, LongestStep);
            var force = (goal - bone.TipNow) * (Stiffness / bone.Looseness) - bone.Speed * (Drag / MathF.Sqrt(bone.Looseness)) + weight;
            bone.Speed += force * step;
            bone.TipNow += bone.Speed * step;
        }

        var way = Vector3.Transform(bone.TipNow - joint, Quaternion.Conjugate(above));
        return Arc(Vector3.Transform(bone.Tip, turn), way) * turn;
    }

    private static Quaternion TurnBy(Vector3 degrees)
    {
        var angle = degrees.Length();
        return angle < 1e-4f ? Quaternion.Identity : Quaternion.CreateFromAxisAngle(degrees / angle, float.DegreesToRadians(angle));
    }

    /// <summary>The shortest turn from one direction to another.</summary>
    private static Quaternion Arc(Vector3 from, Vector3 to)
    {
        (from, to) = (Vector.Normalized(from), Vector.Normalized(to));
        var arc = new Quaternion(Vector3.Cross(from, to), 1 + Vector3.Dot(from, to));
        return arc.LengthSquared() < 1e-6f ? Quaternion.Identity : Quaternion.Normalize(arc);
    }
}
