using Client;
using ServerData;

namespace Scripts.Tests;

/// <summary>The shop, its packs and what greets the player, with the game's own server behind them.</summary>
[Collection("Engine")]
public sealed class ShopTests
{
    private const long Week = 7 * CTime.SecondsPerDay;

    [Fact]
    public void Crystals_from_a_test_purchase_buy_a_scroll_and_both_sides_agree()
    {
        using var game = Start(xp: 0);
        game.Menus.OpenShopMenu(null, 0, ECurrencyId.None);
        game.Run.Run(1);
        game.Click("CrystalPacks_PileOfCrystals/buy");
        game.Click("agree");
        game.Run.Run(1.5f);
        Assert.Equal(250, Amount(game, ECurrencyId.Hc));

        game.Click("shopTab");
        game.Click("CrystalShop_RareScroll/buy");
        Assert.Equal((180, 1), (Amount(game, ECurrencyId.Hc), Amount(game, ECurrencyId.ScrollRare)));

        game.Restart();
        Assert.Equal((180, 1), (Amount(game, ECurrencyId.Hc), Amount(game, ECurrencyId.ScrollRare)));
    }

    [Fact]
    public void The_promotional_pack_makes_room_for_the_weekly_one_which_then_rests_for_a_week()
    {
        using var game = Start(xp: 0);
        game.Menus.OpenShopMenu(null, 2, ECurrencyId.None);
        game.Run.Run(1);
        Buy("SpecialShop_PromotionalWeeklyPack/buy");
        game.Run.Run(1);
        Buy("SpecialShop_WeeklyPack/buy");
        Assert.Equal(1000, Amount(game, ECurrencyId.Hc));
        Assert.False(game.Player.ShopPacksManager.CanPurchaseWeeklyPack());
        game.Click("SpecialShop_WeeklyPack/buy");
        Assert.False(game.Resolve<CPersistentMenuManager>().IsActive());

        game.Restart(clockOffset: Week - 60);
        game.Run.Step(3);
        Assert.False(game.Player.ShopPacksManager.CanPurchaseWeeklyPack());
        game.Restart(clockOffset: Week + 60);
        game.Run.Step(3);
        Assert.True(game.Player.ShopPacksManager.CanPurchaseWeeklyPack());

        void Buy(string button)
        {
            game.Click(button);
            game.Click("agree");
            game.Run.Run(1.5f);
        }
    }

    private static TestGame Start(int xp, bool offers = false) => new(player =>
    {
        player.SkipTutorial = ETutorialSequenceId.RankUp;
        player.defaultCurrencies = [new() { id = ECurrencyId.PlayerXp, value = xp }, new() { id = ECurrencyId.Hc, value = 0 }, new() { id = ECurrencyId.ScrollRare, value = 0 }];
    }, offers: offers);

    private static int Amount(TestGame game, ECurrencyId id) => game.Player.PlayerCurrencies.GetValueCurrencyById(id);
}
