/*
 * Checks the order of turns within a frame, how time passes after a hitch, and on which thread and
 * in which game awaited code goes on. Each test gets a game with the Clock scene, whose context
 * binds a Clock service. Components, the service, routines and callbacks write a word into one
 * static list as their turn comes, and the tests step the game and compare or count these words.
 */
using System.Numerics;

namespace Engine.Tests;

[Collection("Engine")]
public sealed class FrameTests : IDisposable
{
    /// <summary>
    /// Static, so that the nested components and the service can write to it without knowing the
    /// test.
    /// </summary>
    private static readonly List<string> Lines = [];

    private readonly GameRun game = Headless.Start("Clock", content: new TextSource(
        ("Scenes/Clock", """<scene><SceneContext><with.ClockInstaller/></SceneContext></scene>"""),
        ("Scenes/Other", """<scene><Lookout/></scene>""")));

    /// <summary>
    /// Runs a second time for the test that disposes of the game itself, so GameRun has to bear
    /// that.
    /// </summary>
    public void Dispose() => game.Dispose();

    [Fact]
    public void Everything_has_its_turn_in_the_frame()
    {
        var lookout = new SceneObject().Add<Lookout>();
        lookout.Object.Add<Camera>();
        var leaving = new SceneObject().Add<Farewell>();
        Canvas.BeforeRender.Add(() => Lines.Add("canvases"));
        Scenes.SceneLoaded.Add(_ => Lines.Add("scene"));
        // This step gets the creation and start of the first Lookout out of the way. After the
        // clearing, the lines belong to a single frame.
        game.Step();
        Lines.Clear();

        // The loaded scene brings a second Lookout. It explains "create" and "start" in this
        // frame, and why "fixed", "update" and "late" come in pairs. The camera hooks are heard
        // once, as only the first Lookout shares its object with a camera.
        Scenes.Load("Other", additive: true);
        App.Post(() => Lines.Add("posted"));
        lookout.Run(Steps());
        Tweens.MoveLocalX(lookout.Transform, 1, 1).OnStep(() => Lines.Add("tween"));
        Objects.Destroy(leaving);
        game.Focus(false);

        Assert.Equal(
            [
                "focus", "posted", "create", "scene", "start", "fixed", "fixed", "update", "update", "tick", "routine", "tween",
                "late", "late", "late tick", "destroy", "canvases", "before camera", "after camera", "end of frame",
            ],
            Lines);
    }

    [Fact]
    public void Cameras_are_led_after_the_last_service_has_moved_things()
    {
        var rig = new SceneObject("rig").Add<RigCamera>();
        rig.Camera = new SceneObject("eye").Add<Camera>();
        // The rig is moved in the late tick. If its camera were placed before that, it would still
        // be at the origin when the step ends.
        game.Resolve<Clock>().Late = () => rig.Transform.Translate(Vector3.UnitX);
        game.Step();
        Assert.Equal(Vector3.UnitX, rig.Camera.Transform.Position);
    }

    private static IEnumerator<object?> Steps()
    {
        // Run goes up to here at once, so "routine" falls into the next frame and "end of frame"
        // into the end of that same one.
        yield return null;
        Lines.Add("routine");
        yield return Wait.EndOfFrame;
        Lines.Add("end of frame");
    }

    [Fact]
    public void After_a_hitch_the_game_goes_on_where_it_stood()
    {
        new SceneObject().Add<Lookout>();
        var (now, unscaledNow) = (Time.Now, Time.UnscaledNow);

        // Game time is capped at 0.33 seconds, real time gets all five.
        game.Step(seconds: 5);
        Assert.Equal((0.33f, 5f), (Time.Delta, Time.UnscaledDelta));
        Assert.Equal((now + 0.33f, unscaledNow + 5), (Time.Now, Time.UnscaledNow));
        // A fixed step takes about 0.02 seconds, so 0.33 would need some 16. Only five are run,
        // yet the fixed clock ends within 0.0201 of the game's: the rest is dropped, not owed to
        // the next frame.
        Assert.Equal(5, CountFixedSteps());
        Assert.Equal(Time.ExactNow, Time.ExactFixedNow, 0.0201);

        game.Step(seconds: 0.1);
        Assert.InRange(CountFixedSteps(), 4, 5);

        Time.Scale = 0;
        game.Step(10, seconds: 0.1);
        // One step may be left over from the time before the scale became zero. Ten frames at a
        // standstill add no more.
        Assert.InRange(CountFixedSteps(), 0, 1);
        Assert.Equal((0f, 0.1f), (Time.Delta, Time.UnscaledDelta));
    }

    [Fact]
    public void What_follows_an_await_comes_back_to_the_main_thread_of_its_own_game()
    {
        // The tests' own context lies around that of a game started before the test, and would wait for the dropped line for ever.
        game.Dispose();
        var first = Headless.Start();
        var (answer, late) = (new TaskCompletionSource(), new TaskCompletionSource());
        var thread = Environment.CurrentManagedThreadId;
        Lines.Clear();
        _ = Wait(answer.Task, "answer");
        _ = Wait(late.Task, "too late");

        // The other thread has finished when this returns, so the empty list shows that the
        // continuation waits for a step.
        OnAnotherThread(answer.SetResult);
        Assert.Empty(Lines);
        first.Step();
        Assert.Equal("answer", Lines[0]);

        first.Dispose();
        using var next = Headless.Start();
        // The continuation belongs to the game that has ended, and the next one must not run it.
        OnAnotherThread(late.SetResult);
        next.Step();
        Assert.DoesNotContain("too late", Lines);

        async Task Wait(Task task, string what)
        {
            await task;
            // Stands before the write, so a continuation on the wrong thread leaves no line for
            // the caller to find.
            Assert.Equal(thread, Environment.CurrentManagedThreadId);
            Lines.Add(what);
        }
    }

    private static void OnAnotherThread(ThreadStart work)
    {
        var thread = new Thread(work);
        thread.Start();
        thread.Join();
    }

    /// <summary>
    /// Clears the whole list, so each call counts only since the last one. With one Lookout, lines
    /// and fixed steps are equal in number.
    /// </summary>
    private static int CountFixedSteps()
    {
        var count = Lines.Count(line => line == "fixed");
        Lines.Clear();
        return count;
    }

    internal sealed class Lookout : Component, ICameraHook
    {
        public void BeforeRender(Camera c) => Lines.Add("before camera");
        public void AfterRender(Camera c) => Lines.Add("after camera");

        /// <summary>Has the name of a hook, but is none.</summary>
        public void OnUpdate(string why) => Lines.Add(why);

        protected override void OnCreate() => Lines.Add("create");
        protected override void OnStart() => Lines.Add("start");
        protected override void OnFixedUpdate() => Lines.Add("fixed");
        protected override void OnUpdate() => Lines.Add("update");
        protected override void OnLateUpdate() => Lines.Add("late");
        protected override void OnFocus(bool hasFocus) => Lines.Add("focus");
    }

    internal sealed class Farewell : Component
    {
        protected override void OnDestroy() => Lines.Add("destroy");
    }

    internal sealed class ClockInstaller : Installer
    {
        public override void InstallBindings() => Container.Bind<Clock>().AsAll();
    }

    internal sealed class Clock : ITickable, ILateTickable
    {
        public Action? Late;

        public void Tick() => Lines.Add("tick");

        public void LateTick()
        {
            Lines.Add("late tick");
            Late?.Invoke();
        }
    }
}
