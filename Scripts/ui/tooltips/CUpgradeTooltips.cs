/*
 * Pairs each refusal about upgrades and sacrifices with its text key and, where the text has one,
 * its number, and passes both to Show, which takes a free tooltip instead of replacing one.
 */
namespace Client;

public sealed class CUpgradeTooltips(CTooltipManager tooltipManager) : CTooltipsBase(tooltipManager)
{
    public void DidNotUseAnyItems() => Show("Upgrade.YouDidntUseAnyItem");

    public void DidNotSacrificeEnough(int remainingSacrifice) => Show("Upgrade.YouDidntSacrificeEnough", remainingSacrifice);

    public void ItemAlreadyUpgraded(int itemLevel) => Show("Upgrade.ItemLevelAlreadyReached", itemLevel);

    public void CannotSacrificeHeroRarity(int dependencyLevel) => Show("Upgrade.CannotSacrificeHeroRarity", dependencyLevel);

    public void NoMoreXpNeeded() => Show("Upgrade.NoMoreXpNeeded");
}
