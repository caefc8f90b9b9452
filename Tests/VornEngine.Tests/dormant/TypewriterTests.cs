/*
 * Plays a CGradualTextEffect on a real label and compares what it shows at every tick with a list
 * of steps. Each case first shows the text at once, then types it, and at last stops it halfway.
 */
using Engine;

namespace VornEngine.Tests;

[Collection("Engine")]
public sealed class TypewriterTests : IDisposable
{
    /// <summary>
    /// At a width of 90 the first text does not fit on one line, hence the line break before "you"
    /// in its steps.
    /// </summary>
    private readonly GameRun game = Headless.Start("Screen", content: new TextSource(("Scenes/Screen", """
        <scene><RectTransform><with.Canvas/>
          <CGradualTextEffect name="typewriter" richTextLabel="@label" delayBetweenTicks="0.1"/>
          <Label name="label" wrap="true" fontSize="20" size="90 200"/>
        </RectTransform></scene>
        """)));

    public void Dispose() => game.Dispose();

    /// <summary>
    /// A step adds at most two visible characters, and tags do not count. The leading blanks of the
    /// second text use up its first step, which is therefore empty.
    /// </summary>
    [Theory]
    [InlineData("Hello <b>big</b> you", "He|Hell|Hello |Hello <b>bi|Hello <b>big|Hello <b>big\n</b>y|Hello <b>big\n</b>you")]
    [InlineData("  Hi\n<b>there</b>", "|Hi|Hi\n<b>t|Hi\n<b>the|Hi\n<b>there")]      // without the blanks at its start
    public void Text_is_typed_with_its_tags_in_the_lines_of_the_whole(string text, string steps)
    {
        var typewriter = game.Find<CGradualTextEffect>();
        var isDone = false;
        typewriter.SetText(text, forceInitialText: true);
        typewriter.DoPlayAnim(() => isDone = true);
        Assert.Equal((text, false), (typewriter.Text.Text, typewriter.IsRunning));

        typewriter.SetText(text, forceInitialText: false);
        Assert.Equal("", typewriter.Text.Text);
        typewriter.DoPlayAnim(() => isDone = true);
        var seen = new List<string>();
        // The text is noted before time moves on, so the list begins with what DoPlayAnim shows
        // straight away.
        for (; typewriter.IsRunning; game.Run(seconds: 0.1f))
            seen.Add(typewriter.Text.Text);
        Assert.Equal(steps.Split('|'), seen);
        Assert.True(isDone);

        typewriter.DoPlayAnim(null);
        typewriter.ResetAnimation(true);
        Assert.Equal(("", false), (typewriter.Text.Text, typewriter.IsRunning));
    }
}
