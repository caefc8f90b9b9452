using System.Numerics;
using System.Runtime.InteropServices;

namespace ContentBuilder;

/// <summary>Turns the pieces of a figure into meshes: surface, colour, bones, face and ambient shade.</summary>
internal sealed class FigureSculptor
{
    private const int MostSamples = 1_500_000;

    /// <summary>Smallest detail worth keeping, as a share of the height.</summary>
    private const float FinestDent = 0.002f;

    /// <summary>What the first mesh, from which all others come, may lack.</summary>
    private const float RoughDent = 0.004f;

    /// <summary>Beyond this a figure would fall apart, however many triangles it still has.</summary>
    private const float CoarsestDent = 0.1f;

    /// <summary>From so many times the wanted triangles on, edges are sorted before they go.</summary>
    private const float WorthSorting = 1.8f;

    private readonly IReadOnlyList<Piece> pieces;
    private readonly IReadOnlyList<FaceArea> faces;
    private readonly float height;
    private readonly float finestCell;
    private readonly AmbientShade shade;
    private readonly MeshSimplifier[] simplifiers;
    private float tolerance;
    private bool isSwept;

    /// <param name="finestCell">How finely the surface is measured at least where shapes are thin, as a share of the height.</param>
    public FigureSculptor(IReadOnlyList<Piece> pieces, IReadOnlyList<FaceArea> faces, float height, float finestCell = 0.0035f)
    {
        this.pieces = pieces;
        this.faces = faces;
        this.height = height;
        this.finestCell = finestCell;
        shade = new AmbientShade(pieces, height);
        simplifiers = new MeshSimplifier[pieces.Count];
        tolerance = height * FinestDent;
        Parallel.For(0, pieces.Count, i => simplifiers[i] = Carve(pieces[i]));
    }

    /// <summary>The figure with no more than these triangles. Each call can only give up further details, so begin with the largest mesh.</summary>
    public FigureMesh Build(int mostTriangles)
    {
        if (!isSwept)
            Sweep((int)(mostTriangles * WorthSorting));
        while (true)
        {
            Parallel.For(0, pieces.Count, i => simplifiers[i].Simplify(tolerance / pieces[i].Detail));
            if (TriangleCount <= mostTriangles || tolerance > height * CoarsestDent)
                break;
            tolerance *= 1.06f;
        }

        var writer = new VertexWriter(faces, shade, height);
        for (var i = 0; i < pieces.Count; i++)
        {
            var surface = simplifiers[i].ToMesh();
            Settle(pieces[i], surface);
            writer.Write(pieces[i], surface);
        }
        return writer.Finish();
    }

    private int TriangleCount => simplifiers.Sum(simplifier => simplifier.TriangleCount);

    /// <summary>Takes the mesh near to its size, which halves the time of simplifying.</summary>
    private void Sweep(int triangles)
    {
        for (var dent = height * RoughDent; TriangleCount > triangles && dent < height * CoarsestDent; dent *= 1.6f)
            Parallel.For(0, pieces.Count, i => simplifiers[i].Sweep(dent / pieces[i].Detail));
        isSwept = true;
    }

    private MeshSimplifier Carve(Piece piece)
    {
        var cell = CellSize(piece);
        var surface = SurfaceExtractor.Extract(piece, cell, height * RoughDent / piece.Detail);
        surface.RemoveCrumbs(cell);
        RemoveHidden(piece, surface);
        for (var i = 0; i < piece.Paints.Count; i++)
        {
            var paint = i + 1;
            SurfaceSplitter.Split(surface, piece.Paints[i], DistancesTo(piece.Paints[i], surface), zone => Zone.Painted(zone, paint));
        }

        var bends = piece.Solids.Any(shape => shape.Bond.Bone != piece.Solids[0].Bond.Bone);
        return new MeshSimplifier(surface, bends ? 2e-5f : 2e-6f);
    }

    private static float[] DistancesTo(ISolid solid, SurfaceMesh surface)
    {
        var distances = new float[surface.Positions.Count];
        solid.Distances(CollectionsMarshal.AsSpan(surface.Positions), distances);
        return distances;
    }

    /// <summary>
    /// Puts the vertices back onto the surface from which simplifying has moved them, and tucks in those
    /// that another piece covers, so that they do not show through it.
    /// </summary>
    private void Settle(Piece piece, SurfaceMesh surface)
    {
        var isTucked = new bool[surface.Positions.Count];
        Array.Fill(isTucked, true);
        for (var i = 0; i < surface.Corners.Count; i++)
            isTucked[surface.Corners[i]] &= Zone.IsCovered(surface.Zones[i / 3]);

        var points = CollectionsMarshal.AsSpan(surface.Positions);
        var distances = DistancesTo(piece, surface);
        var normals = new Vector3[points.Length];
        piece.Normals(points, height * 0.001f, normals);
        for (var i = 0; i < points.Length; i++)
            points[i] -= normals[i] * (distances[i] + (isTucked[i] ? height * 0.005f : 0));
    }

    /// <summary>Fine enough for the thinnest shape and painted line, coarse enough to stay affordable.</summary>
    private float CellSize(Piece piece)
    {
        var half = piece.Solids.Min(shape => shape.Thickness) * 0.5f;
        if (piece.Wall > 0)
            half = Math.Min(half, piece.Wall * 0.5f);
        foreach (var paint in piece.Paints)
            half = Math.Min(half, paint.Shapes.Min(shape => shape.Thickness) * 0.8f);

        var size = piece.Sculpted.Size;
        var affordable = MathF.Cbrt(size.X * size.Y * size.Z / MostSamples);
        return Math.Max(affordable, Math.Clamp(half * 1.3f, height * finestCell, height * 0.016f));
    }

    /// <summary>
    /// Drops what lies deep inside other pieces, such as skin under armour, and draws a clean line where
    /// the piece meets them.
    /// </summary>
    private void RemoveHidden(Piece piece, SurfaceMesh surface)
    {
        var depth = height * 0.004f;
        var hidden = new List<bool>(new bool[surface.Positions.Count]);
        foreach (var cover in pieces)
        {
            if (cover == piece || cover.Held != piece.Held || cover.Wall > 0 || !cover.Bounds.Overlaps(piece.Bounds))
                continue;

            var distances = new float[surface.Positions.Count];
            Array.Fill(distances, height * 0.02f);
            cover.Approach(CollectionsMarshal.AsSpan(surface.Positions), distances);
            SurfaceSplitter.Split(surface, cover, distances, Zone.Covered);
            hidden.AddRange(new bool[surface.Positions.Count - distances.Length]);

            // Only what moves along with its cover is out of sight for good: an arm may come out of the breastplate.
            var deep = Enumerable.Range(0, distances.Length).Where(i => distances[i] < -depth && !hidden[i]).ToArray();
            var points = Array.ConvertAll(deep, i => surface.Positions[i]);
            var own = BoneShare.Of(piece, points, height);
            var covers = BoneShare.Of(cover, points, height);
            for (var i = 0; i < deep.Length; i++)
                hidden[deep[i]] = own[i].First == covers[i].First;
        }

        surface.Keep(i => !hidden[surface.Corners[i * 3]] || !hidden[surface.Corners[i * 3 + 1]] || !hidden[surface.Corners[i * 3 + 2]]);
    }
}
