/*
 * Draws one game mode's card on the game modes menu and opens the right menu on a click. The
 * authored gameMode decides all of it: whether the card is open, which level unlocks it, how many
 * rewards wait behind it and where the click leads. RefreshAvailableMode redraws from the player's
 * current state and is called by CGameModesMenu for its buttons. The reward marker instead gets
 * delegates in Ctor, so it asks for the count anew.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The card of a game mode. Some open at a level of the player.</summary>
public sealed class CGameModeButton : Component
{
    private CMainMenuManager mainMenuManager = null!;
    private CPlayer player = null!;
    private CQrTranslation translation = null!;

    [Authored] private EGameMode gameMode;
    [Authored] private CGameModesMenu? menuRoot;
    [Authored] private Button button = null!;
    [Authored] private Image gameModeImageIcon = null!;
    [Authored] private SceneObject lockStatusRoot = null!;
    [Authored] private Label lockStatusText = null!;
    [Authored] private Label gameModeNameText = null!;
    [Authored] private Material grayScaleMaterial = null!;

    /// <summary>Counts what can be claimed.</summary>
    [Authored] private CImportantMenuMarker importantMenuMarker = null!;

    /// <summary>
    /// Modes without a case of their own, such as the campaign, are open from the start.
    /// </summary>
    private bool CanOpen => gameMode switch
    {
        EGameMode.Arena => player.LevelProgress.IsArenaUnlocked,
        EGameMode.ItemDungeons => player.GameModes.ItemDungeons.IsUnlocked,
        _ => true,
    };

    /// <summary>
    /// The campaign gets the dungeons' level too, but its CanOpen is true, so a click never uses
    /// it.
    /// </summary>
    private int UnlockLevel => gameMode == EGameMode.Arena ? CPlayerLevelConfig.ArenaUnlockedPlayerLevel : CPlayerLevelConfig.ItemDungeonsUnlockedPlayerLevel;

    /// <summary>
    /// Locked dungeons fail the when clause and fall through to 0, so the marker does not lure the
    /// player to a closed mode. The arena counts as 0 as well.
    /// </summary>
    private int CountRewards => gameMode switch
    {
        EGameMode.Campaign => player.GameModes.Campaign.GetCountAvailableRewards(),
        EGameMode.ItemDungeons when CanOpen => player.GameModes.ItemDungeons.GetCountAvailableRewards(),
        _ => 0,
    };

    public void RefreshAvailableMode()
    {
        importantMenuMarker.Refresh();
        gameModeNameText.Text = translation.GetGameModeName(gameMode);
        gameModeImageIcon.Material = CanOpen ? null : grayScaleMaterial;
        lockStatusRoot.SetActive(!CanOpen);
        lockStatusText.Text = translation.GetText("Lvl", UnlockLevel);
    }

    /// <summary>
    /// The two nulls name neither act nor difficulty, which leaves the place to the act menu.
    /// </summary>
    private void OpenLevelSelectMenu()
    {
        if (!CanOpen)
            mainMenuManager.OpenNotEnoughPlayerLevelMenu(UnlockLevel).SetSourceMenu(EMenuId.GameModes);
        else if (gameMode == EGameMode.Arena)
            mainMenuManager.OpenArenaEnemySelectMenu(EMenuId.GameModes);
        else
            mainMenuManager.OpenActSelectMenu(gameMode, closeCurrentMenu: true, null, null);
    }

    private void Ctor(CMainMenuManager mainMenuManager, CPlayer player, CQrTranslation translation)
    {
        this.mainMenuManager = mainMenuManager;
        this.player = player;
        this.translation = translation;
        importantMenuMarker.SetupDependencies(mainMenuManager);
        importantMenuMarker.Init(() => menuRoot is { MenuState: EMenuState.Opened } && CountRewards > 0, () => CountRewards);
        Listen(button.Click, OpenLevelSelectMenu);
    }
}
