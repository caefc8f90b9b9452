namespace Client;

/// <summary>Shows messages that the player has to answer, in every scene. A new one takes the place of the one that is shown.</summary>
public sealed class CDialogController(CPersistentMenuManager menuManager)
{
    /// <param name="settings">Sets the dialog up when its turn has come.</param>
    public void ShowDialog(Action<CDialogMenu> settings) => menuManager.OpenMenu<CDialogMenu>(EMenuId.Dialog, dialog => settings(dialog!), closeCurrent: true);
}
