/*
 * Shows one currency from the player's bag with its icon and the amount that is not in a cell yet.
 * Subclasses say which currency it is and how much of it the cells hold. Ctor and Init both have
 * to run before the card is shown, because the count needs the bag as well as the grid.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>Something in the player's bag that helps heroes grow. It lies among the heroes that can be given away.</summary>
public abstract class CBasicHeroCurrencyCard : Component
{
    [Authored] private Label countItemsText = null!;
    [Authored] private Image icon = null!;

    protected CHeroesCollection HeroesCollection { get; private set; } = null!;
    protected CUpgradeHeroTable UpgradeHeroTable { get; private set; } = null!;
    protected CPlayer Player { get; private set; } = null!;
    protected CCurrencyConfigManager CurrencyConfigManager { get; private set; } = null!;

    public abstract ECurrencyId CurrencyId { get; }

    /// <summary>What does not lie in a cell yet.</summary>
    public int CountItems => Player.PlayerCurrencies.GetValueCurrencyById(CurrencyId) - GetUsedCount();

    public void Init(CUpgradeHeroTable upgradeHeroTable, CHeroesCollection heroesCollection) =>
        (UpgradeHeroTable, HeroesCollection) = (upgradeHeroTable, heroesCollection);

    public void SetActive(bool isShown)
    {
        Object.SetActive(isShown);
        if (isShown)
            RefreshCountItems();
    }

    public virtual void RefreshCountItems()
    {
        // Set on each refresh, because CurrencyId can follow the rank of the chosen hero.
        icon.Sprite = CurrencyConfigManager.GetConfig(CurrencyId)!.Icon;
        countItemsText.Text = CFormatter.GetNumberShort((long)CountItems);
    }

    /// <summary>
    /// Taken off what the player owns: with 10 in the bag and 3 in cells, the card shows 7.
    /// </summary>
    protected abstract int GetUsedCount();

    private void Ctor(CPlayer player, CCurrencyConfigManager currencyConfigManager) =>
        (Player, CurrencyConfigManager) = (player, currencyConfigManager);
}
