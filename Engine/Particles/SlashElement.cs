/*
 * Draws a crescent as one strip of point pairs along an arc around the caster's side. Draw turns
 * the element's age into a head and a tail, both shares of the swing, and spaces the pairs between
 * them; the strip therefore opens as the head runs ahead and closes as the tail catches up. The
 * fields are read once from the content line, and nothing changes between frames.
 */
using System.Numerics;

namespace Engine;

/// <summary>The bright arc of a blade: a crescent that opens along its swing and then fades from its tail.</summary>
public sealed class SlashElement(ContentElement line, Effect effect) : Element(line, effect)
{
    private const int Pieces = 26;

    private readonly float radius = line.Number("radius", 1.9f);
    private readonly float width = line.Number("width", 0.9f);
    private readonly Spread swing = line.Range("swing", -110f, 100f);
    private readonly float tilt = line.Number("tilt", 25f) * MathF.PI / 180f;
    private readonly float roll = line.Number("roll", 0f) * MathF.PI / 180f;

    public override void Draw(EffectBatch batch, in Stage stage, float time)
    {
        if (!IsSeen(stage, time, out var age))
            return;

        // The head slows towards its end and arrives at age 0.53. The tail waits until age 0.33
        // and arrives at 1, where the strip has no length left.
        var head = 1f - MathF.Pow(1f - MathF.Min(1f, age * 1.9f), 3f);
        var tail = MathF.Max(0f, age * 1.5f - 0.5f);
        var facing = stage.Target.X >= stage.Caster.X ? 1f : -1f;
        var pose = Matrix4x4.CreateRotationX(-tilt) * Matrix4x4.CreateRotationZ(roll * facing);
        var center = Origin(stage, time) - new Vector3(facing * radius * 0.62f, 0f, 0.45f);
        var light = LightAt(age, stage, time);
        var (from, to) = EffectSprites.Area(EffectSprite.Slash);
        var band = new EffectBand(batch);
        for (var i = 0; i <= Pieces; i++)
        {
            var along = (float)i / Pieces;
            var angle = float.Lerp(swing.Low, swing.High, float.Lerp(tail, head, along)) * MathF.PI / 180f;
            var outward = Vector3.TransformNormal(new Vector3(MathF.Cos(angle) * facing, 0f, -MathF.Sin(angle)), pose);
            // The sine runs from 0.1 to 0.95 of a half turn: 0.31 of the width at the tail, all of
            // it near the middle, 0.16 at the head.
            var thick = width * MathF.Sin(MathF.PI * Math.Clamp(along * 0.85f + 0.1f, 0f, 1f));
            var u = float.Lerp(from.X, to.X, along);
            band.Add(center + outward * (radius - thick), new Vector2(u, from.Y), center + outward * radius, new Vector2(u, to.Y), light);
        }
    }
}
