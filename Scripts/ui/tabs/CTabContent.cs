/*
 * Shows and hides a page through its canvas group or canvas instead of deactivating its object.
 * Init looks these components up and must run before Open or Close. Both set IsOpen first, then
 * raise the event, then call the hooks, where derived pages add their own work.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>A page of a menu. A closed one stays active and keeps its state.</summary>
[Needs(typeof(RectTransform))]
public class CTabContent : Component
{
    private CanvasGroup? canvasGroup;
    private Canvas? canvas;
    private Raycaster? graphicRaycaster;

    public CEvent OnOpen { get; } = new();
    public CEvent OnClose { get; } = new();
    public bool IsOpen { get; private set; }

    public virtual void Init()
    {
        // Also true when only a parent is inactive, which the activation below cannot change.
        if (!Object.ActiveInHierarchy)
            CDebug.LogError($"Tab {Name} musi byt enabled true!", context: Object);
        Object.SetActive(true);
        canvasGroup = Object.Get<CanvasGroup>();
        graphicRaycaster = Object.Get<Raycaster>();
        canvas = Object.Get<Canvas>();
    }

    public virtual void Open()
    {
        IsOpen = true;
        OnOpen.Invoke();
        OnOpenStart();
        OnOpenEnd();
    }

    public virtual void Close()
    {
        IsOpen = false;
        OnClose.Invoke();
        OnCloseStart();
        OnCloseEnd();
    }

    public virtual void Refresh() => OnRefresh();

    /// <summary>
    /// An override that leaves out the base call has to make the page visible itself.
    /// </summary>
    protected virtual void OnOpenStart() => Show(true);

    protected virtual void OnOpenEnd()
    {
    }

    protected virtual void OnCloseStart()
    {
    }

    /// <summary>
    /// Hides the page last, so OnCloseStart still runs while it is visible.
    /// </summary>
    protected virtual void OnCloseEnd() => Show(false);

    protected virtual void OnRefresh()
    {
    }

    /// <summary>
    /// The canvas group takes precedence; a page without one must have a canvas. The raycaster is
    /// optional and follows the same state.
    /// </summary>
    private void Show(bool state)
    {
        if (canvasGroup != null)
            canvasGroup.SetEnableCanvas(state);
        else
            canvas!.Enabled = state;
        if (graphicRaycaster != null)
            graphicRaycaster.Enabled = state;
    }
}
