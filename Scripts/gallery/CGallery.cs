using Engine;

namespace Client;

/// <summary>
/// Shows all that screens are built from, for those who build them: menus that come and go, dialogs, widgets and a long
/// list. Tests and people look at it.
/// </summary>
public sealed class CGallery : Component
{
    private CQrMenuManager menuManager = null!;
    private CPersistentMenuManager persistentMenuManager = null!;
    private CAudioController audioController = null!;

    [Authored] private int firstMenu;
    [Authored] private Image backdrop = null!;

    public void ShowBackdrop(bool isShown) => backdrop.Enabled = isShown;

    protected override void OnStart()
    {
        menuManager.OpenMenu<CGalleryMenu>(firstMenu);
        audioController.LoadAudios([], isBattle: false);
        audioController.PlayMainMenuMusic();
    }

    private void GoBack(InputContext context)
    {
        if (persistentMenuManager.IsActive())
            persistentMenuManager.TryEscapeCurrentMenu();
        else
            menuManager.TryEscapeCurrentMenu();
    }

    private void Ctor(
        CQrMenuManager menuManager, CPersistentMenuManager persistentMenuManager, CAudioController audioController, CInputActions inputActions, CQrTranslation translation)
    {
        this.menuManager = menuManager;
        this.persistentMenuManager = persistentMenuManager;
        this.audioController = audioController;
        Listen(inputActions.Menu.Cancel.Started, GoBack);
        translation.SetLanguage(ELanguage.En);
    }
}
