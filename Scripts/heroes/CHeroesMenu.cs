using System.Collections;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>
/// The player looks at heroes, feeds them and improves their equipment. Whatever chooses a hero ends in
/// <see cref="SetSelectedHero"/>, which tells all parts of the screen.
/// </summary>
public sealed partial class CHeroesMenu : CMenu
{
    private static readonly ECurrencyId[] shownCurrencies = [ECurrencyId.Hc, ECurrencyId.Gold];

    /// <summary>The menu begins to close.</summary>
    public readonly CEvent OnMenuClose = new();

    /// <summary>The tab that the next opening begins with; none for the usual one.</summary>
    public int? forceDefaultTabIndex;

    private CPlayer player = null!;
    private CQrTranslation translation = null!;
    private CMainMenuManager mainMenuManager = null!;
    private CPersistentMenuManager persistentMenuManager = null!;
    private CCurrencyFieldsManager currencyFieldsManager = null!;
    private EItemType currItemType = EItemType.Weapon;

    /// <summary>The hero whom the next opening begins with.</summary>
    private CHero? defaultHero;

    private bool isInitHeroesList;

    [Authored] private CHeroStage stage = null!;
    [Authored] private CHeroListUi heroList = null!;
    [Authored] private CTabsManager tabsManager = null!;
    [Authored] private CSideMenuTabButton upgradeButton = null!;
    [Authored] private CSideMenuTabButton itemsButton = null!;

    [Authored] private Label heroNameTxt = null!;
    [Authored] private Image heroNameAffinityIcon = null!;
    [Authored] private CRankControllerUi heroRank = null!;
    [Authored] private CHeroCoreInfo heroCoreInfo = null!;
    [Authored] private Label heroPowerValueTxt = null!;
    [Authored] private Button heroPowerButton = null!;
    [Authored] private Label heroLevelText = null!;
    [Authored] private Slider heroXpBar = null!;
    [Authored] private Label heroXpText = null!;

    /// <summary>What the hero can do next, on the button that leads there.</summary>
    [Authored] private Label heroGrowthText = null!;
    [Authored] private Button heroGrowthButton = null!;

    [Authored] private CHeroStatsUi heroStats = null!;
    [Authored] private Button heroStatsButton = null!;
    [Authored] private CHeroSkillsUi heroSkillsUi = null!;
    [Authored] private CHeroItemsManagerUi heroItems = null!;
    [Authored] private CUpgradeHeroTable upgradeHeroTable = null!;

    public CHero? CurrSelectedHero { get; private set; }
    public CUpgradeHeroTable UpgradeHeroTable => upgradeHeroTable;
    public CHeroCard? SelectedHeroCard => heroList.SelectedHeroCard;

    /// <summary>Not while another hero is on the way, nor while the player pulls the row of heroes.</summary>
    public bool CanRotate => !stage.IsBusy && !heroList.IsDragging;

    protected override bool IsReadyToClose => stage.IsEmpty;

    private CPlayerLevelProgress Progress => player.LevelProgress;

    public override CMenuBase Init(CMenuManagerBase manager)
    {
        tabsManager.Init();
        Listen(tabsManager.Tabs[(int)ETab.Upgrade].OnOpened, () => stage.MakeRoom(isWide: true));
        Listen(tabsManager.Tabs[(int)ETab.Upgrade].OnOpened, TryTeachRankUp);
        Listen(tabsManager.Tabs[(int)ETab.Upgrade].OnClosed, () => stage.MakeRoom(isWide: false));
        foreach (var tab in tabsManager.Tabs)
            Listen(tab.Button.Click, persistentMenuManager.ResetAllMenus);
        heroStatsButton.Click.Add(ShowHeroStatsMenu);
        heroPowerButton.Click.Add(ShowHeroStatsMenu);

        // A press is also felt by a button that is locked.
        upgradeButton.OnPointerDownAction += TryToShowHeroesUpgradeLockTooltip;
        itemsButton.OnPointerDownAction += TryToShowItemsUpgradeLockTooltip;
        return base.Init(manager);
    }

    /// <summary>Says what the next opening begins with.</summary>
    public void Initialize(ETab tab, CHero? hero, EItemType itemType)
    {
        forceDefaultTabIndex = (int)tab;
        TrySetDefaultHero(hero);
        OpenMenuWithForcedLevelUpItem(itemType);
    }

    /// <summary>Chooses a hero now, or at the next opening.</summary>
    public void TrySetDefaultHero(CHero? hero)
    {
        if (hero == null)
            return;

        defaultHero = hero;
        if (MenuState == EMenuState.Opened)
            Run(SelectDefaultHero());
    }

    /// <param name="itemType">None stands for the weapon.</param>
    public void OpenMenuWithForcedLevelUpItem(EItemType itemType) => currItemType = itemType == EItemType.None ? EItemType.Weapon : itemType;

    /// <summary>The scene that shows heroes has been loaded.</summary>
    public void SetHeroModelHolder(CHeroModelHolder holder) => stage.ModelHolder = holder;

    /// <param name="controller">None once its scene is gone.</param>
    public void SetHeroSceneCameraController(CHeroSceneCameraController? controller)
    {
        heroList.DisableScrolling(false);
        stage.CameraController?.OnRotationChange.RemoveListener(heroList.DisableScrolling);
        stage.CameraController = controller;
        controller?.OnRotationChange.AddListener(heroList.DisableScrolling);
    }

    public void PlaySpecialHeroAnimation() => stage.PlaySpecialAnimation();

    public void PlayLevelUpAnimation() => stage.PlayLevelUpAnimation();

    public void ShowHeroStatsMenu()
    {
        if (CurrSelectedHero != null)
            mainMenuManager.OpenHeroStatsDetailsMenu(CurrSelectedHero);
    }

    public void OpenUpgradeTab()
    {
        if (Progress.IsUpgradeHeroesUnlocked)
            tabsManager.OpenTab((int)ETab.Upgrade);
        else
            TryToShowHeroesUpgradeLockTooltip();
    }

    public void RemoveCurrentHeroRefreshStatsListeners() => CurrSelectedHero?.OnStatsRefresh.RemoveListener(OnStatsRefresh);

    public void SetSelectedHero(CHero? hero)
    {
        RemoveCurrentHeroRefreshStatsListeners();
        CurrSelectedHero = hero;
        if (hero == null)
            return;

        hero.OnStatsRefresh.AddListener(OnStatsRefresh);
        upgradeHeroTable.HeroWasChanged(hero);
        heroList.SetSelectedHero(hero);
        UpdateUi();
        stage.Show(hero);
    }

    public void UpdateUi()
    {
        if (CurrSelectedHero is { } hero)
            Describe(hero);
    }

    public void TryToShowHeroesUpgradeLockTooltip() => ExplainLock(Progress.IsUpgradeHeroesUnlocked, CPlayerLevelConfig.UpgradeHeroesUnlockedPlayerLevel);

    public void TryToShowItemsUpgradeLockTooltip() => ExplainLock(Progress.IsItemsUnlocked, CPlayerLevelConfig.ItemsUnlockedPlayerLevel);

    /// <summary>Another menu may have brought the player what an upgrade costs.</summary>
    public void RefreshItems(CMenuBase closedMenu)
    {
        if (MenuState != EMenuState.Opened)
            return;

        heroItems.UpdateItemUpgradeButton();
        upgradeHeroTable.RefreshBag();
        if (closedMenu is not CMenu { IsOpaque: true } || !mainMenuManager.IsCurrentMenu(Id))
            return;

        currencyFieldsManager.OverrideCurrencyFields(shownCurrencies);
        heroItems.ShowCurrencies(true);
        if (CurrSelectedHero is not { } hero || heroList.ContentHeroes.Count == player.Heroes.HeroesList.Count)
            return;

        // The trader sells heroes, too.
        heroList.Refresh();
        heroList.ScrollToHero(hero.Uid);
    }

    /// <summary>Leaves the choice of upgrades first, if it is open.</summary>
    public override void Escape(Action<CMenuBase>? onComplete = null)
    {
        if (!heroItems.TryCloseUpgradeSettings())
            base.Escape(onComplete);
    }

    protected override void MenuOpenStart()
    {
        if (!isInitHeroesList)
        {
            isInitHeroesList = true;
            heroItems.Init();
            upgradeHeroTable.Init(this, heroList);
            heroList.Init();
            heroList.OnHeroSelected.AddListener(SetSelectedHero);
        }
        stage.Prepare();
        currencyFieldsManager.OverrideCurrencyFields(shownCurrencies);
        upgradeButton.SetUnlockStatus(Progress.IsUpgradeHeroesUnlocked);
        itemsButton.SetUnlockStatus(Progress.IsItemsUnlocked);

        // Nobody is chosen before the row has its place, but the player sees the menu already.
        if ((defaultHero ?? heroList.GetHeroes().FirstOrDefault()) is { } first)
            Describe(first);
        base.MenuOpenStart();
    }

    protected override void MenuOpenEnd()
    {
        tabsManager.Refresh();
        base.MenuOpenEnd();

        heroList.Refresh();
        heroList.SetActive(true, defaultHero ?? heroList.ContentHeroes.Find(hero => hero.CanBeUsed));
        TryShowTutorial();
        Run(SelectDefaultHero());
    }

    protected override void MenuCloseStart()
    {
        if (!Tutorial.IsActive)
            Tutorial.HideArrow();
        RemoveCurrentHeroRefreshStatsListeners();
        OnMenuClose.Invoke();
        heroList.SetActive(false);
        mainMenuManager.MenuInfo.ResetMenuInfo();
        currencyFieldsManager.CancelCurrencyFieldsOverride();
        SetSelectedHero(null);
        stage.Leave();
        base.MenuCloseStart();
    }

    protected override void MenuCloseEnd()
    {
        base.MenuCloseEnd();
        tabsManager.Refresh();
    }

    /// <summary>A fight can begin above this menu, and teaches the hero who is chosen here.</summary>
    protected override void OnDestroy()
    {
        RemoveCurrentHeroRefreshStatsListeners();
        base.OnDestroy();
    }

    /// <summary>In the next frame, when everything has its place.</summary>
    private IEnumerator SelectDefaultHero()
    {
        yield return null;
        if (forceDefaultTabIndex is { } index)
            tabsManager.OpenTab(index);
        forceDefaultTabIndex = null;

        if (defaultHero != null)
            heroList.ScrollToHero(defaultHero.Uid);
        defaultHero = null;

        if (tabsManager.OpenedTab == tabsManager.Tabs[(int)ETab.Items])
            heroItems.SetSelectedItem(currItemType);
    }

    /// <summary>The power and the values tell by a pulse that an upgrade has changed them.</summary>
    private void OnStatsRefresh()
    {
        heroStats.Refresh(CurrSelectedHero!, pulseChangedValues: true);
        var power = CFormatter.GetNumberShort(CurrSelectedHero!.Power);
        if (heroPowerValueTxt.Text != power)
            heroPowerValueTxt.Transform.DoHugePunchScaleXY();
        UpdateUi();
    }

    /// <summary>Whoever lacks something goes to where it can be had, and comes back here.</summary>
    private void MakeRoom(CMenuBase opening)
    {
        if (MenuState == EMenuState.Opened && opening is CMenu { IsOpaque: true })
            heroItems.ShowCurrencies(false);
    }

    private void Describe(CHero hero)
    {
        heroNameTxt.Text = hero.FullName;
        heroNameAffinityIcon.Sprite = hero.Affinity.Icon;
        heroRank.SetRank(hero.Rank);
        Run(heroCoreInfo.ShowHeroInfo(hero));
        heroPowerValueTxt.Text = CFormatter.GetNumberShort(hero.Power);
        heroLevelText.Text = $"{translation.GetText("Level")} {CHeroCard.GetLevelText(hero.Level)}/{CNumbers.Get(hero.MaxLvl)}";
        heroXpText.Text = $"{CFormatter.GetNumberShort(hero.Xp)} / {CFormatter.GetNumberShort(hero.MaxXp)}";
        heroXpBar.Value = (float)hero.Xp / hero.MaxXp;
        heroGrowthText.Text = translation.GetText(!hero.IsMaxLevel ? "HeroesMenu.LevelUp" : hero.Rank < CHeroesConfig.MaxRank ? "RankUp" : "MaxLevel");
        heroGrowthButton.Interactable = hero is not { IsMaxLevel: true, Rank: CHeroesConfig.MaxRank };
        heroStats.Refresh(hero, pulseChangedValues: false);
        heroSkillsUi.SetSkills(hero.Skills);
        heroItems.SetEquipment(hero, hero.Equipment);
    }

    private void ExplainLock(bool isUnlocked, int level)
    {
        if (!isUnlocked)
            mainMenuManager.OpenNotEnoughPlayerLevelMenu(level).SetSourceMenu(Id);
    }

    private void Ctor(
        CPlayer player, CQrTranslation translation, CMainMenuManager mainMenuManager, CPersistentMenuManager persistentMenuManager,
        CCurrencyFieldsManager currencyFieldsManager)
    {
        this.player = player;
        this.translation = translation;
        this.mainMenuManager = mainMenuManager;
        this.persistentMenuManager = persistentMenuManager;
        this.currencyFieldsManager = currencyFieldsManager;
        Listen(mainMenuManager.OnMenuOpenStartCallback, MakeRoom);
        Listen(mainMenuManager.OnMenuClosedCallback, RefreshItems);
    }
}
