/*
 * Checks that rewards made by the factory from server data reach the player when claimed. Each
 * test builds its own TestPlayer, claims, and then reads wallet, heroes and ad-free time back.
 */
using ServerData;
using static Client.CAnalytics.ECurrencyChangedSource;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class RewardTests
{
    [Fact]
    public void Every_reward_reaches_the_player()
    {
        using var player = new TestPlayer();
        var rewards = player.Resolve<Client.IReward.Factory>();
        var heroes = player.Client.Heroes.HeroesList.Count;
        var reward = rewards.Create(new ServerData.CMultipleReward(
            new ServerData.CCurrencyReward(new SCurrency(ECurrencyId.Hc, 50)), new ServerData.CHeroReward(EHeroId.Yeti), new ServerData.CNoAdsReward(3600)));

        reward.Claim(player.Client, Quest, null);
        player.Pass(1800);
        reward.Claim(player.Client, Quest, null);

        Assert.Equal(100, player[ECurrencyId.Hc]);
        // Ad-free time adds up: the first claim gives 3600 seconds, 1800 are left after the pass,
        // and the second claim makes them 5400.
        Assert.Equal(player.Now + 5400, player.Client.NoAdsManager.EndNoAdsTimeSeconds);
        var yetis = player.Client.Heroes.HeroesList.Skip(heroes).ToArray();
        Assert.Equal([EHeroId.Yeti, EHeroId.Yeti], yetis.Select(hero => hero.Id));
        Assert.Equal(1, yetis[1].Uid - yetis[0].Uid);
    }

    [Fact]
    public void Respect_is_worth_what_the_division_says()
    {
        using var player = new TestPlayer();
        var rules = new ServerData.CRespectCurrencyReward(0.2f);
        var reward = Assert.IsType<Client.CRespectCurrencyReward>(player.Resolve<Client.IReward.Factory>().Create(rules));

        // The reward gets its amount from the division, so this has to come before the claim.
        reward.RefreshValue(EDivisionId.Gold1);
        reward.Claim(player.Client, Quest, null);

        Assert.Equal(90_000, player[ECurrencyId.RespectPoint]);
    }
}
