namespace Client;

/// <param name="power">The part of the greatest health that comes back every turn.</param>
public sealed class CContinuousHealBuff(CBuffConfig config, CFightProvider fightProvider, CGameAgent caster, float power, int duration)
    : CBuff(config, fightProvider, caster, duration)
{
    public override float Power => power;

    protected override void OnTick()
    {
        Owner.HpController.Heal(new CHealInfo(Caster, Owner, power));
        base.OnTick();
    }
}
