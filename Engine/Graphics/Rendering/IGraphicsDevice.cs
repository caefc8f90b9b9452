using System.Numerics;

namespace Engine;

/// <summary>What a target is made of. Colours and depths of one sample can be read as textures.</summary>
public readonly record struct TargetTextures(int Color, int Depth);

/// <summary>
/// All that the engine asks of a graphics card. The window's device draws with OpenGL; the headless one keeps the
/// same books and draws nothing. Handles are positive numbers, 0 means none. Only the main thread may call it.
/// </summary>
public interface IGraphicsDevice
{
    /// <summary>False when nobody sees a picture: then whole scenes are left out.</summary>
    bool Draws { get; }

    /// <summary>No graphics card draws but the processor, which is many times slower.</summary>
    bool IsSoftware { get; }

    int ScreenWidth { get; }
    int ScreenHeight { get; }

    /// <summary>Draw calls since the start of the frame.</summary>
    int DrawCalls { get; }

    /// <summary>Starts the count of draw calls anew.</summary>
    void BeginFrame();

    /// <summary>
    /// Pixels come from the lowest row up. None leaves the texture empty. With all <see cref="SmallerCopies"/> behind them,
    /// the card needs not make any.
    /// </summary>
    int CreateTexture(int width, int height, PixelFormat format, Filter filter, Wrap wrap, ReadOnlySpan<byte> pixels);
    void UpdateTexture(int texture, int x, int y, int width, int height, ReadOnlySpan<byte> pixels);
    void SetSampling(int texture, Filter filter, Wrap wrap);
    void DestroyTexture(int texture);

    /// <summary>A picture to draw into. A target of several samples can be read once another one is set.</summary>
    int CreateTarget(int width, int height, PixelFormat format, int depthBits, int samples, out TargetTextures textures);
    /// <summary>Copies colours, and depths on request, between targets of one size and kind. 0 as the source is the screen.</summary>
    void CopyTarget(int from, int to, bool withDepth);
    void DestroyTarget(int target);

    int CreateMesh(VertexLayout layout, ReadOnlySpan<byte> vertices, ReadOnlySpan<ushort> indices, bool dynamic);
    int CreateMesh(VertexLayout layout, ReadOnlySpan<byte> vertices, ReadOnlySpan<int> indices, bool dynamic);
    /// <summary>Only for dynamic meshes; the new vertices may be more than before. The indices keep the width they were made with.</summary>
    void UpdateMesh(int mesh, ReadOnlySpan<byte> vertices, ReadOnlySpan<ushort> indices);
    void UpdateMesh(int mesh, ReadOnlySpan<byte> vertices, ReadOnlySpan<int> indices);
    void DestroyMesh(int mesh);

    /// <summary>Compiles a program. On a fault the result is 0 and <paramref name="fault"/> tells the compiler's words.</summary>
    int CreateProgram(string vertexCode, string fragmentCode, out string? fault);
    /// <summary>The place of a uniform; -1 when the program does not use it.</summary>
    int FindUniform(int program, string name);
    void DestroyProgram(int program);

    /// <summary>0 is the screen. The viewport covers the whole target afterwards.</summary>
    void SetTarget(int target);
    void SetViewport(int x, int y, int width, int height);
    void SetScissor(Rect? pixels);
    /// <summary>Clears inside the scissor; the stencil goes with the depths.</summary>
    void Clear(Color? color, bool depth);
    void SetState(RenderState state);

    void UseProgram(int program);
    void SetUniform(int location, int value);
    void SetUniform(int location, float value);
    void SetUniform(int location, Vector2 value);
    void SetUniform(int location, Vector3 value);
    void SetUniform(int location, Vector4 value);
    void SetUniform(int location, in Matrix4x4 value);
    void SetUniform(int location, ReadOnlySpan<Vector4> values);
    void SetTexture(int location, int unit, int texture);

    /// <summary>Draws a part of a mesh; a negative count draws all of it.</summary>
    void Draw(int mesh, int firstIndex = 0, int indexCount = -1);

    /// <summary>Waits until everything is drawn, for measuring.</summary>
    void Flush();

    /// <summary>Reads the picture of a target from the lowest row up, four bytes a pixel.</summary>
    byte[] ReadPixels(int target, int x, int y, int width, int height);
}
