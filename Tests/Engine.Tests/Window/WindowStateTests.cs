/*
 * Checks on a real window that a pointer which was hidden or locked returns to its old place, and
 * that a window asked to be wider than the screen is cut to fit.
 */
namespace Engine.Tests;

[Collection("Engine")]
public sealed class WindowStateTests
{
    [WindowFact]
    public void The_pointer_comes_back_where_it_was_hidden_or_locked()
    {
        using var game = Windowed.Start(640, 360, readsDevices: true);
        game.Resize(500, 300);    // so that the pointer is not in the middle, where the window library likes to put it
        game.Step();
        var pointer = InputDevices.Mouse["position"];
        var at = pointer.Value;

        (Cursor.Visible, Cursor.Locked) = (false, false);
        game.Step();
        Cursor.Locked = true;
        game.Step(frames: 3);
        // Shows that the lock did move the pointer; otherwise its return below would prove
        // nothing.
        Assert.NotEqual(at, pointer.Value);

        (Cursor.Visible, Cursor.Locked) = (true, false);
        game.Step(frames: 2);
        Assert.Equal(at, pointer.Value);
        Cursor.Visible = false;
        game.Step();
        Cursor.Visible = true;
        game.Step(frames: 2);
        Assert.Equal(at, pointer.Value);
    }

    [WindowFact]
    public void A_window_opens_no_larger_than_the_screen()
    {
        using var game = Windowed.Start(20000, 300);
        game.Step(frames: 2);
        // Only the width is cut, and the height that fits stays as asked.
        Assert.InRange(Screen.Width, 300, 19999);
        Assert.Equal(300, Screen.Height);
    }
}
