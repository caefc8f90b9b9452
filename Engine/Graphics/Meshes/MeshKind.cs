/*
 * Stores a mesh as bytes and builds it again. Write puts down the stride, five bytes for each
 * vertex part, then vertices, indices, bounds and joints as counted blocks. The stream has no
 * markers, so Read must take everything in exactly that order.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Meshes in bundles: packed vertices with their layout, triangles, and where the bones sit at rest.</summary>
public sealed class MeshKind() : AssetKind(KindName, typeof(Mesh))
{
    public const string KindName = "Mesh";

    /// <param name="joints">The places of the bones for which the mesh was made; none for meshes that do not bend.</param>
    public static void Write(BinaryWriter to, VertexLayout layout, ReadOnlySpan<byte> vertices, ReadOnlySpan<int> indices, Bounds bounds, ReadOnlySpan<Vector3> joints = default)
    {
        to.Write((byte)layout.Stride);
        to.Write((byte)layout.Parts.Length);
        foreach (var part in layout.Parts)
            to.Write([(byte)part.Location, (byte)part.Count, (byte)part.Type, part.Normalized ? (byte)1 : (byte)0, (byte)part.Offset]);
        WriteAll(to, vertices);
        WriteAll(to, indices);
        WriteAll(to, [bounds]);
        WriteAll(to, joints);
    }

    public override Asset Read(AssetReader reader, object? prepared)
    {
        var stride = reader.ReadByte();
        var parts = new VertexPart[reader.ReadByte()];
        for (var i = 0; i < parts.Length; i++)
            parts[i] = new VertexPart(reader.ReadByte(), reader.ReadByte(), (VertexPartType)reader.ReadByte(), reader.ReadBoolean(), reader.ReadByte());
        // Arguments are evaluated from left to right, which keeps these reads in step with the
        // stream. The bounds are a block of one.
        var mesh = new Mesh(new VertexLayout(stride, parts), ReadAll<byte>(reader), ReadAll<int>(reader), ReadAll<Bounds>(reader)[0]) { Name = reader.Name };
        // Joints are stored as bare positions, so a bind pose only shifts: a joint at (0, 2, 0)
        // gives a translation by (0, -2, 0).
        mesh.SetBindPoses(Array.ConvertAll(ReadAll<Vector3>(reader), joint => Matrix4x4.CreateTranslation(-joint)));
        return mesh;
    }

    private static void WriteAll<T>(BinaryWriter to, ReadOnlySpan<T> values) where T : unmanaged
    {
        // Counts elements, not bytes; an empty span leaves just a zero.
        to.Write(values.Length);
        to.Write(MemoryMarshal.AsBytes(values));
    }

    private static T[] ReadAll<T>(BinaryReader from) where T : unmanaged
    {
        var values = new T[from.ReadInt32()];
        from.BaseStream.ReadExactly(MemoryMarshal.AsBytes(values.AsSpan()));
        return values;
    }
}
