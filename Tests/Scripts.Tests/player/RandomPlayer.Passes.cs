/*
 * Lets the random player claim and buy what the hero pass and the league pass offer, and spend
 * respect points. Most of it goes through the game's own claimers and buyers, which decide whether
 * the action is possible. A premium pass is bought differently: the payment is made and confirmed
 * on the server directly, and the reward is then claimed in the game.
 */
using Client;
using ServerData;
using static Client.CAnalytics;

namespace Scripts.Tests;

internal sealed partial class RandomPlayer
{
    private CPassRewards[] Passes => [Player.BattlePass.HeroPassRewards, Player.LeaguePassRewards];

    private bool ClaimPassQuest() =>
        Player.BattlePass.HeroPassQuests.Quests.FirstOrDefault(quest => quest.CanClaimRewards) is { } quest
        && game.Resolve<CHeroPassQuestClaimer>().TryClaim(quest, quest.GetCurrencies(Player));

    private bool ClaimPassReward()
    {
        var (claimer, pass) = (game.Resolve<CPassClaimer>(), Pick(Passes));
        // Gives 0 up to and including the current tier; an index of -1 also ends at 0, as Next(0)
        // returns 0.
        var index = random.Next(pass.CurrentActiveRewardIndex + 1);
        // The chain stops at the first success, so one action claims one kind of reward. The video
        // counts as watched only if that last claim succeeds.
        return claimer.TryClaimInfinity(pass, null) || claimer.TryClaimPremium(pass, index, null)
            || claimer.TryClaimFree(pass, index, byVideo: false, null) || WatchVideo(claimer.TryClaimFree(pass, index, byVideo: true, null));
    }

    private bool BuyPassTier() => Player.LevelProgress.IsHeroPassUnlocked && game.Resolve<CPassClaimer>().TryBuyTier(Pick(Passes), null);

    private bool BuyRespect()
    {
        var buyer = game.Resolve<CRespectBuyer>();
        var (affinity, attribute) = (Pick(CRespectBuyer.Affinities), Pick(CRespectBuyer.Attributes));
        // TryPay takes the points before Upgrade raises the level, and the price depends on the
        // level reached so far. SpendAll needs no TryPay here.
        if (random.Next(10) == 0)
            buyer.SpendAll(null);
        else if (CRespectBuyer.IsForSale(affinity, attribute) && TryPay(CRespectBuyer.GetPrice(buyer.GetLevel(affinity, attribute)), ECurrencyChangedSource.LeagueRespectPoints))
            buyer.Upgrade(affinity, attribute);
        else
            return false;
        return true;
    }

    /// <summary>As the test store does, without its dialog.</summary>
    private bool BuyPremiumPass()
    {
        if (random.Next(3) > 0 || Pick(Passes) is not { CanBePurchased: true } pass)
            return false;

        var offer = pass.PassId == EPassRewardId.HeroPass
            ? Pick([EShopOfferId.HeroPass_Premium, EShopOfferId.HeroPass_ExtraPremium])
            : Pick([EShopOfferId.LeaguePass_Premium, EShopOfferId.LeaguePass_ExtraPremium]);
        var rules = CGameValuesConfig.ShopOffers.ShopOffers[offer];
        var product = CGameValuesConfig.ContextualPricingConfig.GetProduct(((ServerData.CRealMoneyPrice)rules.Price).Price, Player.BaseInfo.PricingTier);
        // The server should know everything before the payment is made there, past the usual
        // requests.
        Settle();
        var (payments, user) = (game.Server.Payments, Player.BaseInfo.UserId!);
        var payment = payments.Pay(user, CGameValuesConfig.Products.GetProduct(product).StoreId, offer);
        // Pay and Confirm change the server's side only; the Claim below gives the same reward to
        // the game.
        Assert.True(payment != null && payments.Confirm(user, payment.Id, isReceived: true));
        Claim(rules.Reward, CAnalytics.ECurrencyChangedSource.Shop);
        return true;
    }
}
