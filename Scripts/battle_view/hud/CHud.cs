using Engine;

namespace Client;

/// <summary>What lies over the fight on the screen.</summary>
public sealed class CHud : Component
{
    [Authored] private CHudPlayerSkills skills = null!;
    [Authored] private CHudCombatOrder combatOrder = null!;
    [Authored] private CBossBar bossBar = null!;
    [Authored] private CHudRoleDescriptions roleDescriptions = null!;

    public CHudPlayerSkills Skills => skills;
    public CHudCombatOrder CombatOrder => combatOrder;
    public CBossBar BossBar => bossBar;
    public CHudRoleDescriptions RoleDescriptions => roleDescriptions;

    public void Init(
        CGameMenuManager gameMenuManager,
        CPlayerController playerController,
        CTimeController timeController,
        CFightProvider fightProvider,
        CQrTranslation translation,
        CTooltipManager tooltipManager,
        CPlayer player,
        CQrPurchasing purchasing) => bossBar.Init(translation);

    /// <summary>Nobody pauses a fight that is over.</summary>
    public void SetEnablePause(bool isEnabled)
    {
    }
}
