using System.Globalization;
using System.Numerics;
using Engine;

namespace ContentBuilder;

/// <summary>
/// Builds a skeleton from the nested bones of a body file, stretched by the build of the figure. A bone and
/// all below it can come as a mirrored pair (pair="true") or as a ring around Y (copies="8", arc="180").
/// </summary>
internal sealed class SkeletonReader(BodyBuild build)
{
    /// <summary>Bones further out move a little later, so that a tentacle waves instead of swinging.</summary>
    private const float PhasePerGeneration = -0.14f;

    private float size;
    private string owner = "";

    public Skeleton Skeleton { get; } = new();

    /// <summary>Tells the bones of a pair or ring apart.</summary>
    private readonly record struct Copy(string Suffix, bool Mirrored, float Spin, float Phase)
    {
        public static Copy Single => new("", false, 0, 0);

        public Quaternion Facing => Quaternion.CreateFromAxisAngle(Vector3.UnitY, Spin);

        public Vector3 Apply(Vector3 v) => Mirror.If(Mirrored, Vector3.Transform(v, Facing));
    }

    /// <summary>Right first: the left hand may grip what the right one holds.</summary>
    private static Copy[] Pair => [new Copy(".r", true, 0, 0), new Copy(".l", false, 0, 0)];

    /// <summary>Adds the bones of a body, or those that a part brings along (a cape, a ponytail). A pair can hang on a pair, such as sleeves on arms.</summary>
    /// <param name="scale">Size of the part compared with how it is described.</param>
    public void Add(ContentElement part, float scale)
    {
        (size, owner) = (build.Height * scale, part.Text("name"));
        foreach (var bone in part.All("bone"))
        {
            var parents = bone.Has("in") ? Skeleton.FindAll(bone.Text("in")) : [-1];
            if (parents.Count == 0)
                bone.Fault($"hangs on '{bone.Text("in")}', which the body does not have");
            else if (parents.Count == Pair.Length && bone.Flag("pair"))
                Array.ForEach(Pair, side => Read(bone, parents[Array.IndexOf(Pair, side)], side));
            else
                Read(bone, parents[0], Copy.Single);
        }
    }

    private void Read(ContentElement element, int parent, Copy copy)
    {
        IEnumerable<Copy> copies = copy.Suffix != "" ? [copy]
            : element.Flag("pair") ? Pair
            : element.Has("copies") ? Ring(element.Whole("copies", 1), element.Number("arc", 360))
            : [copy];
        foreach (var each in copies)
        {
            var index = Skeleton.Add(Create(element, parent, each), element.Text("name"));
            foreach (var child in element.All("bone"))
                Read(child, index, each with { Phase = each.Phase + PhasePerGeneration });
        }
    }

    private static IEnumerable<Copy> Ring(int count, float arc)
    {
        for (var i = 0; i < count; i++)
        {
            var degrees = arc < 360 ? arc * (i / (count - 1f) - 0.5f) : arc * (i + 0.5f) / count;
            yield return new Copy(string.Create(CultureInfo.InvariantCulture, $".{i + 1}"), false, float.DegreesToRadians(degrees), i * 0.37f);
        }
    }

    private Bone Create(ContentElement element, int parent, Copy copy)
    {
        var group = element.Text("grows", "");
        var length = build.Length(group) * size;
        var girth = build.Girth(group) * size;

        var tip = element.Vector3("tip", Vector3.Zero) * length;
        var joint = copy.Apply(element.Vector3("at", Vector3.Zero) * length);
        if (parent >= 0)
        {
            var above = Skeleton.Bones[parent];
            joint = above.Joint + (element.Has("at") ? joint : above.Tip);
        }

        var frame = tip == Vector3.Zero ? Block(element, girth) : Limb(element, tip, girth);
        frame = frame with
        {
            Origin = Mirror.If(copy.Mirrored, joint) + Vector3.Transform(frame.Origin, copy.Facing),
            Turn = copy.Facing * frame.Turn,
            Mirrored = copy.Mirrored,
        };
        return new Bone(element.Text("name") + copy.Suffix, parent, owner, joint, copy.Apply(tip), frame, element.Number("loose", 0), copy.Facing, ReadDrift(element, copy));
    }

    private static Drift ReadDrift(ContentElement element, Copy copy)
    {
        var turn = element.Vector3("sways", Vector3.Zero);
        return new Drift(copy.Mirrored ? turn * new Vector3(1, -1, -1) : turn, copy.Apply(element.Vector3("drifts", Vector3.Zero)),
            element.Number("period", 2.4f), element.Number("phase", copy.Phase), element.Number("spins", 0));
    }

    private static BoneFrame Block(ContentElement element, float girth)
    {
        var size = element.Numbers("size", 1);
        return new BoneFrame(element.Vector3("center", Vector3.Zero) * girth, Quaternion.Identity, Sizes.Of(size) * girth);
    }

    /// <summary>Y runs from the joint to the tip, Z points forward (or up, on a bone that runs forward).</summary>
    private static BoneFrame Limb(ContentElement element, Vector3 tip, float girth)
    {
        var radius = element.Number("size", 1) * girth;
        var y = Vector3.Normalize(tip);
        var guide = Math.Abs(y.Z) > 0.8f ? Vector3.UnitY : Vector3.UnitZ;
        var x = Vector3.Normalize(Vector3.Cross(y, guide));
        var z = Vector3.Cross(x, y);
        var turn = Quaternion.CreateFromRotationMatrix(new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
        return new BoneFrame(Vector3.Zero, turn, new Vector3(radius, tip.Length(), radius));
    }
}
