/*
 * Joins the authored look of a hero rarity with the balance numbers that
 * CGameValuesConfig.Rarities holds for the same Id.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

public sealed class CRarityConfig : CConfig<EHeroRarity>
{
    [Authored] private Sprite icon = null!;
    [Authored] private Sprite iconBg = null!;
    [Authored] private Color color;

    public Sprite Icon => icon;

    /// <summary>Behind the icon.</summary>
    public Sprite IconBg => iconBg;

    public Color Color => color;
    /// <summary>
    /// Shares its short name with this class, hence the namespace; looked up anew at each access.
    /// </summary>
    public ServerData.CRarityConfig ServerConfig => CGameValuesConfig.Rarities.GetRarityConfig(Id);
    public int MinRank => ServerConfig.MinRank;
    public float PowerCoef => ServerConfig.PowerCoef;
}

public sealed class CRarityConfigManager : CConfigManager<EHeroRarity, CRarityConfig>;
