using System.Numerics;
using Engine;

namespace Client;

/// <summary>The stars that a stage has. New ones fall into their places one after another.</summary>
public sealed class CFightResultStars : Component
{
    private const float StarDelay = 0.05f;
    private const float StarSeconds = 0.35f;
    private const float StarScale = 2.2f;

    /// <summary>The stars that are lit, each over an empty one.</summary>
    [Authored] private Image[] images = [];

    public void Show(int stars)
    {
        for (var i = 0; i < images.Length; i++)
            images[i].Object.SetActive(i < stars);
    }

    /// <param name="oldStars">Those before the fight.</param>
    public void Animate(int oldStars)
    {
        var delay = StarSeconds;
        for (var i = oldStars; i < images.Length && images[i].Object.ActiveSelf; i++)
        {
            var star = images[i];
            star.SetAlpha(0);
            star.Transform.LocalScale = new Vector3(StarScale);
            Tweens.Fade(star, 1, StarSeconds).Delay(delay).Unscaled();
            Tweens.Scale(star.Transform, Vector3.One, StarSeconds).Delay(delay).Unscaled().Ease(Ease.OutBack);
            delay += StarSeconds + StarDelay;
        }
    }
}
