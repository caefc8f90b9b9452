namespace Client;

public partial class CHeroesMenu
{
    /// <summary>Whether the player may turn the hero that is shown.</summary>
    public bool CanRotate => true;

    public void SetHeroSceneCameraController(CHeroSceneCameraController? controller)
    {
    }
}
