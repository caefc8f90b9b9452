/*
 * Hands the element's light to Flashes as a place, a reach and a colour in world space, scaling
 * the reach with the space, and drops the fourth value.
 */
using System.Numerics;

namespace Engine;

/// <summary>Light that the effect throws on its surroundings.</summary>
public sealed class FlashElement(ContentElement line, Effect effect) : Element(line, effect)
{
    private readonly float reach = line.Number("reach", 6);

    public override void Draw(EffectBatch batch, in Stage stage, float time)
    {
        if (!IsSeen(stage, time, out var age))
            return;

        var light = LightAt(age, stage, time);
        Flashes.Add(batch.Space.ToWorld(Origin(stage, time)), reach * batch.Space.Scale, new Vector3(light.X, light.Y, light.Z));
    }
}
