using ServerData;

namespace Client;

/// <summary>
/// Leads to the screens on which quests and missions go on, from which the way leads back to the quests. Where the player may
/// not go yet, it says which level is missing.
/// </summary>
public partial class CTaskGuide(CMainMenuManager menus, CPersistentMenuManager persistentMenus, CPlayer player, CQuestMenuData data, CTooltipManager tooltips)
{
    private const int CrystalsTab = 1;

    protected CPlayer Player => player;
    protected CMainMenuManager Menus => menus;
    protected CPersistentMenuManager PersistentMenus => persistentMenus;

    private CPlayerLevelProgress Progress => player.LevelProgress;

    public void ToHeroes(CHero? hero = null)
    {
        if (TryLeave(Progress.IsUpgradeHeroesUnlocked, CPlayerLevelConfig.UpgradeHeroesUnlockedPlayerLevel))
            menus.OpenHeroesMenuWithActiveTab(CHeroesMenu.ETab.Upgrade, hero, closeCurrentMenu: true, EItemType.None);
    }

    public void ToItems(EItemType itemType = EItemType.None)
    {
        if (TryLeave(Progress.IsItemsUnlocked, CPlayerLevelConfig.ItemsUnlockedPlayerLevel))
            menus.OpenHeroesMenuWithActiveTab(CHeroesMenu.ETab.Items, null, closeCurrentMenu: true, itemType);
    }

    /// <param name="scroll">None for the usual one.</param>
    public void ToSummoning(ECurrencyId scroll = ECurrencyId.None)
    {
        ComeBackLater();
        menus.OpenSummoningMenu(scroll == ECurrencyId.None ? ECurrencyId.ScrollCommon : scroll);
    }

    public void ToRitual()
    {
        if (TryLeave(Progress.IsGrandRitualUnlocked, CPlayerLevelConfig.GrandRitualUnlockedPlayerLevel))
            menus.OpenSummoningMenu(EScrollRarity.Common);
    }

    public void ToTrader()
    {
        if (TryLeave(Progress.IsTraderUnlocked, CPlayerLevelConfig.TraderUnlockedPlayerLevel))
            menus.TryOpenTraderMenu(closeCurrentMenu: true);
    }

    public void ToShop()
    {
        ComeBackLater();
        menus.OpenShopMenu(null, CrystalsTab, ECurrencyId.None, closeCurrentMenu: true);
    }

    public void ToTreasureMap()
    {
        if (!TryLeave(Progress.IsTreasureMapUnlocked, CPlayerLevelConfig.TreasureUnlockedPlayerLevel))
            return;

        ToShop();
        menus.OpenTreasureMapMenu();
    }

    public void ToArena()
    {
        // Between two leagues nothing opens, so there is nothing to come back from.
        if (Progress.IsArenaUnlocked && !player.League.IsValid)
            tooltips.LeagueTooltips.CheckLeague();
        else if (TryLeaveForArena())
            menus.OpenArenaEnemySelectMenu(EMenuId.None);
    }

    public void ToArenaDefence()
    {
        if (TryLeaveForArena())
            menus.OpenArenaDefenceMenu(canOpenArenaSelectMenuOnClosedMenu: false, closeCurrentMenu: true);
    }

    public void ToLeague(ELeagueMenuTabId tab)
    {
        if (TryLeaveForArena())
            menus.OpenLeagueMenu(EMenuId.None, tab);
    }

    public void ToHeroPass(EHeroPassMenuTab tab)
    {
        if (TryLeave(Progress.IsHeroPassUnlocked, CPlayerLevelConfig.HeroPassUnlockPlayerLevel))
            menus.OpenHeroPassMenu(tab, closeCurrentMenu: true);
    }

    /// <summary>Offers as many fights in a row as are missing, on the stage where the last ones were.</summary>
    public void ToMultiBattle(int countFights)
    {
        if (!TryLeave(Progress.IsMultiBattleUnlocked, CPlayerLevelConfig.MultiBattleUnlockedPlayerLevel))
            return;

        var (difficulty, chapter, stage) = player.GameModes.Campaign.MultiBattleData!.GetLastPlayedCampaignStage(player.GameModes);
        menus.OpenMultiBattleMenu(stage, EGameMode.Campaign, chapter, difficulty, countFights);
    }

    /// <summary>Leads to the map of the campaign or of the item dungeons.</summary>
    public void ToActs(EGameMode gameMode)
    {
        if (TryLeaveFor(gameMode))
            menus.OpenActSelectMenu(gameMode, closeCurrentMenu: true, null, null);
    }

    /// <param name="stageIndex">-1 leaves the choice to the menu.</param>
    public void ToStages(EGameMode gameMode, CDungeon dungeon, CCampaignDifficulty? difficulty, int stageIndex = -1)
    {
        if (!TryLeaveFor(gameMode))
            return;

        if (dungeon.IsUnlocked)
        {
            menus.OpenStageSelectMenu(gameMode, dungeon, difficulty, closeCurrentMenu: true, stageIndex);
            return;
        }
        menus.OpenActSelectMenu(gameMode, closeCurrentMenu: true, dungeon, difficulty);
        tooltips.GameModesTooltips.MustCompletePreviousDungeon();
    }

    /// <summary>Leads to the party for a stage, or to the stages before it while it is locked.</summary>
    public void ToStage(EGameMode gameMode, CDungeon dungeon, CCampaignDifficulty? difficulty, int stageIndex)
    {
        if (!TryLeaveFor(gameMode))
            return;

        var stage = dungeon.Stages[stageIndex];
        if (stage.IsUnlocked)
        {
            menus.OpenPartySelectMenu(stage, gameMode, dungeon, difficulty);
            return;
        }

        // Beginners see an arrow, others a word.
        var isBeginner = Progress.Level == CPlayerLevelConfig.UpgradeHeroesUnlockedPlayerLevel;
        if (!isBeginner)
            tooltips.GameModesTooltips.MustCompletePreviousStage();
        ToStages(gameMode, dungeon, difficulty);
        if (isBeginner)
            menus.GetMenu<CStageSelectMenu>(EMenuId.StageSelectMenu)!.ShowNavigateArrow();
    }

    private void ToTab(CQuestsMenu.ETaskTabId tab) => menus.GetMenu<CQuestsMenu>(EMenuId.QuestsMenu)!.ShowQuests(tab);

    /// <summary>When the player has closed what opens now, the quests are there again.</summary>
    protected virtual void ComeBackLater() => persistentMenus.SetMenusToShow(EMenuId.QuestsMenu).SetQuestsMenuTab(data.CurrentTab);

    private bool TryLeave(bool isUnlocked, int level)
    {
        if (isUnlocked)
            ComeBackLater();
        else
            menus.OpenNotEnoughPlayerLevelMenu(level).SetSourceMenu(ComeBackLater);
        return isUnlocked;
    }

    private bool TryLeaveForArena() => TryLeave(Progress.IsArenaUnlocked, CPlayerLevelConfig.ArenaUnlockedPlayerLevel);

    private bool TryLeaveFor(EGameMode gameMode) => gameMode switch
    {
        EGameMode.ItemDungeons => TryLeave(Progress.IsItemDungeonsUnlocked, CPlayerLevelConfig.ItemDungeonsUnlockedPlayerLevel),
        _ => TryLeave(true, 0),
    };
}
