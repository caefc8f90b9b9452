/*
 * Tells the player that a daily reward is not ready yet.
 */
namespace Client;

public sealed class CDailyRewardsTooltips(CTooltipManager tooltipManager) : CTooltipsBase(tooltipManager)
{
    public void RewardNotReady() => Show("DailyRewards.NotReady");
}
