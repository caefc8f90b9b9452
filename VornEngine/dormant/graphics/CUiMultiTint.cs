/*
 * Scales the colours of the graphics under rootObject by a factor. Init has to run first: it
 * collects the graphics and keeps the colour that each has at that moment, so graphics added later
 * are not reached. Both tints start from those kept colours and not from the present ones.
 */
using Engine;

namespace VornEngine;

/// <summary>Dims a whole branch of graphics.</summary>
public sealed class CUiMultiTint : CUiGraphicBase
{
    private SGraphicElement[] graphics = [];
    private float currentTint, currentTintAlpha;

    [Authored] private SceneObject rootObject = null!;

    public void Init()
    {
        BaseInit(rootObject.Transform);
        graphics = [.. rootObject.GetAllInChildren<Graphic>().Select(graphic => new SGraphicElement(graphic))];
    }

    /// <summary>Colours and opacity.</summary>
    public void Tint(float value)
    {
        if (IsFloatEqual(currentTint, value))
            return;

        currentTint = currentTintAlpha = value;
        foreach (var element in graphics)
        {
            // Tints do not pile up: a red of 0.8 becomes 0.4 at 0.5, and 0.8 again at 1.
            var color = element.defaultColor;
            element.graphic.Color = new Color(color.R * value, color.G * value, color.B * value, color.A * value);
        }
    }

    /// <summary>Only the opacity; the colours are the first ones again.</summary>
    public void TintAlpha(float value)
    {
        if (IsFloatEqual(currentTintAlpha, value))
            return;

        currentTintAlpha = value;
        foreach (var element in graphics)
            element.graphic.Color = element.defaultColor.WithAlpha(element.defaultColor.A * value);
    }

    public readonly struct SGraphicElement(Graphic graphic)
    {
        public readonly Graphic graphic = graphic;
        public readonly Color defaultColor = graphic.Color;
    }
}
