/*
 * Tests small interface parts one by one: bundle links, countdown, list mover, loading bar,
 * network sign, backdrop and layout group. The bundle tests need no engine. The others pass markup
 * to Show, which puts it on a canvas in a headless scene, then change the part and let frames or
 * seconds go by before they read sizes, texts and visibility. Parts that need services get them
 * from TestInstaller, whose bindings the tests resolve to move the clock or cut the network.
 */
using System.Numerics;
using Client;
using Engine;
using VornEngine;

namespace Scripts.Tests;

/// <summary>
/// Tests of one xUnit collection do not run at the same time. That matters here because calls such
/// as Tweens.KillEverything are static and would reach into another test.
/// </summary>
[Collection("Engine")]
public sealed class WidgetTests
{
    /// <summary>
    /// With two bundles the lower number wins, 3 out of 7 and 3. A link whose own number is 0 takes
    /// the other one, while another of 0 turns 7 into 0.
    /// </summary>
    [Theory]
    [InlineData(7, 3, 3)]
    [InlineData(7, 9, 7)]
    [InlineData(0, 9, 9)]
    [InlineData(7, 0, 0)]
    public void Of_two_bundles_the_first_holds_what_both_want(int own, int other, int expected) =>
        Assert.Equal(expected, new SBundleLink(own, default).TrySetBundle(other).BundleId);

    /// <summary>
    /// The shared bundle is taken only when the two differ and the link has a number of its own: 7
    /// and 9 give 4, but 7 and 7 stay 7, and 0 and 9 give 9.
    /// </summary>
    [Theory]
    [InlineData(7, 9, 4, 4)]
    [InlineData(7, 7, 4, 7)]
    [InlineData(0, 9, 4, 9)]
    public void A_third_bundle_can_hold_what_two_want(int own, int other, int shared, int expected) =>
        Assert.Equal(expected, new SBundleLink(own, default).TrySetBundle(other, shared).BundleId);

    [Fact]
    public void A_countdown_tells_once_that_it_is_over()
    {
        using var game = Show("<Label name='time'><with.CTimeDisplay timeText='@self'/></Label>", "<with.TestInstaller/>");
        var clock = game.Resolve<CServerTime>();
        var display = game.Find<CTimeDisplay>();
        var over = 0;
        display.Init(time => $"in {time}", () => over++);
        clock.EpochTime = 1000;
        // The time is a point on the server's clock: 1062 - 1000 = 62 seconds, shown as 1m 2s.
        display.SetTime(1062);
        display.SetActive(true);
        Assert.Equal("in 1m 2s", game.TextOf("time"));

        foreach (var second in (int[])[2, 1, 0, 0])
            display.TryUpdateTime(second);
        Assert.Equal(1, over);

        // Nobody was there when this one ran out.
        display.TryUpdateTime(5);
        // Reaching 0 again through TryUpdateTime stays silent, as the callback has been used up.
        // SetTime below arms it anew, and since 900 lies before the clock's 1000 it fires at once.
        display.TryUpdateTime(0);
        Assert.Equal(1, over);
        display.SetTime(900);
        Assert.Equal(2, over);
    }

    /// <summary>
    /// The view is 300 wide and shows the content from -at on. At -100 it shows 100 to 400, so an
    /// item from 350 to 450 needs the content at 300 - 450 = -150. An item ending at 1050 would
    /// need -750, but content of 1000 stops at 300 - 1000 = -700.
    /// </summary>
    [Theory]
    [InlineData(-100, 20, 100, -20)]        // begins left of the view
    [InlineData(-100, 350, 100, -150)]      // ends right of it
    [InlineData(-100, 150, 100, -100)]      // is there already
    [InlineData(0, 950, 100, -700)]         // never beyond the end
    [InlineData(0, 180, 20, 0, 200, true)]  // a short list has no more to show
    public void A_list_moves_just_as_far_as_its_item_needs(float at, float position, float width, float expected, int length = 1000, bool toCenter = false)
    {
        using var game = Show($"""
            <RectTransform name="view" size="300 100"><RectTransform name="content" anchor="left" size="{length} 100"/></RectTransform>
            """);
        var content = game.Find<RectTransform>("content");
        game.Find<RectTransform>("view").Pivot = new Vector2(0, 0.5f);
        content.AnchoredPosition = new Vector2(at, 0);
        var isDone = false;
        new CHorizontalLayoutMover(content, game.Find<RectTransform>("view"), toCenter).SetMoveTo(position, width, () => isDone = true);
        game.Run(seconds: 0.3f);
        Assert.True(isDone);
        Assert.Equal(expected, content.LocalPosition.X, 0.01f);
    }

    [Fact]
    public void A_loading_bar_never_gets_shorter_than_its_ends_nor_longer_than_its_track()
    {
        using var game = Show("""
            <CLoadingBar statusText="@status" progressText="@share" fillImageTransform="@filling" fillImage="@filling">
              <Label name="status"/><Label name="share"/><Image name="filling" sprite="Frame" size="200 20"/>
            </CLoadingBar>
            """);
        var bar = game.Find<CLoadingBar>();
        var filling = game.Find<RectTransform>("filling");
        bar.Init();
        // Even when empty the bar keeps the two ends of its sprite, whose side borders are 10 and
        // 20 wide.
        Assert.Equal(30, filling.Rect.Width);
        bar.SetProgress("half", 0.5f);
        // Progress fills what lies between the ends and the whole track: 30 + 0.5 * (200 - 30) =
        // 115.
        Assert.Equal((115, "half"), (filling.Rect.Width, game.TextOf("share")));
        bar.SetProgress("more than all", 1.5f);
        Assert.Equal(200, filling.Rect.Width);
    }

    [Fact]
    public void The_sign_of_a_lost_network_appears_and_goes()
    {
        using var game = Show("<CNetworkStatusGraphics imageTransform='@icon' scaleEnd='2 2 2'><with.Canvas/><with.CanvasGroup alpha='0'/><Image name='icon'/></CNetworkStatusGraphics>", "<with.TestInstaller/>");
        var network = game.Resolve<CNetworkReachability>();
        var sign = game.Find<CNetworkStatusGraphics>().Object;
        game.Run(seconds: 0.3f);
        Assert.False(sign.Get<Canvas>()!.Enabled);

        network.SetStatus(false);
        game.Run(seconds: 1);
        Assert.Equal((true, 1), (sign.Get<Canvas>()!.Enabled, sign.Get<CanvasGroup>()!.Alpha));
        Assert.InRange(game.Find<RectTransform>("icon").LocalScale.X, 1.8f, 2);

        network.SetStatus(true);
        game.Run(seconds: 0.1f);
        // The network goes again while the sign is still fading out. The new fade must win, or the
        // sign would vanish although the network is lost.
        network.SetStatus(false);
        game.Run(seconds: 0.3f);
        Assert.Equal((true, 1), (sign.Get<Canvas>()!.Enabled, sign.Get<CanvasGroup>()!.Alpha));

        network.SetStatus(true);
        game.Run(seconds: 0.1f);
        // The fade-out is cut off before it ends, so the canvas must be switched off even if the
        // tween never completes.
        Tweens.KillEverything();        // the game starts anew
        game.Run(seconds: 0.1f);
        Assert.False(sign.Get<Canvas>()!.Enabled);
    }

    [Fact]
    public void A_backdrop_covers_the_window_in_every_shape_and_no_more()
    {
        using var game = Show("<Image name='backdrop' sprite='Frame' type='Simple' size='1440 720'><with.CImageAspectScaler/></Image>");
        var backdrop = game.Find<RectTransform>("backdrop");
        // The picture is twice as wide as it is high and keeps that shape. In the square window
        // the height decides, so 1280 high makes it 2560 wide; the window of 1280 by 640 has the
        // same shape and needs no enlargement.
        foreach (var (width, height, expected) in ((int, int, Vector2)[])[(720, 720, new(2560, 1280)), (1280, 640, new(1440, 720))])
        {
            game.Resize(width, height);
            game.Step(frames: 2);
            Assert.Equal(expected, backdrop.Rect.Size);
        }
    }

    [Fact]
    public void A_hidden_group_is_laid_out_when_it_appears()
    {
        using var game = Show("<HorizontalLayout name='group' active='false' enabled='false' spacing='10' size='300 20'><Image name='first' size='50 20'/><Image name='second' size='50 20'/></HorizontalLayout>");
        var group = game.Find<HorizontalLayout>("group");
        group.SingleFrameRefresh();
        group.Object.SetActive(true);
        game.Step(frames: 2);
        // Two neighbours of equal width lie one width and one spacing apart: 50 + 10 = 60.
        Assert.Equal(60, game.Find<RectTransform>("second").LocalPosition.X - game.Find<RectTransform>("first").LocalPosition.X, 0.01f);
    }

    /// <summary>
    /// Any sprite asked for is the same 40 by 20 "Frame" with borders; other kinds of asset come
    /// back as null.
    /// </summary>
    private static GameRun Show(string elements, string installers = "") => Headless.Start("Screen", content: new TextSource(("Scenes/Screen", $"""
        <scene><SceneContext>{installers}</SceneContext><RectTransform><with.Canvas/>{elements}</RectTransform></scene>
        """)) { Assets = (type, _) => type == typeof(Sprite) ? new Sprite("Frame", Texture.White, new Rect(0, 0, 40, 20), new Vector2(0.5f), border: new Vector4(10, 5, 20, 5)) : null });

    private sealed class TestInstaller : Installer
    {
        public override void InstallBindings()
        {
            Container.Bind<IRealtimeDatabase>().Given(new OneRecord("1"));
            Container.Bind<CNetworkReachability>().NewComponent<CNetworkReachability>();
            Container.Bind<CServerTime>().Given(new SceneObject("clock").Add<CServerTime>());
        }
    }
}
