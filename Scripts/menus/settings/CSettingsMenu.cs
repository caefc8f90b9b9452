/*
 * Connects the controls on the settings page to the entries of CSettings. Most rows already
 * contain their buttons, which Bind finds and initialises; the language buttons are created from a
 * template, one per language. From then on each control writes its setting directly, and Apply is
 * called separately, by COptionsMenu when it closes or the game quits.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>The page with all settings. Each row holds one control for each value that can be chosen; the languages are those of the build.</summary>
public sealed class CSettingsMenu : Component
{
    private CSettings settings = null!;
    private CQrTranslation translation = null!;
    private IObjectInstatiator objectInstatiator = null!;

    [Authored] private CSliderSettingView musicSlider = null!;
    [Authored] private CSliderSettingView sfxSlider = null!;
    [Authored] private SceneObject graphicButtons = null!;
    [Authored] private SceneObject framerateButtons = null!;
    [Authored] private SceneObject saveModeGraphicButtons = null!;
    [Authored] private SceneObject saveModeFramerateButtons = null!;
    [Authored] private SceneObject languageButtons = null!;

    /// <summary>A template.</summary>
    [Authored] private CLanguageSettingsButtonView languageButton = null!;

    [Authored] private CCheckboxSettingsView fpsCheckbox = null!;

    /// <summary>
    /// Meant to run once per page: a second call would create another button for each language and
    /// add the listeners again.
    /// </summary>
    public void InitButtons()
    {
        Bind(graphicButtons, settings.Quality);
        Bind(framerateButtons, settings.FpsLock);
        Bind(saveModeGraphicButtons, settings.BatterySavingModeQuality);
        Bind(saveModeFramerateButtons, settings.BatterySavingModeFpsLock);
        // Each name comes with its language from the translation, so a language added there gets
        // its button without a change here.
        foreach (var (language, name) in translation.Languages)
            objectInstatiator.Instantiate(languageButton, languageButtons.Transform).Init(settings.Language, language, name);
        sfxSlider.Init(settings.SfxVolume);
        musicSlider.Init(settings.MusicVolume);
        fpsCheckbox.Init(settings.ShowFps);
    }

    public void Apply() => settings.Apply();

    private static void Bind<T>(SceneObject row, CSetting<T> setting)
    {
        // Searches by the setting's type, so a row bound to a frame rate lock finds only views
        // made for that type.
        foreach (var button in row.GetAllInChildren<CSettingView<T>>())
            button.Init(setting);
    }

    private void Ctor(CSettings settings, CQrTranslation translation, IObjectInstatiator objectInstatiator) =>
        (this.settings, this.translation, this.objectInstatiator) = (settings, translation, objectInstatiator);
}
