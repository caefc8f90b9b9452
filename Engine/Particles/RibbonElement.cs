/*
 * Rebuilds the band on every call by asking Origin where the anchor was at earlier moments, so it
 * keeps no trail. Towards the tail the light falls to nothing and the width to a quarter.
 */
using System.Numerics;

namespace Engine;

/// <summary>A band that follows something in flight and grows thin towards its end.</summary>
public sealed class RibbonElement(ContentElement line, Effect effect) : Element(line, effect)
{
    private const int Pieces = 18;

    private readonly float width = line.Number("width", 0.5f);
    private readonly float length = line.Number("length", 0.3f);

    public override float End => base.End + length;

    public override void Draw(EffectBatch batch, in Stage stage, float time)
    {
        if (time < Start || time > End)
            return;

        var (from, to) = EffectSprites.Area(Sprite);
        var band = new EffectBand(batch);
        for (var i = 0; i <= Pieces; i++)
        {
            var back = (float)i / Pieces;
            // Past base.End the head waits while the tail catches up: with an end of 0.6 and a
            // length of 0.3, at 0.75 the band spans 0.45 to 0.6.
            var moment = Math.Clamp(time - back * length, Start, base.End);
            var at = Origin(stage, moment);
            var along = at - Origin(stage, moment - 0.02f);
            var side = Vector3.Cross(along, at - batch.Eye);
            // At rest there is no side to find, so the camera's up stands in.
            side = side.LengthSquared() < 0.00000001f ? batch.Up : Vector3.Normalize(side);
            var light = LightAt(back) * (1f - back);
            var half = side * (width * 0.5f * (1f - back * 0.75f));
            var u = float.Lerp(to.X, from.X, back);
            band.Add(at + half, new Vector2(u, from.Y), at - half, new Vector2(u, to.Y), light);
        }
    }
}
