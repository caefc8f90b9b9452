using System.Numerics;
using Engine;

namespace ContentBuilder;

/// <summary>Paints the whole ground of a place as one picture: layers from the recipe, then relief from the sun.</summary>
public sealed class GroundPainter
{
    /// <summary>Texels a metre along the route.</summary>
    private const float Detail = 36;
    private const int Height = 1280;

    /// <summary>The ground goes on beyond the painting with the colours of its last texels: over so many they become one.</summary>
    private const int Hem = 24;

    /// <summary>Masks are soft, so they are worked out at every fourth texel only. That saves a sixth of a place's time.</summary>
    private const int MaskStep = 4;

    private readonly List<Layer> layers;

    private readonly Terrain terrain;

    public GroundPainter(PlaceRecipe recipe, Terrain terrain)
    {
        this.terrain = terrain;
        layers = [.. recipe.GroundLayers.Select(layer => new Layer(GroundMaterials.Find(layer.Line, layer.From), Mask(layer.Line, layer.From), layer.Line.Kind is "specks" or "sigil"))];
    }

    public Picture Draw(Vector3 towardsSun)
    {
        // Pictures are packed in blocks of four pixels.
        var width = (int)(terrain.Width * Detail) / 4 * 4;
        var spots = new GroundSpot[width * Height];
        var masks = layers.ConvertAll(layer => MaskGrid(layer, width));
        Parallel.For(0, Height, row =>
        {
            Span<float> masksHere = stackalloc float[layers.Count];
            for (var column = 0; column < width; column++)
            {
                for (var i = 0; i < masksHere.Length; i++)
                    masksHere[i] = MaskAt(masks[i], column, row, width);
                var at = terrain.OfPainting((column + 0.5f) / width, (row + 0.5f) / Height);
                spots[row * width + column] = SpotAt(at.X, at.Y, masksHere);
            }
        });

        EvenEdges(spots, width);

        var light = Vector2.Normalize(new Vector2(towardsSun.X, towardsSun.Z)) * 1.4f;
        var pixels = new uint[width * Height];
        Parallel.For(0, Height, row =>
        {
            int below = Math.Max(row - 1, 0) * width, above = Math.Min(row + 1, Height - 1) * width;
            for (var column = 0; column < width; column++)
            {
                var spot = spots[row * width + column];
                var slope = new Vector2(
                    spots[row * width + Math.Min(column + 1, width - 1)].Height - spots[row * width + Math.Max(column - 1, 0)].Height,
                    spots[above + column].Height - spots[below + column].Height);
                var relief = Math.Clamp(1f - Vector2.Dot(slope, light), 0.55f, 1.5f);
                pixels[row * width + column] = Colors.Pack(spot.Color * (spot.Glow > 0.1f ? 1f : relief), spot.Glow);
            }
        });
        return Colors.ToPicture(pixels, width, Height);
    }

    private static int GridWidth(int width) => width / MaskStep + 2;

    private float[] MaskGrid(Layer layer, int width)
    {
        var across = GridWidth(width);
        var grid = new float[across * (Height / MaskStep + 2)];
        Parallel.For(0, grid.Length / across, row =>
        {
            for (var column = 0; column < across; column++)
            {
                var at = terrain.OfPainting((column * MaskStep + 0.5f) / width, (row * MaskStep + 0.5f) / Height);
                grid[row * across + column] = layer.Mask(at.X, at.Y);
            }
        });
        return grid;
    }

    private static float MaskAt(float[] grid, int column, int row, int width)
    {
        var across = GridWidth(width);
        var corner = row / MaskStep * across + column / MaskStep;
        float x = column % MaskStep / (float)MaskStep, y = row % MaskStep / (float)MaskStep;
        return Grain.Mix(Grain.Mix(grid[corner], grid[corner + 1], x), Grain.Mix(grid[corner + across], grid[corner + across + 1], x), y);
    }

    /// <summary>Without this, whatever lies at an edge would be drawn out into stripes up to the horizon.</summary>
    private static void EvenEdges(GroundSpot[] spots, int width)
    {
        var (color, height) = (Vector3.Zero, 0f);
        foreach (var spot in spots.AsSpan(^width..))
            (color, height) = (color + spot.Color / width, height + spot.Height / width);

        for (var row = 0; row < Height; row++)
        {
            for (var column = 0; column < width; column++)
            {
                var inside = Math.Min(Height - 1 - row, Math.Min(column, width - 1 - column)) / (float)Hem;
                if (inside >= 1)
                    continue;

                ref var spot = ref spots[row * width + column];
                spot = new GroundSpot(Vector3.Lerp(color, spot.Color, inside), Grain.Mix(height, spot.Height, inside), spot.Glow * inside);
            }
        }
    }

    private GroundSpot SpotAt(float x, float z, ReadOnlySpan<float> masks)
    {
        // A spot may lift a layer's mask a little over its neighbours, by its height. Where that cannot matter any more,
        // nothing below has to be painted.
        const float lift = 0.22f, hidden = 0.35f - lift, covering = 0.65f + lift;
        var lowest = 0;
        for (var i = layers.Count - 1; i >= 0; i--)
        {
            lowest = i;
            if (masks[i] >= covering && !layers[i].IsLoose)
                break;
        }

        var result = default(GroundSpot);
        for (var i = lowest; i < layers.Count; i++)
        {
            var (mask, isLoose) = (masks[i], layers[i].IsLoose);
            if (mask <= (isLoose ? 0.5f : hidden))
                continue;

            var spot = layers[i].Material(x, z);
            var cover = isLoose ? spot.Height : i == lowest ? 1 : Grain.Step(0.35f, 0.65f, mask + (spot.Height - result.Height) * lift);
            result = new GroundSpot(Vector3.Lerp(result.Color, spot.Color, cover),
                Grain.Mix(result.Height, spot.Height, cover), Grain.Mix(result.Glow, spot.Glow, cover));
        }
        return result;
    }

    /// <summary>Where a layer lies: along a path, in a disc, in random patches, or everywhere.</summary>
    private static Func<float, float, float> Mask(ContentElement line, float from)
    {
        var soft = line.Number("soft", 0.8f);
        var ragged = line.Number("ragged", 1f);
        if (line.Has("through"))
        {
            Vector2[] points = [.. line.Points("through").Select(point => point + new Vector2(from, 0))];
            var half = line.Number("width", 4f) * 0.5f;
            return (x, z) => Inside(half - Distance(points, new Vector2(x, z)), x, z);
        }
        if (line.Has("radius"))
        {
            var center = line.Vector2("at", Vector2.Zero) + new Vector2(from, 0);
            var radius = line.Number("radius", 5f);
            return (x, z) => Inside(radius - Vector2.Distance(center, new Vector2(x, z)), x, z);
        }
        if (line.Has("cover"))
        {
            var edge = 1f - line.Number("cover", 0.5f);
            var place = line.Seed() % 1000;
            var scale = 1f / line.Number("patch", 3f);
            return (x, z) => Grain.Step(edge - 0.12f, edge + 0.12f, Grain.Cloud(x * scale + place, z * scale, 4) * 1.6f - 0.3f);
        }
        return (_, _) => 1f;

        float Inside(float depth, float x, float z)
        {
            var edge = 1.2f * ragged + 0.5f * soft;
            if (MathF.Abs(depth) > edge)
                return depth > 0 ? 1 : 0;

            return Math.Clamp(0.5f + (depth + (Grain.Cloud(x * 0.9f, z * 0.9f, 4) - 0.5f) * 2.4f * ragged) / soft, 0, 1);
        }
    }

    private static float Distance(Vector2[] path, Vector2 point)
    {
        var nearest = float.MaxValue;
        for (var i = 1; i < path.Length; i++)
        {
            Vector2 from = path[i - 1], along = path[i] - from;
            var t = Math.Clamp(Vector2.Dot(point - from, along) / along.LengthSquared(), 0f, 1f);
            nearest = MathF.Min(nearest, Vector2.Distance(point, from + along * t));
        }
        return nearest;
    }

    private sealed record Layer(Func<float, float, GroundSpot> Material, Func<float, float, float> Mask, bool IsLoose);
}
