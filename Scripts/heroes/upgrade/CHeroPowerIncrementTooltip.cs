/*
 * Shows a gain in power as a line of text that fades in while it rises and then fades out. Show
 * may be called again while the text is still moving: the running sequence is killed first, and
 * the text starts over from its resting place.
 */
using System.Numerics;
using Engine;
using VornEngine;

namespace Client;

/// <summary>Tells how much stronger a hero has become. It rises and fades away.</summary>
public sealed class CHeroPowerIncrementTooltip : Component
{
    private CQrTranslation translation = null!;
    private Vector2? textDefaultPosition;
    private Sequence? tweenSequence;

    [Authored] private Label text = null!;
    [Authored] private float textFadeDuration = 0.4f;
    [Authored] private Vector2 textMoveVec = new(0, 40);
    [Authored] private float textMoveDuration = 0.8f;

    public void Show(float change)
    {
        tweenSequence?.Kill();
        var place = (RectTransform)text.Transform;
        // Read only at the first call, before anything has moved the text. Read again later, it
        // could be a place halfway up, and the text would climb further with each call.
        textDefaultPosition ??= place.AnchoredPosition;
        place.AnchoredPosition = textDefaultPosition.Value;
        text.Text = translation.GetText("Upgrade.HeroPowerChange", $"+{CMath.RoundToLong(change)}");
        text.SetAlpha(0);
        tweenSequence = Tweens.Sequence()
            .Append(Tweens.Fade(text, 1, textFadeDuration))
            .Join(Tweens.MoveAnchored(place, textDefaultPosition.Value + textMoveVec, textMoveDuration))
            .Append(Tweens.Fade(text, 0, textFadeDuration));
        tweenSequence.For(text);
    }

    protected override void OnCreate() => text.SetAlpha(0);

    protected override void OnDestroy() => tweenSequence?.Kill();

    private void Ctor(CQrTranslation translation) => this.translation = translation;
}
