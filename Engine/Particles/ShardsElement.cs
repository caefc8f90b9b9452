/*
 * Rolls a ring of spikes from Seed on every call instead of storing them. Draw turns age into the
 * height of each spike, and Shard adds its facets to the batch as a widening trunk and a point,
 * with the shading worked into the corner colours.
 */
using System.Numerics;

namespace Engine;

/// <summary>Crystals, thorns or rocks that shoot out of the ground in a ring and sink back.</summary>
public sealed class ShardsElement(ContentElement line, Effect effect) : Element(line, effect)
{
    private const int Sides = 5;

    private readonly int count = line.Whole("count", 11);
    private readonly float radius = line.Number("radius", 0.9f);
    private readonly Spread length = line.Range("length", 0.9f, 1.9f);
    private readonly float thick = line.Number("thick", 0.17f);
    private readonly float lean = line.Number("lean", 0.55f);

    public override void Draw(EffectBatch batch, in Stage stage, float time)
    {
        if (!IsSeen(stage, time, out var age))
            return;

        var dice = new Dice(Seed);
        var center = Origin(stage, time);
        var light = LightAt(age, stage, time);
        for (var i = 0; i < count; i++)
        {
            var turn = (i + dice.Around(0.3f)) * MathF.Tau / count;
            var away = radius * dice.Between(0.55f, 1.1f);
            var outward = new Vector3(MathF.Cos(turn), 0f, MathF.Sin(turn));
            var late = dice.Next() * 0.12f;
            // Rises within 0.14 of the age after its own delay and sinks to a tenth from 0.82 on;
            // at 0.91 it stands at 0.55 of its length.
            var grown = Step(late, late + 0.14f, age) * (1f - Step(0.82f, 1f, age) * 0.9f);
            var high = length.Pick(ref dice) * grown;
            if (high < 0.05f)
                continue;
            var way = Vector3.Normalize(Vector3.UnitY + outward * lean * dice.Between(0.5f, 1.3f));
            Shard(batch, center + outward * away, way, high, thick * dice.Between(0.7f, 1.3f), light);
        }
    }

    private static void Shard(EffectBatch batch, Vector3 foot, Vector3 way, float length, float thick, Vector4 light)
    {
        // The way has an upward part of its own, so it is never parallel to this level vector and
        // the cross product is not zero.
        var side = Vector3.Normalize(Vector3.Cross(way, Vector3.UnitX + Vector3.UnitZ * 0.4f));
        var front = Vector3.Cross(side, way);
        var (from, to) = EffectSprites.Area(EffectSprite.Solid);
        var texture = (from + to) / 2f;
        for (var i = 0; i < Sides; i++)
        {
            Vector3 left = Edge(i), right = Edge(i + 1), normal = Vector3.Normalize(left + right);
            if (Vector3.Dot(normal, batch.Eye - foot) < 0f)
                continue;
            // Light comes from above and from negative X: a normal straight up gives 1, one along
            // positive X gives 0.35.
            var facet = 0.35f + 0.65f * MathF.Pow(MathF.Max(0f, normal.Y * 0.5f + normal.X * -0.5f + 0.5f), 1.3f);
            var body = new Vector4(light.X * facet, light.Y * facet, light.Z * facet, light.W);
            var low = new Vector4(body.X * 0.35f, body.Y * 0.35f, body.Z * 0.45f, body.W);
            var shoulder = foot + way * length * 0.66f;
            // Each facet has its own corners, as shared ones would blend the shades of neighbours.
            int a = batch.Add(foot + left * thick * 0.7f, low, texture), b = batch.Add(foot + right * thick * 0.7f, low, texture);
            int c = batch.Add(shoulder + right * thick, body, texture), d = batch.Add(shoulder + left * thick, body, texture);
            var tip = batch.Add(foot + way * length, new Vector4(light.X, light.Y, light.Z, light.W) * 1.25f, texture);
            batch.Triangle(a, b, c);
            batch.Triangle(a, c, d);
            batch.Triangle(d, c, tip);
        }

        // Index 5 comes round to index 0, which closes the ring.
        Vector3 Edge(int index) => side * MathF.Cos(index * MathF.Tau / Sides) + front * MathF.Sin(index * MathF.Tau / Sides);
    }
}
