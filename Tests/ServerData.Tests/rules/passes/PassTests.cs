/*
 * Checks the hero pass and the league pass: the rewards of their tiers, how points move a player
 * along the track, and the quests that bring those points. The quests are found by text ids, so
 * their exact spelling is fixed here, as is the order in which they are picked and paid. Random
 * picks are made repeatable with a seed.
 */
using System.Globalization;
using VornEngine;
using static ServerData.ECurrencyId;

namespace ServerData.Tests;

public class PassTests
{
    private static readonly CHeroPassQuestsConfig Quests = CGameValuesConfig.BattlePassConfig.HeroPassQuests;

    /// <summary>
    /// Tiers count from 1 while the array counts from 0. For ore, gold, ingots and energy the
    /// premium side pays five times the free one, such as 3,000 and 15,000; tiers 1 and 42 don't
    /// follow this.
    /// </summary>
    [Theory]
    [InlineData(1, Hc, 3, ScrollEpic, 1)]
    [InlineData(10, Ore, 3_000, Ore, 15_000)]
    [InlineData(11, Gold, 30_000, Gold, 150_000)]
    [InlineData(37, IngotRandom, 300, IngotRandom, 1_500)]
    [InlineData(41, Energy, 3, Energy, 15)]
    [InlineData(42, ScrollRare, 1, Ambrosia5Rank, 1)]
    public void The_tiers_of_the_hero_pass_take_turns(int tier, ECurrencyId free, int freeAmount, ECurrencyId premium, int premiumAmount)
    {
        var rewards = CGameValuesConfig.BattlePassConfig.HeroPassRewards.GetPassRewards();

        Assert.Equal(42, rewards.Length);
        Assert.Equal(
            (new SCurrency(free, freeAmount), new SCurrency(premium, premiumAmount)),
            (((CCurrencyReward)rewards[tier - 1].FreeReward).Currency, ((CCurrencyReward)rewards[tier - 1].PremiumReward).Currency));
    }

    [Theory]
    [InlineData(1, 0.016666668f, 0.8333334f)]
    [InlineData(27, 0.016666668f, 0.083333336f)]
    [InlineData(28, 0.23333335f, 0.8333334f)]
    public void Respect_in_the_league_pass_is_the_same_to_the_last_bit(int tier, float free, float premium)
    {
        var rewards = CGameValuesConfig.LeaguePassRewards.GetPassRewards();

        Assert.Equal(28, rewards.Length);
        // Floats are compared without a tolerance, so computing a share in another order of
        // operations can fail here even if it is off by one bit.
        Assert.Equal((free, premium), (PartOf(rewards[tier - 1].FreeReward), PartOf(rewards[tier - 1].PremiumReward)));
        Assert.Equal((0.8333334f, 4.166667f), (CLeaguePassRewardsConfig.LastBaseRespectPointsRewardCoef, CLeaguePassRewardsConfig.SpecialPremiumRespectPointsRewardCoef));

        // IsType demands exactly this type, so a tier with another kind of reward fails here.
        static float PartOf(IReward reward) => Assert.IsType<CRespectCurrencyReward>(reward).IncreasePercent;
    }

    /// <summary>
    /// A tier costs 100 points: 40 + 150 = 190 opens one and leaves 90. From tier 40, 200 points
    /// open 41 and fill the last one, but just the first counts. Once the track is full, points
    /// pile up: 305 + 100 passes 400 and counts one, 305 + 94 stops at 399 and counts none.
    /// </summary>
    [Theory]
    [InlineData(0, 40, false, 150, 1, 90, false, 1)]
    [InlineData(40, 0, false, 200, 41, 0, true, 1)]       // the last tier does not count
    [InlineData(41, 95, false, 310, 41, 305, true, 0)]      // nor does what goes beyond it
    [InlineData(41, 305, true, 100, 41, 405, true, 1)]
    [InlineData(41, 305, true, 94, 41, 399, true, 0)]
    public void Points_open_tiers_and_then_buy_rewards(
        int tier, int points, bool isFull, int added, int expectedTier, int expectedPoints, bool isFullThen, int counted)
    {
        var rules = CGameValuesConfig.BattlePassConfig.HeroPassRewards;

        var track = new SPassTrack(rules, tier, points, isFull).Add(added, EPassRewardId.HeroPass, out var deeds);

        Assert.Equal(new SPassTrack(rules, expectedTier, expectedPoints, isFullThen), track);
        Assert.Equal(counted, deeds.Sum(deed => deed.Count));
    }

    [Fact]
    public void Quests_have_ids_that_never_change()
    {
        // Kept so that finally can put it back even if an assertion throws; otherwise the comma
        // would stay in force for code that runs later on this thread.
        var culture = CultureInfo.CurrentCulture;
        try
        {
            // A comma as decimal separator shows whether ids depend on the culture: the streak of
            // 1.5 must still be written with a dot.
            CultureInfo.CurrentCulture = new CultureInfo("") { NumberFormat = { NumberDecimalSeparator = "," } };

            foreach (var id in new[]
                     {
                         "CompleteAllQuests", "BuyOfferInTrader.None.None", "PlayStage.Arena", "GetCountStarsInGameMode.Campaign.1",
                         "LevelUpHero.None.None.Tank", "LevelUpHero.Fire.None.None", "WinPvpBattleInArenaWithLeastStreak.3",
                         "UnlockPassReward.LeaguePass", "BuyShopOffer.None", "RankUpItem.Amulet", "GetPlayTimeReward",
                     })
                Assert.Equal(id, Quests.GetHeroPassQuestById(id)?.GetId());

            // An id with too few parts finds nothing and gives null, without an exception.
            Assert.Null(Quests.GetHeroPassQuestById("LevelUpHero.Fire"));
            Assert.Equal("WinPvpBattleInArenaWithLeastStreak.1.5", Quests.AddWinPvpBattleInArenaWithLeastStreakQuest(1, 1, true, 1.5f).GetId());
        }
        finally
        {
            CultureInfo.CurrentCulture = culture;
        }
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 6)]
    [InlineData(4, 7)]
    [InlineData(8, 9)]
    [InlineData(25, 9)]
    public void A_player_gets_different_quests_from_every_section(int playerLevel, int count)
    {
        // Must come before the draw, since the picks depend on the state of the generator.
        CWeightedProbability.SetSeed(3);
        var quests = Quests.GetRandomGeneratedQuests(playerLevel);

        // Level 0 unlocks nothing, and from level 8 on the cases stay at 9 quests.
        Assert.Equal(count, quests.Distinct().Count());
        Assert.All(quests, quest => Assert.True(quest.UnlockPlayerLevel <= playerLevel));
        if (playerLevel == 1)
            Assert.Equal(["CompleteAllQuests", "PlayStage.Campaign", "GetHeroRarity.Uncommon", "BuyShopOffer.None"], quests.Take(4).Select(quest => quest.GetId()));
    }

    [Fact]
    public void A_quest_pays_medals_after_its_other_rewards()
    {
        Assert.Equal(3, new CHeroPassQuestsConfig().CountPremiumRewards);
        // The order is part of the check: gems first, pass points last.
        Assert.Equal(
            [new SCurrency(Hc, 5), new SCurrency(HeroPassPoint, 100)],
            Quests.GetHeroPassQuestById("CompleteAllQuests")!.Rewards.Cast<CCurrencyReward>().Select(reward => reward.Currency));
    }
}
