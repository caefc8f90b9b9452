/*
 * Computes the half ball afresh at each drawing as a grid of slices and rings, from the level of
 * the centre up to the top. Draw fixes centre, radius and wave height for the moment, then Cell
 * adds four corners and two triangles for each field. Brightness depends on the direction to the
 * eye, so the rim follows the viewer.
 */
using System.Numerics;

namespace Engine;

/// <summary>A half ball around a fighter: clear in the middle, bright at its rim, with a pattern that runs over it.</summary>
public sealed class DomeElement(ContentElement line, Effect effect) : Element(line, effect)
{
    private const int Slices = 28;
    private const int Rings = 9;
    private const float PatternSize = 0.72f;

    private readonly Keys radius = new Keys(line.Keys("radius", 0.4f, 1.6f, 1.6f, 1.6f));
    private readonly float stretch = line.Number("tall", 1.25f);
    private readonly float rim = line.Number("rim", 2.4f);
    private readonly float clear = line.Number("clear", 0.16f);

    public override void Draw(EffectBatch batch, in Stage stage, float time)
    {
        if (!IsSeen(stage, time, out var age))
            return;

        var center = Origin(stage, time);
        var reach = radius.At(age);
        // Height of the bright band on a ball of radius 1: below the foot at -0.3 when age is 0,
        // at the top when age is 0.5.
        var wave = age * 2.6f - 0.3f;
        for (var ring = 0; ring < Rings; ring++)
            for (var slice = 0; slice < Slices; slice++)
                Cell(batch, center, reach, ring, slice, wave, LightAt(age, stage, time));
    }

    private void Cell(EffectBatch batch, Vector3 center, float radius, int ring, int slice, float wave, Vector4 light)
    {
        var (from, to) = EffectSprites.Area(Sprite);
        Span<int> corners = stackalloc int[4];
        for (var i = 0; i < 4; i++)
        {
            // Goes round the cell as (0,0), (1,0), (1,1), (0,1); the two triangles below rely on
            // this order.
            int x = i is 1 or 2 ? 1 : 0, y = i >> 1;
            float turn = (slice + x) * MathF.Tau / Slices, climb = (ring + y) * MathF.PI / 2f / Rings;
            var normal = new Vector3(MathF.Cos(turn) * MathF.Cos(climb), MathF.Sin(climb), MathF.Sin(turn) * MathF.Cos(climb));
            var at = center + new Vector3(normal.X, normal.Y * stretch, normal.Z) * radius;
            // Near 0 where the surface faces the eye, near 1 where it is seen edge-on.
            var edge = 1f - MathF.Abs(Vector3.Dot(normal, Vector3.Normalize(batch.Eye - at)));
            var pulse = MathF.Exp(-MathF.Pow((normal.Y - wave) * 5f, 2f)) * 0.8f;
            // The pattern repeats every 4 slices and 3 rings, using only 0.14 to 0.86 of the
            // sprite's area.
            var place = new Vector2(slice % 4 + x, ring % 3 + y) / new Vector2(4f, 3f) * PatternSize + new Vector2((1f - PatternSize) / 2f);
            corners[i] = batch.Add(at, light * (clear + MathF.Pow(edge, rim) + pulse), from + (to - from) * place);
        }
        batch.Triangle(corners[0], corners[1], corners[2]);
        batch.Triangle(corners[0], corners[2], corners[3]);
    }
}
