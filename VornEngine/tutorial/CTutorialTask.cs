namespace VornEngine;

/// <summary>One step of a lesson. A class of steps names itself as the first type, so that its builders return it.</summary>
public abstract class CTutorialTask<TTask, TId>(TId id) where TTask : CTutorialTask<TTask, TId> where TId : struct, Enum
{
    private bool isActive;
    private Func<bool>? skipCondition;
    private Action? onActivate;
    private Action? onDone;
    private Action? onAfterDone;
    private Action? onRevert;

    public TId Id { get; } = id;

    /// <summary>The player did it, or it was passed over.</summary>
    public bool IsDone { get; set; }

    /// <summary>While it holds, the task may be passed over.</summary>
    public TTask SetSkipCondition(Func<bool>? condition)
    {
        skipCondition = condition;
        return (TTask)this;
    }

    public TTask SetOnActivate(Action action)
    {
        onActivate = action;
        return (TTask)this;
    }

    public TTask SetOnDone(Action action)
    {
        onDone = action;
        return (TTask)this;
    }

    /// <summary>Runs when all have heard that the player did it. It may begin the next task.</summary>
    public TTask SetOnAfterDone(Action action)
    {
        onAfterDone = action;
        return (TTask)this;
    }

    public TTask SetOnRevert(Action action)
    {
        onRevert = action;
        return (TTask)this;
    }

    public bool TrySkip()
    {
        if (IsDone || isActive || skipCondition?.Invoke() != true)
            return false;

        Finish();
        return true;
    }

    public bool TryActivate()
    {
        if (isActive || IsDone)
            return false;

        isActive = true;
        onActivate?.Invoke();
        return true;
    }

    public bool TrySetDone()
    {
        if (!isActive || IsDone)
            return false;

        Finish();
        return true;
    }

    public bool TryAfterDone()
    {
        onAfterDone?.Invoke();
        return onAfterDone != null;
    }

    public void Revert()
    {
        if (!isActive && !IsDone)
            return;

        isActive = IsDone = false;
        onRevert?.Invoke();
    }

    public void SetActive(bool state) => isActive = state;

    private void Finish()
    {
        isActive = false;
        IsDone = true;
        onDone?.Invoke();
    }
}
