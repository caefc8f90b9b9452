/*
 * Keeps the vertex and index buffers of meshes under the number of their vertex array, and draws
 * them. Create and Update bind a mesh and then fill its buffers, while Draw binds it and reads the
 * index count of the last fill. The field boundMesh mirrors what the driver has bound, so that
 * binding the same mesh twice costs no call. Code that binds a vertex array past this class must
 * call Reset, or the next Bind may be left out.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The meshes on the graphics card. Their indices have two bytes or four.</summary>
internal sealed unsafe class GlMeshes
{
    private readonly Dictionary<int, MeshInfo> meshes = [];
    /// <summary>
    /// 0 stands for no known mesh. The driver never hands out 0 for a vertex array, so the next
    /// Bind then always reaches it.
    /// </summary>
    private int boundMesh;

    public int Create<TIndex>(VertexLayout layout, ReadOnlySpan<byte> vertices, ReadOnlySpan<TIndex> indices, bool dynamic) where TIndex : unmanaged
    {
        uint array, vertexBuffer, indexBuffer;
        Gl.GenVertexArrays(1, &array);
        Gl.GenBuffers(1, &vertexBuffer);
        Gl.GenBuffers(1, &indexBuffer);
        var info = new MeshInfo { Vertices = vertexBuffer, Indices = indexBuffer, IndexSize = sizeof(TIndex), IsDynamic = dynamic };
        meshes.Add((int)array, info);
        // The order counts. The vertex array records the index buffer that Fill binds, so it must
        // be bound first. The attribute pointers below take the vertex buffer that Fill leaves
        // bound, so they must come last.
        Bind((int)array);
        Fill(info, vertices, indices);
        foreach (var part in layout.Parts)
        {
            Gl.VertexAttributePointer((uint)part.Location, part.Count, TypeOf(part), (byte)(part.Normalized ? 1 : 0), layout.Stride, part.Offset);
            Gl.EnableVertexAttribute((uint)part.Location);
        }
        return (int)array;
    }

    public void Update<TIndex>(int mesh, ReadOnlySpan<byte> vertices, ReadOnlySpan<TIndex> indices) where TIndex : unmanaged
    {
        var info = meshes[mesh];
        // Draw derives both the index type and the byte offset from IndexSize, so indices of
        // another width would be misread.
        if (!info.IsDynamic || info.IndexSize != sizeof(TIndex))
            throw new InvalidOperationException("this mesh was not made to be changed, or its indices had another width");

        Bind(mesh);
        Fill(info, vertices, indices);
    }

    public void Destroy(int mesh)
    {
        if (!meshes.Remove(mesh, out var info))
            throw new InvalidOperationException($"no mesh has the handle {mesh}: it was destroyed before");

        // The driver may give the number of a deleted array to a new one, which would then pass
        // for bound already.
        if (boundMesh == mesh)
            boundMesh = 0;
        uint array = (uint)mesh, vertices = info.Vertices, indices = info.Indices;
        Gl.DeleteVertexArrays(1, &array);
        Gl.DeleteBuffers(1, &vertices);
        Gl.DeleteBuffers(1, &indices);
    }

    /// <summary>A negative count draws all from the first index on.</summary>
    public void Draw(int mesh, int firstIndex, int indexCount)
    {
        var info = meshes[mesh];
        Bind(mesh);
        // With 36 indices of two bytes, a firstIndex of 6 and a count of -1, this draws 30 indices
        // from byte offset 12.
        var count = indexCount < 0 ? info.IndexCount - firstIndex : indexCount;
        Gl.DrawElements(Gl.Triangles, count, info.IndexSize == sizeof(int) ? Gl.UnsignedInt : Gl.UnsignedShort, firstIndex * info.IndexSize);
    }

    /// <summary>Forgets which mesh is bound.</summary>
    public void Reset() => boundMesh = 0;

    /// <summary>
    /// A part type without a case of its own is read as unsigned shorts, so a new type needs its
    /// own line here.
    /// </summary>
    private static int TypeOf(VertexPart part) => part.Type switch
    {
        VertexPartType.Float => Gl.Float,
        VertexPartType.UnsignedByte => Gl.UnsignedByte,
        VertexPartType.SignedByte => Gl.SignedByte,
        _ => Gl.UnsignedShort,
    };

    /// <summary>Expects the mesh to be bound. Buffers only grow, so a steady frame asks for no new memory.</summary>
    private static void Fill<TIndex>(MeshInfo info, ReadOnlySpan<byte> vertices, ReadOnlySpan<TIndex> indices) where TIndex : unmanaged
    {
        info.IndexCount = indices.Length;
        Gl.BindBuffer(Gl.ArrayBuffer, info.Vertices);
        info.VertexRoom = Fill(Gl.ArrayBuffer, vertices, info.VertexRoom, info.IsDynamic);
        Gl.BindBuffer(Gl.ElementArrayBuffer, info.Indices);
        info.IndexRoom = Fill(Gl.ElementArrayBuffer, MemoryMarshal.AsBytes(indices), info.IndexRoom, info.IsDynamic);
    }

    /// <returns>How many bytes the buffer has room for now.</returns>
    private static int Fill(int buffer, ReadOnlySpan<byte> data, int room, bool dynamic)
    {
        fixed (byte* from = data)
        {
            if (!dynamic)
            {
                // Update refuses such meshes, so this runs once for each buffer, from Create, and
                // the room is exactly the data.
                Gl.BufferData(buffer, data.Length, from, Gl.StaticDraw);
                return data.Length;
            }
            // Room starts at 0, so the first fill takes just what it needs. Later, 120 bytes in a
            // room of 100 make it 200, while 500 bytes make it 500.
            if (data.Length > room)
                room = Math.Max(data.Length, room * 2);
            // A new store each time: the card may still be drawing from the old one.
            Gl.BufferData(buffer, room, null, Gl.StreamDraw);
            // Only the front of the store is written and the rest stays undefined, which is why
            // IndexCount is kept apart from the room.
            Gl.BufferSubData(buffer, 0, data.Length, from);
            return room;
        }
    }

    private void Bind(int mesh)
    {
        if (boundMesh == mesh)
            return;

        boundMesh = mesh;
        Gl.BindVertexArray((uint)mesh);
    }

    private sealed class MeshInfo
    {
        public uint Vertices;
        public uint Indices;
        public int VertexRoom;
        public int IndexRoom;
        public int IndexCount;
        public int IndexSize;
        public bool IsDynamic;
    }
}
