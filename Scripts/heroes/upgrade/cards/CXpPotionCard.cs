using Engine;
using ServerData;

namespace Client;

/// <summary>Potions for the hero. While it is held, one after the other goes into a cell.</summary>
public sealed partial class CXpPotionCard : CBasicHeroCurrencyCard
{
    [Authored] private CHoldButton holdButton = null!;

    public override ECurrencyId CurrencyId => ECurrencyId.HeroXpPotion;

    protected override int GetUsedCount() => HeroesCollection.UsedXpPotionsCount;

    private void Ctor() => Listen(holdButton.Step, GetItem);

    private void GetItem()
    {
        if (CountItems <= 0 || !UpgradeHeroTable.TryAddXpPotion())
        {
            holdButton.LetGo();
            return;
        }

        RefreshCountItems();
        TryGoOnWithTutorial();
    }
}
