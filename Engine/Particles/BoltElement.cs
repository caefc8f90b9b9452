/*
 * Builds a jagged line anew at each drawing from a seeded random source, so no shape is stored
 * between frames. Draw seeds the dice and finds both ends. Line walks from one end to the other,
 * calling itself for side branches, and Piece lays one picture between neighbouring joints.
 */
using System.Numerics;

namespace Engine;

/// <summary>Lightning: a jagged line with side branches that jumps to a new shape many times a second.</summary>
public sealed class BoltElement(ContentElement line, Effect effect) : Element(line, effect)
{
    private const int Joints = 13;

    private readonly Anchor start = line.Choice("from", Anchor.Sky);
    private readonly float fromHeight = line.Number("fromUp", 0f);
    private readonly float width = line.Number("width", 0.5f);
    private readonly float jag = line.Number("jag", 0.5f);
    private readonly int branches = line.Whole("branches", 4);
    private readonly float jumps = line.Number("jumps", 16f);

    public override void Draw(EffectBatch batch, in Stage stage, float time)
    {
        if (!IsSeen(stage, time, out var age))
            return;

        // The cast drops the fraction, so the shape holds until the next jump: with 16 jumps a
        // second, 0.1 s after the start gives 1.6, hence shape 1.
        var dice = new Dice(Seed + (uint)((time - Start) * jumps) * 131);
        dice.Next();
        Vector3 from = Effect.Locate(start, stage, time) + Vector3.UnitY * fromHeight, to = Origin(stage, time);
        var light = LightAt(age, stage, time) * dice.Between(0.75f, 1.15f);
        Line(batch, ref dice, from, to, width, jag, light, branches);
    }

    private void Line(EffectBatch batch, ref Dice dice, Vector3 from, Vector3 to, float width, float jag, Vector4 light, int branches)
    {
        var last = from;
        for (var i = 1; i <= Joints; i++)
        {
            var way = (float)i / Joints;
            var loose = MathF.Sin(way * MathF.PI) * 0.7f + 0.3f;
            var at = Vector3.Lerp(from, to, way);
            // The last joint is not shifted, so the line ends exactly at its goal.
            if (i < Joints)
                at += (batch.Right * dice.Around(1f) + batch.Up * dice.Around(0.45f)) * (jag * loose);
            Piece(batch, last, at, width * (1f - way * 0.25f), light);
            // Joints 3 to 11 may branch, nine in all, so 4 branches mean a chance of 4/9 at each
            // and four on average. A branch gets 0 branches itself, which ends the recursion.
            if (branches > 0 && i > 2 && i < Joints - 1 && dice.Next() < branches / (Joints - 4f))
            {
                var end = at + (to - from) * dice.Between(0.12f, 0.26f) + (batch.Right * dice.Around(1f) + batch.Up * dice.Around(0.4f)) * 1.3f;
                Line(batch, ref dice, at, end, width * 0.5f, jag * 0.35f, light * 0.6f, 0);
            }
            last = at;
        }
    }

    private void Piece(EffectBatch batch, Vector3 from, Vector3 to, float width, Vector4 light)
    {
        var along = (to - from) * 0.5f;
        var side = Vector3.Normalize(Vector3.Cross(along, from - batch.Eye)) * width * 0.5f;
        batch.Picture(EffectSprite.Bolt, from + along, along * 1.12f, side, light);
    }
}
