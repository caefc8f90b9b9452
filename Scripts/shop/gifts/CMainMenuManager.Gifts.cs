using Engine;

namespace Client;

public partial class CMainMenuManager
{
    [Authored] private CDailyRewards dailyRewards = null!;

    public CDailyRewards DailyRewards => dailyRewards;

    public void OpenTreasureMapMenu() => Open<CTreasureMapMenu>(EMenuId.TreasureMapMenu);

    public void OpenPlayTimeRewardsMenu() => Open<CPlayTimeRewardsMenu>(EMenuId.PlayTimeRewards, closeCurrent: true);

    public void OpenExpiredNoAdsStatusMenu() => Open<CExpiredNoAdsStatusMenu>(EMenuId.ExpiredNoAdsStatusMenu, closeCurrent: true);

    private void SetUpGifts()
    {
        dailyRewards.SetDependencies(hud.DailyRewardsButton);
        dailyRewards.Initialize();
        Listen(dailyRewards.OnMenuClosed, RefreshAllMarkers);

        // A notice over the window leads to a screen, and so does what it tells of a gift. Behind that it would take the keys.
        Listen(OnMenuOpenStartCallback, _ => dailyRewards.Leave());
    }
}
