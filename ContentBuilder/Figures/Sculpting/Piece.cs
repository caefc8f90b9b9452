using System.Numerics;
using System.Runtime.Intrinsics;
using Engine;

namespace ContentBuilder;

/// <summary>Shapes of one material that melt into one surface. Pieces meet each other with a crisp edge.</summary>
internal sealed class Piece : ISolid
{
    private readonly Shape[] solids;
    private readonly Shape[] cuts;
    private readonly float widestBlend;

    /// <param name="wall">Wall thickness of a hollow piece (hood, open helmet); 0 is solid.</param>
    public Piece(IEnumerable<Shape> shapes, float wall)
    {
        var cutting = shapes.ToLookup(shape => shape.Bond.Cuts);
        solids = [.. cutting[false]];
        cuts = [.. cutting[true]];
        widestBlend = solids.Concat(cuts).Select(shape => shape.Bond.Blend).DefaultIfEmpty().Max();
        Wall = wall;

        // Where shapes melt together, the surface swells beyond both.
        var swelling = solids.Select(shape => shape.Bond.Blend * 0.6f).DefaultIfEmpty().Max();
        Bounds = solids.Select(shape => shape.Bounds).DefaultIfEmpty().Aggregate((all, one) => all.Including(one)).Grown(wall + swelling);
        Sculpted = Bounds;
    }

    /// <summary>A piece with only some of the shapes: those that matter somewhere.</summary>
    private Piece(Piece whole, Shape[] solids, Shape[] cuts)
    {
        this.solids = solids;
        this.cuts = cuts;
        widestBlend = whole.widestBlend;
        Wall = whole.Wall;
        Bounds = whole.Bounds;
        Finish = whole.Finish;
    }

    /// <summary>The shapes that add matter.</summary>
    public IReadOnlyList<Shape> Solids => solids;

    public float Wall { get; }

    public Bounds Bounds { get; }

    /// <summary>The part of its bounds where a mesh is wanted: a picture may not show the rest.</summary>
    public Bounds Sculpted { get; set; }

    public Finish Finish { get; init; }

    /// <summary>Soft patches of another colour on the surface.</summary>
    public IReadOnlyList<Stain> Stains { get; init; } = [];

    /// <summary>Areas in another colour with a crisp edge: hems, stripes, emblems. Later ones lie on top.</summary>
    public IReadOnlyList<Paint> Paints { get; init; } = [];

    /// <summary>The face is painted on this piece.</summary>
    public bool CarriesFace { get; init; }

    /// <summary>Held in a hand: it neither darkens the body nor is darkened by it.</summary>
    public bool Held { get; init; }

    /// <summary>For cloth that hangs over both legs.</summary>
    public Skirt? Skirt { get; init; }

    /// <summary>More than 1 keeps more triangles than usual, less than 1 fewer.</summary>
    public float Detail { get; init; } = 1;

    public Vector256<float> Distance(in PointPack points)
    {
        var solid = Vector256.Create(float.MaxValue);
        foreach (var shape in solids)
        {
            var blend = Vector256.Create(shape.Bond.Blend);
            if (shape.Bond.Side != 0)
                blend = Pack.Select(Vector256.LessThan(points.X * shape.Bond.Side, Vector256<float>.Zero), Vector256<float>.Zero, blend);
            solid = SmoothMin(solid, shape.Distance(points), blend);
        }

        if (Wall > 0)
            solid = Vector256.Abs(solid) - Vector256.Create(Wall * 0.5f);

        foreach (var shape in cuts)
            solid = -SmoothMin(-solid, shape.Distance(points), Vector256.Create(shape.Bond.Blend));
        return solid;
    }

    /// <summary>Lowers the distances of those points that are nearer to this piece.</summary>
    public void Approach(ReadOnlySpan<Vector3> points, Span<float> nearest)
    {
        Span<Vector3> some = stackalloc Vector3[PointPack.Size];
        Span<int> indices = stackalloc int[PointPack.Size];
        var count = 0;
        for (var i = 0; i <= points.Length; i++)
        {
            if (i < points.Length)
            {
                if (Bounds.DistanceTo(points[i]) >= nearest[i])
                    continue;

                (some[count], indices[count]) = (points[i], i);
                count++;
            }
            if (count < PointPack.Size && (i < points.Length || count == 0))
                continue;

            var distances = Distance(PointPack.Of(some[..count]));
            for (var lane = 0; lane < count; lane++)
                nearest[indices[lane]] = Math.Min(nearest[indices[lane]], distances[lane]);
            count = 0;
        }
    }

    /// <summary>The same surface within a ball, from the shapes that reach into it: far quicker to measure.</summary>
    public Piece Near(Vector3 middle, float radius)
    {
        // Stretched shapes understate their distance, hence the generous reach.
        var reach = 3 * radius + widestBlend + Wall;
        var nearest = float.MaxValue;
        Span<float> distances = stackalloc float[solids.Length];
        for (var i = 0; i < solids.Length; i++)
            nearest = Math.Min(nearest, distances[i] = solids[i].Distance(middle));

        var near = new List<Shape>();
        for (var i = 0; i < solids.Length; i++)
            if (distances[i] <= Math.Max(nearest, 0) + reach)
                near.Add(solids[i]);
        return new Piece(this, [.. near], Array.FindAll(cuts, cut => cut.Distance(middle) <= Math.Max(-nearest, 0) + reach));
    }

    private static Vector256<float> SmoothMin(Vector256<float> a, Vector256<float> b, Vector256<float> blend)
    {
        var overlap = Vector256.Max(blend - Vector256.Abs(a - b), Vector256<float>.Zero);
        return Vector256.Min(a, b) - overlap * overlap / Vector256.Max(blend, Vector256.Create(1e-9f)) * 0.25f;
    }
}
