using Engine;
using ServerData;

namespace Client;

/// <summary>The player's ambrosia for the rank of the chosen hero. A press puts it into a cell.</summary>
public sealed class CAmbrosiaFoodCard : CBasicHeroCurrencyCard
{
    [Authored] private Button button = null!;
    [Authored] private CRankControllerUi rankControllerUi = null!;

    public override ECurrencyId CurrencyId => CHeroesConfig.GetAmbrosia(UpgradeHeroTable.CurrentHeroRank);

    public override void RefreshCountItems()
    {
        base.RefreshCountItems();
        rankControllerUi.SetRank(UpgradeHeroTable.CurrentHeroRank);
    }

    protected override int GetUsedCount() => HeroesCollection.UsedAmbrosiaCount;

    private void Ctor() => Listen(button.Click, GetItem);

    private void GetItem()
    {
        if (CountItems > 0 && UpgradeHeroTable.TryAddAmbrosia())
            RefreshCountItems();
    }
}
