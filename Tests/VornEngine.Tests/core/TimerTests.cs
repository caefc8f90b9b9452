/*
 * Drives a CTimer inside a headless game and checks when, in what order and how often its actions
 * run. The tests schedule actions that write into the shared list called, move the game on with
 * Run (seconds) or Step (frames), and compare the list with what should have run by then. xUnit
 * builds a new instance for each test, so game, timer and list start fresh and Dispose ends the
 * game. The game field has to stay above the timer field: initialisers run from top to bottom, and
 * the timer's scene object is made in the started game.
 */
using System.Collections;
using Engine;

namespace VornEngine.Tests;

[Collection("Engine")]
public sealed class TimerTests : IDisposable
{
    private readonly GameRun game = Headless.Start();
    private readonly CTimer timer = new SceneObject("timer").Add<CTimer>();
    private readonly List<string> called = [];

    public void Dispose() => game.Dispose();

    [Fact]
    public void Actions_run_when_their_time_has_come_and_the_timer_sleeps_in_between()
    {
        Assert.False(timer.IsRunning);
        var late = timer.AddTimer(Call("late"), 2.5f);
        timer.AddTimer(Call("at once"), 0);
        // Even an action with delay 0 does not run inside AddTimer; it waits for the game to move
        // on.
        Assert.Equal(2.5f, timer.GetRemainingTime(late), 0.001f);
        Assert.Empty(called);

        game.Run(1);
        Assert.Equal(["at once"], called);
        // 2.5 - 1 = 1.5 seconds are left. The tolerance is wider here because the game moves in
        // whole frames.
        Assert.Equal(1.5f, timer.GetRemainingTime(late), 0.02f);

        // 1 + 1.6 = 2.6 seconds is just past 2.5. The id of a finished timer then gives 0 instead
        // of an error.
        game.Run(1.6f);
        Assert.Equal(["at once", "late"], called);
        Assert.Equal(0, timer.GetRemainingTime(late));
        Assert.False(timer.IsRunning);
    }

    [Fact]
    public void A_stopped_clock_holds_up_only_the_timers_that_follow_it()
    {
        Time.Scale = 0;
        timer.AddTimer(Call("game"), 0.5f);
        timer.AddTimer(Call("real"), 0.5f, useTimescale: false);

        game.Run(1);
        Assert.Equal(["real"], called);

        Time.Scale = 0.5f;
        // The second at scale 0 counted for nothing. 0.9 s at half speed is 0.45 s of game time,
        // still short of 0.5; the next 0.2 s brings it to 0.55.
        game.Run(0.9f);
        Assert.Equal(["real"], called);
        game.Run(0.2f);
        Assert.Equal(["real", "game"], called);
    }

    [Fact]
    public void Free_places_are_taken_from_the_last_one()
    {
        foreach (var name in (string[])["A", "B", "C"])
            timer.AddTimer(Call(name), 0);
        game.Step(2);
        foreach (var name in (string[])["D", "E", "F"])
            timer.AddTimer(Call(name), 0);
        game.Step(2);

        // A, B and C leave three free places. D takes the last one, E the middle and F the first,
        // and since actions run in order of place, F comes before E and D.
        Assert.Equal(["A", "B", "C", "F", "E", "D"], called);
    }

    [Fact]
    public void Actions_may_add_and_stop_timers()
    {
        var stopped = Guid.Empty;
        // The lambda reads stopped when it runs, not when it is added, so it sees the id assigned
        // on the next line.
        timer.AddTimer(() => timer.StopTimer(stopped), 0);
        stopped = timer.AddTimer(Call("stopped"), 0);
        timer.AddTimer(() => timer.AddTimer(Call("added"), 0), 0);

        game.Step();
        Assert.Empty(called);
        game.Step();
        Assert.Equal(["added"], called);

        // Clear is called from inside a running action and must also drop the timer behind it that
        // is already due.
        timer.AddTimer(timer.Clear, 0);
        timer.AddTimer(Call("cleared"), 0);
        game.Step(3);
        Assert.Equal(["added"], called);
        Assert.False(timer.IsRunning);
    }

    [Fact]
    public void A_failing_action_stops_no_other_timer()
    {
        game.Expect("broken action");
        timer.AddTimer(() => throw new InvalidOperationException("broken action"), 0);
        timer.AddTimer(Call("next"), 0);

        game.Step(5);

        // The exception stays with its own action: the one behind it still runs, and the timer
        // goes idle afterwards.
        Assert.Equal(["next"], called);
        Assert.False(timer.IsRunning);
    }

    [Fact]
    public void Waiting_timers_allocate_nothing()
    {
        for (var i = 0; i < 100; i++)
            timer.AddTimer(null, 1000);
        // Lets the timer do its start-up work before measuring. With a delay of 1000 seconds none
        // of the timers comes due in the test.
        game.Step(2);

        var before = GC.GetAllocatedBytesForCurrentThread();
        game.Step(60);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    // In frames after the call; 0 means inside it.
    [Theory]
    [InlineData(0, 1, 0, "0")]
    [InlineData(0.05f, 1, 0, "3")]
    [InlineData(0.05f, 3, 0, "3 3 4")]          // the first pause begins in the frame of the first call
    [InlineData(0, 3, 0.033f, "0 2 5")]
    [InlineData(0, 0, 0, "0")]                  // once at least
    public void Timers_of_components_count_frames(float delay, int count, float pause, string frames)
    {
        // Read before the call, because with delay 0 the first action runs inside Timer and must
        // give 0.
        var start = Time.Frame;
        timer.Timer(() => called.Add($"{Time.Frame - start}"), delay, count, pause);
        game.Step(20);

        Assert.Equal(frames, string.Join(' ', called));
    }

    [Fact]
    public void An_endless_timer_runs_until_it_is_stopped()
    {
        var routine = timer.Timer(Call("again"), 0, 0.1f);
        game.Run(1);
        var calls = called.Count;
        // One call at once and then one about every 0.1 s makes at most 11. Pauses stretch to
        // whole frames, so fewer are allowed.
        Assert.InRange(calls, 8, 11);

        timer.StopTimer(routine);
        game.Run(1);
        Assert.Equal(calls, called.Count);
    }

    [Fact]
    public void An_extended_routine_tells_how_it_ended()
    {
        game.Expect("Coroutine threw exception");
        timer.StartExtendedRoutine(Steps(fails: false), fault => called.Add($"done {fault?.Message}"));
        timer.StartExtendedRoutine(Steps(fails: true), fault => called.Add($"done {fault?.Message}"));
        // A routine runs up to its first yield inside StartExtendedRoutine, so both entries are
        // there before any step.
        Assert.Equal(["first", "first"], called);

        game.Step(3);

        // A routine that ends normally reports a null fault, which leaves "done " with nothing
        // after the blank.
        Assert.Equal(["first", "first", "done ", "done broken step"], called);
    }

    /// <summary>
    /// Steps yields this inner routine, so the tests also cover a routine that waits for another
    /// one.
    /// </summary>
    private static IEnumerator WaitFrame()
    {
        yield return null;
    }

    private IEnumerator Steps(bool fails)
    {
        called.Add("first");
        yield return WaitFrame();
        if (fails)
            throw new InvalidOperationException("broken step");
    }

    private Action Call(string name) => () => called.Add(name);
}
