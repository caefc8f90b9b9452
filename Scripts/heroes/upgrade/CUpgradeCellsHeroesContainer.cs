using Engine;

namespace Client;

/// <summary>The cells for what a hero is given, of which only as many are there as are needed.</summary>
public sealed class CUpgradeCellsHeroesContainer : Component
{
    [Authored] private CUpgradeHeroCell[] heroCells = [];

    public CUpgradeHeroCell[] ActiveHeroCells { get; private set; } = [];

    public bool IsEmpty => !Array.Exists(ActiveHeroCells, cell => cell.IsSelected);
    public bool IsFull => Array.TrueForAll(ActiveHeroCells, cell => cell.IsSelected);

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

    /// <param name="except">Does not count yet.</param>
    /// <param name="target">What all of it flies to.</param>
    public CHeroFood GetFood(CUpgradeHeroCell? except, Transform target)
    {
        var cells = Array.FindAll(ActiveHeroCells, cell => cell != except);
        return new CHeroFood
        {
            Heroes = [.. cells.Select(cell => cell.Hero).OfType<CHero>()],
            XpPotions = cells.Where(cell => cell.UseXpPotions).Sum(cell => cell.CountItems),
            XpNectar = Array.Exists(cells, cell => cell.UseXpNectar),
            Ambrosia = cells.Count(cell => cell.UseAmbrosia),
            PotionsPlace = Array.Find(cells, cell => cell.UseXpPotions)?.Transform,
            NectarPlace = Array.Find(cells, cell => cell.UseXpNectar)?.Transform,
            AmbrosiaPlace = Array.Find(cells, cell => cell.UseAmbrosia)?.Transform,
            Target = target,
        };
    }
}
