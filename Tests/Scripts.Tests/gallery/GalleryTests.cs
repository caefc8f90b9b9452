/*
 * Plays through the gallery with clicks, drags, key presses and simulated seconds, and checks what
 * its menus, dialogs, messages, videos, sliders, lists and coins then show. xUnit builds a new
 * instance for each test case, so each one begins with a gallery freshly opened by TestGallery and
 * disposes it at the end. The tests act through the gallery's GameRun, resolve managers from it
 * and find scene objects by name. Effects need game time, so an action is followed by running the
 * game before its result is read.
 */
using System.Numerics;
using Client;
using Engine;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

/// <summary>
/// Classes of one xUnit collection do not run in parallel. These tests share static state such as
/// GraphicsDevice.Current, Objects and UtcClock, which parallel games would change for each other.
/// </summary>
[Collection("Engine")]
public sealed class GalleryTests : IDisposable
{
    /// <summary>Longer than a menu takes to come or go, curtain included.</summary>
    private const float Movement = 0.6f;

    /// <summary>
    /// Field initialisers run before the constructor body, so the gallery is already open when the
    /// constructor reads its Run.
    /// </summary>
    private readonly TestGame gallery = TestGallery.Open();
    private readonly GameRun game;

    public GalleryTests() => game = gallery.Run;

    public void Dispose() => gallery.Dispose();

    [Fact]
    public void A_resting_menu_allocates_nothing()
    {
        ((HeadlessDevice)GraphicsDevice.Current).Draws = true;
        // The tab is opened and given a second to settle first, so that the measurements see a
        // menu at rest and not one that is still moving in.
        Click("listTab");
        game.Run(seconds: 1);

        // What earlier games have left behind may be put away in a second or two.
        Assert.Contains(0, Enumerable.Range(0, 4).Select(_ => AllocateInASecond()).ToArray());

        // The counter belongs to the current thread and only rises, so the difference is what this
        // thread allocated during the second, even if it has been collected since. One zero among
        // four such seconds is enough.
        long AllocateInASecond()
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            game.Run(seconds: 1);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }

    [Fact]
    public void Banners_of_all_kinds_are_told_one_after_another()
    {
        Click("noticesTab");
        Click("banners");
        // A set, because a banner that stays for several samples must count once. Forty samples
        // half a second apart cover twenty seconds, by the end of which five different names must
        // have been seen and the queue must be empty.
        var told = new HashSet<string>();
        for (var i = 0; i < 40; i++)
        {
            told.Add(game.TextOf("completedTask/name"));
            game.Run(seconds: 0.5f);
        }
        Assert.Equal(5, told.Count);
        Assert.Equal(0, gallery.Player.CompleteTasks.CountTasks);
    }

    /// <summary>
    /// Closing or failing counts by the time that has passed: closed after 29 seconds is not paid,
    /// after 31 it is. A video watched to its end pays even at 0 seconds, unless its callback never
    /// comes.
    /// </summary>
    [Theory]
    [InlineData("", "watched", 0, "Paid")]
    [InlineData("", "closed", 29, "Not paid: Closed")]
    [InlineData("", "closed", 31, "Closed late: paid all the same")]
    [InlineData("", "failed", 31, "Failed late: paid all the same")]
    [InlineData("silent", "watched", 31, "Not paid: NoCallbackFired")]
    [InlineData("failing", "", 0, "Not paid: Failed")]
    [InlineData("late", "closed", 4, "Not paid: Closed")]
    public void Videos_end_as_a_developer_says(string fault, string ending, int seconds, string expected)
    {
        // The clock reads the captured variable, so assigning to it moves the time. Running the
        // game does not move this clock; only the seconds of the test row do.
        var now = UtcClock.Now;
        UtcClock.Use(() => now);
        Click("videosTab");
        if (fault.Length > 0)
            Click(fault);
        Click("playAd");
        // The jump comes after playAd, so the seconds count as time spent in the video.
        now = now.AddSeconds(seconds);
        game.Run(seconds: 4);
        // Without an ending the video is over by itself, as in the failing row, and there is no
        // overlay left to look for or button to press.
        if (ending.Length > 0)
        {
            Assert.True(Objects.FindAll<CGalleryAds>()[0].IsAdProcessingOverlayActive);
            Click(ending);
        }
        if (fault == "silent")
        {
            // With a silent provider, pressing the ending brings no result. Only leaving the
            // window, coming back and waiting makes the game give up with NoCallbackFired.
            game.Minimise(true);
            game.Minimise(false);
            game.Run(seconds: 3);
        }

        Assert.Equal(expected, game.TextOf("result"));
        // However the video ends, the overlay has to go, or it would stay above the gallery.
        Assert.False(Objects.FindAll<CGalleryAds>()[0].IsAdProcessingOverlayActive);
    }

    [Fact]
    public void Menus_stack_take_each_others_place_and_answer_to_Escape()
    {
        var menus = game.Resolve<CQrMenuManager>();
        Click("letterDoor");
        Click("drawer");
        Assert.Equal([1001, 1002, 1003], Open());

        // Escape takes away the topmost menu only: 1003 goes, 1002 stays.
        game.Press(Key.Escape);
        game.Run(Movement);
        Assert.Equal([1001, 1002], Open());

        // This menu does not stack but replaces the one on top, so 1002 gives way to 1004.
        Click("journey");
        Assert.Equal([1001, 1004], Open());

        game.Press(Key.Escape);
        game.Run(Movement);
        // The first Escape closed 1004; this second one finds only 1001, which must stay open.
        game.Press(Key.Escape);
        game.Run(Movement);
        Assert.Equal([1001], Open());

        // Reads OpenedMenus anew at each call, so each assertion sees the current stack from
        // bottom to top.
        IEnumerable<int> Open() => menus.OpenedMenus.Select(menu => menu.GetMenuId());
    }

    [Fact]
    public void Two_menus_behind_the_curtain_both_open_and_the_curtain_goes()
    {
        var menus = game.Resolve<CQrMenuManager>();
        menus.GetMenu<CGalleryMenu>(1002)!.SetEnableBlend(true);
        menus.OpenMenu<CGalleryMenu>(1004);
        // Far shorter than Movement, so the second menu is asked for while the first is still on
        // its way.
        game.Run(seconds: 0.05f);
        menus.OpenMenu<CGalleryMenu>(1002);
        game.Run(seconds: 2);
        Assert.Equal([1001, 1004, 1002], menus.OpenedMenus.Select(menu => menu.GetMenuId()));
        // Being transparent is not enough: a curtain that still took raycasts would keep clicks
        // from the menus.
        Assert.Equal((0, false), (Curtain().Color.A, Curtain().RaycastTarget));

        game.Expect("there is no such menu");
        // No menu has this id. The failed opening must not leave the curtain drawn.
        menus.OpenMenu<CGalleryMenu>(77);
        Assert.Equal(0, Curtain().Color.A);

        Image Curtain() => game.Find<Image>("menus/curtain");
    }

    [Fact]
    public void Every_error_has_a_dialog_that_offers_a_way_on()
    {
        var errors = game.Resolve<CErrorMessageManager>();
        var restarts = 0;
        game.Resolve<CSceneManager>().OnGameRestartCalled.AddListener(() => restarts++);
        game.Expect("Server error: ");
        foreach (var state in Enum.GetValues<EErrorState>())
        {
            // The listener is added once and its counter runs on through the loop, so restarts are
            // compared with their number before this dialog, while retries start at zero each
            // time.
            var (retries, restartsBefore) = (0, restarts);
            errors.ShowErrorState(state, () => retries++);
            game.Run(Movement);
            // These eight states share the title of ClientOffline and the caption "Try again".
            var isOffline = state is EErrorState.ConnectionTimeout or EErrorState.ConnectionRejected or EErrorState.DataTransferError or EErrorState.UnexpectedEndOfReadStream
                or EErrorState.WriteMessageFailed or EErrorState.InvalidPrefix or EErrorState.ConnectionResetByPeer or EErrorState.ClientOffline;
            Assert.Equal(game.Resolve<CQrTranslation>().GetErrorTitle(isOffline ? EErrorState.ClientOffline : state), game.TextOf("table/title"));
            Assert.Equal(isOffline || state == EErrorState.PlannedMaintenance ? "Try again" : "OK", game.TextOf("singleCaption"));

            Click("single");
            // The button of these three restarts the game and leaves the retry action alone; for
            // the others it is the other way round. PlannedMaintenance says "Try again" and still
            // restarts.
            var isBeyondRepair = state is EErrorState.InvalidCommunicationToken or EErrorState.InternalHitError or EErrorState.PlannedMaintenance;
            Assert.Equal(isBeyondRepair ? (0, 1) : (1, 0), (retries, restarts - restartsBefore));
            Assert.False(game.Resolve<CPersistentMenuManager>().IsActive());
        }
    }

    [Fact]
    public void A_new_dialog_takes_the_place_of_the_old_one_whose_action_never_runs()
    {
        var errors = game.Resolve<CErrorMessageManager>();
        var answers = new List<string>();
        errors.ShowErrorState(EErrorState.ConnectionTimeout, () => answers.Add("first"));
        // Follows with no frame in between, so the first dialog is replaced before it could be
        // answered.
        errors.ShowErrorState(EErrorState.ConnectionTimeout, () => answers.Add("second"));
        game.Run(seconds: 1);
        Click("single");
        Assert.Equal(["second"], answers);

        errors.ShowErrorState(EErrorState.ConnectionTimeout, () => answers.Add("third"));
        game.Run(Movement);
        // Escape does not cancel: it closes the dialog and runs its action, so "third" is added.
        game.Press(Key.Escape);
        game.Run(Movement);
        Assert.False(game.Resolve<CPersistentMenuManager>().IsActive());
        Assert.Equal(["second", "third"], answers);      // as a click beside the dialog does
    }

    [Fact]
    public void A_message_is_shown_once_and_a_switch_replaces_its_own()
    {
        var tooltips = game.Resolve<CTooltipManager>();
        tooltips.GameModesTooltips.MustCompletePreviousStage();
        // The same message again while it is still shown must not give a second tooltip.
        tooltips.GameModesTooltips.MustCompletePreviousStage();
        Assert.Equal(["Finish the stage before this one"], Shown());

        tooltips.GeneralTooltips.Autoplay(true);
        game.Run(seconds: 1);
        tooltips.GeneralTooltips.Autoplay(false);
        Assert.Equal(["Finish the stage before this one", "Your heroes fight by themselves: off"], Shown());

        // The first message is now 3.5 seconds old and gone; the one that replaced the other
        // switch message is 2.5 seconds old and still there.
        game.Run(seconds: 2.5f);
        Assert.Equal(["Your heroes fight by themselves: off"], Shown());
        tooltips.StopAllTooltips();
        Assert.Empty(Shown());

        // Tooltips that are no longer active can still be found, so they are filtered out.
        IEnumerable<string> Shown() => Objects.FindAll<CSimpleTooltip>().Where(tooltip => tooltip.IsActive).Select(tooltip => tooltip.Content);
    }

    [Fact]
    public void Music_and_sounds_follow_the_sliders()
    {
        var audio = game.Resolve<CAudioController>();
        Assert.True(audio.IsMusicPlaying(EAudioClipId.Music_Menu));
        Click("soundTab");
        // Both drags are long enough to reach the end of the slider, which gives exactly 0 and 1.
        game.Drag("music/RectTransform/handle", new Vector2(-400, 0));
        game.Drag("effects/RectTransform/handle", new Vector2(400, 0));
        Assert.Equal(0, audio.GetMusicVolume(), 0.001f);
        Assert.Equal(1, audio.GetSfxVolume(), 0.001f);
    }

    [Fact]
    public void A_list_of_thousands_scrolls_without_new_objects()
    {
        Click("listTab");
        var list = game.Find<CGalleryList>();
        var scroll = game.Find<ScrollView>("scroll");
        game.Drag("scroll", new Vector2(0, 200));
        // The pool's size once scrolling has begun is the number that must not grow afterwards.
        var made = list.PoolableItemsPool.Count;
        for (var i = 1; i <= 100; i++)
        {
            // Goes from 0.99 down to 0, the bottom of the list, in a hundred steps of one frame
            // each.
            scroll.NormalizedPosition = new Vector2(0, 1 - i / 100f);
            game.Step();
        }
        Assert.InRange(made, 8, 12);
        Assert.Equal(made, list.PoolableItemsPool.Count);
        // The last position must show index 4999, which proves that the few pooled items were
        // really reused down there.
        Assert.NotNull(list.GetPoolableItemByActualIndex(4999));
    }

    /// <summary>
    /// Gives every click time for a menu to come or go, so callers can look at the result at once.
    /// </summary>
    private void Click(string name)
    {
        game.Click(name);
        game.Run(Movement);
    }

    [Fact]
    public void Pooled_coins_obey_slow_motion_and_pause()
    {
        game.Click("coinsTab");
        game.Run(seconds: 3);
        var flying = CGalleryCoin.Flying;
        Assert.InRange(flying, 200, 500);

        game.Click("pause");
        // One frame lets the pause take hold before the count that must then stand still is taken.
        game.Step();
        flying = CGalleryCoin.Flying;
        game.Run(seconds: 3);
        Assert.Equal(flying, CGalleryCoin.Flying);

        game.Click("normal");
        // Leaving the tab has to bring back all coins, not just hide them: the static count must
        // fall to zero.
        game.Click("menusTab");
        game.Run(seconds: 1);
        Assert.Equal(0, CGalleryCoin.Flying);
    }

    [Fact]
    public void The_language_changes_while_everything_is_open()
    {
        game.Click("languagesTab");
        game.Run(seconds: 0.5f);
        // The text is read straight after the click, without running the game in between, so open
        // menus must be translated at once.
        game.Click("czech");
        Assert.StartsWith("Den 7", game.TextOf("reward"), StringComparison.Ordinal);

        game.Click("english");
        Assert.StartsWith("Day 7", game.TextOf("reward"), StringComparison.Ordinal);
    }
}
