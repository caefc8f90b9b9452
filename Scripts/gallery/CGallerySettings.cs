/*
 * Ties two sliders and a toggle to the player's settings, so that each change is written there at
 * once.
 */
using Engine;

namespace Client;

/// <summary>Lets the player of the gallery change how loud the game is.</summary>
public sealed class CGallerySettings : Component
{
    private CSettings settings = null!;

    [Authored] private Slider music = null!;
    [Authored] private Slider effects = null!;
    [Authored] private Toggle showFps = null!;

    private void Ctor(CSettings settings)
    {
        this.settings = settings;
        // The controls take the stored values before anybody listens, so filling them in does not
        // write to the settings.
        music.Value = settings.MusicVolume.Value;
        effects.Value = settings.SfxVolume.Value;
        showFps.IsOn = settings.ShowFps.Value;
        music.Changed.Add(value => settings.MusicVolume.Value = value);
        effects.Changed.Add(value => settings.SfxVolume.Value = value);
        showFps.Changed.Add(isOn => settings.ShowFps.Value = isOn);
    }
}
