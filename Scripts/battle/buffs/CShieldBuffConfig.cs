using Engine;

namespace Client;

public sealed class CShieldBuffConfig : CBuffConfig
{
    /// <summary>Shown around the owner as long as the shield is up.</summary>
    [Authored] private CVisualEffectConfig? shieldVisual;

    public CVisualEffectConfig? ShieldVisual => shieldVisual;

    /// <summary>Shields have no duration, whatever the skill says.</summary>
    public override CBuff CreateBuff(CFightProvider fightProvider, CGameAgent caster, float power, int duration) =>
        new CShieldBuff(this, fightProvider, caster, power);

    public override void RegisterPoolData(CPoolData poolData, int maxEnemyCount, int maxAllyCount) =>
        shieldVisual?.RegisterPoolData(poolData, maxEnemyCount + maxAllyCount);

    public override void RegisterGameData(CBundleData bundleData)
    {
        base.RegisterGameData(bundleData);
        shieldVisual?.RegisterData(bundleData);
    }
}
