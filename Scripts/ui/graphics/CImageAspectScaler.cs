using Engine;
using VornEngine;

namespace Client;

/// <summary>Lets a picture cover the whole screen without bending it. Effects on it grow with it.</summary>
public sealed class CImageAspectScaler : Component
{
    public void SetScale()
    {
        var sprite = Object.Get<Image>()!.Sprite!.Size;
        var screen = ((RectTransform)this.GetRootCanvas().Transform).Rect.Size;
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

    protected override void OnStart() => SetScale();
}
