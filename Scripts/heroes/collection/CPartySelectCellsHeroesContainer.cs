using Engine;
using ServerData;

namespace Client;

/// <summary>The cells of a party, as many as the fight has places.</summary>
public sealed class CPartySelectCellsHeroesContainer : Component
{
    /// <summary>Five. A party of three has those in the middle.</summary>
    [Authored] private CPartySelectCell[] heroCells = [];

    /// <summary>In the order of <see cref="heroCells"/>, in which the grid fills them.</summary>
    public CBaseHeroCell[] ActiveHeroCells { get; private set; } = [];

    public bool IsFullCells => Array.TrueForAll(ActiveHeroCells, cell => cell.IsSelected);

    public void Init(EFightLayout fightLayout)
    {
        switch (fightLayout)
        {
            case EFightLayout.ThreeManLayout: ShowThreeCells(); break;
            case EFightLayout.FiveManLayout: ShowFiveCells(); break;
        }
    }

    /// <summary>The first cells, in their order.</summary>
    public void Init(int countCells)
    {
        ActiveHeroCells = heroCells[..countCells];
        for (var i = 0; i < countCells; i++)
            heroCells[i].ShowCell(i, i);
        foreach (var cell in heroCells[countCells..])
            cell.Object.SetActive(false);
    }

    public void ShowThreeCells() => ShowCells(3, first: 1);

    public void ShowFiveCells() => ShowCells(5, first: 0);

    public void ResetAllCells()
    {
        foreach (var cell in ActiveHeroCells)
            cell.HideHero();
    }

    public void HideAllCells()
    {
        foreach (var cell in heroCells)
            cell.ResetCell();
    }

    /// <summary>The last one stands first in the row, because parties look to the right.</summary>
    private void ShowCells(int count, int first)
    {
        foreach (var cell in heroCells)
            cell.Object.SetActive(false);
        ActiveHeroCells = new CBaseHeroCell[count];
        for (var i = 0; i < count; i++)
        {
            var index = count - 1 - i;
            heroCells[first + index].ShowCell(i, index);
            heroCells[first + index].ShowCell(isSmallParty: count == 3);
            ActiveHeroCells[index] = heroCells[first + index];
        }
    }
}
