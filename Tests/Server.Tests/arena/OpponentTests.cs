/*
 * Checks that the opponents made for the arena fit the power of the player's own heroes, both in
 * sum and in how it is spread among them. The tests build a Player in memory, without a server,
 * and measure both sides with HeroPower. Fixed seeds make each run repeat the same opponents.
 */
using ServerData;
using VornEngine;

namespace Server.Tests;

public sealed class OpponentTests
{
    /// <summary>
    /// Widens the upper limit only: with a highest coefficient of 1.0, a ratio of up to 1.15
    /// passes.
    /// </summary>
    private const float StepOfLevel = 1.15f;

    [Theory]
    [InlineData(10, 1)]
    [InlineData(35, 20)]
    [InlineData(50, 45)]
    [InlineData(5, 30)]      // new heroes with good equipment
    public void Opponents_are_as_strong_as_the_rules_want_them(int level, int itemLevel)
    {
        var player = new Player { Level = 12 };
        foreach (var id in CGameValuesConfig.Heroes.TutorialSummonedHeroIds)
        {
            foreach (var item in player.Roster.AddNew(id, rank: 6, level).Items)
                item.Level = itemLevel;
        }
        // Sets the level of the whole roster, not just of those added above, and has to happen
        // before the power is measured.
        player.Roster.Heroes.ForEach(hero => hero.Level = level);
        var power = HeroPower.OfStrongest(player, 5);

        var bands = CGameValuesConfig.ArenaConfig.ArenaGeneration[EArenaGeneration.FirstDivision];
        var opponents = OpponentMaker.Make(player, bands, new CSeededRandom(level));

        Assert.All(bands.Zip(opponents), pair => Assert.InRange(
            pair.Second.Heroes.Sum(hero => HeroPower.Of(hero.Id, hero.Level, hero.ItemLevel)) / power,
            pair.First.MinPowerCoef, pair.First.MaxPowerCoef * StepOfLevel));
    }

    [Fact]
    public void One_strong_hero_meets_one_strong_hero_and_not_five_equal_ones()
    {
        var player = new Player { Level = 14 };
        foreach (var id in (EHeroId[])[EHeroId.Sprator, EHeroId.Hellborn, EHeroId.Archmage, EHeroId.FireWielder, EHeroId.Samurai])
            player.Roster.AddNew(id, rank: 4, level: 40);
        // Only the first hero gets the best items; rank and level are equal for all, so the items
        // make the difference.
        foreach (var item in player.Roster.Heroes[0].Items)
            item.Level = CItemsConfig.MaxItemLevel;

        var opponents = OpponentMaker.Make(player, CGameValuesConfig.ArenaConfig.ArenaGeneration[EArenaGeneration.FirstDivision], new CSeededRandom(1));

        Assert.All(opponents, opponent =>
        {
            var powers = opponent.Heroes.ConvertAll(hero => HeroPower.Of(hero.Id, hero.Level, hero.ItemLevel));
            // More than half of the sum means that one outweighs all others together: 60, 20 and
            // 10 pass, as 60 is more than 45.
            Assert.True(powers.Max() > powers.Sum() / 2);
            Assert.True(opponent.Heroes.Max(hero => hero.ItemLevel) <= CItemsConfig.MaxItemLevel);
        });
    }
}
