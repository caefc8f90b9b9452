/*
 * Derives the whole page from whether the account is anonymous, and runs the two actions a player
 * can take on it. Signing in goes through the migration handler, which gets Refresh as its
 * callback to redraw the page. Deleting passes through two dialogs in a row, and only the
 * confirmation in the second one sends the request to the server.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The page that tells whom the player's progress belongs to, signs the player in, and deletes the progress when asked twice.</summary>
public sealed class COptionsSaveProgressViewer : Component
{
    private CQrTranslation translation = null!;
    private CDialogController dialogController = null!;
    private CServerHits serverHits = null!;
    private CAnalytics analytics = null!;
    private CPlayer player = null!;
    private CFirebaseAuth auth = null!;
    private CQrFirebaseMigrationHandler migrationHandler = null!;

    [Authored] private Button deleteButton = null!;
    [Authored] private Button googlePlayButton = null!;
    [Authored] private CTweener signInTweener = null!;
    [Authored] private SceneObject uiArrow = null!;
    [Authored] private SceneObject exclamationObject = null!;
    [Authored] private SceneObject tickObject = null!;
    [Authored] private Label deviceText = null!;
    [Authored] private Label descriptionText = null!;
    [Authored] private Color deviceColor;
    [Authored] private Color loggedColor;

    public void Refresh()
    {
        migrationHandler.CountSignIn();
        var isLoggedIn = !auth.IsAnonymous;
        // The arrow and the pulsing button appear only while the current progression quest asks
        // for a sign-in and the player has not signed in yet.
        var isWanted = !isLoggedIn && player.ProgressionQuests.CurrentProgressionQuest.CheckMissionConfig<CSignInProgressionQuestConfig>();
        googlePlayButton.Object.SetActive(!isLoggedIn);
        // Undoes the lock that the click handler sets, so a player who is still anonymous after an
        // attempt can try again.
        googlePlayButton.Interactable = true;
        exclamationObject.SetActive(!isLoggedIn);
        tickObject.SetActive(isLoggedIn);
        uiArrow.SetActive(isWanted);
        // Refresh can run repeatedly while the page is shown, so a running tween is left alone and
        // not started a second time.
        if (!isWanted)
            signInTweener.Stop();
        else if (!signInTweener.IsTweening)
            signInTweener.Tween();
        deviceText.Color = isLoggedIn ? loggedColor : deviceColor;
        deviceText.Text = translation.GetText(isLoggedIn ? "Options.Profile.GooglePlay" : "Options.Profile.Device");
        descriptionText.Text = translation.GetText(isLoggedIn ? "Options.Profile.ProgressSaved.GooglePlay" : "Options.Profile.ProgressNotSaved.Text");
    }

    private void Ctor(
        CQrTranslation translation, CDialogController dialogController, CServerHits serverHits, CAnalytics analytics, CPlayer player,
        CFirebaseAuth auth, CQrFirebaseMigrationHandler migrationHandler)
    {
        (this.translation, this.dialogController, this.serverHits, this.analytics) = (translation, dialogController, serverHits, analytics);
        (this.player, this.auth, this.migrationHandler) = (player, auth, migrationHandler);
        Listen(googlePlayButton.Click, OnGooglePlayButtonClick);
        Listen(deleteButton.Click, OnDeleteButtonClick);
    }

    private void OnGooglePlayButtonClick()
    {
        // Blocks a second click while the sign-in is under way; Refresh lifts the block.
        googlePlayButton.Interactable = false;
        migrationHandler.SignIn(Refresh);
    }

    private void OnDeleteButtonClick() => Ask("Options.DeleteSave.Title", "Options.DeleteSave.Text", AskAgain);

    /// <summary>
    /// Confirming the first dialog only opens this second one, with its own texts; nothing has been
    /// deleted at this point.
    /// </summary>
    private void AskAgain() => Ask("Options.DeleteSave.Title.2", "Options.DeleteSave.Text.2", DeleteSave);

    /// <summary>
    /// Keeping the progress and closing the dialog both end in KeepSave, while the other button
    /// runs the step passed in as delete.
    /// </summary>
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
        // Reported before the exit, since the app is about to quit.
        analytics.DeletePlayer(true);
        CExitHandler.ExitApp();
    });
}
