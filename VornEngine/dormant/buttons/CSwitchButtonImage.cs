using Engine;

namespace VornEngine;

/// <summary>Options that are pictures.</summary>
public abstract class CSwitchButtonImage : CSwitchButtonBase
{
    [Authored] private Image currentImage = null!;
    [Authored] private Sprite[] sprites = [];

    protected override void OnCreate()
    {
        base.OnCreate();
        optionsCount = sprites.Length;
    }

    protected override void RefreshComponent() => currentImage.Sprite = sprites[currentComponentIndex];
}
