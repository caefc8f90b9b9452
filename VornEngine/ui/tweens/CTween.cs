using Engine;

namespace VornEngine;

/// <summary>A movement made in a content file. Each <see cref="CTweener"/> plays copies of its own, so one asset drives any number of objects.</summary>
public abstract class CTween : Asset
{
    private protected Action? onComplete;
    private CTweener owner = null!;

    public bool IsTweening { get; protected set; }

    /// <summary>What moves.</summary>
    protected SceneObject Target => owner.Object;

    public virtual void Init(CTweener tweener) => owner = tweener;

    /// <param name="onComplete">Runs when the movement ends by itself, not when it is stopped.</param>
    public virtual void Tween(Action? onComplete)
    {
        this.onComplete = onComplete;
        IsTweening = true;
    }

    public virtual void SetPause(bool pauseStatus) => IsTweening = !pauseStatus;

    public virtual void Complete()
    {
        IsTweening = false;
        onComplete?.Invoke();
    }

    public virtual void Stop() => IsTweening = false;

    public virtual void Destroy() => onComplete = null;

    /// <summary>Shows again what was there before the start.</summary>
    public virtual void Reset()
    {
    }

    /// <summary>Ends what a pause has left, before something else moves the object.</summary>
    protected internal virtual void EndPaused()
    {
    }
}
