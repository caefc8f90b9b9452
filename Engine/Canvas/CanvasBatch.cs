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

    private const float SameScale = 1e-4f;

    private static readonly VertexLayout Layout = new(
        Unsafe.SizeOf<BatchVertex>(),
        new VertexPart(0, 3, VertexPartType.Float, false, 0),
        new VertexPart(4, 2, VertexPartType.Float, false, 12),
        new VertexPart(5, 2, VertexPartType.Float, false, 20),
        new VertexPart(1, 4, VertexPartType.UnsignedByte, true, 28),
        new VertexPart(2, 4, VertexPartType.UnsignedByte, true, 32));

    private static readonly int ToClip = Shader.Id("toClip"), Sprites = Shader.Id("sprites"), Letters = Shader.Id("letters");
    private static readonly int Grey = Shader.Id("grey"), Glow = Shader.Id("glow");

    private readonly List<DrawCall> calls = [];
    private readonly Material? standard = Shader.Find("Canvas") is { } shader ? new Material(shader) : null;
    private BatchVertex[] vertices = new BatchVertex[4096];
    private int[] indices = new int[6144];
    private int vertexCount, indexCount;
    private DrawCall current;
    private CanvasView view;
    private int mesh;

    public void Begin(in CanvasView onto)
    {
        view = onto;
        calls.Clear();
        (vertexCount, indexCount) = (0, 0);
        current = default;
    }

    public void Add(CanvasLayer layer)
    {
        var root = layer.Tree.Root;
        var scale = root.ScaleFactor;
        foreach (ref readonly var item in CollectionsMarshal.AsSpan(layer.Items))
        {
            ref readonly var state = ref layer.Tree.StateOf(item);
            var tint = state.Tint * item.Graphic.Tint;
            if ((tint.A * item.Graphic.Color.A > 0 || item.Step != DrawStep.Draw) && (item.Graphic.Mesh.Count > 0 || item.Graphic.Replacement != null))
                Add(item, new Placement(item.Graphic, view, scale, state.Nudge), view.InWorld ? view.Surface : layer.Tree.ClipOf(item), tint, state.Grey);
        }
    }

    public void Draw()
    {
        CloseCall();
        if (calls.Count == 0)
            return;

        var device = GraphicsDevice.Current;
        var data = MemoryMarshal.AsBytes(vertices.AsSpan(0, vertexCount));
        if (mesh == 0)
            mesh = device.CreateMesh(Layout, data, indices.AsSpan(0, indexCount), dynamic: true);
        else
            device.UpdateMesh(mesh, data, indices.AsSpan(0, indexCount));

        device.SetTarget(view.Target?.Target ?? 0);
        Shader.Globals.Set(ToClip, view.ToClip);
        foreach (ref readonly var call in CollectionsMarshal.AsSpan(calls))
            Draw(call, device);
        device.SetScissor(null);
    }

    private void Draw(in DrawCall call, IGraphicsDevice device)
    {
        Shader.Globals.Set(Sprites, call.Sprites);
        Shader.Globals.Set(Letters, call.Letters);
        var material = call.Material ?? standard;
        material?.Use(call.Step == DrawStep.Draw ? 0 : 1);
        if (material == null || Engine.Draw.Program == null)
            return;

        if (call.MaskLevel > 0 || call.Step != DrawStep.Draw)
        {
            device.SetState(material.Shader.Pass(0).State with
            {
                Stencil = call.Step switch { DrawStep.OpenMask => Stencil.Raise, DrawStep.CloseMask => Stencil.Lower, _ => Stencil.Inside },
                StencilLevel = call.MaskLevel,
                HidesColor = call.Step != DrawStep.Draw,
            });
        }
        device.SetScissor(call.Clip);
        device.Draw(mesh, call.FirstIndex, call.IndexCount);
    }

    private void Add(in DrawItem item, in Placement placement, Rect clip, Color tint, float grey)
    {
        var graphic = item.Graphic;
        var bounds = view.InWorld ? view.Surface : placement.BoundsOf(graphic);
        if (!bounds.Overlaps(clip) && graphic.Replacement == null)
            return;

        // What the standard shader knows goes into the vertices, so that such materials need no draw call of their own.
        var material = graphic.Material;
        var glow = 0f;
        if (material != null && material.Shader == standard?.Shader)
        {
            glow = material.GetFloat(Glow);
            grey = Math.Max(grey, material.GetFloat(Grey));
            material = null;
        }

        UseCall(item, material, bounds, clip);
        var first = vertexCount;
        var mode = new Color32(graphic.MainTexture == null ? PlainColor : (byte)0, ToByte(grey), ToByte(CopyFor(graphic.TexelsPerUnit, placement) / SmallestCopy), ToByte(glow));
        if (graphic.Replacement is { } replacement)
        {
            AddVertices(replacement, placement, tint, mode);
            AddIndices(replacement.GetIndices(), first);
            return;
        }
        AddVertices(graphic, placement, tint, mode);
        AddIndices(graphic.Mesh.Indices, first);
    }

    /// <summary>A graphic that is not cut off fits into a call with another cutting edge, as long as that one does not cut it either.</summary>
    private void UseCall(in DrawItem item, Material? material, Rect bounds, Rect clip)
    {
        var texture = item.Graphic.MainTexture;
        var hasLetters = item.Graphic.HasLetters;
        Texture? sprites = hasLetters ? current.Sprites : texture ?? current.Sprites, letters = hasLetters ? texture : current.Letters;
        var fits = current.Step == item.Step && item.Step == DrawStep.Draw && current.Material == material && current.MaskLevel == item.MaskLevel
            && (current.Sprites == null || current.Sprites == sprites) && (current.Letters == null || current.Letters == letters)
            && (current.Clip == clip || (clip.Contains(bounds) && current.Clip.Contains(bounds)));
        if (!fits || indexCount == current.FirstIndex)
        {
            CloseCall();
            current = new DrawCall { Material = material, Clip = clip, Step = item.Step, MaskLevel = item.MaskLevel, FirstIndex = indexCount };
            (sprites, letters) = (hasLetters ? null : texture, hasLetters ? texture : null);
        }
        (current.Sprites, current.Letters) = (sprites, letters);
    }

    private void CloseCall()
    {
        if (indexCount == current.FirstIndex)
            return;

        current.IndexCount = indexCount - current.FirstIndex;
        calls.Add(current);
        current.FirstIndex = indexCount;
    }

    private void AddVertices(Graphic graphic, in Placement placement, Color tint, Color32 mode)
    {
        var source = graphic.Mesh.Vertices;
        var target = NextVertices(source.Length);
        Color32 tintBytes = tint;
        for (var i = 0; i < source.Length; i++)
        {
            ref readonly var from = ref source[i];
            ref var to = ref target[i];
            to.Position = placement.ToPixels(from.Position);
            to.Uv = new Vector2(from.Uv0.X, from.Uv0.Y);
            to.Uv1 = new Vector2(from.Uv1.X, from.Uv1.Y);
            to.Color = Multiply(from.Color, tintBytes);
            to.Mode = graphic.HasLetters ? new Color32(255, ToByte(from.Uv0.Z), ToByte(Math.Max(from.Uv0.W * placement.Growth / SteepestEdge, 1 / 255f)), 0) : mode;
        }
    }

    private void AddVertices(Mesh source, in Placement placement, Color tint, Color32 mode)
    {
        var positions = source.GetVertices();
        var uvs = source.GetUv(0);
        var colors = source.GetColors();
        var target = NextVertices(positions.Length);
        Color32 tintBytes = tint;
        for (var i = 0; i < positions.Length; i++)
        {
            target[i] = new BatchVertex
            {
                Position = placement.ToPixels(positions[i]),
                Uv = uvs.IsEmpty ? default : uvs[i],
                Color = colors.IsEmpty ? tintBytes : Multiply(colors[i], tintBytes),
                Mode = mode,
            };
        }
    }

    private Span<BatchVertex> NextVertices(int count)
    {
        if (vertexCount + count > vertices.Length)
            Array.Resize(ref vertices, Math.Max(vertices.Length * 2, vertexCount + count));
        vertexCount += count;
        return vertices.AsSpan(vertexCount - count, count);
    }

    private Span<int> NextIndices(int count)
    {
        if (indexCount + count > indices.Length)
            Array.Resize(ref indices, Math.Max(indices.Length * 2, indexCount + count));
        indexCount += count;
        return indices.AsSpan(indexCount - count, count);
    }

    private void AddIndices(ReadOnlySpan<ushort> source, int first)
    {
        var target = NextIndices(source.Length);
        for (var i = 0; i < source.Length; i++)
            target[i] = first + source[i];
    }

    private void AddIndices(ReadOnlySpan<int> source, int first)
    {
        var target = NextIndices(source.Length);
        for (var i = 0; i < source.Length; i++)
            target[i] = first + source[i];
    }

    /// <summary>
    /// Which of a texture's smaller copies a picture is read from: the smallest that still has a texel for each pixel. The
    /// graphics card would choose by how much each quad is squeezed, which is wrong for the short edges of frames.
    /// </summary>
    private static float CopyFor(float texelsPerUnit, in Placement placement) =>
        texelsPerUnit <= 0 ? 0 : MathF.Max(0, MathF.Log2(texelsPerUnit / placement.PixelsPerUnit) - 0.5f);

    private static Color32 Multiply(Color32 a, Color32 b) => b == White ? a : new Color32(Part(a.R, b.R), Part(a.G, b.G), Part(a.B, b.B), Part(a.A, b.A));

    private static byte Part(byte a, byte b) => (byte)((a * b + 127) / 255);

    private static byte ToByte(float part) => (byte)(Math.Clamp(part, 0, 1) * 255 + 0.5f);

    private static readonly Color32 White = new(255, 255, 255);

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

    private struct DrawCall
    {
        public Texture? Sprites;
        public Texture? Letters;
        public Material? Material;
        public Rect Clip;
        public DrawStep Step;
        public int MaskLevel;
        public int FirstIndex;
        public int IndexCount;
    }

    /// <summary>Where a graphic's mesh lies on the screen. What is neither turned nor grown starts on whole pixels, which keeps it sharp.</summary>
    private readonly struct Placement
    {
        private readonly Matrix4x4 matrix;
        private readonly Nudge nudge;
        private readonly Vector2 snap;
        private readonly bool snapsVertices;
        private readonly bool isFlat;

        public Placement(Graphic graphic, in CanvasView view, float scale, Nudge nudge)
        {
            matrix = graphic.Transform.LocalToWorld;
            this.nudge = nudge;
            isFlat = !view.InWorld;
            var isUpright = isFlat && matrix.M12 == 0 && matrix.M21 == 0 && Math.Abs(matrix.M11 - scale) < SameScale && Math.Abs(matrix.M22 - scale) < SameScale && nudge.Scale == 1;
            snapsVertices = isUpright && !graphic.HasLetters;
            PixelsPerUnit = isUpright ? scale : matrix.GetScale() * nudge.Scale * view.PixelsPerUnitAt(matrix.Translation);
            Growth = PixelsPerUnit / graphic.PixelsPerUnit;
            if (!isUpright || snapsVertices)
                return;

            // Letters keep their distances; only the corner of their rectangle moves onto a pixel.
            var rect = graphic.Rectangle.Rect;
            var corner = ToPixels(new Vector3(rect.X, rect.Y, 0));
            snap = new Vector2(MathF.Round(corner.X) - corner.X, MathF.Round(corner.Y) - corner.Y);
        }

        public float PixelsPerUnit { get; }

        /// <summary>How much larger it is shown than its mesh was built for.</summary>
        public float Growth { get; }

        public Vector3 ToPixels(Vector3 point)
        {
            var at = Vector3.Transform(point, matrix);
            if (!isFlat)
                return at;

            var flat = nudge.IsNone ? new Vector2(at.X, at.Y) : nudge.Apply(new Vector2(at.X, at.Y));
            return snapsVertices ? new Vector3(MathF.Round(flat.X), MathF.Round(flat.Y), 0) : new Vector3(flat + snap, 0);
        }

        public Rect BoundsOf(Graphic graphic)
        {
            var local = graphic.Bounds;
            Vector3 a = ToPixels(new Vector3(local.X, local.Y, 0)), b = ToPixels(new Vector3(local.Right, local.Top, 0));
            if (matrix.M12 == 0 && matrix.M21 == 0)
                return Between(Vector3.Min(a, b), Vector3.Max(a, b));

            Vector3 c = ToPixels(new Vector3(local.X, local.Top, 0)), d = ToPixels(new Vector3(local.Right, local.Y, 0));
            return Between(Vector3.Min(Vector3.Min(a, b), Vector3.Min(c, d)), Vector3.Max(Vector3.Max(a, b), Vector3.Max(c, d)));
        }

        private static Rect Between(Vector3 low, Vector3 high) => new(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }
}
