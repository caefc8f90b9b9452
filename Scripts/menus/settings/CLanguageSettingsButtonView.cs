/*
 * Offers one language as a radio button and puts a dialog between the click and the change.
 * Confirming writes the setting, applies it and quits the game; cancelling or closing the dialog
 * leaves the setting alone and restores the marks.
 */
using Engine;

namespace Client;

/// <summary>A language. The game speaks it from its next start on, so the player is asked first.</summary>
public sealed class CLanguageSettingsButtonView : CRadioButtonSettingView<ELanguage>
{
    private CQrTranslation translation = null!;
    private CDialogController dialogController = null!;
    private CSettings settings = null!;

    /// <param name="name">In that language.</param>
    public void Init(CSetting<ELanguage> setting, ELanguage language, string name)
    {
        Value = language;
        Object.Name = language.ToString().ToLowerInvariant();
        Object.GetInChildren<Label>()!.Text = name;
        // Value has to be set by now, because the base Init compares it with the setting to mark
        // the current language.
        Init(setting);
    }

    protected override void Choose() => dialogController.ShowDialog(dialog => dialog
        .InitAsTwoButton(
            new CDialogMenu.SButtonSettings(EButtonText.Cancel, EButtonSprite.Green, MarkOldLanguage),
            new CDialogMenu.SButtonSettings(EButtonText.Ok, EButtonSprite.Blue, SetLanguage))
        .SetOnClose(MarkOldLanguage)
        .SetTitle(translation.GetText("Options.Settings.Language.Title"))
        .SetText(translation.GetText("Options.Settings.Language.Body")));

    private void SetLanguage()
    {
        Setting.Value = Value;
        settings.Apply();
        CExitHandler.ExitApp();
    }

    /// <summary>
    /// Raises the event with the unchanged value, so that the button of the language still in force
    /// switches its toggle on again.
    /// </summary>
    private void MarkOldLanguage() => Setting.OnChanged.Invoke(Setting.Value);

    private void Ctor(CQrTranslation translation, CDialogController dialogController, CSettings settings) =>
        (this.translation, this.dialogController, this.settings) = (translation, dialogController, settings);
}
