using ServerData;
using VornEngine;

namespace Server;

/// <summary>
/// Puts teams together that are as strong, compared with the player, as the rules want them. Each of the player's best heroes meets his
/// like: five equal heroes would beat a strong one with four weak ones, though both teams have the same power.
/// </summary>
internal static class OpponentMaker
{
    private static readonly ECellType[] Cells =
        [ECellType.FrontLeft, ECellType.FrontRight, ECellType.FlankLeft, ECellType.FlankRight, ECellType.Back];

    public static IEnumerable<Opponent> Make(Player player, CArenaEnemyGeneration[] bands, CSeededRandom random)
    {
        var best = player.Roster.Heroes.OrderByDescending(hero => HeroPower.Of(hero, player.Respect)).Take(Cells.Length).ToArray();
        var candidates = CGameValuesConfig.Heroes.GetAllSummonableHeroes().FindAll(hero => hero.MinPlayerLevel <= player.Level);
        foreach (var band in bands)
        {
            for (var i = 0; i < band.EnemyCount; i++)
            {
                var coef = CMath.Lerp(band.MinPowerCoef, band.MaxPowerCoef, (float)random.NextDouble());
                var drawn = candidates.OrderBy(_ => random.Next()).ToList();
                var heroes = Array.ConvertAll(best, own => Match(own, HeroPower.Of(own, player.Respect) * coef, drawn));

                // Tanks take the places in front, and those who support the others the last ones.
                var opponent = new Opponent { Name = RivalNames.Draw(random) };
                opponent.Heroes.AddRange(heroes.OrderBy(hero => hero.Role switch
                {
                    EHeroRole.Tank => 0,
                    EHeroRole.DamageDealer => 1,
                    _ => 2,
                }).Zip(Cells, (hero, cell) => new OpponentHero(cell, hero.Id, hero.Level, hero.ItemLevel)));
                yield return opponent;
            }
        }
    }

    /// <summary>Takes the first one of the same rarity, who is then trained and equipped in step with the player's hero until he has the power.</summary>
    private static (EHeroId Id, EHeroRole Role, int Level, int ItemLevel) Match(Hero own, float power, List<CHeroConfig> drawn)
    {
        var hero = drawn.Find(hero => hero.Rarity == own.Rarity) ?? drawn[0];
        drawn.Remove(hero);

        var maxLevel = CGameValuesConfig.Heroes.GetMaxLevelByRank(CHeroesConfig.MaxRank);
        var ownItemLevel = own.Items.Average(item => item.Level);
        var (level, itemLevel) = (1, 1);
        for (var percent = 1; HeroPower.Of(hero.Id, level, itemLevel) < power && (level < maxLevel || itemLevel < CItemsConfig.MaxItemLevel); percent++)
        {
            level = Math.Clamp(own.Level * percent / 100, 1, maxLevel);
            itemLevel = Math.Clamp((int)(ownItemLevel * percent / 100), 1, CItemsConfig.MaxItemLevel);
        }
        return (hero.Id, hero.Role, level, itemLevel);
    }
}
