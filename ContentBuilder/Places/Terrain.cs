using System.Numerics;

namespace ContentBuilder;

/// <summary>The lie of the land: level along the route, rising behind it and beyond its ends.</summary>
internal sealed class Terrain
{
    /// <summary>The ground is painted and lit from here, in front of the camera, to its far edge.</summary>
    public const float Front = -14;
    public const float Depth = 48;

    /// <summary>Behind this line everything is far away, and the painting gets coarser.</summary>
    private const float Near = 9;

    /// <summary>The share of the painting that belongs to the near part.</summary>
    private const float NearShare = 0.64f;

    private const float Step = 0.8f;
    private const int Rows = 56;

    private readonly PlaceRecipe recipe;
    private readonly float hills;
    private readonly float level;
    private readonly float bumps;

    public Terrain(PlaceRecipe recipe)
    {
        this.recipe = recipe;
        var ground = recipe.Part("ground");
        hills = ground.Number("hills", 2);
        level = ground.Number("level", 9);
        bumps = ground.Number("bumps", 0.5f);
    }

    public float Width => recipe.Right - recipe.Left;

    public float Height(float x, float z)
    {
        var aside = MathF.Max(MathF.Max(recipe.Spots[0] - x, x - recipe.Spots[^1]), 0);
        var behind = MathF.Max(z - 1, 0);
        var away = MathF.Sqrt(aside * aside * 0.8f + behind * behind * 1.25f);
        var rise = Grain.Step(level, level + 22, away);
        return rise * hills * (0.6f + 0.8f * Grain.Value(x * 0.11f + 4, z * 0.11f))
             + Grain.Step(level - 3, level + 2, away) * bumps * (Grain.Cloud(x * 0.35f, z * 0.35f, 2) - 0.5f);
    }

    public Vector3 At(float x, float z) => new(x, Height(x, z), z);

    /// <summary>Where a spot lies in the painting, from 0 to 1.</summary>
    public Vector2 InPainting(float x, float z)
    {
        var deep = z < Near
            ? (z - Front) / (Near - Front) * NearShare
            : NearShare + (z - Near) / (Front + Depth - Near) * (1 - NearShare);
        return new Vector2((x - recipe.Left) / Width, deep);
    }

    /// <summary>The spot that a place of the painting shows.</summary>
    public Vector2 OfPainting(float u, float v) => new(
        recipe.Left + u * Width,
        v < NearShare ? Front + v / NearShare * (Near - Front) : Near + (v - NearShare) / (1 - NearShare) * (Front + Depth - Near));

    /// <summary>A net of triangles, fine along the route and coarse far away.</summary>
    public Clay Build()
    {
        var clay = new Clay();
        var columns = (int)MathF.Ceiling(Width / Step);
        const int far = 8;
        for (var row = 0; row <= Rows; row++)
        {
            for (var column = -far; column <= columns + far; column++)
            {
                var x = recipe.Left + Math.Clamp(column, 0, columns) * Width / columns;
                var beyond = column < 0 ? column : Math.Max(column - columns, 0);
                x += beyond * MathF.Abs(beyond) * 0.7f + beyond * Step;
                var z = DepthOf(row);
                const float step = 0.4f;
                var normal = Vector3.Normalize(new Vector3(
                    Height(x - step, z) - Height(x + step, z), step * 2, Height(x, z - step) - Height(x, z + step)));
                var corner = clay.Add(new SurfaceVertex
                {
                    Position = At(x, z),
                    Color = uint.MaxValue,
                    Normal = SurfaceVertex.PackNormal(normal, 0),
                    Uv = InPainting(x, z),
                });
                var across = columns + far * 2 + 1;
                if (row > 0 && column > -far)
                    clay.Quad(corner - across - 1, corner - across, corner, corner - 1);
            }
        }
        return clay;
    }

    /// <summary>One row lies exactly where the painting changes its grain.</summary>
    private static float DepthOf(int row)
    {
        const int nearRows = 30;
        if (row <= nearRows)
            return Front + (Near - Front) * row / nearRows;

        var back = (float)(row - nearRows) / (Rows - nearRows);
        return Near + back * 26 + MathF.Pow(back, 5) * 42;
    }
}
