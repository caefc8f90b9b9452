/*
 * Shapes stones, crystals and leaf cards and writes them into the Sculptor's mesh for each
 * surface. Corner adds a vertex and gives back its index, which is then used in a triangle or quad
 * of that same surface. Stones start from unit balls that are built once and shared, while Foliage
 * and Tuft both end in Card, which makes a single leaf quad. Stones and cards draw from Dice, so
 * the order of the draws decides the shapes, and the leaf methods also turn towards towardsCamera.
 */
using System.Numerics;
using Engine;

namespace ContentBuilder;

internal sealed partial class Sculptor
{
    /// <summary>
    /// Indexed by detail, which must be 0, 1 or 2, for 20, 80 and 320 triangles. Every stone reads
    /// the same arrays, so they must not be changed; Stone shapes its own copy.
    /// </summary>
    private static readonly (Vector3[] Corners, int[] Faces)[] Spheres = [Icosphere(0), Icosphere(1), Icosphere(2)];

    /// <summary>A stone: a ball cut by random planes, so that it has broad facets and few triangles.</summary>
    public void Stone(Surface surface, Vector3 center, Vector3 radii, Vector3 color, Vector3 topColor, int detail = 1, float glow = 0f)
    {
        Span<(Vector3 Normal, float Depth)> cuts = stackalloc (Vector3, float)[9];
        // The planes lie less than 1 from the centre, so each cuts into the unit ball, yet far
        // enough out to leave a solid middle. The number of draws is the same for every detail.
        foreach (ref var cut in cuts)
            cut = (Dice.Direction(), Dice.Between(0.62f, 0.86f));

        var (corners, faces) = Spheres[detail];
        var shaped = new Vector3[corners.Length];
        for (var i = 0; i < corners.Length; i++)
        {
            var point = corners[i];
            foreach (var (normal, depth) in cuts)
            {
                // How far the point lies beyond the plane. It is pushed straight back onto it:
                // 0.95 against a depth of 0.7 moves it by 0.25. The planes act in turn, each on
                // the point as the last one left it.
                var over = Vector3.Dot(point, normal) - depth;
                if (over > 0f)
                    point -= normal * over;
            }
            shaped[i] = point;
        }

        for (var i = 0; i < faces.Length; i += 3)
        {
            Vector3 a = shaped[faces[i]], b = shaped[faces[i + 1]], c = shaped[faces[i + 2]];
            var flat = Vector3.Normalize(Vector3.Cross(b - a, c - a));
            // Corners are not shared between triangles, because each needs the flat normal of its
            // own facet.
            this[surface].Triangle(Point(a, flat), Point(b, flat), Point(c, flat));
        }

        int Point(Vector3 point, Vector3 flat)
        {
            // Mixes the facet's normal with the ball's, so edges stay visible but soft. Dividing
            // by the radii corrects the normal for the uneven stretching of the ball; no radius
            // may be zero.
            var normal = Vector3.Normalize(Vector3.Lerp(flat, Vector3.Normalize(point), 0.45f) / radii);
            // The top colour settles where the surface looks up, and the noise makes its border
            // ragged. At a noise of 0.5 the two offsets cancel, and the border lies between 0.45
            // and 0.8 of normal.Y.
            var cover = Grain.Step(0.45f, 0.8f, normal.Y + Grain.Value(point * 2.1f) * 0.3f - 0.15f);
            return Corner(surface, center + point * radii, normal, new Vector2(point.X + point.Y * 0.6f, point.Z + point.Y * 0.8f),
                Vector3.Lerp(color, topColor, cover), glow);
        }
    }

    /// <summary>A pointed crystal with a faceted shaft.</summary>
    public void Crystal(Vector3 foot, Vector3 direction, float length, float radius, Vector3 color, float glow)
    {
        var along = Vector3.Normalize(direction);
        // Any direction across the shaft will do. The slanted helper vector works for upright
        // crystals, but the shaft must not run parallel to it, as the cross product would then be
        // zero.
        var side = Vector3.Normalize(Vector3.Cross(along, Vector3.UnitX + Vector3.UnitZ * 0.3f));
        var front = Vector3.Cross(side, along);
        const int sides = 6;
        // Each side makes its own corners to keep the edges hard. The last one ends at Edge(6), a
        // full turn, and so closes on the first. The shaft is widest at 68 percent of the length,
        // where the tip begins.
        for (var s = 0; s < sides; s++)
        {
            Vector3 left = Edge(s), right = Edge(s + 1), tip = foot + along * length;
            var middle = Vector3.Normalize(left + right);
            Vector3 shoulderLeft = foot + left * radius + along * length * 0.68f, shoulderRight = foot + right * radius + along * length * 0.68f;
            var dark = color * 0.45f;
            this[Surface.Plain].Quad(
                Corner(Surface.Plain, foot + left * radius * 0.8f, middle, new Vector2(s, 0f), dark, glow * 0.2f),
                Corner(Surface.Plain, foot + right * radius * 0.8f, middle, new Vector2(s + 1, 0f), dark, glow * 0.2f),
                Corner(Surface.Plain, shoulderRight, middle, new Vector2(s + 1, 1f), color, glow),
                Corner(Surface.Plain, shoulderLeft, middle, new Vector2(s, 1f), color, glow));
            var upward = Vector3.Normalize(middle + along);
            var bright = Vector3.Lerp(color, Vector3.One, 0.35f);
            this[Surface.Plain].Triangle(
                Corner(Surface.Plain, shoulderLeft, upward, new Vector2(s, 1f), color, glow),
                Corner(Surface.Plain, shoulderRight, upward, new Vector2(s + 1, 1f), color, glow),
                Corner(Surface.Plain, tip, upward, new Vector2(s + 0.5f, 2f), bright, glow));
        }

        Vector3 Edge(int index) => side * MathF.Cos(index * MathF.Tau / sides) + front * MathF.Sin(index * MathF.Tau / sides);
    }

    /// <summary>A ball of leaf cards that are lit as if they were one soft ball.</summary>
    public void Foliage(Vector3 center, Vector3 radii, int cards, float cardSize, Leaf leaf, Vector3 shade, Vector3 sunny)
    {
        for (var i = 0; i < cards; i++)
        {
            var direction = Dice.Direction();
            // Cards on the far side would be hidden, so their direction is mirrored to the near
            // side: a dot product of -0.5 becomes 0.5. This needs towardsCamera to have length 1.
            // Those only slightly turned away stay, which keeps the outline full.
            if (Vector3.Dot(direction, towardsCamera) < -0.2f)
                direction -= 2f * Vector3.Dot(direction, towardsCamera) * towardsCamera;
            var at = center + direction * radii * Dice.Between(0.8f, 1f);
            // The light follows the ball and not the card, so that the single cards do not stand
            // out.
            var normal = Vector3.Normalize(direction + Vector3.UnitY * 0.35f);
            var height = direction.Y * 0.5f + 0.5f;
            var color = Vector3.Lerp(shade, sunny, Math.Clamp(height + Dice.Around(0.22f), 0f, 1f));
            // The random part is shorter than the vector to the camera, so a card tilts but never
            // turns its back.
            var facing = Vector3.Normalize(towardsCamera + Dice.Direction() * 0.55f);
            Card(at, facing, Dice.Around(0.9f), new Vector2(cardSize * Dice.Between(0.8f, 1.25f)), leaf, normal, color, 0.5f);
        }
    }

    /// <summary>Upright cards that cross, for grass, ferns and flowers.</summary>
    public void Tuft(Vector3 foot, int cards, Vector2 size, Leaf leaf, Vector3 color)
    {
        for (var i = 0; i < cards; i++)
        {
            // Half a turn is enough, since a card turned by 180 degrees covers the same plane. Two
            // cards get 90 degrees each and stray by at most 54.
            var turn = (i + Dice.Next() * 0.6f) * MathF.PI / cards;
            var facing = new Vector3(MathF.Sin(turn), 0.25f, MathF.Cos(turn));
            // Only the level part is flipped, so the card keeps its slight upward tilt.
            if (Vector3.Dot(facing, towardsCamera) < 0f)
                facing = new Vector3(-facing.X, facing.Y, -facing.Z);
            var scaled = size * Dice.Between(0.8f, 1.2f);
            // Raised by 0.46 of the height instead of half, so the lower edge dips into the
            // ground. The upward normal lights the plant like the ground around it.
            Card(foot + new Vector3(0f, scaled.Y * 0.46f, 0f), Vector3.Normalize(facing), Dice.Around(0.12f), scaled, leaf, Vector3.UnitY, color,
                0.6f, rooted: true);
        }
    }

    /// <summary>
    /// Lays one quad around its centre. The facing must have length 1 and must not point straight
    /// up or down, or there is no right-hand direction to take from it.
    /// </summary>
    private void Card(Vector3 center, Vector3 facing, float roll, Vector2 size, Leaf leaf, Vector3 normal, Vector3 color, float sway, bool rooted = false)
    {
        var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, facing));
        var up = Vector3.Cross(facing, right);
        Vector3 x = (right * MathF.Cos(roll) + up * MathF.Sin(roll)) * size.X * 0.5f, y = (up * MathF.Cos(roll) - right * MathF.Sin(roll)) * size.Y * 0.5f;
        var (from, to) = FoliageAtlas.Area(leaf, Dice.Next() < 0.5f);
        // Rooted cards keep their lower corners still and darker, so that only the top moves in
        // the wind.
        var low = rooted ? 0f : sway;
        var dark = rooted ? color * 0.62f : color * 0.9f;
        var clay = this[Surface.Foliage];
        int a = Corner(Surface.Foliage, center - x - y, normal, new Vector2(from.X, to.Y), dark, 0f, low);
        int b = Corner(Surface.Foliage, center + x - y, normal, new Vector2(to.X, to.Y), dark, 0f, low);
        int c = Corner(Surface.Foliage, center + x + y, normal, new Vector2(to.X, from.Y), color, 0f, sway);
        int d = Corner(Surface.Foliage, center - x + y, normal, new Vector2(from.X, from.Y), color, 0f, sway);
        // Both triangles run clockwise as seen from the side the card faces; swapping two indices
        // would turn the card around.
        clay.Indices.AddRange([a, c, b, a, d, c]);
    }

    /// <summary>
    /// Builds a ball of radius 1 from an icosahedron, splitting every triangle into four in each
    /// round. The corners grow from 12 to 42 to 162.
    /// </summary>
    private static (Vector3[] Corners, int[] Faces) Icosphere(int divisions)
    {
        var golden = (1f + MathF.Sqrt(5f)) / 2f;
        List<Vector3> corners =
        [
            new(-1, golden, 0), new(1, golden, 0), new(-1, -golden, 0), new(1, -golden, 0),
            new(0, -1, golden), new(0, 1, golden), new(0, -1, -golden), new(0, 1, -golden),
            new(golden, 0, -1), new(golden, 0, 1), new(-golden, 0, -1), new(-golden, 0, 1),
        ];
        List<int> faces =
        [
            0, 11, 5, 0, 5, 1, 0, 1, 7, 0, 7, 10, 0, 10, 11, 1, 5, 9, 5, 11, 4, 11, 10, 2, 10, 7, 6, 7, 1, 8,
            3, 9, 4, 3, 4, 2, 3, 2, 6, 3, 6, 8, 3, 8, 9, 4, 9, 5, 2, 4, 11, 6, 2, 10, 8, 6, 7, 9, 8, 1,
        ];
        for (var i = 0; i < corners.Count; i++)
            corners[i] = Vector3.Normalize(corners[i]);
        for (var round = 0; round < divisions; round++)
        {
            var middles = new Dictionary<(int, int), int>();
            var finer = new List<int>(faces.Count * 4);
            for (var i = 0; i < faces.Count; i += 3)
            {
                int a = faces[i], b = faces[i + 1], c = faces[i + 2];
                int ab = Middle(a, b), bc = Middle(b, c), ca = Middle(c, a);
                // Three corner triangles and the middle one, all in the same turning order as
                // their parent, so the outside stays outside.
                finer.AddRange([a, ab, ca, b, bc, ab, c, ca, bc, ab, bc, ca]);
            }
            faces = finer;

            // Neighbouring triangles walk their common edge in opposite directions. Sorting the
            // two indices lets both find the same middle, so 3 to 9 and 9 to 3 give one corner.
            // Normalizing lifts the new corner onto the ball.
            int Middle(int a, int b)
            {
                var edge = (Math.Min(a, b), Math.Max(a, b));
                if (middles.TryGetValue(edge, out var middle))
                    return middle;
                corners.Add(Vector3.Normalize(corners[a] + corners[b]));
                return middles[edge] = corners.Count - 1;
            }
        }
        return ([.. corners], [.. faces]);
    }
}
