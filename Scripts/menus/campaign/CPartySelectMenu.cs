/*
 * Lets the player choose heroes for one stage and hands them to the fight starter. InitData or
 * InitArenaData sets the stage, mode and place. MenuOpenStart fills what is missing from the last
 * fight or the last played stage, and only then sets up the buttons, rounds, cells and heroes,
 * which all depend on the stage. The play buttons call back into PlayStage, whose result is kept
 * in isFightStarting and decides whether closing the menu resets the heroes.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The player puts the party together and starts the fight.</summary>
public sealed class CPartySelectMenu : CMenu
{
    /// <summary>At which the first fight without a lesson waits.</summary>
    private const int PulsePlayerLevel = 2;

    private static readonly ECurrencyId[] defaultCurrenciesVisual = [ECurrencyId.Hc, ECurrencyId.Energy];
    private static readonly ECurrencyId[] arenaCurrenciesVisual = [ECurrencyId.Hc, ECurrencyId.ArenaEnergy];

    private CPlayer player = null!;
    private CQrTranslation translation = null!;
    private CMainMenuManager mainMenuManager = null!;
    private CCurrencyFieldsManager currencyFieldsManager = null!;
    private CFightStarter fightStarter = null!;
    private CTooltipManager tooltipManager = null!;
    private CCampaignChapterConfigManager chapterConfigManager = null!;
    private CItemsDungeonConfigManager dungeonConfigManager = null!;

    [Authored] private CPartySelectRoundSwitcher roundSwitcher = null!;
    [Authored] private CHeroesCollection heroesCollection = null!;
    [Authored] private CPartySelectCellsHeroesContainer heroesCellsContainer = null!;
    [Authored] private CPartySelectPlayButtonsManager playButtonsManager = null!;

    /// <summary>The rules for one, two and three stars.</summary>
    [Authored] private Label[] starTexts = [];

    [Authored] private SceneObject starsProgressRoot = null!;

    /// <summary>Stands in the arena where other fights have the rules for stars.</summary>
    [Authored] private Label opponentText = null!;

    [Authored] private Color defaultColorText;
    [Authored] private Color starColorText;

    /// <summary>Shows where the fight takes place.</summary>
    [Authored] private Image background = null!;

    [Authored] private Sprite arenaBackground = null!;

    /// <summary>Shows beginners what to press.</summary>
    [Authored] private CPulseItem pulseItem = null!;

    private CStage? stage;
    /// <summary>
    /// None makes MenuOpenStart take the mode and place from the last fight.
    /// </summary>
    private EGameMode playerGameMode;
    private CDungeon? dungeon;
    private ECampaignDifficultyId difficultyId;

    /// <summary>The scene is already changing, so nothing here may take the party away.</summary>
    private bool isFightStarting;

    public bool IsSelectedHeroesForFight => heroesCollection.CountSelectedHeroes > 0;

    /// <summary>
    /// The dungeon is either a campaign chapter or an item dungeon, so at most one of these two Ids
    /// differs from None.
    /// </summary>
    private ECampaignChapterId ChapterId => (dungeon as CCampaignChapter)?.Id ?? ECampaignChapterId.None;
    private EItemDungeonId ItemDungeonId => (dungeon as CItemDungeon)?.Id ?? EItemDungeonId.None;
    /// <summary>
    /// None is read as Normal, so that GoBack and the multi battle have a difficulty to pass on
    /// even where the fight itself has none.
    /// </summary>
    private CCampaignDifficulty? Difficulty => player.GameModes.Campaign.GetDifficulty(difficultyId == ECampaignDifficultyId.None ? ECampaignDifficultyId.Normal : difficultyId);

    /// <summary>
    /// A caller may leave out the dungeon, since a fixed stage knows its own. An arena stage is not
    /// a fixed stage, so its dungeon stays null.
    /// </summary>
    public void InitData(CStage stage, EGameMode gameMode, CDungeon? dungeon, ECampaignDifficultyId difficultyId) =>
        (this.stage, playerGameMode, this.dungeon, this.difficultyId) = (stage, gameMode, dungeon ?? (stage as CFixedStage)?.Dungeon, difficultyId);

    /// <param name="enemies">The stage knows them, too.</param>
    public void InitArenaData(CStage stage, CDungeonHero[] enemies) => InitData(stage, EGameMode.Arena, null, ECampaignDifficultyId.None);

    /// <summary>Goes into the fight, for which there is no way back.</summary>
    public void PlayStage(EMissionPayment payment)
    {
        // The league may have been locked while the party was chosen.
        if (playerGameMode == EGameMode.Arena && !player.League.IsValid)
            tooltipManager.LeagueTooltips.CheckLeague();
        else
            isFightStarting = fightStarter.TryStart(stage!, new(heroesCollection.SelectedHeroes), payment, costsFrom: playButtonsManager.SourceButton);
    }

    public void OpenMultiBattleMenu() => mainMenuManager.OpenMultiBattleMenu(stage!, playerGameMode, dungeon, Difficulty, 0);

    /// <summary>
    /// The way back depends on the mode, not on the menu that was open before.
    /// </summary>
    public override void GoBack()
    {
        if (playerGameMode == EGameMode.Arena)
            mainMenuManager.OpenArenaEnemySelectMenu(EMenuId.None);
        else
            mainMenuManager.OpenStageSelectMenu(playerGameMode, dungeon, Difficulty, closeCurrentMenu: true, activeStageIndex: -1);
    }

    protected override void MenuOpenStart()
    {
        // An earlier fight may have left this true, and MenuCloseStart would then keep the heroes
        // of a party that does not fight.
        isFightStarting = false;
        if (playerGameMode == EGameMode.None)
            TakeLastFight();
        // Must come before everything below, which reads the stage without a null check.
        TakeLastPlayedStage();

        ShowStarRules();
        // The opponent is matched by Index, and First throws if the arena has no such enemy. The
        // name is escaped because labels also read tags, like those for sprites.
        opponentText.Text = stage is CArenaStage ? Label.Escape(player.GameModes.Arena.Enemies!.First(enemy => enemy.Index == stage.Index).Username) : "";
        ShowBackground();
        playButtonsManager.Refresh(playerGameMode, stage!);
        roundSwitcher.Init(stage!.Rounds, stage.FightLayout);
        // Must come before the heroes collection, which takes the active cells of this layout.
        heroesCellsContainer.Init(stage.FightLayout);
        heroesCollection.Init(stage, heroesCellsContainer.ActiveHeroCells, difficultyId, ChapterId, ItemDungeonId, playerGameMode, isMultiBattle: false);
        base.MenuOpenStart();
    }

    protected override void MenuOpenEnd()
    {
        base.MenuOpenEnd();
        // An arena fight has neither act nor dungeon from which GetStageName could build a title.
        if (playerGameMode != EGameMode.Arena)
            mainMenuManager.MenuInfo.ShowMenuInfo($" - {GetStageName()}");
        currencyFieldsManager.OverrideCurrencyFields(playerGameMode == EGameMode.Arena ? arenaCurrenciesVisual : defaultCurrenciesVisual);
        pulseItem.Refresh();
    }

    /// <summary>
    /// Takes back the title and currency fields that MenuOpenEnd has set, so that they do not stay
    /// for the next menu.
    /// </summary>
    protected override void MenuCloseStart()
    {
        mainMenuManager.MenuInfo.ResetMenuInfo();
        roundSwitcher.HideAllCards();
        if (!isFightStarting)
            heroesCollection.ResetHeroesData();
        currencyFieldsManager.CancelCurrencyFieldsOverride();
        base.MenuCloseStart();
    }

    protected override void MenuCloseEnd()
    {
        pulseItem.Refresh();
        base.MenuCloseEnd();
    }

    /// <summary>After a fight the menu shows the same stage again.</summary>
    private void TakeLastFight()
    {
        var fightInfo = player.CurrentFightInfo;
        (playerGameMode, dungeon, difficultyId) = (fightInfo.PlayerGameMode, fightInfo.GetDungeon(), fightInfo.GetDifficulty()?.Id ?? ECampaignDifficultyId.None);
        // With no mode in the last fight either, the campaign is taken. Without a dungeon the
        // stage then stays null, and TakeLastPlayedStage finds one.
        if (playerGameMode == EGameMode.None)
            playerGameMode = EGameMode.Campaign;
        stage = playerGameMode == EGameMode.Arena ? player.GameModes.Arena.GetStage(fightInfo.StageIndex) : dungeon?.Stages[fightInfo.StageIndex];
    }

    private void TakeLastPlayedStage()
    {
        // Keeps a stage that was given or found already. The arena has no last played stage to
        // fall back on.
        stage ??= playerGameMode switch
        {
            EGameMode.Campaign => player.GameModes.Campaign.GetLastPlayedStage(),
            EGameMode.ItemDungeons => player.GameModes.ItemDungeons.GetLastPlayedStage(),
            _ => null,
        };
        // A stage found just above brings its dungeon with it, and a chapter brings its
        // difficulty. Values that are already set win.
        dungeon ??= (stage as CFixedStage)?.Dungeon;
        if (difficultyId == ECampaignDifficultyId.None && dungeon is CCampaignChapter chapter)
            difficultyId = chapter.Difficulty.Id;
    }

    private void ShowStarRules()
    {
        starsProgressRoot.SetActive(playerGameMode != EGameMode.Arena);
        starTexts[0].Text = translation.GetText("PartySelect.OneStarRule");
        starTexts[1].Text = translation.GetText("PartySelect.TwoStarRule");
        starTexts[2].Text = translation.GetText("PartySelect.ThreeStarRule", CFightConfig.MaxCountHeroesForMaxStars);
        // Only the rule for the exact result is highlighted: with two stars, i = 1 matches and the
        // second label gets the star colour, while the first and third keep the default. A stage
        // that is not completed highlights none.
        for (var i = 0; i < starTexts.Length; i++)
            starTexts[i].Color = stage!.IsCompleted && stage.StarsCount == i + 1 ? starColorText : defaultColorText;
    }

    /// <summary>
    /// A fight without a dungeon, as in the arena, gets the arena's picture.
    /// </summary>
    private void ShowBackground() => background.Sprite = dungeon switch
    {
        CCampaignChapter chapter => chapterConfigManager.GetConfig(chapter.Id)!.Background,
        CItemDungeon itemDungeon => dungeonConfigManager.GetConfig(itemDungeon.Id)!.Background,
        _ => arenaBackground,
    };

    private string GetStageName()
    {
        // Index counts from 0, so the stage with index 4 is shown as 5.
        var stageName = $"{translation.GetStage()} {CNumbers.Get(stage!.Index + 1)}";
        // An act is numbered by the value of its chapter Id, so reordering that enum would change
        // the titles.
        return dungeon is CItemDungeon itemDungeon
            ? $"{translation.GetItemDungeonTitle(itemDungeon)}, {stageName}"
            : $"{translation.GetAct((int)ChapterId)} ({translation.GetDifficultyShortName(Difficulty!)}), {stageName}";
    }

    private void OpenBattleGuide() => mainMenuManager.OpenBattleGuidMenu();

    private void Ctor(
        CPlayer player, CQrTranslation translation, CMainMenuManager mainMenuManager,
        CCurrencyFieldsManager currencyFieldsManager, CFightStarter fightStarter, CCampaignChapterConfigManager chapterConfigManager,
        CItemsDungeonConfigManager dungeonConfigManager, CPulseItemsManager pulseItemsManager, CTooltipManager tooltipManager)
    {
        this.player = player;
        this.translation = translation;
        this.mainMenuManager = mainMenuManager;
        this.currencyFieldsManager = currencyFieldsManager;
        this.fightStarter = fightStarter;
        this.tooltipManager = tooltipManager;
        this.chapterConfigManager = chapterConfigManager;
        this.dungeonConfigManager = dungeonConfigManager;
        // The condition is evaluated at each Refresh, which is why the menu refreshes the pulse
        // after opening and on closing. The level must match exactly, so at level 3 the pulse is
        // gone.
        pulseItem.Init(() => MenuState == EMenuState.Opened && player.LevelProgress.Level == PulsePlayerLevel, pulseItemsManager);
    }
}
