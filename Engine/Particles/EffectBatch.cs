using System.Numerics;
using System.Runtime.InteropServices;
using VornEngine;

namespace Engine;

/// <summary>
/// Collects every particle, ribbon and glow of a picture and draws them in one call. Colours are light: with a fourth
/// value of 0 they add to the picture, with 1 they cover it.
/// </summary>
public sealed class EffectBatch
{
    private const int Capacity = 60_000;

    private static readonly VertexLayout Layout = new(36,
        new VertexPart(0, 3, VertexPartType.Float, false, 0),
        new VertexPart(1, 4, VertexPartType.Float, false, 12),
        new VertexPart(4, 2, VertexPartType.Float, false, 28));

    internal static readonly List<IEffectSource> Sources = [];

    private readonly Corner[] corners = new Corner[Capacity];
    private readonly ushort[] indices = new ushort[Capacity * 2];
    private int cornerCount;
    private int indexCount;
    private int mesh;
    private float daylight = 1;
    private Vector3 eye;
    private Material? material;

    static EffectBatch() => StaticState.OnRestart(() =>
    {
        Sources.Clear();
        (Shared.mesh, Shared.material) = (0, null);
    });

    internal static EffectBatch Shared { get; } = new();

    /// <summary>The camera's directions, for everything that turns towards it.</summary>
    public Vector3 Right { get; private set; }
    public Vector3 Up { get; private set; }

    /// <summary>In the space in which things are given.</summary>
    public Vector3 Eye => Space.FromWorld(eye);

    /// <summary>How strong the light is of all that follows, and how wide its rays are.</summary>
    internal float Strength { get; set; } = 1;

    /// <summary>Where all that follows is given.</summary>
    internal EffectSpace Space { get; set; } = EffectSpace.World;

    /// <summary>False for what is too far aside of the picture to be seen, give or take the size of a fight.</summary>
    internal bool IsNear(Vector3 at)
    {
        const float farthest = 45;
        return MathF.Abs(Vector3.Dot(at - eye, Right)) < farthest;
    }

    public int Add(Vector3 at, Vector4 light, Vector2 uv)
    {
        if (cornerCount == Capacity)
            return Capacity - 1;

        corners[cornerCount] = new Corner(Space.ToWorld(at), light * Strength, uv);
        return cornerCount++;
    }

    public void Triangle(int a, int b, int c)
    {
        if (indexCount + 3 > indices.Length)
            return;

        indices[indexCount++] = (ushort)a;
        indices[indexCount++] = (ushort)b;
        indices[indexCount++] = (ushort)c;
    }

    /// <summary>A picture spanned by two half axes around its centre.</summary>
    public void Picture(EffectSprite sprite, Vector3 center, Vector3 x, Vector3 y, Vector4 light)
    {
        var (from, to) = EffectSprites.Area(sprite);
        var a = Add(center - x - y, light, from);
        var b = Add(center + x - y, light, new Vector2(to.X, from.Y));
        var c = Add(center + x + y, light, to);
        var d = Add(center - x + y, light, new Vector2(from.X, to.Y));
        Triangle(a, b, c);
        Triangle(a, c, d);
    }

    /// <summary>A picture that faces the camera; <paramref name="turn"/> is in radians.</summary>
    public void Billboard(EffectSprite sprite, Vector3 center, float size, float turn, Vector4 light)
    {
        var (sin, cos) = MathF.SinCos(turn);
        Picture(sprite, center, (Right * cos + Up * sin) * size * 0.5f, (Up * cos - Right * sin) * size * 0.5f, light);
    }

    /// <summary>Darkens what has been drawn so far. Several effects at once make it no darker than the darkest of them.</summary>
    /// <param name="left">The part of the light that stays.</param>
    public void Dim(float left)
    {
        if (left >= daylight)
            return;

        // It covers the picture, however large the effect is.
        var (space, strength) = (Space, Strength);
        (Space, Strength) = (EffectSpace.World, 1);
        Picture(EffectSprite.Solid, eye + Vector3.Cross(Right, Up), Right * 4f, Up * 4f, new Vector4(0f, 0f, 0f, 1f - left / daylight));
        (Space, Strength) = (space, strength);
        daylight = left;
    }

    internal void Begin(Camera camera)
    {
        cornerCount = indexCount = 0;
        daylight = 1;
        Space = EffectSpace.World;
        eye = camera.Transform.Position;
        Right = camera.Transform.Right;
        Up = camera.Transform.Up;
    }

    internal void Collect(Camera camera)
    {
        for (var i = 0; i < Sources.Count; i++)
            if (camera.Shows(Sources[i].Object))
                Sources[i].Draw(this);
    }

    internal void Draw()
    {
        if (indexCount == 0)
            return;
        if (material == null)
        {
            if (Shader.Find("Effect") is not { } shader)
                return;
            material = new Material(shader);
            material.SetTexture(Shader.Id("sprites"), Content.Find<Texture>(EffectSprites.TextureName));
        }

        var device = GraphicsDevice.Current;
        var vertices = MemoryMarshal.AsBytes(corners.AsSpan(0, cornerCount));
        if (mesh == 0)
            mesh = device.CreateMesh(Layout, vertices, indices.AsSpan(0, indexCount), dynamic: true);
        else
            device.UpdateMesh(mesh, vertices, indices.AsSpan(0, indexCount));
        material.Use();
        if (Engine.Draw.Program != null)
            device.Draw(mesh);
    }

    [StructLayout(LayoutKind.Sequential)]
    private readonly record struct Corner(Vector3 At, Vector4 Light, Vector2 Uv);
}
