/*
 * Colours the steps of a winning streak and lets one of them grow and shrink without end. Init
 * writes the values on the steps, and Show then moves the highlight from the old step to the new
 * one. The running tween and the active step are kept between calls, so that the next Show can
 * undo them.
 */
using System.Numerics;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>What victories in a row are worth. The step that the next victory counts with pulses.</summary>
public sealed class CArenaWinStreakManager : Component, IContentCheck
{
    /// <summary>
    /// Each victory adds a tenth to the size: a streak of 3 grows to 1 + 3 / 10 = 1.3, and a streak
    /// of 0 stays at 1.
    /// </summary>
    private const float MaxWinStreakScaleAnimation = 10;
    private const float WinStreakScaleDelayAnimation = 0.8f;

    /// <summary>One for each step, the lowest first.</summary>
    [Authored] private CArenaWinStreakItem[] items = [];

    private CArena arena = null!;
    private CArenaWinStreakItem? activeWinStreak;
    private Tween? popUpAnimationTween;

    public void Init(CArena arena)
    {
        this.arena = arena;
        // Pairs steps and values by place; FindFaults reports when their numbers differ.
        for (var i = 0; i < items.Length; i++)
            items[i].InitStreak(CGameValuesConfig.ArenaConfig.WinStreaks[i]);
    }

    public void RefreshWinStreak() => Show(arena.WinStreak);

    IEnumerable<string> IContentCheck.FindFaults()
    {
        var steps = CGameValuesConfig.ArenaConfig.WinStreaks.Length;
        if (items.Length != steps)
            yield return $"a winning streak has {steps} steps, not {items.Length}";
    }

    /// <param name="winStreak">The step to show as the present one.</param>
    public void Show(int winStreak)
    {
        // Stopped before the scale is reset, or the old tween would go on changing it.
        popUpAnimationTween?.Kill();
        if (activeWinStreak != null)
        {
            activeWinStreak.SetActive(false);
            // The tween can stop at any size, so the old step is put back to its normal one.
            activeWinStreak.Transform.LocalScale = Vector3.One;
        }

        // The step itself counts as reached: a streak of 2 colours the items 0, 1 and 2.
        for (var i = 0; i < items.Length; i++)
            items[i].SetReached(i <= winStreak);
        // The streak is used as an index, so it has to lie between 0 and items.Length - 1.
        activeWinStreak = items[winStreak];
        activeWinStreak.SetActive(true);
        activeWinStreak.Transform.SetLast();        // over its neighbours while it grows
        popUpAnimationTween = Tweens.Scale(activeWinStreak.Transform, new Vector3(1 + winStreak / MaxWinStreakScaleAnimation), WinStreakScaleDelayAnimation)
            .Loops(-1, Loop.Yoyo);
    }

    /// <summary>
    /// The tween loops without end, so it has to be stopped along with its target.
    /// </summary>
    protected override void OnDestroy() => popUpAnimationTween?.Kill();
}

/// <summary>One step of it.</summary>
public sealed class CArenaWinStreakItem : Component
{
    [Authored] private Label streakText = null!;
    [Authored] private Image selectedStreakImage = null!;
    [Authored] private Color reachedColor;
    [Authored] private Color laterColor;

    public void InitStreak(float streakValue) => streakText.Text = $"×{CNumbers.Get(streakValue)}";

    public void SetActive(bool isActive) => selectedStreakImage.Object.SetActive(isActive);

    public void SetReached(bool isReached) => streakText.Color = isReached ? reachedColor : laterColor;
}
