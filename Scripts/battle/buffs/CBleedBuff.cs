namespace Client;

/// <summary>A wound: it costs health every turn.</summary>
/// <param name="damage">The part of the caster's attack.</param>
public sealed class CBleedBuff(CBuffConfig config, CFightProvider fightProvider, CGameAgent caster, float damage, int duration)
    : CBuff(config, fightProvider, caster, duration)
{
    public override float Power => damage;

    protected override void OnTick()
    {
        Caster.AttackController.DealPlainDamage(new CDamageInfo(Caster, Owner, fromAction: false, damage));
        base.OnTick();
    }
}
