/*
 * Keeps a slider and its label in step with a float setting, and writes the slider's movements
 * back to it.
 */
using System.Globalization;
using Engine;

namespace Client;

/// <summary>A volume from 0 to 100.</summary>
public sealed class CSliderSettingView : CSettingView<float>
{
    [Authored] private Slider slider = null!;
    [Authored] private Label percent = null!;

    public override void Init(CSetting<float> setting)
    {
        base.Init(setting);
        Listen(slider.Changed, ValueChange);
    }

    protected override void OnValueSet(float value)
    {
        slider.Value = value;
        // Only the label is scaled: a setting of 0.256 puts the slider at 0.256 and reads 26.
        percent.Text = MathF.Round(value * 100).ToString(CultureInfo.InvariantCulture);
    }

    private void ValueChange(float value) => Setting.Value = value;
}
