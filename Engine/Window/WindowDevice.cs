/*
 * Carries out the engine's drawing calls on OpenGL. Textures, targets and meshes are handed to
 * three helpers, while the program, the render state, the uniforms and the showing of a finished
 * picture are handled here. It can only be made once the window is open, since its field
 * initialisers and constructor already call OpenGL. UseProgram and SetState compare with what was
 * sent last and skip repeats, so code that changes the same settings behind their back must clear
 * that memory, as Clear and Reset do. A finished picture goes out at once through Show, or is left
 * owed by ShowLater until Show is called or the screen becomes the target again.
 */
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
    /// <summary>The names that drivers give themselves where there is no graphics card, or none that they know.</summary>
    private static readonly string[] SoftwareRenderers = ["llvmpipe", "softpipe", "swrast", "SwiftShader", "Software Rasterizer", "GDI Generic", "Basic Render"];

    private readonly GlTextures textures = new();
    private readonly GlTargets targets;
    private readonly GlMeshes meshes = new();
    /// <summary>
    /// The program that OpenGL has in use as far as this class knows; 0 stands for none known.
    /// </summary>
    private int usedProgram;
    /// <summary>
    /// What SetState sent last. Null means that nothing is known, so the next SetState sends every
    /// setting.
    /// </summary>
    private RenderState? state;

    public WindowDevice()
    {
        targets = new GlTargets(textures);
        // OpenGL itself takes counter-clockwise triangles for front faces, so without this line
        // culling would remove the wrong side.
        Gl.FrontFace(Gl.Clockwise);
        // A surface drawn a second time at exactly the same depth still passes.
        Gl.DepthFunc(Gl.LessOrEqual);
        // Rows of pixels follow each other without gaps. By default OpenGL rounds each row up to 4
        // bytes, and would read a row of 3 one-byte pixels as 4 and shear the picture.
        Gl.PixelStore(Gl.UnpackAlignment, 1);
        Gl.PixelStore(Gl.PackAlignment, 1);
        Gl.VertexAttribute(1, 1, 1, 1, 1);    // a mesh without colours is white
        Reset();
        ReadSize();
    }

    public bool Draws => true;
    /// <summary>
    /// Asked once, when the device is made. Part of the name is enough, because drivers add details
    /// to it, but capitals must match.
    /// </summary>
    public bool IsSoftware { get; } = SoftwareRenderers.Any(Marshal.PtrToStringUTF8((nint)Gl.GetString(Gl.Renderer))!.Contains);
    public int ScreenWidth { get; private set; }
    public int ScreenHeight { get; private set; }
    public int DrawCalls { get; private set; }

    /// <summary>The finished picture is not on the screen yet. It gets there before the next one begins to cover it.</summary>
    public bool OwesPicture { get; private set; }

    /// <summary>A minimised window has no size on some systems; for the game it keeps its last one.</summary>
    public void ReadSize()
    {
        // The size in real pixels, which on dense screens is larger than the window's size in the
        // system's own units.
        var (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        if (width > 0 && height > 0)
            (ScreenWidth, ScreenHeight) = (width, height);
    }

    public void BeginFrame() => DrawCalls = 0;

    public int CreateTexture(int width, int height, PixelFormat format, Filter filter, Wrap wrap, ReadOnlySpan<byte> pixels) =>
        textures.Create(width, height, format, filter, wrap, pixels);

    public void UpdateTexture(int texture, int x, int y, int width, int height, ReadOnlySpan<byte> pixels) =>
        textures.Update(texture, x, y, width, height, pixels);

    public void SetSampling(int texture, Filter filter, Wrap wrap) => textures.SetSampling(texture, filter, wrap);

    public void DestroyTexture(int texture) => textures.Destroy(texture);

    public int CreateTarget(int width, int height, PixelFormat format, int depthBits, int samples, out TargetTextures made) =>
        targets.Create(width, height, format, depthBits, samples, out made);

    public void CopyTarget(int from, int to, bool withDepth) => targets.Copy(from, to, withDepth);

    public void DestroyTarget(int target) => targets.Destroy(target);

    public int CreateMesh(VertexLayout layout, ReadOnlySpan<byte> vertices, ReadOnlySpan<ushort> indices, bool dynamic) =>
        meshes.Create(layout, vertices, indices, dynamic);

    public int CreateMesh(VertexLayout layout, ReadOnlySpan<byte> vertices, ReadOnlySpan<int> indices, bool dynamic) =>
        meshes.Create(layout, vertices, indices, dynamic);

    public void UpdateMesh(int mesh, ReadOnlySpan<byte> vertices, ReadOnlySpan<ushort> indices) => meshes.Update(mesh, vertices, indices);
    public void UpdateMesh(int mesh, ReadOnlySpan<byte> vertices, ReadOnlySpan<int> indices) => meshes.Update(mesh, vertices, indices);

    public void DestroyMesh(int mesh) => meshes.Destroy(mesh);

    public int CreateProgram(string vertexCode, string fragmentCode, out string? fault) => GlCompiler.Compile(vertexCode, fragmentCode, out fault);

    /// <summary>
    /// GetBytes adds no closing zero, so one is appended for OpenGL to find the end of the name.
    /// The result is -1 when the program has no such uniform or the compiler dropped it as unused;
    /// setting location -1 is ignored by OpenGL.
    /// </summary>
    public int FindUniform(int program, string name)
    {
        fixed (byte* text = Encoding.ASCII.GetBytes(name + '\0'))
            return Gl.GetUniformLocation((uint)program, text);
    }

    public void DestroyProgram(int program)
    {
        // OpenGL may give the freed number to the next program. If it were still remembered here,
        // UseProgram would take the new one for bound and skip it.
        if (usedProgram == program)
            usedProgram = 0;
        Gl.DeleteProgram((uint)program);
    }

    /// <summary>Lets the card or the processor's other cores work on the picture while the next one begins.</summary>
    public void ShowLater()
    {
        // Only a note that the buffers must still be swapped. Flush sends the commands off without
        // waiting for them.
        OwesPicture = true;
        Gl.Flush();
    }

    /// <summary>Waits until the picture is drawn.</summary>
    public void Show()
    {
        OwesPicture = false;
        Raylib.SwapScreenBuffer();
    }

    public void SetTarget(int target)
    {
        // Drawing to the screen goes into the very buffer that holds the owed picture, so that
        // must be shown first. Other targets have memory of their own and may be filled while it
        // is still owed.
        if (target == 0 && OwesPicture)
            Show();
        targets.Use(target);
        // OpenGL keeps one viewport for all targets. Without setting it here, a small target would
        // be drawn with the size of the one before.
        var (width, height) = target == 0 ? (ScreenWidth, ScreenHeight) : targets.SizeOf(target);
        SetViewport(0, 0, width, height);
    }

    public void SetViewport(int x, int y, int width, int height) => Gl.Viewport(x, y, width, height);

    /// <summary>
    /// Takes pixels counted from the lower left corner; null lifts the limit. The limit holds for
    /// Clear as well as for drawing.
    /// </summary>
    public void SetScissor(Rect? pixels)
    {
        if (pixels is not { } area)
        {
            Gl.Disable(Gl.ScissorTest);
            return;
        }
        Gl.Enable(Gl.ScissorTest);
        // The edges are rounded, not the width, so areas that share an edge neither overlap nor
        // leave a gap. From 10.4 to 20.6 gives left 10 and width 21 - 10 = 11, where rounding the
        // width of 10.2 would give 10. A negative size is an error to OpenGL, which would then
        // keep the old area; zero lets nothing through.
        int left = (int)MathF.Round(area.X), bottom = (int)MathF.Round(area.Y);
        Gl.Scissor(left, bottom, Math.Max((int)MathF.Round(area.Right) - left, 0), Math.Max((int)MathF.Round(area.Top) - bottom, 0));
    }

    public void Clear(Color? color, bool depth)
    {
        // What must not be drawn to is not cleared either.
        Gl.ColorMask(1, 1, 1, 1);
        Gl.DepthMask(1);
        // The masks were just changed past SetState. Forgetting the state makes the next SetState
        // send them again, even if it wants the same as before.
        state = null;
        if (color is { } c)
            Gl.ClearColor(c.R, c.G, c.B, c.A);
        // Depth and stencil are cleared together, so marks left by stencil drawing do not outlive
        // the depths. With neither colour nor depth wanted, nothing is cleared.
        Gl.Clear((color != null ? Gl.ColorBufferBit : 0) | (depth ? Gl.DepthBufferBit | Gl.StencilBufferBit : 0));
    }

    public void SetState(RenderState wanted)
    {
        if (state is { } last && last == wanted)
            return;

        state = wanted;
        Switch(Gl.Blend, wanted.Blend != Blend.Off);
        // Off needs no case, as the factors do not count while blending is disabled. Premultiplied
        // adds the colour as it is: white at half alpha arrives as 0.5 and over a background of 1
        // gives 0.5 + 1 × 0.5 = 1.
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
        // With colour hidden, a mesh can still leave its mark in depth and stencil.
        var seen = (byte)(wanted.HidesColor ? 0 : 1);
        Gl.ColorMask(seen, seen, seen, seen);
        Switch(Gl.StencilTest, wanted.Stencil != Stencil.Off);
        // Only pixels whose stencil equals the level are drawn, and they change only if the depth
        // test passes too. Raise at level 1 turns 1 into 2, so an area nested in another is marked
        // just where both overlap; Lower at level 2 takes it back to 1.
        Gl.StencilFunc(Gl.Equal, wanted.StencilLevel, 255);
        Gl.StencilOp(Gl.Keep, Gl.Keep, wanted.Stencil switch { Stencil.Raise => Gl.Increase, Stencil.Lower => Gl.Decrease, _ => Gl.Keep });
    }

    public void UseProgram(int program)
    {
        if (usedProgram == program)
            return;

        usedProgram = program;
        Gl.UseProgram((uint)program);
    }

    /// <summary>
    /// The setters below write to the program in use, so UseProgram must come first with the
    /// program that the location was found in.
    /// </summary>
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

    /// <summary>
    /// A sampler in GLSL holds the number of a texture unit, not of a texture. Hence the two steps:
    /// the texture is bound to the unit, and the uniform is told the unit.
    /// </summary>
    public void SetTexture(int location, int unit, int texture)
    {
        textures.Bind(unit, texture);
        Gl.Uniform1i(location, unit);
    }

    public void Draw(int mesh, int firstIndex = 0, int indexCount = -1)
    {
        meshes.Draw(mesh, firstIndex, indexCount);
        DrawCalls++;
    }

    /// <summary>
    /// Waits until everything sent so far is carried out, unlike Gl.Flush in ShowLater, which
    /// returns at once.
    /// </summary>
    public void Flush() => Gl.Finish();

    public byte[] ReadPixels(int target, int x, int y, int width, int height) => targets.ReadPixels(target, x, y, width, height);

    /// <summary>Forgets what is set, after something else has drawn in this window.</summary>
    public void Reset()
    {
        textures.Reset();
        meshes.Reset();
        (usedProgram, state) = (0, null);
    }

    private static void Switch(int capability, bool on)
    {
        if (on)
            Gl.Enable(capability);
        else
            Gl.Disable(capability);
    }
}
