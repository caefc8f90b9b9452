/*
 * Runs enumerators as routines that pause at what they yield. Start runs a routine at once up to
 * its first wait; later Step or StepEndOfFrame resumes it when that wait is over, and Finish
 * resumes those that waited for another routine. Advance does the running, and WaitFor notes in
 * Waiting and Due what must happen first. Ending only marks a routine as done; Step takes it out
 * of the shared list after its pass.
 */
using System.Collections;

namespace Engine;

/// <summary>Steps all routines, in the order in which they were started.</summary>
internal static class Routines
{
    /// <summary>Sums of frame times miss round numbers by a hair; without this a wait could take a frame too long.</summary>
    private const double Tolerance = 0.0001;

    private static readonly List<Routine> All = [];
    private static bool isEndOfFrame;

    public static Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        if (!owner.Exists() || !owner.Object.ActiveInHierarchy)
        {
            // Marked as finished too, so a routine that yields this one goes on instead of waiting
            // for ever.
            EngineLog.Write(LogType.Error, $"{owner.GetType().Name} cannot run a routine while its object is inactive", owner);
            (routine.IsDone, routine.HasFinished) = (true, true);
            return routine;
        }

        owner.RoutineCount++;
        // Listed and counted before its first run, so that its own steps can already stop it
        // through StopAll.
        All.Add(routine);
        Advance(routine);
        return routine;
    }

    public static void Stop(Component owner, Routine? routine)
    {
        if (routine != null && routine.Owner == owner)
            End(routine);
    }

    /// <summary>
    /// Finds a routine by the enumerator given to Start, not by one nested in it.
    /// </summary>
    public static void Stop(Component owner, IEnumerator steps)
    {
        if (owner.RoutineCount > 0 && All.Find(routine => !routine.IsDone && routine.Owner == owner && routine.Steps == steps) is { } found)
            End(found);
    }

    public static void StopAll(Component owner)
    {
        // End leaves the list as it is, so the indexes hold even when a running step calls this.
        for (var i = 0; i < All.Count && owner.RoutineCount > 0; i++)
            if (All[i].Owner == owner)
                End(All[i]);
    }

    /// <summary>In <see cref="Phase.Routines"/>.</summary>
    public static void Step()
    {
        // Those that start during the phase have run up to their first wait already.
        var count = All.Count;
        // IsDone is asked at each turn, since a routine resumed earlier in the pass may have
        // stopped this one.
        for (var i = 0; i < count; i++)
            if (!All[i].IsDone && IsDue(All[i]))
                Advance(All[i]);
        All.RemoveAll(static routine => routine.IsDone);
    }

    /// <summary>In <see cref="Phase.EndOfFrame"/>.</summary>
    public static void StepEndOfFrame()
    {
        isEndOfFrame = true;
        var count = All.Count;
        for (var i = 0; i < count; i++)
            if (!All[i].IsDone && All[i].Waiting == Wait.EndOfFrame && Time.Frame >= All[i].Due)
                Advance(All[i]);
        isEndOfFrame = false;
    }

    public static void Restart() => All.Clear();

    /// <summary>
    /// Waits for another routine or for the end of the frame give false here, as Finish and
    /// StepEndOfFrame resume those.
    /// </summary>
    private static bool IsDue(Routine routine) => routine.Waiting switch
    {
        null => Time.Frame >= routine.Due,
        Wait { What: Wait.Kind.Seconds } => Time.ExactNow >= routine.Due - Tolerance,
        Wait { What: Wait.Kind.RealSeconds } => Time.ExactUnscaledNow >= routine.Due - Tolerance,
        Wait { What: Wait.Kind.Until } or IWaitable => IsOver(routine),
        _ => false,
    };

    private static bool IsOver(Routine routine)
    {
        try
        {
            return routine.Waiting is IWaitable waitable ? !waitable.KeepWaiting : ((Wait)routine.Waiting!).Condition!();
        }
        catch (Exception fault)
        {
            // A condition that throws ends only its own routine; the pass goes on to the next.
            Fail(routine, fault);
            return false;
        }
    }

    /// <summary>Runs up to the next wait that takes time.</summary>
    private static void Advance(Routine routine)
    {
        try
        {
            while (!routine.IsDone)
            {
                // Looked up anew each turn: a nested enumerator that was just pushed starts in the
                // same frame, and once it is popped its parent goes on without a pause.
                var steps = routine.Nested.Peek();
                if (!steps.MoveNext())
                {
                    routine.Nested.Pop();
                    if (routine.Nested.Count > 0)
                        continue;

                    Finish(routine);
                    return;
                }

                // Steps may stop their own routine while they run; what they yield after that is
                // ignored.
                if (!routine.IsDone && WaitFor(routine, steps.Current))
                    return;
            }
        }
        catch (Exception fault)
        {
            Fail(routine, fault);
        }
    }

    /// <summary>False when the routine can go on at once.</summary>
    private static bool WaitFor(Routine routine, object? what)
    {
        switch (what)
        {
            case IEnumerator nested:
                routine.Nested.Push(nested);
                return false;
            case Routine { HasFinished: true }:
                return false;
            case Routine other:
                (other.Followers ??= []).Add(routine);
                break;
            case Wait { What: Wait.Kind.Seconds } wait:
                routine.Due = Time.ExactNow + wait.Length;
                break;
            case Wait { What: Wait.Kind.RealSeconds } wait:
                routine.Due = Time.ExactUnscaledNow + wait.Length;
                break;
            case Wait { What: Wait.Kind.EndOfFrame }:
                // A routine that waits again during the end-of-frame pass is due a frame later.
                // Yielded in Update of frame 7 it is due in 7, yielded in the pass itself in 8.
                routine.Due = isEndOfFrame ? Time.Frame + 1 : Time.Frame;
                break;
            case Wait or IWaitable:
                break;
            default:
                // Null and values of no known kind wait one frame. A routine started in Update of
                // frame 7 is due in 8, so the Routines phase of 7 passes it over.
                routine.Due = Time.Frame + 1;
                what = null;
                break;
        }
        routine.Waiting = what;
        return true;
    }

    private static void Finish(Routine routine)
    {
        // Set before the followers run: one that yields this routine again then goes straight on,
        // instead of adding itself to the list being walked. Stop and Fail skip this method, so
        // they wake no followers.
        routine.HasFinished = true;
        End(routine);
        if (routine.Followers is not { } followers)
            return;

        foreach (var follower in followers)
            if (!follower.IsDone)
                Advance(follower);
    }

    private static void Fail(Routine routine, Exception fault)
    {
        EngineLog.Write(fault, routine.Owner);
        End(routine);
    }

    private static void End(Routine routine)
    {
        // Keeps the owner's count right when a routine ends twice, such as one that stops itself
        // and then throws.
        if (routine.IsDone)
            return;

        routine.IsDone = true;
        routine.Owner.RoutineCount--;
    }
}
