/*
 * Checks the way of a log line from the static debug class through a logger to the console hook.
 * The first test installs a logger that records its arguments and so shows the defaults of each
 * level. The other two use CEngineLogger with a listener set through CLogConsole.Use, which is
 * shared by the whole process, so they pass the test object as context and ignore foreign lines.
 */
namespace VornEngine.Core.Tests;

public class CDebugTests
{
    /// <summary>
    /// None is the default category. The gap leaves values such as 4 without a name, which a test
    /// below relies on.
    /// </summary>
    private enum ETestCategory
    {
        None,
        Harlo = 2,
    }

    /// <summary>
    /// Statics of a generic class exist once per type argument, so this private category keeps its
    /// logger apart from others.
    /// </summary>
    private sealed class CTestDebug : CDebugBase<ETestCategory>;

    private sealed class CTestLogger(List<string> lines) : CLogger<ETestCategory>
    {
        public override void Log(object? message, ELogLevel level, ETestCategory category = default, object? context = null, bool logStacktrace = true) =>
            lines.Add($"{level} {category} {message} {logStacktrace}");
    }

    [Fact]
    public void Lines_reach_the_installed_logger()
    {
        var lines = new List<string>();
        CTestDebug.Init(new CTestLogger(lines));

        CTestDebug.Log("a", ETestCategory.Harlo);
        CTestDebug.LogWarning("b", logStacktrace: false);
        CTestDebug.LogError("c");
        CTestDebug.LogFatal(null);

        // A stack trace is on by default for errors and fatal lines and off for information. The
        // null message leaves an empty place between two blanks.
        Assert.Equal(["Info Harlo a False", "Warning None b False", "Error None c True", "Fatal None  True"], lines);
    }

    [Fact]
    public void The_category_stands_before_the_message_and_threads_do_not_mix_their_lines()
    {
        var lines = new List<string>();
        CLogConsole.Use((level, line, about) =>
        {
            if (about != this)          // other tests log too
                return;
            lock (lines)
                lines.Add($"{level}: {line}");
        });
        var logger = new CEngineLogger<ETestCategory>();

        // The level None is dropped, so "lost" must not appear among the counted lines.
        logger.Log("lost", ELogLevel.None, context: this);
        Parallel.For(0, 1000, i =>
        {
            var category = (ETestCategory)(i % 3 * 2);      // none, named, without a name
            logger.Log("same", ELogLevel.Error, category, this);
        });

        // Parts of two lines mixed by the threads would show up here as an additional key.
        var counts = lines.CountBy(line => line).ToDictionary();
        Assert.Equal(["Error: 4 | same", "Error: Harlo | same", "Error: same"], counts.Keys.Order(StringComparer.Ordinal));
        // From 0 to 999, 334 numbers are divisible by 3, and those have the category None.
        Assert.Equal(334, counts["Error: same"]);
    }

    [Fact]
    public void Whoever_hears_of_a_line_may_wait_for_another_thread_that_logs()
    {
        var logger = new CEngineLogger<ETestCategory>();
        var isHeard = false;
        CLogConsole.Use((_, line, about) =>
        {
            // The second line is logged on another thread while the first is still being
            // delivered. A logger that held a lock during the call would let this wait run out
            // after ten seconds. The test for "first" keeps the handler from starting again.
            if (about == this && line == "first")
                isHeard = Task.Run(() => logger.Log("second", ELogLevel.Error)).Wait(TimeSpan.FromSeconds(10));
        });

        logger.Log("first", ELogLevel.Error, context: this);

        Assert.True(isHeard);
    }
}
