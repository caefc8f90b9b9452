/*
 * Checks when routines go on, end, fail and are stopped. Most tests run the Steps iterator on a
 * Doer: it writes "step" before each wait and "end" after the last, with the number of frames
 * since the start. Stepping the game moves the routines on, and the written lines show in which
 * frame and in which order each went on.
 */
using System.Collections;

namespace Engine.Tests;

[Collection("Engine")]
public sealed class RoutineTests : IDisposable
{
    /// <summary>Whatever is no wait means the next frame, as null does.</summary>
    private const string NextFrame = "next frame";

    private readonly GameRun game = Headless.Start();
    /// <summary>
    /// Made after the game, as field initializers run in the order of the text, and the object
    /// needs a running game.
    /// </summary>
    private readonly Doer owner = new SceneObject("owner").Add<Doer>();
    private readonly List<string> lines = [];
    /// <summary>
    /// Frame from which Write counts. A test can set it anew to count from a later moment.
    /// </summary>
    private int start = Time.Frame;
    private bool isOpen;

    public void Dispose() => game.Dispose();

    private void Write(string what) => lines.Add($"{what} {Time.Frame - start}");

    /// <summary>
    /// Steps(null, 5) writes "step 0", "step 1", "end 2". A lone null would be taken for the array
    /// itself and fail in the loop, which is why single waits use NextFrame.
    /// </summary>
    private IEnumerator Steps(params object?[] waits)
    {
        foreach (var wait in waits)
        {
            Write("step");
            yield return wait;
        }
        Write("end");
    }

    [Fact]
    public void A_routine_runs_at_once_up_to_its_first_wait()
    {
        // A bare task is no wait either and costs one frame. If it were waited for, "end 3" would
        // not come.
        owner.Run(Steps(null, 5, Task.Delay(1_000_000)));
        Assert.Equal(["step 0"], lines);
        game.Step(4);
        Assert.Equal(["step 0", "step 1", "step 2", "end 3"], lines);
    }

    [Fact]
    public void Waits_go_on_in_the_first_frame_that_finds_them_done()
    {
        // The same wait is yielded twice and counts afresh each time, hence 6 and 12.
        var wait = Wait.Seconds(0.1f);      // six frames, in every turn
        owner.Run(Steps(wait, wait, Wait.Until(() => isOpen)));
        game.Step(20);
        Assert.Equal(["step 0", "step 6", "step 12"], lines);
        isOpen = true;
        game.Step();
        Assert.Equal("end 21", lines[^1]);
    }

    [Fact]
    public void Real_seconds_pass_while_the_game_stands_still()
    {
        Time.Scale = 0;
        // 0.05 real seconds are three frames. The second wait counts game time, which stands
        // still, so no "end" follows in 60 frames.
        owner.Run(Steps(Wait.RealSeconds(0.05f), Wait.Seconds(0.01f)));
        game.Step(60);
        Assert.Equal(["step 0", "step 3"], lines);
    }

    [Fact]
    public void The_end_of_the_frame_comes_after_its_updates()
    {
        owner.Update = () => Write("update");
        // The second wait begins at the end of frame 1 and is done at the end of frame 2. The null
        // then leads into frame 3, after its update.
        owner.Run(Steps(Wait.EndOfFrame, Wait.EndOfFrame, null));
        game.Step(2);
        Assert.Equal(["step 0", "update 1", "step 1", "update 2", "step 2"], lines);
        game.Step();
        Assert.Equal(["update 3", "end 3"], lines.Skip(5));
    }

    [Fact]
    public void Nested_steps_and_other_routines_cost_no_frame()
    {
        // The inner Run is an argument, so its routine writes the first "step 0" before the outer
        // one begins. When the nested steps end in frame 1 the outer routine goes on in that
        // frame, and likewise in frame 2.
        owner.Run(Steps(Steps(NextFrame), owner.Run(Steps(null, null))));
        game.Step(5);
        Assert.Equal(["step 0", "step 0", "step 0", "step 1", "end 1", "step 1", "end 2", "end 2"], lines);
    }

    [Fact]
    public void Routines_end_when_they_are_stopped_or_their_object_is_deactivated()
    {
        var stopped = owner.Run(Steps(NextFrame));
        // Three ways to end a routine: by its handle, by its iterator, and by deactivating the
        // object. None of the three may write "end".
        owner.Stop(stopped);
        var steps = Steps(NextFrame);
        owner.Run(steps);
        owner.Stop(steps);
        owner.Run(Steps(NextFrame));
        owner.Object.SetActive(false);
        owner.Object.SetActive(true);
        game.Step(3);
        Assert.Equal(["step 0", "step 0", "step 0"], lines);
        Assert.True(stopped.IsDone);

        owner.Enabled = false;          // that alone leaves them running
        start = Time.Frame;
        owner.Run(Steps(NextFrame));
        game.Step(2);
        Assert.Equal("end 1", lines[^1]);
    }

    [Fact]
    public void A_routine_can_stop_itself_and_a_failing_one_ends_alone()
    {
        game.Expect("broken");
        owner.Run(StopMyself());
        owner.Run(Break());
        owner.Run(Steps(NextFrame));
        game.Step(2);
        Assert.Equal(["step 0", "end 1"], lines);
    }

    private IEnumerator StopMyself()
    {
        // Called while Run is still in the first stretch of this very routine. It reaches its
        // yield, but is not taken up again.
        owner.StopAll();
        yield return null;
        Write("too far");
    }

    [Fact]
    public void Stopping_a_routine_stops_the_steps_inside_it_but_not_another_one_that_it_waits_for()
    {
        var other = owner.Run(Steps(null, null));
        var waiting = owner.Run(Steps(Steps(other)));
        // Stops it in frame 1 and again in each later frame, so stopping a finished routine must
        // do no harm. The other routine still gets to "end 2".
        owner.Update = () => owner.Stop(waiting);
        game.Step(4);
        Assert.Equal(["step 0", "step 0", "step 0", "step 1", "end 2"], lines);
        Assert.True(waiting.IsDone);

        // Who waits for a routine that was stopped waits for ever: its last line never came.
        lines.Clear();
        owner.Run(Steps(waiting));
        game.Step(4);
        Assert.Single(lines);
    }

    [Fact]
    public void Nobody_waits_for_a_routine_that_could_not_begin()
    {
        game.Expect("Doer cannot run a routine while its object is inactive");
        var sleeper = new SceneObject("sleeper").Add<Doer>();
        sleeper.Object.SetActive(false);
        // The refused routine never enters its body, or there would be a second "end 0". The one
        // that waits for it goes on in the same frame.
        owner.Run(Steps(sleeper.Run(Steps())));
        Assert.Equal(["step 0", "end 0"], lines);
    }

    [Fact]
    public void A_wait_that_fails_ends_only_its_routine()
    {
        game.Expect("lost");
        owner.Run(Steps(new LostRequest()));
        // A failed task counts as done here, so this routine reaches its end. The wait above
        // throws when it is asked, and that ends its routine.
        owner.Run(Steps(NextFrame, Wait.For(Task.FromException(new InvalidOperationException()))));
        game.Step(3);
        Assert.Equal(["step 0", "step 0", "step 1", "end 2"], lines);
    }

    private sealed class LostRequest : IWaitable
    {
        public bool KeepWaiting => throw new InvalidOperationException("lost");
    }

    private static IEnumerator Break()
    {
        yield return null;
        throw new InvalidOperationException("broken");
    }

    [Fact]
    public void A_steady_frame_allocates_nothing()
    {
        for (var i = 0; i < 100; i++)
            new SceneObject().Add<Doer>().Update = static () => { };
        owner.Run(Forever());
        Tweens.MoveLocalX(owner.Transform, 5, 1).Loops(-1, Loop.Yoyo);
        // The first second is left out of the measurement, so that what is made once, such as
        // compiled code and grown lists, does not count.
        game.Step(60);

        var before = GC.GetAllocatedBytesForCurrentThread();
        game.Step(60);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private static IEnumerator Forever()
    {
        // One wait is made before the loop and yielded again and again, so the loop creates none.
        var wait = Wait.Seconds(0.02f);
        while (true)
            yield return wait;
    }
}
