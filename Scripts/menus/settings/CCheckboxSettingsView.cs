/*
 * Ties a toggle to a boolean setting in both directions: toggling writes the setting, and a
 * changed setting moves the toggle.
 */
using Engine;

namespace Client;

public sealed class CCheckboxSettingsView : CSettingView<bool>
{
    [Authored] private Toggle toggle = null!;

    public override void Init(CSetting<bool> setting)
    {
        base.Init(setting);
        Listen(toggle.Changed, SetValue);
    }

    protected override void OnValueSet(bool value) => toggle.IsOn = value;

    private void SetValue(bool isOn) => Setting.Value = isOn;
}
