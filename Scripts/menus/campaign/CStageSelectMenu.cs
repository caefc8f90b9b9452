/*
 * Lists the stages of one dungeon, a campaign chapter or an item dungeon, and leads on to the
 * party selection or back to the acts. Initialize decides what is shown and comes before the
 * opening; if the game mode is None by then, MenuOpenStart takes the last fight instead. The
 * opening fills the act's panel, takes a card from the pool for each stage and scrolls to the
 * active one in a coroutine. The menu info and the currency fields are changed when the opening
 * ends and given back when the closing starts.
 */
using System.Collections;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The player picks one of an act's stages, and takes the gifts for first victories.</summary>
public sealed partial class CStageSelectMenu : CMenu
{
    /// <summary>The usual number of stages.</summary>
    private const int InitialPoolSize = 10;

    private static readonly ECurrencyId[] activeCurrencies = [ECurrencyId.Hc, ECurrencyId.Energy];

    private CPlayer player = null!;
    private CQrTranslation translation = null!;
    private CMainMenuManager mainMenuManager = null!;
    private CCurrencyFieldsManager currencyFieldsManager = null!;
    private CServerHits serverHits = null!;
    private CCampaignChapterConfigManager chapterConfigManager = null!;
    private CItemsDungeonConfigManager dungeonConfigManager = null!;
    private CQrTutorial tutorial = null!;
    private CQrSimplePool<CStageCard> poolStages = null!;

    /// <summary>A template.</summary>
    [Authored] private CStageCard stageCardPrefab = null!;

    /// <summary>The list's content, and what can be seen of it.</summary>
    [Authored] private RectTransform stagesRect = null!;

    [Authored] private RectTransform stagesViewRect = null!;

    // The act beside its stages.
    [Authored] private Image actImage = null!;
    [Authored] private Label actText = null!;
    [Authored] private Label stageDescriptionText = null!;
    [Authored] private Label countStarsText = null!;

    private EGameMode gameMode;
    private CDungeon dungeon = null!;
    /// <summary>
    /// A chapter brings its own. For an item dungeon it is what the caller passed, which may be
    /// null.
    /// </summary>
    private CCampaignDifficulty? difficulty;

    /// <summary>The stage that is in view first.</summary>
    private int activeStageIndex;

    /// <summary>
    /// Set before the opening and cleared when the closing starts, so a request holds for one
    /// opening.
    /// </summary>
    private bool canShowNavigationArrow;

    /// <param name="activeStageIndex">The stage to show; -1 leaves the choice to the menu.</param>
    public void Initialize(EGameMode gameMode, CDungeon? dungeon, CCampaignDifficulty? difficulty, int activeStageIndex)
    {
        this.gameMode = gameMode;
        // Without a dungeon from the caller, the last one played in this mode is taken.
        this.dungeon = dungeon ?? player.GameModes.GetLastPlayedDungeon(gameMode)!;
        this.difficulty = (this.dungeon as CCampaignChapter)?.Difficulty ?? difficulty;
        // FindStageToShow reads the mode and the dungeon, so both are stored above first. For
        // example, -1 with stages 0 to 3 unlocked gives 3, if the dungeon is not the one played
        // last.
        this.activeStageIndex = activeStageIndex >= 0 ? activeStageIndex : FindStageToShow();
    }

    /// <summary>The next opening points at the stage that comes next.</summary>
    public void ShowNavigateArrow() => canShowNavigationArrow = true;

    public void OpenPartySelectMenu(CFixedStage stage) => mainMenuManager.OpenPartySelectMenu(stage, gameMode, dungeon, difficulty);

    /// <summary>
    /// Goes to the acts with this dungeon and difficulty passed along, and has this menu closed on
    /// the way.
    /// </summary>
    public override void GoBack() => mainMenuManager.OpenActSelectMenu(gameMode, closeCurrentMenu: true, dungeon, difficulty);

    protected override void MenuOpenStart()
    {
        if (gameMode == EGameMode.None)
            TakeLastFight();
        ShowAct();
        ShowStages();
        base.MenuOpenStart();
    }

    protected override void MenuOpenEnd()
    {
        base.MenuOpenEnd();
        mainMenuManager.MenuInfo.ShowMenuInfo($"- {GetActName()}");
        currencyFieldsManager.OverrideCurrencyFields(activeCurrencies);
        TryShowTutorial();
    }

    protected override void MenuCloseStart()
    {
        mainMenuManager.MenuInfo.ResetMenuInfo();
        serverHits.TryExecuteMultiHit();
        canShowNavigationArrow = false;
        currencyFieldsManager.CancelCurrencyFieldsOverride();
        base.MenuCloseStart();
    }

    protected override void MenuCloseEnd()
    {
        // The pool hides the cards it takes back, so this waits until the menu has closed;
        // otherwise the list would empty before the player's eyes.
        poolStages.ReturnAllRunningInstances();
        base.MenuCloseEnd();
    }

    private void TakeLastFight()
    {
        var fightInfo = player.CurrentFightInfo;
        // If the fight has no dungeon, the campaign is opened with nothing else given, and
        // Initialize finds the dungeon and the stage by itself.
        if (fightInfo.GetDungeon() is { } last)
            Initialize(fightInfo.PlayerGameMode, last, fightInfo.GetDifficulty(), fightInfo.StageIndex);
        else
            Initialize(EGameMode.Campaign, null, null, -1);
    }

    /// <summary>After a fight the player goes on where it was, else as far as the way is open.</summary>
    private int FindStageToShow() => player.CurrentFightInfo.PlayerGameMode == gameMode && player.GameModes.GetLastPlayedDungeon(gameMode) == dungeon
        ? player.GameModes.GetLastPlayedStageIndex(gameMode)
        : Array.FindLastIndex(dungeon.Stages, stage => stage.IsUnlocked);

    private void ShowAct()
    {
        if (dungeon is CItemDungeon itemDungeon)
        {
            actImage.Sprite = dungeonConfigManager.GetConfig(itemDungeon.Id)!.Icon;
            actText.Text = translation.GetItemDungeonName(itemDungeon.Id);
            stageDescriptionText.Text = translation.GetItemDungeonTitle(itemDungeon);
        }
        else
        {
            // What is not an item dungeon has to be a campaign chapter, or this cast throws.
            actImage.Sprite = chapterConfigManager.GetConfig(((CCampaignChapter)dungeon).Id)!.Icon;
            actText.Text = translation.GetText($"Act{dungeon.IntId}.Name");
            stageDescriptionText.Text = GetActName();
        }
        // Stars won out of all that can be won: ten stages make the second number ten times
        // MaxStarsCount.
        countStarsText.Text = $"{CNumbers.Get(dungeon.Stages.Sum(stage => stage.StarsCount))}/{CNumbers.Get(dungeon.Stages.Length * CGameModeConfig.MaxStarsCount)}";
    }

    /// <summary>
    /// The difficulty is read only for a chapter, where Initialize has taken it from the chapter
    /// itself. An item dungeon, which may have none, does not get that far.
    /// </summary>
    private string GetActName() => dungeon is CItemDungeon itemDungeon
        ? translation.GetItemDungeonTitle(itemDungeon)
        : $"{translation.GetAct(dungeon.IntId)} ({translation.GetDifficultyShortName(difficulty!)})";

    private void ShowStages()
    {
        // Cards left from an earlier filling would shift the places in usedItems, which is read by
        // stage index below.
        poolStages.ReturnAllRunningInstances();
        // A running tutorial rules the arrow out. Otherwise either the request or the quest is
        // enough, and each card then limits it to the stage to play next.
        var hasArrow = !tutorial.IsActive && (canShowNavigationArrow || player.ProgressionQuests.CanShowTutorialArrowForCompleteStageProgressionQuest());
        // The cards are taken in the order of the stages, so that place i in usedItems belongs to
        // stage i. The scrolling after the loop relies on that.
        for (var i = 0; i < dungeon.Stages.Length; i++)
            poolStages.Get().item.Setup(this, dungeon.Stages[i], i, hasArrow);
        Run(ShowStage(poolStages.usedItems[activeStageIndex].RectTransform));
    }

    /// <summary>Brings a stage to the middle of the list, once the layout has placed it.</summary>
    private IEnumerator ShowStage(RectTransform card)
    {
        // New cards have no final position until the layout has run, so sizes and places are read
        // one frame later.
        yield return null;
        // How far the content can be scrolled; zero if all of it fits into the view.
        var hidden = Math.Max(0, stagesRect.Rect.Height - stagesViewRect.Rect.Height);
        // Y grows upwards, so cards further down have lower values. With a top of 0, a card at
        // -900 and a view 600 high, this gives 900 - 300 = 600. A card at -100 gives -200, which
        // the clamp turns into 0, so the list does not leave its upper edge.
        var wanted = stagesRect.Rect.Top - card.LocalPosition.Y - stagesViewRect.Rect.Height / 2;
        stagesRect.AnchoredPosition = stagesRect.AnchoredPosition with { Y = Math.Clamp(wanted, 0, hidden) };
    }

    private void Ctor(
        CPlayer player, CQrTranslation translation, CMainMenuManager mainMenuManager, IObjectInstatiator objectInstatiator,
        CCurrencyFieldsManager currencyFieldsManager, CServerHits serverHits,
        CCampaignChapterConfigManager chapterConfigManager, CItemsDungeonConfigManager dungeonConfigManager, CQrTutorial tutorial)
    {
        this.player = player;
        this.translation = translation;
        this.mainMenuManager = mainMenuManager;
        this.currencyFieldsManager = currencyFieldsManager;
        this.serverHits = serverHits;
        this.chapterConfigManager = chapterConfigManager;
        this.dungeonConfigManager = dungeonConfigManager;
        this.tutorial = tutorial;
        // The pool gets the same stagesRect in which ShowStage measures a card's place.
        poolStages = new CQrSimplePool<CStageCard>(stageCardPrefab, InitialPoolSize, objectInstatiator, stagesRect);
    }
}
