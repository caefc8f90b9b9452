/*
 * Turns a recipe's sky element into a texture and the mesh that carries it. Draw handles
 * neighbouring columns in parallel groups, one vector lane per column: it takes the ridge outlines
 * once per group, then walks down the rows and composes the texels from back to front, from sky,
 * stars and sun through clouds to ridges. The groups share only fields set at construction, and
 * each writes its own columns, so they need no lock. BuildScreen and SunDirection rely on the same
 * angles as Draw, so all three must change together.
 */
using System.Numerics;
using System.Runtime.Intrinsics;
using Engine;
using static ContentBuilder.LaneOperators;

namespace ContentBuilder;

/// <summary>
/// Paints everything far away as one wide picture around the camera: sky, sun, clouds, ridges and peaks.
/// Angles are in degrees; 0 is straight ahead (towards z), heights are above the horizon.
/// </summary>
/// <param name="isAround">The camera may look in all directions and not only ahead.</param>
internal sealed class PanoramaPainter(ContentElement sky, bool isAround)
{
    private const int Height = 512;
    private const float Bottom = -4f;
    private const float Top = 22f;
    private const float Depths = -40f;

    /// <summary>How far a camera sees to each side that never turns round.</summary>
    private const float Ahead = 62f;

    /// <summary>Behind the camera both ends of the picture meet. Over so many degrees the one becomes the other.</summary>
    private const float Seam = 24f;

    /// <summary>
    /// Has to be a multiple of Lanes.Count, because Draw divides by it and would leave the
    /// remaining columns empty. A texel spans 360 / 4096 = 0.088 degrees all around and 124 / 2048
    /// = 0.061 degrees ahead.
    /// </summary>
    private readonly int width = isAround ? 4096 : 2048;
    private readonly float end = isAround ? 180f : Ahead;

    /// <summary>
    /// Listed from the horizon upwards; ridges fade into the first colour.
    /// </summary>
    private readonly Vector3[] colors = sky.Paints("colors", "#f4d9a0>#9cc4d8>#3f74b0");
    private readonly Vector2 sun = sky.Vector2("sun", new Vector2(-15f, 14f));
    private readonly Vector3 sunColor = sky.Paint("glow", "#fff0c0");
    private readonly float sunSize = sky.Number("sunSize", 1.6f);
    private readonly Cover[] clouds = [.. sky.Children.Where(line => line.Kind == "clouds").Select(line => new Cover(line))];
    /// <summary>
    /// Recipe order counts: a later ridge is painted over an earlier one and so stands nearer.
    /// </summary>
    private readonly Ridge[] ridges = [.. sky.Children.Where(line => line.Kind == "ridge").Select(line => new Ridge(line))];
    private readonly float stars = sky.Number("stars", 0f);

    public Picture Draw()
    {
        var picture = new Picture(width, Height, new byte[width * Height * sizeof(uint)]);
        Parallel.For(0, width / Lanes.Count, group =>
        {
            var column = group * Lanes.Count + Numbers;
            var angle = (column + 0.5f) * (2 * end / width) - end;
            var outlines = OutlinesAt(angle);
            // Rises from 0 at 156 degrees to 1 at 180; 168 gives 0.5. The colour from 360 degrees
            // further left takes over by that share, so the last column arrives where the first
            // one, at -180, begins.
            var meeting = isAround ? Vector256.Max((angle - end + Seam) * (1 / Seam), Lanes.Zero) : Lanes.Zero;
            var hasMeeting = Vector256.GreaterThanAny(meeting, Lanes.Zero);
            var outlinesOfOtherEnd = hasMeeting ? OutlinesAt(angle - 360f) : outlines;
            for (var row = 0; row < Height; row++)
            {
                var height = Grain.Mix(Top, Bottom, (row + 0.5f) / Height);
                var color = ColorAt(angle, height, outlines);
                if (hasMeeting)
                    color = LaneColors.Lerp(color, ColorAt(angle - 360f, height, outlinesOfOtherEnd), meeting);
                // Weak noise hides the bands that slow gradients would show once packed into four
                // bytes. It depends on column and row alone, not on the order in which the groups
                // run.
                var dither = (Grain.Value(column * 1.7f + 0.5f, Vector256.Create(row * 1.3f + 0.5f)) - 0.5f) * (1 / 128f);
                (color + dither).Pack(Lanes.One).CopyTo(picture.Texels()[(row * width + group * Lanes.Count)..]);
            }
        });
        return picture;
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
        // Goes one past the last column. All around, the first and last corners share a position
        // but need U = 0 and U = 1; reusing the first would squeeze the whole picture backwards
        // into the last strip.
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

    /// <summary>
    /// Sine and cosine keep the horizontal distance at 1, so the tangent alone gives the right
    /// elevation: 22 degrees becomes y = 0.40.
    /// </summary>
    private static Vector3 OnBarrel(float angle, float height)
    {
        const float radians = MathF.PI / 180f;
        return new Vector3(MathF.Sin(angle * radians), MathF.Tan(height * radians), MathF.Cos(angle * radians));
    }

    private Outline[] OutlinesAt(Lanes angle) => Array.ConvertAll(ridges, ridge => ridge.OutlineAt(angle));

    private LaneColors ColorAt(Lanes angle, float height, Outline[] outlines)
    {
        // What a ridge hides need not be painted.
        var nearest = ridges.Length - 1;
        // Searches from the front for a ridge that covers all lanes at this height. If none does,
        // nearest ends at -1 and painting starts with the sky.
        while (nearest >= 0 && !ridges[nearest].Hides(height, outlines[nearest]))
            nearest--;

        Lanes aside = sun.X - angle, above = Vector256.Create(sun.Y - height);
        var away = Vector256.Sqrt(aside * aside + above * above);
        var near = Vector256.Exp(away * (-1 / 9f));
        // A wide and a narrow glow added up: nine degrees from the sun, near is 0.37 and shine
        // 0.27.
        var shine = near * 0.7f + near * near * near * 0.35f;
        // The empty colour never shows, since the hiding ridge is blended over it in full.
        var color = nearest >= 0 ? default : SkyAt(angle, height, away, shine);
        for (var i = Math.Max(nearest, 0); i < ridges.Length; i++)
            color = ridges[i].Over(color, angle, height, outlines[i], colors[0], shine, sunColor);
        return color;
    }

    private LaneColors SkyAt(Lanes angle, float height, Lanes away, Lanes shine)
    {
        // The first colour holds up to the horizon, the last from 17 degrees on. The exponent
        // leaves the horizon colour sooner: at 8.5 degrees the mix is already at 0.57.
        LaneColors color = Colors.Mix(colors, MathF.Pow(Math.Clamp(height / 17f, 0f, 1f), 0.8f));
        if (stars > 0f)
            color += Star(angle, height) * stars;
        // Order matters from here: the glow washes out the stars, the disc lies on the glow, and
        // the clouds cover both.
        color = LaneColors.Lerp(color, sunColor, shine);
        color = LaneColors.Lerp(color, Vector3.One, Grain.Step(sunSize + 0.25f, sunSize - 0.25f, away));
        foreach (var clouds in clouds)
            color = clouds.Over(color, angle, height, sun, away, sunColor);
        return color;
    }

    private static Lanes Star(Lanes angle, float height)
    {
        var (border, cell) = Grain.Cells(angle * 1.1f, Vector256.Create(height * 1.1f), 0f);
        // The comparisons are masks that keep the brightness or make it zero. Only cells above 0.8
        // hold a star, and 0.9 gives half brightness.
        return (cell > 0.8f) & (border > 0.78f) & ((cell - 0.8f) * 5f);
    }

    /// <summary>How high the bare hill reaches, and how high the trees on it do. It is the same for a whole column.</summary>
    private readonly record struct Outline(Lanes Hill, Lanes Edge);

    /// <summary>A layer of clouds with bright rims towards the sun.</summary>
    private sealed class Cover(ContentElement line)
    {
        /// <summary>
        /// Shifts the noise, so that layers with different seeds don't repeat the same clouds.
        /// </summary>
        private readonly float place = line.Seed() % 100;
        private readonly Vector3[] colors = line.Paints("colors", "#8a9bb0>#fff4e0");
        private readonly float cover = line.Number("cover", 0.5f);
        private readonly float size = line.Number("size", 14f);
        private readonly float flat = line.Number("flat", 2.6f);
        private readonly Vector2 band = line.Vector2("band", new Vector2(1f, 24f));

        public LaneColors Over(LaneColors sky, Lanes angle, float height, Vector2 sun, Lanes away, Vector3 sunColor)
        {
            var body = Density(angle, Vector256.Create(height));
            if (!Vector256.GreaterThanAny(body, Lanes.Zero))
                return sky;

            Lanes aside = sun.X - angle, above = Vector256.Create(sun.Y - height + 6f);
            // Scales the way to a point six degrees above the sun down to 0.16 of the cloud size,
            // 2.24 degrees for size 14. Where the density is lower over there, this texel is on
            // the rim facing the light: equal densities give lit = 0.45, a drop of 0.2 gives 0.75.
            var step = size * 0.16f / Vector256.Sqrt(aside * aside + above * above);
            var lit = Vector256.Clamp(0.45f + (body - Density(angle + aside * step, height + above * step)) * 1.5f, Lanes.Zero, Lanes.One);
            var near = Vector256.Exp(away * (-1 / 18f));
            var color = LaneColors.Lerp(LaneColors.Mix(colors, lit), sunColor, near * lit * 0.8f);
            return LaneColors.Lerp(sky, color, Grain.Step(0f, 0.34f, body));
        }

        private Lanes Density(Lanes angle, Lanes height)
        {
            Lanes x = angle * (1 / size), y = height * (flat / size);
            var warp = Grain.Cloud(x * 1.3f + place, y * 1.3f, 3) * 1.1f;
            // Fades the layer in over 6 degrees and out over 12. The default band 1 to 24 starts
            // between -2 and 4 and ends between 18 and 30.
            var inside = Grain.Step(band.X - 3f, band.X + 3f, height) * Grain.Step(band.Y + 6f, band.Y - 6f, height);
            // Positive means cloud. Inside the band the noise must exceed 1 - cover * 0.85, which
            // is 0.575 for a cover of 0.5; outside it the last term pushes the result to -0.4.
            return (Grain.Cloud(x * 1.6f + warp, y * 1.6f + warp * 0.4f, 6) - 1f + cover * 0.85f) * 2.4f * inside - (1f - inside) * 0.4f;
        }
    }

    /// <summary>A far silhouette: hills, a rocky range, a line of trees or a lone peak that may carry lava.</summary>
    private sealed class Ridge(ContentElement line)
    {
        /// <summary>An outline is soft from so far above it to so far below.</summary>
        private const float SoftAbove = 0.08f, SoftBelow = 0.04f;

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

        public Outline OutlineAt(Lanes angle)
        {
            var hill = Edge(angle);
            return new Outline(hill, hill + Trees(angle));
        }

        /// <summary>
        /// Must agree with the blend at the end of Over, which is complete once the outline is
        /// SoftBelow above the texel. A looser test would let the unpainted background shine
        /// through.
        /// </summary>
        public bool Hides(float height, Outline outline) => Vector256.GreaterThanAll(outline.Edge, Vector256.Create(height + SoftBelow));

        public LaneColors Over(LaneColors behind, Lanes angle, float height, Outline outline, Vector3 horizon, Lanes shine, Vector3 sunColor)
        {
            var depth = outline.Edge - height;
            if (!Vector256.GreaterThanAny(depth, Vector256.Create(-SoftAbove)))
                return behind;

            var facet = Grain.Cloud(angle * 0.55f + (height * 0.35f + place), height * 0.9f - angle * 0.12f, 4);
            var color = LaneColors.Mix(colors, facet * 1.5f - 0.25f);
            // The noise moves the snow line by up to a few degrees: with snow = 12, a facet of 0.5
            // puts it at 12 and 0.9 at 14. The default 99 is far above the picture, so nothing is
            // snowy.
            var isSnowy = height - snow - facet * 5f + 2.5f > 0f;
            color = LaneColors.Lerp(color, new Vector3(0.93f, 0.94f, 0.97f), isSnowy & (0.45f + facet * 0.5f));
            if (lava > 0f)
                color = Lava(color, angle, height, depth);
            // Measures from the hill and not from the jagged edge, so the fog doesn't copy each
            // treetop. The minimum of one degree prevents division by zero where the hill dips to
            // the horizon. With haze 0.5, fog falls from 0.875 at the foot to 0.5 at the crest.
            var up = Vector256.Clamp(height / Vector256.Max(outline.Hill + trees * 0.6f, Lanes.One), Lanes.Zero, Lanes.One);
            var fog = Vector256.Clamp(haze + (1f - up) * ((1f - haze) * 0.75f), Lanes.Zero, Lanes.One);
            color = LaneColors.Lerp(color, LaneColors.Lerp(horizon, sunColor, shine * 0.6f), fog);
            return LaneColors.Lerp(behind, color, Grain.Step(-SoftAbove, SoftBelow, depth));
        }

        private Lanes Edge(Lanes angle)
        {
            // Noise of 0.5 leaves the set height; 0.75 adds half of rough.
            var edge = height + (Grain.Cloud(angle * (1 / wide) + place * 2.7f, Vector256.Create(3.3f), 5) - 0.5f) * 2f * rough;
            if (peak.Y > 0f)
            {
                var slope = Vector256.Abs(angle - peak.X) * (1 / peakWidth);
                var cone = peak.Y * Vector256.Exp(slope * -1.7f) + (Grain.Cloud(angle * 0.6f, Vector256.Create(8f), 4) - 0.5f) * 1.6f;
                // Cuts the tip off the cone for a crater: a peak of 10 ends near 8.6, about 2.5
                // degrees across at the default width. The maximum lets it rise out of the hills
                // without lowering them.
                edge = Vector256.Max(edge, Vector256.Min(cone, peak.Y * 0.86f + (Grain.Value(angle * 1.3f, Vector256.Create(2f)) - 0.5f) * 0.9f));
            }
            return edge;
        }

        /// <summary>The outline of a wood: overlapping pointed crowns of different heights.</summary>
        private Lanes Trees(Lanes angle)
        {
            if (trees <= 0f)
                return Lanes.Zero;

            var highest = Lanes.Zero;
            var along = angle * (2.6f / trees) + place * 7f;
            // Crowns stand trees / 2.6 degrees apart, each shifted within its cell. With noise
            // from 0 to 1 a crown reaches at most 1 / 0.85 = 1.18 cells, so two neighbours on
            // either side are enough. Starting at zero keeps gaps at the bare hill.
            for (var i = -2; i <= 2; i++)
            {
                var tree = Vector256.Floor(along) + i;
                var away = Vector256.Abs(along - tree - Grain.Value(tree * 5.3f + 0.5f, Vector256.Create(1.5f)));
                var tall = 0.45f + 0.55f * Grain.Value(tree * 3.1f + 0.5f, Vector256.Create(9.5f));
                highest = Vector256.Max(highest, tall - away * 0.85f - 0.05f * Grain.Value(away * 30f, tree));
            }
            return highest * trees;
        }

        /// <summary>Bright streams that start at the top of the peak and fade on their way down.</summary>
        private LaneColors Lava(LaneColors rock, Lanes angle, float height, Lanes depth)
        {
            var wind = angle + (Grain.Cloud(height * 0.5f, 5f, 3) - 0.5f) * 3.4f;
            // Widens the streams downhill: the divisor is 1.2 degrees at the peak's height and 5.4
            // ten degrees below.
            var spread = (wind - peak.X) * (1 / (1.2f + (peak.Y - height) * 0.42f));
            var stream = Vector256.Max(1f - Vector256.Abs(Grain.Value(spread * 1.9f + 3f, Vector256.Create(height * 0.05f)) - 0.5f) * 7f, Lanes.Zero);
            var near = Grain.Step(2.1f, 0.6f, Vector256.Abs(spread)) * Grain.Step(0f, 7f, height - peak.Y * 0.12f);
            // Adds a glowing rim close to the edge and the middle of the peak, which the lava
            // strength doesn't scale. Heat sets both colour and cover, so weak lava is a faint red
            // and strong lava an opaque yellow.
            var heat = Vector256.Clamp(stream * near * lava + Grain.Step(1.2f, 0f, depth) * Grain.Step(3f, 1f, Vector256.Abs(angle - peak.X)), Lanes.Zero, Lanes.One);
            return LaneColors.Lerp(rock, LaneColors.Lerp(new Vector3(0.95f, 0.25f, 0.06f), new Vector3(1f, 0.85f, 0.45f), heat), heat);
        }
    }
}
