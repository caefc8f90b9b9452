/*
 * Blocks the button on its own object when the menu starts to open or close, and frees it when
 * either movement ends; OnCreate must have found the Button before that.
 */
using Engine;

namespace VornEngine;

/// <summary>A button that only works while its menu stands still.</summary>
public sealed class CMenuAutoDisableButton : Component, IMenuPartOpenStart, IMenuPartOpenEnd, IMenuPartCloseStart, IMenuPartCloseEnd
{
    private Button button = null!;

    public void OnMenuOpenStart() => button.Interactable = false;

    public void OnMenuOpenEnd() => button.Interactable = true;

    public void OnMenuCloseStart() => button.Interactable = false;

    public void OnMenuCloseEnd() => button.Interactable = true;

    protected override void OnCreate() => button = Object.Get<Button>()!;
}
