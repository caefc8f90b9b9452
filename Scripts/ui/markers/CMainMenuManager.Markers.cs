namespace Client;

public partial class CMainMenuManager
{
    private CMenuMarkersManager? menuMarkersManager;

    /// <summary>Every marker of the scene enrols here.</summary>
    public CMenuMarkersManager MarkersManager => menuMarkersManager ??= CreateMarkersManager();

    private CMenuMarkersManager CreateMarkersManager()
    {
        var manager = new CMenuMarkersManager(player.Tutorial);
        Listen(player.Tutorial.OnTutorialActiveChanged, manager.SetPauseAllMarkers);
        return manager;
    }
}
