/*
 * Works out which two bones move a point on a piece, and in what share, from how near the piece's
 * shapes are. Points are measured in packs, each bone keeps the distance of its nearest shape, and
 * the two nearest bones are blended. If the piece has a skirt, a last pass lets it replace the
 * shares of points whose first bone is the hips.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace ContentBuilder;

/// <summary>The two bones that move a point, and how much of it belongs to the first.</summary>
internal readonly record struct BoneShare(int First, int Second, float FirstShare)
{
    /// <summary>Points belong to the bones of the shapes that they lie nearest to.</summary>
    public static BoneShare[] Of(Piece piece, ReadOnlySpan<Vector3> points, float height)
    {
        var shares = OfShapes(piece, points, height);
        // Sleeves belong to the arms, however long they are.
        for (var i = 0; i < shares.Length && piece.Skirt != null; i++)
            if (shares[i].First == piece.Skirt.Hips)
                shares[i] = piece.Skirt.Share(shares[i], points[i]);
        return shares;
    }

    private static BoneShare[] OfShapes(Piece piece, ReadOnlySpan<Vector3> points, float height)
    {
        var result = new BoneShare[points.Length];
        var bones = piece.Solids.Select(shape => shape.Bond.Bone).Distinct().ToArray();
        // With one bone there is no second to blend with, and the choice of two below would end
        // with second still at -1.
        if (bones.Length == 1)
        {
            Array.Fill(result, new BoneShare(bones[0], bones[0], 1));
            return result;
        }

        var nearest = new float[bones.Length, PointPack.Size];
        for (var i = 0; i < points.Length; i += PointPack.Size)
        {
            var count = Math.Min(PointPack.Size, points.Length - i);
            var pack = PointPack.Of(points.Slice(i, count));
            // The table is reused for each pack, so the minimums of the pack before must be wiped
            // first.
            MemoryMarshal.CreateSpan(ref nearest[0, 0], nearest.Length).Fill(float.MaxValue);
            foreach (var shape in piece.Solids)
            {
                var distance = shape.Distance(pack);
                var bone = Array.IndexOf(bones, shape.Bond.Bone);
                for (var lane = 0; lane < count; lane++)
                    nearest[bone, lane] = Math.Min(nearest[bone, lane], distance[lane]);
            }
            for (var lane = 0; lane < count; lane++)
                result[i + lane] = Of(bones, nearest, lane, height);
        }
        return result;
    }

    private static BoneShare Of(int[] bones, float[,] distances, int lane, float height)
    {
        // Equal distances keep the bone that comes earlier in the list as first.
        var (first, second) = (0, -1);
        for (var i = 1; i < bones.Length; i++)
        {
            if (distances[i, lane] < distances[first, lane])
                (first, second) = (i, first);
            else if (second < 0 || distances[i, lane] < distances[second, lane])
                second = i;
        }

        // Both bones share equally where their shapes are equally near.
        var gap = (distances[second, lane] - distances[first, lane]) / (height * 0.03f);
        // At height 2 the blend reaches 0.06: a difference of 0.03 gives gap 0.5 and 0.125 for the
        // second bone, and from 0.06 on the first takes all.
        var share = 0.5f * MathF.Pow(Math.Max(1 - gap, 0), 2);
        return new BoneShare(bones[first], bones[second], 1 - share);
    }
}
