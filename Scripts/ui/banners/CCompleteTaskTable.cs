/*
 * Shows completed tasks one at a time, taking them from the queue in player.CompleteTasks. Show
 * fills the banner, slides it in and starts a timer; HideTable slides it out and, once that has
 * ended, asks for the next task. IsProgress keeps a second task from replacing the one on view,
 * and IsPause keeps the timer from hiding a banner that must be clicked. A click opens the
 * reward's menu directly in the main menu, while from a fight the menu is remembered and the main
 * menu scene is loaded.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Slides in for a moment and tells what the player has completed. A click leads to the reward.</summary>
public sealed class CCompleteTaskTable : Component
{
    /// <summary>Raised when the player follows it.</summary>
    public readonly CEvent OnClicked = new();

    private CPlayer player = null!;
    private CSettings settings = null!;
    private CQrTranslation translation = null!;
    private CQrMenuManager menuManager = null!;
    private CPersistentMenuManager persistentMenuManager = null!;
    private IScenes scenes = null!;
    private ILessons lessons = null!;
    /// <summary>
    /// Null while a lesson's text is on the banner and once the task's menu has been requested;
    /// ShowTaskMenu then only hides the banner.
    /// </summary>
    private CCompleteTaskData? currentCompleteTaskData;
    private Routine? hideTimer;

    [Authored] private CanvasGroup canvasGroup = null!;
    [Authored] private Button button = null!;
    /// <summary>
    /// Decides whether a click opens the reward on the spot or leaves the fight first, and whether
    /// OnStart lets out the queue.
    /// </summary>
    [Authored] private EMenuMode menuMode;
    [Authored] private Image taskImage = null!;
    [Authored] private Label taskName = null!;
    [Authored] private Label taskDescription = null!;
    [Authored] private float showTableDuration = 1;
    [Authored] private float fadeTableDuration = 0.5f;

    // Where it lies from the left edge while it is hidden and shown.
    [Authored] private float startPosition;
    [Authored] private float endPosition;

    /// <summary>Covers the banner while a lesson wants it clicked.</summary>
    [Authored] private Button tutorialButton = null!;

    [Authored] private Sprite missionIcon = null!;
    [Authored] private Sprite questIcon = null!;
    [Authored] private Sprite playTimeIcon = null!;
    [Authored] private Sprite leaguePassIcon = null!;

    /// <summary>It tells of something, or is about to go.</summary>
    public bool IsProgress { get; private set; }

    /// <summary>It stays until it is clicked.</summary>
    public bool IsPause { get; private set; }

    private RectTransform Rectangle => (RectTransform)Transform;

    /// <summary>Whoever follows a banner leaves the fight, so it waits for the result. Lessons let out what waits, also those in a fight.</summary>
    private bool IsFighting =>
        menuMode == EMenuMode.FightMenu && menuManager.GetMenu<CMenu>(EMenuId.FightResultMenu) is not { MenuState: EMenuState.Opened };

    public void SetPause(bool isPause) => IsPause = isPause;

    /// <summary>Between the first chapter and the second summoning nothing shall distract from the lesson.</summary>
    public void TryShowCompleteTasks()
    {
        // Nothing is dequeued when this fails, so the tasks stay in line until a later event calls
        // the method again.
        if (!IsFighting && !lessons.IsActive && (!player.GameModes.Campaign.FirstChapter.IsCompleted || lessons.IsSequenceDone(ETutorialSequenceId.SecondSummoning)))
            ShowTable();
    }

    public void ShowTable()
    {
        if (IsProgress)
            return;

        // Asking for a task removes it from the queue, so a mission that is no longer current is
        // dropped for good. If such a mission stands before a daily quest, the loop discards it
        // and shows the quest.
        while (player.CompleteTasks.GetCompleteTask() is { } task)
        {
            if (task is CCompletePlayTimeData { CanShow: false })
                return;
            if (task is not CCompleteProgressionQuestData { IsCurrent: false })
            {
                Show(task);
                return;
            }
        }
    }

    public void HideTable()
    {
        // The timer from Show also runs out for a paused banner and ends here. Whoever wants a
        // paused banner gone has to clear IsPause first, as OnClick and LetGo do.
        if (IsPause)
            return;

        // IsProgress stays true during the slide, so a task that arrives meanwhile waits in the
        // queue until the completion callback fetches it.
        Slide(startPosition, 0).OnComplete(() =>
        {
            canvasGroup.SetEnableCanvas(false);
            TryShowNextTask();
        });
    }

    public void TryShowNextTask()
    {
        // Has to be cleared first, because ShowTable returns at once while it is set.
        IsProgress = false;
        ShowTable();
    }

    public void ShowTaskMenu()
    {
        // Blocks a second click while the banner slides out; SlideIn allows clicks again.
        canvasGroup.Interactable = false;
        this.StopTimer(hideTimer);
        HideTable();
        if (currentCompleteTaskData is not { } task)
            return;

        currentCompleteTaskData = null;
        task.OpenMenu(menuManager, persistentMenuManager, menuMode);
        // In a fight OpenMenu has only stored the tab and menu, so it must run before the scene
        // changes.
        if (menuMode == EMenuMode.FightMenu)
            LeaveFight();
        else if (menuManager is CMainMenuManager mainMenu)
            mainMenu.CloseButton.SetInteractable(true);
    }

    /// <summary>Something else needs the whole screen.</summary>
    public void StopProgressTable()
    {
        if (!IsProgress)
            return;

        // Resets by hand instead of calling HideTable, whose completion would bring up the next
        // task. The queue is held back until canShowTasks is set again, for example by a completed
        // lesson task or by OnStart in the main menu.
        IsProgress = false;
        LetGo();
        player.CompleteTasks.canShowTasks = false;
        this.StopTimer(hideTimer);
        Tweens.KillAll(this);
        Rectangle.AnchoredPosition = Rectangle.AnchoredPosition with { X = startPosition };
        canvasGroup.SetEnableCanvas(false);
    }

    /// <summary>A lesson speaks through the banner. It stays until the player follows it.</summary>
    public void ShowTutorialNotification(string name, string description)
    {
        taskName.Text = name;
        taskDescription.Text = description;
        taskImage.Sprite = missionIcon;
        currentCompleteTaskData = null;
        WaitForClick();
        SlideIn();
    }

    protected override void OnCreate()
    {
        Rectangle.AnchoredPosition = Rectangle.AnchoredPosition with { X = startPosition };
        canvasGroup.SetEnableCanvas(false);
        tutorialButton.Object.SetActive(false);
    }

    /// <summary>What waited for the end of a fight comes now.</summary>
    protected override void OnStart()
    {
        if (menuMode != EMenuMode.MainMenu)
            return;

        player.CompleteTasks.canShowTasks = true;
        TryShowCompleteTasks();
    }

    private void Show(CCompleteTaskData task)
    {
        currentCompleteTaskData = task;
        IsProgress = true;
        if (task is CCompleteProgressionQuestData { IsInFirstChapter: true })
            WaitForClick();
        taskName.Text = task.GetName(translation);
        taskDescription.Text = task.GetDescription(translation);
        taskImage.Sprite = task switch
        {
            CCompleteProgressionQuestData => missionIcon,
            CCompletePlayTimeData => playTimeIcon,
            CCompletePassRewardsData => leaguePassIcon,
            _ => questIcon,
        };
        // The time counts from the start of the slide. With the defaults of 1 and 0.5, the banner
        // rests in place for about 0.5 before it leaves.
        hideTimer = this.Timer(HideTable, showTableDuration);
        SlideIn();
    }

    private void WaitForClick()
    {
        IsPause = true;
        tutorialButton.Object.SetActive(true);
    }

    private void LetGo()
    {
        IsPause = false;
        tutorialButton.Object.SetActive(false);
    }

    /// <summary>The player has found the reward without the banner.</summary>
    private void OnMissionClaimed()
    {
        // An unpaused banner is left to its own timer, and a lesson's text has no task, so a claim
        // does not touch either.
        if (!IsPause || currentCompleteTaskData is not CCompleteProgressionQuestData)
            return;

        LetGo();
        this.StopTimer(hideTimer);
        HideTable();
    }

    private void SlideIn()
    {
        canvasGroup.Interactable = canvasGroup.BlocksRaycasts = true;
        Slide(endPosition, 1);
    }

    private Tween Slide(float position, float alpha)
    {
        // Both tweens belong to this component, so a slide still under way is ended before the
        // opposite one starts; otherwise two would pull at the same position. The movement is
        // returned so that HideTable can wait for its end.
        Tweens.KillAll(this);
        Tweens.Fade(canvasGroup, alpha, fadeTableDuration).For(this);
        return Tweens.MoveAnchoredX(Rectangle, position, fadeTableDuration).For(this);
    }

    private void OnClick()
    {
        // During a lesson only tutorialButton leads on, through OnTutorialEvent.
        if (lessons.IsActive)
            return;

        OnClicked.Invoke();
        // Without this, HideTable inside ShowTaskMenu would return early and leave the banner
        // standing.
        IsPause = false;
        ShowTaskMenu();
    }

    /// <summary>Leads to the missions, from wherever the player is.</summary>
    private void OnTutorialEvent()
    {
        LetGo();
        if (menuMode != EMenuMode.FightMenu)
        {
            ShowTaskMenu();
            return;
        }

        // The tab is set here directly, since a lesson's banner carries no task whose ChooseTab
        // could do it.
        persistentMenuManager.QuestsMenuTab = CQuestsMenu.ETaskTabId.Missions;
        persistentMenuManager.SetMenusToShow(EMenuId.QuestsMenu);
        LeaveFight();
    }

    private void LeaveFight()
    {
        player.CurrentFightInfo.ResetMultiBattleData();
        settings.BatterySavingModeEnabled.Value = false;
        scenes.LoadMainMenu();
    }

    private void Ctor(
        CPlayer player, CSettings settings, CQrTranslation translation, CQrMenuManager menuManager, CPersistentMenuManager persistentMenuManager,
        IScenes scenes, ILessons lessons)
    {
        this.player = player;
        this.settings = settings;
        this.translation = translation;
        this.menuManager = menuManager;
        this.persistentMenuManager = persistentMenuManager;
        this.scenes = scenes;
        this.lessons = lessons;
        // Besides new tasks, a finished lesson task also triggers a try, as a running lesson may
        // have been what held the banner back.
        Listen(player.CompleteTasks.OnTaskComplete, TryShowCompleteTasks);
        Listen(lessons.OnTaskCompleted, TryShowCompleteTasks);
        Listen(player.ProgressionQuests.OnTaskClaimed, OnMissionClaimed);
        Listen(button.Click, OnClick);
        Listen(tutorialButton.Click, OnTutorialEvent);
    }
}
