using Engine;

namespace Client;

public partial class CMainMenuManager
{
    [Authored] private CDailyRewards dailyRewards = null!;

    public CDailyRewards DailyRewards => dailyRewards;

    public void OpenTreasureMapMenu() => Open<CTreasureMapMenu>(EMenuId.TreasureMapMenu);

    public void OpenPlayTimeRewardsMenu() => Open<CPlayTimeRewardsMenu>(EMenuId.PlayTimeRewards, closeCurrent: true);

    public void OpenExpiredNoAdsStatusMenu() => Open<CExpiredNoAdsStatusMenu>(EMenuId.ExpiredNoAdsStatusMenu, closeCurrent: true);

    /// <summary>Today's gift waits, and nothing else wants the player's attention.</summary>
    private bool TryShowDailyRewards() => !player.Tutorial.IsActive && !IsActive() && dailyRewards.TryAutoShow();

    private void SetUpGifts()
    {
        dailyRewards.SetDependencies(hud.DailyRewardsButton);
        dailyRewards.Initialize();
        Listen(dailyRewards.OnMenuClosed, RefreshAllMarkers);
        Listen(dailyRewards.OnMenuClosed, OnIdle);
        Listen(player.OnMidnightTimeRefresh, () => Run(ShowNewDay()));
    }

    /// <summary>The answer that brings the day tells of the gifts last.</summary>
    private System.Collections.IEnumerator ShowNewDay()
    {
        yield return null;
        TryShowDailyRewards();
    }
}
