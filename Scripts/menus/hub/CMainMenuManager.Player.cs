namespace Client;

public partial class CMainMenuManager
{
    public void TryOpenOptionsMenu()
    {
        if (!IsActive())
            OpenOptionsMenu();
    }

    /// <summary>Leads to the place where the player signs in.</summary>
    public void OpenProfile() => Open<COptionsMenu>(EMenuId.OptionsMenu, menu => menu.ShowProfile(), closeCurrent: true);

    public void OpenOptionsMenu() => Open<COptionsMenu>(EMenuId.OptionsMenu, closeCurrent: true);

    public void OpenHintMenu(EMenuHintId hintId) => Open<CHintMenu>(EMenuId.HintMenu, menu => menu.Initialize(hintId));

    /// <summary>A level that is reached while another one is celebrated waits for its turn.</summary>
    public void OpenPlayerLevelUpMenu(int openLevel)
    {
        if (GetMenu<CPlayerLevelUpMenu>(EMenuId.PlayerLevelUpMenu) is { IsActive: true } open)
            open.AddNextPlayerLevel(openLevel);
        else
            Open<CPlayerLevelUpMenu>(EMenuId.PlayerLevelUpMenu, menu => menu.Initialize(openLevel));
    }
}
