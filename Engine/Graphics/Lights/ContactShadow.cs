using System.Numerics;

namespace Engine;

/// <summary>A soft dark spot on the ground under a figure. Where the sun does not reach, it would float without one.</summary>
public sealed class ContactShadow : Component, IEffectSource
{
    private const float Height = 0.03f;
    private const float Darkness = 0.9f;

    /// <summary>How large the figure is.</summary>
    [Authored]
    public Vector3 Size { get; set; } = Vector3.One;

    /// <summary>While this dissolves, the spot is gone.</summary>
    [Authored]
    public MeshRenderer? Figure { get; set; }

    void IEffectSource.Draw(EffectBatch batch)
    {
        if (Figure is { Enabled: false } || Figure?.SharedMaterial?.IsKeywordOn("_DISSOLVE_ON") == true)
            return;

        var reach = (MathF.Max(Size.X, Size.Z) + 0.3f) * Transform.LossyScale.X;
        batch.Picture(EffectSprite.Blot, Transform.Position + Vector3.UnitY * Height, Vector3.UnitX * reach, Vector3.UnitZ * reach, new Vector4(0, 0, 0, Darkness));
    }

    /// <summary>Spots come first, so that effects cover them.</summary>
    protected internal override void OnEnable() => EffectBatch.Sources.Insert(0, this);

    protected internal override void OnDisable() => EffectBatch.Sources.Remove(this);
}
