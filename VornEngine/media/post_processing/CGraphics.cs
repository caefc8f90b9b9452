using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>Draws pictures through materials.</summary>
public static class CGraphics
{
    public static readonly int mainTex = Shader.Id("_MainTex");

    private static Mesh? simpleBlitMesh;

    static CGraphics() => StaticState.OnRestart(() => simpleBlitMesh = null);

    /// <param name="destination">None is the screen.</param>
    public static void Blit(Texture source, RenderTexture? destination, Material material, int materialPass, bool clearTarget)
    {
        SetActiveRenderTextureAndClear(destination, clearTarget, clearDepth: true);
        DrawFullscreenQuad(source, material, materialPass);
    }

    public static void DrawFullscreenQuad(Texture source, Material material, int materialPass) =>
        DrawMesh(simpleBlitMesh ??= MakeMesh(
            [new Vector2(-1, -1), new Vector2(-1, 1), new Vector2(1, 1), new Vector2(1, -1)],
            [new Vector2(0, 0), new Vector2(0, 1), new Vector2(1, 1), new Vector2(1, 0)],
            [0, 2, 1, 0, 3, 2]), source, material, materialPass);

    /// <summary>Draws some rows of the picture only, as parts of its height from the lower edge on.</summary>
    internal static void DrawRows(Texture source, RenderTexture? destination, Material material, int materialPass, float from, float to)
    {
        var device = GraphicsDevice.Current;
        var (width, height) = destination == null ? (device.ScreenWidth, device.ScreenHeight) : (destination.Width, destination.Height);
        device.SetScissor(new Rect(0, from * height, width, (to - from) * height));
        DrawFullscreenQuad(source, material, materialPass);
        device.SetScissor(null);
    }

    public static void SetActiveRenderTextureAndClear(RenderTexture? destination, bool clearTarget, bool clearDepth)
    {
        Draw.Target(destination);
        if (clearTarget || clearDepth)
            Draw.Clear(clearDepth, clearTarget ? Color.Black : null);
    }

    public static void TrySetActiveShaderKeyword(Material material, string keyword, bool state)
    {
        if (material.IsKeywordOn(keyword) != state)
            material.SetKeyword(keyword, state);
    }

    /// <summary>Canvases are built once a frame and never by a camera, so nothing has to be held back.</summary>
    public static void RenderCamWithoutUi(Camera camera) => camera.Render();

    internal static void Clear(RenderTexture target, Color color)
    {
        Draw.Target(target);
        Draw.Clear(depth: true, color);
    }

    internal static void DrawMesh(Mesh mesh, Texture source, Material material, int materialPass)
    {
        material.SetTexture(mainTex, source);
        material.Use(materialPass);
        Draw.Mesh(mesh, Matrix4x4.Identity);
    }

    /// <param name="corners">From -1 to 1 across the picture.</param>
    internal static Mesh MakeMesh(Vector2[] corners, Vector2[] uvs, int[] triangles)
    {
        var mesh = new Mesh();
        mesh.SetVertices([.. corners.Select(corner => new Vector3(corner, 0))]);
        mesh.SetUv(0, uvs);
        mesh.SetIndices(triangles);
        mesh.Upload(keepReadable: false);
        return mesh;
    }
}

/// <summary>Pictures for a moment. Scenes are drawn as light, so these hold light too.</summary>
public static class CRenderTexture
{
    public const PixelFormat DefaultFormat = PixelFormat.Rgba16F;

    /// <param name="pName">For people who read the code; nothing uses it.</param>
    public static RenderTexture GetTemporary(int pWidth, int pHeight, int pDepthBuffer, int pAntiAliasing, string pName) =>
        RenderTexture.Take(pWidth, pHeight, pDepthBuffer, pAntiAliasing, DefaultFormat);

    public static void ReleaseTemporary(RenderTexture texture) => texture.Release();

    public static void LogUsedTextures()
    {
    }
}
