using Engine;

namespace Client;

/// <summary>Shows one of the settings, and changes it for the player.</summary>
public abstract class CSettingView<T> : Component
{
    public CSetting<T> Setting { get; private set; } = null!;

    public virtual void Init(CSetting<T> setting)
    {
        Setting = setting;
        OnValueSet(setting.Value);
        Listen(setting.OnChanged, OnValueSet);
    }

    protected abstract void OnValueSet(T value);
}
