/*
 * Shows a button that starts a fight, with its price, and hides it again. The result menu attaches
 * the click itself and passes the entry costs to Show each time it lays out its buttons.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>Begins another fight. It says what that costs.</summary>
public sealed class CFightResultButton : Component
{
    [Authored] private Label priceText = null!;

    private CPlayer player = null!;
    private CCurrencyConfigManager currencyConfigManager = null!;

    public Button Button => Object.Get<Button>()!;

    /// <param name="costs">Without any, the fight is free.</param>
    public void Show(IReadOnlyList<SCurrency> costs)
    {
        Object.SetActive(true);
        // An empty list hides the label and ends here, since the lines below read the first cost.
        priceText.Object.SetActive(costs.Count > 0);
        if (costs.Count == 0)
            return;

        priceText.Text = $"<sprite=\"{currencyConfigManager.GetConfig(costs[0].Id)!.GetInlineIcon(CCurrencyConfig.ESize.S)!.Name}\" index=0> {costs[0].Value}";
        // The text names the first cost, but the colour depends on whether the player can pay the
        // whole list.
        priceText.Color = player.PlayerCurrencies.HasEnoughCurrencies(costs) == EHasCurrencyResult.HasEnough ? Color.White : CCurrencyConfig.InsufficientAmountTextColor;
    }

    public void Hide() => Object.SetActive(false);

    private void Ctor(CPlayer player, CCurrencyConfigManager currencyConfigManager) => (this.player, this.currencyConfigManager) = (player, currencyConfigManager);
}
