/*
 * Shows a rank as lit stars and animates single ones. Count only stores the rank until OnCreate
 * has run, while SetRank draws at once. Both lead to Show, which switches each star and then lets
 * Arrange centre the row. At most one star blinks at a time, held with its endless tween in two
 * fields that StopBlinkRank clears together.
 */
using System.Numerics;
using Engine;

namespace Client;

/// <summary>The stars of a rank. The lit ones stay in the middle, however many there are.</summary>
public sealed class CRankControllerUi : Component
{
    private const float BlinkAlpha = 0.2f;
    private const float BlinkDuration = 0.5f;
    private const float PulseScale = 3.5f;
    private const float PulseDuration = 0.2f;

    private int rank;

    /// <summary>Before, the stars are not complete either.</summary>
    private bool isCreated;

    private Image? blinkStar;
    private Tween? pulseStarTween;

    [Authored] private Material? grayscaleMaterial;

    /// <summary>One for each rank. A <see cref="CImage"/> shows whether it is lit, any other star is only there when it is.</summary>
    [Authored] private Image[] rankStars = [];

    /// <summary>From one star to the next. 0 leaves them where they are.</summary>
    [Authored] private float step;

    /// <summary>The rank to begin with.</summary>
    [Authored]
    public int Count
    {
        get => rank;
        set
        {
            rank = value;
            if (isCreated)
                Show();
        }
    }

    public void SetRank(int rank)
    {
        this.rank = rank;
        Show();
    }

    public void StartBlinkRank(int index)
    {
        if (index >= rankStars.Length)
            return;

        StopBlinkRank();
        blinkStar = rankStars[index];
        Switch(blinkStar, true);
        // Makes room for the blinking star too: with rank 2 and index 2, Max(2, 3) centres three
        // stars, though the rank itself lights only two.
        Arrange(Math.Max(rank, index + 1));
        // The fade starts from the present alpha, so full alpha here makes it swing between 1 and
        // 0.2 until it is killed.
        blinkStar.SetAlpha(1);
        pulseStarTween = Tweens.Fade(blinkStar, BlinkAlpha, BlinkDuration).Ease(Ease.InOutQuart).Loops(-1, Loop.Yoyo);
    }

    public void StopBlinkRank()
    {
        if (blinkStar == null)
            return;

        pulseStarTween?.Kill();
        blinkStar.Transform.LocalScale = Vector3.One;
        blinkStar.SetAlpha(1);
        (blinkStar, pulseStarTween) = (null, null);
        Show();
    }

    public void PulseRank(int index)
    {
        if (index >= rankStars.Length)
            return;

        StopBlinkRank();
        var star = rankStars[index];
        star.Transform.SetLast();
        star.SetAlpha(1);
        // A pulse still running is brought to its end first; otherwise the new one would take a
        // half-grown star as its size at rest.
        Tweens.CompleteAll(star.Transform);
        Tweens.Scale(star.Transform, new Vector3(PulseScale), PulseDuration).Loops(2, Loop.Yoyo);
    }

    public void SwitchToGrayscale(bool isGrey)
    {
        foreach (var star in rankStars)
            star.Material = isGrey ? grayscaleMaterial : null;
    }

    protected override void OnCreate()
    {
        isCreated = true;
        Show();
    }

    /// <summary>
    /// The blink loops without end, so it would outlive the star it fades.
    /// </summary>
    protected override void OnDestroy() => pulseStarTween?.Kill();

    private void Show()
    {
        for (var i = 0; i < rankStars.Length; i++)
            Switch(rankStars[i], i < rank);
        Arrange(rank);
    }

    private static void Switch(Image star, bool isLit)
    {
        if (star is CImage image)
            image.SwitchImage(isLit ? 0 : 1);
        else
            star.Object.SetActive(isLit);
    }

    private void Arrange(int shownCount)
    {
        if (step == 0)
            return;

        // A CImage star stays visible when unlit, so a single one is enough to centre the whole
        // row; otherwise only the shown stars count.
        var count = Array.Exists(rankStars, star => star is CImage) ? rankStars.Length : Math.Min(shownCount, rankStars.Length);
        for (var i = 0; i < rankStars.Length; i++)
        {
            var place = rankStars[i].Rectangle;
            // The 2f keeps the half: with a step of 10, two stars stand at -5 and 5, three at -10,
            // 0 and 10.
            place.AnchoredPosition = place.AnchoredPosition with { X = (i - (count - 1) / 2f) * step };
        }
    }
}
