/*
 * Checks that log entries reach all listeners, whatever one of them does and whichever thread
 * writes. Three listeners are added in this order: one throws, one answers a warning with another
 * warning, and one notes the text.
 */
namespace Engine.Tests;

[Collection("Engine")]
public sealed class LogTests : IDisposable
{
    private readonly List<string> heard = [];

    public LogTests()
    {
        VornEngine.StaticState.Restart();
        EngineLog.Received += Throw;
        EngineLog.Received += Answer;
        EngineLog.Received += Note;
    }

    public void Dispose()
    {
        // The event is static and would otherwise keep this test's listeners for the next one.
        EngineLog.Received -= Throw;
        EngineLog.Received -= Answer;
        EngineLog.Received -= Note;
    }

    [Fact]
    public void A_listener_that_throws_or_writes_itself_keeps_nobody_from_the_entry()
    {
        EngineLog.Write(LogType.Warning, "low on oil");

        Assert.Contains("low on oil", heard);
        Assert.Contains("I heard: low on oil", heard);
        Assert.Contains("InvalidOperationException: deaf", heard);
        // Each answer is a warning too and would call for another without end; the upper limit
        // shows that the log stops this.
        Assert.InRange(heard.Count, 3, 10);
    }

    [Fact]
    public void Every_thread_is_heard_once()
    {
        Parallel.For(0, 500, i => EngineLog.Write(LogType.Log, $"line {i}"));

        Assert.Equal(500, heard.Count(line => line.StartsWith("line ", StringComparison.Ordinal)));
    }

    private static void Throw(string text, string stack, LogType type) => throw new InvalidOperationException("deaf");

    private static void Answer(string text, string stack, LogType type)
    {
        if (type == LogType.Warning)
            EngineLog.Write(LogType.Warning, "I heard: " + text);
    }

    private void Note(string text, string stack, LogType type)
    {
        // Entries come from several threads at once, and a List cannot take that.
        lock (heard)
            heard.Add(text);
    }
}
