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

    [Authored] private int firstMenu;

    protected override void OnStart() => menuManager.OpenMenu<CGalleryMenu>(firstMenu);

    protected override void OnUpdate()
    {
        if (!Keyboard.Pressed(Key.Escape))
            return;

        if (persistentMenuManager.IsActive())
            persistentMenuManager.TryEscapeCurrentMenu();
        else
            menuManager.TryEscapeCurrentMenu();
    }

    private void Ctor(CQrMenuManager menuManager, CPersistentMenuManager persistentMenuManager, CQrTranslation translation)
    {
        this.menuManager = menuManager;
        this.persistentMenuManager = persistentMenuManager;
        translation.SetLanguage(ELanguage.En);
    }
}
