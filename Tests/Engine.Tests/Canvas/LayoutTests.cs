/*
 * Checks where rectangles end up on a canvas: by their own attributes, by the scale of the canvas,
 * and by layout groups and aspect fitters. Each test shows a small tree through Screens.Show, on a
 * screen of 1280 x 720 unless it gives another, and most compare the result of EdgesOf, which is
 * left, bottom, right, top in pixels from the lower left corner. EdgesOf rounds to two decimals,
 * so those tuples can be compared exactly. Tests that change something afterwards step or resize
 * the game before they read again.
 */
using System.Numerics;

namespace Engine.Tests;

[Collection("Engine")]
public sealed class LayoutTests
{
    /// <summary>
    /// Offsets count from the anchor, which is the centre if none is given: at='10 20' puts the
    /// middle at 650, 380, so a width of 100 runs from 600 to 700. The margins of fill run left,
    /// right, top, bottom: 1280 - 30 = 1250 and 720 - 20 = 700. Along a stretched direction the
    /// size is added to that of the parent, so -40 leaves 1240.
    /// </summary>
    [Theory]
    [InlineData("anchor='top left' at='10 -20' size='100 50'", 10, 650, 110, 700)]
    [InlineData("anchor='bottom right' at='-10 20' size='100 50'", 1170, 20, 1270, 70)]
    [InlineData("at='10 20' size='100 50'", 600, 355, 700, 405)]
    [InlineData("fill='10 30 20 40'", 10, 40, 1250, 700)]
    [InlineData("anchor='wide top' at='0 -20' size='-40 50'", 20, 650, 1260, 700)]
    [InlineData("anchor='tall left' size='80 -100'", 0, 50, 80, 670)]
    public void Attributes_place_a_rectangle(string attributes, float left, float bottom, float right, float top)
    {
        using var game = Screens.Show($"<Image name='it' {attributes}/>");
        Assert.Equal((left, bottom, right, top), game.EdgesOf("it"));
    }

    /// <summary>
    /// The reference size is 1280 x 720. Without a match the smaller ratio wins: 1024 x 768 gives
    /// 0.8 and 1.067, so the scale is 0.8 and the height 768 / 0.8 = 960 units. A match of 0 takes
    /// the ratio of the widths, 1600 / 1280 = 1.25, and a match of 1 that of the heights.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, null, 1, 1280, 720)]
    [InlineData(2560, 1440, null, 2, 1280, 720)]
    [InlineData(1024, 768, null, 0.8, 1280, 960)]       // at least the reference size in both directions
    [InlineData(1600, 720, null, 1, 1600, 720)]
    [InlineData(1600, 720, 0f, 1.25, 1280, 576)]
    [InlineData(1024, 768, 1f, 1.066667, 960, 720)]
    public void The_canvas_covers_the_screen_in_units_of_its_own(int width, int height, float? match, float scale, float units, float unitsHigh)
    {
        using var game = Screens.Show("", width, height);
        var canvas = game.Find<Canvas>();
        canvas.Object.Add<CanvasScaler>().MatchWidthOrHeight = match;
        game.Step();

        Assert.Equal(scale, canvas.ScaleFactor, 1e-4f);
        Assert.Equal(new Rect(0, 0, width, height), canvas.PixelRect);
        Assert.Equal(units, ((RectTransform)canvas.Transform).Rect.Width, 0.1f);
        Assert.Equal(unitsHigh, ((RectTransform)canvas.Transform).Rect.Height, 0.1f);
    }

    [Fact]
    public void A_new_window_size_moves_everything_in_the_same_frame()
    {
        using var game = Screens.Show("<Image name='it' anchor='top right' size='100'/>");
        game.Resize(640, 360);
        // Half the window means half the scale, so 100 units cover 50 pixels. The test takes no
        // step of its own after Resize.
        Assert.Equal((590, 310, 640, 360), game.EdgesOf("it"));
    }

    [Fact]
    public void A_row_shares_free_room_and_leaves_inactive_children_out()
    {
        using var game = Screens.Show("""
            <HorizontalLayout fill="0" spacing="10" padding="20 20 0 0" align="left">
              <Image name="fixed" size="100 50"/>
              <Image active="false" size="500 50"/>
              <Image name="wide" size="10 50"><with.LayoutElement flexibleWidth="1"/></Image>
            </HorizontalLayout>
            """);
        // The inactive child takes neither its 500 units nor a gap: the wide one starts at 20 +
        // 100 + 10 = 130 and, as the only flexible child, grows up to the right padding at 1260.
        Assert.Equal((20, 335, 120, 385), game.EdgesOf("fixed"));
        Assert.Equal((130, 335, 1260, 385), game.EdgesOf("wide"));
    }

    /// <summary>
    /// Children fill a group of 200 x 100 from the upper left unless align or reverse says
    /// otherwise. Where 160 of padding leaves 40 for two children of 30, each shrinks to 20. In the
    /// last row four cells fit, 4 * 40 + 3 * 10 = 190, and stretching widens them to (200 - 30) / 4
    /// = 42.5, so the second starts at 52.5.
    /// </summary>
    [Theory]
    [InlineData("HorizontalLayout", "spacing='10' align='bottomRight'", 170, 0, 200, 20)]
    [InlineData("HorizontalLayout", "spacing='10' reverse='true'", 0, 80, 30, 100)]
    [InlineData("HorizontalLayout", "stretchWidth='true' stretchHeight='true'", 100, 0, 200, 100)]
    [InlineData("HorizontalLayout", "stretchWidth='true' padding='0 160 0 0'", 20, 80, 40, 100)]     // too narrow for both
    [InlineData("VerticalLayout", "spacing='10'", 0, 50, 30, 70)]
    [InlineData("VerticalLayout", "spacing='10' align='bottom'", 85, 0, 115, 20)]
    [InlineData("GridLayout", "cellSize='40 30' spacing='5 5' columns='1'", 0, 35, 40, 65)]
    [InlineData("GridLayout", "cellSize='40 30' spacing='5 5'", 45, 70, 85, 100)]
    [InlineData("GridLayout", "cellSize='40 30' spacing='10 5' stretchWidth='true'", 52.5f, 70, 95, 100)]
    public void Groups_place_their_second_child(string group, string attributes, float left, float bottom, float right, float top)
    {
        using var game = Screens.Show($"""
            <{group} {attributes} anchor="bottom left" size="200 100">
              <Image size="30 20"/>
              <Image name="second" size="30 20"/>
            </{group}>
            """);
        Assert.Equal((left, bottom, right, top), game.EdgesOf("second"));
    }

    [Fact]
    public void A_group_that_is_on_for_one_frame_leaves_its_children_in_their_places()
    {
        using var game = Screens.Show("""
            <HorizontalLayout name="row" enabled="false" anchor="bottom left" size="200 20" spacing="5"><Image size="20"/><Image name="card" size="20"/></HorizontalLayout>
            """);
        var row = game.Find<HorizontalLayout>("row");
        // While the group is off, the card stands by its own anchor in the middle of the row, at
        // 100 - 10 = 90.
        Assert.Equal((90, 0, 110, 20), game.EdgesOf("card"));

        row.Enabled = true;
        game.Step();
        row.Enabled = false;
        game.Step();
        // The place from the one active frame, 20 + 5 = 25, outlasts the group that set it.
        Assert.Equal((25, 0, 45, 20), game.EdgesOf("card"));
    }

    [Fact]
    public void What_is_moved_in_a_group_stays_there_until_its_place_changes()
    {
        using var game = Screens.Show("""
            <HorizontalLayout name="row" anchor="bottom left" size="200 20" spacing="5"><Image name="first" size="20"/><Image name="card" size="20"/></HorizontalLayout>
            """);
        game.Find<RectTransform>("card").AnchoredPosition += new Vector2(0, 7);
        // The wider row is laid out again, but the card's place in it is still 25, so the 7 units
        // it was lifted by survive.
        game.Find<RectTransform>("row").SizeDelta = new Vector2(300, 20);
        game.Step();
        Assert.Equal((25, 7, 45, 27), game.EdgesOf("card"));

        game.Find<RectTransform>("first").Object.SetActive(false);
        game.Step();
        // Without the first child the card's place becomes 0, and being placed anew also drops the
        // lift.
        Assert.Equal((0, 0, 20, 20), game.EdgesOf("card"));
    }

    [Fact]
    public void Without_a_size_the_content_decides()
    {
        using var game = Screens.Show("""
            <VerticalLayout name="box" anchor="bottom left" padding="4 4 4 4" spacing="2">
              <HorizontalLayout><Image size="30 20"/><Image size="50 10"/></HorizontalLayout>
              <Image size="auto 40"/>
            </VerticalLayout>
            """);
        // Width is 30 + 50 from the inner row plus 4 + 4 of padding, 88; height is 20 + 2 + 40
        // plus 8, 70.
        Assert.Equal((0, 0, 88, 70), game.EdgesOf("box"));
    }

    /// <summary>
    /// Height has to follow from the width: at 100 units two cells of 40 fit side by side, so three
    /// need two rows of 30, and the text breaks into two lines of 20. The image of 10 below lifts
    /// the row to 10.
    /// </summary>
    [Theory]
    [InlineData("<GridLayout size='100 auto' cellSize='40 30'><Image/><Image/><Image/></GridLayout>", 60)]
    [InlineData("<Label size='100 auto' fontSize='20' lineHeight='1' wrap='true' text='Strikes all enemies'/>", 40)]
    public void A_row_is_as_high_as_what_wraps_in_it(string content, float height)
    {
        using var game = Screens.Show($"""
            <VerticalLayout anchor="bottom left"><HorizontalLayout name="row">{content}</HorizontalLayout><Image size="10"/></VerticalLayout>
            """);
        Assert.Equal((0, 10, 100, 10 + height), game.EdgesOf("row"));
    }

    [Fact]
    public void What_a_group_has_stretched_stays_so_until_its_content_changes()
    {
        using var game = Screens.Show("<VerticalLayout stretchWidth='true' anchor='bottom left' size='300 100'><Label name='label' text='Health'/></VerticalLayout>");
        game.Find<VerticalLayout>().Enabled = false;
        game.Step();
        Assert.Equal(300, game.Find<RectTransform>("label").Rect.Width);

        game.Find<Label>().Text = "Strength";
        // New text makes the label measure itself again, which ends the width of 300 left by the
        // disabled group.
        game.Step();
        Assert.Equal(game.Find<Label>().PreferredWidth, game.Find<RectTransform>("label").Rect.Width);
    }

    [Fact]
    public void Neighbours_make_room_for_a_width_that_follows_from_the_height()
    {
        using var game = Screens.Show("""
            <HorizontalLayout name="row" stretchHeight="true" anchor="bottom left" size="500 200">
              <Image size="30 20"><with.AspectFitter mode="WidthFromHeight" ratio="2"/></Image>
              <Image name="next" size="20"/>
            </HorizontalLayout>
            """);
        // The row's height of 200 times the ratio 2 makes the first child 400 wide, not the 30 it
        // was given, and its neighbour has to start behind that.
        Assert.Equal((400, 0, 420, 200), game.EdgesOf("next"));

        game.Find<RectTransform>("row").SizeDelta = new Vector2(500, 100);
        game.Step();
        Assert.Equal((200, 0, 220, 100), game.EdgesOf("next"));
    }

    [Fact]
    public void Groups_follow_a_parent_that_only_grows_with_the_window()
    {
        using var game = Screens.Show("<RectTransform fill='0'><HorizontalLayout fill='0' align='topRight'><Image name='it' size='20'/></HorizontalLayout></RectTransform>");
        game.Resize(1600, 720);
        Assert.Equal((1580, 700, 1600, 720), game.EdgesOf("it"));
    }

    /// <summary>
    /// On a parent of 1280 x 720, Cover takes the longer side, 360 - 640 = -280 up to 1000, and
    /// Inside the shorter one, 640 - 360 = 280 up to 1000.
    /// </summary>
    [Theory]
    [InlineData("Cover", 0, -280, 1280, 1000)]
    [InlineData("Inside", 280, 0, 1000, 720)]
    public void An_aspect_fitter_keeps_proportions(string mode, float left, float bottom, float right, float top)
    {
        using var game = Screens.Show($"<Image name='it'><with.AspectFitter mode='{mode}' ratio='1'/></Image>");
        Assert.Equal((left, bottom, right, top), game.EdgesOf("it"));
    }
}
