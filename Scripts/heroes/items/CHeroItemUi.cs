/*
 * Draws one slot of the equipment with its icon, rank, level and glow. Init connects the click
 * once, and SetItem can then fill the slot again for each hero. A click only tells
 * CHeroItemsManagerUi the type; the manager moves the glow through SetSelected.
 */
using System.Globalization;
using Engine;
using ServerData;

namespace Client;

/// <summary>One piece of equipment. A click shows it in detail.</summary>
public sealed class CHeroItemUi : Component
{
    private CHeroItemsManagerUi itemsManager = null!;
    private EItemType itemType;

    /// <summary>Around the chosen one.</summary>
    [Authored] private Image glow = null!;

    [Authored] private Button button = null!;
    [Authored] private Image icon = null!;
    [Authored] private Color selectedItemIconColor = Color.White;
    [Authored] private CRankControllerUi rank = null!;
    [Authored] private Label level = null!;

    /// <summary>In the order of <see cref="EItemType"/>.</summary>
    [Authored] private Sprite[] itemTypeIcons = [];

    public void Init(CHeroItemsManagerUi itemsManager)
    {
        this.itemsManager = itemsManager;
        // Reads itemType at the click, so the one listener also fits items that are set later.
        button.Click.Add(() => this.itemsManager.SetSelectedItem(itemType));
    }

    public void SetItem(CItem item)
    {
        itemType = item.GetItemType();
        // Filling a slot takes its glow away, so the manager has to select again afterwards.
        SetSelected(false);
        rank.SetRank(item.Rank);
        level.Text = item.Level.ToString(CultureInfo.InvariantCulture);
        icon.Sprite = itemTypeIcons[itemType - EItemType.Weapon];
    }

    public void SetSelected(bool isSelected)
    {
        glow.Enabled = isSelected;
        icon.Color = isSelected ? selectedItemIconColor : Color.White;
    }
}
