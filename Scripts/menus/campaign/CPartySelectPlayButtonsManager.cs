/*
 * Offers the buttons for a single or multi battle and checks a click before the menu starts the
 * fight. Refresh stores the mode and stage, chooses the visible buttons and draws the price, which
 * is drawn again whenever the wallet changes. RefreshPrice also caches whether the player can pay,
 * and TryPlayStage relies on that. A click either reaches the party menu's PlayStage, shows a hint
 * about the empty party or opens the menu for missing energy, which gets PlayStage as its
 * callback.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The buttons that begin a fight, or explain why it cannot begin.</summary>
public sealed class CPartySelectPlayButtonsManager : Component
{
    private CPlayer player = null!;
    private CTooltipManager tooltipManager = null!;
    private CMainMenuManager mainMenuManager = null!;
    private CCurrencyConfigManager currencyConfigManager = null!;

    [Authored] private CPartySelectMenu menuRoot = null!;

    /// <summary>Has the place of the other two where only single fights are possible.</summary>
    [Authored] private Button largeButtonPlay = null!;

    [Authored] private Button normalButtonPlay = null!;
    [Authored] private Button multiBattleButton = null!;
    [Authored] private Label largePriceText = null!;
    [Authored] private Label normalPriceText = null!;
    [Authored] private Label ticketsText = null!;
    [Authored] private Material grayscaleMaterial = null!;

    /// <summary>Points to the button that fills an empty party.</summary>
    [Authored] private CHeroesCollection heroesCollection = null!;

    private EGameMode gameMode;
    private CStage? stage;
    /// <summary>
    /// Holds the answer from the last RefreshPrice, so it is only as fresh as the last Refresh or
    /// wallet event.
    /// </summary>
    private EHasCurrencyResult hasCurrencyToPlay;

    /// <summary>Where the costs fly away from. None when another menu has started the fight.</summary>
    public Transform? SourceButton { get; private set; }

    /// <summary>The player may fight for a video instead.</summary>
    private bool CanUseVideo => player.LevelProgress.DoubleFightRewardUnlocked;

    public void Refresh(EGameMode gameMode, CStage stage)
    {
        (this.gameMode, this.stage, SourceButton) = (gameMode, stage, null);
        // All three conditions are needed: a completed campaign stage still gets the single large
        // button while multi battles are locked.
        var canPlayMany = gameMode != EGameMode.Arena && stage.IsCompleted && player.LevelProgress.IsMultiBattleUnlocked;
        multiBattleButton.Object.SetActive(canPlayMany);
        normalButtonPlay.Object.SetActive(canPlayMany);
        largeButtonPlay.Object.SetActive(!canPlayMany);
        // The arguments are not read. They are there only because the method also listens to the
        // wallet's event.
        RefreshPrice(ECurrencyId.None, 0);
    }

    /// <summary>Any change of the wallet may make the fight possible.</summary>
    private void RefreshPrice(ECurrencyId currencyId, int currencyValue)
    {
        // The wallet can change before the first Refresh, when there is no stage to price.
        if (stage == null)
            return;

        // The label shows only the first cost, so a stage needs at least one. Whether the fight
        // can start is decided below by all the costs.
        var price = stage.EntryCosts[0];
        var icon = currencyConfigManager.GetConfig(price.Id)!.GetInlineIcon(CCurrencyConfig.ESize.S);
        largePriceText.Text = normalPriceText.Text = $"<sprite=\"{icon?.Name}\" index=0> {CNumbers.Get(price.Value)}";
        largePriceText.Color = normalPriceText.Color = player.PlayerCurrencies.HasEnoughCurrencies([price]) ? Color.White : CCurrencyConfig.InsufficientAmountTextColor;
        ticketsText.Text = $"<sprite=\"TicketIcon\" index=0> {CNumbers.Get(player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.MultiBattle))}";

        hasCurrencyToPlay = player.PlayerCurrencies.HasEnoughCurrencies(stage.EntryCosts);
        // Grey means neither enough currency nor a video. It is only a look: the button still
        // takes clicks, and TryPlayStage explains what is missing.
        var material = hasCurrencyToPlay == EHasCurrencyResult.HasEnough || CanUseVideo ? null : grayscaleMaterial;
        largeButtonPlay.Image!.Material = normalButtonPlay.Image!.Material = material;
    }

    private void TryPlayStage()
    {
        // The party is checked first, so a player short of both heroes and energy hears about the
        // heroes.
        if (!menuRoot.IsSelectedHeroesForFight)
        {
            tooltipManager.GameModesTooltips.YouHaveToSelectHeroesForBattle();
            heroesCollection.PointToAutoParty();
            return;
        }
        if (hasCurrencyToPlay != EHasCurrencyResult.HasEnough)
        {
            ShowNotEnoughCurrencyMenu();
            return;
        }

        // Must be set before PlayStage, which passes it on as the place where the costs start.
        // Only one of the two buttons is active, so that one was clicked.
        SourceButton = (largeButtonPlay.Object.ActiveSelf ? largeButtonPlay : normalButtonPlay).Transform;
        menuRoot.PlayStage(EMissionPayment.Energy);
    }

    private void ShowNotEnoughCurrencyMenu()
    {
        // If the energy menu later calls PlayStage, no button here was the source, and a value
        // from an earlier click must not remain.
        SourceButton = null;
        // Only the two energies have a menu that offers more. For another currency the click ends
        // here.
        if (stage!.EntryCosts[0].Id is not (ECurrencyId.Energy or ECurrencyId.ArenaEnergy))
            return;

        if (gameMode == EGameMode.Arena)
            mainMenuManager.OpenNotEnoughEnergyMenu(menuRoot.PlayStage, ECurrencyId.ArenaEnergy, ERewardedVideoPlacement.ArenaVideoEnter, isAdsAvailable: true);
        else
            mainMenuManager.OpenNotEnoughEnergyMenu(menuRoot.PlayStage, ECurrencyId.Energy, ERewardedVideoPlacement.FightVideoEnter, isAdsAvailable: true);
    }

    private void Ctor(CPlayer player, CTooltipManager tooltipManager, CMainMenuManager mainMenuManager, CCurrencyConfigManager currencyConfigManager)
    {
        this.player = player;
        this.tooltipManager = tooltipManager;
        this.mainMenuManager = mainMenuManager;
        this.currencyConfigManager = currencyConfigManager;
        Listen(player.PlayerCurrencies.OnCurrencyChanged, RefreshPrice);
        Listen(largeButtonPlay.Click, TryPlayStage);
        Listen(normalButtonPlay.Click, TryPlayStage);
        Listen(multiBattleButton.Click, menuRoot.OpenMultiBattleMenu);
    }
}
