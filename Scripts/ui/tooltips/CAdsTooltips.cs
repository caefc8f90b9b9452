/*
 * Reports trouble with adverts to the player, each case by handing its own text key to the
 * inherited Show.
 */
namespace Client;

public sealed class CAdsTooltips(CTooltipManager tooltipManager) : CTooltipsBase(tooltipManager)
{
    public void Closed() => Show("Tooltip.AdsClosed.Text");

    public void Failed() => Show("Tooltip.AdsFailed.Text");

    public void NotReady() => Show("Tooltip.AdsNotReady.Text");

    public void NotCallbackFired() => Show("Hint.AdsNoCallbackFired.Text");
}
