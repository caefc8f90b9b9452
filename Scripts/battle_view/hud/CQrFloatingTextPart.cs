using System.Collections;
using System.Numerics;
using Engine;
using VornEngine;

namespace Client;

public sealed class CQrFloatingTextPart : CFloatingTextPartBase
{
    /// <summary>From the text to the icon on its left.</summary>
    private const float ImageOffset = -5;

    [Authored] private EFloatingText textType;
    [Authored] private Image? image;

    public override int Id => (int)textType;

    public void SetSprite(Sprite? sprite)
    {
        if (image == null)
            return;

        // It may still have the one of its last use.
        image.Rectangle.SizeDelta = Vector2.Zero;
        if (sprite != null)
            Run(ShowSprite(image, sprite));
    }

    protected override void SetAlpha(float alpha)
    {
        base.SetAlpha(alpha);
        image?.SetAlpha(alpha);
    }

    /// <summary>How wide the text is, is known a frame later.</summary>
    private IEnumerator ShowSprite(Image image, Sprite sprite)
    {
        yield return null;
        image.Rectangle.AnchoredPosition = new Vector2(-Text.RenderedWidth / 2 + ImageOffset, 0);
        image.Rectangle.SizeDelta = new Vector2(sprite.Rect.Width, sprite.Rect.Height) / 2;
        image.Sprite = sprite;
    }
}
