using System.Collections;
using System.Diagnostics.CodeAnalysis;
using ServerData;

namespace Client;

// How heroes get into the cells and back.
public sealed partial class CHeroesCollection
{
    private readonly List<CHero> selectedCards = [];

    /// <summary>Gets the next hero; none takes the first free one.</summary>
    private CBaseHeroCell? selectedCell;

    /// <summary>A click on a hero's card.</summary>
    /// <param name="isLateRefresh">Waits for the end of the click, because the card may be gone afterwards.</param>
    public void RefreshHeroes(CHero hero, bool isLateRefresh)
    {
        if (isLateRefresh)
        {
            Run(RefreshNextFrame(hero));
            return;
        }

        // A second click can come before the hero's card has gone.
        if (selectedCards.Contains(hero))
            return;

        if (selectedCell is { Object.ActiveInHierarchy: true } chosen)
        {
            if (TryPut(hero, chosen))
                selectedCell = null;
        }
        else if (HasFreeCell(out var free))
        {
            TryPut(hero, free);
        }
    }

    /// <summary>A cell gives its hero back.</summary>
    public void AddHero(ECellType cellType, CHero hero, EHeroSortMode heroSortMode)
    {
        if (cellType != ECellType.None)
        {
            heroesPower -= (int)hero.Power;
            ShowHeroesPower(translation);
        }
        SelectedHeroes.Remove(cellType);
        if (DungeonHeroes.FindIndex(slot => slot.HeroUid == hero.Uid) is >= 0 and var index)
            DungeonHeroes.RemoveAt(index);
        selectedCards.Remove(hero);
        ShowHeroes(heroSortMode, scrollToBegin: false);
        OnHeroesChanged?.Invoke(hero);
    }

    /// <summary>This hero, and nobody else, is left out of the grid.</summary>
    public void HideSelectedHero(CHero hero)
    {
        selectedCards.Clear();
        selectedCards.Add(hero);
        ShowHeroes(EHeroSortMode.LowerToUpper, scrollToBegin: true);
    }

    public bool HeroWasSelected(CHero hero) => selectedCards.Contains(hero);

    public void TryToRemoveHeroFromSelectedList(CHero hero) => selectedCards.Remove(hero);

    /// <summary>None while the best party is still on its way.</summary>
    public bool HasFreeCell([NotNullWhen(true)] out CBaseHeroCell? cell)
    {
        cell = IsPlacingParty ? null : Array.Find(HeroCells, cell => !cell.IsSelected);
        return cell != null;
    }

    /// <summary>The next hero goes here.</summary>
    public void SetSelectedCell(CBaseHeroCell cell)
    {
        Glow(cell);
        selectedCell = cell;
    }

    /// <summary>The next hero goes into the first free cell.</summary>
    public void RefreshGlowIndexCard()
    {
        selectedCell = null;
        Glow(Array.Find(HeroCells, cell => !cell.IsSelected));
    }

    /// <summary>The screen closes.</summary>
    public void ResetHeroesData()
    {
        autoPartyButton?.Click.Remove(AutoParty);
        ReturnAllOwned();
        StopPlacingParty();
        StopAll();      // a hero who was chosen in this frame comes too late
        DungeonHeroes.Clear();
        SelectedHeroes.Clear();
        player.CurrentFightInfo.ResetData();
        selectedCards.Clear();
        foreach (var cell in HeroCells)
        {
            if (cell.CellType != ECellType.None)
                cell.ResetCell();
            else
                cell.HideHero();
        }
        heroesPower = 0;
        ShowHeroesPower(translation);
    }

    private IEnumerator RefreshNextFrame(CHero hero)
    {
        yield return null;
        RefreshHeroes(hero, isLateRefresh: false);
    }

    private bool TryPut(CHero hero, CBaseHeroCell cell)
    {
        if (cell is CPartySelectCell)
        {
            if (!hero.CanBeUsed)
            {
                tooltipManager.GameModesTooltips.HeroWillJoinLater();
                return false;
            }
            if (IsPlacingParty || (cell.CellType == ECellType.None && hero.IsMaxLevel))
                return false;
        }

        selectedCards.Add(hero);
        cell.ShowHero(hero);
        TakePlace(hero, cell.CellType);
        ShowHeroesPower(translation);
        ShowHeroes(sortMode, scrollToBegin: false);
        OnHeroesChanged?.Invoke(hero);
        return true;
    }

    private void TakePlace(CHero hero, ECellType cellType)
    {
        DungeonHeroes.Add(new CDungeonHero(hero.Uid, cellType));
        if (cellType == ECellType.None)
            return;

        SelectedHeroes[cellType] = hero;
        heroesPower += (int)hero.Power;
    }

    private void Glow(CBaseHeroCell? target)
    {
        foreach (var cell in HeroCells)
            cell.SetEnableGlow(cell == target);
    }
}
