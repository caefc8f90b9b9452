/*
 * Holds the four markers over the buildings and switches them on and off together with its own
 * object. Ctor hands this holder to CMainMenuManager, whose ShowMenuElements then calls SetEnable
 * as screens cover or uncover the scene. OnStart gives each marker its conditions as delegates, so
 * they read the player's state when they are called, not when they are set up.
 */
using Engine;

namespace Client;

/// <summary>The names of the buildings, with the marks that say what waits there.</summary>
public sealed class CMainMenuSceneCanvasHolder : Component
{
    private CMainMenuManager mainMenuManager = null!;
    private CPlayer player = null!;

    [Authored] private CImportantMenuMarker questsImportantMenuMarker = null!;
    [Authored] private CNoticeMenuMarker questsNoticeMenuMarker = null!;
    [Authored] private CScrollMenuMarker summonScrollMenuMarker = null!;
    [Authored] private CImportantMenuMarker summonImportantMenuMarker = null!;

    /// <summary>
    /// Without a current quest the comparison with true turns null into false.
    /// </summary>
    private bool IsMissionClaimable => player.ProgressionQuests.CurrentProgressionQuest?.CanClaimRewards == true;

    public void SetEnable(bool isEnable) => Object.SetActive(isEnable);

    public void RefreshMarkers()
    {
        questsImportantMenuMarker.Refresh();
        questsNoticeMenuMarker.Refresh();
        summonScrollMenuMarker.Refresh();
        summonImportantMenuMarker.Refresh();
    }

    protected override void OnStart()
    {
        // The number joins quest rewards and the mission: 2 rewards and a claimable mission give
        // 3. An open screen fails the condition whatever the number is.
        questsImportantMenuMarker.Init(() => CountClaimable() > 0 && !mainMenuManager.IsActive(), CountClaimable);
        questsNoticeMenuMarker.Init(() => player.Quests.IsAvailable && player.NoticeMarkerController.CanShowNewDailyQuestsMarker);
        // Count and id come from the same lookup of the best scroll, so they belong together.
        // Owning a scroll isn't enough while the ritual is locked.
        summonScrollMenuMarker.Init(
            () => player.PlayerCurrencies.TryToGetBestSummonScroll().Value >= 1 && player.LevelProgress.IsGrandRitualUnlocked,
            () => player.PlayerCurrencies.TryToGetBestSummonScroll().Value,
            () => player.PlayerCurrencies.TryToGetBestSummonScroll().Id);
        summonImportantMenuMarker.Init(() => player.GrandRitual.CanClaimFirstReward() && player.LevelProgress.IsGrandRitualUnlocked);
    }

    private int CountClaimable() => player.Quests.GetAllCountAvailableRewards() + (IsMissionClaimable ? 1 : 0);

    private void Ctor(CMainMenuManager menuManager, CPlayer player)
    {
        (mainMenuManager, this.player) = (menuManager, player);
        menuManager.SetSceneCanvasHolder(this);
    }
}
