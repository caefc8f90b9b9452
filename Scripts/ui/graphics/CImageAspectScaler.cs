using System.Numerics;
using Engine;
using VornEngine;

namespace Client;

/// <summary>Lets a picture cover the whole screen without bending it. Effects on it grow with it.</summary>
public sealed class CImageAspectScaler : Component
{
    private Vector2 covered;
    private Vector2 usualSize;

    public void SetScale()
    {
        var sprite = Object.Get<Image>()!.Sprite!.Size;
        var screen = covered = GetScreen();
        var scale = 1f;
        if (sprite.X / sprite.Y != screen.X / screen.Y)
        {
            scale = CMath.Max(screen.X / sprite.X, screen.Y / sprite.Y);
            var rectangle = (RectTransform)Transform;
            rectangle.SetSize(Axis.Horizontal, sprite.X * scale);
            rectangle.SetSize(Axis.Vertical, sprite.Y * scale);
        }

        foreach (var effect in Object.GetAllInChildren<CParticleAspectScaler>(inactive: true))
            effect.SetScale(scale);
    }

    protected override void OnStart()
    {
        usualSize = ((RectTransform)Transform).SizeDelta;
        SetScale();
    }

    /// <summary>The player may pull the window into another shape.</summary>
    protected override void OnLateUpdate()
    {
        if (covered == GetScreen())
            return;

        ((RectTransform)Transform).SizeDelta = usualSize;
        SetScale();
    }

    private Vector2 GetScreen() => ((RectTransform)this.GetRootCanvas().Transform).Rect.Size;
}
