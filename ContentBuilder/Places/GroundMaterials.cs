/*
 * Turns a line of the recipe into a function that paints ground. Find picks a builder by the kind
 * of the line, and the builder returns a lambda that holds the colours and numbers read from it.
 * Painting happens later, when the lambda is called with eight places at once and mixes noise from
 * Grain into colour, height and glow. The lambdas change nothing they have captured, and
 * GroundPainter calls them from parallel bands. It uses the height to let layers push through each
 * other and for relief, and the glow to leave relief out.
 */
using System.Numerics;
using System.Runtime.Intrinsics;
using Engine;

namespace ContentBuilder;

/// <summary>What eight spots of ground look like.</summary>
internal readonly record struct GroundSpots(LaneColors Color, Lanes Height, Lanes Glow = default);

/// <param name="x">Along the route.</param>
/// <param name="z">Away from the viewer.</param>
internal delegate GroundSpots GroundMaterial(Lanes x, Lanes z);

/// <summary>Grounds that a place can be painted with, each from a few colours of the recipe.</summary>
internal static class GroundMaterials
{
    /// <summary>
    /// The route offset in from is needed by the sigil alone, which has a fixed centre; the other
    /// grounds are patterns over the whole route and are placed by the layer's mask.
    /// </summary>
    public static GroundMaterial Find(ContentElement line, float from)
    {
        // Divides the pattern's frequency, so it must not be 0: cobbles of size 2 use 2.6 / 2 =
        // 1.3 and come out twice as large.
        var size = line.Number("size", 1f);
        return line.Kind switch
        {
            "grass" => Grass(line.Paints("colors", "#3f5a20>#6b8a31>#a3b254")),
            "dirt" => Dirt(line.Paints("colors", "#5d4429>#8a6a43>#a98c60")),
            "cobbles" => Cobbles(line.Paints("colors", "#4d4a50>#7b7676>#a39a90"), size, line.Paint("joint", "#2f2b2c")),
            "flagstones" => Flagstones(line.Paints("colors", "#5b5860>#86807e>#a89f92"), size, line.Paint("joint", "#38332f")),
            "plates" => Plates(line.Paints("colors", "#1d181b>#3a3034>#57484a"), size, line.Paints("fire", "#2a0d08>#ff5a14>#ffd060"),
                line.Number("heat", 0.5f)),
            "lava" => Lava(line.Paints("colors", "#2a0c0a>#8f1c08>#f0480c>#ff8c1e>#ffd060")),
            "specks" => Specks(line.Paints("colors", "#c98a2c>#a3481f>#d8b04a"), size),
            "snow" => Snow(line.Paints("colors", "#8fa8d0>#dfeaf8>#ffffff")),
            "sand" => Sand(line.Paints("colors", "#b08a58>#e0c088>#f6e2b0")),
            "water" => Water(line.Paints("colors", "#1c6a8c>#3aa8b8>#a8ecdc"), size, line.Number("shine", 0.1f)),
            "tiles" => Tiles(line.Paints("colors", "#3a3440>#8a8090"), size, line.Paint("joint", "#241f28")),
            "sigil" => Sigil(line.Paint("color", "#b070ff"), line.Vector2("at", Vector2.Zero) + new Vector2(from, 0), line.Number("radius", 5),
                line.Number("heat", 0.5f)),
            _ => Unknown(line),
        };
    }

    /// <summary>
    /// Reports the fault and, if that returns, hands back a ground without colour, height or glow,
    /// so callers need no null check.
    /// </summary>
    private static GroundMaterial Unknown(ContentElement line)
    {
        line.Fault($"<{line.Kind}> is no ground: write grass, dirt, sand, snow, cobbles, flagstones, tiles, plates, water, lava, sigil or specks");
        return (_, _) => default;
    }

    private static GroundMaterial Grass(Vector3[] colors) => (x, z) =>
    {
        var meadow = Grain.Cloud(x * 0.35f, z * 0.35f, 3);
        var clumps = Grain.Cloud(x * 2.3f, z * 3.1f, 2);
        // The noise changes much faster along x than along z, which draws it out into thin blades.
        // The opposite signs of the z terms make the two sets lean against each other.
        var blades = Grain.Value(x * 26f + z * 5f, z * 9f) * 0.6f + Grain.Value(x * 23f - z * 8f, z * 11f) * 0.4f;
        return new GroundSpots(LaneColors.Mix(colors, meadow * 0.75f + clumps * 0.35f + blades * 0.3f - 0.25f), clumps * 0.35f + blades * 0.35f);
    };

    private static GroundMaterial Dirt(Vector3[] colors) => (x, z) =>
    {
        var soil = Grain.Cloud(x * 0.9f, z * 1.2f, 4);
        var (border, pebble) = Grain.Cells(x * 3.1f, z * 3.1f, 0f);
        // A comparison gives lanes with all bits set or none, so the & keeps the ramp where it
        // holds and leaves 0 elsewhere. Only cells numbered above 0.72 carry a pebble.
        var stone = (pebble > 0.72f) & Grain.Step(0.24f, 0.5f, border);
        var color = LaneColors.Mix(colors, soil * 1.3f - 0.15f);
        return new GroundSpots(LaneColors.Lerp(color, (LaneColors)colors[^1] * (0.8f + pebble * 0.3f), stone * 0.8f), soil * 0.5f + stone * 0.5f);
    };

    private static GroundMaterial Cobbles(Vector3[] colors, float size, Vector3 joint) => (x, z) =>
    {
        var (border, cell) = Grain.Cells(x * (2.6f / size), z * (2.6f / size), 0.45f);
        // The value is 0 in the joint and rises to 1 inside the stone. The wide ramp rounds the
        // cobbles, because the same value also becomes their height.
        var stone = Grain.Step(0.04f, 0.26f, border);
        var worn = Grain.Cloud(x * 0.5f, z * 0.5f, 3);
        var color = LaneColors.Mix(colors, cell * 0.7f + worn * 0.5f - 0.1f) * (0.9f + 0.2f * Grain.Value(x * 11f, z * 11f));
        return new GroundSpots(LaneColors.Lerp(joint, color, stone), stone * 0.9f);
    };

    private static GroundMaterial Flagstones(Vector3[] colors, float size, Vector3 joint) => (x, z) =>
    {
        var (border, cell) = Grain.Cells(x * (1.05f / size), z * (1.05f / size), 0.25f);
        var rough = Grain.Cloud(x * 3f, z * 3f, 3);
        // Noise shifts the border a little before the ramp, so the edges look chipped. The ramp is
        // far narrower than for cobbles, which leaves flat stones with thin joints.
        var stone = Grain.Step(0.015f, 0.07f, border + (rough - 0.5f) * 0.05f);
        var color = LaneColors.Mix(colors, cell * 0.75f + rough * 0.5f - 0.15f);
        return new GroundSpots(LaneColors.Lerp(joint, color, stone), stone * 0.75f + rough * 0.25f);
    };

    /// <summary>Cracked rock with fire in some of the cracks.</summary>
    private static GroundMaterial Plates(Vector3[] colors, float size, Vector3[] fire, float heat) => (x, z) =>
    {
        // Bends the places before the cells are looked up, so that cracks wander instead of
        // running straight. The shift of 9 gives z a noise of its own; with the same noise both
        // would move together along a diagonal.
        Lanes wx = x + (Grain.Cloud(x * 0.8f, z * 0.8f, 3) - 0.5f) * 0.9f, wz = z + (Grain.Cloud(x * 0.8f + 9f, z * 0.8f, 3) - 0.5f) * 0.9f;
        var (border, cell) = Grain.Cells(wx * (0.62f / size), wz * (0.62f / size), 0.1f);
        var (chips, _) = Grain.Cells(wx * 2.2f, wz * 2.2f, 0.1f);
        var rough = Grain.Cloud(x * 2.4f, z * 2.4f, 4);
        var rock = Grain.Step(0.02f, 0.11f, border);
        var color = LaneColors.Mix(colors, cell * 0.5f + rough * 0.9f - 0.2f) * (0.75f + 0.25f * Grain.Step(0.01f, 0.08f, chips));
        // More heat lowers both limits and so widens the warm regions: at 0 the ramp runs from
        // 0.62 to 0.9, at 0.5 from 0.42 to 0.7, at 1 from 0.22 to 0.5.
        var warm = Grain.Step(0.62f - heat * 0.4f, 0.9f - heat * 0.4f, Grain.Cloud(x * 0.22f + 5f, z * 0.22f, 3));
        // Fire needs both a warm region and a nearby crack: the second factor falls to 0 once the
        // border value reaches 0.13.
        var burn = warm * (1f - Grain.Step(0.0f, 0.13f, border));
        return new GroundSpots(LaneColors.Lerp(color * (0.45f + 0.55f * rock), LaneColors.Mix(fire, burn * 1.15f), Grain.Step(0.08f, 0.5f, burn)),
            rock * 0.8f + rough * 0.3f, burn * 0.9f);
    };

    private static GroundMaterial Lava(Vector3[] colors) => (x, z) =>
    {
        Lanes wx = x + Grain.Cloud(x * 0.5f, z * 0.5f, 3) * 2.4f, wz = z + Grain.Cloud(x * 0.5f + 7f, z * 0.5f, 3) * 2.4f;
        var (border, _) = Grain.Cells(wx * 0.75f, wz * 0.75f, 0f);
        var flow = 1f - Grain.Step(0.02f, 0.6f, border);
        var heat = flow * 0.62f + Grain.Cloud(wx * 1.3f, wz * 1.3f, 3) * 0.5f;
        // Height stays 0, as the light comes from within. The glow starts at 0.2, above the 0.1
        // from which GroundPainter.Light leaves out relief.
        return new GroundSpots(LaneColors.Mix(colors, heat), default, 0.2f + heat * 0.6f);
    };

    /// <summary>Soft drifts with bright grains.</summary>
    private static GroundMaterial Snow(Vector3[] colors) => (x, z) =>
    {
        var drift = Grain.Cloud(x * 0.4f + z * 0.15f, z * 0.9f, 4);
        var crust = Grain.Cloud(x * 3.1f, z * 4.3f, 2);
        var spark = (Grain.Value(x * 31, z * 29) > 0.93f) & Vector256.Create(0.25f);
        return new GroundSpots(LaneColors.Mix(colors, drift * 1.1f + crust * 0.25f - 0.05f + spark), drift * 1.1f + crust * 0.25f);
    };

    /// <summary>Ripples that the wind has left.</summary>
    private static GroundMaterial Sand(Vector3[] colors) => (x, z) =>
    {
        var dune = Grain.Cloud(x * 0.3f, z * 0.5f, 3);
        // Brings the sine from -1..1 to 0..1. The dune inside the angle bends the ripples, which
        // otherwise would be straight lines about 0.9 apart in z (a full turn divided by 7).
        var ripple = Vector256.Sin((z + x * 0.2f + dune * 5) * 7) * 0.5f + 0.5f;
        var fine = Grain.Value(x * 27, z * 27);
        return new GroundSpots(LaneColors.Mix(colors, dune * 0.8f + ripple * 0.22f + fine * 0.14f - 0.05f), ripple * 0.35f + fine * 0.12f);
    };

    /// <summary>Still water: long waves with light caught between them.</summary>
    private static GroundMaterial Water(Vector3[] colors, float size, float shine) => (x, z) =>
    {
        Lanes wx = x * (1 / size) + Grain.Cloud(x * 0.5f, z * 0.7f, 3) * 1.6f, wz = z * (1 / size) + Grain.Cloud(x * 0.5f + 7, z * 0.7f, 3) * 1.2f;
        var (border, _) = Grain.Cells(wx * 0.8f, wz * 1.7f, 0);
        // Inverts the ramp, so the borders of the cells become the bright net and their insides
        // stay dark. With a shine of 0.1 the glow below runs from 0.04 to 0.14.
        var net = 1 - Grain.Step(0.01f, 0.16f, border);
        var deep = Grain.Cloud(x * 0.16f, z * 0.22f, 3);
        return new GroundSpots(LaneColors.Mix(colors, deep * 0.75f + net * 0.5f - 0.1f), default, shine * (0.4f + net));
    };

    /// <summary>Polished squares in two colours, a little worn.</summary>
    private static GroundMaterial Tiles(Vector3[] colors, float size, Vector3 joint) => (x, z) =>
    {
        // One tile is 1.1 times size along each side. Whole parts number the tile, fractions tell
        // the place within it.
        Lanes u = x * (1 / size / 1.1f), v = z * (1 / size / 1.1f);
        Lanes column = Vector256.Floor(u), row = Vector256.Floor(v);
        Lanes across = u - column, along = v - row;
        // The distance to the nearest of the four sides, 0 at a side and 0.5 in the middle. It is
        // counted in tiles, so joints widen along with size.
        var gap = Grain.Step(0.005f, 0.035f, Vector256.Min(Vector256.Min(across, 1 - across), Vector256.Min(along, 1 - along)));
        var worn = Grain.Cloud(x * 1.3f, z * 1.3f, 4);
        // Chequers the floor: half the sum has a fraction of 0 or 0.5, doubled to 0 or 1. Column
        // 2, row 1 gives 1.5 and so 1; column -1, row 0 gives -0.5, whose floor is -1, and so 1
        // too.
        var half = (column + row) * 0.5f;
        var color = LaneColors.Mix([colors[0], colors[^1]], (half - Vector256.Floor(half)) * 2)
            * (0.78f + worn * 0.4f + Grain.Value(column * 3.7f, row * 5.3f) * 0.12f);
        return new GroundSpots(LaneColors.Lerp(joint, color, gap), gap * 0.6f + worn * 0.2f);
    };

    /// <summary>A magic circle drawn on the ground; between its lines the ground below is seen.</summary>
    private static GroundMaterial Sigil(Vector3 color, Vector2 center, float radius, float heat) => (x, z) =>
    {
        // Scales the circle to a radius of 1, so the distances and line widths below are shares of
        // the radius, which must not be 0.
        Lanes atX = (x - center.X) * (1 / radius), atY = (z - center.Y) * (1 / radius);
        var r = Vector256.Sqrt(atX * atX + atY * atY);
        var star = Lanes.Zero;
        for (var i = 0; i < 6; i++)
        {
            // Six lines, each 0.37 from the centre and turned by 60 degrees from the last, form
            // two triangles. Their corners lie at twice that distance, 0.74, just on the middle
            // ring, and the lines are cut off at 0.745.
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 3 + 0.26f);
            star += Line(atX * cos + atY * sin - 0.37f, 0.009f);
        }
        var line = Line(r - 0.94f, 0.012f) + Line(r - 0.74f, 0.009f) + Line(r - 0.3f, 0.009f) + ((r < 0.745f) & star);

        // A sign in each of twenty fields between the two outer rings.
        var place = (Angle(atX, atY) * (1 / MathF.Tau) + 0.5f) * 20;
        // The whole part numbers the field. Within it sx runs from -1 to 1 around the circle, and
        // sy does so across the band from 0.77 to 0.91 of the radius.
        Lanes sign = Vector256.Floor(place), sx = (place - sign - 0.5f) * 2, sy = (r - 0.84f) * (1 / 0.07f);
        // Takes the field's number alone, so all spots of one field agree on its sign.
        var kind = Grain.Value(sign * 3.7f + 0.5f, Vector256.Create(4.5f));
        var lean = Vector256.ConditionalSelect(kind > 0.5f, sx, -sx) * 0.9f;
        line += (Vector256.Abs(sy) < 0.9f) & (Vector256.Abs(sx) < 0.6f) & (Line(sx - (kind - 0.5f) * 0.8f, 0.12f) + Line(sy - lean, 0.15f));

        // Lines add up where they cross, so the sum is capped at 1. The strength is also returned
        // as height, which GroundPainter takes as the cover of a sigil.
        var strength = Vector256.Min(line, Lanes.One) * (0.75f + 0.25f * Grain.Cloud(x * 2, z * 2, 2));
        return new GroundSpots(color, strength, strength * heat);

        // A soft line: 1 at its middle, about 0.37 at a distance of width, and practically 0 at
        // three times that.
        static Lanes Line(Lanes distance, float width) => Vector256.Exp(distance * distance * (-1 / (width * width)));

        // Works lane by lane through MathF.Atan2, giving -π to π; the caller moves this to 0..1
        // before it counts fields.
        static Lanes Angle(Lanes x, Lanes y)
        {
            Span<float> angles = stackalloc float[Lanes.Count];
            for (var i = 0; i < angles.Length; i++)
                angles[i] = MathF.Atan2(y[i], x[i]);
            return Vector256.Create<float>(angles);
        }
    };

    /// <summary>Small loose things such as fallen leaves; a height of 0 leaves the ground below visible.</summary>
    private static GroundMaterial Specks(Vector3[] colors, float size) => (x, z) =>
    {
        // The height below is exactly 1 or 0 and decides where a leaf covers the ground. Colours
        // start at the same limit of 0.55, so the cells that show span nearly the whole palette:
        // (1 - 0.55) * 2.2 = 0.99.
        var (border, cell) = Grain.Cells(x * (5.5f / size), z * (7f / size), 0f);
        return new GroundSpots(LaneColors.Mix(colors, (cell - 0.55f) * 2.2f), (cell > 0.55f) & (border > 0.34f) & Lanes.One);
    };
}
