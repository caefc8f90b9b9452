/*
 * Explains why a stage, dungeon, difficulty or battle cannot be started yet, or when a hero joins,
 * by passing text keys to Show.
 */
using ServerData;

namespace Client;

public sealed class CGameModesTooltips(CTooltipManager tooltipManager) : CTooltipsBase(tooltipManager)
{
    public void MustCompletePreviousStage() => Show("Tooltip.CompletePreviousStage.Text");

    public void MustCompletePreviousDungeon() => Show("Tooltip.CompletePreviousAct.Text");

    public void YouHaveToSelectHeroesForBattle() => Show("Tooltip.YouHaveToSelectHeroesForBattle.Text");

    public void MustCompletePreviousDifficulty() => Show("Tooltip.CompletePreviousDifficulty.Text");

    /// <summary>
    /// The level is an argument, so the message follows the config.
    /// </summary>
    public void HeroWillJoinLater() => Show("Tooltip.HeroWillJoinLater.Text", CPlayerLevelConfig.PreregistrationHeroUnlockedPlayerLevel);
}
