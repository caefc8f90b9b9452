using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>How a buff looks, and what kind of buff it is. What it does to whom stands in the rules.</summary>
public abstract partial class CBuffConfig : CConfig<EBuffId>
{
    [Authored] private Sprite icon = null!;

    /// <summary>Shown on the owner whenever the buff acts.</summary>
    [Authored] private CVisualEffectConfig? tickVisual;

    public Sprite Icon => icon;
    public CVisualEffectConfig? TickVisual => tickVisual;
    public ServerData.CBuffConfig ServerConfig => CGameValuesConfig.Buffs.GetBuffConfig(Id);

    /// <param name="duration">Turns, or <see cref="CBuff.Permanent"/>.</param>
    public abstract CBuff? CreateBuff(CFightProvider fightProvider, CGameAgent caster, float power, int duration);

    public virtual void RegisterPoolData(CPoolData poolData, int maxEnemyCount, int maxAllyCount) => tickVisual?.RegisterPoolData(poolData, maxEnemyCount);

    public virtual void RegisterGameData(CBundleData bundleData) => tickVisual?.RegisterData(bundleData);
}
