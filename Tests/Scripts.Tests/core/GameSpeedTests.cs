/*
 * Checks the time controller, first by direct calls and then by the number pad keys of developers.
 * OriginalTimeScale is the chosen step, TimeScale what results from it: 1.3 times the step, or 0
 * during a pause.
 */
using Client;
using Engine;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class GameSpeedTests
{
    [Fact]
    public void The_speed_goes_through_its_steps_and_a_pause_stops_it()
    {
        using var actions = new CInputActions();
        var time = new CTimeController(actions);
        var changes = 0;
        time.OnTimescaleChange.AddListener(() => changes++);

        time.SetTimeScaleIndex(2);
        // Index 2 stands for step 3, which gives 3 × 1.3 = 3.9.
        Assert.Equal((3, 3 * 1.3f), (time.OriginalTimeScale, time.TimeScale));

        time.SetPaused(true);
        // Pausing twice counts once: one change for the speed and one for the pause make 2.
        time.SetPaused(true);
        Assert.Equal((3, 0, 2), (time.OriginalTimeScale, time.TimeScale, changes));

        // The menu runs at the slowest step, and the next fight again as the player has chosen.
        time.SetInitialMenuTimescale();
        Assert.Equal((1.3f, 2), (time.TimeScale, time.TimeScaleIndex));

        // An index below the range ends at 0.
        time.SetTimeScaleIndex(-1);
        Assert.Equal(0, time.TimeScaleIndex);
    }

    [Fact]
    public void Developers_change_it_with_keys()
    {
        using var game = Headless.Start();
        // Development mode is on only while the input actions are constructed, and is switched off
        // at once so that it does not stay on for other tests.
        App.IsDevelopment = true;
        using var actions = new CInputActions();
        App.IsDevelopment = false;
        actions.Enable();
        var time = new CTimeController(actions);

        game.Press(Key.Numpad3);
        game.Press(Key.NumpadPlus);
        Assert.Equal(5.1f, time.OriginalTimeScale, 0.001);

        game.Press(Key.Numpad0);
        // Minus at 0 must not lead to a negative speed.
        game.Press(Key.NumpadMinus);
        Assert.Equal(0, time.OriginalTimeScale);
    }
}
