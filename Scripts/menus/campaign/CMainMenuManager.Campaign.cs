using ServerData;

namespace Client;

public partial class CMainMenuManager
{
    public void OpenGameModesMenu() => Open<CGameModesMenu>(EMenuId.GameModes, header: "GameModesMenu.Header", hidesPlayer: true);

    public void OpenActSelectMenu(EGameMode gameMode, bool closeCurrentMenu, CDungeon? activeDungeon, CCampaignDifficulty? activeDifficulty) =>
        Open<CActSelectMenuView>(
            EMenuId.ActSelectMenu, menu => menu.Initialize(gameMode, activeDungeon, activeDifficulty),
            header: "ActSelect", closeCurrent: closeCurrentMenu, hidesPlayer: true);

    /// <param name="activeStageIndex">-1 leaves the choice to the menu.</param>
    public void OpenStageSelectMenu(EGameMode gameMode, CDungeon? dungeon, CCampaignDifficulty? campaignDifficulty, bool closeCurrentMenu, int activeStageIndex) =>
        Open<CStageSelectMenu>(
            EMenuId.StageSelectMenu, menu => menu.Initialize(gameMode, dungeon, campaignDifficulty, activeStageIndex),
            header: "StageSelect", closeCurrent: closeCurrentMenu, hidesPlayer: true);

    public void OpenPartySelectMenu(CStage stageData, EGameMode gameMode, CDungeon? dungeon, CCampaignDifficulty? difficulty)
    {
        GetMenu<CPartySelectMenu>(EMenuId.PartySelect)!.InitData(stageData, gameMode, dungeon, difficulty?.Id ?? ECampaignDifficultyId.None);
        OpenPartySelectMenu();
    }

    public void OpenPartySelectMenuArena(CStage stage, CDungeonHero[] enemyUids)
    {
        GetMenu<CPartySelectMenu>(EMenuId.PartySelect)!.InitArenaData(stage, enemyUids);
        OpenPartySelectMenu();
    }

    public void OpenBattleGuidMenu() => Open<CBattleGuideMenu>(EMenuId.BattleGuideMenu);

    private void OpenPartySelectMenu() =>
        Open<CPartySelectMenu>(EMenuId.PartySelect, header: "PartySelect.HeaderPartySelect", closeCurrent: true, hidesPlayer: true);
}
