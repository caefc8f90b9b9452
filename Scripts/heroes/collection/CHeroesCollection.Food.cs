/*
 * Lets potions, nectar and ambrosia go into cells like heroes, and offers them as cards at the
 * start of the grid. The used counts record what lies in the cells; the player's currencies are
 * not changed here, and HasMore compares the two to decide whether a card is still shown. Adding
 * finds a cell, raises the count, fills the cell and ends in AfterAdding; returning lowers the
 * count and ends in AfterReturning. rankToSort decides which kinds of food are listed.
 */
using System.Diagnostics.CodeAnalysis;
using Engine;
using ServerData;

namespace Client;

// The grid as a list of what a hero can be fed with.
public sealed partial class CHeroesCollection
{
    /// <summary>
    /// TryToShowLastHeroes sets it to false, so a screen with an auto party button shows no
    /// currency cards even if Init asked for them.
    /// </summary>
    private bool showHeroUpgradeCurrencies;

    [Authored] private CUpgradeHeroTable? upgradeHeroTable;

    /// <summary>Shown while there is nothing that could be given.</summary>
    [Authored] private SceneObject? nothingToSacrificeGo;

    /// <summary>What lies in the cells already.</summary>
    public int UsedXpPotionsCount { get; private set; }

    public int UsedXpNectarCount { get; private set; }
    /// <summary>
    /// One count whatever the rank; it is compared with the owned ambrosia of one rank at a time.
    /// </summary>
    public int UsedAmbrosiaCount { get; private set; }

    /// <summary>There is something that the player could give.</summary>
    public bool HasAnyNonLockedCard => Array.Exists(sacraficableHeroes, hero => hero.CanSacrifice()) || GetCurrencyCards().CountCards > 0;

    /// <summary>
    /// Only stores the rank; the grid follows at the next ShowHeroes.
    /// </summary>
    public void SetRankToSort(int rank) => rankToSort = rank;

    public int GetRankToSort() => rankToSort;

    /// <summary>Potions gather in one cell.</summary>
    /// <returns>False when there is no room.</returns>
    public bool AddXpPotions(int count)
    {
        // A cell that already holds potions is preferred, so more potions fit even when no cell is
        // free.
        if (!ExistsXpPotionCell(out var cell) && !HasFreeFoodCell(out cell))
            return false;

        UsedXpPotionsCount += count;
        cell.ShowXpPotion(count);
        AfterAdding(ECurrencyId.HeroXpPotion, UsedXpPotionsCount);
        return true;
    }

    public bool ExistsXpPotionCell([NotNullWhen(true)] out CUpgradeHeroCell? cell)
    {
        cell = HeroCells.OfType<CUpgradeHeroCell>().FirstOrDefault(cell => cell.UseXpPotions);
        return cell != null;
    }

    /// <inheritdoc cref="AddXpPotions"/>
    public bool AddXpNectar()
    {
        // Unlike potions, each nectar needs a free cell of its own.
        if (!HasFreeFoodCell(out var cell))
            return false;

        UsedXpNectarCount++;
        cell.ShowXpNectar();
        AfterAdding(ECurrencyId.HeroXpNectar, UsedXpNectarCount);
        return true;
    }

    /// <inheritdoc cref="AddXpPotions"/>
    public bool AddAmbrosiaHero(int rank)
    {
        if (!HasFreeFoodCell(out var cell))
            return false;

        UsedAmbrosiaCount++;
        cell.ShowAmbrosiaHero(rank);
        AfterAdding(CHeroesConfig.GetAmbrosia(rank), UsedAmbrosiaCount);
        return true;
    }

    public void ReturnXpPotions(int count, EHeroSortMode heroSortMode)
    {
        // Must drop before the grid is rebuilt: with 10 owned and 10 used the card is gone, and
        // returning 4 makes it 10 > 6, so it comes back.
        UsedXpPotionsCount -= count;
        AfterReturning(heroSortMode);
    }

    public void ReturnXpNectar(int count, EHeroSortMode heroSortMode)
    {
        UsedXpNectarCount -= count;
        AfterReturning(heroSortMode);
    }

    public void ReturnAmbrosia(EHeroSortMode heroSortMode)
    {
        UsedAmbrosiaCount--;
        AfterReturning(heroSortMode);
    }

    public void ShowNothingToSacrifice(bool state) => nothingToSacrificeGo?.SetActive(state);

    private void ResetUsedCurrencies() => (UsedXpPotionsCount, UsedXpNectarCount, UsedAmbrosiaCount) = (0, 0, 0);

    private bool HasFreeFoodCell([NotNullWhen(true)] out CUpgradeHeroCell? cell)
    {
        // Looks at the first free cell only; if that is no CUpgradeHeroCell, the answer is false
        // and later cells are not tried.
        cell = HasFreeCell(out var free) ? free as CUpgradeHeroCell : null;
        return cell != null;
    }

    /// <summary>The last of its kind leaves its place to a hero.</summary>
    private void AfterAdding(ECurrencyId currency, int used)
    {
        RefreshGlowIndexCard();
        // While some are left the card stays and the grid needs no rebuild.
        if (!HasMore(currency, used))
            ShowHeroes(EHeroSortMode.LowerToUpper, scrollToBegin: false);
    }

    private void AfterReturning(EHeroSortMode heroSortMode)
    {
        ShowHeroes(heroSortMode, scrollToBegin: false);
        upgradeHeroTable?.OnFoodChanged();
    }

    /// <summary>The cards at the beginning of the first row. During a lesson nothing can be bought.</summary>
    private CCollectionHeroCardButtonsRowPoolableItem.SSetup GetCurrencyCards()
    {
        // An empty setup counts no cards, which leaves the whole first row to heroes.
        if (!showHeroUpgradeCurrencies)
            return new CCollectionHeroCardButtonsRowPoolableItem.SSetup();

        // At -1 the four potion and nectar cards can fill the row of four, and heroes begin in the
        // second. At rank 3 there are at most two ambrosia cards, with two heroes beside them.
        var isLevelUp = rankToSort == -1;
        var canBuy = !lessons.IsActive;
        var ambrosia = CHeroesConfig.GetAmbrosia(rankToSort);
        return new CCollectionHeroCardButtonsRowPoolableItem.SSetup
        {
            ShowBuyXpPotion = isLevelUp && canBuy,
            HasXpPotion = isLevelUp && HasMore(ECurrencyId.HeroXpPotion, UsedXpPotionsCount),
            ShowBuyXpNectar = isLevelUp && canBuy,
            HasXpNectar = isLevelUp && HasMore(ECurrencyId.HeroXpNectar, UsedXpNectarCount),
            ShowBuyAmbrosia = rankToSort is 3 or 4 && canBuy && player.LevelProgress.CanHeroRankUp,
            HasAmbrosia = ambrosia != ECurrencyId.None && HasMore(ambrosia, UsedAmbrosiaCount),
        };
    }

    /// <summary>
    /// Strictly more: with 5 owned and 5 used nothing is left to give.
    /// </summary>
    private bool HasMore(ECurrencyId currency, int used) => player.PlayerCurrencies.GetValueCurrencyById(currency) > used;
}
