/*
 * Paints the ground from the recipe's layers, eight texels at a time. The constructor turns each
 * layer into a material and a mask; Draw then samples the masks on a coarse grid, averages the
 * last row for the hem and paints bands of rows in parallel. Each row goes through Paint,
 * EvenEdges and Light in this order, since Light needs the finished heights of the row and of its
 * neighbours. Bands share the layers and mask grids, which they only read, and write to separate
 * rows of the picture.
 */
using System.Numerics;
using System.Runtime.Intrinsics;
using Engine;
using static ContentBuilder.LaneOperators;

namespace ContentBuilder;

/// <summary>Paints the whole ground of a place as one picture: layers from the recipe, then relief from the sun.</summary>
internal sealed class GroundPainter
{
    /// <summary>Texels a metre along the route.</summary>
    private const float Detail = 36;
    /// <summary>
    /// Must be divisible by BandHeight, as Draw counts whole bands (1280 / 32 = 40) and would leave
    /// further rows empty, and by MaskStep, so that the grid's extra row closes the last step.
    /// </summary>
    private const int Height = 1280;

    /// <summary>The ground goes on beyond the painting with the colours of its last texels: over so many they become one.</summary>
    private const int Hem = 24;

    /// <summary>Masks are soft, so they are worked out at every fourth texel only.</summary>
    private const int MaskStep = 4;

    /// <summary>So many rows are painted one after the other. Relief needs the rows beside them, which are painted twice.</summary>
    private const int BandHeight = 32;

    /// <summary>
    /// How far each of eight texels lies between two mask samples. Eight texels span two steps,
    /// hence the run from 0 to 0.75 twice; it has to change along with MaskStep.
    /// </summary>
    private static readonly Lanes BetweenMasks = Vector256.Create(0, 0.25f, 0.5f, 0.75f, 0, 0.25f, 0.5f, 0.75f);

    /// <summary>
    /// In the order of the recipe: later layers lie over earlier ones.
    /// </summary>
    private readonly List<Layer> layers;

    private readonly Terrain terrain;
    private readonly int width;

    public GroundPainter(PlaceRecipe recipe, Terrain terrain)
    {
        this.terrain = terrain;
        // Rounds down to a multiple of the lane count, so that rows split into whole groups: a
        // terrain 10.1 wide gives 363 texels and then 360. PlaceOf divides by this width, so the
        // picture still spans the whole terrain.
        width = (int)(terrain.Width * Detail) / Lanes.Count * Lanes.Count;
        layers = [.. recipe.GroundLayers.Select(layer => new Layer(GroundMaterials.Find(layer.Line, layer.From), Mask(layer.Line, layer.From), layer.Line.Kind is "specks" or "sigil"))];
    }

    /// <summary>
    /// The sun must not stand straight overhead, because its direction along the ground is
    /// normalized and a zero vector would give NaN.
    /// </summary>
    public Picture Draw(Vector3 towardsSun)
    {
        // Has to come before any call of Paint, which reads the masks from these grids.
        var masks = layers.ConvertAll(MaskGrid);
        var last = new Row(width);
        // The far row is painted without a hem, since its average is what the hem fades to.
        Paint(last, Height - 1, masks);
        var hem = last.Average();

        var light = Vector2.Normalize(new Vector2(towardsSun.X, towardsSun.Z)) * 1.4f;
        var picture = new Picture(width, Height, new byte[width * Height * sizeof(uint)]);
        // Each worker gets three row buffers of its own and carries them from band to band, so
        // nothing is allocated per row and no two workers share a buffer.
        Parallel.For(0, Height / BandHeight, () => (Below: new Row(width), Here: new Row(width), Above: new Row(width)), (int band, ParallelLoopState _, (Row Below, Row Here, Row Above) rows) =>
        {
            var first = band * BandHeight;
            // At row 0 there is no row before it, so row 0 itself stands in; the last row does the
            // same at the other end.
            PaintWithHem(rows.Below, Math.Max(first - 1, 0));
            PaintWithHem(rows.Here, first);
            for (var row = first; row < first + BandHeight; row++)
            {
                PaintWithHem(rows.Above, Math.Min(row + 1, Height - 1));
                Light(rows.Below, rows.Here, rows.Above, light, picture.Texels().Slice(row * width, width));
                // Moves the window on by one row. The oldest buffer becomes Above and is painted
                // over next, so a band paints 34 rows for its 32.
                rows = (rows.Here, rows.Above, rows.Below);
            }
            return rows;
        }, _ => { });
        return picture;

        void PaintWithHem(Row into, int row)
        {
            Paint(into, row, masks);
            EvenEdges(into, row, hem);
        }
    }

    /// <summary>
    /// Samples in a grid row, in whole groups and with at least one to spare, as MaskAt reads two
    /// samples beyond its first. A width of 360 has 90 steps and gets 96 samples; the last group,
    /// at column 352, reads samples 88 to 90.
    /// </summary>
    private int MasksAcross => (width / MaskStep / Lanes.Count + 1) * Lanes.Count;

    private float[] MaskGrid(Layer layer)
    {
        var across = MasksAcross;
        // One row more than there are steps, because the last texel rows blend towards the sample
        // row after them.
        var grid = new float[across * (Height / MaskStep + 1)];
        Parallel.For(0, grid.Length / across, row =>
        {
            for (var column = 0; column < across; column += Lanes.Count)
            {
                // Samples sit exactly on texels whose column and row are multiples of MaskStep,
                // which is why MaskAt starts its fractions at 0.
                var (x, z) = PlaceOf(column * MaskStep + Numbers * MaskStep, row * MaskStep);
                layer.Mask(x, z).CopyTo(grid, row * across + column);
            }
        });
        return grid;
    }

    /// <summary>
    /// Blends four samples for each texel. The column must be a multiple of eight: then the first
    /// four texels lie between samples 0 and 1 and the others between 1 and 2. Samples 0, 1, 0 give
    /// 0, 0.25, 0.5, 0.75, 1, 0.75, 0.5, 0.25.
    /// </summary>
    private Lanes MaskAt(float[] grid, int column, int row)
    {
        var corner = row / MaskStep * MasksAcross + column / MaskStep;
        // The share of the next sample row: row 6 lies in step 1 with 2 / 4 = 0.5.
        var up = row % MaskStep / (float)MaskStep;
        var middle = Vector128.Create(Corner(1));
        return Grain.Mix(Vector256.Create(Vector128.Create(Corner(0)), middle), Vector256.Create(middle, Vector128.Create(Corner(2))), BetweenMasks);

        float Corner(int i) => Grain.Mix(grid[corner + i], grid[corner + i + MasksAcross], up);
    }

    private (Lanes X, Lanes Z) PlaceOf(Lanes columns, int row)
    {
        // Half a texel is added to reach the middle of the first texel; the other columns follow
        // from it in even steps.
        var first = terrain.OfPainting(0.5f / width, (row + 0.5f) / Height);
        return (columns * (terrain.Width / width) + first.X, Vector256.Create(first.Y));
    }

    /// <summary>
    /// Fills the spots only. The heights of the row are copied by EvenEdges, which must run before
    /// Light.
    /// </summary>
    private void Paint(Row into, int row, List<float[]> masks)
    {
        Span<Lanes> masksHere = stackalloc Lanes[layers.Count];
        for (var i = 0; i < into.Spots.Length; i++)
        {
            var column = i * Lanes.Count;
            for (var layer = 0; layer < masksHere.Length; layer++)
                masksHere[layer] = MaskAt(masks[layer], column, row);
            var (x, z) = PlaceOf(column + Numbers, row);
            into.Spots[i] = SpotsAt(x, z, masksHere);
        }
    }

    /// <summary>Without this, whatever lies at an edge would be drawn out into stripes up to the horizon.</summary>
    private void EvenEdges(Row row, int number, (Vector3 Color, float Height) hem)
    {
        for (var i = 0; i < row.Spots.Length; i++)
        {
            var column = i * Lanes.Count + Numbers;
            // Runs from 0 at the outermost texel to 1 at 24 texels in, by the nearest of the left,
            // right and far edges. Row 0 has no term here and gets no hem of its own.
            var inside = Vector256.Min(Vector256.Min(column, width - 1 - column), Vector256.Create((float)(Height - 1 - number))) * (1f / Hem);
            ref var spots = ref row.Spots[i];
            if (Vector256.LessThanAny(inside, Lanes.One))
            {
                inside = Vector256.Min(inside, Lanes.One);
                spots = new GroundSpots(LaneColors.Lerp(hem.Color, spots.Color, inside), Grain.Mix(Vector256.Create(hem.Height), spots.Height, inside), spots.Glow * inside);
            }
            // Shifted by one to leave room for the neighbour beyond the left end. It runs for
            // untouched groups too, as Light reads the whole row.
            spots.Height.CopyTo(row.Heights, 1 + i * Lanes.Count);
        }
        (row.Heights[0], row.Heights[^1]) = (row.Heights[1], row.Heights[^2]);
    }

    private static void Light(Row below, Row row, Row above, Vector2 light, Span<uint> pixels)
    {
        for (var i = 0; i < row.Spots.Length; i++)
        {
            var column = i * Lanes.Count;
            var spots = row.Spots[i];
            // Heights are stored one place further on, so these are the right neighbour minus the
            // left one of each texel.
            var alongRoute = Vector256.Create(row.Heights, column + 2) - Vector256.Create(row.Heights, column);
            var away = above.Spots[i].Height - below.Spots[i].Height;
            // Ground that rises towards the sun faces away from it and darkens: a rise of 0.2 with
            // light.X at 1.4 gives 1 - 0.28 = 0.72. The limits keep steep steps from turning black
            // or glaring.
            var relief = Vector256.Clamp(1 - alongRoute * light.X - away * light.Y, Vector256.Create(0.55f), Vector256.Create(1.5f));
            (spots.Color * Vector256.ConditionalSelect(spots.Glow > 0.1f, Lanes.One, relief)).Pack(spots.Glow).CopyTo(pixels[column..]);
        }
    }

    private GroundSpots SpotsAt(Lanes x, Lanes z, ReadOnlySpan<Lanes> masks)
    {
        // A spot may lift a layer's mask a little over its neighbours, by its height. Where that cannot matter any more,
        // nothing below has to be painted.
        const float lift = 0.22f, hidden = 0.35f - lift, covering = 0.65f + lift;
        // Looks from the top for a layer that hides everything below it at all eight spots. Loose
        // layers never qualify, as they have gaps. The limits of 0.13 and 0.87 hold for heights
        // that differ by up to 1.
        var lowest = layers.Count - 1;
        while (lowest > 0 && (layers[lowest].IsLoose || !Vector256.GreaterThanOrEqualAll(masks[lowest], Vector256.Create(covering))))
            lowest--;

        var result = default(GroundSpots);
        for (var i = lowest; i < layers.Count; i++)
        {
            var (mask, isLoose) = (masks[i], layers[i].IsLoose);
            // Skips the costly material where the layer cannot show at any of the eight spots.
            if (Vector256.LessThanOrEqualAll(mask, Vector256.Create(isLoose ? 0.5f : hidden)))
                continue;

            var spots = layers[i].Material(x, z);
            // Loose layers are cut hard at half the mask and cover by their height. For others,
            // the higher ground wins at a border: a mask of 0.5 with 0.5 more height counts as
            // 0.61, near full cover, and with 0.5 less as 0.39, nearly none.
            var cover = isLoose ? (mask > 0.5f) & spots.Height : i == lowest ? Lanes.One : Grain.Step(0.35f, 0.65f, mask + (spots.Height - result.Height) * lift);
            result = new GroundSpots(LaneColors.Lerp(result.Color, spots.Color, cover),
                Grain.Mix(result.Height, spots.Height, cover), Grain.Mix(result.Glow, spots.Glow, cover));
        }
        return result;
    }

    /// <summary>Where a layer lies: along a path, in a disc, in random patches, or everywhere.</summary>
    private static Func<Lanes, Lanes, Lanes> Mask(ContentElement line, float from)
    {
        // The width of the fade at an edge; Inside divides by it, so it must not be 0.
        var soft = line.Number("soft", 0.8f);
        var ragged = line.Number("ragged", 1f);
        if (line.Has("through"))
        {
            Vector2[] points = [.. line.Points("through").Select(point => point + new Vector2(from, 0))];
            var half = line.Number("width", 4f) * 0.5f;
            return (x, z) => Inside(half - Distance(points, x, z), x, z);
        }
        if (line.Has("radius"))
        {
            var center = line.Vector2("at", Vector2.Zero) + new Vector2(from, 0);
            var radius = line.Number("radius", 5f);
            return (x, z) => Inside(radius - Length(x - center.X, z - center.Y), x, z);
        }
        if (line.Has("cover"))
        {
            // More cover lowers the limit: 0.7 puts the middle of the ramp at 0.3.
            var edge = 1f - line.Number("cover", 0.5f);
            // Shifts the noise by the line's seed, so that lines with different seeds get
            // different patches.
            var place = line.Seed() % 1000;
            var scale = 1f / line.Number("patch", 3f);
            return (x, z) => Grain.Step(edge - 0.12f, edge + 0.12f, Grain.Cloud(x * scale + place, z * scale, 4) * 1.6f - 0.3f);
        }
        return (_, _) => Lanes.One;

        Lanes Inside(Lanes depth, Lanes x, Lanes z)
        {
            // Beyond this depth neither ragged noise nor fade can change the result, so the noise
            // is skipped when all eight places lie that far in or out. With the defaults it is 1.2
            // + 0.4 = 1.6.
            var edge = 1.2f * ragged + 0.5f * soft;
            return Vector256.GreaterThanAll(Vector256.Abs(depth), Vector256.Create(edge))
                ? (depth > 0) & Lanes.One
                : Vector256.Clamp(0.5f + (depth + (Grain.Cloud(x * 0.9f, z * 0.9f, 4) - 0.5f) * (2.4f * ragged)) * (1 / soft), Lanes.Zero, Lanes.One);
        }
    }

    /// <summary>
    /// Distance to the nearest segment of the path. Neighbouring points must differ, as the squared
    /// length is a divisor. With fewer than two points the result stays at the largest float, and
    /// the mask is 0 everywhere.
    /// </summary>
    private static Lanes Distance(Vector2[] path, Lanes x, Lanes z)
    {
        var nearest = Vector256.Create(float.MaxValue);
        for (var i = 1; i < path.Length; i++)
        {
            Vector2 from = path[i - 1], along = path[i] - from, step = along / along.LengthSquared();
            Lanes awayX = x - from.X, awayZ = z - from.Y;
            // The share of the segment at which the place lies closest; the clamp makes the ends
            // round instead of letting the segment run on.
            var t = Vector256.Clamp(awayX * step.X + awayZ * step.Y, Lanes.Zero, Lanes.One);
            nearest = Vector256.Min(nearest, Length(awayX - t * along.X, awayZ - t * along.Y));
        }
        return nearest;
    }

    private static Lanes Length(Lanes x, Lanes z) => Vector256.Sqrt(x * x + z * z);

    private sealed record Layer(GroundMaterial Material, Func<Lanes, Lanes, Lanes> Mask, bool IsLoose);

    /// <summary>One row of texels, with its heights once more and one beyond each end, for those beside a texel.</summary>
    private sealed class Row(int width)
    {
        public readonly GroundSpots[] Spots = new GroundSpots[width / Lanes.Count];
        public readonly float[] Heights = new float[width + 2];

        public (Vector3 Color, float Height) Average()
        {
            var sum = default(GroundSpots);
            foreach (var spots in Spots)
                sum = new GroundSpots(sum.Color + spots.Color, sum.Height + spots.Height);
            // Adds up the eight lanes of each sum and divides by the number of texels, not of
            // groups.
            return (new Vector3(Vector256.Sum(sum.Color.Red), Vector256.Sum(sum.Color.Green), Vector256.Sum(sum.Color.Blue)) / width, Vector256.Sum(sum.Height) / width);
        }
    }
}
