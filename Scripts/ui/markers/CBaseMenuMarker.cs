using Engine;
using VornEngine;

namespace Client;

/// <summary>A badge on a button, visible while something waits behind it. Its owner refreshes it when that may have changed.</summary>
public abstract class CBaseMenuMarker : Component
{
    private bool isPause;
    private CMainMenuManager? mainMenuManager;

    /// <summary>That of the main menu, once this marker has enrolled there.</summary>
    private CMenuMarkersManager? markersManager;

    [Authored] private CanvasGroup? canvasGroup;
    [Authored] private CTweener? tweener;
    [Authored] private bool canPulse = true;
    [Authored] private bool useCanvas = true;
    [Authored] private Canvas? canvas;

    /// <summary>What was last shown while no lesson ran.</summary>
    public bool IsActive { get; private set; }

    public Func<bool>? IsActiveCondition { get; private set; }

    /// <summary>For markers that no container has made.</summary>
    public void SetupDependencies(CMainMenuManager? mainMenuManager) => this.mainMenuManager = mainMenuManager;

    public void Init(Func<bool>? isActiveCondition, bool activateOnInit = true)
    {
        markersManager = mainMenuManager?.MarkersManager;
        markersManager?.RegisterMarker(this);
        if (canvasGroup == null)
            CDebug.LogError("CanvasGroup is null!", ELogCategory.Osk);
        if (!useCanvas)
            Objects.Destroy(canvas);

        IsActiveCondition = isActiveCondition;
        if (activateOnInit)
            Refresh();
    }

    public virtual void Refresh()
    {
        if (isPause)
            SetActive(false);
        else if (IsActiveCondition != null)
            SetActive(IsActiveCondition());
        else
            tweener?.Stop();
    }

    public void SetActive(bool active)
    {
        if (isPause)
        {
            canvasGroup?.SetEnableCanvas(false);
            return;
        }

        IsActive = active;
        if (active && canPulse)
            tweener?.Tween();
        else
            tweener?.Stop();
        canvasGroup?.SetEnableCanvas(active);
    }

    public void SetPause(bool isPause)
    {
        this.isPause = isPause;
        if (isPause)
            SetActive(false);
        else
            Refresh();
    }

    protected override void OnDestroy()
    {
        markersManager?.UnregisterMarker(this);
        IsActiveCondition = null;
    }

    private void Ctor(CMainMenuManager? mainMenuManager = null) => SetupDependencies(mainMenuManager);
}

/// <summary>Something new has appeared since the player last looked.</summary>
public sealed class CNoticeMenuMarker : CBaseMenuMarker;
