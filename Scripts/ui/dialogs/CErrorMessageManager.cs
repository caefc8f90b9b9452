using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Tells the player what went wrong and lets him try again or start anew.</summary>
public sealed class CErrorMessageManager
{
    private CDialogController dialogController = null!;
    private CQrTranslation translation = null!;
    private IScenes scenes = null!;

    /// <summary>The server has failed so that the game begins anew. The dialog that says so is on its way.</summary>
    public readonly CEvent OnError = new();

    /// <param name="action">What the button does, such as trying again; none restarts the game. Some errors leave no other way than that.</param>
    public void ShowErrorState(EErrorState state, Action? action = null)
    {
        if (IsWorthLogging(state))
            CDebug.LogError($"Server error: {state}");

        var shownState = IsTransportFailure(state) ? EErrorState.ClientOffline : state;
        var caption = shownState is EErrorState.ClientOffline or EErrorState.PlannedMaintenance ? EButtonText.Retry : EButtonText.Ok;
        var isOver = action == null || NeedsRestart(state);
        var answer = isOver ? scenes.LoadGameRestart : action;
        // The server saves on this machine.
        if (state == EErrorState.InternalServerError && Folders.MegabytesMissingToSave() is > 0 and var missing)
            Show(translation.GetText("Dialog.Error.Memory.Title"), translation.GetText("Dialog.Error.Memory.Message", missing), EButtonText.Retry, answer);
        else
            Show(translation.GetErrorTitle(shownState), translation.GetErrorText(shownState), caption, answer);
        if (isOver)
            OnError.Invoke();
    }

    /// <param name="action">What the button does besides closing the dialog.</param>
    public void ShowErrorMessage(string message, Action? action = null) => Show(translation.GetErrorTitle(EErrorState.None), message, action: action);

    public void ShowErrorTranslationKey(string key) => ShowErrorMessage(translation.GetText(key));

    public void ShowBanDialog() => Show(translation.GetBanMessageTitle(), translation.GetBanMessageText());

    /// <summary>There is no way on with an old version.</summary>
    public void ShowBadGameVersionDialog() => dialogController.ShowDialog(dialog => dialog
        .InitAsTwoButton(
            new CDialogMenu.SButtonSettings(EButtonText.Exit, Action: CExitHandler.ExitApp),
            new CDialogMenu.SButtonSettings(EButtonText.Update, Action: UpdateGame))
        .SetOnClose(CExitHandler.ExitApp)
        .SetTitle(translation.GetErrorTitle(EErrorState.BadGameVersion))
        .SetText(translation.GetErrorText(EErrorState.BadGameVersion)));

    public void ShowPurchasingInitFailed() => ShowErrorMessage(translation.GetPurchasingInitFailedText());

    public void ShowPurchaseProcessing() => Show(translation.GetWrongPurchaseStateTitle(), translation.GetWrongPurchaseStateText());

    private static void UpdateGame()
    {
        if (CVornEngine.GetStoreURL() is { Length: > 0 } page)
            App.OpenUrl(page);
        CExitHandler.ExitApp();
    }

    /// <summary>A player whose connection breaks off is no fault of the game.</summary>
    private static bool IsWorthLogging(EErrorState state) => state is not (
        EErrorState.None or EErrorState.ConnectionTimeout or EErrorState.ConnectionRejected or EErrorState.UnexpectedEndOfReadStream or EErrorState.ConnectionResetByPeer);

    /// <summary>For the player these are all one: the server cannot be reached.</summary>
    private static bool IsTransportFailure(EErrorState state) => state is
        EErrorState.ConnectionTimeout or EErrorState.ConnectionRejected or EErrorState.DataTransferError or EErrorState.UnexpectedEndOfReadStream
        or EErrorState.WriteMessageFailed or EErrorState.InvalidPrefix or EErrorState.ConnectionResetByPeer;

    private static bool NeedsRestart(EErrorState state) => state is EErrorState.InvalidCommunicationToken or EErrorState.InternalHitError or EErrorState.PlannedMaintenance;

    private void Show(string title, string text, EButtonText caption = EButtonText.Ok, Action? action = null) => dialogController.ShowDialog(dialog => dialog
        .InitAsOneButton(new CDialogMenu.SButtonSettings(caption, Action: action), isActiveCloseButton: false)
        .SetTitle(title)
        .SetText(text));

    private void Ctor(CDialogController dialogController, CQrTranslation translation, IScenes scenes)
    {
        this.dialogController = dialogController;
        this.translation = translation;
        this.scenes = scenes;
    }
}
