/*
 * Lets the player choose a scroll and pay for it with currency, a video or a ritual offer, then
 * hands the summoned heroes to the reveal. A chosen card calls back into RefreshDataScroll, which
 * makes it currentScroll; prices, video placement and summons are read from there. The ways to pay
 * share one order: Begin locks the menu, the summoner makes the heroes, and ShowOne or ShowMany
 * shows them. End lifts the lock when the reveal is over. Ctor has to run before Init, and Init
 * before anything that reads currentScroll.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>
/// The player turns scrolls into heroes. Behind the menu hangs the chosen scroll, or the summoned hero stands in the scene of
/// its faction. This part chooses and pays; what the player then sees is in the other one.
/// </summary>
public sealed partial class CSummoningMenu : CMenu
{
    private CPlayer player = null!;
    private CSummoner summoner = null!;
    private CQrTranslation translation = null!;
    private CMainMenuManager mainMenuManager = null!;
    private CTooltipManager tooltipManager = null!;
    private CCurrencyFieldsManager currencyFieldsManager = null!;
    private CAudioController audioController = null!;
    private CAnalytics analytics = null!;
    private CPulseItemsManager pulseItemsManager = null!;

    /// <summary>
    /// Set in Init and then only by RefreshDataScroll, so it is one of scrollCards.
    /// </summary>
    private CSummoningScrollCard currentScroll = null!;

    /// <summary>In the order of their rarities.</summary>
    [Authored] private CSummoningScrollCard[] scrollCards = [];

    [Authored] private CBuyButton button1X = null!;
    [Authored] private CBuyButton multiButton = null!;

    /// <summary>Opens the chosen scroll for a video.</summary>
    [Authored] private CRewardedVideoButton rewardButton = null!;

    [Authored] private Label rewardVideoButtonCountText = null!;
    [Authored] private CGrandRitualButton grandRitualButton = null!;

    /// <summary>The next summon of the ritual, without going back to its offers.</summary>
    [Authored] private CRewardedVideoButton nextGrandRitualButton = null!;

    [Authored] private Label countAvailableRitualScrollsText = null!;
    [Authored] private Button rulesAndProbabilitiesButton = null!;
    [Authored] private CSummoningGuaranteedRarityManager guaranteedRarityManager = null!;

    private CPlayerGrandRitual Ritual => player.GrandRitual;
    private ERewardedVideoPlacement VideoPlacement => currentScroll.ScrollConfig.DailyRewardedVideoPlacement;

    public override CMenuBase Init(CMenuManagerBase manager)
    {
        // The cards come first: each loads its ScrollConfig here, and VideoPlacement below reads
        // that of currentScroll.
        Array.ForEach(scrollCards, card => card.Init(this));
        currentScroll = scrollCards[0];
        heroCards.SetDependencies(this);
        grandRitualButton.Init(this, pulseItemsManager);

        // Conditions are asked anew through the summoner, so heroes gained or lost since Init
        // count.
        button1X.SetBuyCondition(() => summoner.HasRoomFor(1), tooltipManager.GeneralTooltips.MaxHeroesCountReached);
        button1X.SetSuccessfulBuyAction(SummonScroll);
        multiButton.SetBuyCondition(() => summoner.HasRoomFor(CScrollsConfig.MultiSummonCount), tooltipManager.GeneralTooltips.MaxHeroesCountReached);
        multiButton.SetSuccessfulBuyAction(SummonMultiScrolls);
        // The placement passed here is that of the first card; SetStatusVideoRewardButton replaces
        // it when another scroll is chosen. The condition is a lambda and reads currentScroll at
        // the time it is asked.
        rewardButton.Init(VideoPlacement, () => currentScroll.IsEnableVideoReward && player.PlayerCurrencies.CanShowDailyAd(VideoPlacement), SummonHeroByVideoReward, canStart: HasRoomForOne);
        nextGrandRitualButton.Init(ERewardedVideoPlacement.GrandRitual, onSuccess: SummonNextOfRitual, canStart: HasRoomForOne);

        Listen(rulesAndProbabilitiesButton.Click, OpenProbabilitiesAndRulesMenu);
        Listen(continueButton.Click, LeaveCards);
        Listen(stage.OnHeroAppears, OnHeroAppears);
        // A hero shown by ShowSceneAndHero leaves the menu locked until this event, whose handler
        // calls End.
        Listen(stage.OnHeroSettled, OnHeroSettled);
        Listen(mainMenuManager.OnMenuClosedCallback, OnAnyMenuClosed);
        Listen(player.OnMidnightTimeRefresh, OnNewDay);
        return base.Init(manager);
    }

    /// <summary>The most common scroll stands in for those that do not exist.</summary>
    public void ShowScrollTab(EScrollRarity id) => (Array.Find(scrollCards, card => card.Id == id) ?? scrollCards[0]).EnableScroll();

    /// <summary>The player has chosen another scroll.</summary>
    public void RefreshDataScroll(CSummoningScrollCard card)
    {
        // Has to be set before RefreshOffers, which takes prices and the video placement from it.
        currentScroll = card;
        // Without a holder nothing is drawn yet; SetScrollModelHolder shows currentScroll once the
        // chamber is there.
        scrollModelHolder?.ShowScroll(card.Id);
        RefreshOffers();
        guaranteedRarityManager.TryShowProbabilityRarities(card.Id);
    }

    /// <summary>Opens the scroll of an offer of the ritual that has been paid for.</summary>
    public void SummonHeroByGrandRitual(EScrollRarity scrollRarity, int rewardIndex)
    {
        // Checked before Begin, so a wrong index throws while the menu is still unlocked and no
        // offer is used. With CurrentOfferIndex 3, only 3 passes.
        if (rewardIndex != Ritual.CurrentOfferIndex)
            throw new ArgumentOutOfRangeException(nameof(rewardIndex), rewardIndex, $"the next offer of the ritual is {Ritual.CurrentOfferIndex}");

        // The tab is changed first because ShowOne takes the sound and the scroll on display from
        // currentScroll.
        ShowScrollTab(scrollRarity);
        Begin();
        ShowOne(summoner.SummonByRitual()[0], byRitual: true);
    }

    /// <summary>The video has been watched.</summary>
    public void SummonHeroByVideoReward()
    {
        player.PlayerCurrencies.SpendDailyAd(VideoPlacement);
        // Begin precedes the summon because it turns canShowTasks off: tasks that the new hero
        // completes wait until End shows them.
        Begin();
        ShowOne(summoner.Summon(currentScroll.ScrollConfig, byVideo: true)[0]);
    }

    public void OpenGrandRitualMenu()
    {
        // FinishReturn also comes here after a ritual hero. Below the needed level the player is
        // told which one is asked for; once the offers are all bought, or while the menu is not
        // fully open, nothing opens.
        if (!player.LevelProgress.IsGrandRitualUnlocked)
            mainMenuManager.OpenNotEnoughPlayerLevelMenu(CPlayerLevelConfig.GrandRitualUnlockedPlayerLevel).SetSourceMenu(EMenuId.SummoningMenu);
        else if (!Ritual.IsAllOffersBought && MenuState == EMenuState.Opened)
            mainMenuManager.OpenGrandRitualMenu();
    }

    public void OpenProbabilitiesAndRulesMenu() => mainMenuManager.OpenScrollProbabilitiesAndRulesMenu(currentScroll.Id);

    private bool HasRoomForOne()
    {
        // The buy buttons get their tooltip as a separate argument, but a video button takes just
        // this one check, so the check itself tells the player why it refuses.
        var hasRoom = summoner.HasRoomFor(1);
        if (!hasRoom)
            tooltipManager.GeneralTooltips.MaxHeroesCountReached();
        return hasRoom;
    }

    /// <summary>The scroll has been paid.</summary>
    private void SummonScroll()
    {
        Begin();
        ShowOne(summoner.Summon(currentScroll.ScrollConfig)[0]);
    }

    private void SummonMultiScrolls()
    {
        Begin();
        // The heroes come as one list, and the cards call End when they have been shown.
        ShowMany(summoner.Summon(currentScroll.ScrollConfig, CScrollsConfig.MultiSummonCount));
    }

    /// <summary>
    /// Takes rarity and index from the ritual itself, so the index check passes.
    /// </summary>
    private void SummonNextOfRitual() => SummonHeroByGrandRitual(Ritual.GetCurrentScrollRarity(), Ritual.CurrentOfferIndex);

    /// <summary>Another menu may have brought scrolls.</summary>
    private void OnAnyMenuClosed(CMenuBase menu)
    {
        // The event tells of any menu that closes, so it is ignored unless this one is open.
        if (MenuState == EMenuState.Opened)
            RefreshOffers();
    }

    /// <summary>The ritual begins anew, and there are videos again.</summary>
    private void OnNewDay()
    {
        // A closed menu needs no refresh here, since MenuOpenStart chooses the current tab again
        // and that refreshes the offers.
        if (!IsActive)
            return;

        RefreshOffers();
        // Needed besides RefreshOffers: the ritual counter and whether the next ritual button is
        // seen are set in ShowControls.
        ShowControls();
    }

    /// <summary>What the player has, and what the chosen scroll costs.</summary>
    private void RefreshOffers()
    {
        // Counts are renewed on the cards that are not chosen, too, while the buttons below follow
        // currentScroll only.
        Array.ForEach(scrollCards, card => card.RefreshCountScrolls());
        button1X.SetBuyText(translation.GetText("SummoningMenu.Summon", 1));
        button1X.SetPrice(currentScroll.SummonPrice, CAnalytics.ECurrencyChangedSource.HeroSummon);
        multiButton.SetBuyText(translation.GetText("SummoningMenu.Summon", CScrollsConfig.MultiSummonCount));
        multiButton.SetPrice(currentScroll.MultiSummonPrice, CAnalytics.ECurrencyChangedSource.HeroSummon);
        grandRitualButton.Refresh();
        nextGrandRitualButton.Refresh();
        SetStatusVideoRewardButton();
    }

    private void SetStatusVideoRewardButton()
    {
        rewardButton.Object.SetActive(currentScroll.IsEnableVideoReward);
        // A scroll without videos has the placement None, so there is no count to ask for and the
        // button stays hidden.
        if (!currentScroll.IsEnableVideoReward)
            return;

        rewardButton.SetPlacement(VideoPlacement);
        rewardButton.Refresh();
        // Videos left come first, then the daily limit: 2 left of 3 reads "2/3".
        rewardVideoButtonCountText.Text = $"{player.PlayerCurrencies.RemainingAds(VideoPlacement)}/{currentScroll.ScrollConfig.MaxCountDailyAdsPerDay}";
    }

    private void Ctor(
        CPlayer player, CSummoner summoner, CQrTranslation translation, CMainMenuManager mainMenuManager, CTooltipManager tooltipManager,
        CCurrencyFieldsManager currencyFieldsManager, CAudioController audioController, CAnalytics analytics, CPulseItemsManager pulseItemsManager)
    {
        this.player = player;
        this.summoner = summoner;
        this.translation = translation;
        this.mainMenuManager = mainMenuManager;
        this.tooltipManager = tooltipManager;
        this.currencyFieldsManager = currencyFieldsManager;
        this.audioController = audioController;
        this.analytics = analytics;
        this.pulseItemsManager = pulseItemsManager;
    }
}
