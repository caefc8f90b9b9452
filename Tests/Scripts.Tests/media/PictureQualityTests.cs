/*
 * Walks through the quality levels and compares the rows of the rendered picture, the glow and the
 * colour grading with a table. Now reads all three from the post-process controller.
 */
using Client;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class PictureQualityTests
{
    [Fact]
    public void Sharpness_glow_and_colours_follow_the_players_quality_at_once()
    {
        using var game = new TestGame();
        var settings = game.Resolve<CSettings>();
        var controller = game.Run.Find<CQrPostProcessController>();
        var (bloom, grading) = (controller.GetPostProcessModule<CQrPostProcessBloom>()!, controller.GetPostProcessModule<CQrPostProcessColorGrading>()!);
        (int Rows, bool Bloom, bool Grading) Now() => (controller.RenderInput!.GetConfig().height, bloom.IsEnabled, grading.IsEnabled);

        // The rows are checked for a window 1080 high, which Ultra uses in full.
        game.Run.Resize(1920, 1080);
        game.Run.Step();
        (EQuality Quality, (int, bool, bool) Expected)[] levels =
            [(EQuality.Low, (480, false, false)), (EQuality.Medium, (680, true, false)), (EQuality.High, (880, true, true)), (EQuality.Ultra, (1080, true, true))];
        foreach (var (quality, expected) in levels)
        {
            settings.Quality.Value = quality;
            // No step is run after the change, so it has to take effect at once.
            Assert.Equal(expected, Now());
        }

        settings.BatterySavingModeQuality.Value = EQuality.Low;
        // The player's own quality is still Ultra; the saving mode overrides it.
        settings.BatterySavingModeEnabled.Value = true;
        Assert.Equal((480, false, false), Now());
    }
}
