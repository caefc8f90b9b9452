/*
 * Bakes sky and lamp light into vertices and into a picture of the ground. The constructor builds
 * a grid of blocks, filled first from the terrain and then from the sculptor's surfaces, so these
 * must be finished before it is called. Bake and BakeGround then ask LightAt for each point, which
 * adds up the lamps within reach and sends a fixed set of rays to the sky. Both kinds of ray step
 * through the grid and lose light in each filled cell. After construction the grid is only read,
 * which lets the points be worked out in parallel.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;
using System.Runtime.Intrinsics.X86;
using Engine;

namespace ContentBuilder;

/// <summary>
/// Works out once, when a place is built, how much sky each corner sees and what the lamps and fires
/// around it add. Rays run through a coarse block model of the scenery.
/// </summary>
internal sealed class LightBaker
{
    /// <summary>The brightest lamp light that fits into the packed bytes; the shaders know it too.</summary>
    private const float LightRange = 4f;

    /// <summary>Texels a metre of the ground's light.</summary>
    private const float GroundDetail = 5;

    /// <summary>
    /// Edge of a block in metres; also the length of one step of a ray.
    /// </summary>
    private const float Cell = 0.4f;
    /// <summary>
    /// Must be a multiple of the lane count, as the rays are kept in groups: 24 give three.
    /// </summary>
    private const int Rays = 24;
    private const float SkyReach = 4.5f;
    /// <summary>
    /// Margin of the grid around the place on all four sides; origin and count both include it and
    /// must agree.
    /// </summary>
    private const float Edge = 4;

    private readonly Vector3 origin;
    private readonly (int X, int Y, int Z) count;
    /// <summary>
    /// The share of light each cell takes from a ray, 0 for air. The index is (z * Y + y) * X + x,
    /// repeated in several methods that must stay alike.
    /// </summary>
    private readonly float[] solid;
    private readonly PlaceRecipe recipe;
    private readonly Terrain terrain;
    private readonly Vector3 towardsSun;
    private readonly List<Lamp> lamps;

    /// <summary>Where the lamps are and the squares of their reaches, eight in each: most of them are too far away to be looked at alone.</summary>
    private readonly (Lanes X, Lanes Y, Lanes Z, Lanes Reach)[] lampGroups;
    private readonly (Lanes X, Lanes Y, Lanes Z)[] directions = new (Lanes, Lanes, Lanes)[Rays / Lanes.Count];

    public LightBaker(PlaceRecipe recipe, Sculptor sculptor, Terrain terrain, Vector3 towardsSun)
    {
        this.recipe = recipe;
        this.terrain = terrain;
        this.towardsSun = towardsSun;
        origin = new Vector3(recipe.Left - Edge, -1, Terrain.Front - Edge);
        // 36 layers of 0.4 reach from -1 up to 13.4; whatever is higher casts no shade.
        count = ((int)((terrain.Width + Edge * 2) / Cell), 36, (int)((Terrain.Depth + Edge * 2) / Cell));
        solid = new float[count.X * count.Y * count.Z];
        lamps = sculptor.Lamps;
        // Lamps keep their order, so lane n of group g is lamp g * 8 + n. A short last group is
        // filled up with zeros, and its squared reach of 0 can never exceed a distance, so empty
        // lanes are not picked.
        lampGroups = [.. lamps.Chunk(Lanes.Count).Select(group =>
            (Each(group, lamp => lamp.At.X), Each(group, lamp => lamp.At.Y), Each(group, lamp => lamp.At.Z), Each(group, lamp => lamp.Reach * lamp.Reach)))];
        // The directions are drawn once and shared by all points, so neighbouring points do not
        // differ by chance.
        var dice = new Dice(7);
        for (var i = 0; i < Rays; i++)
        {
            var direction = dice.Direction();
            ref var rays = ref directions[i / Lanes.Count];
            rays = (rays.X.WithElement(i % Lanes.Count, direction.X), rays.Y.WithElement(i % Lanes.Count, direction.Y), rays.Z.WithElement(i % Lanes.Count, direction.Z));
        }
        // Must come before the surfaces: it overwrites cells, while Fill keeps the larger value.
        FillGround();
        // Leaves let most light through: three cells of foliage leave 0.9³ = 0.73 of it, two of
        // any other surface 0.45² = 0.2.
        foreach (var surface in Enum.GetValues<Surface>())
            Fill(sculptor[surface], surface == Surface.Foliage ? 0.10f : 0.55f);
    }

    /// <summary>
    /// Each turn writes to its own vertex, and the list must not grow meanwhile, since the span
    /// points into its storage.
    /// </summary>
    public void Bake(Clay clay, bool leaves) =>
        Parallel.For(0, clay.Vertices.Count, i =>
        {
            ref var vertex = ref CollectionsMarshal.AsSpan(clay.Vertices)[i];
            var normal = SurfaceVertex.UnpackNormal(vertex.Normal);
            var (sky, lamps) = LightAt(vertex.Position, normal);
            // Replaces the top byte with the sky and keeps the colour in the lower three.
            vertex.Color = vertex.Color & 0xffffff | Colors.Pack(Vector3.Zero, sky);
            // The other way round: the lamp light fills the lower three bytes and the top one is
            // kept. For leaves the sun is then added with |, which can only set bits, so that byte
            // has to be 0 beforehand.
            vertex.Lamps = vertex.Lamps & 0xff000000 | Colors.Pack(Packed(lamps), 0f);
            if (leaves)
                vertex.Lamps |= Colors.Pack(Vector3.Zero, MathF.Pow(Clear(vertex.Position + normal * Cell, towardsSun, 16f), 3f));
        });

    /// <summary>The same for the ground, as a picture: lamp light in the colours, open sky in the fourth byte.</summary>
    public Picture BakeGround()
    {
        int width = (int)(terrain.Width * GroundDetail), height = (int)(Terrain.Depth * GroundDetail);
        var pixels = new uint[width * height];
        Parallel.For(0, height, row =>
        {
            for (var column = 0; column < width; column++)
            {
                // Half a texel is added to measure at its middle.
                var x = recipe.Left + (column + 0.5f) / GroundDetail;
                var z = Terrain.Front + (row + 0.5f) / GroundDetail;
                // The ground counts as level here, whatever its slope.
                var (sky, light) = LightAt(terrain.At(x, z), Vector3.UnitY);
                pixels[row * width + column] = Colors.Pack(Packed(light), sky);
            }
        });
        return Colors.ToPicture(pixels, width, height);
    }

    /// <summary>
    /// The square root leaves finer steps for dim light: 4 becomes 1, 1 becomes 0.5 and 0.25
    /// becomes 0.25. Whoever unpacks it has to square and multiply by LightRange.
    /// </summary>
    private static Vector3 Packed(Vector3 light) => Vector3.SquareRoot(light / LightRange);

    private (float Sky, Vector3 Lamps) LightAt(Vector3 position, Vector3 normal)
    {
        // Starts rays 0.44 off the surface and a little higher, so that they do not begin in the
        // block the surface itself has filled.
        var start = position + normal * Cell * 1.1f + Vector3.UnitY * 0.12f;
        var sum = Vector3.Zero;
        for (var group = 0; group < lampGroups.Length; group++)
        {
            var (x, y, z, reach) = lampGroups[group];
            (x, y, z) = (x - position.X, y - position.Y, z - position.Z);
            // One bit for each lamp of the group that is within reach, compared as squares to
            // spare the roots.
            var near = Vector256.LessThan(x * x + y * y + z * z, reach).ExtractMostSignificantBits();
            // Takes the lowest set bit and then clears it: 0110 yields lamps 1 and 2 and ends.
            for (; near != 0; near &= near - 1)
                sum += LightOf(lamps[group * Lanes.Count + BitOperations.TrailingZeroCount(near)], position, normal, start);
        }
        return (SkyAt(start, normal), sum);
    }

    /// <summary>
    /// Expects a lamp within reach. Beyond it fade is negative, and squaring would turn it into
    /// light again.
    /// </summary>
    private Vector3 LightOf(Lamp lamp, Vector3 position, Vector3 normal, Vector3 start)
    {
        var way = lamp.At - position;
        var distance = way.Length();
        var towards = way / MathF.Max(distance, 0.01f);
        // Lets light creep round edges: it ends only where the cosine falls to -1/3, about 109
        // degrees from the normal.
        var facing = Vector3.Dot(towards, normal) * 0.75f + 0.25f;
        var fade = 1f - distance / lamp.Reach;
        // The ray stops a metre short, so the blocks around the lamp do not shade it; closer than
        // that it takes no step and counts as free.
        return facing > 0f ? Colors.ToLight(lamp.Color) * (facing * fade * fade * 4.5f * Clear(start, towards, distance - 1f)) : Vector3.Zero;
    }

    private static Lanes Each(Lamp[] lamps, Func<Lamp, float> value)
    {
        var lanes = Lanes.Zero;
        for (var i = 0; i < lamps.Length; i++)
            lanes = lanes.WithElement(i, value(lamps[i]));
        return lanes;
    }

    /// <summary>Eight rays at a time.</summary>
    private float SkyAt(Vector3 start, Vector3 normal)
    {
        Lanes open = Lanes.Zero, total = Lanes.Zero;
        foreach (var (x, y, z) in directions)
        {
            var facing = x * normal.X + y * normal.Y + z * normal.Z;
            // Holds only the sign bit. Flipping it in all three parts turns a ray that points into
            // the surface round to the open side, so every ray is of use.
            var turn = facing & Vector256.Create(-0f);
            // Rays along the normal count most, and high ones more than low ones: the second
            // factor is 1 straight up, 0.65 level and 0.3 straight down.
            var weight = Vector256.Abs(facing) * (0.65f + 0.35f * (y ^ turn));
            open += Clear(start, x ^ turn, y ^ turn, z ^ turn, SkyReach) * weight;
            total += weight;
        }
        // The weighted share of free sky, darkened in the middle: 0.5 becomes about 0.41, while 0
        // and 1 stay.
        return MathF.Pow(Vector256.Sum(open) / Vector256.Sum(total), 1.3f);
    }

    /// <summary>
    /// Follows eight rays from one point through the grid and multiplies what each cell lets
    /// through. Directions must have length 1, so that a step is one cell.
    /// </summary>
    private Lanes Clear(Vector3 from, Lanes x, Lanes y, Lanes z, float length)
    {
        var start = (from - origin) / Cell;
        Lanes atX = start.X + x * 0.5f, atY = start.Y + y * 0.5f, atZ = start.Z + z * 0.5f;
        var clear = Lanes.One;
        // Samples lie at 0.5, 1.5 and so on, in cells. A length of 4.5 is 11.25 cells and takes 11
        // steps.
        for (var steps = (int)MathF.Ceiling(length / Cell - 0.5f); steps > 0; steps--)
        {
            Vector256<int> cellX = CellOf(atX), cellY = CellOf(atY), cellZ = CellOf(atZ);
            var inside = IsBelow(cellX, count.X) & IsBelow(cellY, count.Y) & IsBelow(cellZ, count.Z);
            // The first & turns places outside the grid into 0, so that Load stays within the
            // array; the second one drops the value read there, so outside counts as air.
            clear *= 1f - (Load(solid, (cellZ * count.Y + cellY) * count.X + cellX & inside) & inside.AsSingle());
            atX += x;
            atY += y;
            atZ += z;
        }
        return clear;

        // Floor comes first, as a plain conversion could turn -0.5 into cell 0.
        static Vector256<int> CellOf(Lanes at) => Vector256.ConvertToInt32Native(Vector256.Floor(at));

        // Compared without sign, a negative cell becomes a huge number, so one test covers both
        // ends.
        static Vector256<int> IsBelow(Vector256<int> cell, int end) => Vector256.LessThan(cell.AsUInt32(), Vector256.Create((uint)end)).AsInt32();
    }

    /// <summary>
    /// Gathering does not check bounds: the caller must make sure that all eight places lie within
    /// the array.
    /// </summary>
    private static unsafe Lanes Load(float[] from, Vector256<int> places)
    {
        if (!Avx2.IsSupported)
            return Vector256.Create(from[places[0]], from[places[1]], from[places[2]], from[places[3]], from[places[4]], from[places[5]], from[places[6]], from[places[7]]);

        fixed (float* first = from)
            return Avx2.GatherVector256(first, places, sizeof(float));
    }

    /// <summary>How much light passes along a ray, from 1 for a free way down to 0.</summary>
    private float Clear(Vector3 from, Vector3 direction, float length)
    {
        // Counted in cells: each step is one cell long.
        var at = (from - origin) / Cell + direction * 0.5f;
        var steps = (int)MathF.Ceiling(length / Cell - 0.5f);
        var clear = 1f;
        // Stops early once hardly any light is left, so a blocked ray may return a little more
        // than 0.
        for (var i = 0; i < steps && clear > 0.04f; i++, at += direction)
        {
            int x = (int)MathF.Floor(at.X), y = (int)MathF.Floor(at.Y), z = (int)MathF.Floor(at.Z);
            if ((uint)x < (uint)count.X && (uint)y < (uint)count.Y && (uint)z < (uint)count.Z)
                clear *= 1f - solid[(z * count.Y + y) * count.X + x];
        }
        return clear;
    }

    /// <summary>
    /// The cell of a point, or -1 outside the grid. The signs are tested before the conversion,
    /// which would cut -0.5 to 0 and take it for inside.
    /// </summary>
    private int Index(Vector3 at)
    {
        var cell = (at - origin) / Cell;
        int x = (int)cell.X, y = (int)cell.Y, z = (int)cell.Z;
        var inside = cell is { X: >= 0f, Y: >= 0f, Z: >= 0f } && x < count.X && y < count.Y && z < count.Z;
        return inside ? (z * count.Y + y) * count.X + x : -1;
    }

    private void FillGround()
    {
        const float density = 0.6f, sunken = 0.25f;
        for (var z = 0; z < count.Z; z++)
            for (var x = 0; x < count.X; x++)
            {
                var height = terrain.Height(origin.X + (x + 0.5f) * Cell, origin.Z + (z + 0.5f) * Cell) - sunken - origin.Y;
                // Fills cells whose middle lies below the lowered ground. At height 0 that is 0.75
                // above the origin: 0.75 / 0.4 - 0.5 = 1.375, so cells 0 and 1 are filled.
                for (var y = 0; y < Math.Min(height / Cell - 0.5f, count.Y); y++)
                    solid[(z * count.Y + y) * count.X + x] = density;
            }
    }

    /// <summary>
    /// Marks the cells a surface passes through by scattering points over each triangle.
    /// </summary>
    private void Fill(Clay clay, float density)
    {
        for (var i = 0; i < clay.Indices.Count; i += 3)
        {
            Vector3 a = clay.Vertices[clay.Indices[i]].Position, b = clay.Vertices[clay.Indices[i + 1]].Position,
                c = clay.Vertices[clay.Indices[i + 2]].Position;
            // Sets the points closer than a cell on ordinary triangles, so none is missed: a side
            // of 2 gives 8 steps of 0.25. The limit of 24 bounds the work for large ones.
            var steps = Math.Clamp((int)(MathF.Max(Vector3.Distance(a, b), Vector3.Distance(a, c)) / Cell * 1.5f) + 1, 1, 24);
            for (var u = 0; u <= steps; u++)
                for (var v = 0; v <= steps - u; v++)
                {
                    var index = Index(a + (b - a) * ((float)u / steps) + (c - a) * ((float)v / steps));
                    // Takes the larger value instead of adding, so many points in one cell do not
                    // make it denser and the order of surfaces does not matter.
                    if (index >= 0)
                        solid[index] = MathF.Max(solid[index], density);
                }
        }
    }
}
