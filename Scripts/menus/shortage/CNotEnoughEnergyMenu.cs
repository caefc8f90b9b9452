/*
 * Shows a menu when the player lacks energy or arena energy for a fight, with one card that sells
 * a refill and one that plays a rewarded video. Init wires the buttons to callbacks, and Setup
 * then supplies the action, currency and video placement that those callbacks read from fields.
 * Either way of paying ends in Enter, which closes the menu and hands the kind of payment to the
 * stored action. A player who cannot afford the refill is led to the shop instead.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Offers energy for crystals, or a fight for a video.</summary>
public sealed class CNotEnoughEnergyMenu : CMenu
{
    private CPlayer player = null!;
    private CQrTranslation translation = null!;
    private CQrMenuManager menuManager = null!;
    private CSceneManager sceneManager = null!;
    private IPrice.Factory priceFactory = null!;
    private CCurrencyConfigManager currencyConfigManager = null!;
    private CPersistentMenuManager persistentMenuManager = null!;
    private CTooltipManager tooltipManager = null!;

    [Authored] private Label titleText = null!;
    [Authored] private Image currencyImage = null!;
    [Authored] private Label amountText = null!;
    [Authored] private Label descriptionText = null!;

    /// <summary>When the arena's energy comes back by itself.</summary>
    [Authored] private Label restoreEnergyText = null!;

    [Authored] private CPaymentCard refill = null!;
    [Authored] private Image refillImage = null!;
    [Authored] private Sprite energySprite = null!;
    [Authored] private Sprite arenaEnergySprite = null!;
    [Authored] private CPaymentCard video = null!;

    /// <summary>What the player wanted to do, until it is done or given up.</summary>
    private Action<EMissionPayment>? enterAction;

    /// <summary>
    /// Init already hands this to the video button, so it needs a value before Setup chooses the
    /// real one.
    /// </summary>
    private ERewardedVideoPlacement videoPlacement = ERewardedVideoPlacement.FightVideoEnter;
    /// <summary>
    /// Set by ShowRefill and credited by Refill, so the player gets the same amount that the card
    /// displayed.
    /// </summary>
    private SCurrency refilledEnergy;
    private IPrice refillPrice = null!;

    private CRewardedVideoButton VideoButton => video.VideoButton;

    public override CMenuBase Init(CMenuManagerBase manager)
    {
        // The condition reads refillPrice when it is evaluated, not here, so each Setup can
        // replace the price without wiring the button again. Setup has to run before the condition
        // is first evaluated, because the field is null until then.
        refill.PriceButton.SetBuyCondition(() => refillPrice.CanBeBought(), GoToShop);
        refill.PriceButton.SetSuccessfulBuyAction(Refill);
        VideoButton.Init(videoPlacement, IsVideoAvailable, OnVideoFinished);
        return base.Init(manager);
    }

    /// <param name="enterAction">Begins the fight once it has been paid for in this way.</param>
    /// <param name="currency">Energy or that of the arena.</param>
    public void Setup(Action<EMissionPayment> enterAction, ECurrencyId currency, ERewardedVideoPlacement videoPlacement, bool isAdsAvailable)
    {
        this.enterAction = enterAction;
        // Stored before the button is refreshed, since IsVideoAvailable and OnVideoFinished both
        // work from this field.
        this.videoPlacement = videoPlacement;
        VideoButton.SetPlacement(videoPlacement);
        VideoButton.Refresh();
        ShowCurrency(currency);
        ShowRefill(currency);

        video.Object.SetActive(isAdsAvailable);
        video.SetTexts(
            translation.GetText("Menu.NotEnoughEnergy.Video"), translation.GetText("General.LeftToday", player.PlayerCurrencies.RemainingAds(videoPlacement)));
    }

    public void CloseMenu()
    {
        enterAction = null;
        menuManager.CloseMenu(EMenuId.NotEnoughEnergy);
    }

    /// <summary>Nobody pays for a fight in a league that has been locked meanwhile.</summary>
    protected override void OnUpdate()
    {
        // Only a menu opened for the arena video depends on the league; for other placements an
        // invalid league changes nothing. The state check keeps the menu from being closed unless
        // it is fully open.
        if (MenuState != EMenuState.Opened || videoPlacement != ERewardedVideoPlacement.ArenaVideoEnter || player.League.IsValid)
            return;

        tooltipManager.LeagueTooltips.CheckLeague();
        CloseMenu();
    }

    private void ShowCurrency(ECurrencyId currency)
    {
        var isArena = currency == ECurrencyId.ArenaEnergy;
        var config = currencyConfigManager.GetConfig(currency)!;
        // Builds a rich text tag that draws the small icon within the title. Without an inline
        // icon the sprite name in the tag is left empty.
        var icon = $"<sprite=\"{config.GetInlineIcon(CCurrencyConfig.ESize.S)?.Name}\" index=0>";
        titleText.Text = isArena ? translation.GetText("Menu.NotEnoughArenaEnergy.Title", icon) : translation.GetText("Menu.NotEnoughEnergy.Title", config.GetTextAndIcon());
        descriptionText.Text = translation.GetText("Menu.NotEnoughEnergy.Text", config.GetTextAndIcon());
        restoreEnergyText.Text = translation.GetText("Menu.NotEnoughEnergy.RestoreEnergy", config.GetTextAndIcon());
        restoreEnergyText.Object.SetActive(isArena);

        currencyImage.Sprite = config.Icon;
        var most = isArena ? player.PlayerCurrencies.GetMaxArenaEnergy() : player.PlayerCurrencies.GetMaxEnergy();
        amountText.Text = $"{CNumbers.Get(player.PlayerCurrencies.GetValueCurrencyById(currency))} <color=dust>/ {CNumbers.Get(most)}</color>";
    }

    private void ShowRefill(ECurrencyId currency)
    {
        var isArena = currency == ECurrencyId.ArenaEnergy;
        var offer = CGameValuesConfig.ShopOffers.GetShopOfferConfig(isArena ? EShopOfferId.CrystalShop_ArenaEnergy : EShopOfferId.CrystalShop_EnergyRefill)!;
        // The cast demands that both offers reward a plain currency; an offer configured with
        // another kind of reward throws here, while the menu is being set up.
        refilledEnergy = ((ServerData.CCurrencyReward)offer.Reward).Currency;
        refillImage.Sprite = isArena ? arenaEnergySprite : energySprite;
        refill.SetTexts($"{CNumbers.Get(refilledEnergy.Value)} {translation.GetCurrencyName(currency)}", translation.GetText("Menu.NotEnoughEnergy.Refill"));
        refillPrice = priceFactory.Create(offer.Price);
        refill.PriceButton.SetPrice(refillPrice, CAnalytics.ECurrencyChangedSource.NotEnoughEnergy);
        refill.PriceButton.SetGrayscaleButton(refillPrice.CanBeBought());
    }

    /// <summary>
    /// Runs once the price button reports a successful purchase, so no crystals are deducted here.
    /// The energy is added before Enter, so the balance already holds it when the fight's action
    /// runs.
    /// </summary>
    private void Refill()
    {
        player.PlayerCurrencies.AddCurrency(refilledEnergy, refill.PriceButton.Transform, null, CAnalytics.ECurrencyChangedSource.NotEnoughEnergy);
        Enter(EMissionPayment.Hc);
    }

    /// <summary>
    /// Counts the video against the daily allowance of its placement, then enters. With NoAds
    /// active the payment is reported as its own kind, but the allowance is spent just the same.
    /// </summary>
    private void OnVideoFinished()
    {
        player.PlayerCurrencies.SpendDailyAd(videoPlacement);
        Enter(player.NoAdsManager.IsActive ? EMissionPayment.NoAdsRewardedVideo : EMissionPayment.RewardedVideo);
    }

    /// <summary>The action is given up first, so that a second click cannot begin the fight once more.</summary>
    private void Enter(EMissionPayment payment)
    {
        // Kept in a local because CloseMenu clears the field. A second call finds null there,
        // closes the menu again and invokes nothing.
        var enter = enterAction;
        CloseMenu();
        enter?.Invoke(payment);
    }

    private bool IsVideoAvailable() => player.PlayerCurrencies.CanShowDailyAd(videoPlacement);

    /// <summary>Crystals are only sold in the main menu.</summary>
    private void GoToShop()
    {
        if (menuManager is CMainMenuManager mainMenuManager)
        {
            mainMenuManager.CloseAllMenus();
            mainMenuManager.OpenShopMenu(null, 0, ECurrencyId.None);
            return;
        }
        // Outside the main menu the shop cannot be opened directly, so it is noted for display
        // before the main menu scene is loaded.
        persistentMenuManager.SetMenusToShow(0, EMenuId.ShopMenu);
        sceneManager.LoadMainMenu();
    }

    /// <summary>
    /// Supplies the dependencies, which are null until then; it has to run before Setup or any of
    /// the callbacks uses them.
    /// </summary>
    private void Ctor(
        CPlayer player, CQrTranslation translation, CQrMenuManager menuManager, CSceneManager sceneManager, IPrice.Factory priceFactory,
        CCurrencyConfigManager currencyConfigManager, CPersistentMenuManager persistentMenuManager, CTooltipManager tooltipManager)
    {
        this.player = player;
        this.translation = translation;
        this.menuManager = menuManager;
        this.sceneManager = sceneManager;
        this.priceFactory = priceFactory;
        this.currencyConfigManager = currencyConfigManager;
        this.persistentMenuManager = persistentMenuManager;
        this.tooltipManager = tooltipManager;
    }
}
