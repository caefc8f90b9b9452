using System.Collections;

namespace Engine;

/// <summary>Steps that go on over several frames.</summary>
public sealed class Routine
{
    internal Routine(Component owner, IEnumerator steps)
    {
        Owner = owner;
        Steps = steps;
        Nested.Push(steps);
    }

    /// <summary>It has run its last line, was stopped or has failed.</summary>
    public bool IsDone { get; internal set; }

    internal Component Owner { get; }
    internal IEnumerator Steps { get; }

    /// <summary>The steps that run in place of those that yielded them; the top one is running.</summary>
    internal Stack<IEnumerator> Nested { get; } = new(1);

    /// <summary>What it waits for; null means the next frame.</summary>
    internal object? Waiting;

    /// <summary>The frame, or the time, from which on it goes on.</summary>
    internal double Due;

    /// <summary>Routines that wait for this one.</summary>
    internal List<Routine>? Followers;

    /// <summary>Whoever waits for it may go on. That stays false when it was stopped or has failed.</summary>
    internal bool HasFinished;
}
