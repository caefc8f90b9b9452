using ServerData;

namespace Client;

// The grid as a list of what a hero can be fed with.
public sealed partial class CHeroesCollection
{
    private bool showHeroUpgradeCurrencies;

    /// <summary>What lies in the cells already.</summary>
    public int UsedXpPotionsCount { get; private set; }

    public int UsedXpNectarCount { get; private set; }
    public int UsedAmbrosiaCount { get; private set; }

    public void SetRankToSort(int rank) => rankToSort = rank;

    public int GetRankToSort() => rankToSort;

    private void ResetUsedCurrencies() => (UsedXpPotionsCount, UsedXpNectarCount, UsedAmbrosiaCount) = (0, 0, 0);

    /// <summary>The cards at the beginning of the first row. During a lesson nothing can be bought.</summary>
    private CCollectionHeroCardButtonsRowPoolableItem.SSetup GetCurrencyCards()
    {
        if (!showHeroUpgradeCurrencies)
            return new CCollectionHeroCardButtonsRowPoolableItem.SSetup();

        var isLevelUp = rankToSort == -1;
        var canBuy = !tutorial.IsActive;
        var ambrosia = rankToSort switch
        {
            2 => ECurrencyId.Ambrosia2Rank,
            3 => ECurrencyId.Ambrosia3Rank,
            4 => ECurrencyId.Ambrosia4Rank,
            5 => ECurrencyId.Ambrosia5Rank,
            _ => ECurrencyId.None,
        };
        return new CCollectionHeroCardButtonsRowPoolableItem.SSetup
        {
            ShowBuyXpPotion = isLevelUp && canBuy,
            HasXpPotion = isLevelUp && HasMore(ECurrencyId.HeroXpPotion, UsedXpPotionsCount),
            ShowBuyXpNectar = isLevelUp && canBuy,
            HasXpNectar = isLevelUp && HasMore(ECurrencyId.HeroXpNectar, UsedXpNectarCount),
            ShowBuyAmbrosia = rankToSort is 3 or 4 && canBuy,
            HasAmbrosia = ambrosia != ECurrencyId.None && HasMore(ambrosia, UsedAmbrosiaCount),
        };
    }

    private bool HasMore(ECurrencyId currency, int used) => player.PlayerCurrencies.GetValueCurrencyById(currency) > used;
}
