using System.Numerics;
using VornEngine;

namespace Engine;

/// <summary>Draws single meshes at once, for hooks of cameras and effects over the whole picture.</summary>
public static class Draw
{
    private const int PassWithDepths = 2;

    private static readonly int Source = Shader.Id("source"), Depths = Shader.Id("depths");

    private static Mesh? screen;
    private static Material? copying;

    static Draw() => StaticState.OnRestart(() => (screen, copying, Program) = (null, null, null));

    /// <summary>What the last <see cref="Material.Use"/> left; null when its shader does not compile.</summary>
    internal static ShaderProgram? Program { get; set; }

    /// <summary>Where the following calls draw to; none is the screen.</summary>
    public static void Target(RenderTexture? target)
    {
        if (target is { Target: 0 })
            throw new ObjectDisposedException(nameof(RenderTexture), "This render texture is destroyed, so nothing can be drawn into it");

        GraphicsDevice.Current.SetTarget(target?.Target ?? 0);
    }

    public static void Clear(bool depth, Color? color) => GraphicsDevice.Current.Clear(color, depth);

    public static void Mesh(Mesh mesh, in Matrix4x4 at) => Mesh(mesh, at, 0, -1);

    /// <summary>Draws a part of its triangles; a negative count draws all of them.</summary>
    internal static void Mesh(Mesh mesh, in Matrix4x4 at, int firstIndex, int indexCount)
    {
        if (Program == null || mesh.Handle == 0)
            return;

        Program.SetModel(at);
        GraphicsDevice.Current.Draw(mesh.Handle, firstIndex, indexCount);
    }

    /// <summary>
    /// Copies colours and depths between pictures of one size and kind. Where the processor draws, it is drawn too: the
    /// driver's own way of copying waits until everything else is done, a fifth of a frame.
    /// </summary>
    public static void Copy(RenderTexture from, RenderTexture to)
    {
        if (GraphicsDevice.Current.IsSoftware)
            copying ??= Shader.Find("Copy") is { } shader ? new Material(shader) : null;
        if (copying?.CanDraw(PassWithDepths) != true)
        {
            GraphicsDevice.Current.CopyTarget(from.Target, to.Target, withDepth: true);
            return;
        }
        Target(to);
        Clear(depth: true, null);
        copying.SetTexture(Source, from);
        copying.SetTexture(Depths, from.Depth);
        copying.Use(PassWithDepths);
        Screen();
    }

    /// <summary>Covers the whole target: one triangle whose corners lie at (-1, -1), (-1, 3) and (3, -1) of the picture.</summary>
    public static void Screen()
    {
        if (screen == null)
        {
            screen = new Mesh { Name = "Screen" };
            screen.SetVertices([new Vector3(-1, -1, 0), new Vector3(-1, 3, 0), new Vector3(3, -1, 0)]);
            screen.SetIndices([0, 1, 2]);
            screen.Upload();
        }
        Mesh(screen, Matrix4x4.Identity);
    }
}
