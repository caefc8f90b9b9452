using Engine;

namespace Client;

/// <summary>Shows the fight, unless a menu covers all of it.</summary>
public sealed class CGameplayCamera : Component
{
    [Authored] private Camera camera = null!;

    public void Enable() => camera.Enabled = true;

    public void Disable() => camera.Enabled = false;
}
