/*
 * Tells the player about league matters: the highest respect level, finished automatic spending,
 * and a hint to check the league.
 */
namespace Client;

public sealed class CLeagueTooltips(CTooltipManager tooltipManager) : CTooltipsBase(tooltipManager)
{
    public void ReachedMaxLvl() => Show("League.Respect.MaxLvlReached");

    public void CheckLeague() => Show("Tooltip.CheckLeague.Text");

    public void AutoSpendDone() => Show("League.Respect.AutoSpendDone");
}
