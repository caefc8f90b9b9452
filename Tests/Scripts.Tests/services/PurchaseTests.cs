/*
 * Follows purchases from the price button through the dialog of the test store to the game's own
 * server. Buy opens the dialog and gives back the answer so far, which is empty until the player
 * agrees or refuses and the store has done its work. Restart then shows what the server has really
 * kept. A restart right after agreeing plays a crash: the game is gone before the answer arrives,
 * and the purchase has to be found again at the next start.
 */
using System.Numerics;
using Client;
using Engine;
using ServerData;

namespace Scripts.Tests;

/// <summary>Purchases in the test store, with the game's own server behind it.</summary>
[Collection("Engine")]
public sealed class PurchaseTests
{
    /// <summary>
    /// The crystals that one PileOfCrystals brings.
    /// </summary>
    private const int Pile = 250;

    /// <summary>
    /// The answers of the last Buy, appended one after the other; a second answer would read
    /// "boughtbought".
    /// </summary>
    private string result = "";

    [Fact]
    public void A_purchase_arrives_once_and_whatever_is_no_answer_buys_nothing()
    {
        using var game = new TestGame(player => player.SkipTutorial = ETutorialSequenceId.RankUp);
        var before = Crystals(game);

        // A second has passed and there is still no answer, because the dialog waits for the
        // player.
        Assert.Equal("", Buy(game, EShopOfferId.CrystalPacks_PileOfCrystals));
        Assert.Equal("$4.99", game.TextOf("testPrice"));
        game.Click("refuse");
        Assert.Equal("failed", result);

        Buy(game, EShopOfferId.CrystalPacks_PileOfCrystals);
        game.Run.Press(Key.Escape);
        game.Run.Run(1);
        Assert.Equal("failed", result);

        Buy(game, EShopOfferId.CrystalPacks_PileOfCrystals);
        // Another message takes the place of the dialog. That is no agreement either, so the
        // purchase fails; the message is then closed to clear the way for the next try.
        game.Resolve<CErrorMessageManager>().ShowErrorMessage("Something else");
        game.Run.Run(1);
        Assert.Equal("failed", result);
        game.Resolve<CPersistentMenuManager>().CloseCurrentMenu();
        game.Run.Run(1);

        Buy(game, EShopOfferId.CrystalPacks_PileOfCrystals);
        game.Click("agree");
        Assert.Equal("", result);           // the store still works
        game.Run.Run(1);
        Assert.Equal("bought", result);

        // Four tries were made and one was agreed to, so exactly one pile may have arrived, with
        // nothing left to claim.
        game.Restart();
        Assert.Equal(before + Pile, Crystals(game));
        Assert.True(game.Player.PlayerPurchases.HasPurchasedAnyProduct);
        Assert.False(game.Player.PlayerPurchases.HasUnclaimedPurchases);
    }

    [Fact]
    public void Whoever_clicks_on_while_the_store_works_stays_until_it_is_done()
    {
        using var game = new TestGame(player => player.SkipTutorial = ETutorialSequenceId.RankUp);
        Buy(game, EShopOfferId.CrystalPacks_PileOfCrystals);
        game.Run.Click("agree");
        game.Run.Click(new Vector2(20, 20));        // beside the window
        // Half a second is less than the store needs, so its window must still be there despite
        // the click beside it.
        game.Run.Run(0.5f);
        Assert.True(game.Resolve<CPersistentMenuManager>().IsActive());

        game.Run.Run(1);
        Assert.Equal("bought", result);
        Assert.False(game.Resolve<CPersistentMenuManager>().IsActive());
    }

    [Fact]
    public void A_purchase_arrives_also_while_the_connection_is_renewed()
    {
        using var game = new TestGame(player => player.SkipTutorial = ETutorialSequenceId.RankUp);
        Buy(game, EShopOfferId.CrystalPacks_PileOfCrystals);
        // The server no longer accepts this token, so the purchase meets a connection that has to
        // be renewed first, and must still arrive without a second try.
        CBaseRequestData.Token = "no longer valid";
        game.Click("agree");
        game.Run.Run(1);
        Assert.Equal("bought", result);
    }

    [Theory]
    [InlineData("")]                // the file is whole
    [InlineData("garbage")]
    [InlineData(null)]              // it is gone
    public void A_purchase_that_the_game_did_not_live_to_see_is_claimed_once(string? file)
    {
        using var game = new TestGame(player => player.SkipTutorial = ETutorialSequenceId.RankUp);
        var before = Crystals(game);
        Buy(game, EShopOfferId.CrystalPacks_PileOfCrystals);
        // No time passes between agreeing and the restart, so the game never hears the answer. The
        // file is changed in between, as a crash might leave it.
        game.Click("agree");
        var path = Path.Combine(Folders.Data, "Purchase.bin");
        if (file == null)
            File.Delete(path);
        else if (file != "")
            File.WriteAllText(path, file);

        game.Restart();
        if (file == "garbage")
            game.Run.Expect("Purchasing - ");
        game.Run.Step(3);
        // The purchase is found in all three cases, so it does not depend on the file alone. It
        // waits to be claimed, and until then the crystals stay as they were.
        Assert.Equal([EShopOfferId.CrystalPacks_PileOfCrystals], game.Player.PlayerPurchases.UnclaimedPurchases);
        Assert.Equal(before, Crystals(game));
        game.Player.PlayerPurchases.ClaimPurchases(null);
        Assert.False(game.Player.PlayerPurchases.HasUnclaimedPurchases);

        // The second restart proves that the claim was kept: one pile has arrived, and the
        // purchase does not turn up again.
        game.Restart();
        game.Run.Step(3);
        Assert.Equal(before + Pile, Crystals(game));
        Assert.False(game.Player.PlayerPurchases.HasUnclaimedPurchases);
    }

    [Fact]
    public void A_pass_is_simply_open_after_a_crash_and_sold_once()
    {
        using var game = new TestGame(player => player.SkipTutorial = ETutorialSequenceId.RankUp);
        Buy(game, EShopOfferId.HeroPass_ExtraPremium);
        game.Click("agree");
        game.Restart();
        game.Run.Step(3);
        // Unlike crystals, a pass leaves nothing to claim: after the restart it is open.
        Assert.False(game.Player.PlayerPurchases.HasUnclaimedPurchases);
        Assert.True(game.Player.BattlePass.HeroPassRewards.HasExtraPremium);

        // The greater pass is already owned, so the store refuses the smaller one even though the
        // player agrees.
        game.Run.Expect("ProductUnavailable");
        Buy(game, EShopOfferId.HeroPass_Premium);
        game.Click("agree");
        Assert.Equal("failed", result);
    }

    private static int Crystals(TestGame game) => game.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.Hc);

    /// <summary>
    /// Clears the last answer, waits until the price can be paid, opens the dialog and lets a
    /// second pass. An empty text means that the dialog is still open, so the caller has to click
    /// and let time pass before reading the result.
    /// </summary>
    private string Buy(TestGame game, EShopOfferId offer)
    {
        result = "";
        var price = game.Resolve<Client.IPrice.Factory>().Create(CGameValuesConfig.ShopOffers.ShopOffers[offer].Price);
        game.Run.RunUntil(price.CanBeBought, within: 1);
        price.TryPay(null, CAnalytics.ECurrencyChangedSource.Shop, () => result += "bought", () => result += "failed");
        game.Run.Run(1);
        return result;
    }
}
