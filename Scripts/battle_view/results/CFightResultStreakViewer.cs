/*
 * Shows the steps of the arena's win streak after a fight and brings the frame from the old step
 * to the current one. Init fades the view in, writes the value of each step, places the frame and
 * then picks one of three courses: pulse only, slide after a win, or slide after a loss followed
 * by the offer to protect the streak. If the player pays there, the pictures light up again and
 * the frame slides once more. Positions come from the arena's streak at the moment they are
 * needed, so the player's data must be up to date before each move.
 */
using System.Numerics;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>What victories in a row are worth in the arena, with a frame around the step that the player has reached.</summary>
public sealed class CFightResultStreakViewer : Component, IContentCheck
{
    private const float FadeSeconds = 0.1f;
    private const float MoveDelay = 0.2f;
    private const float MoveSeconds = 0.7f;
    private const float PulseSeconds = 0.2f;
    /// <summary>
    /// Has to be even: each step of the yoyo goes one way, so an odd count would leave the number
    /// enlarged and mirrored.
    /// </summary>
    private const int PulseSteps = 4;

    /// <summary>The number turns over while it grows.</summary>
    private static readonly Vector3 PulseScale = new(-1.7f, 1.7f, 1);

    [Authored] private CanvasGroup canvasGroup = null!;
    [Authored] private Image[] streakItemImages = [];
    [Authored] private Label[] streaksText = [];
    [Authored] private Sprite victoryItemSprite = null!;
    [Authored] private Sprite defeatItemSprite = null!;
    [Authored] private RectTransform currentFrameStreakTransform = null!;

    private CPlayer player = null!;
    private CFightResultMenu fightResultMenu = null!;
    private CGameMenuManager gameMenuManager = null!;

    private CArena Arena => player.GameModes.Arena;

    public void Init(CFightResultMenu fightResultMenu, CGameMenuManager gameMenuManager, bool isWin)
    {
        (this.fightResultMenu, this.gameMenuManager) = (fightResultMenu, gameMenuManager);
        canvasGroup.Alpha = 0;
        Tweens.Fade(canvasGroup, 1, FadeSeconds);
        for (var i = 0; i < streaksText.Length; i++)
            streaksText[i].Text = $"×{CNumbers.Get(CGameValuesConfig.ArenaConfig.WinStreaks[i])}";
        ShowVisual(isLostWinStreak: !isWin);

        // The arena already holds the new streak, so the old step is worked out backwards. A win
        // that has newly reached step 3 starts the frame at 2 and slides it to 3; a win that
        // reached no new step starts at 3 and only pulses. After a loss the frame starts at the
        // lost streak.
        var oldStep = isWin ? Arena.WinStreak - (Arena.HasReachedNewWinStreak() ? 1 : 0) : Arena.LostWinStreak;
        MoveFrame(oldStep);
        if (oldStep == Arena.WinStreak)
        {
            PulseCurrentWinStreak(null);
        }
        else if (isWin)
        {
            MoveToCurrentWinStreak(null);
        }
        else
        {
            fightResultMenu.SetActiveStreakProtectionButton(true);
            // The menu is locked before the frame moves. The offer comes only after the slide, the
            // pulse and another MoveDelay.
            fightResultMenu.SetInteractable(false);
            MoveToCurrentWinStreak(() => this.Timer(ShowProtectedMenu, MoveDelay));
        }
    }

    /// <summary>Lets the player buy the lost streak back.</summary>
    public void ShowProtectedMenu() => gameMenuManager.OpenStreakProtectedMenu().onSuccessCallback = OnSuccessPaymentAction;

    /// <param name="isLostWinStreak">Everything is dark.</param>
    public void ShowVisual(bool isLostWinStreak)
    {
        foreach (var item in streakItemImages)
            item.Sprite = isLostWinStreak ? defeatItemSprite : victoryItemSprite;
    }

    public void MoveToCurrentWinStreak(Action? onComplete) =>
        Tweens.MoveLocalX(currentFrameStreakTransform, PositionOf(Arena.WinStreak), MoveSeconds).Delay(MoveDelay)
            .OnComplete(() => PulseCurrentWinStreak(onComplete));

    /// <summary>
    /// Pictures, texts and configured streaks are all indexed by the same step, so their lengths
    /// must agree or a lookup runs out of range.
    /// </summary>
    IEnumerable<string> IContentCheck.FindFaults()
    {
        var steps = CGameValuesConfig.ArenaConfig.WinStreaks.Length;
        if (streakItemImages.Length != steps || streaksText.Length != steps)
            yield return $"a winning streak has {steps} steps, each with a picture and a text";
    }

    private void OnSuccessPaymentAction()
    {
        ShowVisual(isLostWinStreak: false);
        MoveToCurrentWinStreak(null);
    }

    private void Ctor(CPlayer player) => this.player = player;

    private void PulseCurrentWinStreak(Action? onComplete) =>
        Tweens.Scale(streaksText[Arena.WinStreak].Transform, PulseScale, PulseSeconds).Ease(Ease.InOutSine).Loops(PulseSteps, Loop.Yoyo)
            .OnComplete(() => onComplete?.Invoke());

    private void MoveFrame(int step) =>
        currentFrameStreakTransform.LocalPosition = currentFrameStreakTransform.LocalPosition with { X = PositionOf(step) };

    /// <summary>
    /// The picture's local X is used as the frame's local X, which fits only while both are placed
    /// in the same parent space.
    /// </summary>
    private float PositionOf(int step) => streakItemImages[step].Transform.LocalPosition.X;
}
