/*
 * Plays a user at buttons, toggles, sliders, lists and text fields without a window. Tests show a
 * piece of markup, report mouse and keyboard input, and let the game step so that the controls
 * react. Reports made before one step are handled together in that frame, which several tests use
 * on purpose. The expected numbers follow from a screen of 1280 by 720 whose middle is 640, 360,
 * with heights counted upwards.
 */
using System.Numerics;

namespace Engine.Tests;

[Collection("Engine")]
public sealed class ControlTests
{
    /// <summary>
    /// The view covers 540 to 740 across and 260 to 460 upwards. Its rows are 600 high in a view of
    /// 200, which leaves 400 to scroll.
    /// </summary>
    private const string List = """
        <ScrollView name="list" content="@rows" horizontal="false" size="200"><with.Image/>
          <Image name="rows" anchor="top" size="200 600"/>
        </ScrollView>
        """;

    /// <summary>
    /// The text fills the field, so its left edge is at 540 and its right edge at 740. The caret
    /// tests depend on both.
    /// </summary>
    private const string Field = "<Image name='field' size='200 40'><with.InputField display='@text' caret='@caret'/><PlainText name='text' align='left' fill='0'><Image name='caret' anchor='left' size='2 24'/></PlainText></Image>";

    [Fact]
    public void A_press_reaches_a_disabled_control_but_does_not_click()
    {
        using var game = Screens.Show("<Image name='it' size='100'><with.TracingButton interactable='false'/></Image>");
        var button = game.Find<TracingButton>();
        var clicks = 0;
        button.Click.Add(() => clicks++);
        // Press and release arrive in the same frame, and neither may be lost.
        InputDevices.Report(InputDevices.Mouse["position"], new Vector2(640, 360));
        InputDevices.Report(InputDevices.Mouse["leftButton"], true);
        InputDevices.Report(InputDevices.Mouse["leftButton"], false);
        game.Step();

        Assert.Equal((1, 0), (button.Presses, clicks));
        // The single entry shows that the button started out disabled, without passing through the
        // normal state first.
        Assert.Equal([ControlState.Disabled], button.States);
    }

    [Fact]
    public void States_follow_the_pointer_and_the_groups_around()
    {
        using var game = Screens.Show("<RectTransform name='group' size='300'><with.CanvasGroup/><Image name='it' size='100'><with.TracingButton/></Image></RectTransform>");
        game.Click("it");
        game.Find<CanvasGroup>().Interactable = false;
        game.Step();
        game.Find<CanvasGroup>().Interactable = true;
        game.Step();

        // The start, then pointer over it, down and up, then the group off and on. The last state
        // is Highlighted, not Normal, because the pointer still rests on the button.
        Assert.Equal([ControlState.Normal, ControlState.Highlighted, ControlState.Pressed, ControlState.Highlighted, ControlState.Disabled, ControlState.Highlighted], game.Find<TracingButton>().States);
    }

    [Fact]
    public void A_control_that_its_group_had_hidden_is_not_grey_when_it_comes_back_in_a_moving_menu()
    {
        using var game = Screens.Show("<RectTransform size='300'><with.CanvasGroup/><Image size='100'><with.TracingButton/></Image></RectTransform>");
        // Two switches are tested: the group turns off while it is invisible, and the button
        // itself turns off in the frame in which the group returns. Neither may reach OnState, the
        // second because KeepsLook is set.
        var (group, button) = (game.Find<CanvasGroup>(), game.Find<TracingButton>());
        (group.Alpha, group.Interactable) = (0, false);
        game.Step();
        (group.Alpha, group.Interactable) = (1, true);
        (button.KeepsLook, button.Interactable) = (true, false);
        game.Step();

        Assert.Equal([ControlState.Normal], button.States);
    }

    [Fact]
    public void Toggles_of_a_group_take_turns_and_show_their_pages()
    {
        using var game = Screens.Show("""
            <RectTransform name="tabs" size="300"><with.ToggleGroup/>
              <Image name="first" at="-60 0" size="100"><with.Toggle group="@tabs" page="@one" isOn="true"/></Image>
              <Image name="second" at="60 0" size="100"><with.Toggle group="@tabs" page="@two"/></Image>
              <RectTransform name="one"/><RectTransform name="two" active="false"/>
            </RectTransform>
            """);
        var changes = new List<bool>();
        game.Find<Toggle>("first").Changed.Add(changes.Add);

        // The second click hits the tab already chosen and must not switch it off. The first tab
        // therefore reports a single change, to false.
        game.Click("second");
        game.Click("second");
        Assert.Equal((false, true), (game.Find<RectTransform>("one").Object.ActiveSelf, game.Find<RectTransform>("two").Object.ActiveSelf));
        Assert.Equal([false], changes);
    }

    [Fact]
    public void A_tab_that_was_chosen_while_its_page_was_closed_stays_chosen()
    {
        using var game = Screens.Show("""
            <RectTransform name="tabs" active="false" size="300"><with.ToggleGroup/>
              <Image name="first"><with.Toggle group="@tabs"/></Image>
              <Image name="second"><with.Toggle isOn="true" group="@tabs"/></Image>
            </RectTransform>
            """);
        // The tabs lie in an inactive object, so the search has to include inactive ones.
        var tabs = Objects.FindAll<Toggle>(inactive: true);
        // At this moment both toggles are on, since the markup had chosen the second. When the
        // group wakes up it must keep the later choice and not the one from the markup.
        tabs[0].IsOn = true;
        tabs[0].Transform.Parent!.Object.SetActive(true);
        Assert.Equal([true, false], tabs.Select(tab => tab.IsOn));
    }

    [Fact]
    public void A_control_that_is_hidden_and_shown_below_the_pointer_can_be_pressed()
    {
        using var game = Screens.Show("<Image name='it' size='100'><with.TracingButton/></Image>");
        var button = game.Find<TracingButton>();
        game.Click("it");
        button.Object.SetActive(false);
        button.Object.SetActive(true);
        // Cleared after the object is back, so whatever hiding and showing reported is left out of
        // the comparison.
        button.States.Clear();
        game.Click("it");
        Assert.Equal([ControlState.Pressed, ControlState.Highlighted], button.States);
    }

    [Fact]
    public void A_slider_follows_the_pointer_and_shows_its_value_while_it_is_disabled()
    {
        using var game = Screens.Show("<Image name='line' size='200 20'><with.Slider filling='@bar' max='10' whole='true'/><Image name='bar' raycastTarget='false' fill='0'/></Image>");
        var slider = game.Find<Slider>();
        // Dragging from the middle, the pointer ends at 143 of 200, so 0.715 of 10 is 7.15, which
        // becomes the whole number 7.
        game.Drag("line", new Vector2(43, 0));
        Assert.Equal(7, slider.Value);

        slider.Enabled = false;
        // 25 is held to the limit of 10, and the bar fills up although the slider is disabled.
        slider.Value = 25;
        Assert.Equal((10, 1), (slider.Value, game.Find<Image>("bar").FillAmount));
    }

    [Fact]
    public void A_slider_keeps_the_value_that_a_file_names_before_its_limits()
    {
        // The value stands before the limit in the markup, so it has to survive the time in which
        // max is not yet 10.
        using var game = Screens.Show("<Slider name='line' value='5' max='10'/>");
        Assert.Equal(5, game.Find<Slider>().Value);
    }

    [Fact]
    public void A_thrown_list_glides_on_and_stops_at_its_end()
    {
        using var game = Screens.Show(List);
        var list = game.Find<ScrollView>();
        var moves = 0;
        list.Changed.Add(_ => moves++);
        // 80 of the 400 that can be scrolled takes the position from 1, the start, to 0.8. The
        // range leaves room for a little gliding within the drag.
        game.Drag("list", new Vector2(0, 80));
        var released = list.NormalizedPosition.Y;
        Assert.InRange(released, 0.7f, 0.85f);

        game.Run(seconds: 0.3f);
        Assert.True(list.NormalizedPosition.Y < released - 0.05f);

        // These drags add 270 to the first 80; the glide has to cover what is missing to the end
        // at 0.
        game.Drag("list", new Vector2(0, 90));
        game.Drag("list", new Vector2(0, 90));
        game.Drag("list", new Vector2(0, 90));
        game.Run(seconds: 3);
        Assert.Equal(0, list.NormalizedPosition.Y, 1e-3f);

        // Once at rest, the list must stop reporting changes.
        var settled = moves;
        game.Run(seconds: 1);
        Assert.Equal(settled, moves);
    }

    [Fact]
    public void A_list_pulled_over_its_end_gives_way_and_springs_back()
    {
        using var game = Screens.Show(List);
        var rows = game.Find<RectTransform>("rows");
        // The list is at its start and is pulled down by 100. It follows by 20 to 60, which shows
        // the resistance beyond the end.
        InputDevices.Report(InputDevices.Mouse["position"], new Vector2(640, 440));
        InputDevices.Report(InputDevices.Mouse["leftButton"], true);
        game.Step();
        InputDevices.Report(InputDevices.Mouse["position"], new Vector2(640, 340));
        game.Step();
        Assert.InRange(rows.AnchoredPosition.Y, -60, -20);

        InputDevices.Report(InputDevices.Mouse["leftButton"], false);
        game.Run(seconds: 1);
        Assert.Equal(0, rows.AnchoredPosition.Y, 0.01f);
    }

    [Fact]
    public void A_list_that_has_become_short_lies_at_its_start()
    {
        using var game = Screens.Show(List);
        var list = game.Find<ScrollView>();
        // Scrolled to the end first, so that shrinking the rows leaves them far from where they
        // belong.
        list.NormalizedPosition = Vector2.Zero;
        game.Find<RectTransform>("rows").SizeDelta = new Vector2(200, 100);
        game.Run(seconds: 1);
        // Rows of 100 hang from the upper edge of the view at 460 and so reach down to 360.
        Assert.Equal((540, 360, 740, 460), game.EdgesOf("rows"));

        // Rows shorter than the view have nowhere to go, so neither setting the position nor
        // dragging may move them for good.
        list.NormalizedPosition = Vector2.Zero;
        game.Drag("list", new Vector2(0, 50));
        game.Run(seconds: 1);
        Assert.Equal((540, 360, 740, 460), game.EdgesOf("rows"));
    }

    [Fact]
    public void The_handle_of_a_bar_follows_from_where_it_was_grabbed()
    {
        using var game = Screens.Show("""
            <ScrollView content="@rows" horizontal="false" verticalBar="@bar" size="200"><Image name="rows" anchor="top" size="200 400"/></ScrollView>
            <ScrollBar name="bar" handle="@handle" at="150 0" size="10 200"><with.Image/><Image name="handle" fill="0"/></ScrollBar>
            """);
        // Half of the content is visible, so the handle covers the upper half of the bar, 360 to
        // 460. It is grabbed 10 below its top, and the press alone must not move it.
        InputDevices.Report(InputDevices.Mouse["position"], new Vector2(790, 450));
        InputDevices.Report(InputDevices.Mouse["leftButton"], true);
        game.Step();
        Assert.Equal(1, game.Find<ScrollView>().NormalizedPosition.Y);

        // The handle has 100 of free way; 50 down is half of it.
        InputDevices.Report(InputDevices.Mouse["position"], new Vector2(790, 400));
        game.Step(2);
        Assert.Equal((0.5f, 0.5f), (game.Find<ScrollView>().NormalizedPosition.Y, game.Find<ScrollBar>().Value));
    }

    [Fact]
    public void The_wheel_moves_a_list_as_far_as_it_goes()
    {
        using var game = Screens.Show(List);
        InputDevices.Report(InputDevices.Mouse["position"], new Vector2(640, 360));
        InputDevices.Report(InputDevices.Mouse["scroll"], new Vector2(0, -1));
        // The wheel is back at zero before the frame begins, so its turn must be kept and not just
        // the last report read. One unit moves the rows by 90.
        InputDevices.Report(InputDevices.Mouse["scroll"], Vector2.Zero);
        game.Run(seconds: 1);
        Assert.Equal(90, game.Find<RectTransform>("rows").AnchoredPosition.Y, 0.1f);

        // Five units would be 450 upwards, far more than the 90 available, so the list stops at 0.
        InputDevices.Report(InputDevices.Mouse["scroll"], new Vector2(0, 5));
        game.Run(seconds: 1);
        Assert.Equal(0, game.Find<RectTransform>("rows").AnchoredPosition.Y, 0.1f);
    }

    [Fact]
    public void A_selected_field_takes_what_is_typed()
    {
        using var game = Screens.Show(Field);
        game.Find<InputField>().MaxLength = 4;
        var submitted = "";
        game.Find<InputField>().Submitted.Add(text => submitted = text);
        // Typed before the field is selected, so this letter must not appear.
        InputDevices.ReportTyped('x');
        game.Step();

        game.Click("field");
        // The limit of 4 keeps "Rowa", Backspace leaves "Row", and Enter submits it and ends the
        // typing, so the y below is ignored.
        foreach (var character in "Rowan")
            InputDevices.ReportTyped(character);
        game.Step();
        game.Press(Key.Backspace);
        game.Press(Key.Enter);
        Assert.Equal(("Row", "Row"), (game.TextOf("text"), submitted));

        InputDevices.ReportTyped('y');
        game.Step();
        Assert.Equal("Row", game.TextOf("text"));
    }

    [Fact]
    public void The_caret_moves_by_whole_letters_and_keys_repeat_while_they_are_held()
    {
        using var game = Screens.Show(Field);
        game.Click("field");
        // The accent is a character of its own after the e, and the last sign consists of two
        // halves that are reported one by one. Backspace has to remove both halves together.
        Type("Re\u0301n\U0001F600");
        game.Press(Key.Backspace);
        // Two steps left pass the n and the e with its accent, so the new letter lands behind the
        // R.
        game.Press(Key.LeftArrow);
        game.Press(Key.LeftArrow);
        Type("a");
        Assert.Equal("Rae\u0301n", game.TextOf("text"));

        // Delete takes the e along with its accent, and after Home it takes the R.
        game.Press(Key.Delete);
        game.Press(Key.Home);
        game.Press(Key.Delete);
        Assert.Equal("an", game.TextOf("text"));

        game.Press(Key.End);
        Type("other name");
        // One press is held down. Emptying the 12 letters of "another name" within a second needs
        // the key to repeat.
        InputDevices.Report(Key.Backspace, true);
        game.Run(seconds: 1);
        InputDevices.Report(Key.Backspace, false);
        Assert.Equal("", game.TextOf("text"));

        void Type(string text)
        {
            foreach (var character in text)
                InputDevices.ReportTyped(character);
            game.Step();
        }
    }

    [Fact]
    public void A_click_puts_the_caret_between_letters_and_long_texts_keep_it_in_sight()
    {
        using var game = Screens.Show(Field);
        game.Find<InputField>().Text = "ab";
        // 8 to the right of where the text begins, between the two letters. The dash is reported
        // in the same frame, so the click must have placed the caret before it is inserted.
        InputDevices.Report(InputDevices.Mouse["position"], new Vector2(548, 360));
        InputDevices.Report(InputDevices.Mouse["leftButton"], true);
        InputDevices.Report(InputDevices.Mouse["leftButton"], false);
        InputDevices.ReportTyped('-');
        game.Step();
        Assert.Equal("a-b", game.TextOf("text"));

        for (var i = 0; i < 50; i++)
            InputDevices.ReportTyped('m');
        game.Step();
        // 50 letters are wider than the field, so the text shifts and the caret stays at the right
        // edge. Home brings the beginning back, with the caret at 540.
        Assert.Equal(740, game.Find<RectTransform>("caret").WorldArea.X, 0.1f);
        game.Press(Key.Home);
        Assert.Equal(540, game.Find<RectTransform>("caret").WorldArea.X, 0.1f);
    }

    [Fact]
    public void A_closed_screen_takes_no_letters()
    {
        using var game = Screens.Show(Field);
        game.Click("field");
        // The field was selected before its canvas is switched off, so being selected is not
        // enough to receive letters.
        game.Find<Canvas>().Enabled = false;
        InputDevices.ReportTyped('a');
        game.Step();
        Assert.Equal("", game.TextOf("text"));
    }

    [Fact]
    public void A_list_stays_where_it_was_scrolled_before_its_rows_were_placed()
    {
        // The height of the rows comes from the layout and is 300 once that has run, which leaves
        // 100 to scroll. Limiting the offset of 60 before then would push it back to 0.
        using var game = Screens.Show("""
            <ScrollView content="@rows" horizontal="false" size="200">
              <VerticalLayout name="rows" anchor="wide top" size="0 auto" at="0 60"><Image size="200 300"/></VerticalLayout>
            </ScrollView>
            """);
        game.Run(seconds: 1);

        Assert.Equal(60, game.Find<VerticalLayout>().Transform is RectTransform rows ? rows.AnchoredPosition.Y : 0);
    }

    [Fact]
    public void A_steady_screen_allocates_nothing()
    {
        using var game = Screens.Show($"""
            {List}
            <HorizontalLayout anchor="top" spacing="4"><Image size="40"><with.Button/></Image><Label text="Costs &lt;color=gold&gt;12&lt;/color&gt;"/><PlainText text="x"/></HorizontalLayout>
            """);
        // The first second lets layout, texts and buffers settle, so that what is made once does
        // not count.
        game.Run(seconds: 1);
        // Counts this thread alone, so work on others does not disturb the measurement. Nothing
        // that allocates may be put between here and the comparison.
        var before = GC.GetAllocatedBytesForCurrentThread();
        game.Step(frames: 60);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>
    /// Keeps the order of states and the number of presses, so tests can check what a button was
    /// told and not just how it ended.
    /// </summary>
    internal sealed class TracingButton : Button
    {
        public List<ControlState> States { get; } = [];
        public int Presses { get; private set; }

        public override void OnState(ControlState s, bool instant)
        {
            States.Add(s);
            base.OnState(s, instant);
        }

        public override void OnPointerDown(PointerEvent e)
        {
            base.OnPointerDown(e);
            Presses++;
        }
    }
}
