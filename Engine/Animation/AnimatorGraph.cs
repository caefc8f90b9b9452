namespace Engine;

internal enum ParameterKind
{
    Float,
    Int,
    Bool,
    Trigger,
}

internal sealed record AnimatorParameter(string Name, ParameterKind Kind, float Start)
{
    public int Hash { get; } = Animator.Hash(Name);
}

/// <param name="Parameter">Index of the parameter.</param>
/// <param name="Value">What it must be.</param>
internal readonly record struct TransitionCondition(int Parameter, float Value);

/// <param name="After">Part of the clip that must have passed; less than 0 does not wait.</param>
/// <param name="Fade">Seconds in which the old pose goes over into the new one.</param>
internal sealed record AnimatorTransition(int Target, TransitionCondition[] Conditions, float After, float Fade);

/// <param name="Slot">The name of its clip.</param>
/// <param name="SpeedParameter">Index of the number by which the speed is multiplied; less than 0 is none.</param>
/// <param name="Backwards">Plays from the end to the start and raises no clip events.</param>
internal sealed record AnimatorStateEntry(
    string Name, string Slot, int SpeedParameter, bool Backwards, AnimatorTransition[] Transitions, StateBehaviour[] Behaviours)
{
    public int Hash { get; } = Animator.Hash(Name);
}

/// <summary>The states of an animator and how it gets from one to another. It starts in the first.</summary>
internal sealed record AnimatorGraph(AnimatorParameter[] Parameters, AnimatorStateEntry[] States, StateBehaviour[] Behaviours)
{
    /// <summary>Less than 0 when there is none.</summary>
    public int FindParameter(int hash)
    {
        for (var i = 0; i < Parameters.Length; i++)
            if (Parameters[i].Hash == hash)
                return i;
        return -1;
    }

    public int FindState(int hash)
    {
        for (var i = 0; i < States.Length; i++)
            if (States[i].Hash == hash)
                return i;
        return -1;
    }
}
