namespace Client;

public partial class CMainMenuManager
{
    /// <param name="taskTabId">None keeps the tab that was open last.</param>
    public void OpenQuestsMenu(CQuestsMenu.ETaskTabId taskTabId) =>
        Open<CQuestsMenu>(EMenuId.QuestsMenu, menu => menu.SetActiveTab(taskTabId), closeCurrent: true);
}
