using Engine;

namespace VornEngine;

/// <summary>Plays the frames of a strip, again and again.</summary>
public sealed class CSimpleSheetAnimation : Component
{
    [Authored] private CUiSheetImage image = null!;
    [Authored] private int fps = 30;

    protected override void OnLateUpdate() => image.Frame = (int)(Time.SceneNow * fps) % image.Columns;
}
