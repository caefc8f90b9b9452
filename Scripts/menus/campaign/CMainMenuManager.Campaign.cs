/*
 * Opens the menus on the way from the game modes to a fight. Where a menu needs to know its mode,
 * place or stage, Open gets a callback that passes these to the menu's own init method.
 */
using ServerData;

namespace Client;

public partial class CMainMenuManager
{
    public void OpenGameModesMenu() => Open<CGameModesMenu>(EMenuId.GameModes);

    public void OpenActSelectMenu(EGameMode gameMode, bool closeCurrentMenu, CDungeon? activeDungeon, CCampaignDifficulty? activeDifficulty) =>
        Open<CActSelectMenuView>(EMenuId.ActSelectMenu, menu => menu.Initialize(gameMode, activeDungeon, activeDifficulty), closeCurrentMenu);

    /// <param name="activeStageIndex">-1 leaves the choice to the menu.</param>
    public void OpenStageSelectMenu(EGameMode gameMode, CDungeon? dungeon, CCampaignDifficulty? campaignDifficulty, bool closeCurrentMenu, int activeStageIndex) =>
        Open<CStageSelectMenu>(EMenuId.StageSelectMenu, menu => menu.Initialize(gameMode, dungeon, campaignDifficulty, activeStageIndex), closeCurrentMenu);

    /// <summary>
    /// The party menu takes only the difficulty's Id, so a missing difficulty becomes the default
    /// value of the enum.
    /// </summary>
    public void OpenPartySelectMenu(CStage stageData, EGameMode gameMode, CDungeon? dungeon, CCampaignDifficulty? difficulty) =>
        Open<CPartySelectMenu>(EMenuId.PartySelect, menu => menu.InitData(stageData, gameMode, dungeon, difficulty?.Id ?? default), closeCurrent: true);

    /// <summary>
    /// The party menu works from the stage here and makes no use of the enemies.
    /// </summary>
    public void OpenPartySelectMenuArena(CStage stage, CDungeonHero[] enemyUids) =>
        Open<CPartySelectMenu>(EMenuId.PartySelect, menu => menu.InitArenaData(stage, enemyUids), closeCurrent: true);

    public void OpenBattleGuidMenu() => Open<CBattleGuideMenu>(EMenuId.BattleGuideMenu);
}
