using Engine;
using VornEngine;

namespace Client;

/// <summary>Sees the main menu's scene. It shows about as much of the square in windows of all shapes.</summary>
public sealed class CMainMenuCamera : Component
{
    private const float MinAspectRatio = 1.25f;
    private const float MaxAspectRatio = 2.5f;
    private const float MinAspectRatioFov = 38;
    private const float MaxAspectRatioFov = 22;

    /// <summary>In which the buildings at both sides just fit. Narrower windows see more sky and ground instead of less of these.</summary>
    private const float NarrowestAspectRatio = 0.9f;

    private CMainCamera present = null!;

    [Authored] private Camera mainCamera = null!;

    public void EnableCamera(bool isEnabled)
    {
        mainCamera.Enabled = isEnabled;

        // Screens with a scene of their own had made their camera the present one.
        if (isEnabled)
            present.SetMainCamera(mainCamera);
    }

    protected override void OnUpdate() => mainCamera.FieldOfView = FieldOfView(Screen.Width, Screen.Height);

    private static float FieldOfView(float width, float height)
    {
        var aspectRatio = width / height;
        var degrees = CMath.Lerp(MinAspectRatioFov, MaxAspectRatioFov, CMath.InverseLerp(MinAspectRatio, MaxAspectRatio, aspectRatio));
        var stretch = MathF.Max(1, NarrowestAspectRatio / aspectRatio);
        return float.RadiansToDegrees(2 * MathF.Atan(MathF.Tan(float.DegreesToRadians(degrees / 2)) * stretch));
    }

    private void Ctor(CMainCamera present)
    {
        this.present = present;
        present.SetMainCamera(mainCamera);
    }
}
