/*
 * Offers crystals or a video for new opponents and reports the chosen payment to whoever opened
 * the menu. Init ties both buttons to Succeed, and Setup then stores the callback and fills the
 * cards for one visit. A payment ends in Succeed, which closes the menu and passes the payment on.
 * If the free refresh comes due first, OnUpdate closes the menu and the callback is dropped.
 */
using Engine;
using Quellrun.Server;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The player chooses how to pay for new opponents.</summary>
public sealed class CRefreshArenaEnemiesMenu : CMenu
{
    private const ERewardedVideoPlacement RewardedVideoPlacement = ERewardedVideoPlacement.RefreshArenaEnemies;

    private CPlayer player = null!;
    private CQrTranslation translation = null!;
    private CMainMenuManager menuManager = null!;
    private IPrice.Factory priceFactory = null!;
    private CQrAdsManager adsManager = null!;

    /// <summary>Until others come for nothing.</summary>
    [Authored] private CTimeDisplay remainingTime = null!;

    [Authored] private CPaymentCard currency = null!;
    [Authored] private CPaymentCard video = null!;

    /// <summary>Null once it has been told.</summary>
    private Action<EArenaRefreshPayment>? onSuccessPaymentAction;

    /// <summary>
    /// Created in Init and used again by each Setup, so Init has to come first.
    /// </summary>
    private IPrice currencyRefreshPrice = null!;

    private static CArenaConfig Rules => CGameValuesConfig.ArenaConfig;

    private bool HasEnoughAds => player.PlayerCurrencies.CanShowDailyAd(RewardedVideoPlacement);

    public override CMenuBase Init(CMenuManagerBase manager)
    {
        currencyRefreshPrice = priceFactory.Create(Rules.RefreshCurrencyCost);
        currency.PriceButton.SetBuyCondition(currencyRefreshPrice.CanBeBought, GoToShop);
        currency.PriceButton.SetSuccessfulBuyAction(() => Succeed(EArenaRefreshPayment.Currency));
        // The check is a lambda because the number of videos left falls as they are watched.
        video.VideoButton.Init(RewardedVideoPlacement, () => HasEnoughAds, OnRewardedVideoFinished);
        return base.Init(manager);
    }

    public void Setup(Action<EArenaRefreshPayment> onSuccessPaymentAction)
    {
        this.onSuccessPaymentAction = onSuccessPaymentAction;
        // The moment when the free refresh is due, not a duration: the last refresh plus the
        // waiting time.
        remainingTime.SetTime(player.GameModes.Arena.LastRefreshTime + CArenaConfig.RefreshTimeMinutes);
        currency.SetTexts(translation.GetText("Payment.Crystals"), translation.GetText("Payment.Always"));
        currency.PriceButton.SetPrice(currencyRefreshPrice, CAnalytics.ECurrencyChangedSource.ArenaRefreshEnemies);
        currency.PriceButton.SetGrayscaleButton(currencyRefreshPrice.CanBeBought());
        // Without a video left today the whole card disappears, while the crystals stay on offer.
        video.Object.SetActive(HasEnoughAds);
        video.SetTexts(
            translation.GetText("Payment.Video"),
            translation.GetText("Payment.LeftToday", player.PlayerCurrencies.RemainingAds(RewardedVideoPlacement), Rules.RefreshVideoRewardCost.MaxAdsPerDay));
    }

    public void CloseMenu()
    {
        // Closing without a payment drops the callback, so nothing can be reported afterwards.
        onSuccessPaymentAction = null;
        QueuCloseThisMenu();
    }

    /// <summary>Nobody pays for what comes for nothing by now. A video that still runs brings its opponents first.</summary>
    protected override void OnUpdate()
    {
        // Acts only in the Opened state, so a menu that is still opening or already closing is
        // left alone.
        if (MenuState == EMenuState.Opened && remainingTime.RemainingTime == 0 && !adsManager.IsAdProcessingOverlayActive)
            CloseMenu();
    }

    protected override void MenuOpenEnd()
    {
        base.MenuOpenEnd();
        video.VideoButton.Refresh();
    }

    private void OnRewardedVideoFinished()
    {
        // The video is counted against today's limit before the payment is reported.
        player.PlayerCurrencies.SpendDailyAd(RewardedVideoPlacement);
        // The payment type tells apart players whose NoAdsManager is active.
        Succeed(player.NoAdsManager.IsActive ? EArenaRefreshPayment.NoAdsRewardedVideo : EArenaRefreshPayment.RewardedVideo);
    }

    private void Succeed(EArenaRefreshPayment payment)
    {
        // Copied first, because CloseMenu sets the field to null. The callback runs after the
        // close has been queued.
        var tell = onSuccessPaymentAction;
        CloseMenu();
        tell?.Invoke(payment);
    }

    private void GoToShop()
    {
        // The shop opens only after all menus are closed, this one and the opponents' menu
        // included.
        menuManager.CloseAllMenus();
        menuManager.OpenShopMenu(null, 0, ECurrencyId.None);
    }

    private void Ctor(CPlayer player, CQrTranslation translation, CMainMenuManager menuManager, IPrice.Factory priceFactory, CQrAdsManager adsManager)
    {
        this.player = player;
        this.translation = translation;
        this.menuManager = menuManager;
        this.priceFactory = priceFactory;
        this.adsManager = adsManager;
    }
}
