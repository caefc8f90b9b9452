using System.Numerics;

namespace Engine;

/// <summary>Lets the fighter who is hit burn away from a glowing edge; the fighter's shader does the work.</summary>
public sealed class DissolveElement(ContentElement line, Effect effect) : Element(line, effect)
{
    /// <summary>The colour of the edge and how much is gone, from 0 to 1.</summary>
    public Vector4 At(float time)
    {
        var gone = Math.Clamp((time - Start) / Time, 0f, 1f);
        var light = LightAt(0f);
        return new Vector4(light.X, light.Y, light.Z, gone);
    }

    public override void Draw(EffectBatch batch, in Stage stage, float time)
    {
    }
}
