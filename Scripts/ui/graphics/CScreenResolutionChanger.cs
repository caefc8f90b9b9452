using Engine;

namespace Client;

/// <summary>Keeps the width of a canvas on screens that are not very wide.</summary>
public sealed class CScreenResolutionChanger : Component
{
    private const float MinResolution = 2;

    public void SetScale()
    {
        if ((float)Screen.Width / Screen.Height < MinResolution)
            Object.Get<CanvasScaler>()!.MatchWidthOrHeight = 0;
    }

    protected override void OnCreate() => SetScale();
}
