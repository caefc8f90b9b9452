/*
 * Creates the plague buff with the skill's power as its damage, and holds the targeting by which
 * that buff finds neighbours.
 */
namespace Client;

public sealed class CPlagueBuffConfig : CBuffConfig
{
    /// <summary>Those whom the sick make sick as well.</summary>
    public static readonly CTargetConfig Targeting = new(ETargetType.Ally, ETargetSubtype.Alive, targetNearby: true);

    public override CBuff CreateBuff(CFightProvider fightProvider, CGameAgent caster, float power, int duration) =>
        new CPlagueBuff(this, fightProvider, caster, power, duration);
}
