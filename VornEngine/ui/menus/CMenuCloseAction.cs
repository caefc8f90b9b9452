/*
 * Asks the manager to close one menu: the queue drops the request unless that menu is open when
 * its turn comes, and otherwise Execute refuses it or starts the closing.
 */
using Engine;

namespace VornEngine;

public sealed class CMenuCloseAction : CMenuActionBase
{
    public static CMenuCloseAction Get(CMenuManagerBase manager, int id, Action<CMenuBase>? onComplete, Action? onFail)
    {
        var action = CMenuActionFactory<CMenuCloseAction>.Get();
        action.Fill(manager, id, onComplete, onFail);
        return action;
    }

    public override bool IsValid() => menuManager!.FindOpened(MenuId) != null;

    public override void Execute()
    {
        var menu = menuManager!.FindOpened(MenuId)!;
        if (!menu.CanBeClosed)
        {
            Refuse(LogType.Warning, "it cannot be closed now");
            return;
        }

        // Disabling comes last, because a menu without an animation ends the request within that
        // call and this action goes back to the factory.
        if (TryComplete(menu))
            menu.DisableMenu();
    }

    public override void Return() => CMenuActionFactory<CMenuCloseAction>.Return(this);
}
