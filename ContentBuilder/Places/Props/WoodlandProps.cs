/*
 * Grows trees, bushes, small plants and logs, varied by the Sculptor's dice so that no two seeds
 * need look alike. The public methods read the recipe line, work out a size and then place bark
 * tubes, turned shapes and leaf cards. Tree and Bush share the leaf ball helper, Tree and DeadTree
 * share the roots, and DeadTree grows its limbs by recursion. The dice are one running sequence,
 * also used inside the Sculptor's foliage and stones, so the order of the calls is part of the
 * result.
 */
using System.Numerics;
using Engine;

namespace ContentBuilder;

internal static class WoodlandProps
{
    /// <summary>A broad old tree with roots, boughs and a crown of several leaf balls.</summary>
    public static void Tree(Sculptor s, ContentElement line)
    {
        var leaves = line.Paints("leaves", "#33562a>#6f9a3c>#a3b653");
        var bark = line.Paint("bark", "#6a5140");
        var height = line.Number("height", 5.2f) * s.Dice.Between(0.85f, 1.15f);
        var girth = line.Number("girth", 0.42f) * s.Dice.Between(0.85f, 1.2f);
        var lean = new Vector3(s.Dice.Around(0.7f), 0f, s.Dice.Around(0.5f));
        var sway = new Vector3(s.Dice.Around(0.35f), 0f, s.Dice.Around(0.35f));
        // The trunk starts 0.4 below the ground to hide its foot. The sway pushes it one way at 30
        // percent of the height and back at 65, which gives the bend, while the lean grows to its
        // full amount at the top. Each point needs its own radius in the tube below.
        Span<Vector3> trunk = [new(0f, -0.4f, 0f), new(0f, 0.25f, 0f), new Vector3(0f, height * 0.3f, 0f) + sway * 0.6f,
            new Vector3(0f, height * 0.65f, 0f) + lean * 0.5f - sway * 0.3f, new Vector3(0f, height, 0f) + lean];
        s.Tube(Surface.Bark, trunk, [girth * 1.9f, girth * 1.35f, girth * 0.92f, girth * 0.7f, girth * 0.4f], 8, bark * 0.8f, bark * 1.1f);
        Roots(s, girth, bark);

        var crown = trunk[4];
        const int boughs = 5;
        for (var i = 0; i < boughs; i++)
        {
            // Each bough has its own fifth of the circle and strays over at most 70 percent of it,
            // so neighbours stay at least about 21 degrees apart.
            var turn = (i + s.Dice.Next() * 0.7f) * MathF.Tau / boughs;
            var outward = new Vector3(MathF.Cos(turn), s.Dice.Between(0.35f, 0.75f), MathF.Sin(turn));
            // The boughs start between the fourth trunk point and the top, at 0, 20, 40, 60 and 80
            // percent of the way, so each leaves from inside the trunk's last stretch.
            var start = Vector3.Lerp(trunk[3], crown, i / (float)boughs);
            var end = start + outward * height * s.Dice.Between(0.26f, 0.36f);
            s.Tube(Surface.Bark, [start, Vector3.Lerp(start, end, 0.5f) - Vector3.UnitY * 0.12f, end], [girth * 0.45f, girth * 0.3f, girth * 0.12f],
                5, bark, bark);
            Crown(s, end, height * 0.25f, leaves, 19);
        }
        Crown(s, crown + Vector3.UnitY * height * 0.2f, height * 0.33f, leaves, 27);
    }

    public static void Pine(Sculptor s, ContentElement line)
    {
        var leaves = line.Paints("leaves", "#1f3d2a>#4a7446>#8aa35e");
        var bark = line.Paint("bark", "#5b4536");
        var height = line.Number("height", 8f) * s.Dice.Between(0.8f, 1.2f);
        s.Tube(Surface.Bark, [new(0f, -0.4f, 0f), new(0f, height * 0.9f, 0f)], [0.32f, 0.06f], 6, bark, bark);
        const int tiers = 7;
        for (var tier = 0; tier < tiers; tier++)
        {
            // Runs from 0 at the lowest tier to 1 at the highest. The radius falls from 0.24 to
            // about 0.043 of the height, and the last tier sits at 0.94 of it, covering the end of
            // the trunk at 0.9.
            var t = tier / (tiers - 1f);
            var radius = height * 0.24f * (1f - t * 0.82f);
            s.Foliage(new Vector3(0f, height * (0.22f + t * 0.72f), 0f), new Vector3(radius, radius * 0.3f, radius), 12 - tier,
                radius * 1.25f, Leaf.Needles, leaves[0], Vector3.Lerp(leaves[1], leaves[^1], t * 0.6f));
        }
    }

    /// <summary>A bare, crooked tree for places where nothing grows any more.</summary>
    public static void DeadTree(Sculptor s, ContentElement line)
    {
        var bark = line.Paint("bark", "#2c2328");
        var height = line.Number("height", 4.5f) * s.Dice.Between(0.8f, 1.2f);
        Roots(s, 0.3f, bark);
        // Three levels of forking make 1 + 3 + 6 + 18 = 28 limbs, so one level more costs a lot of
        // triangles.
        Branch(s, new Vector3(0f, -0.2f, 0f), new Vector3(s.Dice.Around(0.2f), 1f, s.Dice.Around(0.2f)), height * 0.45f, 0.34f, 3, bark);
    }

    public static void Bush(Sculptor s, ContentElement line)
    {
        var leaves = line.Paints("leaves", "#315a2a>#6b9640>#9ab04e");
        var size = line.Number("radius", 0.8f);
        for (var i = 0; i < 3; i++)
            Crown(s, new Vector3(s.Dice.Around(size * 0.8f), size * s.Dice.Between(0.35f, 0.6f), s.Dice.Around(size * 0.5f)),
                size * s.Dice.Between(0.7f, 1f), leaves, 12);
    }

    /// <summary>Grass, ferns, flowers, reeds or thorns: crossed cards of one leaf kind.</summary>
    public static void Plant(Sculptor s, ContentElement line)
    {
        // Case does not matter, but a name that is not a Leaf throws and stops the build of this
        // element.
        var leaf = Enum.Parse<Leaf>(line.Text("leaf", "grass"), ignoreCase: true);
        var colors = line.Paints("colors", "#4f7a2a>#90ab48");
        var size = line.Vector2("card", new Vector2(0.9f, 0.7f));
        // The colour is drawn once, so all cards of a plant match. Ferns get a third card.
        s.Tuft(Vector3.Zero, leaf == Leaf.Fern ? 3 : 2, size, leaf, Colors.Mix(colors, s.Dice.Next()));
    }

    public static void Mushrooms(Sculptor s, ContentElement line)
    {
        var cap = line.Paint("cap", "#c2452d");
        var glow = line.Number("glow", 0f);
        for (var i = 0; i < 4; i++)
        {
            var size = s.Dice.Between(0.16f, 0.42f);
            var foot = new Vector3(s.Dice.Around(0.45f), 0f, s.Dice.Around(0.35f));
            // The stem ends at 0.8 of the size and the cap starts at 0.75, so the two overlap
            // without a gap. Stems glow at 0.3 of the cap's strength.
            s.Turned(Surface.Plain, foot, [new(size * 0.32f, -0.1f), new(size * 0.2f, size * 0.8f)], 6, Colors.Parse("#e8dcc0"), glow * 0.3f);
            s.Turned(Surface.Plain, foot + Vector3.UnitY * size * 0.75f,
                [new(0.02f, 0.02f), new(size * 0.8f, 0f), new(size * 0.72f, size * 0.28f), new(size * 0.36f, size * 0.52f), new(0.01f, size * 0.58f)],
                9, cap, glow);
            // Only the first of the four casts a light, and only when the recipe asks for a glow.
            if (glow > 0f && i == 0)
                s.Light(foot + Vector3.UnitY * size, cap, 2.6f, 0.9f);
        }
    }

    public static void Log(Sculptor s, ContentElement line)
    {
        var bark = line.Paint("bark", "#6b5442");
        var half = line.Number("length", 3.4f) * 0.5f;
        s.Tube(Surface.Bark, [new(-half, 0.28f, 0f), new(0f, 0.34f, 0.08f), new(half, 0.26f, 0f)], [0.42f, 0.38f, 0.34f], 9, bark, bark);
        var wood = Colors.Parse("#c9a878");
        // The cut ends are tubes only 0.01 long that narrow to almost nothing, which gives flat
        // discs of bare wood. They start at the end points of the log and slightly inside its
        // radius; move the log's ends and these must follow.
        s.Tube(Surface.Planks, [new(half, 0.26f, 0f), new(half + 0.01f, 0.26f, 0f)], [0.33f, 0.01f], 9, wood, wood * 0.8f);
        s.Tube(Surface.Planks, [new(-half, 0.28f, 0f), new(-half - 0.01f, 0.28f, 0f)], [0.41f, 0.01f], 9, wood, wood * 0.8f);
        s.Tube(Surface.Bark, [new(half * 0.3f, 0.5f, 0f), new(half * 0.45f, 1f, 0.1f)], [0.13f, 0.07f], 5, bark, bark);
        var moss = line.Paints("moss", "#4c6b28>#94a948");
        // The moss is rooted at 0.55, under the top of the bark, so its lower edge stays hidden.
        for (var i = 0; i < 5; i++)
            s.Tuft(new Vector3(s.Dice.Around(half), 0.55f, s.Dice.Around(0.15f)), 1, new Vector2(0.6f, 0.3f), Leaf.Grass, Colors.Mix(moss, s.Dice.Next()));
    }

    /// <summary>
    /// A dark, solid core of 0.7 of the radius fills the gaps between the cards, which sit outside
    /// it. The list of leaves needs at least two colours, from dark to light.
    /// </summary>
    private static void Crown(Sculptor s, Vector3 center, float radius, Vector3[] leaves, int cards)
    {
        s.Stone(Surface.Plain, center, new Vector3(radius * 0.7f), leaves[0] * 0.8f, Vector3.Lerp(leaves[0], leaves[1], 0.4f), detail: 0);
        s.Foliage(center, new Vector3(radius * 1.05f, radius * 0.9f, radius * 1.05f), cards, radius, Leaf.Broad,
            Vector3.Lerp(leaves[0], leaves[1], 0.25f), Colors.Mix(leaves, s.Dice.Between(0.6f, 0.95f)));
    }

    /// <summary>
    /// The roots start inside the trunk at 1.3 girths high, bend near the ground and end 0.12 below
    /// it, so neither end shows. All lengths but that last depth follow the girth.
    /// </summary>
    private static void Roots(Sculptor s, float girth, Vector3 bark)
    {
        const int roots = 5;
        for (var i = 0; i < roots; i++)
        {
            var turn = (i + s.Dice.Next() * 0.6f) * MathF.Tau / roots;
            var way = new Vector3(MathF.Cos(turn), 0f, MathF.Sin(turn));
            s.Tube(Surface.Bark, [way * girth * 0.6f + Vector3.UnitY * girth * 1.3f, way * girth * 1.9f + Vector3.UnitY * girth * 0.25f,
                way * girth * s.Dice.Between(3f, 4.4f) - Vector3.UnitY * 0.12f],
                [girth * 0.5f, girth * 0.42f, girth * 0.12f], 5, bark * 0.85f, bark * 0.75f);
        }
    }

    /// <summary>
    /// Draws one limb and then its children from its end, until forks reaches zero. A child starts
    /// with half the girth, exactly what its parent ends with, so the joints fit. Thin limbs get 4
    /// sides instead of 6 to save triangles.
    /// </summary>
    private static void Branch(Sculptor s, Vector3 from, Vector3 way, float length, float girth, int forks, Vector3 bark)
    {
        var middle = from + way * length * 0.5f + new Vector3(s.Dice.Around(0.25f), 0f, s.Dice.Around(0.25f)) * length;
        var end = from + way * length;
        s.Tube(Surface.Bark, [from, middle, end], [girth, girth * 0.75f, girth * 0.5f], forks > 1 ? 6 : 4, bark, bark * 1.2f);
        if (forks == 0)
            return;
        // An odd count of forks gives three children and an even one two: from 3 the numbers are
        // 3, 2 and 3.
        for (var i = 0; i < 2 + (forks & 1); i++)
        {
            // The random part weighs less than the parent's direction, so limbs mostly grow
            // onwards, with a slight pull upwards. Normalizing keeps the length under control of
            // the factor below.
            var turned = Vector3.Normalize(way + s.Dice.Direction() * 0.85f + Vector3.UnitY * 0.15f);
            Branch(s, end, turned, length * s.Dice.Between(0.6f, 0.85f), girth * 0.5f, forks - 1, bark);
        }
    }
}
