using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Tells which level something needs, and how to reach it.</summary>
public sealed class CNotEnoughPlayerLevelMenu : CMenu
{
    private CQrTranslation translation = null!;
    private CMainMenuManager mainMenuManager = null!;
    private CPersistentMenuManager persistentMenuManager = null!;
    private CPlayer player = null!;

    [Authored] private Label titleText = null!;
    [Authored] private Label headerText = null!;

    [Authored] private SceneObject lockSign = null!;

    /// <summary>In its place where nothing is locked.</summary>
    [Authored] private SceneObject levelBadge = null!;

    [Authored] private Label badgeText = null!;

    // How far the player is.
    [Authored] private Label levelText = null!;
    [Authored] private Label nextLevelText = null!;
    [Authored] private Slider progress = null!;
    [Authored] private Label progressText = null!;

    /// <summary>The missions lead back there.</summary>
    private EMenuId sourceMenu;

    /// <summary>Of the source menu; stays until another tab is given.</summary>
    private Enum? sourceMenuTab;

    /// <param name="unlockLevel">0 or less shows general advice.</param>
    public void SetupUnlockLevel(int unlockLevel)
    {
        var isHint = unlockLevel <= 0;
        headerText.Text = translation.GetText(isHint ? "General.NotEnoughPlayerLevel.Hint.Header" : "General.NotEnoughPlayerLevel");
        titleText.Text = isHint ? translation.GetText("General.NotEnoughPlayerLevel.Hint.Tile") : translation.GetText("General.NotEnoughPlayerLevel.Title", unlockLevel);

        lockSign.SetActive(!isHint);
        levelBadge.SetActive(isHint);

        var (level, xp) = (player.LevelProgress.Level, player.LevelProgress.Xp);
        levelText.Text = $"{translation.GetText("Level")} {CNumbers.Get(level)}";
        badgeText.Text = CNumbers.Get(level);
        nextLevelText.Text = CNumbers.Get(level + 1);
        progress.Value = (float)xp / CGameValuesConfig.PlayerLevelConfig.GetMaxCountXpPerLevel(level);
        progressText.Text = $"{(int)(progress.Value * 100)}%";
    }

    public void SetSourceMenu(EMenuId sourceMenu) => this.sourceMenu = sourceMenu;

    public void SetSourceMenu(EMenuId sourceMenu, Enum menuTab) => (this.sourceMenu, sourceMenuTab) = (sourceMenu, menuTab);

    public void CloseMenu()
    {
        mainMenuManager.CloseMenu(EMenuId.NotEnoughPlayerLevel);
        sourceMenu = EMenuId.None;
    }

    protected override void MenuOpenEnd()
    {
        base.MenuOpenEnd();
        persistentMenuManager.ResetAllMenus();
    }

    private void Goto()
    {
        if (sourceMenu != EMenuId.None)
        {
            persistentMenuManager.SetMenusToShow(sourceMenu);
            RememberTab();
        }
        sourceMenu = EMenuId.None;
        mainMenuManager.CloseAllMenus();
        mainMenuManager.OpenQuestsMenu(CQuestsMenu.ETaskTabId.Missions);
    }

    private void RememberTab()
    {
        switch (sourceMenuTab)
        {
            case CHeroesMenu.ETab tab: persistentMenuManager.SetHeroesMenuTab(tab); break;
            case CQuestsMenu.ETaskTabId tab: persistentMenuManager.SetQuestsMenuTab(tab); break;
            case EHeroPassMenuTab tab: persistentMenuManager.SetBattlePassMenuTab(tab); break;
            case ELeagueMenuTabId tab: persistentMenuManager.SetLeagueMenuTab(tab); break;
        }
    }

    private void Ctor(CQrTranslation translation, CMainMenuManager mainMenuManager, CPersistentMenuManager persistentMenuManager, CPlayer player)
    {
        this.translation = translation;
        this.mainMenuManager = mainMenuManager;
        this.persistentMenuManager = persistentMenuManager;
        this.player = player;
    }
}
