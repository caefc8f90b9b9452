/*
 * Runs the upgrade tab for one chosen hero, from empty cells to the finished upgrade. Init has to
 * come first; HeroWasChanged then stores the hero, and Begin picks the mode, lays out the cells
 * and starts the preview, at once or when the tab next opens. Changes of food pass through
 * OnFoodChanged, which renews preview, price and hint. The buy button leads to UpgradeHero, which
 * hands the food to the upgrader and then either explains a refusal or refreshes the row of
 * heroes. HeroUpgradeMode, isOutdated and waitingCell carry the state between these steps.
 */
using Engine;
using ServerData;
using static Client.CAnalytics;

namespace Client;

/// <summary>
/// Feeds the chosen hero. What lies in the cells decides everything: the experience, the preview and what the upgrade takes. At
/// the highest level of a rank the hero is promoted instead.
/// </summary>
public sealed partial class CUpgradeHeroTable : Component
{
    /// <summary>No hero has it, so the grid shows nobody.</summary>
    private const int NoRank = 120;

    private CPlayer player = null!;
    private CQrTranslation translation = null!;
    private CMainMenuManager menuManager = null!;
    private CDialogController dialogController = null!;
    private CTooltipManager tooltipManager = null!;
    private CHeroUpgrader upgrader = null!;
    private IPrice.Factory priceFactory = null!;

    private CHeroesMenu heroesMenu = null!;
    private CHeroListUi heroList = null!;
    private CHero? currentHero;

    /// <summary>The chosen hero has changed while nobody looked here.</summary>
    private bool isOutdated;

    [Authored] private CHeroPowerIncrementTooltip heroPowerTooltip = null!;
    [Authored] private CTabContent tabContent = null!;
    [Authored] private CHeroesCollection heroesCollection = null!;
    [Authored] private CUpgradeCellsHeroesContainer heroesContainer = null!;
    [Authored] private CHeroUpgradePreview preview = null!;
    [Authored] private CBuyButton upgradeButton = null!;

    /// <summary>Asks for food while there is none.</summary>
    [Authored] private Label upgradeHint = null!;

    /// <summary>Everything that a fully grown hero has no use for.</summary>
    [Authored] private SceneObject growth = null!;

    [Authored] private Label maxRankText = null!;
    [Authored] private Image lockIcon = null!;

    public EHeroUpgradeMode HeroUpgradeMode { get; private set; }

    /// <summary>
    /// Zero while no hero is chosen. The ambrosia cards pick their currency by it.
    /// </summary>
    public int CurrentHeroRank => currentHero?.Rank ?? 0;

    private bool IsRankUp => HeroUpgradeMode == EHeroUpgradeMode.RankUp;

    public void Init(CHeroesMenu heroesMenu, CHeroListUi heroList)
    {
        (this.heroesMenu, this.heroList) = (heroesMenu, heroList);
        preview.Init(heroesMenu);
        heroesContainer.Init(CHeroesConfig.MaxFoodHeroes);
        heroesCollection.Init(heroesContainer.ActiveHeroCells, showUpgradeCurrencies: true);
        // Init is meant to run once: a second call would add this handler again, while OnDestroy
        // removes it one time.
        heroesCollection.OnHeroesChanged += AddFoodToHero;
        upgradeButton.SetSuccessfulBuyAction(UpgradeHero);
        Listen(tabContent.OnOpen, OnTabOpened);
        Listen(tabContent.OnClose, StopTabAnimations);
        Listen(tabContent.OnClose, ResetTutorialArrow);
    }

    public void HeroWasChanged(CHero hero)
    {
        currentHero = hero;
        // Begin clears this at once if the tab is open. Otherwise it stays set, which keeps
        // OnFoodChanged idle and makes OnTabOpened start afresh.
        isOutdated = true;
        if (tabContent.IsOpen)
            Begin();
    }

    /// <summary>The player has got or lost something that heroes are fed with.</summary>
    public void RefreshHeroesList()
    {
        // Choosing the same hero again empties the cells, now or when the tab next opens.
        if (currentHero != null)
            HeroWasChanged(currentHero);
    }

    /// <summary>Shows potions and the like that have just been bought. What lies in the cells stays there.</summary>
    public void RefreshBag()
    {
        // An outdated table can wait, because Begin renews the grid when the tab opens.
        if (tabContent.IsOpen && !isOutdated)
            heroesCollection.ShowHeroes(EHeroSortMode.LowerToUpper, scrollToBegin: false);
    }

    public void UpgradeHero()
    {
        if (currentHero is not { } hero)
            return;

        // Taken before the upgrade, which changes this same hero. The differences later choose the
        // animation and fill the tooltip.
        var (power, level, food) = (hero.Power, hero.Level, GetFood());
        var result = IsRankUp ? upgrader.TryRankUp(hero, food) : upgrader.TryLevelUp(hero, food);
        if (result != EHeroUpgradeResult.Done)
        {
            // With four needed and one hero and one ambrosia given, two are missing. Only
            // NotEnoughGiven uses the number.
            Explain(result, hero.CountFoodToRankUp - food.Heroes.Count - food.Ambrosia);
            return;
        }

        if (IsRankUp)
            heroesMenu.PlaySpecialHeroAnimation();
        else if (hero.Level > level)
            heroesMenu.PlayLevelUpAnimation();

        // The strongest heroes come first, so the row may have another order now. It chooses the hero again, and that begins anew here.
        var wasRankUp = IsRankUp;
        // Begin may pick another mode during this call, so IsRankUp no longer tells afterwards
        // what was done.
        heroList.Refresh();
        heroList.ScrollToHero(hero.Uid);
        // The hero already has its new rank here: promoted from 3 to 4, it passes 3.
        if (wasRankUp)
            heroesMenu.SelectedHeroCard?.PulseRank(hero.Rank - 1);
        heroPowerTooltip.Show(hero.Power - power);
    }

    protected override void OnDestroy() => heroesCollection.OnHeroesChanged -= AddFoodToHero;

    private void Ctor(
        CPlayer player, CQrTranslation translation, CMainMenuManager menuManager, CDialogController dialogController, CTooltipManager tooltipManager,
        CHeroUpgrader upgrader, IPrice.Factory priceFactory)
    {
        (this.player, this.translation, this.menuManager) = (player, translation, menuManager);
        (this.dialogController, this.tooltipManager, this.upgrader, this.priceFactory) = (dialogController, tooltipManager, upgrader, priceFactory);
    }

    private void OnTabOpened()
    {
        if (isOutdated)
        {
            Begin();
            return;
        }

        // Closing the tab has stopped the animations and hidden the hint, so they are brought back
        // although the food is the same.
        preview.BlinkNextStar();
        OnFoodChanged();
    }

    /// <summary>Empty cells for the chosen hero.</summary>
    private void Begin()
    {
        // Has to be false before OnFoodChanged below, which does nothing for an outdated table.
        isOutdated = false;
        waitingCell = null;
        StopTabAnimations();
        var hero = currentHero!;
        var isFullyGrown = hero.Rank >= CHeroesConfig.MaxRank && hero.IsMaxLevel;
        // Set before the cells, because IsRankUp reads it. Highest rank and highest level together
        // give None, the highest level alone gives RankUp, and the rest LevelUp, so a hero of the
        // highest rank can still gain levels.
        HeroUpgradeMode = isFullyGrown ? EHeroUpgradeMode.None : hero.IsMaxLevel ? EHeroUpgradeMode.RankUp : EHeroUpgradeMode.LevelUp;
        heroesContainer.Init(isFullyGrown ? 0 : IsRankUp ? hero.CountFoodToRankUp : CHeroesConfig.MaxFoodHeroes);
        // Handed over after the container's Init, which sets up the cells for the new mode.
        heroesCollection.SetHeroCells(heroesContainer.ActiveHeroCells);
        heroesCollection.SetRankToSort(isFullyGrown ? NoRank : IsRankUp ? hero.Rank : -1);
        heroesCollection.RefreshHeroesData();
        heroesCollection.HideSelectedHero(hero);
        heroesCollection.RefreshGlowIndexCard();

        growth.SetActive(!isFullyGrown);
        maxRankText.Enabled = isFullyGrown;
        lockIcon.Enabled = !hero.CanBeUsed || (IsRankUp && !player.LevelProgress.CanHeroRankUp);
        // There is nothing to preview or to pay for, and the hint stays hidden since
        // StopTabAnimations.
        if (isFullyGrown)
            return;

        preview.Begin(hero, IsRankUp);
        OnFoodChanged();
    }

    /// <summary>
    /// Needs a preview that matches the cells: a level-up is priced from the hero's level to the
    /// preview's, a promotion by the next rank.
    /// </summary>
    private void RefreshPrice()
    {
        var (hero, food, rules) = (currentHero!, GetFood(), CGameValuesConfig.Heroes);
        var price = IsRankUp
            ? rules.GetRankUpPrice(hero.Rank + 1, food.Heroes.Select(eaten => eaten.Uid), food.Ambrosia)
            : rules.GetLevelUpPrice(hero.Level, preview.Level, food.Heroes.Select(eaten => (eaten.Id, eaten.Level)), food.XpPotions, food.XpNectar ? 1 : 0);
        upgradeButton.SetBuyText(preview.Title);
        upgradeButton.SetPrice(priceFactory.Create(price), IsRankUp ? ECurrencyChangedSource.HeroRankUp : ECurrencyChangedSource.HeroLevelUp);
    }

    private void ShowHint()
    {
        upgradeHint.Object.SetActive(tabContent.IsOpen && heroesContainer.IsEmpty && (!IsRankUp || player.LevelProgress.CanHeroRankUp));
        upgradeHint.Text = translation.GetText($"HeroUpgrade.SacrificeInfo.{HeroUpgradeMode}");
    }

    private void StopTabAnimations()
    {
        // ShowHint brings it back if the tab is open and the cells are empty.
        upgradeHint.Object.SetActive(false);
        Stop(delayedTutorialArrow);
        preview.StopAnimations();
    }

    private void Explain(EHeroUpgradeResult result, int missing)
    {
        switch (result)
        {
            case EHeroUpgradeResult.HeroCannotBeUsed: tooltipManager.GameModesTooltips.HeroWillJoinLater(); break;
            case EHeroUpgradeResult.NothingGiven: tooltipManager.UpgradeTooltips.DidNotUseAnyItems(); break;
            case EHeroUpgradeResult.NotEnoughGiven: tooltipManager.UpgradeTooltips.DidNotSacrificeEnough(missing); break;
            case EHeroUpgradeResult.PlayerLevelTooLow:
                menuManager.OpenNotEnoughPlayerLevelMenu(CPlayerLevelConfig.HeroRankUpUnlockedPlayerLevel).SetSourceMenu(EMenuId.HeroesMenu);
                break;
            // Any other refusal starts the same hero over with empty cells.
            default: RefreshHeroesList(); break;
        }
    }
}
