/*
 * Pins down the properties of buffs that fights depend on, by asking the config of each buff id.
 * Where collects the ids whose config meets a condition, and AttributeOf reads the attribute that
 * a buff changes.
 */
using static ServerData.EBuffId;

namespace ServerData.Tests;

public class CBuffsConfigTests
{
    /// <summary>
    /// None is left out, as it stands for no buff.
    /// </summary>
    private static readonly EBuffId[] All = [.. Enum.GetValues<EBuffId>().Except([None])];

    [Fact]
    public void Buffs_have_the_flags_that_fights_rely_on()
    {
        // Where keeps the order of the enum's values, and the comparison minds the order, so a new
        // buff has to be entered at its place.
        Assert.Equal([IncreaseDef, IncreaseAcc, IncreaseAtk, IncreaseSpd, Shield, ContinuousHeal], Where(buff => !buff.IsNegative));
        Assert.Equal([Bleed, ForcedMovement, Plague, ContinuousHeal, Taunt], Where(buff => buff.TickOnStart));
        Assert.Equal([Bleed, Plague, ContinuousHeal], Where(buff => buff.Stackable));
    }

    [Fact]
    public void Raising_and_lowering_a_stat_change_the_same_attribute()
    {
        Assert.Equal(EAttributeId.SpeedPercent, AttributeOf(IncreaseSpd));
        Assert.Equal(EAttributeId.SpeedPercent, AttributeOf(DecreaseSpd));
        Assert.Equal(EAttributeId.HealingPercent, AttributeOf(HealReduction));
        Assert.IsNotType<CAttributeBuffConfig>(CGameValuesConfig.Buffs.GetBuffConfig(Shield));
    }

    private static IEnumerable<EBuffId> Where(Func<CBuffConfig, bool> condition) =>
        All.Where(id => condition(CGameValuesConfig.Buffs.GetBuffConfig(id)));

    /// <summary>
    /// IsType accepts the exact class only, so a class derived from CAttributeBuffConfig would fail
    /// here.
    /// </summary>
    private static EAttributeId AttributeOf(EBuffId id) => Assert.IsType<CAttributeBuffConfig>(CGameValuesConfig.Buffs.GetBuffConfig(id)).Attribute;
}
