using Engine;

namespace ContentBuilder;

/// <summary>How a movement arrives at a key.</summary>
internal enum Arrival
{
    /// <summary>Gently, with a stop.</summary>
    Smooth,

    /// <summary>Ever faster, as a blow lands.</summary>
    Snap,

    /// <summary>Without a stop, on a curve through the keys around it.</summary>
    Flow,
}

internal sealed record PoseKey(float Time, JointPose[] Pose, Arrival Arrival);

/// <summary>A clip as its recipe tells it: poses at certain moments.</summary>
internal sealed record Movement(string Name, bool Loops, PoseKey[] Keys, (float Time, Expression Expression)[] Faces, ClipEvent[] Events)
{
    public float Length => Keys[^1].Time;

    public void Sample(float time, JointPose[] result)
    {
        var next = 1;
        while (next < Keys.Length - 1 && time > Keys[next].Time)
            next++;

        var (from, to) = (Keys[next - 1], Keys[next]);
        var t = Math.Clamp((time - from.Time) / (to.Time - from.Time), 0, 1);
        if (to.Arrival == Arrival.Flow)
        {
            SampleCurve(next, t, result);
            return;
        }

        t = to.Arrival == Arrival.Snap ? t * t * t : t * t * (3 - 2 * t);
        for (var i = 0; i < result.Length; i++)
            result[i] = JointPose.Lerp(from.Pose[i], to.Pose[i], t);
    }

    /// <summary>A quadratic blend of the lines through neighbouring keys: no corner at any key.</summary>
    private void SampleCurve(int next, float t, JointPose[] result)
    {
        var before = Keys[next >= 2 ? next - 2 : Loops ? Keys.Length - 2 : next - 1];
        var (from, to) = (Keys[next - 1], Keys[next]);
        var after = Keys[next + 1 < Keys.Length ? next + 1 : Loops ? 1 : next];
        for (var i = 0; i < result.Length; i++)
        {
            var leaving = JointPose.Lerp(from.Pose[i], to.Pose[i], t);
            var rising = JointPose.Lerp(before.Pose[i], from.Pose[i], 1 + t);
            var falling = JointPose.Lerp(after.Pose[i], to.Pose[i], 2 - t);
            var early = JointPose.Lerp(leaving, rising, 0.5f * (1 - t));
            var late = JointPose.Lerp(leaving, falling, 0.5f * t);
            result[i] = JointPose.Lerp(early, late, t);
        }
    }
}
