using System.Numerics;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace ContentBuilder;

/// <summary>
/// Turns a piece into triangles by dual contouring: one vertex in every grid cell that the surface
/// crosses, placed where the tangent planes of the crossings meet, so that edges stay sharp.
/// Where the surface is flat, a cube of cells shares one vertex: that saves a third of the triangles.
/// </summary>
internal sealed class SurfaceExtractor
{
    /// <summary>Samples are taken in blocks of this many each way: far from the surface a whole block is skipped.</summary>
    private const int BlockSize = PointPack.Size;

    /// <summary>Where the surface bends more within a cube, edges could get lost.</summary>
    private const float SharpestBulge = 0.015f;

    /// <summary>Where the eighths of a cube begin, in halves of its width.</summary>
    private static readonly PointPack Eighths = new(
        Vector256.Create(0f, 1, 0, 1, 0, 1, 0, 1), Vector256.Create(0f, 0, 1, 1, 0, 0, 1, 1), Vector256.Create(0f, 0, 0, 0, 1, 1, 1, 1));

    /// <summary>The grids are large and there are many pieces, so each thread keeps its own for the next piece.</summary>
    [ThreadStatic]
    private static SurfaceExtractor? kept;

    private readonly List<(int X, int Y, int Z, Piece Near)> blocks = [];
    private readonly List<(int Lattice, int Axis)> crossings = [];
    private readonly List<Vector3> points = [];
    private readonly List<int> cells = [];
    private readonly List<PlaneFit> planes = [];
    private readonly List<int> cube = [];

    private readonly SurfaceMesh mesh = new();

    private Piece piece = null!;
    private float cell;
    private float dent;
    private Vector3 origin;
    private int countX, countY, countZ;

    /// <summary>How far the next sample lies along each axis.</summary>
    private int[] strides = [];

    /// <summary>Distances, but only in <see cref="blocks"/> near the surface.</summary>
    private float[] field = [];

    /// <summary>Which samples lie inside: a byte for eight in a row.</summary>
    private byte[] insides = [];

    /// <summary>The place in <see cref="cells"/>, counted from 1; 0 where the surface does not cross the cell.</summary>
    private int[] numbers = [];

    /// <summary>For each of the <see cref="cells"/>.</summary>
    private int[] vertices = [];

    private Vector3[] normals = [];

    /// <summary>The mesh belongs to the thread: it holds until the next piece.</summary>
    /// <param name="dent">How far a vertex may stand for the cells around it: a square of this width may sink in by its width.</param>
    public static SurfaceMesh Extract(Piece piece, float cell, float dent)
    {
        var extractor = kept ?? new SurfaceExtractor();
        kept = null;
        extractor.Begin(piece, cell, dent);
        extractor.SampleField();
        extractor.FindCrossings();
        extractor.PlaceVertices();
        extractor.JoinFaces();
        extractor.Clear();
        kept = extractor;
        return extractor.mesh;
    }

    private void Begin(Piece piece, float cell, float dent)
    {
        (this.piece, this.cell, this.dent) = (piece, cell, dent);
        mesh.Clear();
        var bounds = piece.Sculpted.Grown(cell * 2);
        origin = bounds.Min;
        countX = CountOf(bounds.Size.X);
        countY = CountOf(bounds.Size.Y);
        countZ = CountOf(bounds.Size.Z);
        strides = [1, countX, countX * countY];
        var count = countX * countY * countZ;
        if (field.Length < count)
            (field, insides, numbers) = (new float[count], new byte[count / BlockSize], new int[count]);
    }

    /// <summary>Whole blocks, with one more sample than the size needs.</summary>
    private int CountOf(float size) => ((int)MathF.Ceiling(size / cell) + BlockSize) / BlockSize * BlockSize;

    private int Index(int x, int y, int z) => (z * countY + y) * countX + x;

    private Vector3 PointAt(int x, int y, int z) => origin + new Vector3(x, y, z) * cell;

    private Vector3 PointAt(int lattice) => PointAt(lattice % countX, lattice / countX % countY, lattice / (countX * countY));

    private void SampleField()
    {
        // The middles of eight blocks in a row are measured at once.
        var steps = LaneOperators.Numbers * (BlockSize * cell);
        for (var z = 0; z < countZ; z += BlockSize)
        {
            for (var y = 0; y < countY; y += BlockSize)
            {
                for (var x = 0; x < countX; x += BlockSize * PointPack.Size)
                {
                    var middles = PointPack.Of(PointAt(x, y, z) + new Vector3((BlockSize - 1) * cell * 0.5f));
                    middles = middles with { X = middles.X + steps };
                    var distances = piece.Distance(middles);
                    for (var i = 0; i < PointPack.Size && x + i * BlockSize < countX; i++)
                        SampleBlock(x + i * BlockSize, y, z, distances[i]);
                }
            }
        }
    }

    private void SampleBlock(int x, int y, int z, float atMiddle)
    {
        var corner = Index(x, y, z);
        var isFar = IsFar(atMiddle, BlockSize);
        if (!isFar)
        {
            var near = piece.Near(PointAt(x, y, z) + new Vector3((BlockSize - 1) * cell * 0.5f), BlockSize * cell * 0.9f);
            blocks.Add((x, y, z, near));
            SampleEighths(near, corner, PointAt(x, y, z), BlockSize);
        }

        for (var i = 0; i < BlockSize * BlockSize; i++)
        {
            var row = corner + i % BlockSize * strides[1] + i / BlockSize * strides[2];
            var distances = isFar ? Vector256.Create(atMiddle) : Vector256.Create<float>(field.AsSpan(row));
            insides[row / BlockSize] = (byte)Vector256.LessThan(distances, Vector256<float>.Zero).ExtractMostSignificantBits();
        }
    }

    /// <summary>Half the diagonal of the cube would do, but stretched shapes misstate their distance.</summary>
    private bool IsFar(float atMiddle, int size) => Math.Abs(atMiddle) > size * cell * 1.2f;

    /// <summary>Samples a cube of the grid, but measures only near the surface.</summary>
    private void SampleEighths(Piece near, int corner, Vector3 start, int size)
    {
        var half = size / 2;
        var distances = near.Distance(PointPack.Of(start + new Vector3((half - 1) * cell * 0.5f)) + Eighths * Vector256.Create(half * cell));
        for (var i = 0; i < 8; i++)
        {
            var eighth = corner + EighthOf(size, i);
            if (half == 1)
                field[eighth] = distances[i];
            else if (IsFar(distances[i], half))
                Fill(eighth, half, distances[i]);
            else
                SampleEighths(near, eighth, start + new Vector3(Eighths.X[i], Eighths.Y[i], Eighths.Z[i]) * (half * cell), half);
        }
    }

    private void Fill(int corner, int size, float distance)
    {
        for (var i = 0; i < size * size; i++)
            foreach (ref var sample in field.AsSpan(corner + i % size * strides[1] + i / size * strides[2], size))
                sample = distance;
    }

    /// <summary>Each grid line that the surface crosses gives a tangent plane to the four cells around it.</summary>
    private void FindCrossings()
    {
        foreach (var (x, y, z, near) in blocks)
        {
            var first = crossings.Count;
            points.Clear();
            FindCrossings(x, y, z);
            if (normals.Length < points.Count)
                normals = new Vector3[points.Count * 2];
            near.Normals(CollectionsMarshal.AsSpan(points), cell * 0.08f, normals);
            for (var i = 0; i < points.Count; i++)
                AddPlanes(crossings[first + i], points[i], normals[i]);
        }
    }

    private void FindCrossings(int x0, int y0, int z0)
    {
        // The surface stays away from the border of the grid, where cells would lack neighbours.
        var inner = (x0 == 0 ? 0xfe : 0xff) & (x0 + BlockSize == countX ? 0x7f : 0xff);
        for (var z = Math.Max(z0, 1); z < Math.Min(z0 + BlockSize, countZ - 1); z++)
        {
            for (var y = Math.Max(y0, 1); y < Math.Min(y0 + BlockSize, countY - 1); y++)
            {
                var row = Index(x0, y, z);
                var inside = insides[row / BlockSize];
                AddCrossings(row, 0, inner & (inside ^ (inside >> 1 | insides[row / BlockSize + 1] << 7)));
                AddCrossings(row, 1, inner & (inside ^ insides[(row + strides[1]) / BlockSize]));
                AddCrossings(row, 2, inner & (inside ^ insides[(row + strides[2]) / BlockSize]));
            }
        }
    }

    /// <param name="changes">Has a bit for each sample of the row after which the surface follows.</param>
    private void AddCrossings(int row, int axis, int changes)
    {
        for (; changes != 0; changes &= changes - 1)
        {
            var lattice = row + BitOperations.TrailingZeroCount(changes);
            float a = field[lattice], b = field[lattice + strides[axis]];

            // Once in millions a shape misleads us to skip the next block, where another piece has left its distances.
            var share = a / (a - b) is >= 0 and <= 1 and var exact ? exact : 0.5f;
            crossings.Add((lattice, axis));
            points.Add(PointAt(lattice) + new Vector3 { [axis] = share * cell });
        }
    }

    private void AddPlanes((int Lattice, int Axis) crossing, Vector3 point, Vector3 normal)
    {
        var (lattice, sideA, sideB) = (crossing.Lattice, strides[(crossing.Axis + 1) % 3], strides[(crossing.Axis + 2) % 3]);
        var way = 1 << crossing.Axis * 2 + (field[lattice] < 0 ? 1 : 0);
        AddPlane(lattice, point, normal, way);
        AddPlane(lattice - sideA, point, normal, way);
        AddPlane(lattice - sideB, point, normal, way);
        AddPlane(lattice - sideA - sideB, point, normal, way);
    }

    private void AddPlane(int at, Vector3 point, Vector3 normal, int way)
    {
        ref var number = ref numbers[at];
        if (number == 0)
        {
            cells.Add(at);
            planes.Add(new PlaneFit());
            number = cells.Count;
        }
        CollectionsMarshal.AsSpan(planes)[number - 1].Add(point, normal, way);
    }

    private void PlaceVertices()
    {
        if (vertices.Length < cells.Count)
            vertices = new int[cells.Count * 2];
        vertices.AsSpan(0, cells.Count).Fill(-1);
        foreach (var (x, y, z, _) in blocks)
        {
            var corner = Index(x, y, z);
            var painted = PaintedEighths(corner);
            for (var i = 0; i < 8; i++)
                if ((painted >> i & 1) == 0)
                    ShareVertex(corner + EighthOf(BlockSize, i), BlockSize / 2);
        }

        for (var i = 0; i < cells.Count; i++)
            if (vertices[i] < 0)
                vertices[i] = AddVertex(planes[i], cells[i], 1);
    }

    /// <summary>Which eighths of a block need all their vertices, so that no painted line slips between them.</summary>
    private uint PaintedEighths(int corner)
    {
        const float Half = BlockSize / 2;
        var middles = PointPack.Of(PointAt(corner) + new Vector3(Half / 2 * cell)) + Eighths * Vector256.Create(Half * cell);
        var nearest = Vector256.Create(float.MaxValue);
        foreach (var paint in piece.Paints)
            nearest = Vector256.Min(nearest, Vector256.Abs(paint.Distance(middles)));
        return Vector256.LessThan(nearest, Vector256.Create(Half * cell)).ExtractMostSignificantBits();
    }

    /// <summary>The way from the corner of a cube of cells to that of one of its eighths.</summary>
    private int EighthOf(int size, int i) => size / 2 * ((i & 1) + (i >> 1 & 1) * strides[1] + (i >> 2) * strides[2]);

    /// <summary>Gives a cube of cells one vertex if the surface is flat enough there, or else tries its eighths.</summary>
    private void ShareVertex(int corner, int size)
    {
        cube.Clear();
        var plane = new PlaneFit();
        for (var i = 0; i < size * size; i++)
        {
            foreach (var number in numbers.AsSpan(corner + i % size * strides[1] + i / size * strides[2], size))
            {
                if (number == 0)
                    continue;
                cube.Add(number - 1);
                plane.Add(CollectionsMarshal.AsSpan(planes)[number - 1]);
            }
        }

        if (cube.Count > 1 && plane.IsFlat(MostBulge(size)))
        {
            var vertex = AddVertex(plane, corner, size);
            foreach (var i in cube)
                vertices[i] = vertex;
        }
        else if (cube.Count > 1 && size > 2)
        {
            for (var i = 0; i < 8; i++)
                ShareVertex(corner + EighthOf(size, i), size / 2);
        }
    }

    private float MostBulge(int size) => Math.Min(SharpestBulge, 2.7f * MathF.Pow(dent / (size * cell), 4));

    private int AddVertex(in PlaneFit plane, int corner, int size)
    {
        var low = PointAt(corner) - new Vector3(cell * 0.1f);
        mesh.Positions.Add(Vector3.Clamp(plane.Solve(), low, low + new Vector3(cell * (size + 0.2f))));
        return mesh.Positions.Count - 1;
    }

    private void JoinFaces()
    {
        foreach (var (lattice, axis) in crossings)
        {
            int sideA = strides[(axis + 1) % 3], sideB = strides[(axis + 2) % 3];
            AddQuad(field[lattice] < 0, VertexOf(lattice - sideA - sideB), VertexOf(lattice - sideB), VertexOf(lattice), VertexOf(lattice - sideA));
        }
    }

    private int VertexOf(int lattice) => vertices[numbers[lattice] - 1];

    private void AddQuad(bool facesForward, int a, int b, int c, int d)
    {
        if (!facesForward)
            (b, d) = (d, b);

        // The shorter diagonal follows the shape better.
        var isStraight = Vector3.DistanceSquared(mesh.Positions[a], mesh.Positions[c]) <= Vector3.DistanceSquared(mesh.Positions[b], mesh.Positions[d]);
        AddTriangle(a, b, isStraight ? c : d);
        AddTriangle(isStraight ? a : b, c, d);
    }

    private void AddTriangle(int a, int b, int c)
    {
        if (a != b && b != c && c != a)
            mesh.Add(a, b, c, 0);
    }

    private void Clear()
    {
        foreach (var at in cells)
            numbers[at] = 0;
        blocks.Clear();
        crossings.Clear();
        cells.Clear();
        planes.Clear();
    }
}
