/*
 * Checks rules that span the whole hero config: which skills a hero lists and in what order, how
 * item slots scale, which levels a rank allows and what growing costs. The tests read the shared
 * Heroes and Items configs and change nothing in them. Several work on whole enums, so a new hero
 * or skill id is covered as soon as it exists and must follow the same rules.
 */
using static ServerData.CGameValuesConfig;
using static ServerData.EHeroId;

namespace ServerData.Tests;

public class CHeroesConfigTests
{
    [Fact]
    public void Every_hero_has_skills_of_its_own_with_the_basic_attack_first()
    {
        Assert.All(Heroes.GetAllSummonableHeroes(), hero =>
        {
            Assert.False(hero.IsBoss);
            Assert.Equal(ESkillId.Move, hero.Skills[1]);
        });

        // The three ids removed here escape the checks below, and their skills do not count as
        // used either: a skill that no other hero lists would show up as unused.
        var everybody = Enum.GetValues<EHeroId>().Except([EHeroId.None, HeroHmyrnorTheMindInvader, ChanthraTheBringerOfTerror]).Select(Heroes.GetHeroConfig).ToList();
        Assert.All(everybody, hero => Assert.EndsWith("Attack", hero.Skills[0].ToString(), StringComparison.Ordinal));
        Assert.All(everybody.Where(hero => hero.IsBoss), boss => Assert.Contains(ESkillId.BossPassive, boss.Skills));

        // Two demons share an aura; the one that nobody has waits for a hero.
        var used = everybody.SelectMany(hero => hero.Skills).ToHashSet();
        // The comparison is exact and in enum order, so a new skill id fails here until some hero
        // lists it.
        Assert.Equal([ESkillId.None, ESkillId.MrazimorTheIceInvoker_Aura], Enum.GetValues<ESkillId>().Except(used));
    }

    [Theory]
    [InlineData(QueensWatchman, EItemType.Weapon, 1.32f, 1)]
    [InlineData(QueensWatchman, EItemType.Pants, 1.92f, 1.92f)]      // not the hero's own defence
    [InlineData(QueensWatchman, EItemType.Offhand, 1.92f, 1.92f)]
    [InlineData(MasterMeteorite, EItemType.Offhand, 1.3f, 1.3f)]     // the one damage item that grows faster
    [InlineData(SwampHorror, EItemType.Armor, 1.2f, 1)]
    [InlineData(Drunkard, EItemType.Offhand, 1.2f, 1)]
    [InlineData(BratantBoss, EItemType.Weapon, 0.65f, 1)]
    [InlineData(BratantBoss, EItemType.Armor, 9, 1)]
    public void Items_grow_with_the_coefficient_of_their_slot(EHeroId hero, EItemType slot, float baseCoef, float scaleCoef)
    {
        var item = Heroes.GetHeroConfig(hero).EquipmentConfig.GetItemConfig(slot)!;
        // Both sides use the default scaling of the item's primary attribute, so this tests which
        // coefficients the slot received and not the curve itself.
        var scaling = Items.GetDefaultItemScaling(item.PrimaryAttributeId);

        Assert.Equal(scaling.LevelValue(1, new CValueCoef(baseCoef, scaleCoef)), item.GetPrimaryStat(1).Value);
        Assert.Equal(scaling.LevelValue(60, new CValueCoef(baseCoef, scaleCoef)), item.GetPrimaryStat(60).Value);
    }

    [Fact]
    public void Ranks_limit_the_levels()
    {
        Assert.Equal((0, 60), (Heroes.GetStartLevelByRank(1), Heroes.GetMaxLevelByRank(CHeroesConfig.MaxRank)));
        // A legendary hero skips the lower ranks and begins at level 40 instead of 0.
        Assert.Equal(40, Heroes.GetStartLevelByRank(Heroes.GetStartRankByRarity(EHeroRarity.Legendary)));
    }

    [Fact]
    public void Growing_costs_what_the_hero_consumes()
    {
        var levelUp = Heroes.GetLevelUpFullPrice(1, 5, [], 0, 3).Prices;
        Assert.IsType<CEmptyPrice>(levelUp[0]);
        // A potion amount of 0 still yields a currency price, in its fixed place before the
        // nectar.
        Assert.Equal([new SCurrency(ECurrencyId.HeroXpPotion, 0), new SCurrency(ECurrencyId.HeroXpNectar, 3)], levelUp.OfType<CCurrencyPrice>().Select(price => price.Currency));

        var rankUp = Heroes.GetRankUpFullPrice(4, [7, 8], 2).Prices;
        Assert.Equal(new SCurrency(ECurrencyId.Ambrosia4Rank, 2), Assert.IsType<CCurrencyPrice>(rankUp[1]).Currency);
        // With an amount of 0 the ambrosia price turns into an empty one but keeps its index, so
        // callers can still find prices by position.
        Assert.IsType<CEmptyPrice>(Heroes.GetRankUpFullPrice(4, [7, 8], 0).Prices[1]);
    }
}
