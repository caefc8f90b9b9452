using System.Numerics;

namespace Engine;

/// <summary>A picture that lies on the ground, such as a magic circle or a shock wave.</summary>
public sealed class DecalElement(ContentElement line, Effect effect) : Element(line, effect)
{
    private readonly Keys size = new Keys(line.Keys("size", 2f));
    private readonly float spin = line.Number("spin", 0f);

    public override void Draw(EffectBatch batch, in Stage stage, float time)
    {
        if (!IsSeen(stage, time, out var age))
            return;

        var turn = spin * MathF.Tau * (time - Start);
        var half = size.At(age) * 0.5f;
        var x = new Vector3(MathF.Cos(turn), 0f, MathF.Sin(turn)) * half;
        var y = new Vector3(MathF.Sin(turn), 0f, -MathF.Cos(turn)) * half;
        batch.Picture(Sprite, Origin(stage, time) + Vector3.UnitY * 0.05f, x, y, LightAt(age, stage, time));
    }
}
