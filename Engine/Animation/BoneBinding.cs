using System.Numerics;

namespace Engine;

/// <summary>The bones of one object that clips move, and the poses between which it fades.</summary>
internal sealed class BoneBinding
{
    private readonly string[] names;
    private readonly Transform?[] bones;
    private readonly BonePose[] shown;
    private readonly BonePose[] left;

    public BoneBinding(Transform root, BoneTracks tracks)
    {
        names = tracks.Bones;
        bones = [.. names.Select(name => FindBelow(root, name))];
        shown = new BonePose[names.Length];
        left = new BonePose[names.Length];
    }

    public bool Fits(BoneTracks tracks) => tracks.Bones == names || tracks.Bones.AsSpan().SequenceEqual(names);

    /// <summary>Remembers the present pose, so that the next movement can begin in it.</summary>
    public void Keep() => shown.CopyTo(left, 0);

    /// <param name="old">How much of the remembered pose is left, 0 to 1.</param>
    public void Apply(BoneTracks tracks, float time, float old)
    {
        tracks.Sample(time, shown);
        for (var i = 0; i < shown.Length && old > 0; i++)
            shown[i] = BonePose.Lerp(shown[i], left[i], old);

        for (var i = 0; i < bones.Length; i++)
            if (bones[i] is { } bone)
                bone.LocalRotation = shown[i].Turn;
        foreach (var i in tracks.Moving)
            if (bones[i] is { } bone)
                bone.LocalPosition = shown[i].Place;
        foreach (var i in tracks.Swelling)
            if (bones[i] is { } bone)
                bone.LocalScale = new Vector3(shown[i].Size);
    }

    private static Transform? FindBelow(Transform above, string name)
    {
        for (var i = 0; i < above.ChildCount; i++)
        {
            var child = above.Child(i);
            var found = child.Name == name ? child : FindBelow(child, name);
            if (found != null)
                return found;
        }
        return null;
    }
}
