using Engine;

namespace Client;

/// <summary>The page with all settings. Each row holds one control for each value that can be chosen.</summary>
public sealed class CSettingsMenu : Component
{
    private CSettings settings = null!;

    [Authored] private CSliderSettingView musicSlider = null!;
    [Authored] private CSliderSettingView sfxSlider = null!;
    [Authored] private SceneObject graphicButtons = null!;
    [Authored] private SceneObject framerateButtons = null!;
    [Authored] private SceneObject saveModeGraphicButtons = null!;
    [Authored] private SceneObject saveModeFramerateButtons = null!;
    [Authored] private SceneObject languageButtons = null!;
    [Authored] private CCheckboxSettingsView fpsCheckbox = null!;

    public void InitButtons()
    {
        Bind(graphicButtons, settings.Quality);
        Bind(framerateButtons, settings.FpsLock);
        Bind(saveModeGraphicButtons, settings.BatterySavingModeQuality);
        Bind(saveModeFramerateButtons, settings.BatterySavingModeFpsLock);
        Bind(languageButtons, settings.Language);
        sfxSlider.Init(settings.SfxVolume);
        musicSlider.Init(settings.MusicVolume);
        fpsCheckbox.Init(settings.ShowFps);
    }

    public void Apply() => settings.Apply();

    private static void Bind<T>(SceneObject row, CSetting<T> setting)
    {
        foreach (var button in row.GetAllInChildren<CSettingView<T>>())
            button.Init(setting);
    }

    private void Ctor(CSettings settings) => this.settings = settings;
}
