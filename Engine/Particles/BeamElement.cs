/*
 * Draws the beam as one flat picture stretched from the element's origin to the anchor it ends at,
 * turned about its own length to face the eye.
 */
using System.Numerics;

namespace Engine;

/// <summary>A straight ray between two places, or a pillar of light when both are above one another.</summary>
public sealed class BeamElement(ContentElement line, Effect effect) : Element(line, effect)
{
    private readonly Anchor end = line.Choice("to", Anchor.Sky);
    private readonly Keys width = new Keys(line.Keys("width", 0f, 1f, 0f));
    private readonly float toHeight = line.Number("toUp", 0f);

    public override void Draw(EffectBatch batch, in Stage stage, float time)
    {
        if (!IsSeen(stage, time, out var age))
            return;

        Vector3 from = Origin(stage, time), to = Effect.Locate(end, stage, time) + Vector3.UnitY * toHeight;
        var along = (to - from) * 0.5f;
        var side = Vector3.Cross(along, from + along - batch.Eye);
        // The cross product vanishes when both ends meet or the eye looks straight along the beam,
        // and normalizing it would then give NaN.
        if (side.LengthSquared() < 0.000001f)
            return;
        batch.Picture(Sprite, from + along, along, Vector3.Normalize(side) * width.At(age) * MathF.Sqrt(batch.Strength) * 0.5f, LightAt(age, stage, time));
    }
}
