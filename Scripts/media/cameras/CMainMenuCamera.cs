using Engine;

namespace Client;

public sealed class CMainMenuCamera : Component
{
    [Authored] private Camera mainCamera = null!;

    public void EnableCamera(bool isEnabled) => mainCamera.Enabled = isEnabled;
}
