/*
 * Checks in which order the engine calls the hooks of components, and where injection comes in
 * between. A test starts a headless game, builds objects from the small scenes and templates in
 * Files or by hand, and moves on with Step. Diary components write lines such as "a create" into
 * one static list, which the tests compare with the expected order, while Doer runs a test's own
 * code inside a hook. Because the list is static, it is cleared around each test, and the "Engine"
 * collection keeps xUnit from running these classes side by side.
 */
namespace Engine.Tests;

[Collection("Engine")]
public sealed class LifeTests : IDisposable
{
    /// <summary>
    /// In Auto the diary stands before the context, so an install line ahead of its hooks cannot
    /// come from the order in the text. Scenes and templates are asked for without their folder:
    /// "Auto" finds "Scenes/Auto".
    /// </summary>
    private static readonly TextSource Files = new(
        ("Scenes/Auto", """
            <scene>
              <Diary name="a"><Diary name="b"/></Diary>
              <SceneContext name="context"><with.DiaryInstaller diary="@a"/></SceneContext>
            </scene>
            """),
        ("Scenes/ByHand", """
            <scene>
              <SceneContext name="context" autoRun="false"><with.DiaryInstaller diary="@a"/></SceneContext>
              <Diary name="a"/>
            </scene>
            """),
        ("Scenes/Plain", """<scene><SceneContext/></scene>"""),
        ("Templates/Pair", """<Diary name="t"><Diary name="u"/></Diary>"""),
        ("Templates/Inner", """<ObjectContext name="t"><with.DiaryInstaller diary="@u"/><Diary name="u"/></ObjectContext>"""),
        ("Templates/Off", """<Diary name="t" active="false"/>"""));

    /// <summary>
    /// This is the same list object as Diary.Lines and not a copy, so clearing it here drops what
    /// the components wrote.
    /// </summary>
    private readonly List<string> lines = Diary.Lines;

    public LifeTests() => lines.Clear();

    public void Dispose() => lines.Clear();

    [Fact]
    public void A_scene_is_injected_before_its_first_hook()
    {
        using var game = Headless.Start("Auto", content: Files);
        Assert.Equal(
            ["context install", "a ctor", "b ctor", "a create", "a enable", "b create", "b enable", "a initialize", "a start", "b start"],
            lines.Take(10));
    }

    [Fact]
    public void A_scene_can_live_before_its_context_runs()
    {
        using var game = Headless.Start("ByHand", content: Files);
        Assert.Equal(["a create", "a enable", "a start"], lines.Take(3));
        lines.Clear();

        var context = game.Find<SceneContext>();
        // The second Run must add nothing: the log still holds one install and one ctor. The
        // initialize line waits for the next Step and is then the third line, at index 2.
        context.Run();
        context.Run();
        Assert.Equal(["context install", "a ctor"], lines);
        game.Step();
        Assert.Equal("a initialize", lines[2]);

        lines.Clear();
        // Injecting an object again by hand repeats its ctor line, but brings neither a second
        // install nor a second initialize.
        context.Container.Inject(game.Find<Diary>());
        Assert.Equal(["a ctor"], lines);
    }

    /// <summary>
    /// Pair shows that the whole copy is injected before its first create. In Inner the template's
    /// own context installs first, and t is no Diary, so it writes no hooks. Off is inactive:
    /// injection reaches it, create and enable do not.
    /// </summary>
    [Theory]
    [InlineData("Pair", "t ctor, u ctor, t create, t enable, u create, u enable, returned, t start, u start")]
    [InlineData("Inner", "t install, u ctor, u create, u enable, returned, u initialize, u start")]
    [InlineData("Off", "t ctor, returned")]
    public void A_template_of_the_container_is_awake_on_return(string template, string expected)
    {
        using var game = Headless.Start("Plain", content: Files);

        game.Resolve<Container>().Instantiate(Content.Find<SceneObject>(template)!, null);

        CheckUntilStart(game, expected);
    }

    [Fact]
    public void A_template_can_be_copied_first_and_injected_later()
    {
        using var game = Headless.Start("Plain", content: Files);

        // Copied without the container, the objects wake up uninjected. Inject is then given the
        // component on t and writes a ctor line for it alone; the child u gets none.
        var copy = Objects.Copy(Content.Find<Diary>("Pair")!);
        lines.Add("returned");
        game.Resolve<Container>().Inject(copy);
        game.Step();

        Assert.Equal(["t create", "t enable", "u create", "u enable", "returned", "t ctor", "t start", "u start"], lines.Take(8));
    }

    [Theory]
    [InlineData(false, "o create, o enable, returned, o start")]
    [InlineData(true, "o ctor, o create, o enable, returned, o start")]
    public void A_component_can_join_a_living_object(bool byContainer, string expected)
    {
        using var game = Headless.Start("Plain", content: Files);
        var o = new SceneObject("o");

        // Both ways wake the component before the call returns. The container differs by putting
        // the ctor line before create, so hooks can already use what was injected.
        if (byContainer)
            game.Resolve<Container>().Add<Diary>(o);
        else
            o.Add<Diary>();

        CheckUntilStart(game, expected);
    }

    [Fact]
    public void An_inactive_object_gets_its_first_hooks_when_it_is_activated()
    {
        using var game = Headless.Start("Plain", content: Files);
        var copy = game.Resolve<Container>().Instantiate(Content.Find<Diary>("Off")!, null);
        game.Step();
        // Drops the ctor line from Instantiate, so that the log begins with what the activation
        // causes.
        lines.Clear();

        copy.Object.SetActive(true);
        CheckUntilStart(game, "t create, t enable, returned, t start");
    }

    [Fact]
    public void Hooks_follow_what_is_switched_on_and_off()
    {
        using var game = Headless.Start();
        var parent = new SceneObject("p");
        var diary = parent.Add<Diary>();
        // Switched off before the first frame, this diary has had create and enable but is still
        // owed its start. The child starts in the step below, which is why no "c start" is
        // expected later.
        diary.Enabled = false;
        new SceneObject("c", parent.Transform).Add<Diary>();
        game.Step();
        lines.Clear();

        diary.Enabled = true;       // started only now, after the child
        parent.SetActive(false);
        parent.SetActive(true);
        game.Step();
        // The switching writes its lines at once, parent before child; start, update and late wait
        // for the Step. Though p starts later than c, it is still updated before it.
        Assert.Equal(
            ["p enable", "p disable", "c disable", "p enable", "c enable", "p start", "p update", "c update", "p late", "c late"],
            lines);
    }

    [Fact]
    public void A_component_that_is_enabled_during_the_updates_waits_for_the_next_frame()
    {
        using var game = Headless.Start();
        SceneObject? made = null;
        new SceneObject().Add<Doer>().Update = () =>
        {
            // This runs in both frames, so the two checks keep it from making a second object or
            // diary, whose lines would spoil the second comparison.
            made ??= new SceneObject("late");
            if (made.Get<Diary>() == null)
                made.Add<Diary>();
        };

        game.Step();
        Assert.Equal(["late create", "late enable"], lines);
        game.Step();
        Assert.Equal(["late start", "late update", "late late"], lines.Skip(2));
    }

    [Fact]
    public void What_is_made_while_others_start_still_starts_in_that_frame()
    {
        using var game = Headless.Start();
        // The object is born in the middle of the start phase. Its own start is still served
        // before the updates begin, unlike that of an object born during the updates, which waits
        // a frame.
        new SceneObject().Add<Doer>().Start = () => new SceneObject("made").Add<Diary>();

        game.Step();
        Assert.Equal(["made create", "made enable", "made start", "made update", "made late"], lines);
    }

    [Fact]
    public void Destroyed_objects_stay_until_the_end_of_the_frame()
    {
        using var game = Headless.Start();
        var parent = new SceneObject("p");
        parent.Add<Diary>();
        var child = new SceneObject("c", parent.Transform);
        child.Add<Diary>();
        var asleep = new SceneObject("never", parent.Transform);
        // Put to sleep before the diary is added, so this diary never gets create. Without create
        // it is owed no disable or destroy either, and it vanishes without a line.
        asleep.SetActive(false);
        asleep.Add<Diary>();
        game.Step();
        lines.Clear();

        Objects.Destroy(parent);
        // The child is already doomed through its parent. Naming it again must not double its
        // lines: the log below has one "c disable" and one "c destroy", and the disables come
        // before the first destroy.
        Objects.Destroy(child);
        Assert.True(child.Exists());
        game.Step();

        Assert.Equal(["p update", "c update", "p late", "c late", "p disable", "c disable", "p destroy", "c destroy"], lines);
        Assert.False(child.Exists());
        Assert.False(asleep.Exists());
    }

    [Fact]
    public void A_fault_in_a_hook_ends_only_that_call()
    {
        using var game = Headless.Start();
        game.Expect("the first fails");
        var o = new SceneObject("o");
        // The doer is added before the diary and throws in its update. Two steps must still give
        // two "o update" lines, so the fault stops neither the next component nor the next frame.
        o.Add<Doer>().Update = () => throw new InvalidOperationException("the first fails");
        o.Add<Diary>();

        game.Step(2);

        Assert.Equal(2, lines.Count(line => line == "o update"));
    }

    [Fact]
    public void A_component_can_switch_itself_on_while_it_is_created()
    {
        using var game = Headless.Start();
        var o = new SceneObject("o");
        // On an active object Add runs create and enable before it returns, too early for the
        // delegates set below. The object therefore sleeps until they are in place.
        o.SetActive(false);
        var doer = o.Add<Doer>();
        doer.Enabled = false;
        doer.Create = () =>
        {
            // Switching on inside create must not call enable at once. It follows after create has
            // returned, and once, hence "created" before "enabled".
            doer.Enabled = true;
            lines.Add("created");
        };
        doer.Enable = () => lines.Add("enabled");

        o.SetActive(true);
        Assert.Equal(["created", "enabled"], lines);
    }

    /// <summary>Whatever a hook does to its own object, the others hear of it once and in order.</summary>
    [Theory]
    [InlineData("enable off", "")]
    [InlineData("enable off on", "c create, c enable, c start, c update, c late")]
    [InlineData("enable destroy", "c create, c enable, c start, c update, c late, c disable, c destroy")]
    [InlineData("start off", "c create, c enable, c disable")]
    [InlineData("update off on", "c create, c enable, c start, c disable, c enable")]
    public void Hooks_can_switch_and_destroy_their_own_object(string what, string expected)
    {
        using var game = Headless.Start();
        var parent = new SceneObject("p");
        // Asleep, so that the doer's enable comes with SetActive(true) below, when its delegate
        // has been set.
        parent.SetActive(false);
        var doer = parent.Add<Doer>();
        new SceneObject("c", parent.Transform).Add<Diary>();
        var words = what.Split(' ');
        void Act()
        {
            (doer.Enable, doer.Start, doer.Update) = (null, null, null);
            foreach (var word in words.Skip(1))
            {
                if (word == "destroy")
                    Objects.Destroy(parent);
                else
                    parent.SetActive(word == "on");
            }
        }
        if (words[0] == "enable")
            doer.Enable = Act;
        else if (words[0] == "start")
            doer.Start = Act;
        else
            doer.Update = Act;

        // Traced for "update off on": c gets create and enable here and start in the step. The
        // doer's update then switches it off and on, and having been enabled during the updates it
        // gets no update in that frame.
        parent.SetActive(true);
        game.Step();

        Assert.Equal(expected, string.Join(", ", lines));
    }

    [Fact]
    public void A_child_can_be_saved_from_going_with_its_parent_until_something_is_destroyed()
    {
        using var game = Headless.Start();
        var parent = new SceneObject("p");
        var (saved, late) = (new SceneObject("saved", parent.Transform), new SceneObject("late", parent.Transform));
        saved.Add<Diary>();
        late.Add<Diary>();
        var doer = parent.Add<Doer>();
        // Disable is the last chance to leave: saved is moved out here and lives on. When Destroy
        // runs, the fate of the children is settled, so moving late out no longer helps it.
        doer.Disable = () => saved.Transform.SetParent(null);
        doer.Destroy = () => late.Transform.SetParent(null);
        game.Step();
        lines.Clear();

        Objects.Destroy(parent);
        game.Step();
        // The first four lines are the update and late of the two diaries in their last common
        // frame. What follows names late alone, so saved was not even disabled.
        Assert.Equal(["late disable", "late destroy"], lines.Skip(4));
        Assert.False(late.Exists());
        lines.Clear();
        game.Step();
        Assert.Equal(["saved update", "saved late"], lines);
    }

    [Fact]
    public void Nothing_brings_a_destroyed_object_back()
    {
        using var game = Headless.Start();
        var o = new SceneObject("o");
        var (doer, diary) = (o.Add<Doer>(), o.Add<Diary>());
        var (child, parent) = (new SceneObject("child", o.Transform), new SceneObject("parent"));
        // These two try to undo the destruction while it is under way: one wakes the object from
        // its disable, the other adds a component to a dying child.
        doer.Disable = () => o.SetActive(true);
        doer.Destroy = () => child.Add<Diary>();
        game.Step();
        Objects.Destroy(o);
        game.Step();
        lines.Clear();

        // From here on the calls are made on an object that is gone. They must return without an
        // exception, write no line and leave no trace in the parent, the scene's roots or the kept
        // objects.
        o.SetActive(false);
        o.SetActive(true);
        diary.Enabled = false;
        diary.Enabled = true;
        o.Transform.SetParent(parent.Transform);
        Objects.KeepAcrossScenes(o);
        child.Transform.SetParent(null);
        Assert.False(o.Add<Diary>().Exists());
        game.Step();

        Assert.Empty(lines);
        Assert.Equal(0, parent.Transform.ChildCount);
        Assert.Equal(["parent"], Scenes.Active.Roots.Select(root => root.Name));
        Assert.Empty(Scenes.Kept.Roots);

        // What should hang below it finds no hold there and lives on its own.
        parent.Transform.SetParent(o.Transform);
        Assert.Equal(new SceneObject("new", o.Transform).Scene, parent.Scene);
        Assert.True(parent.ActiveInHierarchy);
        Assert.Equal(parent.Scene, Objects.Copy(parent, o.Transform).Scene);
    }

    [Fact]
    public void A_destroyed_component_leaves_its_object_alone()
    {
        using var game = Headless.Start();
        var o = new SceneObject("o");
        var (doer, diary) = (o.Add<Doer>(), o.Add<Diary>());
        diary.Run(Endless());
        // The tuple assigns from left to right, off and then on. Waking up inside its own disable
        // must not save the doer, whose update is logged once and not again in the next step.
        doer.Disable = () => (doer.Enabled, doer.Enabled) = (false, true);
        doer.Update = () => lines.Add("doer");
        game.Step();
        lines.Clear();

        Objects.Destroy(doer);
        Objects.Destroy(diary);
        game.Step();
        Assert.Equal(["doer", "o update", "o late", "o disable", "o destroy"], lines);
        game.Step();
        Assert.Equal(5, lines.Count);
        Assert.Null(o.Get<Diary>());
        // The transform cannot be taken away by itself; it goes with its object.
        Assert.Throws<ArgumentException>(() => Objects.Destroy(o.Transform));
    }

    private static System.Collections.IEnumerator Endless()
    {
        while (true)
        {
            // The routine waits a frame, writes one line and then sleeps for 60 seconds, so it is
            // still pending when its diary is destroyed.
            yield return null;
            Diary.Lines.Add("routine");
            yield return Wait.Seconds(60);
        }
    }

    /// <summary>
    /// The marker separates what happened inside the call under test from what the next frame
    /// brought. Just as many lines as expected are compared: "t ctor, returned" looks at two and
    /// ignores later ones. Older lines must be cleared before the call, or they are taken for its
    /// result.
    /// </summary>
    private void CheckUntilStart(GameRun game, string expected)
    {
        lines.Add("returned");
        game.Step();
        var hooks = expected.Split(", ");
        Assert.Equal(hooks, lines.Take(hooks.Length));
    }
}

/// <summary>Does in its hooks what a test says.</summary>
internal sealed class Doer : Component
{
    /// <summary>
    /// A field left null makes its hook do nothing. A hook may replace these fields while it runs,
    /// since the delegate being invoked finishes regardless. Create and Enable must be set while
    /// the object sleeps, because Add on an active object has already called both.
    /// </summary>
    public Action? Create, Enable, Start, Update, Disable, Destroy;

    protected override void OnCreate() => Create?.Invoke();
    protected override void OnEnable() => Enable?.Invoke();
    protected override void OnStart() => Start?.Invoke();
    protected override void OnUpdate() => Update?.Invoke();
    protected override void OnDisable() => Disable?.Invoke();
    protected override void OnDestroy() => Destroy?.Invoke();
}
