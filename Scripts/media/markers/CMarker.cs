using System.Numerics;
using Engine;
using VornEngine;

namespace Client;

/// <summary>Hovers over a target. It looks equally large from near and far, and all markers move in step.</summary>
public sealed class CMarker : Component, IPoolable
{
    /// <summary>From here it is seen in its own size.</summary>
    private const float DistanceToScale = 12;

    private ClipPlayer? animation;
    private Transform? cameraTransform;

    public void Setup(Transform cameraTransform)
    {
        this.cameraTransform = cameraTransform;
        if (animation?.Clip is { Length: > 0 } clip)
            animation[clip.Name].NormalizedTime = Time.SceneNow / clip.Length % 1;
    }

    public void OnPoolInit() => animation = Object.GetInChildren<ClipPlayer>(inactive: true);

    public void OnReturnToPool() => cameraTransform = null;

    public void OnGetFromPool()
    {
    }

    protected override void OnUpdate()
    {
        if (cameraTransform != null)
            Transform.LocalScale = Vector3.One * (Vector3.Distance(cameraTransform.Position, Transform.Position) / DistanceToScale);
    }
}
