namespace Client;

public partial class CMainMenuManager
{
    /// <param name="taskTabId">None keeps the tab that was open last.</param>
    public void OpenQuestsMenu(CQuestsMenu.ETaskTabId taskTabId) =>
        Open<CQuestsMenu>(EMenuId.QuestsMenu, menu =>
        {
            if (taskTabId != CQuestsMenu.ETaskTabId.None)
                menu.SetActiveTab(taskTabId);
        }, header: "QuestMenu.Quests", closeCurrent: true, hidesPlayer: true);
}
