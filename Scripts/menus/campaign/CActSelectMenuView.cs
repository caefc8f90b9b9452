/*
 * Runs the map menu, where a row of pooled cards stands for the dungeons of one game mode.
 * Initialize or ChangeDifficulty first updates the shared state, then rewards and cards are drawn
 * from it, and the row scrolls to the active card. A click on a card comes back through
 * OpenSelectStagesMenu, which leads on to the stages. Closing stops the scrolling and returns the
 * cards to their pool.
 */
using System.Collections;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The player travels over the map from act to act, or from dungeon to dungeon, and takes the rewards for stars.</summary>
public sealed partial class CActSelectMenuView : CMenu
{
    /// <summary>The usual number of acts.</summary>
    private const int InitialPoolSize = 7;

    private CPlayer player = null!;
    private CQrTranslation translation = null!;
    private CMainMenuManager mainMenuManager = null!;
    private CQrTutorial tutorial = null!;
    private CActSelectState state = null!;
    private CQrSimplePool<CActCard> dungeonCardsPool = null!;
    private CHorizontalLayoutMover horizontalLayoutMover = null!;

    [Authored] private CLevelSelectDifficultySwitcher difficultySwitcher = null!;
    [Authored] private CLevelSelectProgressDifficulty difficultyProgressRewards = null!;

    /// <summary>A template.</summary>
    [Authored] private CActCard dungeonCardPrefab = null!;

    /// <summary>The row of cards, and what can be seen of it.</summary>
    [Authored] private RectTransform actsMoveRect = null!;

    [Authored] private RectTransform actsViewRect = null!;

    /// <summary>
    /// False while the menu is still opening or already closing.
    /// </summary>
    public bool IsMenuOpened => MenuState == EMenuState.Opened;

    public void Initialize(EGameMode gameMode, CDungeon? activeDungeon, CCampaignDifficulty? activeDifficulty)
    {
        // Any other mode is logged and leaves state and cards as they were.
        if (gameMode is not (EGameMode.Campaign or EGameMode.ItemDungeons))
        {
            CDebug.LogError($"Nepodarilo se najit state v LevelSelectMenuController s Id: {gameMode}", ELogCategory.Osk);
            return;
        }
        state.Enter(gameMode, activeDungeon, activeDifficulty);
        // Without a difficulty in the state there is nothing to switch between, so the switcher is
        // hidden.
        difficultySwitcher.Object.SetActive(state.Difficulty != null);
        difficultySwitcher.SetDifficulty(state.Difficulty);
        ShowRewards();
        ShowDungeons();
    }

    /// <summary>Shows the acts of another difficulty, which may still be locked.</summary>
    public void ChangeDifficulty(CCampaignDifficulty difficulty)
    {
        // The state has to change first, because both calls below read from it.
        state.ChangeDifficulty(difficulty);
        ShowRewards();
        ShowDungeons();
    }

    public void OpenSelectStagesMenu(CDungeon dungeon)
    {
        // Remembered in the state, which is where ShowDungeons looks for the card to highlight and
        // scroll to.
        state.Dungeon = dungeon;
        mainMenuManager.OpenStageSelectMenu(state.GameMode, dungeon, state.Difficulty, closeCurrentMenu: true, activeStageIndex: -1);
    }

    /// <summary>After a reward was taken, others may have to be seen.</summary>
    public void ShowRewards() => difficultyProgressRewards.ShowRewards(state.Rewards, state.Difficulty);

    public override void GoBack() => mainMenuManager.OpenGameModesMenu();

    protected override void MenuOpenStart()
    {
        // Only when no mode has been entered yet is one picked here: item dungeons if the player's
        // current fight is of that mode, the campaign for every other one. A mode set earlier
        // through Initialize is kept.
        if (state.GameMode == EGameMode.None)
            Initialize(player.CurrentFightInfo.PlayerGameMode == EGameMode.ItemDungeons ? EGameMode.ItemDungeons : EGameMode.Campaign, null, null);
        base.MenuOpenStart();
    }

    protected override void MenuOpenEnd()
    {
        base.MenuOpenEnd();
        difficultySwitcher.SetDifficulty(state.Difficulty);
        difficultyProgressRewards.RefreshRewardsScaleTweens();
        TryShowTutorial();
        mainMenuManager.MenuInfo.ShowMenuInfo($"- {translation.GetGameModeName(state.GameMode)}");
    }

    protected override void MenuCloseStart()
    {
        mainMenuManager.MenuInfo.ResetMenuInfo();
        base.MenuCloseStart();
    }

    protected override void MenuCloseEnd()
    {
        // The movement is stopped before the row is put back, so that it cannot carry on from the
        // default position.
        horizontalLayoutMover.StopMove();
        horizontalLayoutMover.SetMoveToDefaultPosition();
        dungeonCardsPool.ReturnAllRunningInstances();
        difficultySwitcher.RefreshMarkers();
        base.MenuCloseEnd();
    }

    private void ShowDungeons()
    {
        // This runs again on every change of difficulty, so the old cards go back first and do not
        // stay beside the new ones.
        dungeonCardsPool.ReturnAllRunningInstances();
        var dungeons = state.Dungeons;
        // At most one card pulses its stars: the first unlocked chapter that still lacks some.
        // Item dungeons are no chapters, so they never match, and a running tutorial turns the
        // pulse off.
        var pulsing = player.LevelProgress.CanPulseActStars && !tutorial.IsActive
            ? Array.Find(dungeons, dungeon => dungeon is CCampaignChapter { IsUnlocked: true } && dungeon.GetStarsCount() < CGameModeConfig.MaxStarsCount)
            : null;
        var hasArrow = !tutorial.IsActive && player.ProgressionQuests.CanShowTutorialArrowForCompleteStageProgressionQuest();
        CActCard? active = null;
        for (var i = 0; i < dungeons.Length; i++)
        {
            var card = dungeonCardsPool.Get().item;
            card.Setup(
                dungeons[i], this, i, isNext: dungeons[i] == state.NextDungeon, isActive: dungeons[i] == state.Dungeon, canPulseStars: dungeons[i] == pulsing, hasArrow);
            // The first card is the fallback, and the card of the state's dungeon replaces it.
            // With four dungeons and the third one active, card 0 is taken first and card 2 in the
            // end; with none active, card 0 stays.
            if (active == null || dungeons[i] == state.Dungeon)
                active = card;
        }
        ShowLessonsAct();
        // There must be at least one dungeon, or there is no card to move to.
        Run(MoveTo(active!));
    }

    /// <summary>The cards have their places once the layout has seen them.</summary>
    private IEnumerator MoveTo(CActCard card)
    {
        // Waits one frame, since position and width are read from the laid out card.
        yield return null;
        horizontalLayoutMover.SetMoveTo(card.Transform.LocalPosition.X, card.RectTransform.Rect.Width);
    }

    private void Ctor(
        CPlayer player, CQrTranslation translation, CMainMenuManager mainMenuManager, IObjectInstatiator objectInstatiator, CQrTutorial tutorial)
    {
        this.player = player;
        this.translation = translation;
        this.mainMenuManager = mainMenuManager;
        this.tutorial = tutorial;
        state = new CActSelectState(player);
        // The mover and the pool share actsMoveRect, so the cards travel along when the row is
        // moved.
        horizontalLayoutMover = new CHorizontalLayoutMover(actsMoveRect, actsViewRect, moveToCenter: true);
        dungeonCardsPool = new CQrSimplePool<CActCard>(dungeonCardPrefab, InitialPoolSize, objectInstatiator, actsMoveRect);
        difficultySwitcher.Init(this);
        difficultyProgressRewards.Init(this);
    }
}
