using ServerData;
using VornEngine;

namespace Client;

public partial class CMainMenuManager
{
    public void OpenHeroesMenu()
    {
        if (GetMenu<CHeroesMenu>(EMenuId.HeroesMenu)!.MenuState != EMenuState.Opening)
            Open<CHeroesMenu>(EMenuId.HeroesMenu, header: "HeroesMenu.Heroes", closeCurrent: true, hidesPlayer: true);
    }

    public void OpenHeroesMenuWithActiveTab(CHeroesMenu.ETab indexTab, CHero? selectedHero, bool closeCurrentMenu, EItemType itemType) =>
        Open<CHeroesMenu>(EMenuId.HeroesMenu, menu =>
        {
            menuInfo.ShowMenuName(translation.GetText("HeroesMenu.Heroes"));
            menu.forceDefaultTabIndex = (int)indexTab;
            menu.TrySetDefaultHero(selectedHero);
            ShowPlayerInfo(false);
            menu.OpenMenuWithForcedLevelUpItem(itemType);
        }, closeCurrent: closeCurrentMenu);

    public void OpenHeroStatsDetailsMenu(CHero hero)
    {
        GetMenu<CHeroStatsDetailsMenu>(EMenuId.HeroStatsDetailsMenu)!.Initialize(hero);
        Open<CHeroStatsDetailsMenu>(EMenuId.HeroStatsDetailsMenu, hidesPlayer: true);
    }

    public void OpenMultiBattleMenu(CStage stageData, EGameMode gameMode, CDungeon? dungeon, CCampaignDifficulty? difficulty, int countTasks)
    {
        GetMenu<CMultiBattleMenu>(EMenuId.MultiBattleMenu)!.InitData(stageData, gameMode, dungeon, difficulty, countTasks);
        Open<CMultiBattleMenu>(EMenuId.MultiBattleMenu, header: "MultiBattle", closeCurrent: true);
    }
}
