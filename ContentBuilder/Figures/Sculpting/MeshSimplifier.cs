/*
 * Simplifies a triangle mesh by merging the two ends of an edge into one vertex, again and again.
 * The constructor copies the mesh and sums the planes around its vertices; Sweep may then thin it
 * in index order, Simplify goes on by cost from a queue, and ToMesh writes out what is left. Both
 * ways of thinning go through Measure, IsPossible and Merge. Triangles are not moved, only flagged
 * as removed, so corner / 3 stays the triangle of a corner. The topology check, the queueing of
 * neighbours and ToMesh share the marks, so they must not run inside one another.
 */
using System.Numerics;

namespace ContentBuilder;

/// <summary>
/// Removes the edges that the shape needs least, cheapest first. It can be asked to go on with a larger
/// tolerance when the mesh is still too heavy.
/// </summary>
internal sealed class MeshSimplifier
{
    /// <summary>
    /// Counts per squared length, to compare with the areas that weigh the faces: a border edge 0.5
    /// long gets a wall of weight 0.25 * 40 = 10.
    /// </summary>
    private const float BorderWeight = 40;

    /// <summary>Least cosine between the normals of a triangle before and after an edge beside it has gone.</summary>
    private const float LeastTurn = 0.6f;

    private readonly Vector3[] positions;
    private readonly ErrorQuadric[] quadrics;
    private readonly int[] corners;
    private readonly int[] zones;
    private readonly bool[] removed;
    /// <summary>
    /// Raised at both ends by a merge, which makes queued candidates with older numbers stale.
    /// </summary>
    private readonly int[] versions;
    private readonly float evenness;
    private readonly PriorityQueue<Candidate, double> queue = new();

    // The corners at a vertex are a chain: the first and last of each vertex, and the next of each corner.
    private readonly int[] firstCorner;
    private readonly int[] lastCorner;
    private readonly int[] nextCorner;

    /// <summary>
    /// A vertex belongs to the current set if its mark equals the number of that set; raising the
    /// number empties the set without clearing the array.
    /// </summary>
    private readonly int[] marks;
    private int mark;
    private bool isSorted;

    /// <param name="evenness">Cost of long edges: keeps triangles evenly sized, so that joints bend well.</param>
    public MeshSimplifier(SurfaceMesh mesh, float evenness)
    {
        this.evenness = evenness;
        positions = [.. mesh.Positions];
        corners = [.. mesh.Corners];
        zones = [.. mesh.Zones];
        removed = new bool[zones.Length];
        quadrics = new ErrorQuadric[positions.Length];
        versions = new int[positions.Length];
        marks = new int[positions.Length];
        firstCorner = new int[positions.Length];
        lastCorner = new int[positions.Length];
        nextCorner = new int[corners.Length];
        Array.Fill(firstCorner, -1);
        // Running backwards makes the chains ascend, and the first corner met for a vertex is the
        // end of its chain.
        for (var corner = corners.Length - 1; corner >= 0; corner--)
        {
            var vertex = corners[corner];
            nextCorner[corner] = firstCorner[vertex];
            if (firstCorner[vertex] < 0)
                lastCorner[vertex] = corner;
            firstCorner[vertex] = corner;
        }

        TriangleCount = removed.Length;
        MeasureSurface();
    }

    private readonly record struct Candidate(int From, int To, int FromVersion, int ToVersion, Vector3 Target);

    public int TriangleCount { get; private set; }

    /// <param name="tolerance">Size of the largest dent: a square of this width may sink in by its width.</param>
    public void Simplify(float tolerance)
    {
        // Costs are area times squared distance, so a tolerance of 0.1 allows 0.01 * 0.01 =
        // 0.0001.
        var limit = Math.Pow(tolerance, 4);
        if (!isSorted)
            QueueAllEdges();
        isSorted = true;

        // The first edge above the limit stays in the queue for a later call with a larger
        // tolerance.
        while (queue.TryPeek(out var edge, out var cost) && cost <= limit)
        {
            queue.Dequeue();
            // Stale entries can be dropped, as QueueNeighbours has queued the changed edges anew.
            // An edge refused by IsPossible returns only when a merge at one of its ends queues it
            // again.
            if (versions[edge.From] != edge.FromVersion || versions[edge.To] != edge.ToVersion || !IsPossible(edge))
                continue;

            Merge(edge);
            QueueNeighbours(edge.From);
        }
    }

    public SurfaceMesh ToMesh()
    {
        var mesh = new SurfaceMesh();
        var before = mark;
        for (var i = 0; i < removed.Length; i++)
            if (!removed[i])
                mesh.Add(Number(corners[i * 3]), Number(corners[i * 3 + 1]), Number(corners[i * 3 + 2]), zones[i]);
        return mesh;

        int Number(int vertex)
        {
            // Marks above the old value were given in this call: with before at 10, the first
            // vertex gets 11 and so index 0. Vertices without a remaining triangle are not
            // written.
            if (marks[vertex] <= before)
            {
                marks[vertex] = ++mark;
                mesh.Positions.Add(positions[vertex]);
            }
            return marks[vertex] - before - 1;
        }
    }

    /// <summary>The next corner of a vertex after this one whose triangle is still there; corners of removed ones leave the chain.</summary>
    private int Next(int corner)
    {
        var next = nextCorner[corner];
        // A removed corner at the end of the chain stays linked, because lastCorner still points
        // at it and Merge appends the next chain there.
        while (next >= 0 && removed[next / 3] && nextCorner[next] >= 0)
            next = nextCorner[corner] = nextCorner[next];
        return next >= 0 && removed[next / 3] ? -1 : next;
    }

    private int First(int vertex)
    {
        var first = firstCorner[vertex];
        return first >= 0 && removed[first / 3] ? Next(first) : first;
    }

    private void MeasureSurface()
    {
        for (var triangle = 0; triangle < removed.Length; triangle++)
        {
            int a = corners[triangle * 3], b = corners[triangle * 3 + 1], c = corners[triangle * 3 + 2];
            var cross = Vector3.Cross(positions[b] - positions[a], positions[c] - positions[a]);
            var doubleArea = cross.Length();
            if (doubleArea < 1e-12f)
                continue;

            var normal = cross / doubleArea;
            var plane = ErrorQuadric.Plane(normal, -Vector3.Dot(normal, positions[a]), doubleArea * 0.5f);
            quadrics[a].Add(plane);
            quadrics[b].Add(plane);
            quadrics[c].Add(plane);
            for (var side = 0; side < 3; side++)
                HoldBorder(triangle, corners[triangle * 3 + side], corners[triangle * 3 + (side + 1) % 3], normal);
        }
    }

    /// <summary>A border of the surface or of a zone gets a wall of its own, so that it keeps its course.</summary>
    private void HoldBorder(int triangle, int a, int b, Vector3 faceNormal)
    {
        // The raw chain will do here, as nothing has been removed yet. Another triangle of the
        // same zone at this edge means that it is no border.
        for (var corner = firstCorner[a]; corner >= 0; corner = nextCorner[corner])
            if (corner / 3 != triangle && Touches(corner / 3, b) && zones[corner / 3] == zones[triangle])
                return;

        var edge = positions[b] - positions[a];
        if (edge.LengthSquared() < 1e-12f)
            return;

        // The wall stands upright on the face along the edge: sliding along the border costs
        // nothing, leaving it sideways does.
        var wall = Vector3.Normalize(Vector3.Cross(edge, faceNormal));
        var plane = ErrorQuadric.Plane(wall, -Vector3.Dot(wall, positions[a]), edge.LengthSquared() * BorderWeight);
        quadrics[a].Add(plane);
        quadrics[b].Add(plane);
    }

    private bool Touches(int triangle, int vertex) =>
        corners[triangle * 3] == vertex || corners[triangle * 3 + 1] == vertex || corners[triangle * 3 + 2] == vertex;

    private void QueueAllEdges()
    {
        // Neighbours wound alike run along their shared edge in opposite directions, so the
        // comparison takes it once.
        for (var i = 0; i < corners.Length; i++)
            if (!removed[i / 3] && corners[i] < corners[NextOnTriangle(i)])
                Queue(corners[i], corners[NextOnTriangle(i)]);
    }

    /// <summary>
    /// Removes edges in the order in which they lie there. Most edges of a fine grid are needed so little that sorting them is
    /// a waste. Call it before the first <see cref="Simplify"/>.
    /// </summary>
    public void Sweep(float tolerance)
    {
        // Edges changed here are not queued, which is why this has to come before Simplify
        // collects them all.
        var limit = Math.Pow(tolerance, 4);
        for (var i = 0; i < corners.Length; i++)
        {
            var (from, to) = (corners[i], corners[NextOnTriangle(i)]);
            if (removed[i / 3] || from > to)
                continue;

            var (edge, cost) = Measure(from, to);
            if (cost <= limit && IsPossible(edge))
                Merge(edge);
        }
    }

    private static int NextOnTriangle(int corner) => corner % 3 == 2 ? corner - 2 : corner + 1;

    private void Queue(int from, int to)
    {
        var (edge, cost) = Measure(from, to);
        queue.Enqueue(edge, cost);
    }

    private (Candidate Edge, double Cost) Measure(int from, int to)
    {
        // This is a copy, as ErrorQuadric is a struct: the vertex keeps its own sum until Merge.
        var joined = quadrics[from];
        joined.Add(quadrics[to]);
        var target = joined.BestPoint(positions[from], positions[to]);
        // The value is already squared, so the evenness cost grows with the fourth power of the
        // length: an edge 2 long gives 4 here and adds 16 times evenness.
        double length = Vector3.DistanceSquared(positions[from], positions[to]);
        var cost = joined.ErrorAt(target) + evenness * length * length;
        return (new Candidate(from, to, versions[from], versions[to], target), cost);
    }

    private bool IsPossible(in Candidate edge) =>
        KeepsTopology(edge) && KeepsOrientation(edge.From, edge.To, edge.Target) && KeepsOrientation(edge.To, edge.From, edge.Target);

    /// <summary>The two ends may share no neighbours but the tips of the triangles at the edge.</summary>
    private bool KeepsTopology(in Candidate edge)
    {
        var (sharedTriangles, trianglesAtFrom, trianglesAtTo, sharedNeighbours) = (0, 0, 0, 0);
        var atFrom = ++mark;
        for (var corner = First(edge.From); corner >= 0; corner = Next(corner))
        {
            trianglesAtFrom++;
            if (Touches(corner / 3, edge.To))
                sharedTriangles++;
            for (var i = corner / 3 * 3; i < corner / 3 * 3 + 3; i++)
                marks[corners[i]] = atFrom;
        }

        var atBoth = ++mark;
        for (var corner = First(edge.To); corner >= 0; corner = Next(corner))
        {
            trianglesAtTo++;
            for (var i = corner / 3 * 3; i < corner / 3 * 3 + 3; i++)
                if (corners[i] != edge.From && corners[i] != edge.To && marks[corners[i]] == atFrom)
                {
                    marks[corners[i]] = atBoth;
                    sharedNeighbours++;
                }
        }
        // An inner edge whose ends have six triangles each shares 2 triangles and 2 neighbours and
        // leaves 12 - 4 = 8. On a tetrahedron only 3 + 3 - 4 = 2 would remain, lying back to back,
        // so it is refused.
        return sharedTriangles > 0 && sharedNeighbours == sharedTriangles && trianglesAtFrom + trianglesAtTo - 2 * sharedTriangles > 2;
    }

    private bool KeepsOrientation(int moving, int partner, Vector3 target)
    {
        for (var corner = First(moving); corner >= 0; corner = Next(corner))
        {
            if (Touches(corner / 3, partner))
                continue;

            var next = positions[corners[NextOnTriangle(corner)]];
            var last = positions[corners[corner % 3 == 0 ? corner + 2 : corner - 1]];
            var before = Vector3.Cross(next - positions[moving], last - positions[moving]);
            var after = Vector3.Cross(next - target, last - target);
            var longest = Math.Max(Vector3.DistanceSquared(next, last), Math.Max(Vector3.DistanceSquared(next, target), Vector3.DistanceSquared(last, target)));
            var flips = Vector3.Dot(before, after) < LeastTurn * before.Length() * after.Length();
            // The cross product is twice the area, thus the longest side times the height on it,
            // and longest is squared: a needle is lower than 0.06 of its longest side. It is
            // refused only if its area shrinks too, so that existing needles may still grow.
            var isNeedle = after.Length() < 0.06f * longest && after.LengthSquared() < before.LengthSquared();
            if (flips || isNeedle)
                return false;
        }
        return true;
    }

    private void Merge(in Candidate edge)
    {
        positions[edge.From] = edge.Target;
        quadrics[edge.From].Add(quadrics[edge.To]);
        for (var corner = First(edge.To); corner >= 0; corner = Next(corner))
        {
            if (Touches(corner / 3, edge.From))
            {
                removed[corner / 3] = true;
                TriangleCount--;
            }
            else
            {
                corners[corner] = edge.From;
            }
        }

        // Hangs the whole chain of one end behind the other in one step; corners of removed
        // triangles drop out later in Next.
        nextCorner[lastCorner[edge.From]] = firstCorner[edge.To];
        lastCorner[edge.From] = lastCorner[edge.To];
        firstCorner[edge.To] = -1;
        versions[edge.From]++;
        versions[edge.To]++;
    }

    private void QueueNeighbours(int vertex)
    {
        // Marks keep a neighbour that two triangles share from being queued twice. Run this after
        // Merge, so that the candidates carry the new versions.
        var seen = ++mark;
        marks[vertex] = seen;
        for (var corner = First(vertex); corner >= 0; corner = Next(corner))
            for (var i = corner / 3 * 3; i < corner / 3 * 3 + 3; i++)
                if (marks[corners[i]] != seen)
                {
                    marks[corners[i]] = seen;
                    Queue(vertex, corners[i]);
                }
    }
}
