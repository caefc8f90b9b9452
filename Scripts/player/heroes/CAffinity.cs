using Engine;
using ServerData;

namespace Client;

/// <summary>The element of a hero.</summary>
public sealed class CAffinity(CAffinityConfig config)
{
    public EAffinity Id => config.Id;
    public Sprite Icon => config.Icon;
    public Color Color => config.Color;
    public CVisualEffectConfig? ImpactVisual => config.ImpactVisual;

    /// <summary>
    /// What damage is multiplied with. Respect makes an advantage larger, and a disadvantage too; two elements that do not
    /// care about each other never begin to.
    /// </summary>
    /// <param name="respectLevels">Those of the attacker.</param>
    public float GetAffinityCoef(EAffinity relatedTo, CPlayerRespectLevels respectLevels)
    {
        var respect = CGameValuesConfig.LeagueRespectBonusValue.LevelValue(respectLevels.LeagueRespectLevels[Id].AffinityBonusRespectValue);
        return (config.GetAffinityCoef(relatedTo) - 1) * (respect + 1) + 1;
    }
}
