using Engine;

namespace Client;

/// <summary>The place that the main menu looks at, with its people. Scenes that show a hero lie in the same spot, so it makes room for them.</summary>
public sealed class CMainMenuWorld : Component
{
    public void SetVisible(bool isVisible) => Object.SetActive(isVisible);
}
