using System.Diagnostics;
using System.Reflection;
using ServerData;

namespace Benchmarks;

/// <summary>How long the tables of the rules take to build, with the code compiled on the way. Each is built once.</summary>
internal static class TableBenchmark
{
    public static void Run()
    {
        var start = Stopwatch.GetTimestamp();
        foreach (var table in typeof(CGameValuesConfig).GetProperties(BindingFlags.Public | BindingFlags.Static))
            table.GetValue(null);
        Report.Line("build all tables", $"{Stopwatch.GetElapsedTime(start).TotalMilliseconds,9:0.00} ms");
    }
}
