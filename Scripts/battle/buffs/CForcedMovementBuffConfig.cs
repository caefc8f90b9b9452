/*
 * Creates the forced movement buff; the given power is dropped, since that buff reports a fixed
 * power of 0.
 */
namespace Client;

public sealed class CForcedMovementBuffConfig : CBuffConfig
{
    public override CBuff CreateBuff(CFightProvider fightProvider, CGameAgent caster, float power, int duration) =>
        new CForcedMovementBuff(this, fightProvider, caster, duration);

    /// <summary>To be driven about is effect enough.</summary>
    public override void RegisterPoolData(CPoolData poolData, int maxEnemyCount, int maxAllyCount)
    {
    }
}
