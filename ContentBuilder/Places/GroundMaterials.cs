using System.Numerics;
using Engine;

namespace ContentBuilder;

/// <summary>What a spot of ground looks like.</summary>
public readonly record struct GroundSpot(Vector3 Color, float Height, float Glow = 0f);

/// <summary>Grounds that a place can be painted with, each from a few colours of the recipe.</summary>
public static class GroundMaterials
{
    public static Func<float, float, GroundSpot> Find(ContentElement line, float from)
    {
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

    private static Func<float, float, GroundSpot> Unknown(ContentElement line)
    {
        line.Fault($"<{line.Kind}> is no ground: write grass, dirt, sand, snow, cobbles, flagstones, tiles, plates, water, lava, sigil or specks");
        return (_, _) => default;
    }

    private static Func<float, float, GroundSpot> Grass(Vector3[] colors) => (x, z) =>
    {
        var meadow = Grain.Cloud(x * 0.35f, z * 0.35f, 3);
        var clumps = Grain.Cloud(x * 2.3f, z * 3.1f, 2);
        var blades = Grain.Value(x * 26f + z * 5f, z * 9f) * 0.6f + Grain.Value(x * 23f - z * 8f, z * 11f) * 0.4f;
        return new GroundSpot(Colors.Mix(colors, meadow * 0.75f + clumps * 0.35f + blades * 0.3f - 0.25f), clumps * 0.35f + blades * 0.35f);
    };

    private static Func<float, float, GroundSpot> Dirt(Vector3[] colors) => (x, z) =>
    {
        var soil = Grain.Cloud(x * 0.9f, z * 1.2f, 4);
        var (border, pebble) = Grain.Cells(x * 3.1f, z * 3.1f, 0f);
        var stone = pebble > 0.72f ? Grain.Step(0.24f, 0.5f, border) : 0f;
        var color = Colors.Mix(colors, soil * 1.3f - 0.15f);
        return new GroundSpot(Vector3.Lerp(color, colors[^1] * (0.8f + pebble * 0.3f), stone * 0.8f), soil * 0.5f + stone * 0.5f);
    };

    private static Func<float, float, GroundSpot> Cobbles(Vector3[] colors, float size, Vector3 joint) => (x, z) =>
    {
        var (border, cell) = Grain.Cells(x * 2.6f / size, z * 2.6f / size, 0.45f);
        var stone = Grain.Step(0.04f, 0.26f, border);
        var worn = Grain.Cloud(x * 0.5f, z * 0.5f, 3);
        var color = Colors.Mix(colors, cell * 0.7f + worn * 0.5f - 0.1f) * (0.9f + 0.2f * Grain.Value(x * 11f, z * 11f));
        return new GroundSpot(Vector3.Lerp(joint, color, stone), stone * 0.9f);
    };

    private static Func<float, float, GroundSpot> Flagstones(Vector3[] colors, float size, Vector3 joint) => (x, z) =>
    {
        var (border, cell) = Grain.Cells(x * 1.05f / size, z * 1.05f / size, 0.25f);
        var rough = Grain.Cloud(x * 3f, z * 3f, 3);
        var stone = Grain.Step(0.015f, 0.07f, border + (rough - 0.5f) * 0.05f);
        var color = Colors.Mix(colors, cell * 0.75f + rough * 0.5f - 0.15f);
        return new GroundSpot(Vector3.Lerp(joint, color, stone), stone * 0.75f + rough * 0.25f);
    };

    /// <summary>Cracked rock with fire in some of the cracks.</summary>
    private static Func<float, float, GroundSpot> Plates(Vector3[] colors, float size, Vector3[] fire, float heat) => (x, z) =>
    {
        float wx = x + (Grain.Cloud(x * 0.8f, z * 0.8f, 3) - 0.5f) * 0.9f, wz = z + (Grain.Cloud(x * 0.8f + 9f, z * 0.8f, 3) - 0.5f) * 0.9f;
        var (border, cell) = Grain.Cells(wx * 0.62f / size, wz * 0.62f / size, 0.1f);
        var (chips, _) = Grain.Cells(wx * 2.2f, wz * 2.2f, 0.1f);
        var rough = Grain.Cloud(x * 2.4f, z * 2.4f, 4);
        var rock = Grain.Step(0.02f, 0.11f, border);
        var color = Colors.Mix(colors, cell * 0.5f + rough * 0.9f - 0.2f) * (0.75f + 0.25f * Grain.Step(0.01f, 0.08f, chips));
        var warm = Grain.Step(0.62f - heat * 0.4f, 0.9f - heat * 0.4f, Grain.Cloud(x * 0.22f + 5f, z * 0.22f, 3));
        var burn = warm * (1f - Grain.Step(0.0f, 0.13f, border));
        return new GroundSpot(Vector3.Lerp(color * (0.45f + 0.55f * rock), Colors.Mix(fire, burn * 1.15f), Grain.Step(0.08f, 0.5f, burn)),
            rock * 0.8f + rough * 0.3f, burn * 0.9f);
    };

    private static Func<float, float, GroundSpot> Lava(Vector3[] colors) => (x, z) =>
    {
        float wx = x + Grain.Cloud(x * 0.5f, z * 0.5f, 3) * 2.4f, wz = z + Grain.Cloud(x * 0.5f + 7f, z * 0.5f, 3) * 2.4f;
        var (border, _) = Grain.Cells(wx * 0.75f, wz * 0.75f, 0f);
        var flow = 1f - Grain.Step(0.02f, 0.6f, border);
        var heat = flow * 0.62f + Grain.Cloud(wx * 1.3f, wz * 1.3f, 3) * 0.5f;
        return new GroundSpot(Colors.Mix(colors, heat), 0f, 0.2f + heat * 0.6f);
    };

    /// <summary>Soft drifts with bright grains.</summary>
    private static Func<float, float, GroundSpot> Snow(Vector3[] colors) => (x, z) =>
    {
        var drift = Grain.Cloud(x * 0.4f + z * 0.15f, z * 0.9f, 4);
        var crust = Grain.Cloud(x * 3.1f, z * 4.3f, 2);
        var spark = Grain.Value(x * 31, z * 29) > 0.93f ? 0.25f : 0;
        return new GroundSpot(Colors.Mix(colors, drift * 1.1f + crust * 0.25f - 0.05f + spark), drift * 1.1f + crust * 0.25f);
    };

    /// <summary>Ripples that the wind has left.</summary>
    private static Func<float, float, GroundSpot> Sand(Vector3[] colors) => (x, z) =>
    {
        var dune = Grain.Cloud(x * 0.3f, z * 0.5f, 3);
        var ripple = MathF.Sin((z + x * 0.2f + dune * 5) * 7) * 0.5f + 0.5f;
        var fine = Grain.Value(x * 27, z * 27);
        return new GroundSpot(Colors.Mix(colors, dune * 0.8f + ripple * 0.22f + fine * 0.14f - 0.05f), ripple * 0.35f + fine * 0.12f);
    };

    /// <summary>Still water: long waves with light caught between them.</summary>
    private static Func<float, float, GroundSpot> Water(Vector3[] colors, float size, float shine) => (x, z) =>
    {
        float wx = x / size + Grain.Cloud(x * 0.5f, z * 0.7f, 3) * 1.6f, wz = z / size + Grain.Cloud(x * 0.5f + 7, z * 0.7f, 3) * 1.2f;
        var (border, _) = Grain.Cells(wx * 0.8f, wz * 1.7f, 0);
        var net = 1 - Grain.Step(0.01f, 0.16f, border);
        var deep = Grain.Cloud(x * 0.16f, z * 0.22f, 3);
        return new GroundSpot(Colors.Mix(colors, deep * 0.75f + net * 0.5f - 0.1f), 0, shine * (0.4f + net));
    };

    /// <summary>Polished squares in two colours, a little worn.</summary>
    private static Func<float, float, GroundSpot> Tiles(Vector3[] colors, float size, Vector3 joint) => (x, z) =>
    {
        float u = x / size / 1.1f, v = z / size / 1.1f;
        int column = (int)MathF.Floor(u), row = (int)MathF.Floor(v);
        float across = u - column, along = v - row;
        var gap = Grain.Step(0.005f, 0.035f, MathF.Min(MathF.Min(across, 1 - across), MathF.Min(along, 1 - along)));
        var worn = Grain.Cloud(x * 1.3f, z * 1.3f, 4);
        var color = colors[(column + row & 1) * (colors.Length - 1)] * (0.78f + worn * 0.4f + Grain.Value(column * 3.7f, row * 5.3f) * 0.12f);
        return new GroundSpot(Vector3.Lerp(joint, color, gap), gap * 0.6f + worn * 0.2f);
    };

    /// <summary>A magic circle drawn on the ground; between its lines the ground below is seen.</summary>
    private static Func<float, float, GroundSpot> Sigil(Vector3 color, Vector2 center, float radius, float heat) => (x, z) =>
    {
        var at = (new Vector2(x, z) - center) / radius;
        float r = at.Length(), angle = MathF.Atan2(at.Y, at.X);
        var line = Line(r - 0.94f, 0.012f) + Line(r - 0.74f, 0.009f) + Line(r - 0.3f, 0.009f);
        for (var i = 0; i < 6 && r < 0.745f; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 3 + 0.26f);
            line += Line(at.X * cos + at.Y * sin - 0.37f, 0.009f);
        }
        var place = (angle / MathF.Tau + 0.5f) * 20;
        float sign = MathF.Floor(place), sx = (place - sign - 0.5f) * 2, sy = (r - 0.84f) / 0.07f;
        if (MathF.Abs(sy) < 0.9f && MathF.Abs(sx) < 0.6f)
        {
            var kind = Grain.Value(sign * 3.7f + 0.5f, 4.5f);
            line += Line(sx - (kind - 0.5f) * 0.8f, 0.12f) + Line(sy - sx * (kind > 0.5f ? 0.9f : -0.9f), 0.15f);
        }
        var strength = Math.Clamp(line, 0, 1) * (0.75f + 0.25f * Grain.Cloud(x * 2, z * 2, 2));
        return new GroundSpot(color, strength, strength * heat);

        static float Line(float distance, float width) => MathF.Exp(-distance * distance / (width * width));
    };

    /// <summary>Small loose things such as fallen leaves; a height of 0 leaves the ground below visible.</summary>
    private static Func<float, float, GroundSpot> Specks(Vector3[] colors, float size) => (x, z) =>
    {
        var (border, cell) = Grain.Cells(x * 5.5f / size, z * 7f / size, 0f);
        var visible = cell > 0.55f && border > 0.34f ? 1f : 0f;
        return new GroundSpot(Colors.Mix(colors, (cell - 0.55f) * 2.2f), visible);
    };
}
