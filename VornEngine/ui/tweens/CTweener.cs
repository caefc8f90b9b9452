using Engine;

namespace VornEngine;

/// <summary>Plays tweens on its object: its own one whenever it is switched on, and others when asked. It rests while its menu is closed.</summary>
public class CTweener : Component, IMenuPartOpenStart, IMenuPartCloseEnd
{
    /// <summary>This object's copy of each asset that it has played.</summary>
    private readonly Dictionary<int, CTween> tweenInstanceDictionary = [];

    private CTween? actualTween;

    [Authored] private CTween? tween;
    [Authored] private bool autoActive = true;
    [Authored] private bool pauseTweenWhenMenuCloses = true;

    public bool IsTweening => actualTween is { IsTweening: true };
    public SceneObject Target => Object;

    public SceneObject target
    {
        get => Object;
        set { }
    }

    /// <param name="onComplete">Runs once when the tween ends by itself.</param>
    public void Tween(Action? onComplete = null)
    {
        if (tween != null)
            Tween(tween, onComplete);
    }

    /// <inheritdoc cref="Tween(Action?)"/>
    public void Tween(CTween tween, Action? onComplete = null)
    {
        Stop();
        actualTween?.EndPaused();
        if (!tweenInstanceDictionary.TryGetValue(tween.InstanceId, out var copy))
        {
            copy = tween.Clone<CTween>();
            copy.Init(this);
            tweenInstanceDictionary.Add(tween.InstanceId, copy);
        }
        actualTween = copy;
        copy.Tween(onComplete);
    }

    /// <inheritdoc cref="Tween(Action?)"/>
    public void Tween(SceneObject target, CTween tween, Action? onComplete) => Tween(tween, onComplete);

    /// <summary>A paused tween stays as it is.</summary>
    public void Stop()
    {
        if (IsTweening)
            actualTween!.Stop();
    }

    public void SetPause(bool pauseStatus) => actualTween?.SetPause(pauseStatus);

    public void OnMenuOpenStart()
    {
        if (pauseTweenWhenMenuCloses)
            SetPause(false);
    }

    public void OnMenuCloseEnd()
    {
        if (pauseTweenWhenMenuCloses)
            SetPause(true);
    }

    protected override void OnCreate() => TweenIfAutomatic();

    protected override void OnEnable() => TweenIfAutomatic();

    protected override void OnDisable() => Stop();

    protected override void OnDestroy()
    {
        Stop();
        actualTween?.Destroy();
    }

    private void TweenIfAutomatic()
    {
        if (autoActive)
            Tween();
    }
}
