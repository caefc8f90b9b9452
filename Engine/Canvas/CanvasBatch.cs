using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Collects the meshes of a frame's graphics and draws them in their order. All go to the graphics card at once; a new
/// draw call begins only where a texture, a material, a mask or a cutting edge changes.
/// </summary>
internal sealed class CanvasBatch
{
    /// <summary>The steepest edge of a letter, in coverage for each unit of its distance field. The shader knows it too.</summary>
    private const float SteepestEdge = 64;

    /// <summary>Number of the smallest copy of a texture that is read. The shader knows it too.</summary>
    private const float SmallestCopy = 8;

    private const byte PlainColor = 64;

    private const int MaskPass = 1, PicturePass = 2;

    /// <summary>So many calls back a graphic looks for one that can take it.</summary>
    private const int LookBack = 8;

    private static readonly Color32 White = new(255, 255, 255);

    private static readonly VertexLayout Layout = new(
        Unsafe.SizeOf<BatchVertex>(),
        new VertexPart(0, 3, VertexPartType.Float, false, 0),
        new VertexPart(4, 2, VertexPartType.Float, false, 12),
        new VertexPart(5, 2, VertexPartType.Float, false, 20),
        new VertexPart(1, 4, VertexPartType.UnsignedByte, true, 28),
        new VertexPart(2, 4, VertexPartType.UnsignedByte, true, 32));

    private static readonly int ToClip = Shader.Id("toClip"), Sprites = Shader.Id("sprites"), Letters = Shader.Id("letters");

    private readonly List<CanvasCall> calls = [];
    private readonly Material? standard = CreateMaterial(fades: false), faded = CreateMaterial(fades: true);
    private BatchVertex[] vertices = new BatchVertex[4096];
    private int[] indices = new int[6144];
    private int callCount, vertexCount, indexCount;
    private CanvasView view;
    private int mesh;

    private ReadOnlySpan<CanvasCall> Calls => CollectionsMarshal.AsSpan(calls)[..callCount];

    public void Begin(in CanvasView onto)
    {
        view = onto;
        (callCount, vertexCount, indexCount) = (0, 0, 0);
    }

    public void Add(CanvasLayer layer)
    {
        var root = layer.Tree.Root;
        var scale = root.ScaleFactor;
        foreach (ref readonly var item in CollectionsMarshal.AsSpan(layer.Items))
        {
            ref readonly var state = ref layer.Tree.StateOf(item);
            var tint = state.Tint * item.Graphic.Tint;
            if ((tint.A * item.Graphic.Color.A > 0 || item.Step != DrawStep.Draw) && item.Graphic.Mesh.Count > 0)
                Add(item, new CanvasPlacement(item.Graphic, view, scale, state.Nudge), view.InWorld ? new CanvasClip(view.Surface) : layer.Tree.ClipOf(item), tint, state.Grey);
        }
    }

    /// <summary>Adds a picture that belongs to no object, over all others.</summary>
    public void Add(Texture picture, Rect area)
    {
        var call = NextCall();
        call.Begin(DrawStep.Draw, 0, null, new CanvasClip(view.Surface), picture);
        call.Add([0, 1, 2, 2, 3, 0], vertexCount);
        var corners = Next(ref vertices, ref vertexCount, 4);
        for (var i = 0; i < corners.Length; i++)
        {
            var at = new Vector2(i / 2, i is 1 or 2 ? 1 : 0);
            corners[i] = new BatchVertex { Position = new Vector3(new Vector2(area.X, area.Y) + at * area.Size, 0), Uv = at, Color = White };
        }
    }

    public void Draw()
    {
        if (callCount == 0)
            return;

        foreach (var call in Calls)
            call.Indices.CopyTo(Next(ref indices, ref indexCount, call.Indices.Length));
        var device = GraphicsDevice.Current;
        var data = MemoryMarshal.AsBytes(vertices.AsSpan(0, vertexCount));
        if (mesh == 0)
            mesh = device.CreateMesh(Layout, data, indices.AsSpan(0, indexCount), dynamic: true);
        else
            device.UpdateMesh(mesh, data, indices.AsSpan(0, indexCount));

        device.SetTarget(view.Target?.Target ?? 0);
        Shader.Globals.Set(ToClip, view.ToClip);
        var first = 0;
        foreach (var call in Calls)
        {
            Draw(call, first, device);
            first += call.Indices.Length;
        }
        device.SetScissor(null);
    }

    private static Material? CreateMaterial(bool fades)
    {
        if (Shader.Find("Canvas") is not { } shader)
            return null;

        var material = new Material(shader);
        material.SetKeyword("FADE", fades);
        return material;
    }

    private void Draw(CanvasCall call, int firstIndex, IGraphicsDevice device)
    {
        Shader.Globals.Set(Sprites, call.Sprites);
        Shader.Globals.Set(Letters, call.Letters);
        // The shape of a mask comes from the standard shader, whatever its graphic looks like.
        var isMask = call.Step != DrawStep.Draw;
        var material = isMask ? standard : call.Material ?? (call.Fades ? faded : standard);
        if (call.Fades)
            call.Clip.ApplyFade();
        material?.Use(isMask ? MaskPass : call.Material == null && call.HasOnlyPictures ? PicturePass : 0);
        if (material == null || Engine.Draw.Program == null)
            return;

        if (call.MaskLevel > 0 || isMask)
        {
            device.SetState(material.Shader.Pass(0).State with
            {
                Stencil = call.Step switch { DrawStep.OpenMask => Stencil.Raise, DrawStep.CloseMask => Stencil.Lower, _ => Stencil.Inside },
                StencilLevel = call.MaskLevel,
                HidesColor = isMask,
            });
        }
        device.SetScissor(call.Clip.Area);
        device.Draw(mesh, firstIndex, call.Indices.Length);
    }

    private void Add(in DrawItem item, in CanvasPlacement placement, in CanvasClip clip, Color tint, float grey)
    {
        var graphic = item.Graphic;
        // What stands in the world may be anywhere.
        var bounds = view.InWorld ? clip.Area : placement.BoundsOf(graphic);
        if (!bounds.Overlaps(clip.Area))
            return;

        // What the standard shader knows goes into the vertices, so that such materials need no draw call of their own.
        var material = graphic.Material;
        var glow = 0f;
        if (material != null && material.Shader == standard?.Shader)
        {
            glow = material.GetFloat(CanvasMaterial.GlowId);
            grey = Math.Max(grey, material.GetFloat(CanvasMaterial.GreyId));
            material = null;
        }

        var call = FindCall(item, material, bounds, clip);
        var first = vertexCount;
        var mode = new Color32(graphic.MainTexture == null ? PlainColor : (byte)0, ToByte(grey), ToByte(CopyFor(graphic.TexelsPerUnit, placement) / SmallestCopy), ToByte(glow));
        AddVertices(graphic, placement, tint, mode);
        call.Add(graphic.Mesh.Indices, first);
    }

    /// <summary>
    /// The call that draws a graphic: the earliest that can take it when nothing that is drawn later touches it, else a new
    /// one. So the frames of many cards are drawn together although each card has a picture from another texture.
    /// </summary>
    private CanvasCall FindCall(in DrawItem item, Material? material, Rect bounds, in CanvasClip clip)
    {
        CanvasCall? earliest = null;
        for (var i = callCount - 1; i >= Math.Max(0, callCount - LookBack); i--)
        {
            if (calls[i].CanTake(item, material, bounds, clip))
                earliest = calls[i];
            if (item.Step != DrawStep.Draw || (i > 0 && calls[i].Touches(bounds)))
                break;
        }

        if (earliest == null)
        {
            earliest = NextCall();
            earliest.Begin(item.Step, item.MaskLevel, material, clip);
        }
        earliest.Take(item.Graphic, bounds);
        return earliest;
    }

    private CanvasCall NextCall()
    {
        if (callCount == calls.Count)
            calls.Add(new CanvasCall());
        return calls[callCount++];
    }

    private void AddVertices(Graphic graphic, in CanvasPlacement placement, Color tint, Color32 mode)
    {
        var source = graphic.Mesh.Vertices;
        var target = Next(ref vertices, ref vertexCount, source.Length);
        Color32 tintBytes = tint;
        var hasLetters = graphic.HasLetters;
        for (var i = 0; i < source.Length; i++)
        {
            ref readonly var from = ref source[i];
            ref var to = ref target[i];
            to.Position = placement.ToPixels(from.Position);
            to.Uv = new Vector2(from.Uv0.X, from.Uv0.Y);
            to.Uv1 = new Vector2(from.Uv1.X, from.Uv1.Y);
            to.Color = Multiply(from.Color, tintBytes);
            to.Mode = hasLetters ? new Color32(255, ToByte(from.Uv0.Z), ToByte(Math.Max(from.Uv0.W * placement.Growth / SteepestEdge, 1 / 255f)), 0) : mode;
        }
    }

    /// <summary>Room for some more, in a list that only grows.</summary>
    private static Span<T> Next<T>(ref T[] list, ref int used, int count)
    {
        if (used + count > list.Length)
            Array.Resize(ref list, Math.Max(list.Length * 2, used + count));
        used += count;
        return list.AsSpan(used - count, count);
    }

    /// <summary>
    /// Which of a texture's smaller copies a picture is read from: the smallest that still has a texel for each pixel. The
    /// graphics card would choose by how much each quad is squeezed, which is wrong for the short edges of frames.
    /// </summary>
    private static float CopyFor(float texelsPerUnit, in CanvasPlacement placement) =>
        texelsPerUnit <= 0 ? 0 : MathF.Max(0, MathF.Log2(texelsPerUnit / placement.PixelsPerUnit) - 0.5f);

    private static Color32 Multiply(Color32 a, Color32 b) => b == White ? a : new Color32(Part(a.R, b.R), Part(a.G, b.G), Part(a.B, b.B), Part(a.A, b.A));

    private static byte Part(byte a, byte b) => (byte)((a * b + 127) / 255);

    private static byte ToByte(float part) => (byte)(Math.Clamp(part, 0, 1) * 255 + 0.5f);

    [StructLayout(LayoutKind.Sequential)]
    private struct BatchVertex
    {
        public Vector3 Position;
        public Vector2 Uv;
        public Vector2 Uv1;
        public Color32 Color;

        /// <summary>Pictures (R = 0) have their grey in G, the copy of the texture in B and their glow in A; where R is a quarter there is no picture; letters (R = 1) the edge's value in G and its steepness in B.</summary>
        public Color32 Mode;
    }
}
