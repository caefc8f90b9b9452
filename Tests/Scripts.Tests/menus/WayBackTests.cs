/*
 * Checks where Escape, a way back or a click beside a window leads from one screen to the next.
 * GoBackOver does the walking in the first test: it names the open menu, presses Escape and goes
 * on to the next in the list. The other tests look at single moments that are easily broken, such
 * as input in the same instant as the closing or while a screen is still on its way.
 * PassTests.Start provides a game with a player of level 9 for each of them.
 */
using System.Numerics;
using Client;
using Engine;
using ServerData;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class WayBackTests
{
    [Fact]
    public void Escape_leads_back_to_where_the_player_was_and_then_to_what_waits()
    {
        using var game = PassTests.Start(level: 9);

        // The argument is the menu to return to, so the game modes come up at the end of the way
        // though they were never opened here.
        game.Open(EMenuId.ArenaEnemySelectMenu, _ => game.Menus.OpenArenaEnemySelectMenu(EMenuId.GameModes));
        game.Click("league");
        GoBackOver(EMenuId.LeagueMenu, EMenuId.ArenaEnemySelectMenu, EMenuId.GameModes);

        game.Open(EMenuId.LeagueMenu, _ => game.Menus.TryOpenLeagueMenu());
        game.Click("fight");
        GoBackOver(EMenuId.ArenaEnemySelectMenu, EMenuId.LeagueMenu);

        // The quests have sent the player to the arena and take him back in the end.
        game.Open(EMenuId.QuestsMenu);
        // ToArena is not told where to return; the quests that are open at this moment must be
        // remembered by the game.
        game.Open(EMenuId.ArenaEnemySelectMenu, _ => game.Resolve<CTaskGuide>().ToArena());
        game.Click("league");
        GoBackOver(EMenuId.LeagueMenu, EMenuId.ArenaEnemySelectMenu, EMenuId.QuestsMenu);

        game.Open(EMenuId.SummoningMenu, _ => game.Menus.OpenSummoningMenu(EScrollRarity.Rare));
        game.Open(EMenuId.ScrollRulesAndProbabilities, _ => game.Menus.OpenScrollProbabilitiesAndRulesMenu(EScrollRarity.Rare));
        GoBackOver(EMenuId.ScrollRulesAndProbabilities, EMenuId.SummoningMenu);

        // The list begins with the menu that is open now and ends with the one whose closing
        // leaves none. Each is checked before its Escape, so a failure names the step at which the
        // way went wrong.
        void GoBackOver(params EMenuId[] menus)
        {
            foreach (var menu in menus)
            {
                Assert.True(game.Menus.IsCurrentMenu(menu), $"{(EMenuId)game.Menus.GetCurrentMenuId()} is open, not {menu}");
                game.Run.Press(Key.Escape);
                game.Run.Run(2);
            }
            Assert.False(game.Menus.IsAnyMenuOpen);
        }
    }

    /// <summary>They have none themselves, and take the place of the shop above the quests.</summary>
    [Fact]
    public void Gifts_for_the_time_played_leave_the_way_back_to_the_screen_below()
    {
        using var game = PassTests.Start(level: 9);
        game.Open(EMenuId.QuestsMenu);
        game.Open(EMenuId.ShopMenu, _ => game.Menus.OpenShopMenu(null, 0, ECurrencyId.None));
        game.Open(EMenuId.PlayTimeRewards, _ => game.Menus.OpenPlayTimeRewardsMenu());
        game.Run.Press(Key.Escape);
        game.Run.Run(1);
        // The shop lay between the two, but the gifts took its place, so one Escape goes past it
        // to the quests.
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.QuestsMenu));
        game.Click("back");
        Assert.False(game.Menus.IsAnyMenuOpen);
    }

    [Fact]
    public void A_screen_that_has_just_been_left_takes_no_click_any_more()
    {
        using var game = PassTests.Start(level: 9);
        game.Open(EMenuId.ShopMenu, _ => game.Menus.OpenShopMenu(null, 0, ECurrencyId.None));
        // The place of the button is taken while the shop is still open, as the click below goes
        // to a point on the screen and not to a named object.
        var buy = game.Run.Find<RectTransform>("CrystalPacks_PileOfCrystals/buy").WorldArea.Center;
        InputDevices.Report(InputDevices.Mouse["position"], buy);
        // Nothing runs between these reports, so the game receives Escape and the click together.
        // Escape has to come first, or the click would rightly hit an open shop.
        InputDevices.Report(Key.Escape, isDown: true);
        InputDevices.Report(InputDevices.Mouse["leftButton"], isDown: true);
        InputDevices.Report(InputDevices.Mouse["leftButton"], isDown: false);
        game.Run.Run(1);
        // Both managers are asked, since a purchase that had begun could show itself in the
        // persistent menus as well.
        Assert.False(game.Menus.IsActive() || game.Resolve<CPersistentMenuManager>().IsActive());
    }

    /// <summary>It comes behind a curtain, and until that has closed no screen is open.</summary>
    [Fact]
    public void Escape_asks_nobody_whether_to_leave_the_game_while_the_summoning_screen_is_on_its_way()
    {
        using var game = PassTests.Start(level: 9);
        // No time is run before Escape, so the key falls into the moment in which no menu is open
        // yet.
        game.Menus.OpenSummoningMenu(EScrollRarity.Rare);
        game.Run.Press(Key.Escape);
        game.Run.Run(1);
        Assert.False(game.Resolve<CPersistentMenuManager>().IsActive());
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.SummoningMenu));
    }

    [Fact]
    public void Whoever_is_led_elsewhere_is_not_taken_back()
    {
        using var game = PassTests.Start(level: 9);
        game.Open(EMenuId.ScrollRulesAndProbabilities, _ => game.Menus.OpenScrollProbabilitiesAndRulesMenu(EScrollRarity.Rare));

        game.Player.CompleteTasks.AddCompleteTask(new CCompleteQuestData(EQuestType.Daily, 2));
        game.Run.Run(1);
        game.Run.Find<CCompleteTaskTable>().ShowTaskMenu();
        game.Run.Run(3);

        // The quests have to stay open through the three seconds above, with no way back from the
        // closed screen taking over.
        Assert.Equal(EMenuId.QuestsMenu, (EMenuId)game.Menus.GetCurrentMenuId());
    }

    /// <summary>The light around a window must not take the click.</summary>
    [Fact]
    public void A_click_beside_a_window_closes_it()
    {
        using var game = PassTests.Start(level: 9);
        List<EMenuId> closed = [];
        foreach (var id in Enum.GetValues<EMenuId>())
        {
            // The chain gives null when there is no menu, no "behind" in it or no button on that,
            // and such ids are skipped.
            if (game.Menus.GetMenu<CMenu>(id)?.Transform.Find("behind")?.Object.Get<Button>() == null)
                continue;

            game.Open(id, ScreenPictureTests.Openers.GetValueOrDefault(id));
            game.Run.Run(1);
            // A point near the left edge at half height, which lies beside the window.
            game.Run.Click(new Vector2(40, Screen.Height / 2));
            game.Run.Run(1);
            Assert.False(game.Menus.IsCurrentMenu(id), $"{id} stays open");
            game.Menus.KillAllMenus();
            closed.Add(id);
        }
        // Without this the test would also pass if no menu had been found to close.
        Assert.Contains(EMenuId.ShopPackMenu, closed);
    }
}
