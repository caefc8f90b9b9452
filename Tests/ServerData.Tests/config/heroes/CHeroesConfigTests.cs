using static ServerData.CGameValuesConfig;
using static ServerData.EHeroId;

namespace ServerData.Tests;

public class CHeroesConfigTests
{
    private static readonly List<CHeroConfig> Summonable = Heroes.GetAllSummonableHeroes();

    [Fact]
    public void Seeded_draws_find_the_heroes_in_their_fixed_order()
    {
        Assert.Equal([Peasant, Drunkard, Goblin, Leech, FlyingSkull, Nightmare, DemonicGirl], Ids(EHeroRarity.Common));
        Assert.Equal(
            [WarHound, Witch, Knight, Grizzly, Yeti, DireWolf, BonyWarrior, VampireSpawn, IceDemon, HellHound, Insectoid, Unicorn],
            Ids(EHeroRarity.Uncommon));
        Assert.Equal([GuardianOfLight, MasterMeteorite, FatherOfFlames], Ids(EHeroRarity.Epic).Take(3));
        Assert.Equal([Marast, Altherot, MonsoonWhisperer], Ids(EHeroRarity.Legendary).Take(3));
        Assert.Equal([Zeradiz, Traish, Shusher], Ids(EHeroRarity.Legendary).TakeLast(3));
    }

    [Fact]
    public void Summoning_offers_the_planned_mix_of_heroes()
    {
        Assert.Equal(92, Summonable.Count);
        Assert.Equal([7, 12, 25, 23, 25], Count(hero => hero.Rarity));
        Assert.Equal([27, 2, 21, 17, 25], Count(hero => hero.Faction));
        Assert.Equal([28, 26, 25, 13], Count(hero => hero.Affinity));
        Assert.Equal([51, 21, 20], Count(hero => hero.Role));
        Assert.Equal([50, 21, 2, 2, 17], Count(hero => hero.MinPlayerLevel));
    }

    [Fact]
    public void Every_hero_has_skills_of_its_own_with_the_basic_attack_first()
    {
        Assert.All(Summonable, hero =>
        {
            Assert.False(hero.IsBoss);
            Assert.Equal(ESkillId.Move, hero.Skills[1]);
        });

        var everybody = Enum.GetValues<EHeroId>().Except([EHeroId.None, HeroHmyrnorTheMindInvader, ChanthraTheBringerOfTerror]).Select(Heroes.GetHeroConfig).ToList();
        Assert.Equal(100, everybody.Count);
        Assert.All(everybody, hero => Assert.EndsWith("Attack", hero.Skills[0].ToString(), StringComparison.Ordinal));
        Assert.Equal(7, everybody.Count(hero => hero.IsBoss && hero.Skills.Contains(ESkillId.BossPassive)));

        // Two demons share an aura; the one that nobody has waits for a hero.
        var used = everybody.SelectMany(hero => hero.Skills).ToHashSet();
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
        var scaling = Items.GetDefaultItemScaling(item.PrimaryAttributeId);

        Assert.Equal(scaling.LevelValue(1, new CValueCoef(baseCoef, scaleCoef)), item.GetPrimaryStat(1).Value);
        Assert.Equal(scaling.LevelValue(60, new CValueCoef(baseCoef, scaleCoef)), item.GetPrimaryStat(60).Value);
    }

    [Fact]
    public void Ranks_limit_the_levels()
    {
        Assert.Equal((0, 60), (Heroes.GetStartLevelByRank(1), Heroes.GetMaxLevelByRank(CHeroesConfig.MaxRank)));
        Assert.Equal(40, Heroes.GetStartLevelByRank(Heroes.GetStartRankByRarity(EHeroRarity.Legendary)));
    }

    [Fact]
    public void Growing_costs_what_the_hero_consumes()
    {
        var levelUp = Heroes.GetLevelUpFullPrice(1, 5, [], 0, 3).Prices;
        Assert.IsType<CEmptyPrice>(levelUp[0]);
        Assert.Equal([new SCurrency(ECurrencyId.HeroXpPotion, 0), new SCurrency(ECurrencyId.HeroXpNectar, 3)], levelUp.OfType<CCurrencyPrice>().Select(price => price.Currency));

        var rankUp = Heroes.GetRankUpFullPrice(4, [7, 8], 2).Prices;
        Assert.Equal(new SCurrency(ECurrencyId.Ambrosia4Rank, 2), Assert.IsType<CCurrencyPrice>(rankUp[1]).Currency);
        Assert.IsType<CEmptyPrice>(Heroes.GetRankUpFullPrice(4, [7, 8], 0).Prices[1]);
    }

    private static IEnumerable<EHeroId> Ids(EHeroRarity rarity) => Heroes.GetSummonableHeroConfigs(rarity).Select(hero => hero.Id);

    private static IEnumerable<int> Count<T>(Func<CHeroConfig, T> property) =>
        Summonable.GroupBy(property).OrderBy(group => group.Key).Select(group => group.Count());
}
