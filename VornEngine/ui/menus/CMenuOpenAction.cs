/*
 * Asks the manager to open one menu. When its turn comes, Execute fetches the menu, which may
 * create it on first use, and then either refuses or enables it. The request stays the current one
 * until the manager ends it.
 */
using Engine;

namespace VornEngine;

public sealed class CMenuOpenAction : CMenuActionBase
{
    /// <summary>Which of the menu's animations to use; none leaves it to chance.</summary>
    public int? strategyId;

    public static CMenuOpenAction Get(CMenuManagerBase manager, int id, Action<CMenuBase>? onComplete, Action? onFail, int? strategyId)
    {
        var action = CMenuActionFactory<CMenuOpenAction>.Get();
        action.Fill(manager, id, onComplete, onFail);
        action.strategyId = strategyId;
        return action;
    }

    public override string ToString() => $"{base.ToString()}, {nameof(strategyId)}: {strategyId}";

    /// <summary>
    /// Even an unknown id must reach Execute, since the queue drops invalid requests without
    /// running them and the refusal would never be reported.
    /// </summary>
    public override bool IsValid() => true;

    public override void Execute()
    {
        if (menuManager!.GetMenu<CMenuBase>(MenuId) is not { } menu)
        {
            Refuse(LogType.Error, "there is no such menu");
            return;
        }
        if (!menu.CanBeOpened)
        {
            Refuse(LogType.Warning, "it cannot be opened now");
            return;
        }

        if (TryComplete(menu))
            menu.EnableMenu(strategyId);
    }

    public override void Return() => CMenuActionFactory<CMenuOpenAction>.Return(this);
}
