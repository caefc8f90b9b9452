using System.Numerics;
using Engine;

namespace Client;

/// <summary>A row of stars that can pulse one after the other.</summary>
public sealed class CStarsViewer : Component
{
    private Sequence? pulseSequence;

    [Authored] private Image[] stars = [];
    [Authored] private Sprite enableStar = null!;
    [Authored] private Sprite disableStar = null!;

    public void ShowCountStars(int count)
    {
        ResetStarsScale();
        for (var i = 0; i < stars.Length; i++)
            stars[i].Sprite = i < count ? enableStar : disableStar;
    }

    public void ResetStarsScale()
    {
        foreach (var star in stars)
            star.Transform.LocalScale = Vector3.One;
    }

    /// <param name="sequenceInterval">The rest before each round, in seconds.</param>
    public void StartPulseStars(float scale, float scaleTimeDuration, float sequenceInterval)
    {
        StopPulseStars();
        pulseSequence = Tweens.Sequence();
        foreach (var star in stars)
            pulseSequence.Append(Tweens.Scale(star.Transform, new Vector3(scale), scaleTimeDuration).Loops(2, Loop.Yoyo));
        pulseSequence.PrependInterval(sequenceInterval).For(this).Loops(-1);
    }

    public void StopPulseStars()
    {
        if (pulseSequence == null)
            return;

        pulseSequence.Kill();
        pulseSequence = null;
        ResetStarsScale();
    }
}

/// <summary>A row of stars of which the first few are lit.</summary>
public sealed class CStarsProgress : Component
{
    [Authored] private Image[] starImages = [];
    [Authored] private Sprite enableStar = null!;
    [Authored] private Sprite disableStar = null!;

    /// <summary>More stars than there are change nothing.</summary>
    public void Setup(int countStars)
    {
        if (countStars > starImages.Length)
            return;

        for (var i = 0; i < starImages.Length; i++)
            starImages[i].Sprite = i < countStars ? enableStar : disableStar;
    }
}
