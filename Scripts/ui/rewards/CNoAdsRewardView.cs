/*
 * Shows how long a reward keeps adverts away, and opens an info menu on a click. All the work
 * happens in Ctor, which writes the duration and connects the button; most of the switches that
 * other cards obey have no effect here.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>A time without adverts.</summary>
public sealed class CNoAdsRewardView : CRewardView
{
    private CPersistentMenuManager persistentMenuManager = null!;

    [Authored] private Label? timeDurationText;
    [Authored] private Button button = null!;
    [Authored] private bool canShowInfoMenu = true;

    public void ShowInfoMenu() => persistentMenuManager.ShowNoAdsCurrencyInfoMenu();

    public override void SetEnableTextStaticScale(bool state)
    {
        if (timeDurationText != null)
            timeDurationText.StaticScale = state;
    }

    public override Transform GetRewardVfxStartPosition() => Transform;

    public override void SetEnableShowInfoMenu(bool state)
    {
    }

    public override void SwitchToGrayscale(bool isGrey)
    {
    }

    private void Ctor(CQrTranslation translation, CPersistentMenuManager persistentMenuManager, IReward? reward = null)
    {
        // Stored before the reward is checked, because ShowInfoMenu needs it whatever the reward
        // is.
        this.persistentMenuManager = persistentMenuManager;
        if (reward is not CNoAdsReward noAdsReward)
        {
            if (reward != null)
                LogWrongReward(nameof(CNoAdsReward), ELogCategory.Osk);
            return;
        }

        if (timeDurationText != null)
            timeDurationText.Text = GetDuration(noAdsReward, translation);
        // Reached only with a fitting reward, so a card without one does not react to clicks.
        if (canShowInfoMenu)
            Listen(button.Click, ShowInfoMenu);
    }

    /// <summary>
    /// Whole days win: 3 days give the translated day text with 3. When the day count is 0 or less,
    /// the seconds are written as a time of two parts.
    /// </summary>
    private static string GetDuration(CNoAdsReward reward, CQrTranslation translation) =>
        reward.GetDurationDays() is > 0 and var days
            ? translation.GetText("General.Days", days)
            : new SVornTimeSpan(reward.DurationInSecs, SVornTimeSpan.DefaultFormatTwoParts).GetTime();
}
