/*
 * Drives the trader's menu, where offers are bought and can be replaced by time, for gold or after
 * a video. All three ways go through CTraderDeals with ShowNewOffers as the callback, which fills
 * the cards and ends in Refresh. Opening asks for a refresh by time first and shows the present
 * offers only if no request is pending. While isWaitingForServer is set, a refresh for gold is
 * ignored and ShowTime keeps the button for the refresh by time hidden. Ctor has to run before the
 * rest, as it supplies the services and listeners.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The trader's ten offers of the hour. Others come for nothing, for gold or for a video.</summary>
public sealed class CTraderMenu : CMenu
{
    private CPlayer player = null!;
    private CTraderDeals deals = null!;
    private CQrTranslation translation = null!;
    private CTooltipManager tooltipManager = null!;
    private CMainMenuManager mainMenuManager = null!;
    private CPersistentMenuManager persistentMenuManager = null!;
    private CCurrencyFieldsManager currencyFieldsManager = null!;
    private CServerHits serverHits = null!;

    [Authored] private CTradeOfferCard[] cards = [];
    [Authored] private Label refreshTime = null!;
    [Authored] private Button refreshOffersByCurrencyButton = null!;
    [Authored] private Label refreshOffersButtonCostText = null!;
    [Authored] private CRewardedVideoButton rewardedVideoButton = null!;

    /// <summary>Of the video button, while a video brings nothing new.</summary>
    [Authored] private Material grayScaleMaterial = null!;

    /// <summary>The goods of the next hour are there.</summary>
    [Authored] private Button timeRefreshButton = null!;

    /// <summary>Shows when everything is sold.</summary>
    [Authored] private SceneObject refreshHint = null!;

    [Authored] private CPulseItem refreshByCurrencyPulseItem = null!;
    [Authored] private CPulseItem refreshByVideoPulseItem = null!;
    [Authored] private CTraderMenuDailyRewardCard dailyVideoRewardCard = null!;

    private bool isWaitingForServer;
    /// <summary>
    /// The seconds now on the label. ShowTime never works out less than 0, so -1 matches no time
    /// and forces the next call to draw.
    /// </summary>
    private long shownSeconds = -1;

    private static SCurrency RefreshCost => CGameValuesConfig.TraderOffersConfig.CurrencyRefreshCost;
    private CPlayerTraderOffers Trader => player.TraderOffers;

    /// <summary>
    /// The call stands left of the ||, so it is made even while an earlier request is pending, and
    /// a refusal does not clear that request's flag. MenuOpenStart takes true to mean that
    /// ShowNewOffers is still to come and leaves the cards alone.
    /// </summary>
    public bool TryRefreshOffersByTime() => isWaitingForServer = deals.TryRefreshByTime(ShowNewOffers) || isWaitingForServer;

    public void TryToRefreshOffersByCurrency()
    {
        if (isWaitingForServer)
            return;

        // What is owned minus the cost, so it is negative when the currency is short: 70 owned at
        // a cost of 100 gives -30, and that is the amount handed to the other menu. Exactly 100
        // gives 0 and passes.
        var lacking = player.PlayerCurrencies.GetValueCurrencyById(RefreshCost.Id) - RefreshCost.Value;
        if (lacking < 0)
        {
            mainMenuManager.OpenNotEnoughCurrencyMenu(new SCurrency(RefreshCost.Id, lacking), EMenuId.TraderMenu, isAddAction: false);
            return;
        }

        // Set before the request, so that an answer arriving within the call can clear it and a
        // second click is stopped above.
        isWaitingForServer = true;
        deals.TryRefreshForGold(refreshOffersByCurrencyButton.Transform, ShowNewOffers);
        RefreshPrices();
    }

    /// <summary>Something was bought or earned here.</summary>
    public void Refresh()
    {
        RefreshPrices();
        foreach (var card in cards)
            card.TryBuyButtonPulse();
        refreshHint.SetActive(Trader.IsAllOffersBought);
        rewardedVideoButton.Refresh();
        RefreshVideoButtonStatus();
        refreshByCurrencyPulseItem.Refresh();
        refreshByVideoPulseItem.Refresh();
    }

    public override CMenuBase Init(CMenuManagerBase manager)
    {
        rewardedVideoButton.Init(
            ERewardedVideoPlacement.TraderRefreshOffers, onSuccess: RefreshByVideo, onFailStart: RefuseVideo, canStart: () => Trader.CanGenerateOffersByVideoReward);
        return base.Init(manager);
    }

    protected override void MenuOpenStart()
    {
        ECurrencyId[] currencies = player.LevelProgress.IsArenaUnlocked
            ? [ECurrencyId.Hc, ECurrencyId.Energy, ECurrencyId.ArenaEnergy, ECurrencyId.Gold]
            : [ECurrencyId.Hc, ECurrencyId.Energy, ECurrencyId.Gold];
        currencyFieldsManager.OverrideCurrencyFields(currencies);
        player.NoticeMarkerController.HideMarker(EMenuMarkerId.FreeTraderOffersRefresh);
        shownSeconds = -1;
        ShowTime();
        if (!TryRefreshOffersByTime())
            ShowOffers();
        base.MenuOpenStart();
    }

    protected override void MenuOpenEnd()
    {
        base.MenuOpenEnd();
        dailyVideoRewardCard.RefreshStatus();
        // The pulse conditions from Ctor demand the state Opened, so what ShowOffers decided
        // through Refresh during the opening is decided again here, after the base call.
        Refresh();
    }

    /// <summary>Purchases that wait for more of their kind go out now.</summary>
    protected override void MenuCloseStart()
    {
        persistentMenuManager.SetIsProcessingGoto(false);
        // Gives back the currency fields that MenuOpenStart took over; the two calls belong
        // together.
        currencyFieldsManager.CancelCurrencyFieldsOverride();
        serverHits.TryExecuteMultiHit();
        foreach (var card in cards)
            card.StopPulse();
        base.MenuCloseStart();
    }

    protected override void OnUpdate()
    {
        if (IsActive)
            ShowTime();
    }

    private void ShowOffers()
    {
        var offers = deals.GetOffers();
        for (var i = 0; i < cards.Length; i++)
        {
            // Cards beyond the offers are hidden: with 10 cards and 7 offers, indexes 7 to 9 are
            // switched off. Offers beyond the cards are not shown.
            cards[i].Object.SetActive(i < offers.Length);
            if (i < offers.Length)
                cards[i].Init(offers[i], i, this);
        }
        Refresh();
    }

    private void ShowNewOffers()
    {
        isWaitingForServer = false;
        // Makes the next update draw the time and judge the refresh button again, even if the
        // seconds are the same.
        shownSeconds = -1;
        ShowOffers();
    }

    private void RefreshPrices()
    {
        refreshOffersButtonCostText.Text = $"{CTextIcons.Tag("GoldIcon")} {CFormatter.GetNumberShort(RefreshCost.Value)}";
        // The same limit as in TryToRefreshOffersByCurrency: a balance equal to the cost is
        // enough.
        refreshOffersButtonCostText.Color = player.PlayerCurrencies.GetValueCurrencyById(RefreshCost.Id) >= RefreshCost.Value ? Color.White : CCurrencyConfig.InsufficientAmountTextColor;
        foreach (var card in cards)
            card.RefreshPrice();
    }

    private void ShowTime()
    {
        // For example, offers made at 1000 with a period of 3600 have 600 seconds left at 4000; at
        // 5000 the -400 becomes 0.
        var seconds = Math.Max(0, Trader.GenerationTimestampSeconds + CTraderOffersConfig.OffersRegenerationTimePeriodSeconds - CTime.UnixTimestamp());
        if (seconds == shownSeconds)
            return;

        shownSeconds = seconds;
        refreshTime.Text = CFormatter.FormatTime(seconds);
        // Reached only when the seconds change or shownSeconds was reset, so a change of
        // isWaitingForServer alone does not move the button.
        timeRefreshButton.Object.SetActive(seconds == 0 && !isWaitingForServer);
    }

    private void RefreshByTime() => TryRefreshOffersByTime();

    private void RefreshByVideo() => deals.RefreshForVideo(ShowNewOffers);

    /// <summary>Gold is the only way left.</summary>
    private void RefuseVideo()
    {
        tooltipManager.GeneralTooltips.NotAvailableRefreshRewardButton();
        refreshOffersByCurrencyButton.Transform.DoHugePunchScaleXY();
    }

    private void RefreshVideoButtonStatus()
    {
        // The grey is only the look. Whether a video may start is judged by the canStart given in
        // Init, which reads the same property.
        foreach (var image in rewardedVideoButton.Object.GetAllInChildren<Image>())
            image.Material = Trader.CanGenerateOffersByVideoReward ? null : grayScaleMaterial;
    }

    private void OnOtherMenuHasClosed(CMenuBase menu)
    {
        if (IsActive)
            RefreshPrices();
    }

    /// <summary>There are videos for gold again.</summary>
    private void OnNewDay()
    {
        if (IsActive)
            dailyVideoRewardCard.RefreshStatus();
    }

    private void Ctor(
        CPlayer player, CTraderDeals deals, CQrTranslation translation, CTooltipManager tooltipManager, CMainMenuManager mainMenuManager,
        CPersistentMenuManager persistentMenuManager, CCurrencyFieldsManager currencyFieldsManager, CServerHits serverHits, CPulseItemsManager pulseItemsManager)
    {
        this.player = player;
        this.deals = deals;
        this.translation = translation;
        this.tooltipManager = tooltipManager;
        this.mainMenuManager = mainMenuManager;
        this.persistentMenuManager = persistentMenuManager;
        this.currencyFieldsManager = currencyFieldsManager;
        this.serverHits = serverHits;
        Listen(refreshOffersByCurrencyButton.Click, TryToRefreshOffersByCurrency);
        Listen(timeRefreshButton.Click, RefreshByTime);
        Listen(mainMenuManager.OnMenuClosedCallback, OnOtherMenuHasClosed);
        Listen(player.OnMidnightTimeRefresh, OnNewDay);
        // Once everything is sold, at most one of the two pulses: the one for gold if no video can
        // bring offers, otherwise the one for the video. The conditions are functions, so they
        // follow the state of the menu and the trader later on.
        refreshByCurrencyPulseItem.Init(() => MenuState == EMenuState.Opened && Trader.IsAllOffersBought && !Trader.CanGenerateOffersByVideoReward, pulseItemsManager);
        refreshByVideoPulseItem.Init(() => MenuState == EMenuState.Opened && Trader.IsAllOffersBought && Trader.CanGenerateOffersByVideoReward, pulseItemsManager);
    }
}
