/*
 * Checks the events and the posted work that App hands to a game. The headless game plays the
 * window's part: tests change focus or size through it and step it to let a frame run.
 */
namespace Engine.Tests;

[Collection("Engine")]
public sealed class AppTests : IDisposable
{
    private readonly GameRun game = Headless.Start();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Focus_and_pause_are_two_events()
    {
        var told = new List<string>();
        App.FocusChanged.Add(on => told.Add($"focus {on}"));
        App.PauseChanged.Add(on => told.Add($"pause {on}"));

        game.Focus(false);
        Assert.Equal(["focus False"], told);
        // Minimising tells only of the pause; the focus is already gone and is not told again.
        game.Minimise(true);
        game.Minimise(false);
        game.Focus(true);
        game.Step();
        Assert.Equal(["focus False", "pause True", "pause False", "focus True"], told);
    }

    [Fact]
    public void Posted_work_runs_in_its_order_in_one_frame_whatever_fails()
    {
        var done = new List<int>();
        var worker = new Thread(() =>
        {
            App.Post(Add(1));
            App.Post(() => throw new InvalidOperationException("broken"));
            App.Post(Add(2));
            // Work posted by running work waits for the next frame, so 3 is missing after the
            // first step.
            App.Post(() => App.Post(Add(3)));
        });
        worker.Start();
        worker.Join();
        game.Step();
        game.Expect("broken");
        Assert.Equal([1, 2], done);
        game.Step();
        Assert.Equal([1, 2, 3], done);

        Action Add(int number) => () => done.Add(number);
    }
}
