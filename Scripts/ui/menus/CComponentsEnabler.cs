using Engine;

namespace Client;

/// <summary>Components that only work while their menu is shown. The menu switches them all together.</summary>
public sealed class CComponentsEnabler : Component
{
    [Authored] private Component[] components = [];

    public void EnableAllComponents() => SetAll(true);

    public void DisableAllComponents() => SetAll(false);

    private void SetAll(bool state)
    {
        foreach (var component in components)
            component.Enabled = state;
    }
}
