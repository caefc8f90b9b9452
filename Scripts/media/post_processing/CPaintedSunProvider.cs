using System.Numerics;
using Engine;
using VornEngine;

namespace Client;

/// <summary>The sun of a flare is the one that is painted into the sky, which lies as far from every camera.</summary>
public sealed class CPaintedSunProvider : IPostProcessFlareProvider
{
    private const float SkyDistance = 50;

    public Vector3 GetSunPosition() => Surroundings.Current.PaintedSun is var direction && direction != Vector3.Zero && GetRenderingCamera() is { } camera
        ? camera.Transform.Position + direction * SkyDistance
        : Vector3.Zero;

    public Camera? GetRenderingCamera() => Camera.Rendering;
}
