using ServerData;

namespace Server;

/// <summary>How strong heroes are, as the game shows it, except for the worth of their skills.</summary>
internal static class HeroPower
{
    private static readonly (EAttributeId Attribute, CHeroRespect.EAttribute Bonus)[] Stats =
    [
        (EAttributeId.Health, CHeroRespect.EAttribute.Hp),
        (EAttributeId.Speed, CHeroRespect.EAttribute.Speed),
        (EAttributeId.Damage, CHeroRespect.EAttribute.Attack),
        (EAttributeId.CritChance, CHeroRespect.EAttribute.CritRate),
        (EAttributeId.CritDamage, CHeroRespect.EAttribute.CritDamage),
        (EAttributeId.Defense, CHeroRespect.EAttribute.Defense),
        (EAttributeId.Accuracy, CHeroRespect.EAttribute.Accuracy),
        (EAttributeId.Resistance, CHeroRespect.EAttribute.Resistance),
    ];

    public static float OfStrongest(Player player, int count) =>
        player.Roster.Heroes.Select(hero => Of(hero, player.Respect)).OrderDescending().Take(count).Sum();

    public static float Of(Hero hero, Respect respect) =>
        Of(hero.Id, hero.Level, [.. hero.Items.Select(item => item.Level)], bonus => respect[hero.Affinity, bonus]);

    public static float Of(EHeroId id, int level, int itemLevel) =>
        Of(id, level, [.. Enumerable.Repeat(itemLevel, CItemsConfig.ItemsCount)], _ => 0);

    private static float Of(EHeroId id, int level, int[] itemLevels, Func<CHeroRespect.EAttribute, int> respectLevel)
    {
        var hero = CGameValuesConfig.Heroes.GetHeroConfig(id);
        var items = itemLevels
            .Select((itemLevel, slot) => hero.EquipmentConfig.GetItemConfig((EItemType)(slot + 1))!.GetPrimaryStat(itemLevel)).ToArray();
        var stats = Stats.Select(stat =>
        {
            var bonus = hero.Affinity == EAffinity.Aether && stat.Bonus == CHeroRespect.EAttribute.Attack
                ? CGameValuesConfig.LeagueRespectBonusDamageValueAetherAffinity
                : CGameValuesConfig.LeagueRespectBonusValue;
            return BaseOf(hero, stat.Attribute, level) * (1 + bonus.LevelValue(respectLevel(stat.Bonus)))
                + items.Where(item => item.Id == stat.Attribute).Sum(item => item.Value);
        }).ToArray();
        return CHeroesConfig.GetHeroPower(
            stats[0], stats[1], stats[2], stats[3], stats[4], stats[5], stats[6], stats[7], hero.Rarity, debuffRating: 0);
    }

    private static float BaseOf(CHeroConfig hero, EAttributeId attribute, int level) => attribute switch
    {
        EAttributeId.Health => hero.GetHealth(level),
        EAttributeId.Speed => hero.GetSpeed(level),
        EAttributeId.Damage => hero.GetDamage(level),
        EAttributeId.CritChance => hero.GetCritChance(level),
        EAttributeId.CritDamage => hero.GetCritDamage(level),
        EAttributeId.Defense => hero.GetDefense(level),
        EAttributeId.Accuracy => hero.GetAccuracy(level),
        _ => hero.GetResistance(level),
    };
}
