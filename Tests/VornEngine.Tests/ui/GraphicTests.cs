/*
 * Checks three graphics that change by themselves: a background that fits its text, a film of
 * frames and an image with several looks. Each test builds its own scene through Show, lets frames
 * or time pass where the component needs them, and then reads sizes, sprites or colours. Show
 * hands out a sprite of 40 by 20 for whatever sprite name is asked, so a sprite's name tells which
 * one is shown.
 */
using System.Numerics;
using Engine;

namespace VornEngine.Tests;

[Collection("Engine")]
public sealed class GraphicTests
{
    [Fact]
    public void A_background_grows_with_its_text_within_its_limits()
    {
        using var game = Show("""
            <Image name="back" size="10"><with.CUiResizableTextBg targetText="@text" padding="20 10" useMinSize="true" minSize="50 30" useMaxSize="true" maxSize="120 200"/></Image>
            <Label name="text" text="Hi" size="400 20"/>
            """);
        var back = game.Find<CUiResizableTextBg>();
        back.Init();
        back.OnMenuOpenStart();
        game.Step(frames: 2);
        // The short text falls under the minimum of 50 by 30, and the padding of 20 by 10 is added
        // after that limit, which gives 70 by 40.
        Assert.Equal(new Vector2(70, 40), game.Find<RectTransform>("back").SizeDelta);
        Assert.False(back.Enabled);

        game.Find<Label>("text").Text = "A text that needs much more room than there is";
        game.Step(frames: 2);
        // The width stops at 120 and gets 20 of padding. No call restarts the component: the new
        // text alone has to wake it.
        Assert.Equal(140, game.Find<RectTransform>("back").SizeDelta.X);
    }

    [Fact]
    public void Frames_follow_each_other_and_stay_as_long_as_they_say()
    {
        using var game = Show("""
            <Image name="film"><with.CImageFramesAnimator image="@self" frames="a b c" frameDefaultTime="0.1"><frameInfo frameId="2" frameTime="0.5"/></with.CImageFramesAnimator></Image>
            """);
        var shown = "";
        for (var i = 0; i < 8; i++)
        {
            shown += game.Find<Image>("film").Sprite!.Name;
            game.Run(seconds: 0.1f);
        }
        // Samples are 0.1 apart: a and b last for one each, c with its 0.5 for five, and then the
        // film starts over. The frameId 2 counts from zero.
        Assert.Equal("abccccca", shown);
    }

    [Fact]
    public void An_image_with_several_looks_keeps_its_colour_while_it_is_hidden()
    {
        using var game = Show("<Image name='sign' size='10'><with.Sign sprites='a b' switchTints='true' tints='#ff0000 #00ff00' setNativeSize='true' setNativeDimensions='Width'/></Image>");
        var sign = game.Find<Sign>();
        var image = game.Find<Image>("sign");
        sign.Init();
        sign.SetVisible(false);
        sign.SetImage(1);
        Assert.Equal(("b", Color.Clear), (image.Sprite!.Name, image.Color));
        sign.SetVisible(true);
        Assert.Equal(1, image.Color.G);
        // Just the width comes from the sprite, 40; the height keeps the 10 of the scene.
        Assert.Equal(new Vector2(40, 10), image.Rectangle.SizeDelta);
    }

    private static GameRun Show(string elements) => Headless.Start("Screen", content: new TextSource(("Scenes/Screen", $"<scene><RectTransform><with.Canvas/>{elements}</RectTransform></scene>"))
    {
        Assets = (type, name) => type == typeof(Sprite) ? new Sprite(name, Texture.White, new Rect(0, 0, 40, 20), new Vector2(0.5f)) : null,
    });

    private sealed class Sign : CMultiImageBase;
}
