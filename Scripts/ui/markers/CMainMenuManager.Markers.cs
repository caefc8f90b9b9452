/*
 * Holds the main menu's side of the markers: the manager they enrol with, a refresh for those of
 * the HUD and the scene canvas, and conditions that tell whether a badge is due. The manager is
 * made on first use and then kept, so the tutorial is listened to only once.
 */
namespace Client;

public partial class CMainMenuManager
{
    private CMenuMarkersManager? menuMarkersManager;

    /// <summary>Every marker of the scene enrols here.</summary>
    public CMenuMarkersManager MarkersManager => menuMarkersManager ??= CreateMarkersManager();

    public void RefreshAllMarkers()
    {
        hud.RefreshMarkers();
        mainMenuSceneCanvasHolder?.RefreshMarkers();
    }

    /// <summary>The trader has new goods, for which the player need not pay.</summary>
    public bool CanShowTraderMarker() =>
        (player.TraderOffers.CanGenerateOffersByTime() || player.NoticeMarkerController.CanShowTraderMarker) && player.LevelProgress.IsTraderUnlocked && !IsActive();

    public bool CanShowPlayTimeRewardsMarker() => GetCountAvailablePlayTimeRewards() > 0;

    public int GetCountAvailablePlayTimeRewards() => player.PlayTimeRewards.GetCountAvailableRewards();

    private CMenuMarkersManager CreateMarkersManager()
    {
        var manager = new CMenuMarkersManager(player.Tutorial);
        // Enrolling can only apply the lesson's state of that moment; this passes on the later
        // changes.
        Listen(player.Tutorial.OnTutorialActiveChanged, manager.SetPauseAllMarkers);
        return manager;
    }
}
