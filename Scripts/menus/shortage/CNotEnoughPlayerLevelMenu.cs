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

    /// <summary>Lets the missions lead back to where the player was.</summary>
    private Action? comeBackLater;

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
        progressText.Text = $"{MathF.Round(progress.Value * 100)}%";
    }

    /// <param name="sourceMenu">Where the missions lead back to; None for nowhere.</param>
    public void SetSourceMenu(EMenuId sourceMenu) => SetSourceMenu(sourceMenu == EMenuId.None ? null : () => persistentMenuManager.SetMenusToShow(sourceMenu));

    /// <param name="comeBackLater">Asks for the screen that shall open after the missions, on its tab.</param>
    public void SetSourceMenu(Action? comeBackLater) => this.comeBackLater = comeBackLater;

    public void CloseMenu()
    {
        mainMenuManager.CloseMenu(EMenuId.NotEnoughPlayerLevel);
        comeBackLater = null;
    }

    protected override void MenuOpenEnd()
    {
        base.MenuOpenEnd();
        persistentMenuManager.ResetAllMenus();
    }

    private void Goto()
    {
        comeBackLater?.Invoke();
        comeBackLater = null;
        mainMenuManager.CloseAllMenus();
        mainMenuManager.OpenQuestsMenu(CQuestsMenu.ETaskTabId.Missions);
    }

    private void Ctor(CQrTranslation translation, CMainMenuManager mainMenuManager, CPersistentMenuManager persistentMenuManager, CPlayer player)
    {
        this.translation = translation;
        this.mainMenuManager = mainMenuManager;
        this.persistentMenuManager = persistentMenuManager;
        this.player = player;
    }
}
