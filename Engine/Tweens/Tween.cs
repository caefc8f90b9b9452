namespace Engine;

public enum Loop
{
    /// <summary>Every turn begins at the start.</summary>
    Restart,
    /// <summary>There and back.</summary>
    Yoyo,
}

/// <summary>
/// A value on its way. It begins at the next tween phase, where it reads the value from which it starts; set it up before
/// that. An ended tween stays ended, so a kept reference never controls a stranger.
/// </summary>
public abstract class Tween
{
    /// <summary>Sums of frame times miss round numbers by a hair; without this a tween could take a frame too long.</summary>
    private const double Tolerance = 0.0001;

    private Ease ease = Engine.Ease.OutQuad;
    private Loop loop;
    private int loops = 1;
    private double delay;
    private double position;
    private Action? onStart, onStep, onComplete, onKill;
    private bool hasBegun, isPaused, isAtEnd;

    private protected Tween(object? target, double duration)
    {
        Target = target;
        Duration = duration;
    }

    public bool IsActive { get; private set; } = true;
    public bool IsPlaying => IsActive && !isPaused;

    internal object? Target { get; private set; }
    internal bool IsUnscaled { get; private set; }

    /// <summary>Part of a sequence: it has no end of its own, so that the sequence can run backwards.</summary>
    internal bool IsNested { get; set; }

    /// <summary>Without an end it counts as one turn.</summary>
    internal double Length => delay + Duration * Math.Max(loops, 1);

    private protected double Duration { get; set; }
    private protected bool IsRelative { get; private set; }

    public Tween Ease(Ease e)
    {
        ease = e;
        return this;
    }

    public Tween Delay(float seconds)
    {
        delay = seconds;
        return this;
    }

    /// <summary>A negative number never ends.</summary>
    public Tween Loops(int count, Loop way = Loop.Restart)
    {
        loops = count;
        loop = way;
        return this;
    }

    /// <summary>Goes on while the game's time stands still.</summary>
    public Tween Unscaled()
    {
        IsUnscaled = true;
        return this;
    }

    /// <summary>The end counts from where the tween starts.</summary>
    public Tween Relative()
    {
        IsRelative = true;
        return this;
    }

    /// <summary>By this object the tween can be found and ended. It ends by itself when the object is destroyed.</summary>
    public Tween For(object target)
    {
        Target = target;
        return this;
    }

    /// <summary>Once, after the delay.</summary>
    public Tween OnStart(Action a)
    {
        onStart += a;
        return this;
    }

    /// <summary>After every step.</summary>
    public Tween OnStep(Action a)
    {
        onStep += a;
        return this;
    }

    /// <summary>Once, when it has reached its end.</summary>
    public Tween OnComplete(Action a)
    {
        onComplete += a;
        return this;
    }

    /// <summary>Once, when it is over for whatever reason, after <see cref="OnComplete"/>.</summary>
    public Tween OnKill(Action a)
    {
        onKill += a;
        return this;
    }

    public void Play() => isPaused = false;

    public void Pause() => isPaused = true;

    /// <summary>Ends the tween where it is, or first takes it to its end. One without an end stays where it is.</summary>
    public void Kill(bool complete = false)
    {
        if (!IsActive)
            return;

        if (complete && loops >= 0)
            MoveTo(Length);
        if (!IsActive)
            return;

        IsActive = false;
        Call(onKill);
    }

    /// <summary>One frame of the tween phase.</summary>
    internal void Step(double seconds)
    {
        if (Target is EngineObject { IsDestroyed: true })
            Kill();
        else if (IsPlaying)
            MoveTo(position + seconds);
    }

    /// <summary>Goes to a moment of its life, which may lie before the present one when a sequence repeats.</summary>
    internal void MoveTo(double moment)
    {
        position = moment;
        var passed = moment - delay;
        if (passed < 0 && !hasBegun)
            return;

        if (!hasBegun)
        {
            hasBegun = true;
            Begin();
            Call(onStart);
        }

        var wasAtEnd = isAtEnd;
        isAtEnd = loops >= 0 && moment >= Length - Tolerance;
        if (isAtEnd && wasAtEnd)
            return;

        Apply(isAtEnd ? AtEnd() : At(Math.Max(passed, 0)));
        Call(onStep);
        if (isAtEnd && IsActive)
            Complete();
    }

    /// <summary>Reads the value from which it starts.</summary>
    private protected abstract void Begin();

    /// <summary>Sets the value for a part of the way; some curves go below 0 or above 1.</summary>
    private protected abstract void Apply(float way);

    private protected static void Call(Action? callback)
    {
        try
        {
            callback?.Invoke();
        }
        catch (Exception fault)
        {
            Tweens.Report(fault);
        }
    }

    private void Complete()
    {
        Call(onComplete);
        if (IsNested || !IsActive)
            return;

        IsActive = false;
        Call(onKill);
    }

    private float AtEnd() => loop == Loop.Yoyo && loops % 2 == 0 ? EaseCurve.At(ease, 0) : EaseCurve.At(ease, 1);

    private float At(double passed)
    {
        if (Duration <= 0)
            return EaseCurve.At(ease, 1);

        var turns = passed / Duration;
        var turn = Math.Floor(turns);
        var t = (float)(turns - turn);
        return EaseCurve.At(ease, loop == Loop.Yoyo && turn % 2 == 1 ? 1 - t : t);
    }
}
