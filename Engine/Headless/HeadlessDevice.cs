/*
 * Keeps only the books of a graphics card: which handles exist, how large each texture is and how
 * many indices each mesh has. The create methods enter a new handle in the table of its kind, the
 * methods that use a handle look it up there, and the destroy methods take it out, so an unknown
 * handle mostly ends in an exception. Uniforms, textures and draws also need an earlier
 * UseProgram. Vertices, pixels and shader code are not kept.
 */
using System.Numerics;

namespace Engine;

/// <summary>A graphics card that draws nothing. It refuses what a real one would refuse, so that tests find such faults without a window.</summary>
public sealed class HeadlessDevice(int width, int height) : IGraphicsDevice
{
    private readonly Dictionary<int, (int Width, int Height)> textures = [];
    private readonly Dictionary<int, TargetTextures> targets = [];
    private readonly Dictionary<int, (bool Dynamic, int Indices)> meshes = [];
    /// <summary>
    /// For each program the uniform names asked for so far, with the locations they were given.
    /// </summary>
    private readonly Dictionary<int, Dictionary<string, int>> programs = [];
    /// <summary>
    /// Raised before each use, so the first handle is 1 and 0 stays free to mean none. All tables
    /// share it, so a mesh's handle is not found among the textures.
    /// </summary>
    private int lastHandle;
    private int program;

    /// <summary>A test may set it to see that a scene can be drawn.</summary>
    public bool Draws { get; set; }

    public bool IsSoftware => true;
    public int ScreenWidth { get; private set; } = width;
    public int ScreenHeight { get; private set; } = height;
    public int DrawCalls { get; private set; }

    /// <summary>What is in use right now; a test can hold it to the number from before.</summary>
    public int LivingTextures => textures.Count;
    public int LivingTargets => targets.Count;

    public void Resize(int width, int height) => (ScreenWidth, ScreenHeight) = (width, height);

    /// <summary>
    /// DrawCalls therefore counts from the latest call on; the host makes it in NextStep.
    /// </summary>
    public void BeginFrame() => DrawCalls = 0;

    public int CreateTexture(int width, int height, PixelFormat format, Filter filter, Wrap wrap, ReadOnlySpan<byte> pixels)
    {
        if (width <= 0 || height <= 0)
            throw new ArgumentException($"a texture cannot be {width} x {height} pixels large");
        // Bytes per pixel times the area: 4 x 2 pixels of Rgba16F need 8 * 4 * 2 = 64.
        var size = format switch { PixelFormat.Grey8 => 1, PixelFormat.Rgba16F => 8, _ => 4 } * width * height;
        // No pixels at all is allowed, which CreateTarget relies on. Otherwise the length must fit
        // the image alone or the length that SmallerCopies gives for this size.
        if (pixels.Length != 0 && pixels.Length != size && pixels.Length != SmallerCopies.LengthWith(width, height))
            throw new ArgumentException($"a texture of {width} x {height} needs {size} bytes, not {pixels.Length}");

        textures.Add(++lastHandle, (width, height));
        return lastHandle;
    }

    public void UpdateTexture(int texture, int x, int y, int width, int height, ReadOnlySpan<byte> pixels)
    {
        var size = textures[texture];
        // The far edge may touch the border: with a width of 64, 4 pixels at x = 60 pass and 5
        // throw.
        if (x < 0 || y < 0 || x + width > size.Width || y + height > size.Height)
            throw new ArgumentException($"{width} x {height} pixels at {x}, {y} lie outside of a texture of {size.Width} x {size.Height}");
    }

    /// <summary>
    /// Nothing is stored; the lookup is there to throw on an unknown handle.
    /// </summary>
    public void SetSampling(int texture, Filter filter, Wrap wrap) => _ = textures[texture];

    public void DestroyTexture(int texture) => Remove(textures, texture);

    public int CreateTarget(int width, int height, PixelFormat format, int depthBits, int samples, out TargetTextures made)
    {
        // The attachments are ordinary textures and count in LivingTextures. They take their
        // handles before the target does: on a new device colour gets 1, depth 2 and the target 3.
        made = new TargetTextures(
            format == PixelFormat.None ? 0 : CreateTexture(width, height, format, Filter.Linear, Wrap.Clamp, default),
            depthBits > 0 ? CreateTexture(width, height, PixelFormat.Rgba8, Filter.Point, Wrap.Clamp, default) : 0);
        targets.Add(++lastHandle, made);
        return lastHandle;
    }

    public void CopyTarget(int from, int to, bool withDepth) => _ = (from == 0 || targets.ContainsKey(from), targets[to]);

    public void DestroyTarget(int target)
    {
        var made = targets[target];
        // The target owns its attachments, so they go with it. A 0 marks one that was not made,
        // and Remove would throw on it.
        if (made.Color != 0)
            Remove(textures, made.Color);
        if (made.Depth != 0)
            Remove(textures, made.Depth);
        Remove(targets, target);
    }

    public int CreateMesh(VertexLayout layout, ReadOnlySpan<byte> vertices, ReadOnlySpan<ushort> indices, bool dynamic) => AddMesh(indices.Length, dynamic);

    public int CreateMesh(VertexLayout layout, ReadOnlySpan<byte> vertices, ReadOnlySpan<int> indices, bool dynamic) => AddMesh(indices.Length, dynamic);

    public void UpdateMesh(int mesh, ReadOnlySpan<byte> vertices, ReadOnlySpan<ushort> indices) => ChangeMesh(mesh, indices.Length);

    public void UpdateMesh(int mesh, ReadOnlySpan<byte> vertices, ReadOnlySpan<int> indices) => ChangeMesh(mesh, indices.Length);

    public void DestroyMesh(int mesh) => Remove(meshes, mesh);

    public int CreateProgram(string vertexCode, string fragmentCode, out string? fault)
    {
        // Any source is accepted without being compiled, so there is never a fault to report.
        fault = null;
        programs.Add(++lastHandle, []);
        return lastHandle;
    }

    public int FindUniform(int program, string name)
    {
        var known = programs[program];
        // Locations count up from 0 for each program in the order the names are first asked for; a
        // name asked for again keeps its own. Count is read before the entry is added.
        if (!known.TryGetValue(name, out var place))
            known.Add(name, place = known.Count);
        return place;
    }

    public void DestroyProgram(int program) => Remove(programs, program);

    public void SetTarget(int target)
    {
        // 0 is accepted without a lookup, since no target ever has that handle.
        if (target != 0)
            _ = targets[target];
    }

    public void SetViewport(int x, int y, int width, int height)
    {
    }

    public void SetScissor(Rect? pixels)
    {
    }

    public void Clear(Color? color, bool depth)
    {
    }

    public void SetState(RenderState state)
    {
    }

    public void UseProgram(int program)
    {
        // The lookup comes first, so a refused handle leaves the earlier program in use.
        _ = programs[program];
        this.program = program;
    }

    public void SetUniform(int location, int value) => CheckProgram();
    public void SetUniform(int location, float value) => CheckProgram();
    public void SetUniform(int location, Vector2 value) => CheckProgram();
    public void SetUniform(int location, Vector3 value) => CheckProgram();
    public void SetUniform(int location, Vector4 value) => CheckProgram();
    public void SetUniform(int location, in Matrix4x4 value) => CheckProgram();
    public void SetUniform(int location, ReadOnlySpan<Vector4> values) => CheckProgram();

    public void SetTexture(int location, int unit, int texture)
    {
        CheckProgram();
        _ = textures[texture];
    }

    public void Draw(int mesh, int firstIndex = 0, int indexCount = -1)
    {
        CheckProgram();
        var all = meshes[mesh].Indices;
        // A negative count adds nothing, so then only the start is checked. With 36 indices, 6
        // from index 30 pass and 7 throw. DrawCalls rises only for a draw that passes.
        if (firstIndex < 0 || firstIndex + Math.Max(indexCount, 0) > all)
            throw new ArgumentException($"indices {firstIndex} to {firstIndex + indexCount} of a mesh that has {all}");
        DrawCalls++;
    }

    public void Flush()
    {
    }

    /// <summary>
    /// Four zero bytes for each pixel, whatever was drawn; the target is not looked up.
    /// </summary>
    public byte[] ReadPixels(int target, int x, int y, int width, int height) => new byte[width * height * 4];

    private int AddMesh(int indices, bool dynamic)
    {
        meshes.Add(++lastHandle, (dynamic, indices));
        return lastHandle;
    }

    private void ChangeMesh(int mesh, int indices)
    {
        if (!meshes[mesh].Dynamic)
            throw new InvalidOperationException("this mesh was not made to be changed");
        // Later draws are checked against the new index count, and the mesh stays changeable.
        meshes[mesh] = (true, indices);
    }

    private void CheckProgram()
    {
        if (program == 0)
            throw new InvalidOperationException("no program is in use");
    }

    private static void Remove<T>(Dictionary<int, T> from, int handle)
    {
        // Handles are not given out again, so destroying something twice ends here instead of
        // hitting a newer object.
        if (!from.Remove(handle))
            throw new InvalidOperationException($"nothing has the handle {handle}: it was destroyed before");
    }
}
