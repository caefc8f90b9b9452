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
    private double applied = -1;
    private int turn;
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

    /// <summary>Part of a sequence, which moves it and ends it, so that the sequence can run backwards and repeat.</summary>
    internal bool IsNested { get; set; }

    /// <summary>Without an end it counts as one turn.</summary>
    internal double Length => delay + Duration * Math.Max(loops, 1);

    private bool IsEndless => loops < 0;

    private protected double Duration { get; set; }
    private protected bool IsRelative { get; private set; }
    private protected virtual bool HasParts => false;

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
        loops = count == 0 ? 1 : count;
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

    /// <summary>When it has reached its end: once, or in every turn of the sequence that it is a part of.</summary>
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
        // Called by its own last step, it is about to complete anyway.
        if (complete && isAtEnd && !IsNested)
            return;

        if (complete && IsActive && !IsEndless)
            MoveTo(Length);
        End();
    }

    /// <summary>One frame of the tween phase.</summary>
    internal void Step(double seconds)
    {
        if (Target is EngineObject { IsDestroyed: true })
            Kill();
        else if (IsPlaying && !IsNested)
            MoveTo(position + seconds);
    }

    /// <summary>Goes to a moment of its life, which may lie before the present one when a sequence repeats.</summary>
    internal void MoveTo(double moment)
    {
        if (!IsActive || moment == applied)
            return;

        position = moment;
        try
        {
            if (hasBegun || moment >= delay)
                MoveOn(Math.Max(moment - delay, 0));
        }
        catch (Exception fault)
        {
            Tweens.Report(fault);
            End();
        }
    }

    /// <summary>Reads the value from which it starts.</summary>
    private protected abstract void Begin();

    /// <summary>Sets the value for a part of the way; some curves go below 0 or above 1.</summary>
    private protected abstract void Apply(float way);

    private protected virtual void EndParts()
    {
    }

    private static void Call(Action? callback)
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

    private void MoveOn(double passed)
    {
        if (!hasBegun)
        {
            hasBegun = true;
            Begin();
            Call(onStart);
            if (!IsActive)
                return;
        }

        var wasAtEnd = isAtEnd;
        isAtEnd = !IsEndless && position >= Length - Tolerance;
        if (isAtEnd && wasAtEnd)
            return;

        applied = position;
        if (HasParts)
            FinishTurns(isAtEnd ? loops - 1 : Duration > 0 ? (int)(passed / Duration) : 0);
        Apply(isAtEnd ? EndOf(loops - 1) : At(passed));
        Call(onStep);
        if (!isAtEnd || !IsActive)
            return;

        Call(onComplete);
        if (!IsNested)
            End();
    }

    /// <summary>The parts of a sequence learn of the end of every turn, although frames rarely fall on it.</summary>
    private void FinishTurns(int present)
    {
        for (; turn < present; turn++)
            Apply(EndOf(turn));
        turn = present;
    }

    private void End()
    {
        if (!IsActive)
            return;

        IsActive = false;
        EndParts();
        Call(onKill);
    }

    private float EndOf(int turn) => EaseCurve.At(ease, loop == Loop.Yoyo && turn % 2 == 1 ? 0 : 1);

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
