/*
 * Checks how scenes are loaded, replaced, added and unloaded, and what objects and services hear
 * of it. The constructor starts the scene First, with a diary and a service that reports its end,
 * and clears the log. Load and Unload only hand in a request; the next Step carries it out, so the
 * tests look at the state before and after that step. The order is read from the shared
 * Diary.Lines, and Dispose ends the game.
 */
namespace Engine.Tests;

[Collection("Engine")]
public sealed class SceneTests : IDisposable
{
    private readonly GameRun game;
    private readonly List<string> lines = Diary.Lines;

    public SceneTests()
    {
        game = Headless.Start("First", content: new TextSource(
            ("Scenes/First", """<scene><Diary name="a"/><SceneContext><with.CloserInstaller/></SceneContext></scene>"""),
            ("Scenes/Second", """<scene><Diary name="b"/></scene>""")));
        // Drops the lines of the start, so that a plain step begins the log with "a update".
        lines.Clear();
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_scene_goes_with_its_services_before_the_next_one_comes()
    {
        Objects.KeepAcrossScenes(new SceneObject("kept"));
        var load = Scenes.Load("Second");
        Assert.False(load.IsDone);
        var heard = new List<string>();
        load.Completed.Add(() => heard.Add("completed"));
        Scenes.SceneLoaded.Add(scene => heard.Add(scene.Name));
        // The change comes before the updates of the frame: the log opens with "a disable",
        // without an "a update", and b even starts in the same step. The container ends after the
        // objects, so their last hooks still have their services.
        game.Step();

        Assert.Equal(["a disable", "a destroy", "services end", "b create", "b enable", "b start"], lines.Take(6));
        Assert.Equal(["Second", "completed"], heard);
        Assert.Equal(["kept"], Scenes.Kept.Roots.Select(root => root.Name));
        Assert.Equal("Second", Scenes.Active.Name);
        Assert.Equal(0, Time.SceneNow, 0.02f);
    }

    [Fact]
    public void An_additive_scene_comes_and_goes_beside_the_first()
    {
        Scenes.Load("Second", additive: true);
        game.Step();
        Assert.Equal(["First", "Second"], Scenes.Loaded.Select(scene => scene.Name));
        Assert.Equal("First", new SceneObject().Scene.Name);
        // New objects go into the active scene, and loading beside it did not change which one
        // that is. Unloading the active scene makes First active again.
        Scenes.SetActive("Second");
        Assert.Equal("Second", new SceneObject().Scene.Name);

        var unload = Scenes.Unload("Second");
        game.Step();
        Assert.False(unload.KeepWaiting);
        Assert.Equal("First", Scenes.Active.Name);
        Assert.Equal("a late", lines[^1]);
        Assert.Contains("b destroy", lines);
    }

    [Fact]
    public void An_unknown_scene_leaves_the_present_one_alone()
    {
        game.Expect("There is no scene 'Atlantis'");
        // A failed load still counts as done, so nobody waits for it forever, and the old scene
        // gets its ordinary frame.
        var load = Scenes.Load("Atlantis");
        game.Step();
        Assert.True(load.IsDone);
        Assert.Equal("First", Scenes.Active.Name);
        Assert.Equal(["a update", "a late"], lines);
    }

    [Fact]
    public void At_the_end_everybody_hears_it_before_anything_is_destroyed()
    {
        new SceneObject("listener").Add<Quitter>();
        // Dispose is called again after the test and must then do nothing harmful. As no step came
        // in between, the log has no update lines.
        game.Dispose();
        Assert.Equal(["quit", "a disable", "a destroy", "services end"], lines);
    }

    [Fact]
    public void All_objects_of_a_scene_hear_that_it_goes_before_one_is_gone()
    {
        var first = new SceneObject("first").Add<Doer>();
        var last = new SceneObject("last").Add<Doer>();
        last.Disable = () => lines.Add(first.Exists() ? "first is there" : "first is gone");
        // Replace runs when last is destroyed and once more for the object it made. That second
        // call makes another, which gets no third line: the services end and b comes.
        last.Destroy = Replace;
        Scenes.Load("Second");
        game.Step();

        Assert.Equal(["a disable", "first is there", "a destroy", "replaced", "replaced", "services end", "b create"], lines.Take(7));
        Assert.Equal(["b"], Scenes.Active.Roots.Select(root => root.Name));

        // What comes back each time it goes must not keep the scene from going.
        void Replace()
        {
            lines.Add("replaced");
            new SceneObject("again").Add<Doer>().Destroy = Replace;
        }
    }

    [Fact]
    public void Each_of_two_scenes_with_one_name_can_be_unloaded()
    {
        Scenes.Load("Second", additive: true);
        Scenes.Load("Second", additive: true);
        game.Step();
        Scenes.Unload("Second");
        Scenes.Unload("Second");
        // A third request is accepted, since both scenes named Second remain loaded until the
        // step. After the step the name is unknown and Unload throws.
        Assert.True(Scenes.Unload("Second").KeepWaiting);
        Scenes.Unload("First");
        game.Step();

        Assert.Equal(2, lines.Count(line => line == "b destroy"));
        Assert.Throws<ArgumentException>(() => Scenes.Unload("Second"));

        // There is always a scene for new objects, and it goes like any other.
        new SceneObject("c").Add<Diary>();
        Scenes.Load("First");
        game.Step();
        Assert.Contains("c destroy", lines);
        Assert.Equal(["First"], Scenes.Loaded.Select(scene => scene.Name));
    }

    [Fact]
    public void A_scene_that_leads_on_to_the_next_one_is_seen_first()
    {
        void Lead(Scene scene)
        {
            // Without this check, the loading of First would ask for First again each time.
            if (scene.Name == "Second")
                Scenes.Load("First");
        }
        Scenes.SceneLoaded.Add(Lead);
        Scenes.Load("Second");
        game.Step();
        Assert.Equal("b late", lines[^1]);
        game.Step();
        Assert.Equal("First", Scenes.Active.Name);
    }

    [Fact]
    public void Quitting_while_a_scene_loads_brings_no_scene_any_more()
    {
        Scenes.Load("Second");
        App.Quit();
        // The frame runs to its end, but the load that was asked for earlier is dropped: no line
        // of b appears.
        game.Step();
        game.Dispose();
        Assert.Equal(["a update", "a late", "a disable", "a destroy", "services end"], lines);
    }

    internal sealed class Quitter : Component
    {
        protected override void OnQuit() => Diary.Lines.Add("quit");
    }

    internal sealed class CloserInstaller : Installer
    {
        /// <summary>
        /// Nothing in these tests asks for a Closer. The binding to IDisposable is enough for the
        /// container to end it, which its line in the log shows.
        /// </summary>
        public override void InstallBindings() => Container.Bind<Closer>().As<IDisposable>();
    }

    internal sealed class Closer : IDisposable
    {
        public void Dispose() => Diary.Lines.Add("services end");
    }
}
