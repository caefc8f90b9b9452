/*
 * Links a toggle to one fixed value of a setting. The toggle goes on when the setting takes that
 * value, and switching it on calls Choose, which subclasses can override to ask first.
 */
using Engine;

namespace Client;

/// <summary>One of several values, of which the chosen one is marked.</summary>
public abstract class CRadioButtonSettingView<T> : CSettingView<T>
{
    private Toggle toggle = null!;

    [Authored] private T value = default!;

    protected T Value { get => value; set => this.value = value; }

    public override void Init(CSetting<T> setting)
    {
        // Fetched before the base Init, which already calls OnValueSet and so needs the toggle.
        toggle = Object.Get<Toggle>()!;
        base.Init(setting);
        Listen(toggle.Changed, OnToggled);
    }

    protected override void OnValueSet(T value)
    {
        if (Equals(value, this.value))
            toggle.IsOn = true;
    }

    protected virtual void Choose() => Setting.Value = value;

    private void OnToggled(bool isOn)
    {
        // Marking the value that is already set must not choose it again, or restoring the old
        // language would reopen its dialog.
        if (isOn && !Equals(Setting.Value, value))
            Choose();
    }
}

public sealed class CGraphicSettingRadioButtonView : CRadioButtonSettingView<EQuality>;

public sealed class CFpsSettingRadioButtonView : CRadioButtonSettingView<EFpsLock>;
