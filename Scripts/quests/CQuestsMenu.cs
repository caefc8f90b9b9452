/*
 * Shows either the missions strip or one list of quests, and keeps the markers, the tab locks and
 * the countdown to midnight in step with the player. The present tab is kept in CQuestMenuData and
 * not here, so CTaskGuide can read it too. Tab clicks, opening and changes from outside all end in
 * ShowQuests(ETaskTabId), which settles the tab first and then draws the page and the markers.
 * Ctor subscribes to the player and the claimers, and since these events can also arrive while the
 * menu is closed, the handlers that redraw a page check IsActive.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The player follows missions and quests.</summary>
public sealed partial class CQuestsMenu : CMenu
{
    private CPlayer player = null!;
    private CQuestMenuData data = null!;
    private CQrTranslation translation = null!;
    private CServerHits serverHits = null!;
    private CMainMenuManager mainMenuManager = null!;
    private CPersistentMenuManager persistentMenuManager = null!;
    /// <summary>
    /// The value that OnUpdate saw last, so that the note is written once a second and not in every
    /// frame.
    /// </summary>
    private long shownSeconds;

    /// <summary>In the order of their ids.</summary>
    [Authored] private CQuestTabButton[] tabButtons = [];

    /// <summary>Quests have come that the player has not seen yet.</summary>
    [Authored] private CNoticeMenuMarker dailyNoticeMarker = null!;

    [Authored] private SceneObject missionsPage = null!;
    [Authored] private SceneObject questsPage = null!;
    [Authored] private CMissionStrip missions = null!;
    [Authored] private CQuestList quests = null!;
    [Authored] private Label questsHeader = null!;

    /// <summary>When the next quests come.</summary>
    [Authored] private Label questsNote = null!;

    public ETaskTabId CurrentTaskTabId => data.CurrentTab;

    private bool IsDayShown => data.CurrentTab == ETaskTabId.DailyQuests;
    /// <summary>
    /// The first call is used as a moment on the Unix clock, from which the present time is taken.
    /// </summary>
    private static long SecondsToMidnight => CTime.GetSecondsToMidnight(0) - CTime.UnixTimestamp();

    public override CMenuBase Init(CMenuManagerBase manager)
    {
        missions.Init();
        foreach (var button in tabButtons)
        {
            button.Init(OnTabChosen, OnLockedTabClicked);
            // The marker gets functions, not values, so each Refresh asks the player's state anew.
            button.Marker.Init(() => HasRewards(button.TaskTabId), () => CountRewards(button.TaskTabId));
        }
        dailyNoticeMarker.Init(() => player.NoticeMarkerController.CanShowNewDailyQuestsMarker && player.LevelProgress.IsQuestsUnlocked);
        return base.Init(manager);
    }

    /// <summary>The tab that the menu opens on.</summary>
    /// <param name="taskTabId">None keeps the tab that was open last.</param>
    public void SetActiveTab(ETaskTabId taskTabId)
    {
        // Only stores the tab. MenuOpenStart draws it, so on an open menu use ShowQuests instead.
        if (taskTabId != ETaskTabId.None)
            data.CurrentTab = taskTabId;
    }

    /// <param name="taskTabId">None shows the present tab anew. While quests are locked, only the missions can be seen.</param>
    public void ShowQuests(ETaskTabId taskTabId)
    {
        // The lock wins over any wish, and also overwrites a quest tab that was remembered.
        if (!player.LevelProgress.IsQuestsUnlocked)
            data.CurrentTab = ETaskTabId.Missions;
        else if (taskTabId != ETaskTabId.None)
            data.CurrentTab = taskTabId;

        var areMissions = data.CurrentTab == ETaskTabId.Missions;
        // Ids start at 1 and the array at 0, so WeeklyQuests (3) takes tabButtons[2]. Select may
        // raise the toggle's event. As CurrentTab is already written by then, OnTabChosen sees no
        // change and does not draw a second time.
        tabButtons[(int)data.CurrentTab - 1].Select();
        missionsPage.SetActive(areMissions);
        questsPage.SetActive(!areMissions);
        // The distance from DailyQuests selects the type: WeeklyQuests gives 3 - 2 = 1, one after
        // Daily. Both enums must therefore keep the same order.
        if (areMissions)
            missions.Show(TryShowTutorial);
        else
            ShowQuests(EQuestType.Daily + (data.CurrentTab - ETaskTabId.DailyQuests));
        // Comes last, because showing the daily quests hides their notice, and the marker has to
        // pick that up.
        RefreshMarkers();
    }

    public void RefreshMarkers()
    {
        foreach (var button in tabButtons)
            button.Marker.Refresh();
        dailyNoticeMarker.Refresh();
    }

    public void MoveDown(CQuestCard card) => quests.MoveDown(card);

    public void ShowQuestsToComplete() => quests.PulseOpenQuests();

    /// <summary>On a screen above, the player may have done some of them.</summary>
    public override void OnOtherMenuClosed(CMenuBase closedMenu)
    {
        // Smaller menus above leave the list alone, since drawing it anew would also scroll it
        // back to the top.
        if (closedMenu is CMenu { IsOpaque: true })
            ShowAnew();
    }

    protected override void MenuOpenStart()
    {
        RefreshAvailableButtons();
        missions.Begin();
        ShowQuests(data.CurrentTab);
        base.MenuOpenStart();
    }

    protected override void MenuOpenEnd()
    {
        base.MenuOpenEnd();
        // CTaskGuide may have noted this menu as the one to come back to. Now that it is open, the
        // note is used up.
        persistentMenuManager.TryRemoveMenu(EMenuId.QuestsMenu);
        // On a slow machine the cards are in their places before, and no lesson begins while a screen comes.
        if (data.CurrentTab == ETaskTabId.Missions)
            TryShowTutorial();
    }

    protected override void MenuCloseStart()
    {
        // Ends running card moves, which switch the layout and the scrolling off until they are
        // through.
        quests.Stop();
        serverHits.TryExecuteMultiHit();
        base.MenuCloseStart();
    }

    protected override void OnUpdate()
    {
        if (!IsActive)
            return;

        var seconds = SecondsToMidnight;
        if (seconds == shownSeconds)
            return;

        // Stored on every tab. The note is still right after a change to the daily tab, because
        // ShowQuests(EQuestType) writes it at once.
        shownSeconds = seconds;
        if (IsDayShown)
            ShowTime();
    }

    private void ShowQuests(EQuestType type)
    {
        quests.Show(this, player.Quests.ListOf(type));
        questsHeader.Text = translation.GetText($"Quest.Type.{(int)type}");
        if (!IsDayShown)
        {
            questsNote.Text = translation.GetText("QuestsHeader.Description");
            return;
        }
        ShowTime();
        // Opening the daily tab counts as having seen the new quests.
        player.NoticeMarkerController.HideMarker(EMenuMarkerId.NewDailyQuests);
    }

    /// <summary>
    /// Held at 0, as the difference turns negative once midnight has passed and the moment it
    /// counts to has not moved on.
    /// </summary>
    private void ShowTime() => questsNote.Text = translation.GetText("DailyQuest.LeaveTime.Description", CFormatter.FormatTime(Math.Max(0, SecondsToMidnight)));

    private void OnTabChosen(ETaskTabId tab)
    {
        if (tab != data.CurrentTab)
            ShowQuests(tab);
    }

    private void OnLockedTabClicked() => mainMenuManager.OpenNotEnoughPlayerLevelMenu(CPlayerLevelConfig.QuestsUnlockedPlayerLevel);

    /// <summary>
    /// Missions ask the current mission itself, as CountRewards gives 0 for them.
    /// </summary>
    private bool HasRewards(ETaskTabId tab) =>
        tab == ETaskTabId.Missions ? player.ProgressionQuests.CurrentProgressionQuest.CanClaimRewards : player.Quests.IsAvailable && CountRewards(tab) > 0;

    private int CountRewards(ETaskTabId tab) => tab switch
    {
        ETaskTabId.DailyQuests => player.Quests.GetDailyAvailableCountRewards(),
        ETaskTabId.WeeklyQuests => player.Quests.GetWeeklyAvailableCountRewards(),
        ETaskTabId.MonthlyQuests => player.Quests.GetMonthlyAvailableCountRewards(),
        _ => 0,
    };

    private void RefreshAvailableButtons()
    {
        foreach (var button in tabButtons)
        {
            // Two separate questions: a locked tab stays visible under its lock button, while a
            // tab for special quests without any vanishes.
            button.SetAvailableButton(button.TaskTabId == ETaskTabId.Missions || player.LevelProgress.IsQuestsUnlocked);
            // Without an event there are none.
            button.Object.SetActive(button.TaskTabId != ETaskTabId.SpecialQuests || player.Quests.SpecialQuests.Length > 0);
        }
    }

    /// <summary>There are other quests now.</summary>
    private void ShowAnew()
    {
        // While closed there is nothing to redraw, as MenuOpenStart does all of this anyway.
        if (!IsActive)
            return;

        RefreshAvailableButtons();
        ShowQuests(ETaskTabId.None);
    }

    private void OnMissionChanged(CProgressionQuest mission)
    {
        // The strip moves on only while it is seen, but the markers below are refreshed on every
        // tab.
        if (IsActive && data.CurrentTab == ETaskTabId.Missions)
            missions.ShowNextMissionAsActual(TryGoOnWithTutorial);
        RefreshMarkers();
        TryTeachRankUp();
    }

    private void Ctor(
        CPlayer player, CQuestMenuData data, CQrTranslation translation, CServerHits serverHits, CMainMenuManager mainMenuManager,
        CPersistentMenuManager persistentMenuManager, CQuestClaimer questClaimer, CMissionClaimer missionClaimer)
    {
        this.player = player;
        this.data = data;
        this.translation = translation;
        this.serverHits = serverHits;
        this.mainMenuManager = mainMenuManager;
        this.persistentMenuManager = persistentMenuManager;
        Listen(player.OnMidnightTimeRefresh, ShowAnew);
        Listen(player.ProgressionQuests.OnTaskChanged, OnMissionChanged);
        // A new level only changes the locks. The page that is shown stays as it is.
        Listen(player.LevelProgress.OnRefresh, _ => RefreshAvailableButtons());
        Listen(missionClaimer.OnAccepted, RefreshMarkers);
        // New quests need a new list. Otherwise only the markers change, so that cards on their
        // way down are not interrupted.
        Listen(questClaimer.OnAccepted, areNew =>
        {
            if (areNew)
                ShowAnew();
            else
                RefreshMarkers();
        });
    }
}
