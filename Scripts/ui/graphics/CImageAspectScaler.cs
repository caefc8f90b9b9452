using System.Numerics;
using Engine;
using VornEngine;

namespace Client;

/// <summary>Lets a picture cover the whole screen without bending it. Effects on it grow with it.</summary>
public sealed class CImageAspectScaler : Component
{
    private Vector2 covered;

    public void SetScale()
    {
        var sprite = Object.Get<Image>()!.Sprite!.Size;
        var screen = covered = GetScreen();
        var scale = 1f;
        if (sprite.X / sprite.Y != screen.X / screen.Y)
        {
            scale = CMath.Max(screen.X / sprite.X, screen.Y / sprite.Y);
            SetSize(sprite * scale);
        }

        foreach (var effect in Object.GetAllInChildren<CParticleAspectScaler>(inactive: true))
            effect.SetScale(scale);
    }

    protected override void OnStart() => SetScale();

    /// <summary>The player may pull the window into another shape.</summary>
    protected override void OnLateUpdate()
    {
        if (covered == GetScreen())
            return;

        // A picture of the screen's shape keeps its size, and that would be the one for the old window.
        SetSize(GetScreen());
        SetScale();
    }

    private void SetSize(Vector2 size)
    {
        var rectangle = (RectTransform)Transform;
        rectangle.SetSize(Axis.Horizontal, size.X);
        rectangle.SetSize(Axis.Vertical, size.Y);
    }

    private Vector2 GetScreen() => ((RectTransform)this.GetRootCanvas().Transform).Rect.Size;
}
