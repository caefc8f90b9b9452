/*
 * Shows a currency card, the missing amount and a button for each configured source of that
 * currency. Initialize must run at every opening, since it replaces the state left from the
 * previous one: currency, source screen, card and buttons. The button handlers in the other half
 * of the class set isLeaving when the player goes to a source. MenuCloseEnd then closes the screen
 * below and registers it to be shown again, whereas a plain close leaves that screen in place.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>Tells which currency the player lacks, and leads to where it can be had.</summary>
public sealed partial class CNotEnoughCurrencyMenu : CMenu
{
    private CPlayer player = null!;
    private CMainMenuManager mainMenuManager = null!;
    private CCurrencyConfigManager currencyConfigManager = null!;
    private CPersistentMenuManager persistentMenuManager = null!;
    private CQrTranslation translation = null!;
    private IReward.Factory rewardFactory = null!;
    private CRewardView.Factory rewardViewFactory = null!;

    [Authored] private Label titleText = null!;

    /// <summary>The currency's card goes here.</summary>
    [Authored] private RectTransform rootReward = null!;

    [Authored] private Label textValueCurrency = null!;
    [Authored] private Label sourcesText = null!;
    [Authored] private Button shopButton = null!;
    [Authored] private Button campaignStageButton = null!;
    [Authored] private Button itemDungeonsStageButton = null!;
    [Authored] private Button traderButton = null!;
    [Authored] private Button leaguePassButton = null!;
    [Authored] private SceneObject lockItemDungeonsStageImages = null!;
    [Authored] private SceneObject lockTraderImages = null!;

    /// <summary>
    /// The currency given to Initialize; the shop button later uses its id to pick the tab.
    /// </summary>
    private SCurrency currencyData;
    private EMenuId sourceMenu;
    /// <summary>
    /// Kept so that the next ShowCard can destroy it.
    /// </summary>
    private CRewardView? currentRewardView;

    /// <summary>Null for the dungeon that the player was in last.</summary>
    private int? itemDungeonIndex;

    /// <summary>The player is on the way to a source, so the screen below makes room and comes back later.</summary>
    private bool isLeaving;

    /// <param name="currency">A negative amount.</param>
    /// <param name="sourceMenu">The screen below.</param>
    /// <param name="isAddAction">The player lacks nothing and only wants more.</param>
    public void Initialize(SCurrency currency, EMenuId sourceMenu, bool isAddAction)
    {
        persistentMenuManager.ResetAllMenus();
        (currencyData, this.sourceMenu, isLeaving) = (currency, sourceMenu, false);
        titleText.Text = translation.GetText(isAddAction ? "General.NotEnoughSomething" : "NotEnoughResourcesMenu.Description", translation.GetCurrencyName(currency.Id));
        // An amount of -250 is negated to 250 for the formatter, and the text puts the minus sign
        // back. Widening to long comes first, so that even the lowest int can be negated.
        textValueCurrency.Text = $"-{CFormatter.GetNumberShort(-(long)currency.Value)}";
        // A player who only wants more has no missing amount to show.
        textValueCurrency.Object.SetActive(!isAddAction);
        ShowCard();
        // A currency without a config counts as having no sources, which hides all the buttons and
        // the heading above them.
        ShowSources(currencyConfigManager.GetConfig(currency.Id)?.Sources ?? []);
    }

    /// <summary>The player stays where he is.</summary>
    public void CloseMenu()
    {
        persistentMenuManager.ResetAllMenus();
        mainMenuManager.CloseMenu(EMenuId.NotEnoughCurrency);
    }

    /// <summary>
    /// Runs for every way of closing, so isLeaving is what tells going to a source from staying.
    /// The source screens excluded below remain as they are even when the player leaves.
    /// </summary>
    protected override void MenuCloseEnd()
    {
        // A plan for many fights would lose its party.
        if (isLeaving && sourceMenu is not (EMenuId.None or EMenuId.HeroesMenu or EMenuId.SummoningMenu or EMenuId.MultiBattleMenu))
        {
            mainMenuManager.CloseMenu(sourceMenu);
            // Comes with the closing above: the screen is put away now and handed over for showing
            // later, so dropping either call would break the return.
            persistentMenuManager.SetMenusToShow(sourceMenu);
        }
        // Cleared so that a later plain close does not take the screen below with it.
        isLeaving = false;
        base.MenuCloseEnd();
    }

    private void ShowCard()
    {
        // The menu is reused between openings, and without this the old card would stay beside the
        // new one.
        if (currentRewardView != null)
            Objects.Destroy(currentRewardView.Object);
        // The amount has its own label in this menu, so the card's count is switched off. The two
        // casts below cover the two kinds of card that have such a count; a cast that does not fit
        // gives null and is skipped.
        currentRewardView = rewardViewFactory.Create(
            rewardFactory.Create(new ServerData.CCurrencyReward(currencyData)), rootReward, CRewardView.ELocation.Quests);
        (currentRewardView as CCurrencyRewardView)?.SetEnableCountText(false);
        (currentRewardView as CAmbrosiaRewardView)?.SetEnableCountText(false);
    }

    private void ShowSources(CCurrencyConfig.ESource[] sources)
    {
        ReadOnlySpan<Button> buttons = [shopButton, campaignStageButton, itemDungeonsStageButton, traderButton, leaguePassButton];
        // Everything is hidden first and the dungeon index cleared, because ShowSource only
        // switches things on and the last currency may have had other sources.
        foreach (var button in buttons)
            button.Object.SetActive(false);
        lockItemDungeonsStageImages.SetActive(false);
        lockTraderImages.SetActive(false);
        itemDungeonIndex = null;

        foreach (var source in sources)
            ShowSource(source);
        // The heading makes no sense without a source, so an empty list hides it.
        sourcesText.Object.SetActive(sources.Length > 0);
    }

    private void ShowSource(CCurrencyConfig.ESource source)
    {
        switch (source)
        {
            case CCurrencyConfig.ESource.Shop:
                shopButton.Object.SetActive(true);
                break;
            case CCurrencyConfig.ESource.CampaignStage:
                campaignStageButton.Object.SetActive(true);
                break;
            // The distance from the first dungeon's entry is the zero-based index:
            // ItemDungeonsStageOnDungeon1 gives 0. If a currency lists several dungeons, they
            // share one button and the last one listed is where it leads.
            case >= CCurrencyConfig.ESource.ItemDungeonsStageOnDungeon1 and <= CCurrencyConfig.ESource.ItemDungeonsStageOnDungeon5:
                itemDungeonIndex = source - CCurrencyConfig.ESource.ItemDungeonsStageOnDungeon1;
                ShowItemDungeons();
                break;
            // Names no dungeon and leaves the index alone, so the button leads to the dungeon
            // played last unless another source in the list has set one.
            case CCurrencyConfig.ESource.ItemDungeonStage:
                ShowItemDungeons();
                break;
            case CCurrencyConfig.ESource.Trader:
                traderButton.Object.SetActive(true);
                // A locked trader keeps its button and gets lock images on top; pressing it
                // explains the level needed.
                lockTraderImages.SetActive(!player.LevelProgress.IsTraderUnlocked);
                break;
            case CCurrencyConfig.ESource.LeaguePass:
                leaguePassButton.Object.SetActive(true);
                break;
        }
    }

    private void ShowItemDungeons()
    {
        itemDungeonsStageButton.Object.SetActive(true);
        // Only the images depend on the level; the button is shown either way, and its handler
        // checks the level again when pressed.
        lockItemDungeonsStageImages.SetActive(!player.LevelProgress.IsItemDungeonsUnlocked);
    }

    private void Ctor(
        CPlayer player, IReward.Factory rewardFactory, CMainMenuManager mainMenuManager, CRewardView.Factory rewardViewFactory,
        CCurrencyConfigManager currencyConfigManager, CPersistentMenuManager persistentMenuManager, CQrTranslation translation)
    {
        this.player = player;
        this.rewardFactory = rewardFactory;
        this.mainMenuManager = mainMenuManager;
        this.rewardViewFactory = rewardViewFactory;
        this.currencyConfigManager = currencyConfigManager;
        this.persistentMenuManager = persistentMenuManager;
        this.translation = translation;
    }
}
