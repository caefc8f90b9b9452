/*
 * Slides a small table in after a defeat and out again, either when its time is up or when it is
 * clicked. Both ways go through Hide, which clears isActive, moves the table back and reports to
 * onComplete at the end. A click also blocks the result menu's input and opens the hint menu,
 * which unblocks it on closing.
 */
using System.Collections;
using Engine;

namespace Client;

/// <summary>Slides in for a moment after a defeat. A click opens the hints.</summary>
public sealed class CDefeatTableHint : Component
{
    private const float ShowSeconds = 1;
    private const float HideSeconds = 0.3f;

    [Authored] private Button button = null!;
    [Authored] private float startPositionX;
    [Authored] private float endPositionX;
    [Authored] private float showTimeDuration;

    private CFightResultMenu fightResultMenu = null!;
    private CGameMenuManager gameMenuManager = null!;
    private Action onComplete = null!;
    /// <summary>
    /// True from Show until Hide begins. It makes clicks during the slide out do nothing, and keeps
    /// the timer from hiding a table that a click has already sent away.
    /// </summary>
    private bool isActive;

    /// <param name="onComplete">Called once it is gone again.</param>
    public void Show(CFightResultMenu fightResultMenu, CGameMenuManager gameMenuManager, Action onComplete)
    {
        (this.fightResultMenu, this.gameMenuManager, this.onComplete, isActive) = (fightResultMenu, gameMenuManager, onComplete, true);
        Object.SetActive(true);
        Move(endPositionX, ShowSeconds);
        Run(HideLater());
    }

    public void Hide()
    {
        isActive = false;
        Move(startPositionX, HideSeconds).OnComplete(() =>
        {
            Object.SetActive(false);
            onComplete();
        });
    }

    protected override void OnCreate() => button.Click.Add(OpenHints);

    private IEnumerator HideLater()
    {
        // The wait includes the slide in, so showTimeDuration counts from the moment the table has
        // arrived.
        yield return Wait.RealSeconds(ShowSeconds + showTimeDuration);
        if (isActive)
            Hide();
    }

    private void OpenHints()
    {
        if (!isActive)
            return;

        Hide();
        fightResultMenu.SetInteractable(false);
        gameMenuManager.OpenDefeatStageHintMenu();
    }

    private Tween Move(float x, float seconds)
    {
        // A click can come while the table is still sliding in. The old tween must end first, or
        // both would pull at the same position.
        Tweens.KillAll(Transform);
        return Tweens.MoveAnchoredX((RectTransform)Transform, x, seconds).Ease(Ease.InOutSine).Unscaled();
    }
}
