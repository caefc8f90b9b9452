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
        game.Dispose();
        Assert.Equal(["quit", "a disable", "a destroy", "services end"], lines);
    }

    internal sealed class Quitter : Component
    {
        protected override void OnQuit() => Diary.Lines.Add("quit");
    }

    internal sealed class CloserInstaller : Installer
    {
        public override void InstallBindings() => Container.Bind<Closer>().As<IDisposable>();
    }

    internal sealed class Closer : IDisposable
    {
        public void Dispose() => Diary.Lines.Add("services end");
    }
}
