/*
 * Rolls feet, widths and pulse speeds from the same Seed on every call, so the shafts keep their
 * places around the origin while a sine of time brightens and dims them. Neither Start nor Time is
 * looked at here: the light is that of age 0.
 */
using System.Numerics;

namespace Engine;

/// <summary>Shafts of sunlight that slant through a place and slowly come and go.</summary>
public sealed class RaysElement(ContentElement line, Effect effect) : Element(line, effect)
{
    private readonly int count = line.Whole("count", 7);
    private readonly Vector3 box = line.Vector3("box", new Vector3(12f, 0f, 4f));
    private readonly Vector3 slant = Vector3.Normalize(line.Vector3("slant", new Vector3(-0.5f, 1f, 0.4f)));
    private readonly float length = line.Number("length", 13f);
    private readonly Spread width = line.Range("width", 0.8f, 2.4f);
    private readonly float pace = line.Number("pace", 0.25f);

    public override void Draw(EffectBatch batch, in Stage stage, float time)
    {
        var dice = new Dice(Seed);
        var origin = Origin(stage, time);
        var light = LightAt(0f);
        var along = slant * length * 0.5f;
        for (var i = 0; i < count; i++)
        {
            var foot = origin + new Vector3(dice.Around(box.X), dice.Around(box.Y), dice.Around(box.Z));
            var side = Vector3.Normalize(Vector3.Cross(along, foot - batch.Eye)) * width.Pick(ref dice) * 0.5f;
            // Stays between 0.1 and 1; a pace of 0.25 gives 0.15 to 0.35 pulses a second, and the
            // step per shaft keeps neighbours out of time.
            var pulse = 0.55f + 0.45f * MathF.Sin(time * pace * MathF.Tau * dice.Between(0.6f, 1.4f) + i * 1.9f);
            batch.Picture(EffectSprite.Shaft, foot + along, along, side, light * pulse);
        }
    }
}
