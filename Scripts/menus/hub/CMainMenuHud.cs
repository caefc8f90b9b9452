/*
 * Connects the buttons over the main menu with the screens they open, and keeps the markers, the
 * trader's lock and the starter packs up to date. Ctor wires the clicks, and OnStart gives the
 * shop and trader markers their conditions, on which RefreshMarkers relies. Beyond that, the
 * trader's marker is checked in each update, the lock follows the player's level, and the starter
 * packs follow accepted missions.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>What lies over the main menu's scene: the player, and buttons that lead to the screens.</summary>
public sealed class CMainMenuHud : Component
{
    /// <summary>Everything but the player.</summary>
    [Authored] private SceneObject elements = null!;

    [Authored] private SceneObject playerInfo = null!;
    [Authored] private CPlayerLevelBar levelBar = null!;
    [Authored] private Button playerInfoButton = null!;

    /// <summary>Tells how to reach the next level.</summary>
    [Authored] private Button levelHintButton = null!;

    [Authored] private Button playButton = null!;
    [Authored] private CCurrentProgressionQuestTable missionPanel = null!;
    [Authored] private Button shopButton = null!;
    [Authored] private Button traderButton = null!;
    [Authored] private CPlayTimeRewardsButton playTimeRewardsButton = null!;
    [Authored] private CDailyRewardsMenuButton dailyRewardsButton = null!;
    [Authored] private CStarterPackButton[] starterPackButtons = [];

    [Authored] private CImportantMenuMarker shopButtonMarker = null!;
    [Authored] private CNoticeMenuMarker traderButtonMarker = null!;

    /// <summary>A lock, until the trader has come.</summary>
    [Authored] private SceneObject traderImageIcon = null!;

    private CMainMenuManager menus = null!;
    private CPlayer player = null!;

    public CPlayerLevelBar LevelBar => levelBar;
    public CPlayTimeRewardsButton PlayTimeRewardsButton => playTimeRewardsButton;
    public CDailyRewardsMenuButton DailyRewardsButton => dailyRewardsButton;
    public Transform PlayButton => playButton.Transform;
    public Transform MissionPanel => missionPanel.Transform;
    /// <summary>
    /// Counts the parents too, so it is false while an object above is off, even after
    /// ShowPlayerInfo(true).
    /// </summary>
    public bool IsPlayerInfoShown => playerInfo.ActiveInHierarchy;

    public void ShowElements(bool show) => elements.SetActive(show);

    public void ShowPlayerInfo(bool show) => playerInfo.SetActive(show);

    public void RefreshMarkers()
    {
        playTimeRewardsButton.RefreshMarker();
        traderButtonMarker.Refresh();
        shopButtonMarker.Refresh();
        RefreshStarterPacks();
    }

    /// <summary>None for a pack without a button.</summary>
    public RectTransform? FindStarterPack(EPlayerPackId id) => Array.FindLast(starterPackButtons, button => button.PackIdToShow == id)?.RectTransform;

    protected override void OnStart()
    {
        // Both markers get a condition to ask, not a fixed value, so a refresh sees the state of
        // that moment.
        traderButtonMarker.Init(menus.CanShowTraderMarker);
        shopButtonMarker.Init(() => !menus.IsActive() && player.TreasureMap.CanClaimFirstReward() && player.LevelProgress.IsTreasureMapUnlocked);
        // The event below tells only of later levels, so the lock is set once for the present one.
        ShowTraderLock(player.LevelProgress.Level);
        Listen(menus.PlayerProgress.OnLevelUp, OnLevelUp);
    }

    /// <summary>New goods come with time.</summary>
    protected override void OnUpdate()
    {
        // Compares first, so that the marker is refreshed only when its condition no longer agrees
        // with what it shows.
        if (menus.CanShowTraderMarker() != traderButtonMarker.IsActive)
            traderButtonMarker.Refresh();
    }

    private void RefreshStarterPacks()
    {
        var packs = player.ShopPacksManager.GetActiveStarterPacks();
        // Packs and buttons are paired by index, so there must be at least as many entries as
        // buttons.
        for (var i = 0; i < starterPackButtons.Length; i++)
            starterPackButtons[i].Refresh(packs[i]);
    }

    private void OnLevelUp(int level)
    {
        // Only reaching this very level raises the marker; higher levels leave it alone.
        if (level == CPlayerLevelConfig.TraderUnlockedPlayerLevel)
            player.NoticeMarkerController.ShowMarker(EMenuMarkerId.FreeTraderOffersRefresh);
        ShowTraderLock(level);
    }

    /// <summary>
    /// At the unlocking level itself the lock is already gone. If that level were 5, the lock would
    /// show at 4 and be off at 5.
    /// </summary>
    private void ShowTraderLock(int level) => traderImageIcon.SetActive(level < CPlayerLevelConfig.TraderUnlockedPlayerLevel);

    private void Ctor(CMainMenuManager menus, CPlayer player, CMissionClaimer missionClaimer)
    {
        (this.menus, this.player) = (menus, player);
        // Nothing in OnUpdate looks at the starter packs, so they change only with this event or a
        // call of RefreshMarkers.
        Listen(missionClaimer.OnAccepted, RefreshStarterPacks);
        Listen(playerInfoButton.Click, menus.TryOpenOptionsMenu);
        Listen(levelHintButton.Click, () => menus.OpenNotEnoughPlayerLevelMenu(-1));
        Listen(playButton.Click, menus.OpenGameModesMenu);
        Listen(shopButton.Click, () => menus.OpenShopMenu(null, 0, ECurrencyId.None));
        Listen(traderButton.Click, menus.TryOpenTraderMenu);
    }
}
