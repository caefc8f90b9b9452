/*
 * Drives a CTabsManager in a headless scene written as markup, by clicks and by direct calls. The
 * constructor loads that scene and initialises the manager before a test body runs. Assertions
 * then read the manager's open tab and the state of the two pages, one of which is a TestPage that
 * records the calls it receives.
 */
using Client;
using Engine;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class TabTests : IDisposable
{
    /// <summary>
    /// The order of the sideMenuButtons entries gives the index in Tabs: 0 pairs "first" with
    /// "page", 1 pairs "second" with "late".
    /// </summary>
    private readonly GameRun game = Headless.Start("Screen", content: new TextSource(("Scenes/Screen", """
        <scene><RectTransform><with.Canvas/><with.Raycaster/>
          <CTabsManager name="tabs">
            <sideMenuButtons button="@first" content="@page"/>
            <sideMenuButtons button="@second" content="@late"/>
            <Image name="first" at="-200 0" size="100 40"><with.CTabButton/></Image>
            <Image name="second" at="200 0" size="100 40"><with.CSideMenuTabButton isUnlocked="true" selectedSizeOffset="20"/></Image>
            <TestPage name="page"><with.CanvasGroup/></TestPage>
            <CTwoFactorOpenTabContent name="late"><with.CanvasGroup/></CTwoFactorOpenTabContent>
          </CTabsManager>
        </RectTransform></scene>
        """)));

    private readonly CTabsManager tabs;

    public TabTests()
    {
        tabs = game.Find<CTabsManager>();
        tabs.Init();
        // The second Init must not add handlers twice; otherwise one click would count two
        // refreshes or two closings below.
        tabs.Init();
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_click_opens_another_page_or_refreshes_the_open_one()
    {
        var page = game.Find<TestPage>();
        var closed = 0;
        tabs.Tabs[0].OnClosed.AddListener(() => closed++);
        game.Click("first");
        Assert.Equal((1, 0, true), (page.Refreshed, closed, page.IsOpen));

        game.Click("second");
        Assert.Equal((1, false), (closed, page.IsOpen));
        Assert.Equal(0, page.Object.Get<CanvasGroup>()!.Alpha);
        // The selected button grows by its selectedSizeOffset: 100 + 20 = 120.
        Assert.Equal(120, game.Find<RectTransform>("second").SizeDelta.X);
    }

    [Fact]
    public void A_tab_that_the_player_was_sent_to_survives_the_opening_of_its_screen()
    {
        tabs.OpenTab(tabs.Tabs[1], force: true);
        // A forced tab outlasts exactly one Refresh. The next one falls back to the first tab.
        tabs.Refresh();
        Assert.Same(tabs.Tabs[1], tabs.OpenedTab);
        tabs.Refresh();
        Assert.Same(tabs.Tabs[0], tabs.OpenedTab);
    }

    [Fact]
    public void A_page_that_waits_for_its_owner_shows_only_when_that_is_ready()
    {
        var page = game.Find<CTwoFactorOpenTabContent>();
        tabs.OpenTab(1);
        Assert.False(page.IsOpen);
        page.SetVisible(true);
        Assert.True(page.IsOpen);

        tabs.OpenTab(0);
        tabs.OpenTab(1);
        // Leaving the tab also drops the earlier SetVisible(true), so the page must wait for its
        // owner again.
        Assert.False(page.IsOpen);
    }

    [Fact]
    public void A_page_hears_once_that_its_menu_opens_and_closes()
    {
        var page = game.Find<TestPage>();
        // Closing a menu that is not open must stay silent, as must the repeated opening two lines
        // on; Heard would otherwise hold more than "open close".
        tabs.SetTabsMenuOpened(false);
        tabs.SetTabsMenuOpened(true);
        tabs.SetTabsMenuOpened(true);
        Assert.True(page.TabIsActive);
        tabs.SetTabsMenuOpened(false);
        Assert.Equal("open close", string.Join(' ', page.Heard));
    }

    private sealed class TestPage : CQrMenuTabContent
    {
        public int Refreshed { get; private set; }
        public List<string> Heard { get; } = [];

        protected override void OnRefresh() => Refreshed++;
        protected override void OnMenuOpen() => Heard.Add("open");
        protected override void OnMenuClose() => Heard.Add("close");
    }
}
