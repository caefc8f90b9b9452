/*
 * Runs the _TintColor of a mesh material from a start colour to an end colour. Init comes first,
 * since it fetches the material that the other methods use; Tween then remembers the tint it
 * finds, and Reset writes that one back.
 */
using Engine;

namespace VornEngine;

/// <summary>Changes the tint of the mesh on its object.</summary>
public sealed class CMaterialColorTween : CRepeatedTween
{
    private static readonly int tintColorId = Shader.Id("_TintColor");

    private Material material = null!;
    private Color originalColor;

    [Authored] private Color startColor = Color.White;
    [Authored] private Color endColor = Color.White;
    [Authored] private Ease ease = Ease.Linear;

    public override void Init(CTweener tweener)
    {
        base.Init(tweener);
        material = Target.Get<MeshRenderer>()!.Material!;
    }

    public override void Tween(Action? onComplete)
    {
        base.Tween(onComplete);
        // Read before the start colour is set, or Reset would bring back startColor instead.
        originalColor = material.GetColor(tintColorId);
        SetTint(startColor);
        Play(Tweens.To(() => material.GetColor(tintColorId), SetTint, endColor, TimeSeconds).For(Target).Ease(ease), repeatCount, pingPong);
    }

    public override void Reset() => SetTint(originalColor);

    private void SetTint(Color color) => material.SetColor(tintColorId, color);
}
