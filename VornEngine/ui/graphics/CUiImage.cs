using Engine;

namespace VornEngine;

public sealed class CUiImage : CUiGraphicBase
{
    private Color currentColor;
    private Sprite? currentSprite;

    [Authored] private Image image = null!;

    public Image Image => image;
    public float Alpha => currentColor.A;
    public Color Color => currentColor;
    public Color DefaultColor { get; set; }
    public float FillAmount { get; private set; }

    /// <param name="imageComponent">None keeps the one of the content file.</param>
    public void Init(Image? imageComponent = null)
    {
        image = imageComponent ?? image;
        BaseInit(image);
        currentColor = DefaultColor = image.Color;
        FillAmount = image.FillAmount;
        currentSprite = image.Sprite;
    }

    public void SetAlpha(float value)
    {
        if (CMath.Approx0(value))
            value = 0;
        if (!IsFloatEqual(value, currentColor.A))
            SetColor(currentColor.WithAlpha(value));
    }

    public void SetColor(Color color)
    {
        currentColor = color;
        image.Color = color;
    }

    public void SetColor(Color color, bool pSetAlpha)
    {
        if (!IsRGBEqual(color, currentColor) || (pSetAlpha && !IsFloatEqual(color.A, currentColor.A)))
            SetColor(pSetAlpha ? color : color.WithAlpha(currentColor.A));
    }

    public void SetActive(bool state) => image.Enabled = state;

    public void SetFill(float value)
    {
        if (CMath.Approx0(value))
            value = 0;
        if (IsFloatEqual(value, FillAmount))
            return;

        FillAmount = value;
        image.FillAmount = value;
    }

    public void SetSprite(Sprite? sprite)
    {
        if (sprite == currentSprite)
            return;

        currentSprite = sprite;
        image.Sprite = sprite;
    }
}
