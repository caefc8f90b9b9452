/*
 * Puts nectar into a cell on a click, provided some is left outside the cells, and then renews the
 * count.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>Nectar fills up whatever is missing to the highest level of the rank.</summary>
public sealed class CXpNectarCard : CBasicHeroCurrencyCard
{
    [Authored] private Button button = null!;

    public override ECurrencyId CurrencyId => ECurrencyId.HeroXpNectar;

    protected override int GetUsedCount() => HeroesCollection.UsedXpNectarCount;

    /// <summary>
    /// OnDisable takes the same button away again, so the tutorial knows it only while the card is
    /// enabled.
    /// </summary>
    protected override void OnEnable() => Player.Tutorial.AddDynamicTargetButton(ETutorialTaskId.RankUpUseXpNectar, button);

    protected override void OnDisable() => Player.Tutorial.RemoveDynamicTargetButton(ETutorialTaskId.RankUpUseXpNectar, button);

    private void Ctor() => Listen(button.Click, GetItem);

    private void GetItem()
    {
        if (CountItems <= 0)
            return;

        UpgradeHeroTable.TryAddXpNectar();
        RefreshCountItems();
    }
}
