using System.Numerics;
using Engine;

namespace ContentBuilder;

/// <summary>
/// Forms props out of a few rounded shapes. Shapes are given in the prop's own space, in which z points to the viewer, as
/// one draws a thing from its front; <see cref="Stand"/> decides where it stands in the place.
/// </summary>
internal sealed partial class Sculptor
{
    private const float TextureSize = 2f;
    private const float SoftCorner = 0.35f;

    private readonly Clay[] clay = [.. Enum.GetValues<Surface>().Select(_ => new Clay())];
    private Matrix4x4 stand = Matrix4x4.Identity;
    private Vector3 towardsCamera = Vector3.UnitZ;

    /// <summary>A field, not a property: a structure must be changed in place.</summary>
    public Dice Dice = new(1);

    /// <summary>The direction that leaf cards turn to.</summary>
    public Vector3 TowardsCamera { get; set; } = Vector3.UnitZ;

    /// <summary>How much colours vary over a surface.</summary>
    public float Mottling { get; init; } = 0.24f;

    public List<Lamp> Lamps { get; } = [];

    /// <summary>Where fires burn: the ambient particles start there.</summary>
    public List<Vector3> Fires { get; } = [];

    public Clay this[Surface surface] => clay[(int)surface];

    public void Stand(Vector3 at, float turn, float size)
    {
        // The world's z points away from the viewer: here, and only here, props are mirrored.
        stand = Matrix4x4.CreateScale(size, size, -size) * Matrix4x4.CreateRotationY(turn) * Matrix4x4.CreateTranslation(at);
        towardsCamera = Vector3.TransformNormal(TowardsCamera, Matrix4x4.CreateRotationY(-turn) * Matrix4x4.CreateScale(1, 1, -1));
    }

    public Vector3 InPlace(Vector3 local) => Vector3.Transform(local, stand);

    public void Light(Vector3 at, Vector3 color, float reach, float glow) =>
        Lamps.Add(new Lamp(InPlace(at), color, reach, glow));

    public void Fire(Vector3 at) => Fires.Add(InPlace(at));

    private int Corner(Surface surface, Vector3 at, Vector3 normal, Vector2 texture, Vector3 color, float glow = 0f, float sway = 0f)
    {
        var position = InPlace(at);
        var mottled = color * (1f + Mottling * (Grain.Value(position * 1.7f) - 0.5f));
        return this[surface].Add(new SurfaceVertex
        {
            Position = position,
            Color = Colors.Pack(mottled, 1f),
            Normal = SurfaceVertex.PackNormal(Vector3.Normalize(Vector3.TransformNormal(normal, stand)), sway),
            Lamps = Colors.Pack(Vector3.Zero, glow),
            Uv = texture,
        });
    }

    /// <summary>A box whose shading is slightly round at the edges and whose corners are never quite exact.</summary>
    public void Box(Surface surface, Vector3 center, Vector3 size, Vector3 color, float lean = 0f, float turn = 0f, float taper = 1f, float glow = 0f)
    {
        var pose = Matrix4x4.CreateFromYawPitchRoll(turn, 0f, lean) * Matrix4x4.CreateTranslation(center);
        var half = size * 0.5f;
        var wobble = MathF.Min(half.X, MathF.Min(half.Y, half.Z)) * 0.08f;
        Span<Vector3> corners = stackalloc Vector3[8];
        for (var i = 0; i < 8; i++)
        {
            var narrow = (i & 2) != 0 ? taper : 1f;
            corners[i] = new Vector3(
                ((i & 1) != 0 ? half.X : -half.X) * narrow + Dice.Around(wobble),
                ((i & 2) != 0 ? half.Y : -half.Y) + Dice.Around(wobble),
                ((i & 4) != 0 ? half.Z : -half.Z) * narrow + Dice.Around(wobble));
        }
        var offset = new Vector2(Dice.Next(), Dice.Next());
        Face(corners, 1, 3, 7, 5, Vector3.UnitX);
        Face(corners, 0, 2, 6, 4, -Vector3.UnitX);
        Face(corners, 2, 3, 7, 6, Vector3.UnitY);
        Face(corners, 0, 1, 5, 4, -Vector3.UnitY);
        Face(corners, 4, 5, 7, 6, Vector3.UnitZ);
        Face(corners, 0, 1, 3, 2, -Vector3.UnitZ);

        void Face(Span<Vector3> all, int a, int b, int c, int d, Vector3 normal) =>
            this[surface].Quad(Point(all[a], normal), Point(all[b], normal), Point(all[c], normal), Point(all[d], normal));

        int Point(Vector3 corner, Vector3 normal)
        {
            var round = Vector3.Normalize(Vector3.Lerp(normal, Vector3.Normalize(corner / half), SoftCorner));
            return Corner(surface, Vector3.Transform(corner, pose), Vector3.TransformNormal(round, pose),
                Flatten(corner, normal) / TextureSize + offset, color, glow);
        }
    }

    /// <summary>A round body drawn by its outline: each point is a radius and a height, from the bottom up.</summary>
    public void Turned(Surface surface, Vector3 foot, ReadOnlySpan<Vector2> outline, int sides, Vector3 color, float glow = 0f)
    {
        Span<Vector3> path = stackalloc Vector3[outline.Length];
        Span<float> radii = stackalloc float[outline.Length];
        for (var i = 0; i < outline.Length; i++)
        {
            path[i] = foot + Vector3.UnitY * outline[i].Y;
            radii[i] = outline[i].X;
        }
        Tube(surface, path, radii, sides, color, color, glow, upright: true);
    }

    /// <summary>A tube along a path, for trunks, branches, horns, ribs and poles.</summary>
    public void Tube(Surface surface, ReadOnlySpan<Vector3> path, ReadOnlySpan<float> radii, int sides,
        Vector3 color, Vector3 tipColor, float glow = 0f, bool upright = false)
    {
        Span<int> before = stackalloc int[sides + 1];
        Span<int> ring = stackalloc int[sides + 1];
        var length = 0f;
        for (var i = 0; i < path.Length; i++)
        {
            var along = Vector3.Normalize(path[Math.Min(i + 1, path.Length - 1)] - path[Math.Max(i - 1, 0)]);
            if (upright)
                along = Vector3.UnitY;
            if (i > 0)
                length += Vector3.Distance(path[i], path[i - 1]);
            var side = Vector3.Normalize(Vector3.Cross(along, MathF.Abs(along.Z) > 0.9f ? Vector3.UnitX : Vector3.UnitZ));
            var front = Vector3.Cross(side, along);
            var slope = Slope(path, radii, i);
            var tint = Vector3.Lerp(color, tipColor, i / (path.Length - 1f));
            for (var s = 0; s <= sides; s++)
            {
                var angle = s * MathF.Tau / sides;
                var outward = side * MathF.Cos(angle) + front * MathF.Sin(angle);
                ring[s] = Corner(surface, path[i] + outward * radii[i], Vector3.Normalize(outward + along * slope),
                    new Vector2((float)s / sides * MathF.Max(1f, MathF.Round(radii[0] * 3f)), length / TextureSize), tint, glow);
            }
            if (i > 0)
                for (var s = 0; s < sides; s++)
                    this[surface].Quad(before[s], before[s + 1], ring[s + 1], ring[s]);
            ring.CopyTo(before);
        }
    }

    /// <summary>A sheet between four corners, divided so that baked light stays fine; it may sag in the middle.</summary>
    public void Sheet(Surface surface, Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector3 color, float step = 1.2f, float sag = 0f)
    {
        var normal = Vector3.Normalize(Vector3.Cross(b - a, d - a));
        float width = Vector3.Distance(a, b), height = Vector3.Distance(a, d);
        int columns = Math.Max(1, (int)MathF.Round(width / step)), rows = Math.Max(1, (int)MathF.Round(height / step));
        var offset = new Vector2(Dice.Next(), 0f);
        var first = this[surface].Vertices.Count;
        for (var y = 0; y <= rows; y++)
            for (var x = 0; x <= columns; x++)
            {
                float u = (float)x / columns, v = (float)y / rows;
                Corner(surface, Vector3.Lerp(Vector3.Lerp(a, b, u), Vector3.Lerp(d, c, u), v) - Vector3.UnitY * (sag * 4f * u * (1f - u)), normal,
                    new Vector2(u * width, v * height) / TextureSize + offset, color);
            }
        for (var y = 0; y < rows; y++)
            for (var x = 0; x < columns; x++)
            {
                var corner = first + y * (columns + 1) + x;
                this[surface].Quad(corner, corner + 1, corner + columns + 2, corner + columns + 1);
            }
    }

    private static float Slope(ReadOnlySpan<Vector3> path, ReadOnlySpan<float> radii, int i)
    {
        int next = Math.Min(i + 1, path.Length - 1), last = Math.Max(i - 1, 0);
        return (radii[last] - radii[next]) / MathF.Max(Vector3.Distance(path[next], path[last]), 0.01f);
    }

    private static Vector2 Flatten(Vector3 point, Vector3 normal) =>
        normal.X != 0f ? new Vector2(point.Z, point.Y)
        : normal.Y != 0f ? new Vector2(point.X, point.Z)
        : new Vector2(point.X, point.Y);
}
