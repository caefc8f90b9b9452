using Engine;

namespace Client;

/// <summary>Tabs that a content file lists. The first one is open at first.</summary>
public class CTabsManager : CTabs
{
    [Authored] private List<CTab> sideMenuButtons = [];

    public override CTab? DefaultTab => sideMenuButtons[0];

    public override List<CTab> GetTabs() => sideMenuButtons;

    public void OpenTab(int index) => OpenTab(sideMenuButtons[index]);

    /// <summary>Tells the pages that the menu around them opens or closes.</summary>
    public void SetTabsMenuOpened(bool opened)
    {
        foreach (var tab in Tabs)
        {
            if (tab.Content is not IMenuTabContent page)
                continue;

            if (opened)
                page.MenuOpen();
            else
                page.MenuClose();
        }
    }
}
