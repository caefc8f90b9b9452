/*
 * Checks prices, reward cards and rank stars on the gallery that TestGallery opens anew for each
 * test. Two tests click a tab first and then look up the objects they need; the reward test
 * creates its card through the factories and hangs it under "screen".
 */
using Client;
using Engine;
using ServerData;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class CardTests : IDisposable
{
    private readonly TestGame gallery = TestGallery.Open();

    [Fact]
    public void A_price_that_the_player_cannot_pay_is_red_and_takes_nothing()
    {
        gallery.Click("walletTab");
        var price = gallery.Run.Find<Label>("cheap/price");
        // The label is looked up once and read again after the gain, so the same object has to
        // change its colour back to white.
        Assert.NotEqual(Color.White, price.Color);
        gallery.Click("cheap");
        Assert.Equal(0, gallery.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.Gold));

        gallery.Click("gain5000");
        Assert.Equal(Color.White, price.Color);
        gallery.Click("cheap");
        // The price is 500: 5000 gained less one purchase leaves 4500, which also proves that the
        // first click cost nothing.
        Assert.Equal(4500, gallery.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.Gold));
    }

    [Theory]
    [InlineData(ECurrencyId.Gold, typeof(CCurrencyRewardWithCurrentValueView))]
    [InlineData(ECurrencyId.Ambrosia4Rank, typeof(CAmbrosiaRewardWithCurrentValueView))]
    public void Each_kind_of_reward_has_its_card(ECurrencyId currency, Type card)
    {
        var reward = gallery.Resolve<Client.IReward.Factory>().Create(new ServerData.CCurrencyReward(new SCurrency(currency, 3)));
        var made = gallery.Resolve<CRewardView.Factory>().Create(reward, gallery.Run.Find<RectTransform>("screen"), CRewardView.ELocation.Trader)!;
        Assert.IsType(card, made);
        Assert.Contains(made.Object.GetAllInChildren<Label>(), label => label.Text == "3");
    }

    [Fact]
    public void A_star_that_blinked_leaves_the_rank_as_it_was()
    {
        gallery.Click("heroesTab");
        var stars = gallery.Run.Find<CHeroCard>("first").Object.GetInChildren<CRankControllerUi>()!;
        stars.SetRank(2);
        stars.StartBlinkRank(2);
        // Blinking at rank 2 lights one star more than the rank, hence 3.
        Assert.Equal(3, CountLit());
        stars.StartBlinkRank(3);
        // The blink is stopped midway. The rank must fall back to 2, and the alpha check at the
        // end would catch a star left half faded.
        gallery.Run.Run(0.3f);
        stars.StopBlinkRank();
        Assert.Equal(2, CountLit());
        // A rank above the number of stars lights all six and does not fail.
        stars.SetRank(7);
        Assert.Equal(6, CountLit());
        Assert.All(stars.Object.GetAllInChildren<Image>(), star => Assert.Equal(1, star.Color.A));

        int CountLit() => stars.Object.GetAllInChildren<Image>().Length;
    }

    public void Dispose() => gallery.Dispose();
}
