using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Up to four bones that move a vertex, and how much each does; the weights add up to 1.</summary>
public readonly record struct BoneWeight(byte Bone0, byte Bone1, byte Bone2, byte Bone3, float Weight0, float Weight1, float Weight2, float Weight3);

/// <summary>
/// Vertices and triangles. Set its parts, then call <see cref="Upload"/>. Vertex programs find the parts at fixed
/// locations: 0 position, 1 colour, 2 normal, 4 and 5 texture coordinates, 6 bones, 7 their weights. A part that a mesh
/// lacks reads as a white colour, and as zero otherwise.
/// </summary>
public sealed class Mesh : Asset
{
    private readonly Vector2[]?[] uvs = new Vector2[2][];
    private Vector3[] vertices = [];
    private Vector3[]? normals;
    private Color32[]? colors;
    private BoneWeight[]? boneWeights;
    private int[] indices = [];
    private CardMemory? memory;
    private Matrix4x4[] bindPoses = [];

    /// <summary>What a dynamic mesh was sent as. Changed places and colours fit in without new memory.</summary>
    private (VertexLayout Layout, byte[] Bytes)? sent;

    /// <summary>For meshes built from their parts.</summary>
    public Mesh()
    {
    }

    /// <summary>For vertices that are packed in a layout of their own.</summary>
    public Mesh(VertexLayout layout, ReadOnlySpan<byte> vertices, ReadOnlySpan<int> indices, Bounds bounds)
    {
        Bounds = bounds;
        IndexCount = indices.Length;
        Own(GraphicsDevice.Current.CreateMesh(layout, vertices, indices, dynamic: false));
    }

    public Bounds Bounds { get; set; }

    /// <summary>Set it before the first upload for a mesh that changes often.</summary>
    public bool Dynamic { get; set; }

    public int VertexCount => vertices.Length;
    public int IndexCount { get; private set; }

    /// <summary>The number by which the device knows it; 0 before the first upload.</summary>
    public int Handle { get; private set; }

    public void SetVertices(ReadOnlySpan<Vector3> v)
    {
        Copy(v, ref vertices!);
        if (v.Length == 0)
            return;

        var bounds = new Bounds(v[0], v[0]);
        foreach (var point in v)
            bounds = bounds.Including(point);
        Bounds = bounds;
    }

    public void SetNormals(ReadOnlySpan<Vector3> v) => normals = v.ToArray();
    public void SetColors(ReadOnlySpan<Color32> v) => Copy(v, ref colors);
    public void SetUv(int channel, ReadOnlySpan<Vector2> v) => uvs[channel] = v.ToArray();
    public void SetIndices(ReadOnlySpan<int> v) => indices = v.ToArray();
    public void SetBoneWeights(ReadOnlySpan<BoneWeight> v) => boneWeights = v.ToArray();
    public void SetBindPoses(ReadOnlySpan<Matrix4x4> v) => bindPoses = v.ToArray();

    public ReadOnlySpan<Vector3> GetVertices() => vertices;
    public ReadOnlySpan<Vector3> GetNormals() => normals;
    public ReadOnlySpan<Color32> GetColors() => colors;
    public ReadOnlySpan<Vector2> GetUv(int channel) => uvs[channel];
    public ReadOnlySpan<int> GetIndices() => indices;
    public ReadOnlySpan<BoneWeight> GetBoneWeights() => boneWeights;
    public ReadOnlySpan<Matrix4x4> GetBindPoses() => bindPoses;

    /// <summary>Sends the parts to the graphics card. Without <paramref name="keepReadable"/> their memory is freed and the getters are empty.</summary>
    public void Upload(bool keepReadable = true)
    {
        CheckLength(normals?.Length, "normals");
        CheckLength(colors?.Length, "colours");
        CheckLength(uvs[0]?.Length, "texture coordinates");
        CheckLength(uvs[1]?.Length, "texture coordinates");
        CheckLength(boneWeights?.Length, "bone weights");
        foreach (var index in indices)
            if ((uint)index >= vertices.Length)
                throw new InvalidOperationException($"the mesh {Name} has {vertices.Length} vertices and a triangle with number {index}");

        var (layout, bytes) = Pack();
        for (var i = 0; i < vertices.Length; i++)
            WriteVertex(bytes.AsSpan(i * layout.Stride), i);

        IndexCount = indices.Length;
        if (Handle != 0 && Dynamic)
            GraphicsDevice.Current.UpdateMesh(Handle, bytes, indices);
        else
        {
            OnDisable();
            Own(GraphicsDevice.Current.CreateMesh(layout, bytes, indices, Dynamic));
        }
        if (!keepReadable)
            (vertices, normals, colors, uvs[0], uvs[1], boneWeights, indices) = ([], null, null, null, null, null, []);
    }

    protected internal override void OnDisable()
    {
        if (Handle != 0)
            memory?.Dispose();
        Handle = 0;
    }

    private static void Copy<T>(ReadOnlySpan<T> from, ref T[]? into)
    {
        if (into?.Length == from.Length)
            from.CopyTo(into);
        else
            into = from.ToArray();
    }

    private (VertexLayout Layout, byte[] Bytes) Pack()
    {
        if (Dynamic && Handle != 0 && sent is { } last && last.Bytes.Length == last.Layout.Stride * vertices.Length && last.Layout.Parts.Length == PartCount)
            return last;

        var layout = MakeLayout();
        var packed = (layout, new byte[layout.Stride * vertices.Length]);
        sent = Dynamic ? packed : null;
        return packed;
    }

    private void Own(int handle) => (Handle, memory) = (handle, new CardMemory(device => device.DestroyMesh(handle)));

    private int PartCount => 1 + (colors != null ? 1 : 0) + (normals != null ? 1 : 0) + (uvs[0] != null ? 1 : 0) + (uvs[1] != null ? 1 : 0) + (boneWeights != null ? 2 : 0);

    private VertexLayout MakeLayout()
    {
        var parts = new List<VertexPart>();
        var stride = 0;
        Add(0, 3, VertexPartType.Float, 12);
        if (colors != null)
            Add(1, 4, VertexPartType.UnsignedByte, 4);
        if (normals != null)
            Add(2, 3, VertexPartType.Float, 12);
        for (var channel = 0; channel < uvs.Length; channel++)
            if (uvs[channel] != null)
                Add(4 + channel, 2, VertexPartType.Float, 8);
        if (boneWeights != null)
        {
            Add(6, 4, VertexPartType.UnsignedByte, 4, normalized: false);
            Add(7, 4, VertexPartType.Float, 16);
        }
        return new VertexLayout(stride, [.. parts]);

        void Add(int location, int count, VertexPartType type, int size, bool normalized = true)
        {
            parts.Add(new VertexPart(location, count, type, normalized && type != VertexPartType.Float, stride));
            stride += size;
        }
    }

    private void WriteVertex(Span<byte> at, int i)
    {
        at = Write(at, vertices[i]);
        if (colors != null)
            at = Write(at, colors[i]);
        if (normals != null)
            at = Write(at, normals[i]);
        foreach (var uv in uvs)
            if (uv != null)
                at = Write(at, uv[i]);
        if (boneWeights == null)
            return;

        var weight = boneWeights[i];
        at = Write(at, new Color32(weight.Bone0, weight.Bone1, weight.Bone2, weight.Bone3));
        Write(at, new Vector4(weight.Weight0, weight.Weight1, weight.Weight2, weight.Weight3));
    }

    private static Span<byte> Write<T>(Span<byte> at, T value) where T : unmanaged
    {
        MemoryMarshal.Write(at, value);
        return at[Marshal.SizeOf<T>()..];
    }

    private void CheckLength(int? length, string what)
    {
        if (length != null && length != vertices.Length)
            throw new InvalidOperationException($"the mesh {Name} has {vertices.Length} vertices and {length} {what}");
    }
}
