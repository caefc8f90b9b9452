using Engine;
using VornEngine;

namespace Client;

/// <summary>Covers the way from one scene to the next. It tells how far that is and gives the player a hint.</summary>
public sealed class CLoadingScreen : Component, IInitializable
{
    private const float FadeDuration = 0.2f;

    [Authored] private CanvasGroup canvasGroup = null!;
    [Authored] private CLoadingBar loadingBar = null!;
    [Authored] private CHintManager hintManager = null!;

    /// <summary>Lets no click through.</summary>
    [Authored] private Raycaster graphicRaycaster = null!;

    /// <summary>From the first moment of its coming to the last one of its going.</summary>
    public bool IsShown { get; private set; }

    public void Initialize()
    {
        hintManager.Init();
        loadingBar.Init();
        SetState(false);
    }

    /// <summary>From the first moment on nobody can click on what is about to go.</summary>
    /// <param name="onComplete">When it covers everything.</param>
    public CLoadingBar Show(Action onComplete)
    {
        SetState(true);
        canvasGroup.Alpha = 0;
        loadingBar.Reset();
        hintManager.HideAllHints();
        FadeTo(1, () =>
        {
            hintManager.ShowHint();
            onComplete();
        });
        return loadingBar;
    }

    public void Hide(Action? onComplete)
    {
        canvasGroup.Alpha = 1;
        FadeTo(0, () =>
        {
            SetState(false);
            onComplete?.Invoke();
        });
    }

    /// <summary>Paused games change scenes, too.</summary>
    private void FadeTo(float alpha, Action onComplete)
    {
        Tweens.KillAll(canvasGroup);
        Tweens.Fade(canvasGroup, alpha, FadeDuration).Unscaled().OnComplete(onComplete);
    }

    private void SetState(bool isOn)
    {
        IsShown = isOn;
        canvasGroup.SetEnableCanvas(isOn);
        graphicRaycaster.Enabled = isOn;
    }
}
