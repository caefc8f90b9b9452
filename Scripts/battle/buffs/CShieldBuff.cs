namespace Client;

/// <summary>Stays until the shield is broken.</summary>
public sealed class CShieldBuff(CShieldBuffConfig config, CFightProvider fightProvider, CGameAgent caster, float shield)
    : CBuff(config, fightProvider, caster, Permanent)
{
    private CVisualEffect? visualEffect;

    /// <summary>The part of the greatest health that it can take.</summary>
    public float Shield { get; } = shield;

    public override float Power => Shield;

    protected override void OnAdd()
    {
        Owner.HpController.SetShield(this);
        if (config.ShieldVisual != null)
            visualEffect = FightProvider.VisualEffectProvider.SpawnVisualEffect(config.ShieldVisual)?.SetParent(Owner.Transform);
    }

    protected override void OnRemove()
    {
        Owner.HpController.SetShield(null);
        visualEffect?.End();
        visualEffect = null;
    }
}
