/*
 * Works out a hero's power from his level, items and respect. The public overloads of Of bring a
 * player's hero or an invented one into the same form: item levels and a function that gives
 * respect levels. The private one totals each attribute and leaves the formula to CHeroesConfig.
 */
using ServerData;
using Bonus = ServerData.CHeroRespect.EAttribute;

namespace Server;

/// <summary>How strong heroes are, as the game shows it.</summary>
public static class HeroPower
{
    /// <summary>
    /// A roster with fewer heroes than count is summed whole, and an empty one gives 0.
    /// </summary>
    public static float OfStrongest(Player player, int count) =>
        player.Roster.Heroes.Select(hero => Of(hero, player.Respect)).OrderDescending().Take(count).Sum();

    public static float Of(Hero hero, Respect respect) =>
        Of(hero.Id, hero.Level, [.. hero.Items.Select(item => item.Level)], bonus => respect[hero.Affinity, bonus]);

    /// <summary>
    /// For a hero without an owner: all items share one level, and each respect level is 0.
    /// </summary>
    public static float Of(EHeroId id, int level, int itemLevel) =>
        Of(id, level, [.. Enumerable.Repeat(itemLevel, CItemsConfig.ItemsCount)], _ => 0);

    private static float Of(EHeroId id, int level, int[] itemLevels, Func<Bonus, int> respectLevel)
    {
        var hero = CGameValuesConfig.Heroes.GetHeroConfig(id);
        // The position decides the item's type, index 0 being type 1, so the levels must come in
        // the order of EItemType.
        var items = itemLevels
            .Select((itemLevel, slot) => hero.EquipmentConfig.GetItemConfig((EItemType)(slot + 1))!.GetPrimaryStat(itemLevel)).ToArray();
        return CHeroesConfig.GetHeroPower(
            Stat(EAttributeId.Health, hero.GetHealth(level), Bonus.Hp),
            Stat(EAttributeId.Speed, hero.GetSpeed(level), Bonus.Speed),
            Stat(EAttributeId.Damage, hero.GetDamage(level), Bonus.Attack),
            Stat(EAttributeId.CritChance, hero.GetCritChance(level), Bonus.CritRate),
            Stat(EAttributeId.CritDamage, hero.GetCritDamage(level), Bonus.CritDamage),
            Stat(EAttributeId.Defense, hero.GetDefense(level), Bonus.Defense),
            Stat(EAttributeId.Accuracy, hero.GetAccuracy(level), Bonus.Accuracy),
            Stat(EAttributeId.Resistance, hero.GetResistance(level), Bonus.Resistance),
            hero.Rarity,
            debuffRating: hero.Skills.Sum(skill => CGameValuesConfig.Skills.GetSkillConfig(skill)!.DebuffRating));

        float Stat(EAttributeId attribute, float ofHero, Bonus bonus)
        {
            // Attack of Aether heroes has its own table.
            var respect = hero.Affinity == EAffinity.Aether && bonus == Bonus.Attack
                ? CGameValuesConfig.LeagueRespectBonusDamageValueAetherAffinity
                : CGameValuesConfig.LeagueRespectBonusValue;
            // Respect raises only the hero's own value. With 100 of his own, a bonus of 0.1 and 20
            // from items the result is 130, not 132.
            return ofHero * (1 + respect.LevelValue(respectLevel(bonus))) + items.Where(item => item.Id == attribute).Sum(item => item.Value);
        }
    }
}
