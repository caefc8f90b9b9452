using Client;

namespace Scripts.Tests;

public sealed class GameSpeedTests
{
    [Fact]
    public void The_speed_goes_through_its_steps_and_a_pause_stops_it()
    {
        var time = new CTimeController();
        var changes = 0;
        time.OnTimescaleChange.AddListener(() => changes++);

        time.SetTimeScaleIndex(2);
        Assert.Equal((3, 3 * 1.3f), (time.OriginalTimeScale, time.TimeScale));

        time.SetPaused(true);
        time.SetPaused(true);
        Assert.Equal((3, 0, 2), (time.OriginalTimeScale, time.TimeScale, changes));

        // The menu runs at the slowest step, and the next fight again as the player has chosen.
        time.SetInitialMenuTimescale();
        Assert.Equal((1.3f, 2), (time.TimeScale, time.TimeScaleIndex));

        time.SetTimeScaleIndex(-1);
        Assert.Equal(0, time.TimeScaleIndex);
    }
}
