using System.Numerics;
using Engine;

namespace ContentBuilder;

/// <summary>
/// Paints everything far away as one wide picture around the camera: sky, sun, clouds, ridges and peaks.
/// Angles are in degrees; 0 is straight ahead (towards z), heights are above the horizon.
/// </summary>
/// <param name="isAround">The camera may look in all directions and not only ahead.</param>
public sealed class PanoramaPainter(ContentElement sky, bool isAround)
{
    private const int Height = 512;
    private const float Bottom = -4f;
    private const float Top = 22f;
    private const float Depths = -40f;

    /// <summary>How far a camera sees to each side that never turns round.</summary>
    private const float Ahead = 62f;

    /// <summary>Behind the camera both ends of the picture meet. Over so many degrees the one becomes the other.</summary>
    private const float Seam = 24f;

    private readonly int width = isAround ? 4096 : 2048;
    private readonly float end = isAround ? 180f : Ahead;

    private readonly Vector3[] colors = sky.Paints("colors", "#f4d9a0>#9cc4d8>#3f74b0");
    private readonly Vector2 sun = sky.Vector2("sun", new Vector2(-15f, 14f));
    private readonly Vector3 sunColor = sky.Paint("glow", "#fff0c0");
    private readonly float sunSize = sky.Number("sunSize", 1.6f);
    private readonly Cover[] clouds = [.. sky.Children.Where(line => line.Kind == "clouds").Select(line => new Cover(line))];
    private readonly Ridge[] ridges = [.. sky.Children.Where(line => line.Kind == "ridge").Select(line => new Ridge(line))];
    private readonly float stars = sky.Number("stars", 0f);

    public Picture Draw()
    {
        var pixels = new uint[width * Height];
        Parallel.For(0, width, column =>
        {
            var angle = Grain.Mix(-end, end, (column + 0.5f) / width);
            var outlines = OutlinesAt(angle);
            var meeting = isAround ? Math.Clamp((angle - end + Seam) / Seam, 0f, 1f) : 0f;
            var outlinesOfOtherEnd = meeting > 0f ? OutlinesAt(angle - 360f) : outlines;
            for (var row = 0; row < Height; row++)
            {
                var height = Grain.Mix(Top, Bottom, (row + 0.5f) / Height);
                var color = ColorAt(angle, height, outlines);
                if (meeting > 0f)
                    color = Vector3.Lerp(color, ColorAt(angle - 360f, height, outlinesOfOtherEnd), meeting);
                var dither = (Grain.Value(column * 1.7f + 0.5f, row * 1.3f + 0.5f) - 0.5f) / 128f;
                pixels[row * width + column] = Colors.Pack(color + new Vector3(dither), 1f);
            }
        });
        return Colors.ToPicture(pixels, width, Height);
    }

    /// <summary>Where the painted sun stands, seen from the camera; zero when none is painted.</summary>
    public Vector3 SunDirection => sunSize > 0f ? Vector3.Normalize(OnBarrel(sun.X, sun.Y)) : Vector3.Zero;

    /// <summary>
    /// The inside of a barrel around the camera that carries the picture. Its lowest row reaches further down, so that
    /// there is haze and no hole where the ground ends or falls away.
    /// </summary>
    public (SurfaceVertex[] Vertices, int[] Indices) BuildScreen()
    {
        var columns = isAround ? 72 : 24;
        (float Height, float V)[] rows = [(Depths, 1f), (Bottom, 1f), (Top, 0f)];
        var vertices = new SurfaceVertex[(columns + 1) * rows.Length];
        var indices = new List<int>();
        for (var i = 0; i <= columns; i++)
        {
            var across = (float)i / columns;
            var angle = Grain.Mix(-end, end, across);
            for (var row = 0; row < rows.Length; row++)
            {
                var corner = i * rows.Length + row;
                vertices[corner] = new SurfaceVertex
                {
                    Position = OnBarrel(angle, rows[row].Height),
                    Uv = new Vector2(across, rows[row].V),
                };
                if (i < columns && row + 1 < rows.Length)
                    indices.AddRange([corner, corner + rows.Length, corner + rows.Length + 1, corner, corner + rows.Length + 1, corner + 1]);
            }
        }
        return (vertices, [.. indices]);
    }

    private static Vector3 OnBarrel(float angle, float height)
    {
        const float radians = MathF.PI / 180f;
        return new Vector3(MathF.Sin(angle * radians), MathF.Tan(height * radians), MathF.Cos(angle * radians));
    }

    private (float Hill, float Edge)[] OutlinesAt(float angle) => Array.ConvertAll(ridges, ridge => ridge.OutlineAt(angle));

    private Vector3 ColorAt(float angle, float height, (float Hill, float Edge)[] outlines)
    {
        var away = Vector2.Distance(new Vector2(angle, height), sun);
        var shine = MathF.Exp(-away / 9f) * 0.7f + MathF.Exp(-away / 3f) * 0.35f;
        var color = Colors.Mix(colors, MathF.Pow(Math.Clamp(height / 17f, 0f, 1f), 0.8f));
        if (stars > 0f)
            color += new Vector3(Star(angle, height) * stars);
        color = Vector3.Lerp(color, sunColor, shine);
        color = Vector3.Lerp(color, Vector3.One, Grain.Step(sunSize + 0.25f, sunSize - 0.25f, away));
        foreach (var clouds in clouds)
            color = clouds.Over(color, angle, height, sun, sunColor);
        for (var i = 0; i < ridges.Length; i++)
            color = ridges[i].Over(color, angle, height, outlines[i], colors[0], shine, sunColor);
        return color;
    }

    private static float Star(float angle, float height)
    {
        var (border, cell) = Grain.Cells(angle * 1.1f, height * 1.1f, 0f);
        return cell > 0.8f && border > 0.78f ? (cell - 0.8f) * 5f : 0f;
    }

    /// <summary>A layer of clouds with bright rims towards the sun.</summary>
    private sealed class Cover(ContentElement line)
    {
        private readonly float place = line.Seed() % 100;
        private readonly Vector3[] colors = line.Paints("colors", "#8a9bb0>#fff4e0");
        private readonly float cover = line.Number("cover", 0.5f);
        private readonly float size = line.Number("size", 14f);
        private readonly float flat = line.Number("flat", 2.6f);
        private readonly Vector2 band = line.Vector2("band", new Vector2(1f, 24f));

        public Vector3 Over(Vector3 sky, float angle, float height, Vector2 sun, Vector3 sunColor)
        {
            var body = Density(angle, height);
            if (body <= 0f)
                return sky;
            var towards = Vector2.Normalize(sun - new Vector2(angle, height) + new Vector2(0f, 6f)) * size * 0.16f;
            var lit = Math.Clamp(0.45f + (body - Density(angle + towards.X, height + towards.Y)) * 1.5f, 0f, 1f);
            var near = MathF.Exp(-Vector2.Distance(new Vector2(angle, height), sun) / 18f);
            var color = Vector3.Lerp(Colors.Mix(colors, lit), sunColor, near * lit * 0.8f);
            return Vector3.Lerp(sky, color, Grain.Step(0f, 0.34f, body));
        }

        private float Density(float angle, float height)
        {
            float x = angle / size, y = height * flat / size;
            var warp = Grain.Cloud(x * 1.3f + place, y * 1.3f, 3) * 1.1f;
            var inside = Grain.Step(band.X - 3f, band.X + 3f, height) * Grain.Step(band.Y + 6f, band.Y - 6f, height);
            return (Grain.Cloud(x * 1.6f + warp, y * 1.6f + warp * 0.4f, 6) - 1f + cover * 0.85f) * 2.4f * inside - (1f - inside) * 0.4f;
        }
    }

    /// <summary>A far silhouette: hills, a rocky range, a line of trees or a lone peak that may carry lava.</summary>
    private sealed class Ridge(ContentElement line)
    {
        private readonly float place = line.Seed() % 100;
        private readonly Vector3[] colors = line.Paints("colors", "#5c7890>#7f9cb0");
        private readonly float height = line.Number("height", 6f);
        private readonly float rough = line.Number("rough", 4f);
        private readonly float wide = line.Number("wide", 18f);
        private readonly float haze = line.Number("haze", 0.5f);
        private readonly float trees = line.Number("trees", 0f);
        private readonly float snow = line.Number("snow", 99f);
        private readonly Vector2 peak = line.Vector2("peak", Vector2.Zero);
        private readonly float peakWidth = line.Number("peakWidth", 14f);
        private readonly float lava = line.Number("lava", 0f);

        /// <summary>How high the bare hill reaches, and how high the trees on it do. It is the same for a whole column.</summary>
        public (float Hill, float Edge) OutlineAt(float angle)
        {
            var hill = Edge(angle);
            return (hill, hill + Trees(angle));
        }

        public Vector3 Over(Vector3 behind, float angle, float height, (float Hill, float Edge) outline, Vector3 horizon, float shine, Vector3 sunColor)
        {
            var (hill, edge) = outline;
            var depth = edge - height;
            if (depth <= -0.08f)
                return behind;

            var facet = Grain.Cloud(angle * 0.55f + height * 0.35f + place, height * 0.9f - angle * 0.12f, 4);
            var color = Colors.Mix(colors, facet * 1.5f - 0.25f);
            if (height > snow + facet * 5f - 2.5f)
                color = Vector3.Lerp(color, new Vector3(0.93f, 0.94f, 0.97f), 0.45f + facet * 0.5f);
            if (lava > 0f)
                color = Lava(color, angle, height, depth);
            var fog = Math.Clamp(haze + (1f - Math.Clamp(height / MathF.Max(hill + trees * 0.6f, 1f), 0f, 1f)) * (1f - haze) * 0.75f, 0f, 1f);
            color = Vector3.Lerp(color, Vector3.Lerp(horizon, sunColor, shine * 0.6f), fog);
            return Vector3.Lerp(behind, color, Grain.Step(-0.08f, 0.04f, depth));
        }

        private float Edge(float angle)
        {
            var edge = height + (Grain.Cloud(angle / wide + place * 2.7f, 3.3f, 5) - 0.5f) * 2f * rough;
            if (peak.Y > 0f)
            {
                var slope = MathF.Abs(angle - peak.X) / peakWidth;
                var cone = peak.Y * MathF.Exp(-slope * 1.7f) + (Grain.Cloud(angle * 0.6f, 8f, 4) - 0.5f) * 1.6f;
                edge = MathF.Max(edge, MathF.Min(cone, peak.Y * 0.86f + (Grain.Value(angle * 1.3f, 2f) - 0.5f) * 0.9f));
            }
            return edge;
        }

        /// <summary>The outline of a wood: overlapping pointed crowns of different heights.</summary>
        private float Trees(float angle)
        {
            if (trees <= 0f)
                return 0f;
            var highest = 0f;
            var along = angle * 2.6f / trees + place * 7f;
            for (var i = -2; i <= 2; i++)
            {
                var tree = MathF.Floor(along) + i;
                var away = MathF.Abs(along - tree - Grain.Value(tree * 5.3f + 0.5f, 1.5f));
                var tall = 0.45f + 0.55f * Grain.Value(tree * 3.1f + 0.5f, 9.5f);
                highest = MathF.Max(highest, tall - away * 0.85f - 0.05f * Grain.Value(away * 30f, tree));
            }
            return highest * trees;
        }

        /// <summary>Bright streams that start at the top of the peak and fade on their way down.</summary>
        private Vector3 Lava(Vector3 rock, float angle, float height, float depth)
        {
            var wind = angle + (Grain.Cloud(height * 0.5f, 5f, 3) - 0.5f) * 3.4f;
            var spread = (wind - peak.X) / (1.2f + (peak.Y - height) * 0.42f);
            var stream = MathF.Max(0f, 1f - MathF.Abs(Grain.Value(spread * 1.9f + 3f, height * 0.05f) - 0.5f) * 7f);
            var near = Grain.Step(2.1f, 0.6f, MathF.Abs(spread)) * Grain.Step(0f, 7f, height - peak.Y * 0.12f);
            var heat = Math.Clamp(stream * near * lava + Grain.Step(1.2f, 0f, depth) * Grain.Step(3f, 1f, MathF.Abs(angle - peak.X)), 0f, 1f);
            return Vector3.Lerp(rock, Vector3.Lerp(new Vector3(0.95f, 0.25f, 0.06f), new Vector3(1f, 0.85f, 0.45f), heat), heat);
        }
    }
}
