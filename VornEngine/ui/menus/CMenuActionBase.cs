using Engine;

namespace VornEngine;

/// <summary>A request to a menu manager that waits for its turn. Used ones are kept for later requests.</summary>
public abstract class CMenuActionBase
{
    public readonly CEvent onFail = new();
    public readonly CEvent<CMenuBase> onComplete = new();

    public CMenuManagerBase? menuManager;

    public int MenuId { get; private set; }

    public override string ToString() => $"{nameof(MenuId)}: {MenuId}";

    public virtual void Reset()
    {
        onFail.RemoveAllListeners();
        onComplete.RemoveAllListeners();
        menuManager = null;
    }

    /// <summary>False for a request that has lost its meaning while it waited.</summary>
    public abstract bool IsValid();

    /// <summary>The menu reports the end; a request that the menu refuses is over at once.</summary>
    public abstract void Execute();

    /// <summary>Back to the unused ones.</summary>
    public abstract void Return();

    protected void Fill(CMenuManagerBase manager, int id, Action<CMenuBase>? complete, Action? fail)
    {
        if (fail != null)
            onFail.AddListener(fail);
        if (complete != null)
            onComplete.AddListener(complete);
        menuManager = manager;
        MenuId = id;
    }

    /// <summary>Tells the caller.</summary>
    /// <returns>False if it has ended all menus in answer, and this request with them.</returns>
    private protected bool TryComplete(CMenuBase menu)
    {
        onComplete.Invoke(menu);
        return menuManager?.CurrentProcessingMenu == this;
    }

    private protected void Refuse(LogType severity, string reason)
    {
        var manager = menuManager!;
        EngineLog.Write(severity, $"Menu {MenuId}: {reason}", manager);
        manager.Refuse(this);
    }
}
