using System.Numerics;

namespace Engine;

/// <summary>Darkens what has been drawn so far, so that the elements after it shine even in daylight.</summary>
public sealed class DimElement(ContentElement line, Effect effect) : Element(line, effect)
{
    private readonly float strength = line.Number("strength", 0.4f);

    public override void Draw(EffectBatch batch, in Stage stage, float time)
    {
        if (!IsSeen(stage, time, out var age))
            return;

        var forward = Vector3.Cross(batch.Right, batch.Up);
        var seen = 1f - strength * FadeAt(age);
        batch.Picture(EffectSprite.Solid, batch.Eye + forward, batch.Right * 4f, batch.Up * 4f, new Vector4(0f, 0f, 0f, 1f - seen * seen));
    }
}
