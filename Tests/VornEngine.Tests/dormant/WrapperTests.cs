/*
 * Tests two wrappers around interface elements, CUiText for a label and CUiMultiTint for a branch
 * of images, both authored on a holder component in a small scene. Each needs Init before use.
 */
using Engine;

namespace VornEngine.Tests;

[Collection("Engine")]
public sealed class WrapperTests : IDisposable
{
    private readonly GameRun game = Headless.Start("Screen", content: new TextSource(("Scenes/Screen", """
        <scene><RectTransform><with.Canvas/>
          <WrapperHolder name="holder"><text text="@label"/><tint rootObject="@branch"/></WrapperHolder>
          <Label name="label" text="5" color="#ffffff"/>
          <Image name="branch" color="#ffffff80"><Image name="leaf" color="#80ffffff"/></Image>
        </RectTransform></scene>
        """)));

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_label_changes_only_when_its_text_does()
    {
        var text = game.Find<WrapperHolder>().text;
        text.Init();
        // The label already reads "5", so the string changes nothing. The number 5 is the first
        // number given and counts as a change, but only once.
        Assert.False(text.SetValue("5"));
        Assert.True(text.SetValue(5));
        Assert.False(text.SetValue(5));

        text.SetValue(5.4f);
        Assert.Equal("5.4", text.TextElement.Text);
        Assert.True(text.SetValue(5));
        Assert.Equal("5", text.TextElement.Text);

        // 65 seconds are shown as "1m 5s", so the plain number 65 must count as new although the
        // amount is equal.
        text.SetValue(new SVornTimeSpan(65, SVornTimeSpan.DefaultFormatTwoParts));
        Assert.Equal("1m 5s", text.TextElement.Text);
        Assert.True(text.SetValue(65));
        Assert.Equal("65", text.TextElement.Text);

        text.SetText("for the moment");
        // SetText does not touch the remembered value: "65" still counts as unchanged, and the
        // momentary text stays, even through switching off and on.
        Assert.False(text.SetValue("65"));
        text.SetActive(false);
        text.SetActive(true);
        Assert.Equal("for the moment", text.TextElement.Text);
    }

    [Fact]
    public void A_branch_keeps_its_own_colours_below_a_tint()
    {
        var tint = game.Find<WrapperHolder>().tint;
        tint.Init();
        var leaf = game.Find<Image>("leaf");
        tint.Tint(0.5f);
        Assert.Equal(0.5f, leaf.Color.G, 0.01f);
        tint.TintAlpha(0.5f);
        Assert.Equal(0.5f, leaf.Color.G, 0.01f);
        // A new value starts from the authored colour again: green returns to 1, and the alpha of
        // 1 becomes 0.25.
        tint.TintAlpha(0.25f);
        Assert.Equal((1, 0.25f), (leaf.Color.G, leaf.Color.A));
    }

    private sealed class WrapperHolder : Component
    {
        [Authored] public CUiText text = new();
        [Authored] public CUiMultiTint tint = new();
    }
}
