/*
 * Shows a pulsing icon while the network is unreachable. Ctor applies the current status and then
 * listens for changes; each one ends in SetActive, which fades the icon in or out. OnUpdate moves
 * the pulse while the flag is set, and Hide clears it once the fade-out has ended.
 */
using System.Numerics;
using Engine;
using VornEngine;

namespace Client;

/// <summary>An icon that pulses as long as there is no network.</summary>
public sealed class CNetworkStatusGraphics : Component
{
    private const float FadeSeconds = 0.15f;

    private Canvas canvas = null!;
    private CanvasGroup canvasGroup = null!;
    private CNetworkReachability networkReachability = null!;
    private Tween? activeTween;
    private bool tween;
    private float elapsedTime;

    [Authored] private RectTransform imageTransform = null!;
    [Authored] private Vector3 scaleStart = Vector3.One;
    [Authored] private Vector3 scaleEnd = Vector3.One;

    public void SetActive(bool state)
    {
        // Killing a running fade-out calls Hide, so this has to come before the canvas and the
        // pulse are switched on.
        activeTween?.Kill();
        if (state)
        {
            canvas.Enabled = true;
            tween = true;
        }
        activeTween = Tweens.Fade(canvasGroup, state ? 1 : 0, FadeSeconds);
        // A new start of the game ends all tweens.
        if (!state)
            activeTween.OnKill(Hide);
    }

    protected override void OnUpdate()
    {
        if (!tween)
            return;

        // Runs from 0 to 1 and back within two seconds: at 1.5 the way is 2 - 1.5 = 0.5, halfway
        // back.
        var way = elapsedTime % 2;
        imageTransform.LocalScale = Vector3.Lerp(scaleStart, scaleEnd, CMath.Clamp01(way < 1 ? way : 2 - way));
        // Unscaled time keeps the pulse going while the game's time stands still.
        elapsedTime += Time.UnscaledDelta;
    }

    private void Ctor(CNetworkReachability reachability)
    {
        canvas = Object.Get<Canvas>()!;
        canvasGroup = Object.Get<CanvasGroup>()!;
        networkReachability = reachability;
        SetActive(!reachability.Status);
        Listen(reachability.OnStatusChanged, ShowStatus);
    }

    private void ShowStatus(bool isReachable) => SetActive(!isReachable);

    private void Hide()
    {
        canvas.Enabled = false;
        tween = false;
        elapsedTime = 0;
    }
}
