/*
 * Hands the power on as the wound's damage, without changing it.
 */
namespace Client;

public sealed class CBleedBuffConfig : CBuffConfig
{
    public override CBuff CreateBuff(CFightProvider fightProvider, CGameAgent caster, float power, int duration) =>
        new CBleedBuff(this, fightProvider, caster, power, duration);
}
