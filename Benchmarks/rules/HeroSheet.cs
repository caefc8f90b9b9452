/*
 * Looks a hero up by name and prints a sheet of stats, items, prices and skills, all computed from
 * the rules without a running game. Print settles level and rank first, because the sections after
 * it depend on them. PrintStats adds the items to the bare stats and passes both sets to Power.
 * The static import lets Heroes, Items and Skills be used without naming CGameValuesConfig.
 */
using System.Globalization;
using ServerData;
using static ServerData.CGameValuesConfig;

namespace Benchmarks;

/// <summary>Prints everything that the rules say about a hero: <c>hero Yeti 40 5</c> for level 40 and rank 5.</summary>
internal static class HeroSheet
{
    public static void Print(string[] args)
    {
        // A missing or unknown name, and None, lead to the usage line and the list of names. Upper
        // and lower case are alike.
        if (args.Length == 0 || !Enum.TryParse<EHeroId>(args[0], ignoreCase: true, out var id) || id == EHeroId.None)
        {
            Console.WriteLine("hero NAME [LEVEL [RANK]]");
            Console.WriteLine(string.Join(", ", Heroes.GetAllSummonableHeroes().Select(summonable => summonable.Id)));
            return;
        }

        var hero = Heroes.GetHeroConfig(id);
        var startRank = Heroes.GetStartRankByRarity(hero.Rarity);
        var level = args.Length > 1 ? int.Parse(args[1], CultureInfo.InvariantCulture) : Heroes.GetStartLevelByRank(startRank);
        // A rank from the command line is taken as it is. Otherwise RankOf rounds the level up to
        // a rank: if a rank had 10 levels, level 10 would give 1 and level 11 would give 2. The
        // hero's starting rank is the lower bound.
        var rank = args.Length > 2 ? int.Parse(args[2], CultureInfo.InvariantCulture) : Math.Max(RankOf(level), startRank);

        Line($"{hero.Id}: {hero.Rarity} {hero.Faction} {hero.Role} of {hero.Affinity}{(hero.IsBoss ? ", a boss" : "")}, level {level}, rank {rank}");
        Line($"Rank {rank} has the levels {Heroes.GetStartLevelByRank(rank)} to {Heroes.GetMaxLevelByRank(rank)}. For players from level {hero.MinPlayerLevel} on.");
        // Stats are asked for from level 1 upwards, even if a lower level was typed; the heading
        // and the prices keep the typed one.
        PrintStats(hero, Math.Max(level, 1));
        PrintPrices(hero, level, rank);

        Line($"\nSkills");
        foreach (var skill in hero.Skills)
            Line($"  {skill}: {SkillTeller.Tell(Skills.GetSkillConfig(skill)!)}");
    }

    private static void PrintStats(CHeroConfig hero, int level)
    {
        // Item types for which the hero has no item give null, and OfType leaves them out.
        var items = Enum.GetValues<EItemType>().Select(hero.EquipmentConfig.GetItemConfig).OfType<CItemConfig>().ToList();
        // Starts from the hero's own value and adds each item whose primary attribute is this
        // stat. A hero with 100 and two such items of 20 gets 140; without a match the value
        // stays.
        float WithItems(EAttributeId stat, float value) =>
            items.Where(item => item.PrimaryAttributeId == stat).Aggregate(value, (sum, item) => sum + item.GetPrimaryStat(level).Value);

        (EAttributeId Stat, float Value)[] stats =
        [
            (EAttributeId.Health, hero.GetHealth(level)),
            (EAttributeId.Damage, hero.GetDamage(level)),
            (EAttributeId.Defense, hero.GetDefense(level)),
            (EAttributeId.CritChance, hero.GetCritChance(level)),
            (EAttributeId.CritDamage, hero.GetCritDamage(level)),
            (EAttributeId.Speed, hero.GetSpeed(level)),
            (EAttributeId.Accuracy, hero.GetAccuracy(level)),
            (EAttributeId.Resistance, hero.GetResistance(level)),
        ];

        // The 14 characters of the first column match the rows below, which indent by 2 and pad
        // the name to 12.
        Line($"\n{"Stats",-14}{"hero",10}{"and items",12}");
        foreach (var (stat, value) in stats)
            Line($"  {stat,-12}{value,10:0.###}{WithItems(stat, value),12:0.###}");
        // The second figure is computed anew from the stats with items, not by adding some power
        // per item.
        Line($"  {"Power",-12}{Power(hero, stats),10:0.#}{Power(hero, [.. stats.Select(stat => (stat.Stat, WithItems(stat.Stat, stat.Value)))]),12:0.#}");

        Line($"\nItems at level {level}, with the prices of the next level and rank");
        // Items take their rank from the level alone, so a hero rank given on the command line
        // does not change these prices.
        var itemRank = RankOf(level);
        foreach (var item in items)
        {
            // The top rank has no next one, so no price is asked for there.
            var rankUp = itemRank < CItemsConfig.MaxRank ? Items.GetRankUpPrice(item.ItemType, itemRank)[0].ToString() : "top rank";
            Line($"  {item.ItemType,-10}{item.PrimaryAttributeId,-12}{item.GetPrimaryStat(level).Value,9:0.###}   {Items.GetLevelUpPrice(level)[0]}, {rankUp}");
        }
    }

    private static float Power(CHeroConfig hero, (EAttributeId Stat, float Value)[] stats)
    {
        // Needs all eight stats, each once: a missing one throws when it is read below, a repeated
        // one right here.
        var of = stats.ToDictionary(stat => stat.Stat, stat => stat.Value);
        // The order of these arguments differs from that of the stats table, which is why they are
        // picked by name.
        return CHeroesConfig.GetHeroPower(
            of[EAttributeId.Health],
            of[EAttributeId.Speed],
            of[EAttributeId.Damage],
            of[EAttributeId.CritChance],
            of[EAttributeId.CritDamage],
            of[EAttributeId.Defense],
            of[EAttributeId.Accuracy],
            of[EAttributeId.Resistance],
            hero.Rarity,
            hero.Skills.Sum(skill => Skills.GetSkillConfig(skill)!.DebuffRating));
    }

    private static void PrintPrices(CHeroConfig hero, int level, int rank)
    {
        Line($"\nGrowing");
        Line($"  The next level takes {hero.GetMaxXp(level)} experience.");
        // Left out at the highest rank, from which there is no further step.
        if (rank < CHeroesConfig.MaxRank)
            Line($"  The next rank takes {Heroes.UpgradeRankConfigs[rank].FoodCount} heroes of the same rank, or ambrosia in their place.");
        Line($"  Consumed, the hero gives {XpPerHero.LevelValue(rank):0} experience to another.");
    }

    /// <summary>The lowest rank that reaches the level, for heroes and items alike.</summary>
    private static int RankOf(int level) => Math.Clamp((level + CHeroesConfig.LevelsPerRank - 1) / CHeroesConfig.LevelsPerRank, 1, CHeroesConfig.MaxRank);

    /// <summary>
    /// Takes a FormattableString so that numbers come out alike in every culture. A plain string
    /// does not convert to it, so even texts without values, such as the heading of the skills,
    /// need their dollar sign.
    /// </summary>
    private static void Line(FormattableString text) => Console.WriteLine(FormattableString.Invariant(text));
}
