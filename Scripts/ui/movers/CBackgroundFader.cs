/*
 * Fades one image between clear and a given alpha. Init makes it clear at once, and Hide is a Show
 * to zero, so both share easing and callback.
 */
using Engine;

namespace Client;

/// <summary>Dims what lies behind a popup.</summary>
public sealed class CBackgroundFader : Component
{
    [Authored] private Image background = null!;

    public void Init() => background.SetAlpha(0);

    public void Show(float alpha, float duration, Action? callback = null)
    {
        var fade = Tweens.Fade(background, alpha, duration).Ease(Ease.InOutSine);
        if (callback != null)
            fade.OnComplete(callback);
    }

    public void Hide(float duration, Action? callback = null) => Show(0, duration, callback);
}
