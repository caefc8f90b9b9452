namespace Client;

/// <summary>A sickness that also hurts those who stand next to its owner.</summary>
/// <param name="damage">The part of the caster's attack.</param>
public sealed class CPlagueBuff(CBuffConfig config, CFightProvider fightProvider, CGameAgent caster, float damage, int duration)
    : CBuff(config, fightProvider, caster, duration)
{
    public override float Power => damage;

    protected override void OnTick()
    {
        foreach (var neighbour in Owner.GetTargets(CPlagueBuffConfig.Targeting))
            Hurt((CGameAgent)neighbour);
        Hurt(Owner);
        base.OnTick();
    }

    private void Hurt(CGameAgent agent) => Caster.AttackController.DealPlainDamage(new CDamageInfo(Caster, agent, fromAction: false, damage));
}
