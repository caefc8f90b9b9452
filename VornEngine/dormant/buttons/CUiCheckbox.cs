using Engine;

namespace VornEngine;

/// <summary>A choice that is on or off, with a picture for each.</summary>
public class CUiCheckbox : Component
{
    [Authored] private Image indicatorImage = null!;
    [Authored] private Sprite? selectedIcon;
    [Authored] private Sprite? nonSelectedIcon;

    [Authored]
    public CEngineEventBool OnCheckboxToggled { get; } = new();

    public bool IsSelected { get; private set; }

    /// <summary>Always shows the picture and tells the listeners, also when nothing changes.</summary>
    public void SetState(bool pState)
    {
        IsSelected = !pState;
        Toogle();
    }

    public void button_CheckBoxToogle() => Toogle();

    public virtual void Toogle()
    {
        IsSelected = !IsSelected;
        indicatorImage.Sprite = IsSelected ? selectedIcon : nonSelectedIcon;
        OnCheckboxToggled.Invoke(IsSelected);
    }
}
