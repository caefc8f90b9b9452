/*
 * Plays device states into a headless game and checks what an action map asset makes of them. Each
 * test starts the game, then calls Listen, which parses the shared JSON, writes the phases of one
 * action into the list of the test and enables both maps. States are then reported through
 * InputDevices, a step of the game lets the actions hear them, and the list is compared with the
 * expected phases. The game has to be started first and stepped after the reports.
 */
using System.Numerics;

namespace Engine.Tests;

[Collection("Engine")]
public sealed class InputTests
{
    /// <summary>
    /// The tests lean on details of this text. The touch binding of Click is the fourth in its map,
    /// which the binding search counts on, and W serves both Move and the Up of the menu. Only
    /// Click has looksAtStart, so it alone may answer to a control that was held before it was
    /// enabled.
    /// </summary>
    private const string Actions = """
        {
          "maps": [
            {
              "name": "Player",
              "actions": [
                { "name": "Point", "kind": "PassThrough" },
                { "name": "Click", "kind": "Button", "looksAtStart": true },
                { "name": "Move", "kind": "Value" }
              ],
              "bindings": [
                { "action": "Point", "path": "<Mouse>/position", "groups": "Mouse" },
                { "action": "Point", "path": "<Touchscreen>/touch*/position", "groups": "Touch" },
                { "action": "Click", "path": "<Mouse>/leftButton", "groups": "Mouse" },
                { "action": "Click", "path": "<Touchscreen>/touch*/press", "groups": "Touch" },
                { "action": "Move", "path": "Vector2" },
                { "action": "Move", "path": "<Keyboard>/w", "part": "up" },
                { "action": "Move", "path": "<Keyboard>/upArrow", "part": "up" },
                { "action": "Move", "path": "<Keyboard>/s", "part": "down" },
                { "action": "Move", "path": "<Gamepad>/leftStick/right", "part": "right" }
              ]
            },
            {
              "name": "Menu",
              "actions": [{ "name": "Cancel" }, { "name": "Inventory" }, { "name": "Up" }],
              "bindings": [
                { "action": "Inventory", "path": "<Keyboard>/#(I)" },
                { "action": "Cancel", "path": "*/{Cancel}" },
                { "action": "Up", "path": "<Keyboard>/w" }
              ]
            }
          ]
        }
        """;

    /// <summary>
    /// Phases in the order in which they were heard. xUnit makes a new instance for each test, so
    /// the list starts empty.
    /// </summary>
    private readonly List<string> told = [];

    [Fact]
    public void A_button_performs_at_the_press_and_cancels_at_the_release()
    {
        using var game = Headless.Start();
        using var input = Listen("Click");
        InputDevices.Report(InputDevices.Mouse["leftButton"], true);
        // Two bound controls go down in one frame, yet the action starts only once.
        InputDevices.Report(InputDevices.Touchscreen["touch3/press"], true);
        game.Step();
        Assert.True(input.FindAction("Click")!.TriggeredThisFrame);
        Assert.Equal(["Started", "Performed"], told);

        // The touch still holds the action, so letting go of the mouse cancels nothing. Canceled
        // comes only after the last held control is released.
        InputDevices.Report(InputDevices.Mouse["leftButton"], false);
        game.Step();
        Assert.False(input.FindAction("Click")!.TriggeredThisFrame);
        InputDevices.Report(InputDevices.Touchscreen["touch3/press"], false);
        game.Step();
        Assert.Equal(["Started", "Performed", "Canceled"], told);
    }

    [Fact]
    public void A_handler_of_a_press_reads_where_the_pointer_was_then()
    {
        using var game = Headless.Start();
        using var input = Listen("Click");
        var pressedAt = Vector2.Zero;
        input.FindAction("Click")!.Started.Add(_ => pressedAt = input.FindAction("Point")!.Read<Vector2>());
        // All four reports fall into one frame and their order matters: the handler has to see
        // (10, 20), though the pointer is at (30, 40) by the end of the frame.
        InputDevices.Report(InputDevices.Mouse["position"], new Vector2(10, 20));
        InputDevices.Report(InputDevices.Mouse["leftButton"], true);
        InputDevices.Report(InputDevices.Mouse["leftButton"], false);
        InputDevices.Report(InputDevices.Mouse["position"], new Vector2(30, 40));
        game.Step();

        Assert.Equal(new Vector2(10, 20), pressedAt);
        Assert.Equal(["Started", "Performed", "Canceled"], told);
    }

    [Fact]
    public void Directions_of_several_devices_make_one_value()
    {
        using var game = Headless.Start();
        using var input = Listen("Move");
        Report(Key.W, true);
        Assert.Equal(new Vector2(0, 1), input.FindAction("Move")!.Read<Vector2>());
        Report(Key.UpArrow, true);
        // W and the up arrow count as one "up". With the stick to the right that makes (1, 1),
        // scaled to length one, so X is 1/√2 = 0.707. Counting "up" twice would give 1/√5 = 0.447.
        InputDevices.Report(InputDevices.Gamepad["leftStick"], new Vector2(1, 0));
        game.Step();
        Assert.Equal(0.707f, input.FindAction("Move")!.Read<Vector2>().X, 1e-3f);
        // Down cancels up, 1 - 1 = 0, and only the stick's (1, 0) is left.
        Report(Key.S, true);
        Assert.Equal(new Vector2(1, 0), input.FindAction("Move")!.Read<Vector2>());

        void Report(Key key, bool isDown)
        {
            InputDevices.Report(key, isDown);
            game.Step();
        }
    }

    [Theory]
    [InlineData(Key.Escape, "Cancel")]
    [InlineData(Key.I, "Inventory")]
    public void Keys_are_found_by_use_and_by_letter(Key key, string action)
    {
        using var game = Headless.Start();
        using var input = Listen(action);
        game.Press(key);
        Assert.Equal(["Started", "Performed", "Canceled"], told);
        // The press is over when Press returns, but its release can still be read from the
        // keyboard.
        Assert.True(!Keyboard.Held(key) && Keyboard.Released(key));
    }

    [Fact]
    public void A_disabled_action_is_canceled_and_hears_nothing()
    {
        using var game = Headless.Start();
        using var input = Listen("Click");
        InputDevices.Report(InputDevices.Mouse["leftButton"], true);
        game.Step();
        // The button is still down here, so Canceled comes from disabling the map and not from a
        // release.
        input.FindMap("Player")!.Disable();
        game.Press(Key.W);
        Assert.Equal(["Started", "Performed", "Canceled"], told);

        // This one asks for what is held already when it is enabled.
        input.FindAction("Player/Click", required: true)!.Enable();
        game.Step();
        Assert.Equal("Performed", told[^1]);
    }

    [Fact]
    public void A_key_of_two_maps_is_heard_by_those_that_are_enabled_when_it_goes_down()
    {
        using var game = Headless.Start();
        using var input = Listen("Up");
        var (player, menu) = (input.FindMap("Player")!, input.FindMap("Menu")!);
        // Move belongs to the other map that binds W. Its line in the same list shows that both
        // maps heard the one press.
        input.FindAction("Move")!.Performed.Add(_ => told.Add("Move"));
        InputDevices.Report(Key.W, true);
        game.Step();
        Assert.Equal(["Move", "Started", "Performed"], told);

        // Opened with the key held, a menu does not take the old press for its own.
        menu.Disable();
        // Disabling gave the Canceled. Enabling again adds nothing while W is down, and neither
        // does the later release.
        menu.Enable();
        // Without this, Move would write its own line for the last press and the comparison from
        // the fifth entry on would fail.
        player.Disable();
        game.Step();
        InputDevices.Report(Key.W, false);
        game.Step();
        Assert.Equal(["Move", "Started", "Performed", "Canceled"], told);

        game.Press(Key.W);
        Assert.Equal(["Started", "Performed", "Canceled"], told[4..]);
    }

    [Fact]
    public void What_goes_on_is_canceled_when_its_controls_are_taken_away()
    {
        using var game = Headless.Start();
        using var input = Listen("Click");
        InputDevices.Report(InputDevices.Mouse["leftButton"], true);
        game.Step();
        // The mouse that holds Click is no longer among the devices, so the action is canceled
        // within this assignment, before any step.
        input.Devices = [InputDevices.Touchscreen];
        Assert.Equal("Canceled", told[^1]);

        InputDevices.Report(InputDevices.Touchscreen["touch0/press"], true);
        game.Step();
        Assert.Equal(["Started", "Performed"], told[3..]);
    }

    [Fact]
    public void Bindings_can_be_searched_and_narrowed()
    {
        using var game = Headless.Start();
        using var input = Listen("Click");
        // The index counts from zero within the map: Point has 0 and 1, Click has 2 for the mouse
        // and 3 for touch.
        Assert.Equal(3, input.FindBinding(new BindingMask(Group: "Touch", Action: "Click"), out var found));
        Assert.Equal("Click", found!.Name);

        // Set after Listen has enabled the asset, so the mask has to take effect on running
        // actions too.
        input.Mask = new BindingMask(Group: "Touch");
        InputDevices.Report(InputDevices.Mouse["leftButton"], true);
        game.Step();
        Assert.Empty(told);
    }

    /// <summary>
    /// Only the named action is written down, though all maps are enabled. The handlers are added
    /// before Enable, so that nothing told from then on is missed. The caller owns the asset and
    /// disposes of it.
    /// </summary>
    private InputAsset Listen(string action)
    {
        var input = InputAsset.Parse(Actions);
        var heard = input.FindAction(action)!;
        heard.Started.Add(context => told.Add(context.Phase.ToString()));
        heard.Performed.Add(context => told.Add(context.Phase.ToString()));
        heard.Canceled.Add(context => told.Add(context.Phase.ToString()));
        input.Enable();
        return input;
    }
}
