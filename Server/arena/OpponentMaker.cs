using ServerData;
using VornEngine;

namespace Server;

/// <summary>Puts teams together that are as strong, compared with the player, as the rules want them.</summary>
internal static class OpponentMaker
{
    private static readonly ECellType[] Cells =
        [ECellType.FrontLeft, ECellType.FrontRight, ECellType.FlankLeft, ECellType.FlankRight, ECellType.Back];

    public static IEnumerable<Opponent> Make(Player player, CArenaEnemyGeneration[] bands, CSeededRandom random)
    {
        var power = HeroPower.OfStrongest(player, Cells.Length);
        var best = player.Roster.Heroes.OrderByDescending(hero => HeroPower.Of(hero, player.Respect)).Take(Cells.Length).ToArray();
        var candidates = CGameValuesConfig.Heroes.GetAllSummonableHeroes()
            .FindAll(hero => hero.MinPlayerLevel <= player.Level && hero.Rarity <= best.Max(own => own.Rarity));

        // Their items are as far behind the heroes as those of the player.
        var itemsBehind = best.Average(hero => hero.Items.Average(item => item.Level)) / Math.Max(1, best.Average(hero => hero.Level));
        foreach (var band in bands)
        {
            for (var i = 0; i < band.EnemyCount; i++)
            {
                var coef = CMath.Lerp(band.MinPowerCoef, band.MaxPowerCoef, (float)random.NextDouble());
                yield return Make(candidates, power * coef, itemsBehind, random);
            }
        }
    }

    private static Opponent Make(List<CHeroConfig> candidates, float power, double itemsBehind, CSeededRandom random)
    {
        // Tanks take the places in front, and those who support the others the last ones.
        var heroes = candidates.OrderBy(_ => random.Next()).Take(Cells.Length).OrderBy(hero => hero.Role switch
        {
            EHeroRole.Tank => 0,
            EHeroRole.DamageDealer => 1,
            _ => 2,
        }).Select(hero => hero.Id).ToArray();

        var level = 1;
        var maxLevel = CGameValuesConfig.Heroes.GetMaxLevelByRank(CHeroesConfig.MaxRank);
        while (level < maxLevel && heroes.Sum(hero => HeroPower.Of(hero, level, ItemLevel())) < power)
            level++;

        var opponent = new Opponent { Name = RivalNames.Draw(random) };
        opponent.Heroes.AddRange(heroes.Zip(Cells, (hero, cell) => new OpponentHero(cell, hero, level, ItemLevel())));
        return opponent;

        int ItemLevel() => Math.Max(1, (int)(level * itemsBehind));
    }
}
