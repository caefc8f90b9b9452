/*
 * Checks which quality a machine starts with, when changed settings take effect, and what survives
 * a restart. Values are set through CSettings and read back from App, where the engine sees them;
 * Restart then shows what had been saved.
 */
using Client;
using Engine;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class SettingsTests
{
    /// <summary>
    /// Memory and graphics level both limit the result: 4096 MB give Low even at level 2, while
    /// with 6144 MB the level decides, from Low at 0 over Medium at 1 to High from 2 on.
    /// </summary>
    [Theory]
    [InlineData(4096, 2, EQuality.Low)]
    [InlineData(6144, 2, EQuality.High)]
    [InlineData(6144, 3, EQuality.High)]       // the finest picture is the player's own wish
    [InlineData(6144, 0, EQuality.Low)]        // much memory does not draw faster
    [InlineData(6144, 1, EQuality.Medium)]
    public void The_first_picture_suits_the_machine(int megabytes, int level, EQuality quality) => Assert.Equal(quality, CSettings.FirstQuality(megabytes, level));

    [Fact]
    public void Settings_take_effect_at_once_and_return_with_the_next_start()
    {
        using var game = new TestGame();
        var settings = game.Resolve<CSettings>();
        // Has no effect yet, as the battery saving mode is still off; the frame rate follows
        // FpsLock.
        settings.BatterySavingModeFpsLock.Value = EFpsLock.Fps15;
        settings.Quality.Value = EQuality.High;
        settings.FpsLock.Value = EFpsLock.Fps60;
        settings.MusicVolume.Value = 0.25f;
        Assert.Equal((2, 60), (App.QualityLevel, App.TargetFrameRate));

        settings.BatterySavingModeEnabled.Value = true;
        settings.Quality.Value = EQuality.Medium;
        // The battery saving mode overrides both: quality level 0 and 15 frames, although Medium
        // and 60 are chosen.
        Assert.Equal((0, 15), (App.QualityLevel, App.TargetFrameRate));
        settings.Apply();
        game.Restart();

        // The settings are resolved anew, since the old object belongs to the game before the
        // restart.
        settings = game.Resolve<CSettings>();
        Assert.Equal((EQuality.Medium, EFpsLock.Fps60, 0.25f), (settings.CurrentQuality, settings.CurrentFpsLock, settings.MusicVolume.Value));
        // Medium is level 1 and 60 frames are back, so the battery saving mode has not outlasted
        // the restart, while the choices made beside it have.
        Assert.Equal((1, 60), (App.QualityLevel, App.TargetFrameRate));
    }

    [Fact]
    public void Values_that_nobody_knows_give_way_to_the_first_ones()
    {
        using var game = new TestGame();
        var first = game.Resolve<CSettings>().Quality.Value;
        // Saved past CSettings, which is how an undefined quality, a lock of None and a volume
        // that is not a number get into the file.
        game.Resolve<CSaveController>().Settings.Save(new CSettingsData { Quality = (EQuality)7, FpsLock = EFpsLock.None, SfxVolume = float.NaN, MusicVolume = 0.1f });
        game.Restart();

        var settings = game.Resolve<CSettings>();
        // Each bad value is replaced on its own; the valid music volume of 0.1 is kept.
        Assert.Equal((first, EFpsLock.Max, 0.8f, 0.1f), (settings.Quality.Value, settings.FpsLock.Value, settings.SfxVolume.Value, settings.MusicVolume.Value));
    }
}
