/*
 * Drives a running game through its main menu: clicks on buildings and buttons, Escape for the way
 * back, and what the square shows of levels, markers and news. A typical test starts a TestGame
 * with a prepared player, acts, lets game time pass with Run so that screens can open or close,
 * and then asks Menus or a text on the screen. Tests about days or countdowns put their own clock
 * into UtcClock, and a restart shows what was saved.
 */
using System.Numerics;
using Client;
using Engine;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

/// <summary>The way from the main menu into its screens and back.</summary>
[Collection("Engine")]
public sealed class MainMenuTests
{
    /// <summary>
    /// Skips the tutorial and leaves level and wallet as a new player has them; tests that need a
    /// higher level add PlayerXp.
    /// </summary>
    private static readonly Action<CConnectionData> Experienced = player => player.SkipTutorial = ETutorialSequenceId.RankUp;

    [Theory]
    [InlineData("quests", EMenuId.QuestsMenu, "Quests")]
    [InlineData("heroes", EMenuId.HeroesMenu, "Heroes")]
    [InlineData("summoning", EMenuId.SummoningMenu, "Summoning")]
    public void Buildings_lead_to_their_screens_and_escape_leads_back(string building, EMenuId menu, string name)
    {
        using var game = new TestGame(Experienced);

        game.Run.Click(game.Run.Find<CMenuClickable>(building).Transform.Position);
        game.Run.Run(1);
        Assert.True(game.Menus.IsCurrentMenu(menu));
        Assert.Equal(name, game.TextOf("names/title"));

        game.Run.Press(Key.Escape);
        game.Run.Run(1);
        Assert.False(game.Menus.IsAnyMenuOpen);
    }

    /// <summary>Whatever covers the square takes clicks, and nothing does that cannot be seen any more.</summary>
    [Fact]
    public void The_first_click_after_a_screen_has_gone_counts_on_slow_machines_too()
    {
        using var game = new TestGame(Experienced);
        game.Run.FramesPerSecond = 4;
        game.Open(EMenuId.OptionsMenu);
        game.Run.Press(Key.Escape);
        // Stops as soon as no menu is active, so the click below comes at the earliest moment at
        // which it has to count.
        game.Run.RunUntil(() => !game.Menus.IsActive(), within: 5);

        InputDevices.Report(InputDevices.Mouse["position"], ((RectTransform)game.Menus.Hud.PlayButton).WorldArea.Center);
        // Press and release are reported with no frame between them, as a quick click arrives when
        // a frame lasts a quarter of a second.
        InputDevices.Report(InputDevices.Mouse["leftButton"], isDown: true);
        InputDevices.Report(InputDevices.Mouse["leftButton"], isDown: false);
        game.Run.Run(1);
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.GameModes));
    }

    /// <summary>During a lesson no screen covers them.</summary>
    [Fact]
    public void The_scrolls_of_the_summoning_screen_take_no_clicks()
    {
        using var game = new TestGame(Experienced);
        game.Open(EMenuId.SummoningMenu);
        game.Run.Run(1);
        var scrolls = Objects.FindAll<CTargetableInParent>().Where(figure => figure.Object.Scene != Scenes.Active).ToArray();
        // Assert.All passes on an empty list, so without this line the test would succeed if no
        // scroll were found.
        Assert.NotEmpty(scrolls);
        Assert.All(scrolls, scroll => Assert.Equal(CPhysicsLayers.DefaultLayer, scroll.Object.Layer));
    }

    [Fact]
    public void Nobody_reaches_a_building_through_a_screen()
    {
        using var game = new TestGame(Experienced);
        game.Open(EMenuId.SummoningMenu, _ => game.Menus.OpenSummoningMenu(EScrollRarity.Common));

        // The middle of the window. A click that went through the screen could open a building's
        // menu, which would then stand beside SummoningMenu in the list.
        game.Run.Click(new Vector2(Screen.Width, Screen.Height) / 2);
        game.Run.Run(1);

        Assert.Equal([EMenuId.SummoningMenu], game.Menus.OpenedMenus.Select(menu => (EMenuId)menu.GetMenuId()));
    }

    [Fact]
    public void Every_button_opens_its_screen_or_tells_the_level_that_it_needs()
    {
        // What each button must lead to for a player of low level. Walk reads this table when it
        // is called, so the change between the two games alters what the second walk expects;
        // levelHint keeps its entry in both.
        var ways = new Dictionary<string, EMenuId>
        {
            ["player"] = EMenuId.OptionsMenu,
            ["levelHint"] = EMenuId.NotEnoughPlayerLevel,
            ["play"] = EMenuId.GameModes,
            ["mission"] = EMenuId.QuestsMenu,
            ["playTimeRewards"] = EMenuId.PlayTimeRewards,
            ["shop"] = EMenuId.ShopMenu,
            ["heroPass"] = EMenuId.NotEnoughPlayerLevel,
            ["trader"] = EMenuId.NotEnoughPlayerLevel,
            ["league"] = EMenuId.NotEnoughPlayerLevel,
        };
        using (var game = new TestGame(Experienced))
            Walk(game);

        (ways["heroPass"], ways["trader"], ways["league"]) = (EMenuId.HeroPassMenu, EMenuId.TraderMenu, EMenuId.LeagueMenu);
        using (var game = new TestGame(player =>
        {
            Experienced(player);
            player.defaultCurrencies = [new() { id = ECurrencyId.PlayerXp, value = 100_000 }];
        }))
            Walk(game);

        void Walk(TestGame game)
        {
            foreach (var (button, menu) in ways)
            {
                game.Click(button);
                Assert.True(game.Menus.IsCurrentMenu(menu), $"'{button}' leads to {(EMenuId)game.Menus.GetCurrentMenuId()}");
                game.Run.Press(Key.Escape);
                game.Run.Run(1);
                Assert.False(game.Menus.IsActive(), $"There is no way back from {menu}");
            }
        }
    }

    [Fact]
    public void Escape_without_a_screen_asks_whether_to_leave()
    {
        using var game = new TestGame(Experienced);
        // Left stays and right leaves. The second call also shows that the question comes again
        // after a refusal.
        Answer("left");
        Assert.False(App.IsQuitting);
        Answer("right");
        Assert.True(App.IsQuitting);

        void Answer(string button)
        {
            game.Run.Press(Key.Escape);
            game.Run.Run(1);
            Assert.Equal("Leave the game?", game.TextOf("table/title"));
            game.Click(button);
        }
    }

    [Fact]
    public void Goods_that_the_player_has_seen_are_not_announced_again()
    {
        // The level at which the trader comes.
        using var game = new TestGame(player =>
        {
            player.SkipTutorial = ETutorialSequenceId.RankUp;
            player.defaultCurrencies = [new() { id = ECurrencyId.PlayerXp, value = 300 }];
        });
        game.Open(EMenuId.TraderMenu);
        game.Run.Run(1);
        game.Restart();
        // Proves that 300 xp reach the trader's level. Below it a missing marker would say nothing
        // about goods already seen.
        Assert.Equal(CPlayerLevelConfig.TraderUnlockedPlayerLevel, game.Player.LevelProgress.Level);
        Assert.False(game.Menus.CanShowTraderMarker());
    }

    /// <summary>Gifts greet the player only after some stages, and no more after the seventh.</summary>
    [Fact]
    public void A_new_day_marks_its_quests_also_without_a_gift()
    {
        using var game = new TestGame(player =>
        {
            player.SkipTutorial = ETutorialSequenceId.RankUp;
            player.defaultCurrencies = [new() { id = ECurrencyId.PlayerXp, value = 2500 }];
        });
        game.Open(EMenuId.QuestsMenu, _ => game.Menus.OpenQuestsMenu(CQuestsMenu.ETaskTabId.DailyQuests));
        game.Click("back");
        // The visit has put the marker out, so that its return below is owed to the new day.
        Assert.False(game.Run.Find<CNoticeMenuMarker>("questsNews").IsActive);

        // Taken once, so the clock stands still a day ahead while the game runs on.
        var tomorrow = UtcClock.Now.AddDays(1);
        UtcClock.Use(() => tomorrow);
        game.Run.Run(1);
        Assert.True(game.Run.Find<CNoticeMenuMarker>("questsNews").IsActive);
    }

    [Fact]
    public void A_visit_to_the_shop_changes_nothing_behind_a_window()
    {
        using var game = PassTests.Start(level: 16);
        game.Open(EMenuId.PlayTimeRewards);
        VisitShop();
        Assert.True(game.Menus.Hud.IsPlayerInfoShown);

        game.Menus.KillAllMenus();
        game.Open(EMenuId.QuestsMenu);
        game.Open(EMenuId.TreasureMapMenu);
        VisitShop();
        Assert.Equal("Quests", game.TextOf("names/title"));

        void VisitShop()
        {
            game.Click("field/add");
            Assert.Equal("Shop", game.TextOf("names/title"));
            game.Click("back");
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]      // the server's wallet comes while one level is still to be celebrated
    public void New_levels_are_celebrated_one_after_another_and_their_gifts_stay(bool isMidnight)
    {
        using var game = new TestGame(Experienced);
        // The lambda captures the variable, not its value: the game's clock stands still until now
        // is set anew below.
        var now = UtcClock.Now;
        UtcClock.Use(() => now);
        var wallet = Wallet();
        // Enough to fill levels 1 and 2 with 7 left over, which makes level 3 and the text that
        // begins with "7 /".
        var xp = CGameValuesConfig.PlayerLevelConfig.GetMaxCountXpPerLevel(1) + CGameValuesConfig.PlayerLevelConfig.GetMaxCountXpPerLevel(2) + 7;
        // Both sides must learn of the xp: the server by this request, the client by Refresh
        // below. Otherwise wallet and level would not agree once the server's state comes in.
        game.Resolve<CServerHits>()
            .Hit<CDebugHitRequest, CDebugHitResponse>(new CDebugHitRequest(new CDebugHeroTransportData(), new SCurrency(ECurrencyId.PlayerXp, xp), 0)).Go();
        game.Player.LevelProgress.Refresh(xp, null);
        game.Run.Run(3);
        Assert.Equal("2", game.TextOf("sealOfLevel"));

        // Zero days leave the clock alone; one day lets midnight pass while the first celebration
        // is still open.
        now = now.AddDays(isMidnight ? 1 : 0);
        game.Run.Run(1);
        // Closes the window of level 2, after which that of level 3 must follow by itself.
        game.Run.Press(Key.Escape);
        game.Run.Run(1);
        Assert.Equal("3", game.TextOf("sealOfLevel"));
        game.Click("close");
        Assert.False(game.Menus.IsAnyMenuOpen);
        Assert.Equal(("3", $"7 / {CFormatter.GetNumberShort(CGameValuesConfig.PlayerLevelConfig.GetMaxCountXpPerLevel(3))}"), (game.TextOf("level"), game.TextOf("xp")));
        Assert.Equal((wallet.Crystals + 50, wallet.Gold + 50_000), Wallet());

        var paid = Wallet();
        game.Restart();
        Assert.Equal(paid, Wallet());

        (int Crystals, int Gold) Wallet() => (game.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.Hc), game.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.Gold));
    }

    [Fact]
    public void A_quiet_main_menu_leaves_nothing_for_the_garbage_collector()
    {
        using var game = new TestGame(Experienced);
        var now = UtcClock.Now;
        UtcClock.Use(() => now);        // countdowns change their text once a second
        game.Run.Run(5);

        // What is still being loaded beside the game may arrive in a second or two.
        var ofSeconds = Enumerable.Range(0, 10).Select(_ => AllocateInASecond()).ToArray();
        // One second without any allocation is enough; code that allocates in every frame would
        // leave no zero among the ten.
        Assert.Contains(0, ofSeconds);

        // The counter only grows and belongs to this thread, so the difference is what 60 frames
        // allocated here; work on other threads does not count.
        long AllocateInASecond()
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            game.Run.Step(60);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }
}
