using Engine;

namespace VornEngine;

/// <summary>
/// Opens and closes the menus of a scene, one after another. Whoever asks meanwhile waits in a queue. Open menus form a
/// stack; the uppermost one, or the one that is opening, is the current one.
/// </summary>
[Needs(typeof(RectTransform))]
public class CMenuManagerBase : Component
{
    private const int UsualCount = 10;

    public readonly CEvent OnAllPopupsClosed = new();
    public readonly CEvent OnFirstPopupsOpen = new();
    public readonly CEvent OnLastMenuCloseEnd = new();
    public readonly CEvent<CMenuBase> OnMenuOpenStartCallback = new();
    public readonly CEvent<CMenuBase> OnMenuOpenEndCallback = new();
    public readonly CEvent<CMenuBase> OnMenuCloseStartCallback = new();
    public readonly CEvent<CMenuBase> OnMenuClosedCallback = new();

    private readonly Dictionary<int, CMenuBase> menusDb = [];
    private readonly Dictionary<int, CPopupBase> popupsDb = [];
    private readonly CPopupPriorityComparer popupComparer = new();
    private IMenuInstantiator? menuInstantiator;

    /// <summary>Menus that are in the scene already.</summary>
    [Authored] private CMenuBase?[] inGameMenus = [];

    /// <summary>Menus to be made from templates.</summary>
    [Authored] private CMenuReference[] menusPrefabs = [];

    [Authored] private CMenuReference?[] popupPrefabs = [];

    /// <summary>Where copies go; without it, below the manager itself.</summary>
    [Authored] private Transform? menuParent;

    /// <summary>The lowest one first.</summary>
    public List<CMenuBase> OpenedMenus { get; } = new(UsualCount);

    public List<CMenuActionBase> QueuedActions { get; } = new(UsualCount);

    /// <summary>The request that is being carried out.</summary>
    public CMenuActionBase? CurrentProcessingMenu { get; private set; }

    public List<SQueuedPopup> QueuedPopups { get; } = [];
    public SQueuedPopup? CurrentProcessingPopup { get; private set; }

    /// <summary>Call it once, before anything else.</summary>
    public virtual void Init()
    {
        menuParent ??= Transform;
        InitMenus();
        InitPopups();
    }

    /// <param name="onSuccess">Sets the menu up. It runs when the menu's turn has come, before it shows.</param>
    /// <param name="onFail">Runs instead when the menu cannot open.</param>
    /// <param name="closeCurrent">Closes the current menu first.</param>
    /// <param name="strategyId">Which of the menu's animations to use; none leaves it to chance.</param>
    public virtual void OpenMenu<T>(int id, Action<T?>? onSuccess = null, Action? onFail = null, bool closeCurrent = false, int? strategyId = null) where T : CMenuBase
    {
        if (closeCurrent && GetCurrentMenuId() is >= 0 and var current)
            QueueClose(current);

        // A menu that is there already, or will be, goes and comes again.
        if (CurrentProcessingMenu is CMenuOpenAction opening && opening.MenuId == id)
        {
            QueueClose(id);
        }
        else
        {
            if (FindOpened(id) != null)
                QueueClose(id);
            if (QueuedActions.Exists(action => action is CMenuOpenAction && action.MenuId == id))
                QueueClose(id);
        }

        QueuedActions.Add(CMenuOpenAction.Get(this, id, onSuccess == null ? null : menu => onSuccess(menu as T), onFail, strategyId));
        ProcessQueuedActions();
    }

    public virtual void OpenPopup(int id, int? strategy = null)
    {
        if (!popupsDb.TryGetValue(id, out var popup))
        {
            CEngineDebug.LogError($"Popup s id {id} nebyl nalezen v databázi", this);
            return;
        }

        QueuedPopups.Add(new SQueuedPopup(strategy, popup));
        ProcessQueuedPopups();
    }

    /// <summary>Does nothing for a menu that is not open when its turn comes.</summary>
    public virtual void CloseMenu(int id, Action<CMenuBase>? onComplete = null, Action? onFail = null)
    {
        QueuedActions.Add(CMenuCloseAction.Get(this, id, onComplete, onFail));
        ProcessQueuedActions();
    }

    public void CloseCurrentMenu() => CloseMenu(GetCurrentMenuId());

    /// <summary>One after another, the uppermost one first.</summary>
    public virtual void CloseAllMenus()
    {
        if (CurrentProcessingMenu is CMenuOpenAction opening)
            CloseMenu(opening.MenuId);

        // Menus without an animation leave the stack within the call.
        foreach (var menu in Enumerable.Reverse(OpenedMenus).ToList())
            CloseMenu(menu.GetMenuId());
    }

    /// <summary>All menus are gone at once, and no request is left.</summary>
    public void KillAllMenus()
    {
        var processed = CurrentProcessingMenu;
        CurrentProcessingMenu = null;
        foreach (var action in QueuedActions)
            action.Return();
        QueuedActions.Clear();

        // The request may be running right now, so it is not kept for later ones.
        if (processed != null)
            GetExistingMenu<CMenuBase>(processed.MenuId)?.KillMenu();
        foreach (var menu in Enumerable.Reverse(OpenedMenus).ToList())
            menu.KillMenu();
    }

    /// <summary>The player wants to go back. Refused while something moves, and by menus that have to be answered.</summary>
    public bool TryEscapeCurrentMenu(Action<CMenuBase>? onComplete = null)
    {
        if (CurrentProcessingMenu != null || CurrentProcessingPopup != null || OpenedMenus is not [.., var top] || !top.CanBeClosedByEscape)
            return false;

        top.Escape(onComplete);
        return true;
    }

    /// <summary>-1 for none. A menu that is closing stays the current one until it has gone.</summary>
    public int GetCurrentMenuId() => CurrentProcessingMenu is CMenuOpenAction opening ? opening.MenuId : OpenedMenus is [.., var top] ? top.GetMenuId() : -1;

    /// <summary>Makes a menu that waited for its first use.</summary>
    public T? GetMenu<T>(int id) where T : CMenuBase
    {
        if (menusDb.TryGetValue(id, out var known))
            return known as T;

        if (Array.Find(menusPrefabs, reference => reference.Menu.GetMenuId() == id) is not { } template || InstantiateMenu(template) is not T menu)
            return null;

        menu.Init(this);
        return menu;
    }

    /// <summary>Only a menu that has been made already.</summary>
    public T? GetExistingMenu<T>(int id) where T : CMenuBase => menusDb.GetValueOrDefault(id) as T;

    public bool MenuExists(int id) => menusDb.ContainsKey(id);

    public bool IsMenuActive(int id) => (CurrentProcessingMenu is CMenuOpenAction opening && opening.MenuId == id) || FindOpened(id) != null;

    public bool IsMenuActiveOrInQueue(int id) => IsMenuActive(id) || QueuedActions.Exists(action => action.MenuId == id);

    public bool IsActive() => OpenedMenus.Count > 0 || CurrentProcessingMenu != null;

    public bool IsPopupActive() => QueuedPopups.Count > 0 || CurrentProcessingPopup != null;

    public CPopupBase? GetPopupMenu(int id) => popupsDb.GetValueOrDefault(id);

    public bool CloseCurrentPopup()
    {
        if (CurrentProcessingPopup is not { } shown)
            return false;

        shown.Popup.DisableMenu();
        return true;
    }

    /// <summary>Popups call it when they have closed.</summary>
    public void OnPopupClose(CPopupBase popup)
    {
        CurrentProcessingPopup = null;
        ProcessQueuedPopups();
    }

    public virtual void OnMenuOpenStart(CMenuBase menu) => OnMenuOpenStartCallback.Invoke(menu);

    public virtual void OnMenuOpenEnd(CMenuBase menu)
    {
        OpenedMenus.Add(menu);
        EndProcessing();
        OnMenuOpenEndCallback.Invoke(menu);
    }

    public virtual void OnMenuCloseStart(CMenuBase menu) => OnMenuCloseStartCallback.Invoke(menu);

    public virtual void OnMenuClosed(CMenuBase menu)
    {
        OpenedMenus.Remove(menu);
        if (EndProcessing())
            ProcessQueuedActions();

        if (!IsActive())
            OnLastMenuCloseEnd.Invoke();
        for (var i = OpenedMenus.Count - 1; i >= 0; i--)
        {
            // A menu may answer by closing others, which without an animation are gone at once.
            if (i < OpenedMenus.Count)
                OpenedMenus[i].OnOtherMenuClosed(menu);
        }
        OnMenuClosedCallback.Invoke(menu);
    }

    public virtual IMenuInstantiator GetInstantiator() => new CBaseMenuInstantiator();

    public void DebugLog(string text) => EngineLog.Write(LogType.Log, text, this);

    /// <summary>The uppermost open menu of this id.</summary>
    internal CMenuBase? FindOpened(int id) => OpenedMenus.FindLast(menu => menu.GetMenuId() == id);

    /// <summary>A menu has opened with all that belongs to it. Only now may the next request close it again.</summary>
    internal void GoOn() => ProcessQueuedActions();

    /// <summary>Ends a request that cannot be carried out, so that the next one gets its turn.</summary>
    internal void Refuse(CMenuActionBase action)
    {
        try
        {
            action.onFail.Invoke();
        }
        finally
        {
            if (CurrentProcessingMenu == action)
                EndProcessing();
        }
    }

    protected override void OnDestroy()
    {
        menusDb.Clear();
        popupsDb.Clear();
        OpenedMenus.Clear();
        foreach (var action in QueuedActions)
            action.Return();
        QueuedActions.Clear();
        EndProcessing();
        QueuedPopups.Clear();

        foreach (var callback in (ReadOnlySpan<CEventBase>)[
            OnAllPopupsClosed, OnFirstPopupsOpen, OnLastMenuCloseEnd, OnMenuOpenStartCallback, OnMenuOpenEndCallback, OnMenuCloseStartCallback, OnMenuClosedCallback])
        {
            callback.RemoveAllListeners();
        }
    }

    private void InitMenus()
    {
        for (var i = 0; i < inGameMenus.Length; i++)
        {
            if (inGameMenus[i] is not { } menu)
            {
                CEngineDebug.LogError($"Polozka {i} v ingame menus menumanageru není vyplněná !", this);
                continue;
            }
            if (!TryRegister(menu))
                return;
        }

        menuInstantiator = GetInstantiator();
        foreach (var reference in menusPrefabs)
            if (!reference.Menu.LazyInitialization)
                InstantiateMenu(reference);
        foreach (var menu in menusDb.Values.ToList())
            menu.Init(this);
    }

    private void InitPopups()
    {
        for (var i = 0; i < popupPrefabs.Length; i++)
        {
            if (popupPrefabs[i] is not { } reference)
            {
                CEngineDebug.LogError($"Polozka {i} v prefabs menumanageru není vyplněná !", this);
                continue;
            }

            var id = reference.Menu.GetMenuId();
            if (popupsDb.ContainsKey(id))
            {
                ReportDuplicate(id);
                return;
            }
            if (Objects.Copy(reference.Menu, reference.OverrideParent ?? menuParent) is not CPopupBase popup)
            {
                CEngineDebug.LogError($"Menu s id {id} není popup!", this);
                continue;
            }
            popupsDb.Add(id, popup);
            popup.Init(this);
        }
    }

    private CMenuBase? InstantiateMenu(CMenuReference reference)
    {
        var id = reference.Menu.GetMenuId();
        if (menusDb.ContainsKey(id))
        {
            ReportDuplicate(id);
            return null;
        }

        var instantiator = menuInstantiator ??= GetInstantiator();
        var menu = instantiator.Instantiate(reference.Menu, reference.OverrideParent ?? menuParent ?? Transform);
        menusDb.Add(id, menu);
        return menu;
    }

    private bool TryRegister(CMenuBase menu)
    {
        if (menusDb.TryAdd(menu.GetMenuId(), menu))
            return true;

        ReportDuplicate(menu.GetMenuId());
        return false;
    }

    private void ReportDuplicate(int id) => CEngineDebug.LogError($"Menu s id {id} je již v databázi", this);

    private void QueueClose(int id) => QueuedActions.Add(CMenuCloseAction.Get(this, id, null, null));

    /// <summary>A menu without an animation ends its request within the call, so this may be called from inside itself.</summary>
    private void ProcessQueuedActions()
    {
        while (CurrentProcessingMenu == null && QueuedActions.Count > 0)
        {
            var action = QueuedActions[0];
            QueuedActions.RemoveAt(0);
            if (action.IsValid())
                Process(action);
            else
                action.Return();
        }
    }

    private void Process(CMenuActionBase action)
    {
        CurrentProcessingMenu = action;
        try
        {
            action.Execute();
        }
        catch (Exception fault)
        {
            // A screen that cannot be set up must not take all others with it.
            EngineLog.Write(fault, this);
            if (CurrentProcessingMenu == action)
                Refuse(action);
        }
    }

    private bool EndProcessing()
    {
        if (CurrentProcessingMenu is not { } action)
            return false;

        CurrentProcessingMenu = null;
        action.Return();
        return true;
    }

    private void ProcessQueuedPopups()
    {
        while (CurrentProcessingPopup == null && QueuedPopups.Count > 0)
        {
            if (QueuedPopups.Count == 1)
                OnFirstPopupsOpen.Invoke();

            var first = 0;
            for (var i = 1; i < QueuedPopups.Count; i++)
                if (popupComparer.Compare(QueuedPopups[i], QueuedPopups[first]) < 0)
                    first = i;
            var next = QueuedPopups[first];
            QueuedPopups.RemoveAt(first);
            if (!next.Popup.CanBeOpened)
                continue;

            CurrentProcessingPopup = next;
            next.Popup.EnableMenu(next.Strategy);
            return;
        }

        if (QueuedPopups.Count == 0)
            OnAllPopupsClosed.Invoke();
    }
}
