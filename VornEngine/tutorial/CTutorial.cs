using Engine;

namespace VornEngine;

/// <summary>
/// Leads through lessons, one at a time. It decides what may begin and what is done; a game's tutorial shows it, by what it
/// does in the methods that begin with On.
/// </summary>
public abstract class CTutorial<TSequence, TSequenceId, TTask, TTaskId> : Component, IInitializable
    where TSequence : CTutorialSequence<TSequence, TSequenceId, TTask, TTaskId>
    where TSequenceId : struct, Enum
    where TTask : CTutorialTask<TTask, TTaskId>
    where TTaskId : struct, Enum
{
    private readonly Dictionary<TSequenceId, TSequence> sequenceDictionary = [];
    private readonly Dictionary<TTaskId, TTask> tasksDictionary = [];
    private TSequence? activeSequence;

    /// <summary>After everything that a finished task has brought about.</summary>
    public CEvent OnTaskCompleted { get; } = new();

    public List<TSequence> Sequences { get; } = [];

    /// <summary>What the player shall do now.</summary>
    public TTask? ActiveTask { get; private set; }

    public bool IsActive => activeSequence is { IsActive: true };

    /// <summary>The enumeration's first value while there is no lesson.</summary>
    public TSequenceId ActiveSequenceId => activeSequence?.Id ?? default;

    public virtual void Initialize()
    {
    }

    public void AddSequence(TSequence sequence)
    {
        sequenceDictionary.Add(sequence.Id, sequence);
        foreach (var task in sequence.Tasks)
            tasksDictionary.Add(task.Id, task);
        Sequences.Add(sequence);
    }

    public TSequence GetSequence(TSequenceId id) => sequenceDictionary[id];

    public bool IsSequenceDone(TSequenceId id) => sequenceDictionary[id].IsDone;

    public bool IsTaskDone(TTaskId id) => tasksDictionary[id].IsDone;

    public bool IsActiveSequence(TSequenceId id) => activeSequence != null && EqualityComparer<TSequenceId>.Default.Equals(activeSequence.Id, id);

    /// <summary>Does nothing while another lesson runs.</summary>
    public void ActivateSequence(TSequenceId id)
    {
        if (activeSequence != null || sequenceDictionary[id] is not { } sequence || !sequence.TryActivate())
            return;

        activeSequence = sequence;
        OnSequenceActivated(sequence);
    }

    public void ActivateTask(TTaskId id) => TryActivateTask(id, out _);

    /// <inheritdoc cref="CTutorialSequence{TSequence, TId, TTask, TTaskId}.TryActivateTask"/>
    public bool TryActivateTask(TTaskId id, out TTaskId failedTask)
    {
        failedTask = default;
        if (activeSequence == null || !activeSequence.TryActivateTask(id, out failedTask))
            return false;

        ActiveTask = tasksDictionary[id];
        OnTaskActivated(ActiveTask);
        return true;
    }

    /// <summary>Does nothing unless the player is at this task.</summary>
    public void SetTaskDone(TTaskId id)
    {
        if (ActiveTask is not { } task || !EqualityComparer<TTaskId>.Default.Equals(task.Id, id) || activeSequence is not { } sequence || !sequence.TrySetTaskDone(id))
            return;

        OnTaskDone(task);
        ActiveTask = null;
        task.TryAfterDone();
        if (sequence.IsDone)
        {
            OnSequenceDone(sequence);
            activeSequence = null;
        }
        OnTaskCompleted.Invoke();
    }

    public void SetSequenceDone(TSequenceId id)
    {
        var sequence = sequenceDictionary[id];
        if (sequence.IsDone)
            return;

        sequence.Deactivate();
        sequence.IsDone = true;
        OnSequenceDone(sequence);
        SetActiveSequenceNull();
        ActiveTask = null;
    }

    /// <summary>The lesson has to be learned again from its beginning.</summary>
    public void RevertSequence(TSequenceId id)
    {
        var sequence = sequenceDictionary[id];
        sequence.Revert();
        OnSequenceReverted(sequence);
        Forget(sequence);
    }

    /// <summary>The lesson can go on later.</summary>
    public void DeactivateSequence(TSequenceId id)
    {
        var sequence = sequenceDictionary[id];
        sequence.Deactivate();
        OnSequenceDeactivated(sequence);
        Forget(sequence);
    }

    public void SetActiveSequenceNull() => activeSequence = null;

    protected virtual void OnSequenceActivated(TSequence sequence)
    {
    }

    protected virtual void OnSequenceDone(TSequence sequence)
    {
    }

    protected virtual void OnSequenceReverted(TSequence sequence)
    {
    }

    protected virtual void OnSequenceDeactivated(TSequence sequence)
    {
    }

    protected virtual void OnTaskActivated(TTask task)
    {
    }

    protected virtual void OnTaskDone(TTask task)
    {
    }

    private void Forget(TSequence sequence)
    {
        if (activeSequence != sequence)
            return;

        SetActiveSequenceNull();
        ActiveTask = null;
    }
}
