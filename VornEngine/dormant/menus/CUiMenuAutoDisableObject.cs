using Engine;

namespace VornEngine;

/// <summary>An object that is active only while its menu can be seen.</summary>
public sealed class CUiMenuAutoDisableObject : Component, IMenuPartInit, IMenuPartOpenStart, IMenuPartCloseEnd
{
    public void InitMenuPart() => Object.SetActive(false);

    public void OnMenuOpenStart() => Object.SetActive(true);

    public void OnMenuCloseEnd() => Object.SetActive(false);
}
