/*
 * Checks how CInputController passes clicks to targets and how actions and canvases can be
 * switched off and on. The constructor builds a small scene without a window, with a camera and
 * two targets, and writes each click event into heard. Tests click on positions in the world and
 * compare that list.
 */
using System.Numerics;
using Client;
using Engine;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class InputTests : IDisposable
{
    private readonly GameRun game;
    private readonly CInputController input;
    private readonly Target near, far;
    private readonly List<string> heard = [];

    public InputTests()
    {
        game = Headless.Start("Field", Bind, new TextSource(("Scenes/Field", "<scene><SceneContext/></scene>")));
        input = game.Resolve<CInputController>();
        // Clicks are aimed through this camera, so it has to be set before any of them.
        game.Resolve<CMainCamera>().SetMainCamera(new SceneObject("camera").Add<Camera>());
        near = Place("near", new Vector3(0, 0, 10));
        far = Place("far", new Vector3(4, 0, 60));
        // All four listeners write into one list, so the tests can check the order across events
        // as well as the names.
        input.OnTargetClickedStart.AddListener(target => heard.Add($"press {target.Name}"));
        input.OnBeforeTargetClicked.AddListener(target => heard.Add($"before {target.Name}"));
        input.OnTargetClicked.AddListener(target => heard.Add($"click {target.Name}"));
        input.OnTargetClickedCancel.AddListener(target => heard.Add($"release {target.Name}"));
        // One step lets the new objects take part before the first click.
        game.Step();
    }

    public void Dispose() => game.Dispose();

    private sealed class Target : Component, IClickable, ITargetable;

    [Fact]
    public void A_click_tells_press_click_and_release_of_what_it_hits()
    {
        game.Click(near.Transform.Position);
        game.Click(far.Transform.Position);         // out of reach
        Assert.Equal(["press near", "before near", "click near", "release near"], heard);
    }

    [Fact]
    public void Clicks_can_be_narrowed_to_single_targets()
    {
        // Only far may be clicked now, so a click on near must not raise even the press event.
        input.DisableAllClickTargetablesExcept(far);
        game.Click(near.Transform.Position);
        Assert.Empty(heard);

        input.EnableAllClickTargetables();
        game.Click(near.Transform.Position);
        // Four entries are one full click: press, before, click and release.
        Assert.Equal(4, heard.Count);
    }

    [Fact]
    public void Actions_can_be_narrowed_but_for_the_keys_of_developers()
    {
        input.DisableAllActionsExcept(input.InputActions.Menu.Cancel);
        Assert.True(input.InputActions.Menu.Cancel.Enabled);
        Assert.False(input.InputActions.Player.Click.Enabled);
        // The Debug actions stay on although they were not named as an exception.
        Assert.True(input.InputActions.Debug.enabled);

        input.EnableAllActions();
        Assert.True(input.InputActions.Player.Click.Enabled);
    }

    [Fact]
    public void All_actions_can_be_walked_through()
    {
        var actions = input.InputActions;
        // Whoever adds or removes an action must change this count, and the line below if it
        // becomes the first or last.
        Assert.Equal(21, actions.Count());
        Assert.Equal((actions.Player.Point, actions.Debug.KillAll), (actions.First(), actions.Last()));
    }

    [Fact]
    public void Canvases_get_back_what_they_had_however_often_they_were_disabled()
    {
        var open = new SceneObject("open").Add<Canvas>().Object.Add<Raycaster>();
        var closed = new SceneObject("closed").Add<Canvas>().Object.Add<Raycaster>();
        // Disabled before the controller does anything, so enabling everything later must leave it
        // disabled.
        closed.Enabled = false;

        // Three calls without a step between them: the controller must remember the state from
        // before the first, not one that it made itself.
        input.DisableAllUiInputs();
        input.EnableAllUiInputs();
        input.DisableAllUiInputs();
        game.Step(2);
        Assert.False(open.Enabled);

        input.EnableAllUiInputs();
        game.Step(2);
        Assert.True(open.Enabled);
        Assert.False(closed.Enabled);
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]      // a player must not win with the delete key
    public void Keys_of_developers_work_in_a_development_run_only(bool isDevelopment, int expected)
    {
        // Set before the actions are created and enabled, so that they see it from the start.
        App.IsDevelopment = isDevelopment;
        using var actions = new CInputActions();
        actions.Enable();
        var times = 0;
        actions.Debug.KillAll.Performed.Add(_ => times++);
        game.Press(Key.Delete);
        // The flag is static and shared by all tests. It is reset before the check, so a failed
        // check cannot leave it on.
        App.IsDevelopment = false;
        Assert.Equal(expected, times);
    }

    private static void Bind(Container container)
    {
        container.Bind<CInputActions>();
        container.Bind<CMainCamera>();
        // The controller is a component and is bound as a new one in the scene, unlike the two
        // plain bindings above.
        container.Bind<CInputController>().NewComponent<CInputController>();
    }

    private static Target Place(string name, Vector3 position)
    {
        // The layer and the collider let a click find the target.
        var target = new SceneObject(name) { Layer = CPhysicsLayers.ModelLayer }.Add<Target>();
        target.Transform.Position = position;
        target.Object.Add<BoxCollider>();
        return target;
    }
}
