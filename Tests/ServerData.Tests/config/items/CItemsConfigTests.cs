/*
 * Pins the ore and ingot prices of items and the main stat that an item adds at a level. Prices
 * come back as lists of currencies, and each list checked here holds one entry. The prices depend
 * on level, slot and rank but not on a hero, while stats are read through a hero's equipment
 * config.
 */
using static ServerData.CGameValuesConfig;

namespace ServerData.Tests;

public class CItemsConfigTests
{
    [Theory]
    [InlineData(0, 111)]
    [InlineData(1, 120)]
    [InlineData(2, 130)]
    [InlineData(10, 246)]
    [InlineData(30, 1215)]
    [InlineData(59, 12269)]
    [InlineData(60, 13288)]
    public void Each_level_of_an_item_costs_more_ore(int level, int ore) =>
        Assert.Equal([new SCurrency(ECurrencyId.Ore, ore)], Items.GetLevelUpPrice(level));

    [Fact]
    public void An_item_costs_this_much_in_all()
    {
        // Level 60 has a price too (13288), but the 59 steps from 1 to 60 do not include it.
        Assert.Equal(158620, Enumerable.Range(1, 59).Sum(level => Items.GetLevelUpPrice(level)[0].Value));
        Assert.Equal(15877, Enumerable.Range(1, 5).Sum(rank => Items.GetRankUpPrice(EItemType.Weapon, rank)[0].Value));
    }

    [Fact]
    public void Ranks_are_paid_with_the_ingots_of_the_slot()
    {
        Assert.Equal([new SCurrency(ECurrencyId.IngotRing, 11958)], Items.GetRankUpPrice(EItemType.Ring, 5));
        // The None slot is priced in the None currency and does not throw; a rank above 5 does.
        Assert.Equal([new SCurrency(ECurrencyId.None, 45)], Items.GetRankUpPrice(EItemType.None, 1));
        Assert.Throws<ArgumentOutOfRangeException>(() => Items.GetRankUpPrice(EItemType.Weapon, 6));
    }

    [Theory]
    [InlineData(EItemType.Weapon, 1, 162.5f)]
    [InlineData(EItemType.Weapon, 60, 828.79486f)]
    [InlineData(EItemType.Armor, 60, 1282.7168f)]
    [InlineData(EItemType.Helmet, 10, 60.000004f)]
    [InlineData(EItemType.Helmet, 60, 360)]
    [InlineData(EItemType.Ring, 60, 0.109000005f)]
    public void Items_raise_the_stat_of_their_slot(EItemType slot, int level, float expected) =>
        Assert.Equal(expected, Heroes.GetHeroConfig(EHeroId.Peasant).EquipmentConfig.GetItemConfig(slot)!.GetPrimaryStat(level).Value);
}
