using System.Collections;
using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>
/// A screen or popup that its manager opens and closes. A closed menu stays awake; only its canvas is switched off. While it
/// moves, none of its buttons can be pressed.
/// </summary>
[Needs(typeof(RectTransform))]
public abstract class CMenuBase : Component
{
    public readonly CEvent<CMenuBase> OnMenuOpenStart = new();
    public readonly CEvent<CMenuBase> OnMenuOpenEnd = new();
    public readonly CEvent<CMenuBase> OnMenuCloseStart = new();
    public readonly CEvent<CMenuBase> OnMenuCloseEnd = new();

    /// <summary>In the order in which they joined.</summary>
    private readonly List<IMenuPart> menuParts = [];

    private readonly List<IMenuPart> tempMenuParts = [];
    private readonly HashSet<Label> staticScaleTexts = [];
    private readonly HashSet<Button> buttons = [];

    /// <summary>Each menu moves by copies of its own, because they remember how far they have come.</summary>
    private readonly List<CMenuStrategyBase> strategiesInstances = [];

    private CMenuStrategyBase? currentStrategy;
    private IEnumerator? animation;
    private Canvas? canvas;
    private bool baseInited;

    /// <summary>Hides the menu by switching off the whole object instead of its canvas.</summary>
    [Authored] private bool useSetActive;

    /// <summary>Draws it over its neighbours whenever it opens.</summary>
    [Authored] private bool setLastSibling;

    /// <summary>Ways to open and close. One is chosen by chance; without any the menu is there at once.</summary>
    [Authored] private CMenuStrategyBase?[] strategies = [];

    [Authored] private bool streachToFullscreen;

    /// <summary>Made when it is first needed.</summary>
    [Authored] private bool lazyInitialization;

    /// <summary>What grows and shrinks in place of the whole menu.</summary>
    [Authored] private RectTransform? overrideRootTransform;

    public virtual bool LazyInitialization => lazyInitialization;
    public RectTransform RootTransform => overrideRootTransform ?? (RectTransform)Transform;
    public EMenuState MenuState { get; private set; }
    public bool IsActive => MenuState is EMenuState.Opened or EMenuState.Opening;

    /// <summary>False for a menu that has to be answered.</summary>
    public virtual bool CanBeClosedByEscape => true;

    public virtual bool CanBeClosed => IsActive;
    public virtual bool CanBeOpened => true;

    /// <summary>The menu stays where it is until this is true, once it has been told to close.</summary>
    protected virtual bool IsReadyToClose => true;

    protected CMenuManagerBase manager { get; private set; } = null!;
    protected CanvasGroup? canvasGroup { get; private set; }

    /// <summary>Off: the menu shows, and nothing on it can be clicked.</summary>
    protected Raycaster? graphicRaycaster { get; private set; }

    public abstract int GetMenuId();

    /// <summary>Called once by the manager.</summary>
    public virtual CMenuBase Init(CMenuManagerBase manager)
    {
        if (streachToFullscreen)
        {
            var rectangle = (RectTransform)Transform;
            (rectangle.AnchorMin, rectangle.AnchorMax, rectangle.Pivot) = (Vector2.Zero, Vector2.One, new Vector2(0.5f));
            rectangle.LocalScale = Vector3.One;
        }
        this.manager = manager;
        InitBase();
        return this;
    }

    public virtual void EnableMenu(int? strategyId = null)
    {
        MenuState = EMenuState.Opening;
        if (setLastSibling)
            Transform.SetLast();
        SetMenuActive(true);
        Try(MenuOpenStart);
        manager.OnMenuOpenStart(this);
        if (strategiesInstances.Count == 0)
        {
            EndOpening();
            return;
        }

        StopAnimation();
        currentStrategy = strategiesInstances[strategyId ?? SharedRandom.Range(0, strategiesInstances.Count)];
        Animate(Open(currentStrategy));
    }

    public void DisableMenu()
    {
        MenuState = EMenuState.Closing;
        Try(MenuCloseStart);
        StopAnimation();
        if (currentStrategy != null)
            Animate(Close(currentStrategy));
        else
            EndClosing();
    }

    /// <summary>Gone at once.</summary>
    public void KillMenu()
    {
        StopAnimation();
        if (IsActive)
            MenuCloseStart();
        EndClosing();
    }

    /// <summary>Asks the manager to close this menu when its turn comes.</summary>
    public void QueuCloseThisMenu() => manager.CloseMenu(GetMenuId());

    /// <summary>The player leaves the menu without an answer.</summary>
    public virtual void Escape(Action<CMenuBase>? onComplete = null) => manager.CloseMenu(GetMenuId(), onComplete);

    /// <summary>Told to all open menus after another one has closed.</summary>
    public virtual void OnOtherMenuClosed(CMenuBase closedMenu)
    {
    }

    public virtual void AddMenuPart(IMenuPart part)
    {
        if (menuParts.Contains(part))
            return;

        menuParts.Add(part);
        if (part is IMenuPartInit starter)
        {
            starter.InitMenuPart();
            if (IsActive)
            {
                (part as IMenuPartOpenStart)?.OnMenuOpenStart();
                (part as IMenuPartOpenEnd)?.OnMenuOpenEnd();
            }
        }
        AutoEnable(part, IsActive);
    }

    public virtual void RemoveMenuPart(IMenuPart part)
    {
        if (!menuParts.Remove(part))
            return;

        if (IsActive)
        {
            (part as IMenuPartCloseStart)?.OnMenuCloseStart();
            (part as IMenuPartCloseEnd)?.OnMenuCloseEnd();
        }
        AutoEnable(part, false);
    }

    public void AddMenuParts(IEnumerable<IMenuPart> parts)
    {
        foreach (var part in parts)
            AddMenuPart(part);
    }

    public void RemoveMenuParts(IEnumerable<IMenuPart> parts)
    {
        foreach (var part in parts)
            RemoveMenuPart(part);
    }

    /// <summary>From now on the menu switches them off while it moves, but for those with a <see cref="CUiSubmenuSkipAutoInteractableButtonBehaviour"/>.</summary>
    public virtual void AddButtons(IEnumerable<Button> buttons)
    {
        foreach (var button in buttons)
            if (button.Object.Get<CUiSubmenuSkipAutoInteractableButtonBehaviour>() == null)
                this.buttons.Add(button);
    }

    public void AddStaticScaleTexts(IEnumerable<Label> labels)
    {
        foreach (var label in labels)
            AddStaticScaleText(label);
    }

    /// <summary>From now on its letters are only chosen anew while the menu moves, unless it has a <see cref="CUiSubmenuSkipAutoStaticScaleTextBehaviour"/>.</summary>
    public void AddStaticScaleText(Label label)
    {
        if (label.Object.Get<CUiSubmenuSkipAutoStaticScaleTextBehaviour>() == null)
            staticScaleTexts.Add(label);
    }

    public void SetButtonsInteractable(bool state)
    {
        // A moving menu does not turn grey for the moment in which nobody can press it.
        var isMoving = MenuState is EMenuState.Opening or EMenuState.Closing;
        foreach (var button in buttons)
        {
            button.KeepsLook |= isMoving;
            button.Interactable = state && button is not CButton { CanBeUsed: false };
            button.KeepsLook = isMoving;
        }
    }

    public void SetTextIsStaticScale(bool state)
    {
        foreach (var label in staticScaleTexts)
            if (label.HasLayout && label.StaticScale != state)
                label.StaticScale = state;
    }

    public void SetMenuActive(bool state)
    {
        if (this is IMenuPartAutoEnable)
            Enabled = state;
        if (useSetActive)
            Object.SetActive(state);
        else
            SetCanvasActive(state);
    }

    public void SetCanvasActive(bool state)
    {
        if (graphicRaycaster != null)
            graphicRaycaster.Enabled = state;
        if (canvas != null)
        {
            canvas.Enabled = state;
        }
        else if (canvasGroup != null)
        {
            canvasGroup.Alpha = state ? 1 : 0;
            canvasGroup.BlocksRaycasts = state;
        }
    }

    /// <summary>What is wrong with the way in which the menu was set up; none when it is fine.</summary>
    public string? GetValidMessage() =>
        strategies.Contains(null) ? "Strategie je null" : strategies.Select(strategy => strategy!.IsValid(this)).FirstOrDefault(message => !string.IsNullOrEmpty(message));

    protected virtual void MenuOpenStart()
    {
        tempMenuParts.AddRange(menuParts);
        for (var i = tempMenuParts.Count - 1; i >= 0; i--)
        {
            (tempMenuParts[i] as IMenuPartOpenStart)?.OnMenuOpenStart();
            AutoEnable(tempMenuParts[i], true);
        }
        tempMenuParts.Clear();
        SetButtonsInteractable(false);
        SetTextIsStaticScale(false);
        OnMenuOpenStart.Invoke(this);
    }

    protected virtual void MenuOpenEnd()
    {
        for (var i = 0; i < menuParts.Count; i++)
            (menuParts[i] as IMenuPartOpenEnd)?.OnMenuOpenEnd();
        SetButtonsInteractable(true);
        SetTextIsStaticScale(true);
        manager.OnMenuOpenEnd(this);
        OnMenuOpenEnd.Invoke(this);
    }

    protected virtual void MenuCloseStart()
    {
        for (var i = 0; i < menuParts.Count; i++)
            (menuParts[i] as IMenuPartCloseStart)?.OnMenuCloseStart();
        SetButtonsInteractable(false);
        manager.OnMenuCloseStart(this);
        OnMenuCloseStart.Invoke(this);
    }

    protected virtual void MenuCloseEnd()
    {
        SetMenuActive(false);
        for (var i = 0; i < menuParts.Count; i++)
        {
            (menuParts[i] as IMenuPartCloseEnd)?.OnMenuCloseEnd();
            AutoEnable(menuParts[i], false);
        }
        SetButtonsInteractable(true);
        SetTextIsStaticScale(true);
        manager.OnMenuClosed(this);
        OnMenuCloseEnd.Invoke(this);
    }

    protected override void OnCreate()
    {
        if (baseInited)
            return;

        FindCanvas();
        SetMenuActive(false);
    }

    protected override void OnDestroy()
    {
        OnMenuOpenStart.RemoveAllListeners();
        OnMenuOpenEnd.RemoveAllListeners();
        OnMenuCloseStart.RemoveAllListeners();
        OnMenuCloseEnd.RemoveAllListeners();
        staticScaleTexts.Clear();
    }

    private static void AutoEnable(IMenuPart part, bool state)
    {
        if (part is IMenuPartAutoEnable and Component component)
            component.Enabled = state;
    }

    private void InitBase()
    {
        if (baseInited)
            return;

        foreach (var strategy in strategies)
            strategy?.Validate(this);
        FindCanvas();
        AddMenuParts(Object.GetAllInChildren<IMenuPart>(inactive: true));
        AddStaticScaleTexts(Object.GetAllInChildren<Label>(inactive: true));
        AddButtons(Object.GetAllInChildren<Button>(inactive: true));
        foreach (var strategy in strategies)
            if (strategy != null)
                strategiesInstances.Add(strategy.Clone<CMenuStrategyBase>());
        MenuState = EMenuState.Closed;
        SetMenuActive(false);
        baseInited = true;
    }

    private void FindCanvas()
    {
        canvas = Object.Get<Canvas>();
        canvasGroup = Object.Get<CanvasGroup>();
        graphicRaycaster = Object.Get<Raycaster>();
    }

    private IEnumerator Open(CMenuStrategyBase strategy)
    {
        strategy.OnStartOpening(this);
        while (!strategy.IsOpened())
        {
            strategy.OnUpdateOpening(this);
            yield return null;
        }

        strategy.OnStopOpening(this);
        animation = null;
        EndOpening();
    }

    private IEnumerator Close(CMenuStrategyBase strategy)
    {
        while (!IsReadyToClose)
            yield return null;

        strategy.OnStartClosing(this);
        while (!strategy.IsClosed())
        {
            strategy.OnUpdateClosing(this);
            yield return null;
        }

        strategy.OnStopClosing(this);
        animation = null;
        EndClosing();
    }

    private void EndOpening()
    {
        MenuState = EMenuState.Opened;
        if (!Try(MenuOpenEnd) && !manager.OpenedMenus.Contains(this))
            manager.OnMenuOpenEnd(this);
        manager.GoOn();
    }

    private void EndClosing()
    {
        MenuState = EMenuState.Closed;
        if (Try(MenuCloseEnd))
            return;

        SetMenuActive(false);
        if (manager.OpenedMenus.Contains(this))
            manager.OnMenuClosed(this);
    }

    /// <summary>A screen that fails still comes and goes, because all others wait until it has.</summary>
    private bool Try(Action step)
    {
        try
        {
            step();
            return true;
        }
        catch (Exception fault)
        {
            EngineLog.Write(fault, this);
            return false;
        }
    }

    /// <summary>The steps may end within this call and begin the next animation.</summary>
    private void Animate(IEnumerator steps)
    {
        animation = steps;
        Run(steps);
    }

    private void StopAnimation()
    {
        if (animation != null)
            Stop(animation);
        animation = null;
    }
}
