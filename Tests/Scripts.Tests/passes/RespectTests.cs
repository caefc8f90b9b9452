/*
 * Checks how respect is turned into lasting bonuses for the affinities. One test lets
 * CRespectBuyer spend a whole balance and compares levels and remainder, before and after a
 * restart. The other buys single levels in the league menu, then enters a stage to see that the
 * stronger hero also fights with the higher health.
 */
using Client;
using Engine;
using ServerData;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class RespectTests
{
    /// <summary>The cheapest levels come first, and no bonus for an advantage that Aether does not have.</summary>
    [Theory]
    [InlineData(4, 0, 0, 4)]
    [InlineData(104, 5, 0, 4)]
    [InlineData(175 + 39, 9, 1, 9)]                     // three second levels for 10 each
    [InlineData(200_000_000, 9, 20, 16_499_375)]
    public void All_respect_goes_into_the_cheapest_levels(int points, int columns, int lowest, int left)
    {
        using var game = Start(points);
        game.Resolve<CRespectBuyer>().SpendAll(null);
        AssertSpent();

        game.Restart();
        AssertSpent();

        void AssertSpent()
        {
            Assert.Equal(left, Points(game));
            foreach (var affinity in CRespectBuyer.Affinities)
            {
                var levels = CRespectBuyer.Attributes.Where(attribute => CRespectBuyer.IsForSale(affinity, attribute))
                    .Select(attribute => game.Resolve<CRespectBuyer>().GetLevel(affinity, attribute)).ToArray();
                // An affinity may have fewer bonuses for sale than the column count, so the
                // expected number is limited to what it offers.
                Assert.Equal(Math.Min(columns, levels.Length), levels.Count(level => level > 0));
                Assert.Equal(lowest, levels.Min());
            }
            Assert.Equal(0, game.Player.LeagueRespectLevels.LeagueRespectLevels[EAffinity.Aether].AffinityBonusRespectValue);
        }
    }

    [Fact]
    public void A_bonus_makes_the_heroes_of_its_affinity_stronger_also_in_a_fight()
    {
        using var played = new PlayedFight(player => player.defaultCurrencies = [Currency(ECurrencyId.Energy, 10), Currency(ECurrencyId.RespectPoint, 30), Currency(ECurrencyId.PlayerXp, 2000)]);
        var (game, hero) = (played.Game, played.Party[0]);
        // Taken before the first purchase, as the hero's values change with each level.
        var (health, power) = (hero.Health, hero.Power);
        game.Menus.OpenLeagueMenu(EMenuId.None, ELeagueMenuTabId.Respect);
        game.Run.Run(1);
        Assert.Equal("+0%", game.TextOf("selectedBonus"));

        game.Run.Click("upgrade");
        game.Click("upgrade");
        Assert.Equal(25, Points(game));         // a double click buys one level
        game.Click("upgrade");
        game.Click("upgrade");      // costs 20, and 15 are left
        // Levels cost 5, 10 and 20: 30 falls to 25 and then 15, and the third is refused.
        Assert.Equal((15, 2), (Points(game), game.Player.LeagueRespectLevels.LeagueRespectLevels[EAffinity.Fire].HpRespectValue));
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.NotEnoughCurrency));
        Assert.True(hero.Health > health && hero.Power > power);

        played.Enter(played.Stage(ECampaignChapterId.Chapter2, 5));
        played.AwaitTurn();
        // Looks for the raised health on an agent in the running fight, not only on the hero
        // outside it.
        Assert.Contains(Objects.FindAll<CGameAgent>(), agent => agent.HpController.MaxHp == hero.Health);
    }

    /// <summary>
    /// Six thresholds of experience bring the player to level 7.
    /// </summary>
    private static TestGame Start(int points) => new(player =>
    {
        player.SkipTutorial = ETutorialSequenceId.RankUp;
        player.unlockDifficulty = ECampaignDifficultyId.Normal;
        player.unlockChapter = 1;
        player.unlockStage = 7;
        player.defaultCurrencies =
        [
            Currency(ECurrencyId.PlayerXp, Enumerable.Range(1, 6).Sum(CGameValuesConfig.PlayerLevelConfig.GetMaxCountXpPerLevel)),
            Currency(ECurrencyId.RespectPoint, points),
        ];
    });

    private static CConnectionData.SCurrencySettings Currency(ECurrencyId id, int value) => new() { id = id, value = value };

    private static int Points(TestGame game) => game.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.RespectPoint);
}
