/*
 * Checks ring upgrades against the price tables in CGameValuesConfig, the player's wallet and the
 * request that reaches the test server. A test builds a TestPlayer, puts the first hero's ring at
 * a chosen rank and level with TakeRing, calls TryUpgrade and compares what has changed. Enrich
 * fills the wallet where money must not be the limit; the test about the last coin sets its own
 * exact amount instead.
 */
using Client;
using ServerData;
using static ServerData.EItemUpgradeType;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class ItemTests
{
    private const int Plenty = 100_000_000;

    /// <summary>
    /// The level cap is ten times the rank, which explains the expected ranks: target 35 from 2/14
    /// needs cap 40 and so rank 4, while target 30 stops at rank 3. Target 80 lies beyond the last
    /// rank and ends at 6/60.
    /// </summary>
    [Theory]
    [InlineData(OneLevel, 0, 1, 9, 1, 10)]
    [InlineData(OneLevel, 0, 1, 10, 2, 10)]             // at the cap the next step is the rank
    [InlineData(ToRankUp, 0, 2, 13, 2, 20)]
    [InlineData(ToRankUp, 0, 2, 20, 3, 20)]
    [InlineData(ToSpecificLevel, 35, 2, 14, 4, 35)]
    [InlineData(ToSpecificLevel, 30, 2, 14, 3, 30)]
    [InlineData(ToSpecificLevel, 80, 6, 55, 6, 60)]
    [InlineData(ToMax, 0, 1, 1, 6, 60)]
    public void Upgrades_cost_what_the_server_asks_for(EItemUpgradeType type, int toLevel, int rank, int level, int newRank, int newLevel)
    {
        using var player = new TestPlayer(Enrich);
        var (ore, ingots) = (player[ECurrencyId.Ore], player[ECurrencyId.IngotRing]);
        var item = TakeRing(player, rank, level);

        Assert.True(item.TryUpgrade(new CItem.SUpgradeSettings(type, toLevel), null, 0));

        Assert.Equal((newRank, newLevel), (item.Rank, item.Level));
        var rules = CGameValuesConfig.Items;
        // A price is looked up by the level that is left, so the range excludes newLevel: 9 to 10
        // costs GetLevelUpPrice(9) alone. A pure rank-up gives an empty range and must cost no
        // ore.
        Assert.Equal(Enumerable.Range(level, newLevel - level).Sum(at => rules.GetLevelUpPrice(at)[0].Value), ore - player[ECurrencyId.Ore]);
        Assert.Equal(Enumerable.Range(rank, newRank - rank).Sum(at => rules.GetRankUpPrice(EItemType.Ring, at)[0].Value), ingots - player[ECurrencyId.IngotRing]);
        // However many steps an upgrade takes, one record must carry them all: 1/1 to 6/60 is a
        // rank difference of 5 and a level difference of 59.
        var record = Assert.Single(player.Server.Answer<CUpgradeItemHitRequest>(new CUpgradeItemHitResponse(null!, [], false)).Records);
        Assert.Equal((newRank, newRank - rank, newLevel, newLevel - level), (record.NewRank, record.RankDiff, record.NewLevel, record.LevelDiff));
    }

    [Fact]
    public void The_most_that_the_player_can_pay_stops_at_the_last_coin()
    {
        var rules = CGameValuesConfig.Items;
        // Levels 4, 5 and 6 are paid for, so the ore runs out exactly at level 7.
        var threeLevels = Enumerable.Range(4, 3).Sum(level => rules.GetLevelUpPrice(level)[0].Value);
        using var player = new TestPlayer(record => record.Wallet.Set(ECurrencyId.Ore, threeLevels));
        var item = TakeRing(player, 1, 4);
        var settings = new CItem.SUpgradeSettings(ToMax);

        // The listener asks for the price in the middle of the payment, when the ore is already
        // gone; that must not disturb the upgrade under way.
        player.Wallet.OnCurrencyChanged.AddListener((_, _) => item.GetUpgradePrice(settings));      // as a button does that shows it

        Assert.Equal([new SCurrency(ECurrencyId.Ore, threeLevels)], item.GetUpgradePrice(settings).FullPrice);
        Assert.True(item.TryUpgrade(settings, null, 0));
        Assert.Equal((1, 7, 0), (item.Rank, item.Level, player[ECurrencyId.Ore]));

        // Now the price tells what is missing.
        Assert.Equal(rules.GetLevelUpPrice(7), item.GetUpgradePrice(settings).FullPrice);
        Assert.False(item.TryUpgrade(settings, null, 0));
        Assert.Equal(7, item.Level);
    }

    [Theory]
    [InlineData(ToSpecificLevel, 14, 2, 14)]
    [InlineData(ToMax, 0, 6, 60)]
    [InlineData(OneLevel, 0, 6, 60)]
    public void There_is_nothing_to_buy_where_the_item_already_is(EItemUpgradeType type, int toLevel, int rank, int level)
    {
        using var player = new TestPlayer(Enrich);
        var item = TakeRing(player, rank, level);

        Assert.False(item.TryUpgrade(new CItem.SUpgradeSettings(type, toLevel), null, 0));
        // A refusal must come before anything is paid or sent.
        Assert.Equal(Plenty, player[ECurrencyId.Ore]);
        Assert.Empty(player.Server.Requests);
    }

    private static void Enrich(Server.Player record)
    {
        record.Wallet.Set(ECurrencyId.Ore, Plenty);
        record.Wallet.Set(ECurrencyId.IngotRing, Plenty);
    }

    private static CItem TakeRing(TestPlayer player, int rank, int level)
    {
        // This is the client's own ring and not a copy, so the upgrade works on the rank and level
        // set here.
        var ring = player.Client.Heroes.HeroesList[0].Equipment.Ring;
        (ring.Rank, ring.Level) = (rank, level);
        return ring;
    }
}
