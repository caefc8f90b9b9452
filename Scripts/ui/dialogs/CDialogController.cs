using VornEngine;

namespace Client;

/// <summary>Shows messages that the player has to answer, in every scene. A new one takes the place of the one that is shown.</summary>
public sealed class CDialogController(CPersistentMenuManager menuManager, CQrTranslation translation)
{
    /// <param name="settings">Sets the dialog up when its turn has come.</param>
    public void ShowDialog(Action<CDialogMenu> settings) => menuManager.OpenMenu<CDialogMenu>(EMenuId.Dialog, dialog => settings(dialog!), closeCurrent: true);

    /// <param name="isActiveCloseButton">Else there is no way on but to try again.</param>
    public void ShowRetryDialog(string title, string text, Action retry, bool isActiveCloseButton = false) => ShowDialog(dialog => dialog
        .InitAsOneButton(new CDialogMenu.SButtonSettings(EButtonText.Retry, Action: retry), isActiveCloseButton)
        .SetTitle(title)
        .SetText(text));

    /// <summary>Tells why bundles do not come.</summary>
    /// <inheritdoc cref="ShowRetryDialog"/>
    public void ShowBundleError(EPadError error, Action retry, bool isActiveCloseButton = false) => ShowRetryDialog(
        translation.GetText("Dialog.Error.Bundle.Title"), translation.GetText(CBundleManager.GetErrorMessage(error)), retry, isActiveCloseButton);
}
