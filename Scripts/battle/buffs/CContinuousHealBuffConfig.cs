/*
 * Turns a skill's power and duration into a buff that heals its owner on every tick, and registers
 * nothing for the pool.
 */
namespace Client;

public sealed class CContinuousHealBuffConfig : CBuffConfig
{
    public override CBuff CreateBuff(CFightProvider fightProvider, CGameAgent caster, float power, int duration) =>
        new CContinuousHealBuff(this, fightProvider, caster, power, duration);

    /// <summary>Healing has its own effect in every fight.</summary>
    public override void RegisterPoolData(CPoolData poolData, int maxEnemyCount, int maxAllyCount)
    {
    }
}
