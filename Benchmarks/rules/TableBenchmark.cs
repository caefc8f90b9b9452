using System.Diagnostics;
using System.Reflection;
using ServerData;

namespace Benchmarks;

/// <summary>How long the tables of the rules take to build.</summary>
internal static class TableBenchmark
{
    public static void Run()
    {
        Report.Line("build all tables, with the code compiled on the way", $"{BuildAllTables(),9:0.00} ms");
        Report.Line("build all tables, with the code at hand", $"{Enumerable.Range(0, 20).Min(_ => BuildAllTables()),9:0.00} ms");
    }

    /// <summary>A new thread has none of the tables yet.</summary>
    private static double BuildAllTables()
    {
        var milliseconds = 0.0;
        var thread = new Thread(() =>
        {
            var start = Stopwatch.GetTimestamp();
            foreach (var table in typeof(CGameValuesConfig).GetProperties(BindingFlags.Public | BindingFlags.Static))
                table.GetValue(null);
            milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        });
        thread.Start();
        thread.Join();
        return milliseconds;
    }
}
