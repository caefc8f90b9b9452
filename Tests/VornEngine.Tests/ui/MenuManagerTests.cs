/*
 * Checks how the menu manager orders opening and closing when requests overlap, fail or come from
 * within callbacks. A test opens menus through TestMenus, lets time pass for those that fade, and
 * compares the log or the list of open menus. The log tells the start of a move, "opens" or
 * "closes", from its end, "open" or "closed". Menus without a strategy finish within the call, so
 * their lines are there without any frame. A fade takes a tenth of a second, so the runs of 0.2
 * and 0.4 seconds leave room for one or more of them.
 */
using Engine;

namespace VornEngine.Tests;

[Collection("Engine")]
public sealed class MenuManagerTests
{
    /// <summary>Two menus that are there at once, two that fade for a tenth of a second, and one that has to be answered.</summary>
    private static TestMenus Start() => new("""
        <ScreenMenu name="one" id="1"/>
        <ScreenMenu name="two" id="2"/>
        <ScreenMenu name="slow" id="3" strategies="Fade"/>
        <ScreenMenu name="slower" id="4" strategies="Fade"/>
        <ScreenMenu name="question" id="5" mustBeAnswered="true"/>
        <ScreenMenu name="shy" id="6" refuses="true"/>
        """, "@one @two @slow @slower @question @shy");

    [Fact]
    public void Menus_open_one_after_another()
    {
        using var menus = Start();
        menus.Open(3);
        menus.Open(1);
        // The request for 1 waits, because 3 is still fading in.
        Assert.Equal("3 opens", menus.TakeLog());
        Assert.Equal(3, menus.Manager.GetCurrentMenuId());

        menus.Game.Run(seconds: 0.2f);
        Assert.Equal("3 open, 1 opens, 1 open", menus.TakeLog());
        // The list runs from the lowest menu to the uppermost.
        Assert.Equal([3, 1], menus.Manager.OpenedMenus.Select(menu => menu.GetMenuId()));
    }

    [Fact]
    public void A_menu_that_replaces_another_waits_until_that_has_gone()
    {
        using var menus = Start();
        menus.Open(1);
        menus.Open(3, closeCurrent: true);
        menus.Game.Run(seconds: 0.2f);
        // The next menu begins before everybody has heard that the first one is closed.
        Assert.Equal("1 opens, 1 open, 1 closes, 3 opens, 1 closed, 3 open", menus.TakeLog());
    }

    [Fact]
    public void An_open_menu_that_is_opened_again_goes_and_comes_back()
    {
        using var menus = Start();
        menus.Open(1);
        menus.Open(1, closeCurrent: true);
        menus.Game.Step();
        // Even for the same menu the new opening begins before the listeners hear of the close, so
        // "1 closed" comes last although the menu is open.
        Assert.Equal("1 opens, 1 open, 1 closes, 1 opens, 1 open, 1 closed", menus.TakeLog());
        Assert.Single(menus.Manager.OpenedMenus);
    }

    [Fact]
    public void A_menu_is_set_up_before_it_shows_and_may_ask_for_the_next_one()
    {
        using var menus = Start();
        // The set-up callback runs while the menu is still closed, and a menu it asks for waits
        // until this one is open.
        menus.Manager.OpenMenu<ScreenMenu>(1, menu =>
        {
            menus.Note($"set up while {menu!.MenuState}");
            menus.Open(2);
        });
        Assert.Equal("set up while Closed, 1 opens, 1 open, 2 opens, 2 open", menus.TakeLog());
    }

    [Fact]
    public void Going_back_closes_the_uppermost_menu_once_nothing_moves()
    {
        using var menus = Start();
        menus.Open(1);
        menus.Open(3);
        // Menu 3 is still fading in, and during a move going back is refused rather than stored
        // for later.
        Assert.False(menus.Manager.TryEscapeCurrentMenu());

        menus.Game.Run(seconds: 0.2f);
        Assert.True(menus.Manager.TryEscapeCurrentMenu());
        // Now 3 is fading out, so 1 below it is not closed by a second try.
        Assert.False(menus.Manager.TryEscapeCurrentMenu());

        menus.Game.Run(seconds: 0.2f);
        Assert.True(menus.Manager.TryEscapeCurrentMenu());
        // Menu 1 has no fade and is gone already, so nothing is left to close.
        Assert.False(menus.Manager.TryEscapeCurrentMenu());
        Assert.EndsWith("3 closes, 3 closed, 1 closes, none left, 1 closed", menus.TakeLog());

        menus.Open(5);
        // Menu 5 is open and at rest, but its CanBeClosedByEscape is false.
        Assert.False(menus.Manager.TryEscapeCurrentMenu());
    }

    [Theory]
    [InlineData(6, "it cannot be opened now")]
    [InlineData(99, "there is no such menu")]
    public void A_menu_that_cannot_open_does_not_hold_up_the_others(int id, string reason)
    {
        using var menus = Start();
        // An unknown id is logged as well, while a refusal through CanBeOpened is told to the
        // caller alone.
        if (id == 99)
            menus.Game.Expect(reason);
        menus.Manager.OpenMenu<ScreenMenu>(id, onFail: () => menus.Note("failed"));
        menus.Open(1);
        Assert.Equal("failed, 1 opens, 1 open", menus.TakeLog());
    }

    [Fact]
    public void A_screen_that_cannot_be_set_up_does_not_hold_up_the_others()
    {
        using var menus = Start();
        menus.Game.Expect("no hero");
        menus.Manager.OpenMenu<ScreenMenu>(1, _ => throw new InvalidOperationException("no hero"));
        menus.Open(2);
        // Menu 1 leaves no line: when its set-up throws, it is given up before it begins to open,
        // and the queue goes on.
        Assert.Equal("2 opens, 2 open", menus.TakeLog());
    }

    [Fact]
    public void A_screen_that_fails_while_it_moves_still_comes_and_goes()
    {
        using var menus = Start();
        menus.Game.Expect("broken");
        // The part throws at the start and end of both moves, so a throw at any of these points
        // must not stop the menu from reaching its next state.
        menus[3].AddMenuPart(new BrokenPart());
        menus.Open(3);
        menus.Game.Run(seconds: 0.2f);
        Assert.True(menus.Manager.TryEscapeCurrentMenu());
        menus.Open(1);
        menus.Game.Run(seconds: 0.2f);
        // Menu 3 has left the list although its closing hooks threw, and 1 could open after it.
        Assert.Equal([1], menus.Manager.OpenedMenus.Select(menu => menu.GetMenuId()));
    }

    [Fact]
    public void All_menus_close_one_after_another_or_are_gone_at_once()
    {
        using var menus = Start();
        menus.Open(3);
        menus.Open(4);
        menus.Game.Run(seconds: 0.4f);
        menus.TakeLog();
        menus.Manager.CloseAllMenus();
        // Only the uppermost menu begins to close; the one below follows when it has gone.
        Assert.Equal("4 closes", menus.TakeLog());
        menus.Game.Run(seconds: 0.4f);
        Assert.Equal("3 closes, 4 closed, none left, 3 closed", menus.TakeLog());

        menus.Open(1);
        menus.Open(3);
        menus.Open(4);
        menus.TakeLog();
        menus.Manager.KillAllMenus();
        // At this point 1 is open, 3 is fading in and 4 is waiting. The first two are closed at
        // once without a fade, and 4 is dropped from the queue, so it leaves no line.
        Assert.Equal("3 closes, 3 closed, 1 closes, none left, 1 closed", menus.TakeLog());
        // Gives a request or fade that was left behind the time to show itself in the log.
        menus.Game.Run(seconds: 0.4f);
        Assert.Equal("", menus.TakeLog());
    }

    [Fact]
    public void A_menu_does_not_show_when_its_set_up_ends_all_menus()
    {
        using var menus = Start();
        menus.Open(1);
        menus.Manager.OpenMenu<ScreenMenu>(3, _ =>
        {
            // This ends the very opening whose set-up is running, so 3 must stay closed when the
            // callback returns. The request for 4 comes after the kill and therefore survives it.
            menus.Manager.KillAllMenus();
            menus.Open(4);
        });
        menus.Game.Run(seconds: 0.2f);
        Assert.Equal([4], menus.Manager.OpenedMenus.Select(menu => menu.GetMenuId()));
        Assert.Equal(EMenuState.Closed, menus[3].MenuState);
    }

    [Fact]
    public void A_menu_may_close_all_others_when_one_has_closed()
    {
        using var menus = Start();
        foreach (var id in (int[])[1, 5, 2])
            menus.Open(id);
        // Menu 2 closes everything from within the notice that 3 has closed, so the list of open
        // menus changes while that notice is being given.
        menus[2].Answer = menus.Manager.KillAllMenus;
        menus.Open(3);
        menus.Game.Run(seconds: 0.2f);
        menus.TakeLog();

        menus.Manager.CloseCurrentMenu();
        menus.Game.Run(seconds: 0.2f);
        // The other menus answer before the listeners are told, so the lines of the killed menus
        // stand before "3 closed".
        Assert.EndsWith("3 closed", menus.TakeLog());
        // Menu 5 is gone too: mustBeAnswered holds off going back, not KillAllMenus.
        Assert.Empty(menus.Manager.OpenedMenus);
    }

    [Fact]
    public void A_template_becomes_a_menu_when_it_is_first_needed()
    {
        using var menus = new TestMenus("", "", templates: "<menusPrefabs menu='Ready'/><menusPrefabs menu='Late'/>", files: [
            ("Menus/Ready", "<ScreenMenu id='1'><with.Canvas/></ScreenMenu>"),
            ("Menus/Late", "<ScreenMenu id='2' lazyInitialization='true'><with.Canvas/></ScreenMenu>")]);
        Assert.True(menus.Manager.MenuExists(1));
        // The lazy template is not made by Init; the request to open it below creates the menu.
        Assert.False(menus.Manager.MenuExists(2));

        menus.Open(2);
        Assert.Equal("2 opens, 2 open", menus.TakeLog());
        Assert.True(menus.Manager.MenuExists(2));
    }

    [Fact]
    public void A_second_menu_with_the_same_id_is_reported()
    {
        using var menus = new TestMenus("<ScreenMenu name='a' id='1'/><ScreenMenu name='b' id='1'/>", "@a @b");
        // The duplicate is found while the constructor runs Init, so the expectation can be given
        // only after the message.
        menus.Game.Expect("Menu s id 1 je již v databázi");
    }

    [Fact]
    public void The_most_important_popup_comes_next()
    {
        using var menus = new TestMenus("", "", manager: "<popupPrefabs menu='Offer'/><popupPrefabs menu='News'/><popupPrefabs menu='Gift'/>", files: [
            ("Menus/Offer", "<TestPopup id='1' priority='1'/>"),
            ("Menus/News", "<TestPopup id='2' priority='2'/>"),
            ("Menus/Gift", "<TestPopup id='3' priority='3'/>")]);
        foreach (var id in (int[])[1, 2, 3])
            menus.Manager.OpenPopup(id);
        // The first popup opens at once because nothing is in its way; the other two wait,
        // whatever their priority.
        Assert.Equal("1 opens, 1 open", menus.TakeLog());

        menus.Manager.CloseCurrentPopup();
        Assert.StartsWith("1 closes", menus.TakeLog());
        // Popup 2 was asked for earlier, but 3 has the higher priority and goes first.
        Assert.Equal(3, menus.Manager.GetCurrentMenuId());
    }

    private sealed class TestPopup : CPopupBase
    {
        [Authored] private int id;

        public override int GetMenuId() => id;

        protected override void MenuCloseEnd()
        {
            base.MenuCloseEnd();
            // Told after the base has finished the close, so that the manager can bring up the
            // next waiting popup.
            manager.OnPopupClose(this);
        }
    }

    private sealed class BrokenPart : IMenuPartOpenStart, IMenuPartOpenEnd, IMenuPartCloseStart, IMenuPartCloseEnd
    {
        public void OnMenuOpenStart() => throw new InvalidOperationException("broken");

        public void OnMenuOpenEnd() => OnMenuOpenStart();

        public void OnMenuCloseStart() => OnMenuOpenStart();

        public void OnMenuCloseEnd() => OnMenuOpenStart();
    }
}
