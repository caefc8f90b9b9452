/*
 * Shows a message with one or two choices and wires up what a press does. A caller starts with
 * InitAsOneButton or InitAsTwoButton, which fill the buttons and end in Init; the setters come
 * after, because Init blanks the texts and drops the close callback. Handlers pile up on the
 * buttons' Click events, the caller's action ahead of CloseMenu, which asks the menu manager to
 * close. MenuCloseStart strips the handlers and hides the choices, so that the same dialog can be
 * set up again.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>The dialog of the game: a title, a text and one or two buttons. Every press closes it, after its action has run.</summary>
public sealed class CDialogMenu : CMenu
{
    private CQrTranslation translation = null!;
    private CPersistentMenuManager menuManager = null!;
    private CAudioController audioController = null!;
    private Action? onClose;

    [Authored] private SDialogButtonUi oneButtonChoiceButton;
    [Authored] private SDialogButtonUi leftButton;
    [Authored] private SDialogButtonUi rightButton;
    [Authored] private Button closeButton = null!;

    /// <summary>Everything behind the dialog.</summary>
    [Authored] private Button backgroundCloseButton = null!;

    [Authored] private Label title = null!;
    [Authored] private Label text = null!;
    [Authored] private Label leftText = null!;
    [Authored] private Label rightText = null!;
    [Authored] private Sprite greenSprite = null!;
    [Authored] private Sprite blueSprite = null!;

    /// <summary>
    /// Init adds CloseMenu to these and MenuCloseStart clears them, so a new button has to be
    /// listed here or it would neither close the dialog nor forget its old actions.
    /// </summary>
    private Button[] Buttons => [oneButtonChoiceButton.Button, leftButton.Button, rightButton.Button, closeButton, backgroundCloseButton];

    /// <param name="isActiveCloseButton">Without it the player has to choose the action, also by a click beside the dialog.</param>
    public CDialogMenu InitAsOneButton(SButtonSettings buttonSettings, bool isActiveCloseButton)
    {
        SetupButton(oneButtonChoiceButton, buttonSettings);
        closeButton.Object.SetActive(isActiveCloseButton);
        // Added before Init appends CloseMenu, so a click beside the dialog runs the action first.
        // With a close button shown, such a click only runs the close callback and closes.
        if (!isActiveCloseButton && buttonSettings.Action != null)
            backgroundCloseButton.Click.Add(buttonSettings.Action);
        return Init();
    }

    public CDialogMenu InitAsTwoButton(SButtonSettings leftSettings, SButtonSettings rightSettings)
    {
        // An earlier one-button dialog may have hidden it.
        closeButton.Object.SetActive(true);
        SetupButton(leftButton, leftSettings);
        SetupButton(rightButton, rightSettings);
        return Init();
    }

    public CDialogMenu SetTitle(string titleText)
    {
        title.Text = titleText;
        return this;
    }

    public CDialogMenu SetText(string content) => SetTexts(content, "", "");

    public CDialogMenu SetLeftRightText(string left, string right) => SetTexts("", left, right);

    /// <summary>Also runs when the player closes the dialog without choosing.</summary>
    public CDialogMenu SetOnClose(Action onClose)
    {
        // Only the close button and the background run this; the choice buttons do not.
        this.onClose = onClose;
        return this;
    }

    /// <summary>As if the player had pressed the close button.</summary>
    public void Close() => closeButton.Click.Raise();

    /// <summary>As if the player had clicked beside the dialog: what waits for the answer must not wait for ever.</summary>
    public override void Escape(Action<CMenuBase>? onComplete = null)
    {
        // Raising the click runs the same handlers as a real one, CloseMenu included; onComplete
        // is called once they have returned.
        backgroundCloseButton.Click.Raise();
        onComplete?.Invoke(this);
    }

    public void CloseMenu()
    {
        // SetupButton leaves the sprite alone for EButtonSprite.None, so the default colours are
        // put back here for the next dialog.
        rightButton.SetSpriteButton(greenSprite);
        leftButton.SetSpriteButton(blueSprite);
        oneButtonChoiceButton.SetSpriteButton(blueSprite);
        menuManager.CloseMenu(EMenuId.Dialog);
    }

    protected override void MenuCloseStart()
    {
        // Without this the next setup would add to the old handlers, and one press would run the
        // actions of both dialogs.
        foreach (var button in Buttons)
            button.Click.RemoveAll();
        HideButtons();
        base.MenuCloseStart();
    }

    private void Ctor(CQrTranslation translation, CPersistentMenuManager menuManager, CAudioController audioController)
    {
        this.translation = translation;
        this.menuManager = menuManager;
        this.audioController = audioController;
        // Setup only shows the buttons it needs and hides none, so all must start hidden.
        HideButtons();
    }

    private void HideButtons()
    {
        oneButtonChoiceButton.CanvasGroup.SetEnableCanvas(false);
        leftButton.CanvasGroup.SetEnableCanvas(false);
        rightButton.CanvasGroup.SetEnableCanvas(false);
    }

    private void SetupButton(SDialogButtonUi ui, SButtonSettings settings)
    {
        ui.ButtonText.Text = translation.GetButtonText(settings.ButtonText);
        ui.Button.Enabled = true;
        ui.CanvasGroup.SetEnableCanvas(true);
        // Any value other than None and Blue gives green.
        if (settings.ButtonSprite != EButtonSprite.None)
            ui.SetSpriteButton(settings.ButtonSprite == EButtonSprite.Blue ? blueSprite : greenSprite);
        if (settings.Action != null)
            ui.Button.Click.Add(settings.Action);
        ui.Button.Click.Add(audioController.PlayClickButton);
    }

    private CDialogMenu Init()
    {
        // Closing forgets what the buttons do, so it comes last.
        onClose = null;
        closeButton.Click.Add(RunOnClose);
        backgroundCloseButton.Click.Add(RunOnClose);
        foreach (var button in Buttons)
            button.Click.Add(CloseMenu);
        closeButton.Click.Add(audioController.PlayClickButton);
        // Clears what the previous dialog said.
        SetTitle("").SetText("");
        audioController.PlayClip(EAudioClipId.Ui_Error);
        return this;
    }

    /// <summary>
    /// Reads the field at the click, so SetOnClose still works after Init has added this handler.
    /// </summary>
    private void RunOnClose() => onClose?.Invoke();

    /// <summary>
    /// Writes all three labels, so the middle text and the left and right pair replace each other.
    /// </summary>
    private CDialogMenu SetTexts(string middle, string left, string right)
    {
        (text.Text, leftText.Text, rightText.Text) = (middle, left, right);
        return this;
    }

    /// <summary>What a button says and does.</summary>
    public readonly record struct SButtonSettings(EButtonText ButtonText, EButtonSprite ButtonSprite = EButtonSprite.None, Action? Action = null);

    public struct SDialogButtonUi
    {
        [Authored] private CanvasGroup canvasGroup;
        [Authored] private Button button;
        [Authored] private Image image;
        [Authored] private Label buttonText;

        public readonly CanvasGroup CanvasGroup => canvasGroup;
        public readonly Button Button => button;
        public readonly Label ButtonText => buttonText;

        /// <summary>
        /// Changes the shared Image, not the struct, so it also works on the copy that SetupButton
        /// receives.
        /// </summary>
        public readonly void SetSpriteButton(Sprite sprite) => image.Sprite = sprite;
    }
}
