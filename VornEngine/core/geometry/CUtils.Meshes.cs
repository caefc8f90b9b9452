/*
 * Merges several skinned meshes into one that moves with a single skeleton. GetCombinedMesh first
 * lets BindMesh swap the bones of the added renderers for those of the destination, then strings
 * together vertices, weights, indices and bones. Every list is built in the same order of
 * renderers, the destination first, because weights and indices refer to the others by position.
 */
using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>Joins clothes and armour with the figure that wears them.</summary>
public static partial class CUtils
{
    private delegate ReadOnlySpan<T> PartOfMesh<T>(Mesh mesh);

    /// <summary>Lets a mesh follow the bones of another figure, which it finds by their names.</summary>
    public static void BindMesh(Transform pTarget, SkinnedRenderer pRendererToBind)
    {
        // Weights name bones by their place in this array, so each bone is replaced where it
        // stands. One that is not found keeps its place with the old transform, and the count
        // stays the same.
        pRendererToBind.Bones = [.. pRendererToBind.Bones.Select(FindBone)];
        if (pRendererToBind.RootBone is { } root)
            pRendererToBind.RootBone = FindTransform(pTarget, root.Name);

        Transform FindBone(Transform bone)
        {
            if (FindTransform(pTarget, bone.Name) is { } found)
                return found;

            EngineLog.Write(LogType.Error, "Nepodařilo se najít kost " + bone.Name);
            return bone;
        }
    }

    /// <summary>Makes one mesh of several, which the destination then shows. The others stay as they are.</summary>
    public static void GetCombinedMesh(Transform pDestinationRootBone, SkinnedRenderer pDestinationMesh, SkinnedRenderer[] meshesToAdd)
    {
        SkinnedRenderer[] all = [pDestinationMesh, .. meshesToAdd];
        // Checked before anything is bound, so a refusal leaves all renderers untouched.
        if (Array.Find(all, renderer => renderer.Mesh!.VertexCount == 0) is { } packed)
        {
            EngineLog.Write(LogType.Error, $"the mesh {packed.Mesh!.Name} is packed and cannot be joined with others");
            return;
        }

        // Must come before the bones are collected below, or the added parts would follow their
        // old skeletons. It changes Bones and RootBone of the added renderers lastingly; their
        // meshes are only read.
        foreach (var renderer in meshesToAdd)
            BindMesh(pDestinationRootBone, renderer);

        var combined = new Mesh();
        combined.SetVertices(Join(all, mesh => mesh.GetVertices(), (vertex, renderer) => Vector3.Transform(vertex, SizeOf(renderer)), default));
        combined.SetNormals(Join(all, mesh => mesh.GetNormals(), (normal, _) => normal, default));
        // Meshes without colours are filled with white; the other parts are filled with default
        // values.
        combined.SetColors(Join(all, mesh => mesh.GetColors(), (color, _) => color, Color.White));
        combined.SetUv(0, Join(all, mesh => mesh.GetUv(0), (uv, _) => uv, default));

        var bones = new List<Transform>();
        var bindPoses = new List<Matrix4x4>();
        var weights = new List<BoneWeight>();
        var indices = new List<int>();
        var firstVertex = 0;
        foreach (var renderer in all)
        {
            var mesh = renderer.Mesh!;
            // The offset is the number of bones gathered so far, so this has to run before
            // AddRange. If the first mesh has 30 bones and 500 vertices, bone 2 of the second
            // becomes 32 and its vertex index 0 becomes 500.
            foreach (var weight in mesh.GetBoneWeights())
                weights.Add(Shifted(weight, bones.Count));
            foreach (var index in mesh.GetIndices())
                indices.Add(index + firstVertex);
            firstVertex += mesh.VertexCount;
            bones.AddRange(renderer.Bones);
            bindPoses.AddRange(mesh.GetBindPoses());
        }

        combined.SetBoneWeights([.. weights]);
        combined.SetIndices([.. indices]);
        combined.SetBindPoses([.. bindPoses]);
        combined.Upload();
        // Bones and mesh change together, since the new weights fit only the new, longer list.
        pDestinationMesh.Bones = [.. bones];
        pDestinationMesh.Mesh = combined;
    }

    /// <summary>The places of the figures do not matter, only how large they are.</summary>
    private static Matrix4x4 SizeOf(SkinnedRenderer renderer) => Matrix4x4.CreateScale(renderer.Transform.LossyScale);

    /// <summary>One part of all meshes, one after the other. Those that lack it get <paramref name="missing"/>.</summary>
    private static T[] Join<T>(SkinnedRenderer[] renderers, PartOfMesh<T> partOf, Func<T, SkinnedRenderer, T> convert, T missing)
    {
        var joined = new List<T>();
        foreach (var renderer in renderers)
        {
            var part = partOf(renderer.Mesh!);
            // Counts vertices and not entries of the part, so every joined array gets the same
            // length: a mesh of 3 vertices without colours adds 3 fillers.
            for (var i = 0; i < renderer.Mesh!.VertexCount; i++)
                joined.Add(part.Length > 0 ? convert(part[i], renderer) : missing);
        }
        return [.. joined];
    }

    /// <summary>
    /// Bone numbers end at 255. With 250 bones before it, bone 10 would be 260, and checked throws
    /// an OverflowException instead of wrapping round to bone 4. Slots without weight are shifted
    /// too and count towards this limit. The destination still has its old mesh then.
    /// </summary>
    private static BoneWeight Shifted(BoneWeight weight, int by) => weight with
    {
        Bone0 = checked((byte)(weight.Bone0 + by)),
        Bone1 = checked((byte)(weight.Bone1 + by)),
        Bone2 = checked((byte)(weight.Bone2 + by)),
        Bone3 = checked((byte)(weight.Bone3 + by)),
    };
}
