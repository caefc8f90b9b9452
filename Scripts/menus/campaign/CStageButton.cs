/*
 * Shows what a stage costs to enter and, when pressed, opens the party selection, or a tooltip if
 * the stage is still locked. Ctor wires the click and the pulse once, while Setup can be called
 * again to give the same button another stage.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>Leads from a stage to the choice of the party. It pulses on the stage to play next.</summary>
public sealed class CStageButton : Component
{
    private CTooltipManager tooltipManager = null!;
    private CCurrencyConfigManager currencyConfigManager = null!;
    private CStageSelectMenu menu = null!;

    [Authored] private Button button = null!;
    [Authored] private Image imageButton = null!;
    [Authored] private Sprite usualSprite = null!;
    [Authored] private Sprite nextSprite = null!;
    [Authored] private Material grayMaterial = null!;
    [Authored] private Label entryCostText = null!;
    [Authored] private CPulseItem pulseButton = null!;

    private CFixedStage? stage;

    public Button Button => button;

    /// <summary>
    /// Also false before the first Setup, because a null stage does not match the pattern.
    /// </summary>
    private bool IsNext => stage is { IsUnlocked: true, IsCompleted: false };

    public void Setup(CStageSelectMenu menu, CFixedStage stage)
    {
        (this.menu, this.stage) = (menu, stage);
        // Only the first cost is shown, so a stage needs at least one entry here.
        var cost = stage.EntryCosts[0];
        entryCostText.Text = $"<sprite=\"{currencyConfigManager.GetConfig(cost.Id)!.GetInlineIcon(CCurrencyConfig.ESize.S)?.Name}\" index=0> {CNumbers.Get(cost.Value)}";
        imageButton.Sprite = IsNext ? nextSprite : usualSprite;
        imageButton.Material = stage.IsUnlocked ? null : grayMaterial;
        // Comes after the new stage is stored, since the pulse depends on IsNext.
        pulseButton.Refresh();
    }

    private void TryToShowPartySelectMenu()
    {
        if (stage!.IsUnlocked)
            menu.OpenPartySelectMenu(stage);
        else
            tooltipManager.GameModesTooltips.MustCompletePreviousStage();
    }

    private void Ctor(CTooltipManager tooltipManager, CCurrencyConfigManager currencyConfigManager, CPulseItemsManager pulseItemsManager)
    {
        this.tooltipManager = tooltipManager;
        this.currencyConfigManager = currencyConfigManager;
        // The condition is handed over as a function because no stage is set yet, and each Setup
        // may bring another one.
        pulseButton.Init(() => IsNext, pulseItemsManager);
        Listen(button.Click, TryToShowPartySelectMenu);
    }
}
