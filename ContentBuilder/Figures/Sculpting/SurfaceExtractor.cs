using System.Numerics;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace ContentBuilder;

/// <summary>
/// Turns a piece into triangles by dual contouring: one vertex in every grid cell that the surface
/// crosses, placed where the tangent planes of the crossings meet, so that edges stay sharp.
/// </summary>
internal sealed class SurfaceExtractor
{
    /// <summary>Samples are taken in blocks of this many each way: far from the surface a whole block is skipped.</summary>
    private const int BlockSize = PointPack.Size;

    private readonly Piece piece;
    private readonly float cell;
    private readonly Vector3 origin;
    private readonly int countX;
    private readonly int countY;
    private readonly int countZ;

    /// <summary>How far the next sample lies along each axis.</summary>
    private readonly int[] strides;

    private readonly float[] field;
    private readonly int[] vertexOfCell;
    private readonly List<(int X, int Y, int Z, Piece Near)> blocks = [];
    private readonly List<(int Lattice, int Axis)> crossings = [];
    private readonly List<int> cells = [];
    private readonly List<PlaneFit> planes = [];
    private readonly SurfaceMesh mesh = new();

    private SurfaceExtractor(Piece piece, float cell)
    {
        this.piece = piece;
        this.cell = cell;
        var bounds = piece.Bounds.Grown(cell * 2);
        origin = bounds.Min;
        countX = CountOf(bounds.Size.X);
        countY = CountOf(bounds.Size.Y);
        countZ = CountOf(bounds.Size.Z);
        strides = [1, countX, countX * countY];
        field = new float[countX * countY * countZ];
        vertexOfCell = new int[field.Length];
        Array.Fill(vertexOfCell, -1);
    }

    public static SurfaceMesh Extract(Piece piece, float cell)
    {
        var extractor = new SurfaceExtractor(piece, cell);
        extractor.SampleField();
        extractor.FindCrossings();
        extractor.PlaceVertices();
        extractor.JoinFaces();
        return extractor.mesh;
    }

    /// <summary>Whole blocks, with one more sample than the size needs.</summary>
    private int CountOf(float size) => ((int)MathF.Ceiling(size / cell) + BlockSize) / BlockSize * BlockSize;

    private int Index(int x, int y, int z) => (z * countY + y) * countX + x;

    private Vector3 PointAt(int x, int y, int z) => origin + new Vector3(x, y, z) * cell;

    private void SampleField()
    {
        for (var z = 0; z < countZ; z += BlockSize)
            for (var y = 0; y < countY; y += BlockSize)
                for (var x = 0; x < countX; x += BlockSize)
                    SampleBlock(x, y, z);
    }

    private void SampleBlock(int x0, int y0, int z0)
    {
        var middle = PointAt(x0, y0, z0) + new Vector3((BlockSize - 1) * cell * 0.5f);

        // Stretched shapes understate their distance, hence the generous reach.
        var reach = BlockSize * cell * 1.8f;
        var atMiddle = piece.Distance(PointPack.Of(middle))[0];
        var isFar = Math.Abs(atMiddle) > reach;
        var near = isFar ? piece : piece.Near(middle, BlockSize * cell * 0.9f);
        if (!isFar)
            blocks.Add((x0, y0, z0, near));

        var steps = Vector256.Create(0f, 1, 2, 3, 4, 5, 6, 7) * cell;
        for (var z = z0; z < z0 + BlockSize; z++)
        {
            for (var y = y0; y < y0 + BlockSize; y++)
            {
                var row = field.AsSpan(Index(x0, y, z), BlockSize);
                var start = PointPack.Of(PointAt(x0, y, z));
                if (isFar)
                    row.Fill(atMiddle);
                else
                    near.Distance(start with { X = start.X + steps }).CopyTo(row);
            }
        }
    }

    /// <summary>Each grid line that the surface crosses gives a tangent plane to the four cells around it.</summary>
    private void FindCrossings()
    {
        var points = new List<Vector3>();
        var normals = Array.Empty<Vector3>();
        foreach (var (x, y, z, near) in blocks)
        {
            var first = crossings.Count;
            points.Clear();
            FindCrossings(x, y, z, points);
            if (normals.Length < points.Count)
                normals = new Vector3[points.Count * 2];
            near.Normals(CollectionsMarshal.AsSpan(points), cell * 0.08f, normals);
            for (var i = 0; i < points.Count; i++)
                AddPlanes(crossings[first + i], points[i], normals[i]);
        }
    }

    /// <param name="points">Gets the place of each crossing in the block that begins here.</param>
    private void FindCrossings(int x0, int y0, int z0, List<Vector3> points)
    {
        for (var z = Math.Max(z0, 1); z < Math.Min(z0 + BlockSize, countZ - 1); z++)
            for (var y = Math.Max(y0, 1); y < Math.Min(y0 + BlockSize, countY - 1); y++)
                for (var x = Math.Max(x0, 1); x < Math.Min(x0 + BlockSize, countX - 1); x++)
                    for (var axis = 0; axis < 3; axis++)
                        AddCrossing(x, y, z, axis, points);
    }

    private void AddCrossing(int x, int y, int z, int axis, List<Vector3> points)
    {
        var lattice = Index(x, y, z);
        float a = field[lattice], b = field[lattice + strides[axis]];
        if (a < 0 == b < 0)
            return;

        crossings.Add((lattice, axis));
        points.Add(PointAt(x, y, z) + new Vector3 { [axis] = a / (a - b) * cell });
    }

    private void AddPlanes((int Lattice, int Axis) crossing, Vector3 point, Vector3 normal)
    {
        var (lattice, sideA, sideB) = (crossing.Lattice, strides[(crossing.Axis + 1) % 3], strides[(crossing.Axis + 2) % 3]);
        AddPlane(lattice, point, normal);
        AddPlane(lattice - sideA, point, normal);
        AddPlane(lattice - sideB, point, normal);
        AddPlane(lattice - sideA - sideB, point, normal);
    }

    private void AddPlane(int at, Vector3 point, Vector3 normal)
    {
        ref var vertex = ref vertexOfCell[at];
        if (vertex < 0)
        {
            vertex = cells.Count;
            cells.Add(at);
            planes.Add(new PlaneFit());
        }
        CollectionsMarshal.AsSpan(planes)[vertex].Add(point, normal);
    }

    private void PlaceVertices()
    {
        for (var i = 0; i < cells.Count; i++)
        {
            var at = cells[i];
            var low = PointAt(at % countX, at / countX % countY, at / (countX * countY)) - new Vector3(cell * 0.1f);
            mesh.Positions.Add(Vector3.Clamp(planes[i].Solve(), low, low + new Vector3(cell * 1.2f)));
        }
    }

    private void JoinFaces()
    {
        foreach (var (lattice, axis) in crossings)
        {
            int sideA = strides[(axis + 1) % 3], sideB = strides[(axis + 2) % 3];
            AddQuad(field[lattice] < 0, lattice - sideA - sideB, lattice - sideB, lattice, lattice - sideA);
        }
    }

    private void AddQuad(bool facesForward, int cellA, int cellB, int cellC, int cellD)
    {
        int a = vertexOfCell[cellA], b = vertexOfCell[cellB], c = vertexOfCell[cellC], d = vertexOfCell[cellD];
        if (!facesForward)
            (b, d) = (d, b);

        // The shorter diagonal follows the shape better.
        var isStraight = Vector3.DistanceSquared(mesh.Positions[a], mesh.Positions[c]) <= Vector3.DistanceSquared(mesh.Positions[b], mesh.Positions[d]);
        mesh.Add(a, b, isStraight ? c : d, 0);
        mesh.Add(isStraight ? a : b, c, d, 0);
    }
}
