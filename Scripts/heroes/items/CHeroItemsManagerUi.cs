using Engine;
using ServerData;

namespace Client;

/// <summary>The nine pieces of a hero's equipment, and the chosen one in detail.</summary>
public sealed class CHeroItemsManagerUi : Component
{
    private CEquipment? equipment;
    private CHero? hero;
    private CHeroItemUi? selectedItem;

    [Authored] private CTabContent tabContent = null!;
    [Authored] private CHeroItemDetailUi itemDetail = null!;

    /// <summary>In the order of <see cref="EItemType"/>.</summary>
    [Authored] private CHeroItemUi[] items = [];

    public void Init()
    {
        foreach (var item in items)
            item.Init(this);
        itemDetail.Init();
        Listen(tabContent.OnOpen, SelectFirst);
    }

    /// <summary>Keeps the kind of item that is shown in detail.</summary>
    public void SetEquipment(CHero hero, CEquipment equipment)
    {
        (this.hero, this.equipment) = (hero, equipment);
        FillSlots();
        if (tabContent.IsOpen)
            SetSelectedItem(itemDetail.CurrentSelectedItem);
    }

    /// <param name="itemType">Any other shows the weapon.</param>
    public void SetSelectedItem(EItemType itemType)
    {
        if (hero == null)
            return;

        var index = Math.Clamp(itemType - EItemType.Weapon, 0, items.Length - 1);
        itemDetail.SetItem(hero, EItemType.Weapon + index);
        selectedItem?.SetSelected(false);
        selectedItem = items[index];
        selectedItem.SetSelected(true);
    }

    public void UpdateItemUpgradeButton() => itemDetail.SetupUpgradeButton();

    /// <inheritdoc cref="CHeroItemDetailUi.ShowCurrencies"/>
    public void ShowCurrencies(bool state) => itemDetail.ShowCurrencies(state);

    /// <inheritdoc cref="CHeroItemDetailUi.TryCloseUpgradeSettings"/>
    public bool TryCloseUpgradeSettings() => itemDetail.TryCloseUpgradeSettings();

    private void SelectFirst() => SetSelectedItem(EItemType.Weapon);

    private void FillSlots()
    {
        for (var i = 0; i < items.Length; i++)
            items[i].SetItem(equipment!.Items[i]);
    }
}
