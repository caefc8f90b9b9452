using System.Diagnostics.CodeAnalysis;
using Engine;

namespace Client;

/// <summary>Knows the camera through which the player sees the present scene.</summary>
public sealed class CMainCamera
{
    private Camera? mainCamera;

    public void SetMainCamera(Camera camera) => mainCamera = camera;

    /// <summary>False between two scenes.</summary>
    public bool TryGetCamera([NotNullWhen(true)] out Camera? camera)
    {
        camera = mainCamera.Exists() ? mainCamera : null;
        return camera != null;
    }
}

/// <summary>Makes the camera of its scene the main one.</summary>
public sealed class CMainCameraBinder : Component
{
    [Authored] private Camera mainCamera = null!;

    private void Ctor(CMainCamera camera) => camera.SetMainCamera(mainCamera);
}
