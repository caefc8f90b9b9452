using System.Collections;
using Engine;

namespace Client;

/// <summary>The page that tells where the player's progress is kept, and deletes it when asked twice.</summary>
public sealed class COptionsSaveProgressViewer : Component
{
    private CQrTranslation translation = null!;
    private CDialogController dialogController = null!;
    private CServerHits serverHits = null!;
    private CAnalytics analytics = null!;

    [Authored] private Button deleteButton = null!;

    private void Ctor(CQrTranslation translation, CDialogController dialogController, CServerHits serverHits, CAnalytics analytics)
    {
        (this.translation, this.dialogController, this.serverHits, this.analytics) = (translation, dialogController, serverHits, analytics);
        Listen(deleteButton.Click, OnDeleteButtonClick);
    }

    private void OnDeleteButtonClick() => Ask("Options.DeleteSave.Title", "Options.DeleteSave.Text", () => Run(OpenSecondDeleteDialog()));

    /// <summary>The first dialog closes after its button's action, and would take this one with it.</summary>
    private IEnumerator OpenSecondDeleteDialog()
    {
        yield return null;
        Ask("Options.DeleteSave.Title.2", "Options.DeleteSave.Text.2", DeleteSave);
    }

    private void Ask(string title, string text, Action delete) => dialogController.ShowDialog(dialog => dialog
        .InitAsTwoButton(
            new CDialogMenu.SButtonSettings(EButtonText.KeepProgress, EButtonSprite.Green, KeepSave),
            new CDialogMenu.SButtonSettings(EButtonText.DeleteSave, EButtonSprite.Blue, delete))
        .SetOnClose(KeepSave)
        .SetTitle(translation.GetText(title))
        .SetText(translation.GetText(text)));

    private void KeepSave() => analytics.DeletePlayer(false);

    /// <summary>Without the server's answer the game stays open: the player may still be there.</summary>
    private void DeleteSave() => serverHits.DeletePlayer(_ =>
    {
        analytics.DeletePlayer(true);
        CExitHandler.ExitApp();
    });
}
