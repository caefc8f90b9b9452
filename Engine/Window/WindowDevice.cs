using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;
using Raylib_cs;

namespace Engine;

/// <summary>
/// Draws with OpenGL 3.3. It keeps its own books of what is bound and set, and passes on only what changes; therefore
/// nothing else may draw in the window.
/// </summary>
internal sealed unsafe class WindowDevice : IGraphicsDevice
{
    private const int MostTextureUnits = 16;

    /// <summary>The names that drivers give themselves where there is no graphics card, or none that they know.</summary>
    private static readonly string[] SoftwareRenderers = ["llvmpipe", "softpipe", "swrast", "SwiftShader", "Software Rasterizer", "GDI Generic", "Basic Render"];

    private readonly Dictionary<int, TextureInfo> textures = [];
    private readonly Dictionary<int, TargetInfo> targets = [];
    private readonly Dictionary<int, MeshInfo> meshes = [];
    private readonly int[] boundTextures = new int[MostTextureUnits];
    private int activeUnit;
    private int drawnTarget;
    private uint program;
    private int boundMesh;
    private RenderState? state;

    public WindowDevice()
    {
        Gl.FrontFace(Gl.Clockwise);
        Gl.DepthFunc(Gl.LessOrEqual);
        Gl.PixelStore(Gl.UnpackAlignment, 1);
        Gl.PixelStore(Gl.PackAlignment, 1);
        Gl.VertexAttribute(1, 1, 1, 1, 1);    // a mesh without colours is white
        Reset();
        ReadSize();
    }

    public bool Draws => true;
    public bool IsSoftware { get; } = SoftwareRenderers.Any(Marshal.PtrToStringUTF8((nint)Gl.GetString(Gl.Renderer))!.Contains);
    public int ScreenWidth { get; private set; }
    public int ScreenHeight { get; private set; }
    public int DrawCalls { get; private set; }

    /// <summary>A minimised window has no size on some systems; for the game it keeps its last one.</summary>
    public void ReadSize()
    {
        var (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        if (width > 0 && height > 0)
            (ScreenWidth, ScreenHeight) = (width, height);
    }

    public void BeginFrame() => DrawCalls = 0;

    public int CreateTexture(int width, int height, PixelFormat format, Filter filter, Wrap wrap, ReadOnlySpan<byte> pixels)
    {
        uint id;
        Gl.GenTextures(1, &id);
        var handle = (int)id;
        textures.Add(handle, new TextureInfo(width, height, format, filter));
        Bind(handle);
        var (inside, layout, type) = Formats(format);
        var hasCopies = format == PixelFormat.Rgba8 && pixels.Length > width * height * 4;
        fixed (byte* data = pixels)
        {
            var from = data;
            for (var level = 0; ; level++)
            {
                Gl.TexImage(Gl.Texture2D, level, inside, width, height, 0, layout, type, from);
                if (!hasCopies || width == 1 && height == 1)
                    break;

                from += width * height * 4;
                (width, height) = (Math.Max(width / 2, 1), Math.Max(height / 2, 1));
            }
        }
        SetSampling(handle, filter, wrap, hasCopies);
        return handle;
    }

    public void UpdateTexture(int texture, int x, int y, int width, int height, ReadOnlySpan<byte> pixels)
    {
        var info = textures[texture];
        Bind(texture);
        var (_, layout, type) = Formats(info.Format);
        fixed (byte* data = pixels)
            Gl.TexSubImage(Gl.Texture2D, 0, x, y, width, height, layout, type, data);
        if (info.Filter == Filter.Mipmaps)
            Gl.GenerateMipmap(Gl.Texture2D);
    }

    public void SetSampling(int texture, Filter filter, Wrap wrap) => SetSampling(texture, filter, wrap, hasCopies: false);

    private void SetSampling(int texture, Filter filter, Wrap wrap, bool hasCopies)
    {
        textures[texture] = textures[texture] with { Filter = filter };
        Bind(texture);
        if (filter == Filter.Mipmaps && !hasCopies)
            Gl.GenerateMipmap(Gl.Texture2D);
        Gl.TexParameter(Gl.Texture2D, Gl.MagnifyFilter, filter == Filter.Point ? Gl.Nearest : Gl.Linear);
        // Mixing two of the smaller copies reads twice as much and shows no gain.
        Gl.TexParameter(Gl.Texture2D, Gl.ReduceFilter, filter switch { Filter.Point => Gl.Nearest, Filter.Linear => Gl.Linear, _ => Gl.LinearOfNearestCopy });
        Gl.TexParameter(Gl.Texture2D, Gl.WrapX, wrap == Wrap.Repeat ? Gl.Repeat : Gl.ClampToEdge);
        Gl.TexParameter(Gl.Texture2D, Gl.WrapY, wrap == Wrap.Repeat ? Gl.Repeat : Gl.ClampToEdge);
    }

    public void DestroyTexture(int texture)
    {
        if (!textures.Remove(texture))
            throw new InvalidOperationException($"no texture has the handle {texture}: it was destroyed before");

        for (var unit = 0; unit < boundTextures.Length; unit++)
            if (boundTextures[unit] == texture)
                boundTextures[unit] = 0;
        var id = (uint)texture;
        Gl.DeleteTextures(1, &id);
    }

    public int CreateTarget(int width, int height, PixelFormat format, int depthBits, int samples, out TargetTextures made)
    {
        uint id;
        Gl.GenFramebuffers(1, &id);
        var info = new TargetInfo { Width = width, Height = height, HasColor = format != PixelFormat.None, HasDepth = depthBits > 0 };
        if (format != PixelFormat.None)
            info.Textures = info.Textures with { Color = CreateTexture(width, height, format, Filter.Linear, Wrap.Clamp, default) };

        Gl.BindFramebuffer(Gl.Framebuffer, id);
        if (samples > 1)
        {
            // Several samples cannot be read as a texture: the picture is copied into one of a single sample.
            if (info.HasColor)
                info.ColorSamples = AttachSamples(samples, Formats(format).Inside, width, height, Gl.ColorAttachment);
            if (info.HasDepth)
                info.DepthSamples = AttachSamples(samples, Gl.Depth24Stencil8, width, height, Gl.DepthStencilAttachment);
            CheckComplete(width, height, samples);

            uint resolved;
            Gl.GenFramebuffers(1, &resolved);
            info.Resolved = resolved;
            Gl.BindFramebuffer(Gl.Framebuffer, resolved);
            AttachTexture(Gl.ColorAttachment, info.Textures.Color);
            if (info.HasDepth)
                info.Textures = info.Textures with { Depth = AttachDepthTexture(width, height) };
        }
        else
        {
            if (info.HasColor)
                AttachTexture(Gl.ColorAttachment, info.Textures.Color);
            if (info.HasDepth)
                info.Textures = info.Textures with { Depth = AttachDepthTexture(width, height) };
        }
        if (!info.HasColor)
        {
            Gl.DrawBuffer(0);
            Gl.ReadBuffer(0);
        }
        CheckComplete(width, height, 1);
        targets.Add((int)id, info);
        made = info.Textures;
        return (int)id;
    }

    public void CopyTarget(int from, int to, bool withDepth)
    {
        var info = targets[to];
        Copy((uint)from, (uint)to, info, (info.HasColor ? Gl.ColorBufferBit : 0) | (withDepth && info.HasDepth ? Gl.DepthBufferBit : 0));
    }

    public void DestroyTarget(int target)
    {
        if (!targets.Remove(target, out var info))
            throw new InvalidOperationException($"no target has the handle {target}: it was destroyed before");

        if (info.Textures.Color != 0)
            DestroyTexture(info.Textures.Color);
        if (info.Textures.Depth != 0)
            DestroyTexture(info.Textures.Depth);
        uint id = (uint)target, resolved = info.Resolved, colors = info.ColorSamples, depths = info.DepthSamples;
        Gl.DeleteFramebuffers(1, &id);
        Gl.DeleteFramebuffers(1, &resolved);
        Gl.DeleteRenderbuffers(1, &colors);
        Gl.DeleteRenderbuffers(1, &depths);
    }

    public int CreateMesh(VertexLayout layout, ReadOnlySpan<byte> vertices, ReadOnlySpan<ushort> indices, bool dynamic) =>
        CreateMesh(layout, vertices, MemoryMarshal.AsBytes(indices), indices.Length, wide: false, dynamic);

    public int CreateMesh(VertexLayout layout, ReadOnlySpan<byte> vertices, ReadOnlySpan<int> indices, bool dynamic) =>
        CreateMesh(layout, vertices, MemoryMarshal.AsBytes(indices), indices.Length, wide: true, dynamic);

    public void UpdateMesh(int mesh, ReadOnlySpan<byte> vertices, ReadOnlySpan<ushort> indices) =>
        UpdateMesh(mesh, vertices, MemoryMarshal.AsBytes(indices), indices.Length, wide: false);

    public void UpdateMesh(int mesh, ReadOnlySpan<byte> vertices, ReadOnlySpan<int> indices) =>
        UpdateMesh(mesh, vertices, MemoryMarshal.AsBytes(indices), indices.Length, wide: true);

    public void DestroyMesh(int mesh)
    {
        if (!meshes.Remove(mesh, out var info))
            throw new InvalidOperationException($"no mesh has the handle {mesh}: it was destroyed before");

        if (boundMesh == mesh)
            boundMesh = 0;
        uint array = (uint)mesh, vertices = info.Vertices, indices = info.Indices;
        Gl.DeleteVertexArrays(1, &array);
        Gl.DeleteBuffers(1, &vertices);
        Gl.DeleteBuffers(1, &indices);
    }

    public int CreateProgram(string vertexCode, string fragmentCode, out string? fault)
    {
        var vertex = Compile(Gl.VertexShader, vertexCode, out fault);
        if (vertex == 0)
            return 0;

        var fragment = Compile(Gl.FragmentShader, fragmentCode, out fault);
        if (fragment == 0)
        {
            Gl.DeleteShader(vertex);
            return 0;
        }

        var made = Gl.CreateProgram();
        Gl.AttachShader(made, vertex);
        Gl.AttachShader(made, fragment);
        Gl.LinkProgram(made);
        Gl.DeleteShader(vertex);
        Gl.DeleteShader(fragment);
        int linked;
        Gl.GetProgram(made, Gl.LinkStatus, &linked);
        if (linked != 0)
            return (int)made;

        fault = ReadLog(made, Gl.GetProgramLog);
        Gl.DeleteProgram(made);
        return 0;
    }

    public int FindUniform(int program, string name)
    {
        fixed (byte* text = Encoding.ASCII.GetBytes(name + '\0'))
            return Gl.GetUniformLocation((uint)program, text);
    }

    public void DestroyProgram(int program)
    {
        if (this.program == program)
            this.program = 0;
        Gl.DeleteProgram((uint)program);
    }

    public void SetTarget(int target)
    {
        if (target != drawnTarget)
            ResolveDrawn();
        drawnTarget = target;
        Gl.BindFramebuffer(Gl.Framebuffer, (uint)target);
        if (target == 0)
            SetViewport(0, 0, ScreenWidth, ScreenHeight);
        else
            SetViewport(0, 0, targets[target].Width, targets[target].Height);
    }

    public void SetViewport(int x, int y, int width, int height) => Gl.Viewport(x, y, width, height);

    public void SetScissor(Rect? pixels)
    {
        if (pixels is not { } area)
        {
            Gl.Disable(Gl.ScissorTest);
            return;
        }
        Gl.Enable(Gl.ScissorTest);
        int left = (int)MathF.Round(area.X), bottom = (int)MathF.Round(area.Y);
        Gl.Scissor(left, bottom, Math.Max((int)MathF.Round(area.Right) - left, 0), Math.Max((int)MathF.Round(area.Top) - bottom, 0));
    }

    public void Clear(Color? color, bool depth)
    {
        // What must not be drawn to is not cleared either.
        Gl.ColorMask(1, 1, 1, 1);
        Gl.DepthMask(1);
        state = null;
        if (color is { } c)
            Gl.ClearColor(c.R, c.G, c.B, c.A);
        Gl.Clear((color != null ? Gl.ColorBufferBit : 0) | (depth ? Gl.DepthBufferBit | Gl.StencilBufferBit : 0));
    }

    public void SetState(RenderState wanted)
    {
        if (state is { } last && last == wanted)
            return;

        state = wanted;
        Switch(Gl.Blend, wanted.Blend != Blend.Off);
        switch (wanted.Blend)
        {
            case Blend.Premultiplied:
                Gl.BlendFunc(Gl.One, Gl.OneMinusSourceAlpha);
                break;
            case Blend.Add:
                Gl.BlendFunc(Gl.One, Gl.One);
                break;
            case Blend.Multiply:
                Gl.BlendFunc(Gl.DestinationColor, Gl.Zero);
                break;
        }
        Switch(Gl.CullFace, wanted.Cull != Cull.None);
        Gl.CullFaceMode(wanted.Cull == Cull.Front ? Gl.Front : Gl.Back);
        // Depths are only written while they are tested.
        Switch(Gl.DepthTest, wanted.DepthTest);
        Gl.DepthMask((byte)(wanted.DepthWrite ? 1 : 0));
        var seen = (byte)(wanted.HidesColor ? 0 : 1);
        Gl.ColorMask(seen, seen, seen, seen);
        Switch(Gl.StencilTest, wanted.Stencil != Stencil.Off);
        Gl.StencilFunc(Gl.Equal, wanted.StencilLevel, 255);
        Gl.StencilOp(Gl.Keep, Gl.Keep, wanted.Stencil switch { Stencil.Raise => Gl.Increase, Stencil.Lower => Gl.Decrease, _ => Gl.Keep });
    }

    public void UseProgram(int program)
    {
        if (this.program == program)
            return;

        this.program = (uint)program;
        Gl.UseProgram(this.program);
    }

    public void SetUniform(int location, int value) => Gl.Uniform1i(location, value);
    public void SetUniform(int location, float value) => Gl.Uniform1f(location, value);
    public void SetUniform(int location, Vector2 value) => Gl.Uniform2f(location, value.X, value.Y);
    public void SetUniform(int location, Vector3 value) => Gl.Uniform3f(location, value.X, value.Y, value.Z);
    public void SetUniform(int location, Vector4 value) => Gl.Uniform4f(location, value.X, value.Y, value.Z, value.W);

    /// <summary>Our matrices stand before the vector in memory as GLSL's stand behind it: they are sent as they are.</summary>
    public void SetUniform(int location, in Matrix4x4 value)
    {
        fixed (Matrix4x4* data = &value)
            Gl.UniformMatrix(location, 1, 0, (float*)data);
    }

    public void SetUniform(int location, ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* data = values)
            Gl.Uniform4fv(location, values.Length, (float*)data);
    }

    public void SetTexture(int location, int unit, int texture)
    {
        if (boundTextures[unit] != texture)
        {
            Activate(unit);
            Gl.BindTexture(Gl.Texture2D, (uint)texture);
            boundTextures[unit] = texture;
        }
        Gl.Uniform1i(location, unit);
    }

    public void Draw(int mesh, int firstIndex = 0, int indexCount = -1)
    {
        var info = meshes[mesh];
        BindMesh(mesh);
        var count = indexCount < 0 ? info.IndexCount - firstIndex : indexCount;
        if (info.IsWide)
            Gl.DrawElements(Gl.Triangles, count, Gl.UnsignedInt, firstIndex * sizeof(int));
        else
            Gl.DrawElements(Gl.Triangles, count, Gl.UnsignedShort, firstIndex * sizeof(ushort));
        DrawCalls++;
    }

    public void Flush() => Gl.Finish();

    public byte[] ReadPixels(int target, int x, int y, int width, int height)
    {
        ResolveDrawn();
        var pixels = new byte[width * height * 4];
        var from = target == 0 ? 0 : targets[target] is { Resolved: not 0 } info ? info.Resolved : (uint)target;
        Gl.BindFramebuffer(Gl.ReadFramebuffer, from);
        fixed (byte* data = pixels)
            Gl.ReadPixels(x, y, width, height, Gl.Rgba, Gl.UnsignedByte, data);
        return pixels;
    }

    /// <summary>Forgets what is set, after something else has drawn in this window.</summary>
    public void Reset()
    {
        Array.Clear(boundTextures);
        (program, boundMesh, state) = (0, 0, null);
        activeUnit = -1;
        Activate(0);
    }

    private static void Switch(int capability, bool on)
    {
        if (on)
            Gl.Enable(capability);
        else
            Gl.Disable(capability);
    }

    private static (int Inside, int Layout, int Type) Formats(PixelFormat format) => format switch
    {
        PixelFormat.Grey8 => (Gl.R8, Gl.Red, Gl.UnsignedByte),
        PixelFormat.Rgba16F => (Gl.Rgba16F, Gl.Rgba, Gl.HalfFloat),
        _ => (Gl.Rgba8, Gl.Rgba, Gl.UnsignedByte),
    };

    /// <summary>Makes what was drawn with several samples readable.</summary>
    private void ResolveDrawn()
    {
        if (!targets.TryGetValue(drawnTarget, out var info) || info.Resolved == 0)
            return;

        Copy((uint)drawnTarget, info.Resolved, info, Gl.ColorBufferBit | (info.HasDepth ? Gl.DepthBufferBit : 0));
        Gl.BindFramebuffer(Gl.Framebuffer, (uint)drawnTarget);
    }

    private static void Copy(uint from, uint to, TargetInfo size, int buffers)
    {
        Gl.BindFramebuffer(Gl.ReadFramebuffer, from);
        Gl.BindFramebuffer(Gl.DrawFramebuffer, to);
        Gl.Disable(Gl.ScissorTest);
        Gl.BlitFramebuffer(0, 0, size.Width, size.Height, 0, 0, size.Width, size.Height, buffers, Gl.Nearest);
    }

    private static uint AttachSamples(int samples, int format, int width, int height, int attachment)
    {
        uint id;
        Gl.GenRenderbuffers(1, &id);
        Gl.BindRenderbuffer(Gl.Renderbuffer, id);
        Gl.RenderbufferStorage(Gl.Renderbuffer, samples, format, width, height);
        Gl.FramebufferRenderbuffer(Gl.Framebuffer, attachment, Gl.Renderbuffer, id);
        return id;
    }

    private static void AttachTexture(int attachment, int texture) =>
        Gl.FramebufferTexture(Gl.Framebuffer, attachment, Gl.Texture2D, (uint)texture, 0);

    private static void CheckComplete(int width, int height, int samples)
    {
        var status = Gl.CheckFramebufferStatus(Gl.Framebuffer);
        if (status != Gl.FramebufferComplete)
            EngineLog.Write(LogType.Error, $"the graphics card refuses a target of {width} x {height} pixels with {samples} samples (0x{status:x})");
    }

    private static uint Compile(int kind, string code, out string? fault)
    {
        fault = null;
        var made = Gl.CreateShader(kind);
        var text = Encoding.UTF8.GetBytes(code);
        fixed (byte* start = text)
        {
            var from = start;
            var length = text.Length;
            Gl.ShaderSource(made, 1, &from, &length);
        }
        Gl.CompileShader(made);
        int compiled;
        Gl.GetShader(made, Gl.CompileStatus, &compiled);
        if (compiled != 0)
            return made;

        fault = ReadLog(made, Gl.GetShaderLog);
        Gl.DeleteShader(made);
        return 0;
    }

    private static string ReadLog(uint of, delegate* unmanaged<uint, int, int*, byte*, void> read)
    {
        const int longest = 2000;
        var text = stackalloc byte[longest];
        int length;
        read(of, longest, &length, text);
        return Encoding.UTF8.GetString(text, length).Trim();
    }

    private int AttachDepthTexture(int width, int height)
    {
        uint id;
        Gl.GenTextures(1, &id);
        var handle = (int)id;
        textures.Add(handle, new TextureInfo(width, height, PixelFormat.None, Filter.Point));
        Bind(handle);
        Gl.TexImage(Gl.Texture2D, 0, Gl.Depth24Stencil8, width, height, 0, Gl.DepthStencil, Gl.UnsignedInt24And8, null);
        SetSampling(handle, Filter.Point, Wrap.Clamp);
        AttachTexture(Gl.DepthStencilAttachment, handle);
        return handle;
    }

    private int CreateMesh(VertexLayout layout, ReadOnlySpan<byte> vertices, ReadOnlySpan<byte> indices, int indexCount, bool wide, bool dynamic)
    {
        uint array, vertexBuffer, indexBuffer;
        Gl.GenVertexArrays(1, &array);
        Gl.GenBuffers(1, &vertexBuffer);
        Gl.GenBuffers(1, &indexBuffer);
        var info = new MeshInfo { Vertices = vertexBuffer, Indices = indexBuffer, IsWide = wide, IsDynamic = dynamic };
        meshes.Add((int)array, info);
        BindMesh((int)array);
        Fill(info, vertices, indices, indexCount);
        foreach (var part in layout.Parts)
        {
            var type = part.Type switch
            {
                VertexPartType.Float => Gl.Float,
                VertexPartType.UnsignedByte => Gl.UnsignedByte,
                VertexPartType.SignedByte => Gl.SignedByte,
                _ => Gl.UnsignedShort,
            };
            Gl.VertexAttributePointer((uint)part.Location, part.Count, type, (byte)(part.Normalized ? 1 : 0), layout.Stride, part.Offset);
            Gl.EnableVertexAttribute((uint)part.Location);
        }
        return (int)array;
    }

    private void UpdateMesh(int mesh, ReadOnlySpan<byte> vertices, ReadOnlySpan<byte> indices, int indexCount, bool wide)
    {
        var info = meshes[mesh];
        if (!info.IsDynamic || info.IsWide != wide)
            throw new InvalidOperationException("this mesh was not made to be changed, or its indices had another width");

        BindMesh(mesh);
        Fill(info, vertices, indices, indexCount);
    }

    /// <summary>Expects the mesh to be bound. Buffers only grow, so a steady frame asks for no new memory.</summary>
    private static void Fill(MeshInfo info, ReadOnlySpan<byte> vertices, ReadOnlySpan<byte> indices, int indexCount)
    {
        info.IndexCount = indexCount;
        Gl.BindBuffer(Gl.ArrayBuffer, info.Vertices);
        info.VertexRoom = Fill(Gl.ArrayBuffer, vertices, info.VertexRoom, info.IsDynamic);
        Gl.BindBuffer(Gl.ElementArrayBuffer, info.Indices);
        info.IndexRoom = Fill(Gl.ElementArrayBuffer, indices, info.IndexRoom, info.IsDynamic);
    }

    private static int Fill(int buffer, ReadOnlySpan<byte> data, int room, bool dynamic)
    {
        fixed (byte* from = data)
        {
            if (!dynamic)
            {
                Gl.BufferData(buffer, data.Length, from, Gl.StaticDraw);
                return data.Length;
            }
            if (data.Length > room)
                room = Math.Max(data.Length, room * 2);
            // A new store each time: the card may still be drawing from the old one.
            Gl.BufferData(buffer, room, null, Gl.StreamDraw);
            Gl.BufferSubData(buffer, 0, data.Length, from);
            return room;
        }
    }

    private void BindMesh(int mesh)
    {
        if (boundMesh == mesh)
            return;

        boundMesh = mesh;
        Gl.BindVertexArray((uint)mesh);
    }

    private void Bind(int texture)
    {
        if (boundTextures[activeUnit] == texture)
            return;

        boundTextures[activeUnit] = texture;
        Gl.BindTexture(Gl.Texture2D, (uint)texture);
    }

    private void Activate(int unit)
    {
        if (activeUnit == unit)
            return;

        activeUnit = unit;
        Gl.ActiveTexture(Gl.FirstTextureUnit + unit);
    }

    private readonly record struct TextureInfo(int Width, int Height, PixelFormat Format, Filter Filter);

    private sealed class TargetInfo
    {
        public int Width;
        public int Height;
        public bool HasColor;
        public bool HasDepth;
        public TargetTextures Textures;
        public uint Resolved;
        public uint ColorSamples;
        public uint DepthSamples;
    }

    private sealed class MeshInfo
    {
        public uint Vertices;
        public uint Indices;
        public int VertexRoom;
        public int IndexRoom;
        public int IndexCount;
        public bool IsWide;
        public bool IsDynamic;
    }
}
