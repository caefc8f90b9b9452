namespace Engine;

/// <summary>Darkens what has been drawn so far, so that the elements after it shine even in daylight.</summary>
public sealed class DimElement(ContentElement line, Effect effect) : Element(line, effect)
{
    private readonly float strength = line.Number("strength", 0.4f);

    public override void Draw(EffectBatch batch, in Stage stage, float time)
    {
        if (!IsSeen(stage, time, out var age))
            return;

        var seen = 1f - strength * FadeAt(age);
        batch.Dim(seen * seen);
    }
}
