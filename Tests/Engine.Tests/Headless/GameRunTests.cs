/*
 * Tests the harness that the other tests lean on. Logged errors are weighed when a game is
 * disposed: one that was not expected throws, and so does an expected one that never came. A start
 * that fails must clean up after itself, and a second game is refused while one is running.
 */
namespace Engine.Tests;

[Collection("Engine")]
public sealed class GameRunTests
{
    [Fact]
    public void An_error_fails_a_test_unless_it_was_expected()
    {
        // There is no using here, as Dispose itself is what must throw.
        var game = Headless.Start();
        EngineLog.Write(LogType.Error, "the cake is burnt");
        Assert.Contains("the cake is burnt", Assert.Throws<GameRunException>(game.Dispose).Message, StringComparison.Ordinal);

        game = Headless.Start();
        game.Expect("burnt");
        Assert.Equal("The log misses an expected error: burnt", Assert.Throws<GameRunException>(game.Dispose).Message);

        game = Headless.Start();
        game.Expect("burnt");
        EngineLog.Write(LogType.Error, "the cake is burnt");
        game.Dispose();
    }

    [Fact]
    public void A_game_that_cannot_start_leaves_no_files_and_lets_the_next_one_start()
    {
        Assert.Throws<InvalidOperationException>(() => Headless.Start("", _ => throw new InvalidOperationException()));
        Assert.Empty(Directory.GetDirectories(Path.GetTempPath(), "game*"));

        using var next = Headless.Start();
        Assert.Throws<InvalidOperationException>(() => Headless.Start());
        Assert.Contains("within 1 seconds", Assert.Throws<GameRunException>(() => next.RunUntil(() => false, within: 1)).Message, StringComparison.Ordinal);
        // One frame belongs to the start, and the second of waiting took 60.
        Assert.Equal(1 + 60, Time.Frame);
    }
}
