/*
 * Opens the menus around heroes and battles, and hands each what it shall show through a callback
 * given to Open.
 */
using ServerData;
using VornEngine;

namespace Client;

public partial class CMainMenuManager
{
    public void OpenHeroesMenu()
    {
        // A second request while the menu is still opening is dropped.
        if (GetMenu<CHeroesMenu>(EMenuId.HeroesMenu)!.MenuState != EMenuState.Opening)
            Open<CHeroesMenu>(EMenuId.HeroesMenu, closeCurrent: true);
    }

    /// <summary>
    /// Without a hero the menu keeps its own choice, and the item type None becomes the weapon.
    /// </summary>
    public void OpenHeroesMenuWithActiveTab(CHeroesMenu.ETab indexTab, CHero? selectedHero, bool closeCurrentMenu, EItemType itemType) =>
        Open<CHeroesMenu>(EMenuId.HeroesMenu, menu => menu.Initialize(indexTab, selectedHero, itemType), closeCurrentMenu);

    public void OpenHeroStatsDetailsMenu(CHero hero) => Open<CHeroStatsDetailsMenu>(EMenuId.HeroStatsDetailsMenu, menu => menu.Initialize(hero));

    public void OpenMultiBattleMenu(CStage stageData, EGameMode gameMode, CDungeon? dungeon, CCampaignDifficulty? difficulty, int countTasks) =>
        Open<CMultiBattleMenu>(EMenuId.MultiBattleMenu, menu => menu.InitData(stageData, gameMode, dungeon, difficulty, countTasks), closeCurrent: true);
}
