/*
 * Joins the authored look of a league division with the bonuses that CGameValuesConfig.Divisions
 * holds for the same Id. The bonus properties read through ServerDataConfig at each access, so no
 * copy of the numbers is kept here.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>How a division of the league looks.</summary>
public sealed class CDivisionConfig : CConfig<EDivisionId>
{
    [Authored] private Sprite trophyIcon = null!;

    /// <summary>Of the lines that tell what the division gives.</summary>
    [Authored] private Color bonusesTextColor;

    public Sprite TrophyIcon => trophyIcon;
    public Color BonusesTextColor => bonusesTextColor;
    public ServerData.CDivisionConfig ServerDataConfig => CGameValuesConfig.Divisions.GetDivisionConfig(Id);
    public int MaxEnergyBonus => ServerDataConfig.DivisionBonus.MaxEnergyBonus;
    public int MultiBattlesBonus => ServerDataConfig.DivisionBonus.MultiBattlesBonus;
    public int MaxArenaEnergyBonus => ServerDataConfig.DivisionBonus.MaxArenaEnergyBonus;
}

public sealed class CDivisionConfigManager : CConfigManager<EDivisionId, CDivisionConfig>;
