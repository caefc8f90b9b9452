/*
 * Moves a slider and skips values that hardly differ from the last one set here, which Init first
 * reads from the slider.
 */
using Engine;

namespace VornEngine;

public sealed class CUiSlider : CUiGraphicBase
{
    [Authored] private Slider slider = null!;

    public Slider Slider => slider;
    public float Value { get; private set; }

    public void Init()
    {
        BaseInit(slider);
        Value = slider.Value;
    }

    public void SetValue(float value)
    {
        if (IsFloatEqual(value, Value))
            return;

        Value = value;
        slider.Value = value;
    }
}
