/*
 * Checks how wide a Label measures its text, where it breaks lines, when it shrinks and how it
 * treats tags and icons. Each test starts a game of its own, from markup through Screens.Show or
 * bare through Headless.Start, and its using ends that game again. PreferredSize measures a text
 * that is handed to it, while Lines and RenderedWidth describe the label's own text and are read
 * after LayoutNow. The shared collection keeps xUnit from running these tests beside others of the
 * same collection.
 */
using System.Numerics;

namespace Engine.Tests;

[Collection("Engine")]
public sealed class TextTests
{
    [Theory]
    [InlineData("a<b>b</b>", "ab", true)]                    // bold letters are wider
    [InlineData("<color=gold>gold</color>", "gold", false)]
    [InlineData("<color=#FF0000>open", "open", false)]
    [InlineData("<sprite=\"Nothing\" index=0>x", "x", false)]
    [InlineData("1 < 2 > 0", "1 < 2 > 0", false)]
    [InlineData("<wrong>", "<wrong>", false)]
    [InlineData("<color=gold>1<color=gold>2<color=gold>3<color=gold>4<color=gold>5<color=gold>6<color=gold>7<color=gold>8<color=gold>9", "123456789", false)]
    [InlineData("line\r", "line", false)]                     // what fonts have no picture for
    [InlineData("so\u00ADft\uFE0F\u200D", "soft", false)]
    [InlineData("Rene\u0301e", "Ren\u00E9e", false)]
    public void Tags_take_no_room_and_others_are_shown(string text, string shown, bool isWider)
    {
        using var game = Screens.Show($"<Label name='label'/><PlainText name='plain'/>");
        var label = game.Find<Label>("label");
        // Escape makes the expected text literal, so one that holds angle brackets is measured
        // letter by letter too. Equal widths then mean that tags and characters without a picture
        // added nothing.
        float width = label.PreferredSize(text).X, plain = label.PreferredSize(Label.Escape(shown)).X;
        Assert.True(isWider ? width > plain : MathF.Abs(width - plain) < 0.01f, $"{width} and {plain}");
    }

    [Fact]
    public void A_background_lies_behind_the_icon_before_it()
    {
        using var game = Headless.Start(content: new TextSource
        {
            Assets = (type, name) =>
                type == typeof(Sprite) && name.StartsWith("Icons/", StringComparison.Ordinal) ? new Sprite(name, Texture.White, new Rect(0, 0, 1, 1), default) : null,
        });
        var label = new SceneObject("label", new SceneObject("canvas").Add<Canvas>().Transform).Add<Label>();
        const string icon = "<sprite=\"SwordIcon\" index=0>";
        // An icon has to take room by itself, otherwise the comparison that follows would hold for
        // two icons without width and prove nothing about backgrounds.
        Assert.True(label.PreferredSize(icon).X > 0);
        Assert.Equal(label.PreferredSize(icon + "x"), label.PreferredSize(icon + "<sprite=\"BuffBgIcon\" index=0>x"));

        label.Text = icon + "<sprite=\"BuffBgIcon\" index=0>";
        game.Step();
        // The background comes second in the text and yet is the first child, which puts it behind
        // the sword.
        Assert.Equal("BuffBgIcon", label.Transform.Child(0).Object.Name);

        // Icons are objects of their own below the label, so they have to be switched off and on
        // with it.
        label.Enabled = false;
        Assert.All(label.Object.GetAllInChildren<LabelIcon>(), part => Assert.False(part.Enabled));
        label.Enabled = true;
        Assert.All(label.Object.GetAllInChildren<LabelIcon>(), part => Assert.True(part.Enabled));
    }

    [Fact]
    public void A_foreign_name_cannot_bring_tags_along()
    {
        using var game = Screens.Show("<Label name='label'/>");
        var label = game.Find<Label>("label");
        // Escaped, the tag counts as 15 more letters beside the three of the name, hence the
        // factor. Had it worked as a tag, both widths would be equal.
        Assert.True(label.PreferredSize(Label.Escape("<color=#FF0000>Eve")).X > label.PreferredSize("Eve").X * 3);
    }

    [Fact]
    public void Lines_tell_how_many_characters_they_have()
    {
        using var game = Screens.Show("<Label name='label' text='Hello &lt;b&gt;big&lt;/b&gt; world&#10;again' wrap='true' fontSize='20' size='90 200'/>");
        var label = game.Find<Label>("label");
        label.LayoutNow();

        // Blanks and line ends between two lines begin the second one.
        Assert.Equal([9, 6, 6], label.Lines.Select(line => line.CharacterCount));
        // "Hello big" has 9 characters, " world" has 6 and the line end with "again" has 6, which
        // makes 21. The two bold tags are not counted, and the line end counts like the blank in
        // the expected text.
        Assert.Equal("Hello big world again".Length, label.Lines.Sum(line => line.CharacterCount));
        Assert.Equal(label.Lines.Max(line => line.Width), label.RenderedWidth);

        label.Text = "Hello";
        Assert.False(label.HasLayout);
    }

    [Fact]
    public void Long_text_wraps_and_then_shrinks_until_it_fits()
    {
        using var game = Screens.Show("<Label name='label' fontSize='20' wrap='true' shrinkToFit='true' size='200 60' text='Deals damage to all enemies and heals the weakest ally of the whole party'/>");
        var label = game.Find<Label>("label");
        label.LayoutNow();
        Assert.InRange(label.Lines.Count, 3, 4);
        Assert.InRange(label.RenderedWidth, 100, 200);
        // The preferred height stays above the 60 of the box although the text was shrunk into it,
        // so it is not the height of the shrunk text.
        Assert.True(label.PreferredHeight > 60);
    }

    [Theory]
    [InlineData("Unbreakable", 1)]                  // shrinks rather than being cut
    [InlineData("Unbreakableunbreakableunbreakable", 5)]        // too long for any size, so it keeps its own
    public void Words_are_cut_only_where_shrinking_does_not_help(string text, int lines)
    {
        using var game = Screens.Show($"<Label name='label' fontSize='20' wrap='true' shrinkToFit='true' size='80 200' text='{text}'/>");
        var label = game.Find<Label>("label");
        label.LayoutNow();
        // Eleven letters fit into a width of 80 once they are smaller, so they stay on one line.
        // For 33 letters no allowed size is small enough, and they are cut at the full size of 20.
        Assert.Equal(lines, label.Lines.Count);
    }

    [Fact]
    public void Japanese_wraps_without_blanks_but_not_before_a_full_stop()
    {
        using var game = Screens.Show("<Label name='label' fontSize='20' wrap='true' size='200 200' text='勇者の物語。'/>");
        var label = game.Find<Label>("label");
        ((RectTransform)label.Transform).SizeDelta = new Vector2(label.PreferredWidth * 5.2f / 6, 200);
        // The box now has room for 5.2 of the six characters. Five would fit, but then the full
        // stop would begin the second line, so the character before it moves down as well: 4 and
        // 2.
        label.LayoutNow();
        Assert.Equal([4, 2], label.Lines.Select(line => line.CharacterCount));
    }

    [Fact]
    public void A_label_as_wide_as_its_text_never_wraps()
    {
        using var game = Screens.Show("<Label name='label' wrap='true' text='Strikes all enemies twice'/>");
        var label = game.Find<Label>("label");
        // Steps of 0.37 give widths that are rarely whole numbers. A box that came out a hair
        // narrower than its text would push the last word onto a second line.
        for (var size = 10f; size < 30; size += 0.37f)
        {
            label.Size = size;
            game.Step();
            label.LayoutNow();
            Assert.Single(label.Lines);
        }
    }

    [Fact]
    public void Changed_texts_are_announced_and_change_the_size_of_their_box()
    {
        using var game = Screens.Show("<HorizontalLayout name='box' anchor='bottom left'><Label name='label' text='1'/></HorizontalLayout>");
        var changed = new List<string>();
        Label.TextChanged.Add(label => changed.Add(label.Text));
        var before = game.EdgesOf("box").Right;
        game.Find<Label>("label").Text = "1,000,000";
        // Setting the same text again must not be announced, which is why the list below holds one
        // entry.
        game.Find<Label>("label").Text = "1,000,000";
        game.Step();

        Assert.Equal(["1,000,000"], changed);
        Assert.True(game.EdgesOf("box").Right > before * 4);
    }
}
