using Engine;
using VornEngine;

namespace Client;

/// <summary>A menu of the gallery. It is no screen of the game, so it has a number instead of a name.</summary>
public sealed class CGalleryMenu : CMenu
{
    [Authored] private int number;
    [Authored] private bool isAlwaysOpen;
    [Authored] private CTabsManager? tabs;

    public override bool CanBeClosedByEscape => !isAlwaysOpen;

    public override int GetMenuId() => number;

    public override CMenuBase Init(CMenuManagerBase manager)
    {
        tabs?.Init();
        return base.Init(manager);
    }
}
