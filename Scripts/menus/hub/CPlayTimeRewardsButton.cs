using Engine;
using ServerData;

namespace Client;

/// <summary>Leads to the gifts for the time that the player has played today, and tells when the next one comes.</summary>
public sealed class CPlayTimeRewardsButton : Component
{
    private CPlayTimeRewards playTimeRewards = null!;
    private int countAvailableRewards;
    private long shownSeconds = -1;

    [Authored] private Button button = null!;
    [Authored] private Label timeText = null!;
    [Authored] private SceneObject timeChip = null!;
    [Authored] private CImportantMenuMarker importantMarker = null!;

    public void SetActive(bool isActive) => Object.SetActive(isActive);

    public void RefreshMarker()
    {
        importantMarker.Refresh();
        countAvailableRewards = playTimeRewards.GetCountAvailableRewards();
    }

    protected override void OnStart() => importantMarker.Init(() => playTimeRewards.GetCountAvailableRewards() > 0, playTimeRewards.GetCountAvailableRewards);

    protected override void OnUpdate()
    {
        var seconds = SecondsLeft();
        if (seconds == shownSeconds)
            return;

        shownSeconds = seconds;
        timeChip.SetActive(seconds > 0);
        if (seconds > 0)
            timeText.Text = CFormatter.FormatTime(seconds);
        if (playTimeRewards.GetCountAvailableRewards() > countAvailableRewards)
            RefreshMarker();
    }

    private void Ctor(CPlayer player, CMainMenuManager mainMenuManager)
    {
        playTimeRewards = player.PlayTimeRewards;
        Listen(button.Click, mainMenuManager.OpenPlayTimeRewardsMenu);
    }

    /// <summary>0 if today's rest is too short for another gift: the time begins anew at midnight.</summary>
    private long SecondsLeft()
    {
        var seconds = playTimeRewards.GetNextRewardRemainingTimeSeconds();
        return seconds < CTime.GetSecondsToMidnight(0) - CTime.UnixTimestamp() ? Math.Max(seconds, 0) : 0;
    }
}
