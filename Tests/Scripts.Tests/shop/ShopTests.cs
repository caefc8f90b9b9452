/*
 * Tests buying, from the shop's tabs to the windows of single packs and the offers that greet a
 * player. A purchase with money takes two clicks, one on the offer and one on "agree", and then
 * some simulated time until the goods are handed out. Tests restart the game to see whether the
 * server remembers the same amounts as the running game did. Where the end of an offer matters,
 * the clock is a local variable that the test moves. Start builds the usual player, and Amount
 * reads a currency.
 */
using Client;
using Engine;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

/// <summary>The shop, its packs and what greets the player, with the game's own server behind them.</summary>
[Collection("Engine")]
public sealed class ShopTests
{
    /// <summary>
    /// 604,800 seconds, the rest that a weekly pack takes after it was bought.
    /// </summary>
    private const long Week = 7 * CTime.SecondsPerDay;

    [Fact]
    public void Operators_change_a_starter_pack_for_the_next_start()
    {
        using var game = new TestGame(player => player.SkipTutorial = ETutorialSequenceId.RankUp, scene: "Start");
        // These are the values without any configuration file: the first variant, and level 14 for
        // the advanced pack.
        Assert.Equal((EShopOfferId.StarterPackStandard1_Variant1, 14), Packs());

        // The settings are read when the game starts, so the restart is needed. The variant index
        // counts from zero: 1 selects Variant2.
        File.WriteAllText(Path.Combine(Folders.Data, "RemoteConfig.json"), """{ "StarterPackStandard1VariantIndex": 1, "UnlockStarterPackAdvanced2PlayerLevel": 3 }""");
        game.Restart();
        Assert.Equal((EShopOfferId.StarterPackStandard1_Variant2, 3), Packs());

        (EShopOfferId, int) Packs()
        {
            // Looked up on each call, because the second call must see the player as loaded after
            // the restart.
            var packs = game.Player.ShopPacksManager;
            return (packs.GetStarterPackData(EPlayerPackId.StarterPackStandard1)!.OfferId, packs.GetStarterPackData(EPlayerPackId.StarterPackAdvanced2)!.UnlockLevel);
        }
    }

    [Fact]
    public void Crystals_from_a_test_purchase_buy_a_scroll_and_both_sides_agree()
    {
        using var game = Start(xp: 0);
        game.Menus.OpenShopMenu(null, 0, ECurrencyId.None);
        game.Run.Run(1);
        game.Click("CrystalPacks_PileOfCrystals/buy");
        game.Click("agree");
        game.Run.Run(1.5f);
        // The player starts with none, so the whole amount comes from this pack.
        Assert.Equal(250, Amount(game, ECurrencyId.Hc));

        game.Click("shopTab");
        // The delay keeps the first click unanswered while the second one arrives.
        game.AnswerLater(seconds: 1);
        game.Run.Click("CrystalShop_RareScroll/buy");
        game.Run.Click("CrystalShop_RareScroll/buy");       // a double click buys one
        game.Click("back");
        game.Run.Run(1);
        // 250 less 70 for one scroll leaves 180; a second scroll would leave 110.
        Assert.Equal((180, 1), (Amount(game, ECurrencyId.Hc), Amount(game, ECurrencyId.ScrollRare)));

        game.Restart();
        // After the restart the amounts come from what the server has kept, so equal numbers mean
        // that both sides counted alike.
        Assert.Equal((180, 1), (Amount(game, ECurrencyId.Hc), Amount(game, ECurrencyId.ScrollRare)));
    }

    /// <summary>A new day has new offers, and whoever sold the old ones is gone with them.</summary>
    [Fact]
    public void A_purchase_over_midnight_arrives_before_the_new_day()
    {
        using var game = Start(xp: 0);
        var (day, now) = (game.Player.EnterDay, UtcClock.Now);
        // The clock reads the variable itself, so a later assignment to now moves the time of the
        // running game.
        UtcClock.Use(() => now);
        game.Menus.OpenShopMenu(null, 0, ECurrencyId.None);
        game.Run.Run(1);
        game.Click("CrystalPacks_PileOfCrystals/buy");
        // Midnight falls between the click on the offer and the player's consent, with a second
        // for the game to notice.
        now = now.AddDays(1);
        game.Run.Run(1);
        game.Click("agree");
        game.Run.Run(1.5f);
        // Both must hold: the crystals arrived and the player has entered the next day.
        Assert.Equal((250, day + 1), (Amount(game, ECurrencyId.Hc), game.Player.EnterDay));
    }

    [Theory]
    [InlineData(ECurrencyId.Hc, "CrystalPacks_PileOfCrystals/buy")]
    [InlineData(ECurrencyId.Gold, "CrystalShop_Gold/buy")]
    [InlineData(ECurrencyId.ScrollEpic, "SpecialShop_MonthlyPack/buy")]
    public void Whoever_lacks_something_is_led_to_the_tab_that_sells_it(ECurrencyId lacking, string offer)
    {
        using var game = Start(xp: 1200);
        // The amount of -5 says how much is missing.
        game.Menus.OpenNotEnoughCurrencyMenu(new SCurrency(lacking, -5), EMenuId.None, false);
        game.Run.Run(1);
        game.Click("sources/shop");
        game.Run.Run(1);
        // The offer can be clicked only if the way through "sources/shop" ended on its own tab.
        game.Click(offer);
        Assert.True(game.Menus.IsAnyMenuOpen);
    }

    [Fact]
    public void The_promotional_pack_makes_room_for_the_weekly_one_which_then_rests_for_a_week()
    {
        using var game = Start(xp: 0);
        // Tab 2 holds the SpecialShop offers, tab 0 the CrystalPacks.
        game.Menus.OpenShopMenu(null, 2, ECurrencyId.None);
        game.Run.Run(1);
        Buy("SpecialShop_PromotionalWeeklyPack/buy");
        game.Run.Run(1);
        // This button is there only because the promotional pack was bought and made room for it.
        Buy("SpecialShop_WeeklyPack/buy");
        // Both packs together bring 1,000 crystals, starting from none.
        Assert.Equal(1000, Amount(game, ECurrencyId.Hc));
        Assert.False(game.Player.ShopPacksManager.GetPack(EPlayerPackId.WeeklyPack).CanPurchase());
        game.Click("SpecialShop_WeeklyPack/buy");
        // No window asks for consent, so a pack at rest cannot be bought again.
        Assert.False(game.Resolve<CPersistentMenuManager>().IsActive());

        // One minute before the week is over the pack still rests; the second restart, one minute
        // after it, finds it for sale.
        game.Restart(clockOffset: Week - 60);
        game.Run.Step(3);
        Assert.False(game.Player.ShopPacksManager.GetPack(EPlayerPackId.WeeklyPack).CanPurchase());
        game.Restart(clockOffset: Week + 60);
        game.Run.Step(3);
        Assert.True(game.Player.ShopPacksManager.GetPack(EPlayerPackId.WeeklyPack).CanPurchase());

        void Buy(string button)
        {
            game.Click(button);
            game.Click("agree");
            game.Run.Run(1.5f);
        }
    }

    [Fact]
    public void Whoever_buys_a_time_without_adverts_has_nothing_to_watch_on_the_screen_below()
    {
        using var game = Start(xp: 12_000);
        game.Open(EMenuId.TraderMenu);
        // Noted before the purchase, so that the later "Claim" is known to be a change.
        Assert.Equal("Watch", game.TextOf("watchGold"));
        game.Menus.OpenShopMenu(null, 2, ECurrencyId.None);
        game.Run.Run(1);
        game.Click("SpecialShop_MonthlyPack/buy");
        game.Click("agree");
        game.Run.Run(2);
        // The trader's menu stayed open below the shop and is not opened anew, so its button must
        // have been refreshed by the purchase.
        game.Click("back");
        Assert.Equal("Claim", game.TextOf("watchGold"));
    }

    /// <summary>The offers are made anew when the promotional pack goes, and with them whoever sold the next one.</summary>
    [Fact]
    public void What_is_bought_right_after_the_promotional_pack_arrives_as_well()
    {
        using var game = Start(xp: 0);
        game.Menus.OpenShopMenu(null, 2, ECurrencyId.None);
        game.Run.Run(1);
        // The order matters: buying the promotional pack has the offers remade, and the monthly
        // pack follows after only 0.8 seconds.
        foreach (var pack in (string[])["PromotionalWeeklyPack", "MonthlyPack"])
        {
            game.Click($"SpecialShop_{pack}/buy");
            game.Click("agree");
            game.Run.Run(0.8f);
        }
        var bought = Amount(game, ECurrencyId.Hc);
        game.Restart();
        // The amount before the restart is the game's own and the one after it the server's; they
        // would differ if the game had missed a delivery.
        Assert.Equal(Amount(game, ECurrencyId.Hc), bought);
    }

    [Fact]
    public void The_mission_for_level_4_brings_two_packs_that_are_sold_once_and_for_a_day()
    {
        using var game = Start(xp: 599);
        QuestsMenuTests.WinStage(game, 2);
        // The claim succeeds only if the won stage has completed the mission, so this also checks
        // the preparation.
        Assert.True(game.Resolve<CMissionClaimer>().TryClaim([], null));
        game.Run.Run(8);                        // the new level is celebrated
        // Takes away what the celebration opened, so that the button on the main screen can be
        // clicked.
        game.Menus.KillAllMenus();
        game.Run.Run(1);

        game.Click("starterPack");
        Assert.Equal("Traveller's Pack", game.TextOf("packName"));
        game.Click("leave");
        game.Run.Run(1);
        Assert.False(game.Menus.IsAnyMenuOpen);
        // Leaving the window does not use up the pack: its button is still there and the pack can
        // be bought.
        game.Click("starterPack");
        game.Click("buyPack");
        game.Click("agree");
        game.Run.Run(4);
        Assert.False(game.Menus.IsAnyMenuOpen);
        // The list keeps two places. The bought pack is gone, the other one stands first and None
        // fills the second place.
        Assert.Equal([EPlayerPackId.StarterPackStandard2, EPlayerPackId.None], game.Player.ShopPacksManager.GetActiveStarterPacks());

        game.Restart();
        game.Run.Run(1);
        Assert.Equal([EPlayerPackId.StarterPackStandard2, EPlayerPackId.None], game.Player.ShopPacksManager.GetActiveStarterPacks());
        // The pack that nobody bought runs out as well after a day, so both places are empty.
        game.Restart(clockOffset: CTime.SecondsPerDay);
        Assert.Equal([EPlayerPackId.None, EPlayerPackId.None], game.Player.ShopPacksManager.GetActiveStarterPacks());
    }

    /// <summary>
    /// With 3 seconds left, eight steps of 0.5 make 4 seconds and pass the end gently, while one
    /// step of 900 leaps far over it.
    /// </summary>
    [Theory]
    [InlineData(0.5)]
    [InlineData(900)]       // the computer sleeps
    public void A_pack_goes_when_its_time_is_over_while_the_player_looks_at_its_button(double secondsOfStep)
    {
        using var game = Start(xp: 1200);
        var now = CTime.GetTime();              // a whole second, from which on the server's clock is ahead of the game's
        UtcClock.Use(() => now);
        // Sets the game's idea of the server's time to the same moment, so that both start level.
        game.Resolve<CServerTime>().OnTimestampReceived(CTime.UnixTimestamp());
        var pack = game.Player.ShopPacksManager.GetStarterPackData(EPlayerPackId.StarterPackStandard2)!;
        // A pack is sold for one day from its unlock time. Unlocked a day ago less 3 seconds, it
        // has 3 seconds left.
        pack.SetUnlockTime(CTime.UnixTimestamp() - CTime.SecondsPerDay + 3);
        // The main screen must look at the packs again, or it would have no button for one whose
        // time was changed by hand.
        game.Menus.Hud.RefreshMarkers();
        Assert.NotNull(game.Menus.Hud.FindStarterPack(pack.Id));

        for (var step = 0; step < 8; step++)
        {
            now = now.AddSeconds(secondsOfStep);
            // One frame per move of the clock: the button must go by itself, as RefreshMarkers is
            // not called again.
            game.Run.Step();
        }
        Assert.Null(game.Menus.Hud.FindStarterPack(pack.Id));
    }

    [Fact]
    public void The_window_of_a_pack_closes_with_its_time_but_not_under_a_purchase()
    {
        using var game = Start(xp: 1200);
        var now = UtcClock.Now;
        UtcClock.Use(() => now);
        Open(EPlayerPackId.StarterPackStandard2);
        EndTime();
        // Nobody was buying, so the window closes with the pack's time.
        Assert.False(game.Menus.IsAnyMenuOpen);

        Open(EPlayerPackId.StarterPackStandard1);
        game.Click("buyPack");
        EndTime();
        // The purchase has begun but is not agreed to; the window must stay although the pack's
        // time is over.
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.ShopPackMenu));
        game.Click("agree");
        game.Run.Run(4);
        Assert.False(game.Menus.IsAnyMenuOpen);
        // Consent given after the end still counts, for the purchase began in time.
        Assert.True(game.Player.PlayerPurchases.IsPurchasedStarterPack(EPlayerPackId.StarterPackStandard1));

        void Open(EPlayerPackId id)
        {
            // Leaves 30 seconds, exactly what EndTime adds. The clock stands still meanwhile, so
            // opening the window uses up none of them.
            game.Player.ShopPacksManager.GetStarterPackData(id)!.SetUnlockTime(CTime.UnixTimestamp() - CTime.SecondsPerDay + 30);
            game.Menus.OpenShopPackMenu(id);
            game.Run.Run(1);
            Assert.True(game.Menus.IsCurrentMenu(EMenuId.ShopPackMenu));
        }

        void EndTime()
        {
            now = now.AddSeconds(30);
            game.Run.Run(1);
        }
    }

    [Fact]
    public void A_pack_that_was_left_beckons_for_a_moment()
    {
        using var game = Start(xp: 1200);
        var pack = game.Player.ShopPacksManager.GetStarterPackData(EPlayerPackId.StarterPackStandard2)!;
        // Unlocked this very moment, the pack has its whole day before it and cannot run out
        // during the test.
        pack.SetUnlockTime(CTime.UnixTimestamp());
        game.Menus.Hud.RefreshMarkers();
        // Single throws unless the button has exactly one tweener, so the test cannot watch the
        // wrong one.
        var button = game.Menus.Hud.FindStarterPack(pack.Id)!.Object.GetAllInChildren<CTweener>().Single();
        game.Menus.OpenShopPackMenu(pack.Id);
        game.Run.Run(1);
        game.Run.Press(Key.Escape);
        game.Run.Run(1);
        Assert.True(button.IsTweening);
        game.Run.Run(10);
        Assert.False(button.IsTweening);
    }

    [Fact]
    public void The_window_of_a_pack_goes_once_the_shop_above_it_has_sold_the_pack()
    {
        using var game = Start(xp: 0);
        // The pack's own window is opened first and stays below the shop, where the same pack is
        // then bought.
        game.Menus.OpenShopPackMenu(EPlayerPackId.MonthlyPack);
        game.Run.Run(1);
        game.Menus.OpenShopMenu(null, 2, ECurrencyId.None);
        game.Run.Run(1);
        game.Click("SpecialShop_MonthlyPack/buy");
        game.Click("agree");
        game.Run.Run(1);
        game.Click("back");
        game.Run.Run(1);
        // One "back" closes the shop; the window below must have gone without a click, since its
        // pack is sold.
        Assert.False(game.Menus.IsAnyMenuOpen);
    }

    [Fact]
    public void A_pack_is_paid_once_also_by_those_who_press_again_while_it_is_handed_out()
    {
        using var game = Start(xp: 0);
        game.Menus.OpenShopPackMenu(EPlayerPackId.MonthlyPack);
        game.Run.Run(1);
        game.Click("buyPack");
        game.Click("agree");
        // Waits until the window for consent is gone, as only then can the pack's button be
        // pressed again.
        game.Run.RunUntil(() => !game.Resolve<CPersistentMenuManager>().IsActive(), within: 3);
        game.Run.Run(0.5f);         // the price rests no longer
        game.Run.Click("buyPack");
        game.Run.Run(1);
        Assert.False(game.Resolve<CPersistentMenuManager>().IsActive());
        // One pack brings 2,000 crystals, so a second payment would show here too.
        Assert.Equal(2000, Amount(game, ECurrencyId.Hc));
    }

    [Fact]
    public void Two_offers_greet_the_player_and_then_none_for_a_while()
    {
        using var game = Start(xp: 1200, offers: true);
        var seen = new List<EPlayerPackId>();
        // One look more than the two windows expected, so that a third offer would be recorded and
        // fail the comparison.
        for (var look = 0; look < 3; look++)
        {
            game.Run.Run(2);
            if (!game.Menus.IsCurrentMenu(EMenuId.ShopPackMenu))
                break;

            var window = game.Menus.GetMenu<CShopPackMenu>(EMenuId.ShopPackMenu)!;
            // The pack is noted before the window closes.
            seen.Add(window.CurrentStateId);
            window.CloseMenu();
        }
        Assert.Equal([EPlayerPackId.PromotionalWeeklyPack, EPlayerPackId.MonthlyPack], seen);
        Assert.False(game.Menus.IsAnyMenuOpen);
        // The pause has begun: no other offer may open by itself for now.
        Assert.False(game.Player.CanShowPopup);
    }

    [Fact]
    public void Whatever_waits_to_be_claimed_comes_first_and_cannot_be_left()
    {
        using var game = Start(xp: 0, offers: true);
        game.Menus.OpenShopPackMenu(EPlayerPackId.MonthlyPack);
        game.Run.Run(1);
        game.Click("buyPack");
        game.Click("agree");
        // Restarts directly after the consent, before the goods are handed out, so that the
        // purchase has to be claimed at the next start.
        game.Restart();
        game.Run.Run(2);
        game.Menus.OpenShopMenu(null, 0, ECurrencyId.None);         // what lies above it can be left
        game.Run.Run(1);
        game.Run.Press(Engine.Key.Escape);
        game.Run.Run(1);
        game.Run.Press(Engine.Key.Escape);
        game.Run.Run(1);
        // The first Escape closed the shop, and the second was pressed on the claim window, which
        // stays.
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.ClaimPurchases));
        game.Click("claim");
        game.Run.Run(1);
        Assert.False(game.Menus.IsAnyMenuOpen);
        Assert.Equal((2000, 4), (Amount(game, ECurrencyId.Hc), Amount(game, ECurrencyId.ScrollEpic)));

        game.Restart();
        game.Run.Run(2);
        Assert.False(game.Menus.IsAnyMenuOpen);
        // The same amounts after another restart show that a claimed purchase is not handed out
        // twice.
        Assert.Equal((2000, 4), (Amount(game, ECurrencyId.Hc), Amount(game, ECurrencyId.ScrollEpic)));
        Assert.True(game.Player.NoAdsManager.IsActive);
    }

    /// <summary>
    /// Crystals and the two kinds of scrolls start at zero, so tests can compare with exactly what
    /// a pack brings. The experience points differ because they decide which offers a player has.
    /// </summary>
    private static TestGame Start(int xp, bool offers = false) => new(player =>
    {
        player.SkipTutorial = ETutorialSequenceId.RankUp;
        player.unlockDifficulty = ECampaignDifficultyId.Normal;
        player.unlockChapter = 1;
        player.unlockStage = 3;
        player.defaultCurrencies =
        [
            new() { id = ECurrencyId.PlayerXp, value = xp }, new() { id = ECurrencyId.Energy, value = 50 }, new() { id = ECurrencyId.Hc, value = 0 },
            new() { id = ECurrencyId.ScrollRare, value = 0 }, new() { id = ECurrencyId.ScrollEpic, value = 0 },
        ];
    }, offers: offers);

    private static int Amount(TestGame game, ECurrencyId id) => game.Player.PlayerCurrencies.GetValueCurrencyById(id);
}
