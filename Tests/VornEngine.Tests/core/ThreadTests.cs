/*
 * Checks that actions queued from another thread run on the main thread in their order when the
 * game steps.
 */
using Engine;

namespace VornEngine.Tests;

[Collection("Engine")]
public sealed class ThreadTests
{
    [Fact]
    public void Work_of_other_threads_runs_on_the_main_thread_in_its_order()
    {
        using var game = Headless.Start();
        game.Expect("broken work");
        var dispatcher = new SceneObject("threads").Add<CRunOnMainThread>();
        var mainThread = Environment.CurrentManagedThreadId;
        var called = new List<string>();

        var worker = new Thread(() =>
        {
            dispatcher.AddAction(() => called.Add($"{Environment.CurrentManagedThreadId == mainThread}"));
            dispatcher.AddAction(() => throw new InvalidOperationException("broken work"));
            dispatcher.AddAction(null);
            // The inner action is queued while the queue runs, so it waits for the next step.
            dispatcher.AddAction(() => dispatcher.AddAction(() => called.Add("next frame")));
            dispatcher.AddAction(() => called.Add("last"));
        });
        worker.Start();
        worker.Join();
        Assert.Empty(called);

        game.Step();
        // The exception was logged, the null passed over, and the last action still ran.
        Assert.Equal(["True", "last"], called);
        game.Step();
        Assert.Equal(["True", "last", "next frame"], called);

        dispatcher.AddAction(() => called.Add("dropped"));
        // Neither what still waits nor what comes later may run once the dispatcher is gone.
        Objects.Destroy(dispatcher);
        dispatcher.Enabled = false;
        game.Step();
        dispatcher.AddAction(() => called.Add("too late"));
        game.Step();
        Assert.Equal(3, called.Count);
    }
}
