using Engine;

namespace Client;

/// <summary>The names of the buildings, with the marks that say what waits there.</summary>
public sealed class CMainMenuSceneCanvasHolder : Component
{
    public void SetEnable(bool isEnable) => Object.SetActive(isEnable);

    private void Ctor(CMainMenuManager menuManager) => menuManager.SetSceneCanvasHolder(this);
}
