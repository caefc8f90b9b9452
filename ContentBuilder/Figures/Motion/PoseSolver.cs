/*
 * Walks the skeleton once per pose and fills Joints and Turns. Ordinary bones follow their parent
 * and add their own turn, while the upper bone of a limb sets off Bend, which finds a goal for the
 * end and aims both limb bones at it. The end then gets a turn of its own. Each step reads results
 * of earlier ones, so parents must come before their children in the skeleton, and a right limb
 * before the left one that grips with it.
 */
using System.Numerics;
using Engine;

namespace ContentBuilder;

/// <summary>Works out where all bones are in a pose: turns the body and bends arms and legs to their goals.</summary>
internal sealed class PoseSolver
{
    private readonly Skeleton skeleton;
    /// <summary>
    /// This and the next three arrays are indexed by bone number and hold null where a bone has no
    /// such part.
    /// </summary>
    private readonly Limb?[] limbOfUpper;
    private readonly Limb?[] limbOfLower;
    private readonly Limb?[] limbOfEnd;
    private readonly Limb?[] partnerOfEnd;

    public PoseSolver(Skeleton skeleton, IReadOnlyList<Limb> limbs)
    {
        this.skeleton = skeleton;
        var count = skeleton.Bones.Count;
        limbOfUpper = new Limb?[count];
        limbOfLower = new Limb?[count];
        limbOfEnd = new Limb?[count];
        partnerOfEnd = new Limb?[count];
        foreach (var limb in limbs)
        {
            limbOfUpper[limb.Upper] = limb;
            limbOfLower[limb.Lower] = limb;
            limbOfEnd[limb.End] = limb;
        }

        // Needs a loop of its own: partners are looked up in limbOfEnd, which must be complete
        // first.
        foreach (var limb in limbs)
            partnerOfEnd[limb.End] = RightPartner(limb);

        Joints = new Vector3[count];
        Turns = new Quaternion[count];
    }

    public Vector3[] Joints { get; }

    /// <summary>
    /// How far each bone is turned from its sculpted attitude, parents included. Overwritten by
    /// each Solve, like Joints.
    /// </summary>
    public Quaternion[] Turns { get; }

    public void Solve(JointPose[] pose, float height)
    {
        for (var i = 0; i < Joints.Length; i++)
        {
            var bone = skeleton.Bones[i];
            if (bone.Parent < 0)
            {
                Joints[i] = bone.Joint + pose[i].Move * height;
                Turns[i] = Rotations.Euler(pose[i].Turn);
                continue;
            }

            var above = Turns[bone.Parent];
            Joints[i] = Joints[bone.Parent] + Vector3.Transform(bone.Joint - skeleton.Bones[bone.Parent].Joint, above);
            // Bend also sets the turn of the lower bone, which therefore has no case below and
            // only gets its joint above. Move and Turn given for either of the two bones have no
            // effect.
            if (limbOfUpper[i] is { } limb)
            {
                Bend(limb, pose, height);
            }
            else if (limbOfEnd[i] is { } ended)
            {
                Turns[i] = EndTurn(ended, pose);
            }
            else if (limbOfLower[i] is null)
            {
                Joints[i] += Vector3.Transform(pose[i].Move * height, above);
                // Going into the bone's facing and back makes the pose turn around the bone's own
                // axes; with no turn the two cancel out and the bone just follows its parent.
                Turns[i] = above * bone.Facing * Rotations.Euler(pose[i].Turn) * Quaternion.Conjugate(bone.Facing);
            }
        }
    }

    private void Bend(Limb limb, JointPose[] pose, float height)
    {
        var (upper, lower) = (skeleton.Bones[limb.Upper], skeleton.Bones[limb.Lower]);
        var shoulder = Joints[limb.Upper];
        var body = Turns[upper.Parent];
        var way = Goal(limb, pose, height) - shoulder;

        var (a, b) = (upper.Tip.Length(), lower.Tip.Length());
        // Stops short of fully stretched or folded, so that the joint keeps a side to bend to. A
        // goal out of reach is only approached: two bones of 0.5 span at most 0.995.
        var distance = Math.Clamp(way.Length(), Math.Abs(a - b) * 1.05f + 0.001f, (a + b) * 0.995f);
        var ahead = way / Math.Max(way.Length(), 1e-5f);

        // The joint lies on the side to which the limb bends, as far out as the lengths allow.
        var bends = Vector3.Transform(limb.Bends, body);
        var outward = Vector3.Normalize(bends - ahead * Vector3.Dot(bends, ahead));
        // The law of cosines gives the foot of the joint on the line to the goal. For bones of 0.5
        // and a distance of 0.6, along is 0.3 and aside 0.4.
        var along = (a * a - b * b + distance * distance) / (2 * distance);
        var aside = MathF.Sqrt(Math.Max(a * a - along * along, 0));
        var joint = shoulder + ahead * along + outward * aside;
        var end = shoulder + ahead * distance;

        Turns[limb.Upper] = Aim(body, upper.Tip, joint - shoulder);
        Turns[limb.Lower] = Aim(Turns[limb.Upper], lower.Tip, end - joint);
    }

    private Vector3 Goal(Limb limb, JointPose[] pose, float height)
    {
        var end = pose[limb.End];
        // Measured from the resting place, not the hip, so the body can sink or sway without
        // dragging the foot.
        if (limb.Planted)
            return skeleton.Bones[limb.End].Joint + end.Move * limb.Length;

        var goal = Joints[limb.Upper] + (end.Reach + end.Move) * limb.Length;
        if (end.Grip > 0 && partnerOfEnd[limb.End] is { } other)
        {
            // A point on the y axis of the other hand, whose joint and turn must already be solved
            // for this pose. A grip of 0.5 goes halfway there.
            var held = Joints[other.End] + Vector3.Transform(Vector3.UnitY * end.GripAt * height, Turns[other.End]);
            goal = Vector3.Lerp(goal, held, end.Grip);
        }

        return goal;
    }

    private Quaternion EndTurn(Limb limb, JointPose[] pose)
    {
        var end = pose[limb.End];
        var turn = Rotations.Euler(end.Turn);
        // The second turn is carried along by the forearm; at a limp of 0 the hand ignores the
        // arm.
        turn = Quaternion.Slerp(turn, Turns[limb.Lower] * turn, end.Limp);
        return end.Grip > 0 && partnerOfEnd[limb.End] is { } other ? Quaternion.Slerp(turn, Turns[other.End], end.Grip) : turn;
    }

    /// <summary>The left hand may grip what the right one holds; right limbs are solved first.</summary>
    private Limb? RightPartner(Limb limb)
    {
        var name = skeleton.Bones[limb.End].Name;
        // Swaps the last letter, so 'hand.l' looks for 'hand.r'. Right limbs get null and so never
        // grip.
        return name.EndsWith(".l", StringComparison.Ordinal) && skeleton.TryFind(name[..^1] + "r", out var other) ? limbOfEnd[other] : null;
    }

    private static Quaternion Aim(Quaternion parent, Vector3 rest, Vector3 target)
    {
        var from = Vector3.Normalize(Vector3.Transform(rest, parent));
        var to = Vector3.Normalize(target);
        var axis = Vector3.Cross(from, to);
        // The cross product with 1 plus the cosine is, once normalized, the shortest turn between
        // the two: from x to y it is 90 degrees around z. For opposite directions all four parts
        // approach zero and no axis is left, so the parent's turn is kept.
        var arc = new Quaternion(axis, 1 + Vector3.Dot(from, to));
        return arc.LengthSquared() < 1e-6f ? parent : Quaternion.Normalize(arc) * parent;
    }
}
