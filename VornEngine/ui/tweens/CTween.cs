using Engine;

namespace VornEngine;

/// <summary>A movement made in a content file. Each <see cref="CTweener"/> plays copies of its own, so one asset drives any number of objects.</summary>
public abstract class CTween : Asset
{
    private protected Action? onComplete;
    private CTweener owner = null!;

    /// <summary>Between its start and its end, be it paused or not.</summary>
    private bool isUnderWay;

    public bool IsTweening { get; protected set; }

    /// <summary>What moves.</summary>
    protected SceneObject Target => owner.Object;

    public virtual void Init(CTweener tweener) => owner = tweener;

    /// <param name="onComplete">Runs when the movement ends by itself, not when it is stopped.</param>
    public virtual void Tween(Action? onComplete)
    {
        this.onComplete = onComplete;
        IsTweening = isUnderWay = true;
    }

    /// <summary>What has ended can neither be paused nor go on.</summary>
    public virtual void SetPause(bool pauseStatus) => IsTweening = isUnderWay && !pauseStatus;

    public virtual void Complete()
    {
        IsTweening = isUnderWay = false;
        onComplete?.Invoke();
    }

    public virtual void Stop() => IsTweening = isUnderWay = false;

    public virtual void Destroy() => onComplete = null;

    /// <summary>Shows again what was there before the start.</summary>
    public virtual void Reset()
    {
    }

    /// <summary>Ends what a pause has left, before the next start would take a moment of the movement for the usual state.</summary>
    internal void EndPaused()
    {
        if (!isUnderWay || IsTweening)
            return;

        Reset();
        Stop();
    }
}
