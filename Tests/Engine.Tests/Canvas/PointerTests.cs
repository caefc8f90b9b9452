/*
 * Checks which object gets which pointer event, and in what order. Tests either report raw mouse
 * input and step the game, or use helpers such as Click and Drag; Witness writes down the calls
 * that reach it, and the assertions compare its list. Input reported before a step is handled in
 * the order of the reports, so the position has to come before the button. The point 640, 360 is
 * the middle of the default screen, where elements without a place of their own lie. Click throws
 * a GameRunException if something else would take the click.
 */
using System.Globalization;
using System.Numerics;

namespace Engine.Tests;

/// <summary>
/// Mouse, objects and event system are reached through static members, so these tests must not run
/// beside others that use them; xUnit runs the classes of one collection one after another.
/// </summary>
[Collection("Engine")]
public sealed class PointerTests
{
    private static readonly InputControl Position = InputDevices.Mouse["position"], Left = InputDevices.Mouse["leftButton"], Right = InputDevices.Mouse["rightButton"];

    [Fact]
    public void A_tap_shorter_than_a_frame_goes_down_up_and_clicks()
    {
        using var game = Screens.Show("<Image name='it' size='100'><with.Witness/></Image>");
        InputDevices.Report(Position, new Vector2(640, 360));
        InputDevices.Report(Left, true);
        InputDevices.Report(Left, false);
        game.Step();

        // Press and release arrive within one step, and neither may swallow the other.
        Assert.Equal(["enter", "down Left", "up Left", "click"], game.Find<Witness>().Seen);
    }

    /// <summary>So ends whatever a click anywhere leads on from.</summary>
    [Fact]
    public void A_tap_shorter_than_a_frame_does_not_reach_through_a_cover_that_goes_with_its_end()
    {
        using var game = Screens.Show("<Image name='buy' size='100'><with.Witness/></Image><Image name='cover' size='300'/>");
        using var input = InputAsset.Parse("""
            { "maps": [{ "name": "Player", "actions": [{ "name": "Click", "kind": "Button" }], "bindings": [{ "action": "Click", "path": "<Mouse>/leftButton" }] }] }
            """);
        // The cover lies on top when the button goes down and is gone once the release has been
        // handled. Were the target looked up only then, "buy" would get the click.
        input.FindAction("Click")!.Canceled.Add(_ => game.Find<Image>("cover").Object.SetActive(false));
        input.Enable();
        InputDevices.Report(Position, new Vector2(640, 360));
        InputDevices.Report(Left, true);
        InputDevices.Report(Left, false);
        game.Step();

        Assert.DoesNotContain("click", game.Find<Witness>().Seen);
    }

    [Fact]
    public void Only_the_left_button_clicks()
    {
        using var game = Screens.Show("<Image name='it' size='100'><with.Witness/></Image>");
        InputDevices.Report(Position, new Vector2(640, 360));
        InputDevices.Report(Right, true);
        InputDevices.Report(Right, false);
        game.Step();

        Assert.Equal(["enter", "down Right", "up Right"], game.Find<Witness>().Seen);
    }

    [Fact]
    public void A_click_needs_press_and_release_over_one_object()
    {
        using var game = Screens.Show("<Image name='one' at='-100 0' size='100'><with.Witness/></Image><Image name='two' at='100 0' size='100'/>");
        InputDevices.Report(Position, new Vector2(540, 360));
        InputDevices.Report(Left, true);
        InputDevices.Report(Position, new Vector2(740, 360));
        InputDevices.Report(Left, false);
        game.Step();

        // The release goes to the object that was pressed, although the pointer is over "two" by
        // then, and without a click because the two differ.
        Assert.Equal(["enter", "down Left", "exit", "up Left"], game.Find<Witness>().Seen);
    }

    /// <summary>Many click twice out of habit, and a screen opens faster than that.</summary>
    [Fact]
    public void The_second_half_of_a_double_click_reaches_no_screen_that_has_opened_since()
    {
        using var game = Screens.Show("""
            <Image name='opener' size='100'><with.Witness/></Image>
            <RectTransform name='screen' size='100'><with.Canvas/><with.Raycaster/><Image name='buy' size='100'><with.Witness/></Image></RectTransform>
            """);
        var (opener, buy, screen) = (game.Find<Witness>("opener"), game.Find<Witness>("buy"), game.Find<Canvas>("screen").Object);
        var middle = new Vector2(640, 360);
        // The screen has to be hidden first, as it lies over the opener and would take both
        // clicks.
        screen.SetActive(false);
        game.Click(middle);
        game.Click(middle);
        Assert.Equal(2, opener.Seen.Count(call => call == "click"));

        screen.SetActive(true);
        game.Click(middle);
        Assert.DoesNotContain("click", buy.Seen);
        // A screen accepts clicks only after it has been open for a while; half a second is
        // enough.
        game.Run(0.5f);
        game.Click(middle);
        Assert.Contains("click", buy.Seen);

        screen.SetActive(false);
        screen.SetActive(true);         // with the next question
        game.Click(middle);
        // Opening the same screen again starts the wait anew, so the one click from before stays
        // the only one.
        Assert.Single(buy.Seen, "click");
    }

    [Fact]
    public void Whoever_leaves_the_window_with_a_button_held_clicks_nothing()
    {
        using var game = Screens.Show("<Image name='it' size='100'><with.Witness/></Image>");
        InputDevices.Report(Position, new Vector2(640, 360));
        InputDevices.Report(Left, true);
        game.Step();
        // Losing the focus ends the press: there is a single "up", no click, and the release
        // reported afterwards adds nothing.
        game.Focus(false);
        InputDevices.Report(Left, false);
        game.Step();

        Assert.Equal(["enter", "down Left", "up Left"], game.Find<Witness>().Seen);
    }

    /// <summary>Tooltips and highlights end with the last event.</summary>
    [Fact]
    public void What_is_switched_off_below_the_pointer_hears_that_it_has_left()
    {
        using var game = Screens.Show("<Image name='it' size='100'><with.Witness/></Image>");
        var it = game.Find<Witness>();
        InputDevices.Report(Position, new Vector2(640, 360));
        game.Step();

        // Off and on again within one frame still counts as leaving, so the next step yields both
        // "exit" and "enter".
        it.Enabled = false;
        it.Enabled = true;
        game.Step();
        it.Object.SetActive(false);
        game.Step();
        it.Object.SetActive(true);
        game.Step(2);
        Objects.Destroy(it.Object);
        game.Step();

        // One pair each for the component switched off, the object switched off and the object
        // destroyed. The list can still be read after the last, as the test holds the component
        // itself.
        Assert.Equal(["enter", "exit", "enter", "exit", "enter", "exit"], it.Seen);
    }

    [Fact]
    public void The_nearest_object_upwards_takes_the_event()
    {
        using var game = Screens.Show("""
            <Image size="300"><with.Witness/>
              <Image size="200"><with.Witness/>
                <Label name="text" text="Text" size="100 50"/>
              </Image>
            </Image>
            """);
        game.Click("text");

        // The outer image comes first in this list, the inner one second. The label has no
        // handler, so the click climbs to the inner image and stops there.
        var seen = Objects.FindAll<Witness>();
        Assert.Empty(seen[0].Seen);
        Assert.Contains("click", seen[1].Seen);
    }

    /// <summary>Each row hides the object "back" from the pointer, or leaves it within reach.</summary>
    [Theory]
    [InlineData("<Image name='front' size='300'/>", "front")]
    [InlineData("<Image size='300' raycastTarget='false'/>", "back")]
    [InlineData("<Image size='300' color='#00000000' name='clear'/>", "clear")]
    [InlineData("<RectTransform size='300'><with.CanvasGroup blocksRaycasts='false'/><Image size='300'/></RectTransform>", "back")]
    [InlineData("<RectTransform size='300'><with.CanvasGroup alpha='0'/><Image name='faded' size='300'/></RectTransform>", "faded")]
    [InlineData("<RectTransform size='50' at='200 0'><with.RectMask/><Image size='900'/></RectTransform>", "back")]
    [InlineData("<RectTransform size='50' at='200 0'><with.RectMask/><Image name='free' maskable='false' size='900'/></RectTransform>", "free")]
    [InlineData("<RectTransform size='300'><with.Canvas/><Image size='300'/></RectTransform>", "back")]       // a canvas without a raycaster
    [InlineData("<RectTransform size='300'><with.Canvas enabled='false'/><with.Raycaster/><Image size='300'/></RectTransform>", "back")]
    [InlineData("<RectTransform size='300'><with.Canvas ownOrder='true' order='-1'/><with.Raycaster/><Image size='300'/></RectTransform>", "back")]
    [InlineData("<RectTransform size='300'><with.Canvas ownOrder='true' order='1'/><with.Raycaster/><Image name='above' size='300'/></RectTransform>", "above")]
    [InlineData("<Image name='turned' size='300 10' rot='0 0 45'/>", "back")]
    public void The_pointer_reaches_what_lies_on_top(string later, string expected)
    {
        using var game = Screens.Show($"<Image name='back' size='300'/>{later}");
        var hits = new List<UiHit>();
        EventSystem.Current.RaycastAll(new PointerEvent { Position = new Vector2(640, 400) }, hits);
        // The first hit is the topmost one.
        Assert.Equal(expected, hits[0].Object.Name);
    }

    [Fact]
    public void A_canvas_of_its_own_lifts_an_object_over_a_curtain_and_lets_it_down_again()
    {
        using var game = Screens.Show("<Image name='lifted' size='100'/><Image name='curtain' fill='0'/>");
        var o = game.Find<Image>("lifted").Object;
        Assert.Throws<GameRunException>(() => game.Click("lifted"));

        var canvas = o.Add<Canvas>();
        (canvas.OwnOrder, canvas.Order) = (true, 1);
        // A canvas of its own takes the object away from the raycaster of the outer canvas, so it
        // stays out of reach until it has a raycaster too.
        Assert.Throws<GameRunException>(() => game.Click("lifted"));
        var raycaster = o.Add<Raycaster>();
        game.Click("lifted");

        Objects.Destroy(raycaster);
        Objects.Destroy(canvas);
        game.Step();
        Assert.Throws<GameRunException>(() => game.Click("lifted"));
    }

    [Fact]
    public void Of_two_topmost_canvases_the_later_in_the_tree_lies_above()
    {
        const string canvas = "<RectTransform name='{0}'><with.Canvas/><with.Raycaster/><Image size='100'/></RectTransform>";
        // Screens.Show would put both into one outer canvas. Here a plain Transform is the root,
        // which makes each of them a topmost canvas.
        using var game = Headless.Start("Menus", content: new TextSource(("Scenes/Menus",
            $"<scene><Transform>{string.Format(CultureInfo.InvariantCulture, canvas, "first")}{string.Format(CultureInfo.InvariantCulture, canvas, "second")}</Transform></scene>")));
        game.Click("second");
        Assert.Throws<GameRunException>(() => game.Click("first"));

        // Moving "first" to the end of its siblings puts it above "second", which has the same
        // size and place.
        game.Find<RectTransform>("first").SetLast();
        game.Click("first");
    }

    [Fact]
    public void Dragging_a_list_takes_the_press_from_its_buttons()
    {
        using var game = Screens.Show("""
            <ScrollView content="@rows" size="200"><with.Image/>
              <Image name="rows" size="200 600" anchor="top"><with.Witness/></Image>
            </ScrollView>
            """);
        // A move of 5 pixels still counts as a click, while one of 60 becomes a drag: the list
        // takes over, and the row gets its "up" without a click.
        game.Drag("rows", new Vector2(0, 5));
        Assert.Contains("click", game.Find<Witness>().Seen);

        // The pointer hasn't left the rows since the first drag, so no second "enter" follows.
        game.Find<Witness>().Seen.Clear();
        game.Drag("rows", new Vector2(0, 60));
        Assert.Equal(["down Left", "up Left"], game.Find<Witness>().Seen);
    }

    [Fact]
    public void Controls_follow_the_pointer_on_a_canvas_that_stands_in_the_world()
    {
        using var game = Headless.Start("World", content: new TextSource(("Scenes/World", """
            <scene>
              <Camera pos="0 0 -10"/>
              <Canvas inWorld="true" scale="0.01" rot="0 60 0"><with.Raycaster/><Image size="200 50"><with.Slider max="8"/></Image></Canvas>
            </scene>
            """)));
        // The point lies half a unit from the centre along the canvas's own x axis, which a turn
        // by 60 degrees points to (cos 60, 0, -sin 60). At a scale of 0.01 that is 50 of the 200
        // units, so the slider stands at 150 / 200 of 8, which is 6.
        game.Click(new Vector3(0.5f * MathF.Cos(MathF.PI / 3), 0, -0.5f * MathF.Sin(MathF.PI / 3)));
        Assert.Equal(6, game.Find<Slider>().Value, 0.01f);
    }

    /// <summary>
    /// Implements all five pointer interfaces, so no event passes it on the way up to a parent.
    /// Only presses and releases note their button.
    /// </summary>
    internal sealed class Witness : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, IPointerClick
    {
        public List<string> Seen { get; } = [];

        public void OnPointerEnter(PointerEvent e) => Seen.Add("enter");
        public void OnPointerExit(PointerEvent e) => Seen.Add("exit");
        public void OnPointerDown(PointerEvent e) => Seen.Add($"down {e.Button}");
        public void OnPointerUp(PointerEvent e) => Seen.Add($"up {e.Button}");
        public void OnPointerClick(PointerEvent e) => Seen.Add("click");
    }
}
