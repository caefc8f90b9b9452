/*
 * Samples each movement at even steps, lets the solver place all bones, and turns the result into
 * values relative to the parent bone, from which Bake builds one clip per movement. PlaceBones
 * takes the same path for a single moment but returns whole matrices. Both overwrite the one pose
 * buffer and the solver's arrays, so calls on one instance must not overlap, and results have to
 * be copied out before the next sample.
 */
using System.Numerics;
using Engine;

namespace ContentBuilder;

/// <summary>Turns movements into clips: works out where every bone is, thirty times a second, and keeps what changes.</summary>
internal sealed class MotionBaker
{
    private const float FramesPerSecond = 30;

    /// <summary>Turns and ways below this are not worth a track.</summary>
    private const float Unnoticed = 1e-4f;

    private readonly Skeleton skeleton;
    private readonly float height;
    private readonly PoseSolver solver;
    private readonly JointPose[] pose;

    public MotionBaker(Skeleton skeleton, IReadOnlyList<Limb> limbs, float height)
    {
        this.skeleton = skeleton;
        this.height = height;
        solver = new PoseSolver(skeleton, limbs);
        pose = new JointPose[skeleton.Bones.Count];
    }

    /// <summary>All clips get tracks for the same bones, so that one can fade into another.</summary>
    public AnimationClip[] Bake(IReadOnlyList<Movement> movements)
    {
        var frames = movements.Select(Solve).ToArray();
        var all = frames.SelectMany(poses => poses).ToArray();
        var bones = Enumerable.Range(0, skeleton.Bones.Count).Where(i => all.Any(poses => IsMoved(i, poses[i]))).ToArray();
        // Holds positions within bones, not bone numbers: if bones is 2, 5, 7, an entry of 1 means
        // bone 5. The same goes for sizes.
        var places = Enumerable.Range(0, bones.Length).Where(i => all.Any(poses => Vector3.Distance(poses[bones[i]].Place, RestOf(bones[i])) > Unnoticed * height)).ToArray();
        var sizes = Enumerable.Range(0, bones.Length).Where(i => all.Any(poses => Math.Abs(poses[bones[i]].Size - 1) > Unnoticed)).ToArray();
        var names = Array.ConvertAll(bones, i => skeleton.Bones[i].Name);
        return [.. movements.Zip(frames, (movement, poses) => new AnimationClip(movement.Length, movement.Loops, movement.Events,
            new BoneTracks(names, places, sizes, [.. poses.SelectMany(frame => bones.Select(i => frame[i]))]), [.. FaceTrack(movement)]))];
    }

    /// <summary>For each bone, the way from its place at rest to its place in one moment of a movement.</summary>
    public Matrix4x4[] PlaceBones(Movement movement, float time)
    {
        movement.Sample(time, pose);
        solver.Solve(pose, height);
        // The factors act from left to right: bring the resting joint to the origin, swell, turn,
        // then carry it to its solved place.
        return [.. skeleton.Bones.Select((bone, i) =>
            Matrix4x4.CreateTranslation(-World.Of(bone.Joint)) * Matrix4x4.CreateScale(1 + pose[i].Swell)
            * Matrix4x4.CreateFromQuaternion(World.Of(solver.Turns[i])) * Matrix4x4.CreateTranslation(World.Of(solver.Joints[i])))];
    }

    /// <summary>Where a bone sits at rest, seen from the one above, in the coordinates of the game.</summary>
    public Vector3 RestOf(int bone) => World.Of(skeleton.Bones[bone].Joint - (skeleton.Bones[bone].Parent is >= 0 and var parent ? skeleton.Bones[parent].Joint : Vector3.Zero));

    /// <summary>
    /// W is the cosine of half the turn; its sign is ignored because q and -q are the same turn.
    /// </summary>
    private bool IsMoved(int bone, BonePose now) =>
        Math.Abs(now.Turn.W) < 1 - Unnoticed * Unnoticed || Vector3.Distance(now.Place, RestOf(bone)) > Unnoticed * height || Math.Abs(now.Size - 1) > Unnoticed;

    /// <summary>
    /// Both ends are sampled, so 0.5 seconds give 15 steps and 16 frames. Rounding changes the
    /// step, not the end: 0.51 seconds also give 15 steps, of 0.034 seconds each.
    /// </summary>
    private BonePose[][] Solve(Movement movement)
    {
        var steps = Math.Max((int)MathF.Round(movement.Length * FramesPerSecond), 1);
        var frames = new BonePose[steps + 1][];
        for (var i = 0; i <= steps; i++)
        {
            movement.Sample(movement.Length * i / steps, pose);
            solver.Solve(pose, height);
            frames[i] = [.. Enumerable.Range(0, pose.Length).Select(SeenFromAbove)];
            // Keeps the sign of each turn next to that of the frame before, already corrected
            // itself, so that blending neighbouring frames takes the short way round.
            for (var bone = 0; i > 0 && bone < pose.Length; bone++)
                if (Quaternion.Dot(frames[i][bone].Turn, frames[i - 1][bone].Turn) < 0)
                    frames[i][bone].Turn = -frames[i][bone].Turn;
        }
        return frames;
    }

    private BonePose SeenFromAbove(int bone)
    {
        var (turn, place, size) = (solver.Turns[bone], solver.Joints[bone], 1 + pose[bone].Swell);
        if (skeleton.Bones[bone].Parent is >= 0 and var parent)
        {
            var back = Quaternion.Conjugate(solver.Turns[parent]);
            // The solver ignores swelling, so a parent's is divided out of its child's place and
            // size. With a parent at 1.1 and a child that does not swell, the child gets 1 / 1.1,
            // and both multiplied give 1 again.
            var above = 1 + pose[parent].Swell;
            (turn, place, size) = (back * turn, Vector3.Transform(place - solver.Joints[parent], back) / above, size / above);
        }
        return new BonePose { Turn = World.Of(turn), Place = World.Of(place), Size = size };
    }

    private static IEnumerable<PropertyTrack> FaceTrack(Movement movement)
    {
        if (movement.Faces.Length > 0)
            yield return new PropertyTrack("", "FigureFace.Expression", [.. movement.Faces.Select(face => face.Time)], [.. movement.Faces.Select(face => new Vector4((int)face.Expression, 0, 0, 0))]);
    }
}
