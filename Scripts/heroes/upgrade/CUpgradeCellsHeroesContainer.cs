using Engine;

namespace Client;

/// <summary>The cells for what a hero is given, of which only as many are there as are needed.</summary>
public sealed class CUpgradeCellsHeroesContainer : Component
{
    [Authored] private CUpgradeHeroCell[] heroCells = [];

    public CUpgradeHeroCell[] ActiveHeroCells { get; private set; } = [];

    /// <summary>Shows so many empty cells.</summary>
    public void Init(int count)
    {
        HideAllCells();
        ActiveHeroCells = heroCells[..count];
        for (var i = 0; i < count; i++)
            ActiveHeroCells[i].ShowCell(i);
    }

    public void HideAllCells()
    {
        foreach (var cell in heroCells)
            cell.ResetCell();
    }
}
