/*
 * Shows the day's gifts with a countdown under them. RefreshRewards hands the cards their gifts
 * anew on opening, on the counter's focus event and at midnight, while ShowReward updates the card
 * whose gift has just become ready. The listeners are bound in Ctor and can fire while the window
 * is closed, hence the checks of IsActive.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>Gifts for the time that the player has spent in the game today.</summary>
public sealed class CPlayTimeRewardsMenu : CMenu
{
    private CQrTranslation translation = null!;
    private CPlayer player = null!;
    private CMainMenuManager mainMenuManager = null!;
    private long shownSeconds;

    /// <summary>In the order of the time that they need.</summary>
    [Authored] private CPlayTimeReward[] rewards = [];

    [Authored] private Label nextTimeRewardText = null!;
    [Authored] private Button backgroundButtonBack = null!;
    [Authored] private Button closeButton = null!;

    public void RefreshRewards()
    {
        if (!IsActive)
            return;

        // The position of a card in the array is also the index of its gift, which the card later
        // claims by.
        for (var i = 0; i < rewards.Length; i++)
            rewards[i].Setup(player.PlayTimeRewards.GetReward(i), i);
    }

    public void CloseMenu() => mainMenuManager.CloseMenu(EMenuId.PlayTimeRewards);

    protected override void MenuOpenStart()
    {
        base.MenuOpenStart();
        // OnUpdate never arrives at a negative number, so -1 forces the text to be written at the
        // first update after opening.
        shownSeconds = -1;
        RefreshRewards();
    }

    protected override void OnUpdate()
    {
        if (!IsActive)
            return;

        // The rest of the day may be too short for the next one.
        var untilNext = player.PlayTimeRewards.GetNextRewardRemainingTimeSeconds();
        // GetSecondsToMidnight serves here as a moment on the Unix clock, so the current time is
        // subtracted to get a span.
        var untilMidnight = CTime.GetSecondsToMidnight(0) - CTime.UnixTimestamp();
        // With 1800 seconds to the next gift and 1200 to midnight this is false, and the text
        // counts the 1200 to the new day; with 600 to the gift it counts those.
        var hasNext = untilNext > 0 && untilNext < untilMidnight;
        var seconds = hasNext ? untilNext : Math.Max(0, untilMidnight);
        if (seconds == shownSeconds)
            return;

        shownSeconds = seconds;
        nextTimeRewardText.Text = hasNext
            ? translation.GetText("PlayTimeRewardsMenu.NextRewardIn", CFormatter.FormatTime(seconds))
            : translation.GetText("PlayTimeRewardsMenu.AllRefreshTimeRewards", CFormatter.FormatTime(seconds, alwaysIncludeHours: true));
    }

    /// <summary>Another gift is ready.</summary>
    private void ShowReward(CPlayTimeRewards.CPlayTimeReward reward)
    {
        for (var i = 0; i < rewards.Length && IsActive; i++)
        {
            if (player.PlayTimeRewards.GetReward(i) == reward)
                rewards[i].SetAsAvailable();
        }
    }

    private void Ctor(CQrTranslation translation, CPlayer player, CPlayTimeCounter playTimeCounter, CMainMenuManager mainMenuManager)
    {
        this.translation = translation;
        this.player = player;
        this.mainMenuManager = mainMenuManager;
        Listen(playTimeCounter.OnFocus, RefreshRewards);
        Listen(player.OnMidnightTimeRefresh, RefreshRewards);
        Listen(player.PlayTimeRewards.OnCurrentTimeRewardIndexAvailable, ShowReward);
        Listen(closeButton.Click, CloseMenu);
        Listen(backgroundButtonBack.Click, CloseMenu);
    }
}
