using Engine;

namespace VornEngine;

/// <summary>A movement from a start to an end value, once or several times.</summary>
public abstract class SimpleTween : CTween
{
    /// <summary>The running movement.</summary>
    protected Tween? tweener;

    [Authored] private float timeSeconds = 0.6f;

    public virtual float Delay => 0;
    public virtual float TimeSeconds => timeSeconds;

    /// <summary>Goes on while the game's time stands still.</summary>
    public virtual bool IgnoreTimescale => true;

    /// <summary>The end brings back what was there before the start.</summary>
    public virtual bool ResetOnEnd => true;

    public override void Complete()
    {
        if (ResetOnEnd)
            Reset();
        base.Complete();
    }

    public override void SetPause(bool pauseStatus)
    {
        base.SetPause(pauseStatus);
        if (pauseStatus)
            tweener?.Pause();
        else
            tweener?.Play();
    }

    /// <summary>Also ends what other code lets this object do.</summary>
    public override void Stop()
    {
        base.Stop();
        var running = tweener;
        tweener = null;
        if (ResetOnEnd)
            Reset();
        running?.Kill();
        Tweens.KillAll(Target.Transform);
    }

    /// <param name="repeatCount">Negative for ever; there and back counts as one.</param>
    private protected void Play(Tween tween, int repeatCount, bool pingPong)
    {
        tweener = tween
            .Delay(Delay)
            .Loops((pingPong ? 2 : 1) * repeatCount, pingPong ? Loop.Yoyo : Loop.Restart)
            .OnComplete(Complete);
        if (IgnoreTimescale)
            tweener.Unscaled();
    }
}
