/*
 * Switches the banner between victory and defeat, lights the stage's stars and lets the new ones
 * drop in. AnimateStars relies on ShowHeader having run, because it takes the lit images as the
 * stars to consider.
 */
using System.Numerics;
using Engine;
using ServerData;

namespace Client;

/// <summary>The banner, and the stars that the stage has.</summary>
public sealed partial class CFightResultMenu
{
    private const float StarDelay = 0.05f;
    private const float StarSeconds = 0.35f;
    private const float StarScale = 2.2f;

    [Authored] private SceneObject[] victoryObjects = [];
    [Authored] private SceneObject[] defeatObjects = [];

    /// <summary>Arena fights have none.</summary>
    [Authored] private SceneObject starsRoot = null!;

    /// <summary>The stars that are lit, each over an empty one.</summary>
    [Authored] private Image[] starsHeaderImages = [];

    private void ShowHeader(int countCompleteStars)
    {
        foreach (var o in victoryObjects)
            o.SetActive(IsVictory);
        foreach (var o in defeatObjects)
            o.SetActive(!IsVictory);
        starsRoot.SetActive(FightInfo.PlayerGameMode != EGameMode.Arena);
        // The better of the stored and the new result counts. A win with one star on a stage that
        // has three still shows three, and a defeat adds none to those already earned.
        var stars = Math.Max(currentStage.StarsCount, IsVictory ? countCompleteStars : 0);
        for (var i = 0; i < starsHeaderImages.Length; i++)
            starsHeaderImages[i].Object.SetActive(i < stars);
    }

    /// <summary>New stars fall into their places one after another.</summary>
    private void AnimateStars()
    {
        var delay = StarSeconds;
        // Starts after the stars the stage had before and stops at the first unlit one. With one
        // before and three lit, the second and third move; without new stars nothing does.
        for (var i = currentStage.previousStarsCount; i < starsHeaderImages.Length && starsHeaderImages[i].Object.ActiveSelf; i++)
        {
            var star = starsHeaderImages[i];
            // The tweens run from the current values, so the star is made invisible and large at
            // once, before its delay begins.
            star.SetAlpha(0);
            star.Transform.LocalScale = new Vector3(StarScale);
            Tweens.Fade(star, 1, StarSeconds).Delay(delay).Unscaled();
            Tweens.Scale(star.Transform, Vector3.One, StarSeconds).Delay(delay).Unscaled().Ease(Ease.OutBack);
            // Each star waits until the one before has landed, plus a short pause: the delays are
            // 0.35, 0.75 and 1.15 seconds.
            delay += StarSeconds + StarDelay;
        }
    }
}
