/*
 * Fills a small panel from the player's current mission and opens the quests menu on its missions
 * tab when clicked. The panel is redrawn at the start, when a task changes and when the last open
 * menu has closed. All three go through the same refresh, which leaves the panel as it is when
 * there is no mission.
 */
using Engine;

namespace Client;

/// <summary>Shows the mission on the main menu, and leads to it.</summary>
public sealed class CCurrentProgressionQuestTable : Component
{
    private CMainMenuManager menuManager = null!;
    private CQrTranslation translation = null!;
    private CPlayer player = null!;

    [Authored] private Label questName = null!;
    [Authored] private Label questDescription = null!;
    [Authored] private Slider progress = null!;
    [Authored] private Label questCountTasks = null!;
    [Authored] private Button button = null!;
    [Authored] private CPulseItem pulseTable = null!;

    protected override void OnStart() => RefreshCurrentProgressionQuest(player.ProgressionQuests.CurrentProgressionQuest);

    private void RefreshCurrentProgressionQuest(CProgressionQuest? quest)
    {
        if (quest == null)
            return;

        questName.Text = translation.GetText("CurrentProgressionQuest");
        questDescription.Text = translation.GetProgressionQuestDescription(quest.Config, player);
        // A complete mission fills the bar without dividing. Otherwise 3 of 4 tasks give 0.75;
        // without the cast, integer division would give 0.
        progress.Value = quest.IsComplete ? 1 : (float)quest.DoneTasksCount / quest.MaxTasksCount;
        questCountTasks.Text = $"{quest.DoneTasksCount}/{quest.MaxTasksCount}";
        pulseTable.Refresh();
    }

    private void OpenQuestsMenu() => menuManager.OpenQuestsMenu(CQuestsMenu.ETaskTabId.Missions);

    private void Ctor(CMainMenuManager menuManager, CQrTranslation translation, CPlayer player, CPulseItemsManager pulseItemsManager)
    {
        this.menuManager = menuManager;
        this.translation = translation;
        this.player = player;
        Listen(button.Click, OpenQuestsMenu);
        Listen(player.ProgressionQuests.OnTaskChanged, RefreshCurrentProgressionQuest);
        Listen(menuManager.OnLastMenuCloseEnd, () => RefreshCurrentProgressionQuest(player.ProgressionQuests.CurrentProgressionQuest));
        // The condition is a delegate, so it sees the menus as they are when it is asked, not as
        // they were here.
        pulseTable.Init(() => Object.ActiveInHierarchy && !menuManager.IsAnyMenuOpen, pulseItemsManager);
    }
}
