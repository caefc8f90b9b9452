/*
 * Turns the surfaces of one piece after another into the vertices and triangle corners of a single
 * figure. Write first works out what belongs to a point (colour, openness, gloss, bones), then
 * what belongs to a triangle (paint, face, sharp edges), and joins both corner by corner, adding a
 * vertex only where no earlier one of the piece matches. Both lists grow from call to call, so
 * Finish comes after the last piece. Lengths are fractions of the figure's height, so that large
 * and small figures are treated alike.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace ContentBuilder;

/// <summary>Gives the triangles of each piece their colours, normals, bones and place in the face picture.</summary>
internal sealed class VertexWriter(IReadOnlyList<FaceArea> faces, AmbientShade shade, float height)
{
    /// <summary>How much paler ridges are, as if a brush had picked them out.</summary>
    private const float EdgeLight = 0.2f;

    /// <summary>Edges sharper than this stay visible as edges.</summary>
    private static readonly float Crease = MathF.Cos(float.DegreesToRadians(32));

    /// <summary>Where a triangle leans no more than this against the surface at its corner, there is no edge.</summary>
    private static readonly float Even = MathF.Cos(float.DegreesToRadians(12));

    private static readonly Vector3 PaleEdge = new(1, 0.96f, 0.86f);

    private readonly List<FigureVertex> vertices = [];
    private readonly List<int> corners = [];

    /// <summary>
    /// What two corners of a piece must have in common to share a vertex. The normal is compared in
    /// its packed form, so differences too small for that do not split a point.
    /// </summary>
    private readonly record struct Key(int Point, Engine.Color32 Normal, int Paint, bool Face);

    /// <summary>
    /// Indices continue after the vertices of earlier pieces. Point numbers count within one
    /// surface only, so the dictionary of written keys must start empty for each piece.
    /// </summary>
    public void Write(Piece piece, SurfaceMesh surface)
    {
        var positions = CollectionsMarshal.AsSpan(surface.Positions);
        var normals = new Vector3[positions.Length];
        piece.Normals(positions, height * 0.0015f, normals);
        // The normals must be filled by now: openness and sharpness both start from them.
        var points = Paint(piece, positions, normals);
        var (middles, middleNormals) = Middles(piece, surface);
        var cornerNormals = CornerNormals(piece, surface, middles, normals);

        var written = new Dictionary<Key, int>();
        for (var corner = 0; corner < surface.Corners.Count; corner++)
        {
            var triangle = corner / 3;
            // Middles computes these normals only for a piece that carries a face, so the
            // condition also keeps the index out of an empty array.
            var face = piece.CarriesFace ? FaceAt(middles[triangle], middleNormals[triangle]) : null;
            var paint = Zone.PaintOf(surface.Zones[triangle]);
            var point = surface.Corners[corner];
            var key = new Key(point, FigureVertex.PackSigned(cornerNormals[corner]), paint, face != null);
            if (!written.TryGetValue(key, out var index))
            {
                index = vertices.Count;
                written.Add(key, index);
                vertices.Add(WithFace(Coat(piece, points[point] with { Normal = key.Normal }, paint), face));
            }
            corners.Add(index);
        }
    }

    public FigureMesh Finish() => new([.. vertices], [.. corners]);

    /// <summary>
    /// One vertex for each point, still without normal and place in the face, which depend on the
    /// triangle and are added by Write.
    /// </summary>
    private FigureVertex[] Paint(Piece piece, ReadOnlySpan<Vector3> positions, Vector3[] normals)
    {
        var openness = shade.Openness(piece, positions, normals);
        var shares = BoneShare.Of(piece, positions, height);
        var sharpness = Sharpness(piece, positions, normals);
        var points = new FigureVertex[positions.Length];
        for (var i = 0; i < points.Length; i++)
        {
            var color = piece.Finish.Color;
            foreach (var stain in piece.Stains)
            {
                // Distance is measured in radii of the stain: full strength up to 0.3, nothing
                // from 1.3 on. At 0.8 near is 0.5, and the smooth curve below gives half the
                // strength.
                var near = Math.Clamp(1.3f - ((positions[i] - stain.Center) / stain.Radii).Length(), 0, 1);
                color = Vector3.Lerp(color, stain.Color, stain.Strength * near * near * (3 - 2 * near));
            }

            // The fourth bytes carry other data: openness in Color, the share of the first bone in
            // Surface.
            points[i] = new FigureVertex
            {
                Position = positions[i],
                Color = FigureVertex.Pack(Vector3.Lerp(color, PaleEdge, EdgeLight * sharpness[i]), openness[i]),
                Surface = FigureVertex.Pack(new Vector3(piece.Finish.Gloss, piece.Finish.Metal, piece.Finish.Glow), shares[i].FirstShare),
                FirstBone = (byte)shares[i].First,
                SecondBone = (byte)shares[i].Second,
                IsHeld = piece.Held,
            };
        }
        return points;
    }

    /// <summary>0 on flat ground, 1 on a ridge: there is little matter below a ridge.</summary>
    private float[] Sharpness(Piece piece, ReadOnlySpan<Vector3> positions, Vector3[] normals)
    {
        var depth = height * 0.01f;
        var below = new Vector3[positions.Length];
        for (var i = 0; i < below.Length; i++)
            below[i] = positions[i] - normals[i] * depth;
        var distances = new float[below.Length];
        piece.Distances(below, distances);
        // Distances count as negative inside. Below flat ground the point lies a full depth
        // inside, which gives 0; if the surface is only half as far away, as below a ridge, it
        // gives 0.5.
        return Array.ConvertAll(distances, distance => Math.Clamp(1 + distance / depth, 0, 1));
    }

    private (Vector3[] Points, Vector3[] Normals) Middles(Piece piece, SurfaceMesh surface)
    {
        var middles = new Vector3[surface.Zones.Count];
        for (var i = 0; i < middles.Length; i++)
            middles[i] = (surface.Positions[surface.Corners[i * 3]] + surface.Positions[surface.Corners[i * 3 + 1]] + surface.Positions[surface.Corners[i * 3 + 2]]) / 3;

        var normals = new Vector3[piece.CarriesFace ? middles.Length : 0];
        if (piece.CarriesFace)
            piece.Normals(middles, height * 0.002f, normals);
        return (middles, normals);
    }

    /// <summary>The normal of each corner: across a sharp edge it differs from triangle to triangle.</summary>
    private Vector3[] CornerNormals(Piece piece, SurfaceMesh surface, Vector3[] middles, Vector3[] normals)
    {
        var result = new Vector3[surface.Corners.Count];
        var (bent, points) = (new List<int>(), new List<Vector3>());
        for (var corner = 0; corner < result.Length; corner++)
        {
            result[corner] = normals[surface.Corners[corner]];
            // Its length need not be 1, so the threshold is multiplied by it. A zero vector fails
            // the test, and its corner is sampled below.
            var across = surface.Across(corner / 3);
            if (Vector3.Dot(result[corner], across) > Even * across.Length())
                continue;

            bent.Add(corner);
            // A fifth of the way to the middle leaves the edge but stays on this triangle.
            points.Add(Vector3.Lerp(surface.Positions[surface.Corners[corner]], middles[corner / 3], 0.2f));
        }

        // There the normal just beside the corner, on its own triangle, is the right one.
        var besides = new Vector3[points.Count];
        piece.Normals(CollectionsMarshal.AsSpan(points), height * 0.001f, besides);
        // At the edge of a box the shared normal leans 45 degrees from either side, more than the
        // crease of 32, so each side takes its own. A bend of 20 degrees keeps the shared normal
        // and stays smooth.
        for (var i = 0; i < besides.Length; i++)
            if (Vector3.Dot(besides[i], result[bent[i]]) < Crease)
                result[bent[i]] = besides[i];
        return result;
    }

    /// <summary>
    /// Paint numbers start at 1, and 0 leaves the piece's own finish. The fourth bytes pass through
    /// because they hold openness and bone share, while stains and pale edges vanish under the
    /// paint.
    /// </summary>
    private static FigureVertex Coat(Piece piece, FigureVertex vertex, int paint)
    {
        if (paint == 0)
            return vertex;

        var finish = piece.Paints[paint - 1].Finish;
        return vertex with
        {
            Color = FigureVertex.Pack(finish.Color, vertex.Color.A / 255f),
            Surface = FigureVertex.Pack(new Vector3(finish.Gloss, finish.Metal, finish.Glow), vertex.Surface.A / 255f),
        };
    }

    /// <summary>
    /// The first face that accepts the point wins, so the order of the list decides where areas
    /// overlap.
    /// </summary>
    private FaceArea? FaceAt(Vector3 point, Vector3 normal)
    {
        foreach (var face in faces)
            if (face.Faces(point, normal))
                return face;
        return null;
    }

    private static FigureVertex WithFace(FigureVertex vertex, FaceArea? face)
    {
        if (face is not { } area)
            return vertex;

        // The lower limit becomes 65 of 65535, so a vertex on a face never gets 0, the value that
        // the fields have when nothing sets them.
        var place = Vector2.Clamp(area.Project(vertex.Position), new Vector2(0.001f), Vector2.One) * ushort.MaxValue;
        return vertex with { FaceU = (ushort)place.X, FaceV = (ushort)place.Y };
    }
}
