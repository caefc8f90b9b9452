/*
 * Checks a single menu from the inside: what its buttons, canvas and parts do while it opens,
 * rests and closes. Most tests open the menu through the manager; the one about turning round also
 * calls EnableMenu and DisableMenu itself to catch the menu in the middle of a move. Small helpers
 * record what a control or a part is told, so the tests can compare states and the order of calls.
 */
using System.Numerics;
using Engine;

namespace VornEngine.Tests;

[Collection("Engine")]
public sealed class MenuTests
{
    [Fact]
    public void Buttons_rest_while_their_menu_moves_and_look_as_always()
    {
        using var menus = new TestMenus("""
            <ScreenMenu name="menu" id="1" strategies="Fade"><with.Canvas/><with.Raycaster/>
              <Image name="buy"><with.LookNote/></Image>
              <Image name="locked"><with.Button interactable="false"/><with.CUiSubmenuSkipAutoInteractableButtonBehaviour/></Image>
            </ScreenMenu>
            """, "@menu");
        var buy = menus.Game.Find<Button>("buy");
        menus.Open(1);
        menus.Game.Step();
        // One frame into the fade the button takes no input, yet it was not told to look disabled,
        // so it does not flash grey whenever the menu moves.
        Assert.False(buy.Interactable);
        Assert.Equal(ControlState.Normal, menus.Game.Find<LookNote>("buy").Shown);

        menus.Game.Run(seconds: 0.2f);
        Assert.True(buy.Interactable);
        // It was locked in the scene, and the behaviour beside it keeps the menu from unlocking it
        // when the buttons come back.
        Assert.False(menus.Game.Find<Button>("locked").Interactable);
    }

    [Fact]
    public void A_closed_menu_stays_awake_behind_its_canvas()
    {
        using var menus = new TestMenus("""
            <ScreenMenu name="menu" id="1"><with.Canvas/><with.CanvasGroup/>
              <RectTransform name="part"><with.CUiMenuAutoDisableObject/></RectTransform>
              <ScrollView name="list" content="@list"><with.CUiSubmenuScroll/></ScrollView>
            </ScreenMenu>
            """, "@menu");
        var menu = menus[1];
        // Object active, canvas off, alpha 1: the closed menu is hidden by its canvas alone, and
        // the list inside it rests too.
        Assert.Equal((true, false, 1f), Looks());
        Assert.False(menus.Game.Find<ScrollView>("list").Enabled);

        menus.Open(1);
        Assert.Equal((true, true, 1f), Looks());
        Assert.True(menus.Game.Find<ScrollView>("list").Enabled);
        Assert.True(menus.Game.Find<RectTransform>("part").Object.ActiveSelf);

        menus.Manager.CloseCurrentMenu();
        // A part with the auto-disable component is switched off as an object, unlike the menu
        // itself.
        Assert.False(menus.Game.Find<RectTransform>("part").Object.ActiveSelf);
        Assert.Equal((true, false, 1f), Looks());

        (bool, bool, float) Looks() => (menu.Object.ActiveSelf, menu.Object.Get<Canvas>()!.Enabled, menu.Object.Get<CanvasGroup>()!.Alpha);
    }

    [Fact]
    public void A_part_that_joins_an_open_menu_hears_that_it_is_open()
    {
        using var menus = new TestMenus("<ScreenMenu name='menu' id='1'/>", "@menu");
        menus.Open(1);
        var part = new Part();
        menus[1].AddMenuPart(part);
        // Adding the same part again changes nothing: each call is heard once.
        menus[1].AddMenuPart(part);
        menus.Manager.CloseCurrentMenu();
        // The part came after the opening, so init, start and end are made up for at once, in the
        // usual order.
        Assert.Equal("init, opens, open, closes, closed", string.Join(", ", part.Heard));
    }

    [Theory]
    [InlineData("Fade")]
    [InlineData("Grow")]
    [InlineData("Slide")]
    public void A_menu_that_is_closed_half_way_turns_round(string strategy)
    {
        using var menus = new TestMenus($"<ScreenMenu name='menu' id='1' strategies='{strategy}'/>", "@menu");
        var menu = menus[1];
        // Goes past the manager, so that the close below can come while the menu is still opening.
        menu.EnableMenu();
        menus.Game.Step(frames: 2);
        Assert.Equal(EMenuState.Opening, menu.MenuState);

        menu.DisableMenu();
        Assert.Equal(EMenuState.Closing, menu.MenuState);
        menus.Game.Run(seconds: 0.2f);
        Assert.Equal(EMenuState.Closed, menu.MenuState);

        menus.Open(1);
        menus.Game.Run(seconds: 0.2f);
        Assert.Equal(EMenuState.Opened, menu.MenuState);
        // A scale or alpha left over from the broken-off move would show here, after a full
        // opening.
        Assert.Equal(Vector3.One, menu.Transform.LocalScale);
        Assert.Equal(1, menu.Object.Get<CanvasGroup>()!.Alpha);
    }

    [Fact]
    public void An_animation_without_length_is_over_at_once()
    {
        using var menus = new TestMenus("<ScreenMenu name='menu' id='1' strategies='Jump'/>", "@menu");
        menus.Open(1);
        menus.Open(1);
        // No frame has passed, so both moves of the second opening ran inside the calls. An open
        // menu that is asked for again goes and comes back even without closeCurrent.
        Assert.Equal("1 opens, 1 open, 1 closes, 1 opens, 1 open, 1 closed", menus.TakeLog());
        Assert.Equal(EMenuState.Opened, menus[1].MenuState);
    }

    private sealed class LookNote : Button
    {
        public ControlState Shown { get; private set; }

        /// <summary>
        /// Keeps the last state the button was told to show and does not call the base.
        /// </summary>
        public override void OnState(ControlState s, bool instant) => Shown = s;
    }

    private sealed class Part : IMenuPartInit, IMenuPartOpenStart, IMenuPartOpenEnd, IMenuPartCloseStart, IMenuPartCloseEnd
    {
        public List<string> Heard { get; } = [];

        public void InitMenuPart() => Heard.Add("init");
        public void OnMenuOpenStart() => Heard.Add("opens");
        public void OnMenuOpenEnd() => Heard.Add("open");
        public void OnMenuCloseStart() => Heard.Add("closes");
        public void OnMenuCloseEnd() => Heard.Add("closed");
    }
}
