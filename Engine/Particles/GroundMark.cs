using System.Numerics;

namespace Engine;

/// <summary>A ring on the ground around a place that stands out. Whoever stands before it hides it.</summary>
public sealed class GroundMark : Component, IEffectSource
{
    private const float Height = 0.05f;

    /// <summary>Stands out on sunlit ground, too.</summary>
    private const float Glow = 3;

    [Authored]
    public Color Color { get; set; } = Color.White;

    [Authored]
    public float Size { get; set; } = 2;

    void IEffectSource.Draw(EffectBatch batch)
    {
        var half = Size / 2;
        batch.Picture(EffectSprite.Mark, Transform.Position + Vector3.UnitY * Height, Vector3.UnitX * half, Vector3.UnitZ * half, new Vector4(Atmosphere.ToLight(Color) * Glow, 1));
    }

    protected internal override void OnEnable() => EffectBatch.Sources.Add(this);

    protected internal override void OnDisable() => EffectBatch.Sources.Remove(this);
}
