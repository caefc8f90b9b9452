/*
 * Lays out as many stars as the rank asks for, centred, and plays them in one sequence that is
 * killed before a new one starts and when the component goes.
 */
using System.Numerics;
using Engine;

namespace Client;

/// <summary>The stars of a summoned hero, which come in one after another.</summary>
public sealed class CSummoningRankControllerUI : Component
{
    private const float StartAngle = 100;

    private Sequence? rankingSequence;

    [Authored] private Image[] activeStars = [];
    [Authored] private CSummonStarParticle starParticle = null!;

    /// <summary>In seconds, for one star.</summary>
    [Authored] private float showStarDuration = 0.16f;

    /// <summary>From one star to the next.</summary>
    [Authored] private float step = 56;

    public void SetRankWithAnimation(int rank)
    {
        StopAnimation();
        rankingSequence = Tweens.Sequence();
        // Runs over the stars beyond the rank as well, to hide those left from an earlier hero.
        for (var i = 0; i < activeStars.Length; i++)
        {
            var star = activeStars[i];
            star.Object.SetActive(i < rank);
            if (i >= rank)
                continue;

            // Centres the row on 0: with step 56, rank 3 gives -56, 0 and 56, rank 2 gives -28 and
            // 28.
            star.Rectangle.AnchoredPosition = star.Rectangle.AnchoredPosition with { X = (i - (rank - 1) / 2f) * step };
            star.Transform.LocalScale = Vector3.Zero;
            star.Transform.LocalRotation = Rotations.Euler(new Vector3(0, 0, StartAngle));
            // Append waits for the star before, while the rotation below is joined to this growth.
            // Three stars at 0.16 seconds take 0.48.
            rankingSequence.Append(Tweens.Scale(star.Transform, Vector3.One, showStarDuration).Ease(Ease.OutBack).OnComplete(() => starParticle.ShowParticle(star.Rectangle)));
            rankingSequence.Join(Tweens.Rotate(star.Transform, Vector3.Zero, showStarDuration, Turn.Local));
        }
    }

    public void StopAnimation()
    {
        rankingSequence?.Kill();
        rankingSequence = null;
    }

    protected override void OnDestroy() => StopAnimation();
}
