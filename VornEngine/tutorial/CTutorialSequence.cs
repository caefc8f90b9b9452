namespace VornEngine;

/// <summary>
/// A lesson: tasks that are done one after the other. A class of lessons names itself as the first type, so that its builders
/// return it.
/// </summary>
public abstract class CTutorialSequence<TSequence, TId, TTask, TTaskId>(TId id)
    where TSequence : CTutorialSequence<TSequence, TId, TTask, TTaskId>
    where TId : struct, Enum
    where TTask : CTutorialTask<TTask, TTaskId>
    where TTaskId : struct, Enum
{
    private Func<bool>? skipCondition;
    private Func<bool>? activateCondition;
    private Action? onRevert;

    public TId Id { get; } = id;
    public List<TTask> Tasks { get; } = [];
    public bool IsDone { get; set; }
    public bool IsActive { get; private set; }

    /// <summary>If it holds when the lesson should begin, the lesson is done instead.</summary>
    public TSequence SetSkipCondition(Func<bool> condition)
    {
        skipCondition = condition;
        return (TSequence)this;
    }

    /// <summary>The lesson begins only while it holds.</summary>
    public TSequence SetActivateCondition(Func<bool> condition)
    {
        activateCondition = condition;
        return (TSequence)this;
    }

    public TSequence SetOnRevert(Action action)
    {
        onRevert = action;
        return (TSequence)this;
    }

    public TSequence AddTask(TTask task)
    {
        Tasks.Add(task);
        return (TSequence)this;
    }

    public bool TryActivate()
    {
        if (IsActive || IsDone)
            return false;

        if (skipCondition?.Invoke() == true)
        {
            IsDone = true;
            return false;
        }
        return IsActive = activateCondition?.Invoke() != false;
    }

    /// <summary>Passes over what may be passed over on the way, also if the task cannot begin after all.</summary>
    /// <param name="failedTask">The task at which the way ended.</param>
    public bool TryActivateTask(TTaskId taskId, out TTaskId failedTask)
    {
        failedTask = default;
        if (!IsActive || IsDone)
            return false;

        foreach (var task in Tasks)
        {
            failedTask = task.Id;
            var isWanted = EqualityComparer<TTaskId>.Default.Equals(task.Id, taskId);
            if (task.TrySkip() || (task.IsDone && !isWanted))
                continue;

            return isWanted && task.TryActivate();
        }
        return false;
    }

    /// <summary>The last task ends the lesson.</summary>
    public bool TrySetTaskDone(TTaskId taskId)
    {
        if (!IsActive || IsDone || Tasks.Find(task => EqualityComparer<TTaskId>.Default.Equals(task.Id, taskId)) is not { } task || !task.TrySetDone())
            return false;

        if (task == Tasks[^1])
            (IsActive, IsDone) = (false, true);
        return true;
    }

    public void Revert()
    {
        for (var i = Tasks.Count - 1; i >= 0; i--)
            Tasks[i].Revert();
        IsActive = IsDone = false;
        onRevert?.Invoke();
    }

    /// <summary>What is done stays done.</summary>
    public void Deactivate()
    {
        foreach (var task in Tasks)
            task.SetActive(false);
        IsActive = false;
    }
}
