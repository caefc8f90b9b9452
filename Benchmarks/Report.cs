using System.Diagnostics;
using System.Globalization;

namespace Benchmarks;

/// <summary>Measures small pieces of work and prints one line for each.</summary>
internal static class Report
{
    private const int NameWidth = 60;
    private const int Batches = 7;
    private const double BatchMilliseconds = 40;

    public static void Heading(string subject) => Console.WriteLine($"\n{subject}");

    /// <summary>Prints time and allocation of one call, as it is once everything is warm: the fastest of several batches.</summary>
    public static void Measure(string name, Action work)
    {
        // The first rounds also give the runtime time to compile the code anew, for speed.
        var calls = 1;
        while (Milliseconds(work, calls) < BatchMilliseconds)
            calls *= 2;
        Thread.Sleep(200);
        Milliseconds(work, calls);

        var before = GC.GetAllocatedBytesForCurrentThread();
        var best = Enumerable.Range(0, Batches).Min(_ => Milliseconds(work, calls));
        var bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / ((double)calls * Batches);
        Line(name, $"{Text(best / calls),12} {bytes,10:0} B");
    }

    /// <summary>Prints a figure that was measured in another way.</summary>
    public static void Line(string name, string figure) => Console.WriteLine($"  {name.PadRight(NameWidth)} {figure}");

    private static double Milliseconds(Action work, int calls)
    {
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < calls; i++)
            work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    private static string Text(double milliseconds) => milliseconds switch
    {
        < 0.001 => string.Create(CultureInfo.InvariantCulture, $"{milliseconds * 1_000_000:0.0} ns"),
        < 1 => string.Create(CultureInfo.InvariantCulture, $"{milliseconds * 1000:0.00} µs"),
        _ => string.Create(CultureInfo.InvariantCulture, $"{milliseconds:0.00} ms"),
    };
}
