namespace Engine;

/// <summary>
/// What a routine can yield besides null. Wait objects hold no state, so one can be kept in a field and used in every turn
/// of a loop.
/// </summary>
public sealed class Wait
{
    internal enum Kind
    {
        Seconds,
        RealSeconds,
        EndOfFrame,
        Until,
    }

    private Wait(Kind what) => What = what;

    /// <summary>Goes on in the last phase of this frame that can still see the picture.</summary>
    public static Wait EndOfFrame { get; } = new(Kind.EndOfFrame);

    internal Kind What { get; }
    internal double Length { get; private init; }
    internal Func<bool>? Condition { get; private init; }

    /// <summary>Scaled time.</summary>
    public static Wait Seconds(float seconds) => new(Kind.Seconds) { Length = seconds };

    public static Wait RealSeconds(float seconds) => new(Kind.RealSeconds) { Length = seconds };

    public static Wait Until(Func<bool> condition) => new(Kind.Until) { Condition = condition };

    public static Wait For(Task task) => new(Kind.Until) { Condition = () => task.IsCompleted };
}
