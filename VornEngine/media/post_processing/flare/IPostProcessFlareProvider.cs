using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>Tells a flare where its sun is, and who looks.</summary>
public interface IPostProcessFlareProvider
{
    /// <summary>Zero when there is no sun.</summary>
    Vector3 GetSunPosition();

    Camera? GetRenderingCamera();
}

/// <summary>The sun is the first light of that kind in the scene.</summary>
public sealed class CPostProcessFlareProvider : IPostProcessFlareProvider
{
    private const float SunDistance = 100;

    public Vector3 GetSunPosition()
    {
        if (GetRenderingCamera() is { } camera)
            foreach (var light in Light.All)
                if (light.Kind == LightKind.Sun && light.Layers.Has(0))
                    return camera.Transform.Position - light.Transform.Forward * SunDistance;
        return Vector3.Zero;
    }

    public Camera? GetRenderingCamera() => Camera.Rendering;
}
