namespace Client;

/// <summary>Where a banner lies.</summary>
public enum EMenuMode
{
    None = 0,
    MainMenu = 1,
    FightMenu = 2,
}

/// <summary>Something that the player has just completed: how it is announced, and where its reward is claimed.</summary>
public abstract class CCompleteTaskData
{
    /// <summary>The screen with the reward.</summary>
    protected abstract EMenuId Menu { get; }

    public abstract string GetName(CQrTranslation translation);

    public abstract string GetDescription(CQrTranslation translation);

    /// <summary>From a fight the screen is only remembered: the main menu opens it as soon as it is there.</summary>
    public void OpenMenu(CQrMenuManager menuManager, CPersistentMenuManager persistentMenuManager, EMenuMode menuMode)
    {
        if (menuMode == EMenuMode.FightMenu)
        {
            ChooseTab(persistentMenuManager);
            persistentMenuManager.SetMenusToShow(Menu);
        }
        else if (menuMode == EMenuMode.MainMenu && menuManager is CMainMenuManager mainMenu)
        {
            persistentMenuManager.IsProcessingGoto = true;
            mainMenu.CloseAllMenus();
            Open(mainMenu);
            persistentMenuManager.IsProcessingGoto = false;
        }
    }

    protected abstract void Open(CMainMenuManager mainMenu);

    protected virtual void ChooseTab(CPersistentMenuManager persistentMenuManager)
    {
    }
}
