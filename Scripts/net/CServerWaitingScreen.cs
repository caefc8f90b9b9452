using System.Numerics;
using Engine;
using VornEngine;

namespace Client;

/// <summary>Covers the screen as long as somebody waits for the server, and lets no click through.</summary>
public sealed class CServerWaitingScreen : Component, IInitializable
{
    private const float FadeDuration = 0.2f;

    private static readonly Vector3 FullTurn = new(0, 0, 360);

    [Authored] private CanvasGroup canvasGroup = null!;
    [Authored] private Transform spinAnimationRoot = null!;

    /// <summary>Seconds for a full turn.</summary>
    [Authored] private float spinDuration = 1;

    private readonly List<CServerWaitingScreenToken> usages = [];
    private Tween? spinTween, fadeTween;

    /// <summary>It is there or about to be.</summary>
    public bool IsActive { get; private set; }

    private void Ctor(IScenes scenes) => Listen(scenes.OnGameRestartCalled, Reset);

    public void Initialize() => canvasGroup.SetEnableCanvas(false);

    /// <summary>A token that is shown twice must be hidden twice.</summary>
    public void Show(CServerWaitingScreenToken token)
    {
        usages.Add(token);
        if (IsActive)
            return;

        IsActive = true;
        Fade(true);
    }

    /// <summary>Does nothing for a token that is not shown.</summary>
    public void Hide(CServerWaitingScreenToken token)
    {
        if (!usages.Remove(token) || !IsActive || usages.Count > 0)
            return;

        IsActive = false;
        Fade(false);
    }

    private void Reset()
    {
        usages.Clear();
        IsActive = false;
        Fade(false);
    }

    private void Fade(bool state)
    {
        fadeTween?.Kill();
        if (state)
        {
            Spin();
            canvasGroup.Interactable = canvasGroup.BlocksRaycasts = true;
            fadeTween = Tweens.Fade(canvasGroup, 1, FadeDuration).OnComplete(() => fadeTween = null);
        }
        else
        {
            fadeTween = Tweens.Fade(canvasGroup, 0, FadeDuration).OnKill(DoHide);
        }
    }

    private void DoHide()
    {
        fadeTween = null;
        canvasGroup.SetEnableCanvas(false);
        spinTween?.Kill();
        spinTween = null;
    }

    private void Spin() =>
        spinTween ??= Tweens.Rotate(spinAnimationRoot, FullTurn, spinDuration, Turn.Beyond360).Relative().Ease(Ease.Linear).Loops(-1);
}
