using System.Numerics;

namespace ContentBuilder;

/// <summary>Measures how open spots are to the light from around: creases, armpits and the underside of hats are dark.</summary>
internal sealed class AmbientShade(IReadOnlyList<Piece> pieces, float height)
{
    private static readonly float[] Steps = [0.012f, 0.03f, 0.06f, 0.11f, 0.18f];

    private readonly Piece[] body = [.. pieces.Where(piece => !piece.Held)];

    /// <summary>1 for each point that sees the whole sky, 0 for one that sees nothing.</summary>
    public float[] Openness(Piece owner, ReadOnlySpan<Vector3> points, ReadOnlySpan<Vector3> normals)
    {
        // Light comes mostly from above, so a second probe leans upwards.
        var lifted = new Vector3[points.Length];
        var upwards = new Vector3[points.Length];
        for (var i = 0; i < points.Length; i++)
        {
            lifted[i] = points[i] + normals[i] * height * 0.004f;
            upwards[i] = Vector3.Normalize(normals[i] + new Vector3(0, 0.9f, 0.25f));
        }

        var openness = Probe(owner, points, normals);
        var above = Probe(owner, lifted, upwards);
        for (var i = 0; i < openness.Length; i++)
            openness[i] = 0.55f * openness[i] + 0.45f * above[i];
        return openness;
    }

    private float[] Probe(Piece owner, ReadOnlySpan<Vector3> points, ReadOnlySpan<Vector3> directions)
    {
        var openness = new float[points.Length];
        var probes = new Vector3[points.Length];
        var nearest = new float[points.Length];
        float weight = 1, total = 0;
        foreach (var step in Steps)
        {
            var reach = step * height;
            for (var i = 0; i < probes.Length; i++)
            {
                probes[i] = points[i] + directions[i] * reach;
                nearest[i] = owner.Held ? reach : Math.Min(reach, Math.Max(probes[i].Y, 0));
            }
            var around = owner.Bounds.Grown(reach * 2);
            foreach (var piece in owner.Held ? [owner] : body)
                if (piece.Bounds.Overlaps(around))
                    piece.Approach(probes, nearest);

            for (var i = 0; i < probes.Length; i++)
                openness[i] += weight * Math.Clamp(nearest[i] / reach, 0, 1);
            total += weight;
            weight *= 0.8f;
        }

        for (var i = 0; i < openness.Length; i++)
            openness[i] /= total;
        return openness;
    }
}
