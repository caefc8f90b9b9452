/*
 * Runs an image's colour from startColor to endColor through the base's Play; Complete and Stop
 * call Reset when resetOnEnd is set, which brings the earlier colour back.
 */
using Engine;

namespace VornEngine;

/// <summary>Changes the colour of the image on its object.</summary>
public sealed class CColorTween : CRepeatedTween
{
    private Image tweenerImage = null!;
    private Color originalColor;

    [Authored] private Color startColor = Color.White;
    [Authored] private Color endColor = Color.White;
    [Authored] private Ease ease = Ease.Linear;

    public override void Init(CTweener tweener)
    {
        // Sets the owner that Target reads on the next line, so it has to come first.
        base.Init(tweener);
        tweenerImage = Target.Get<Image>()!;
    }

    public override void Tween(Action? onComplete)
    {
        base.Tween(onComplete);
        originalColor = tweenerImage.Color;
        tweenerImage.Color = startColor;
        Play(Tweens.To(() => tweenerImage.Color, color => tweenerImage.Color = color, endColor, TimeSeconds).For(Target).Ease(ease), repeatCount, pingPong);
    }

    public override void Reset() => tweenerImage.Color = originalColor;
}
