using System.Diagnostics;
using System.Globalization;
using Engine;

namespace Benchmarks;

/// <summary>What the frames of a window cost.</summary>
internal static class FrameTimes
{
    /// <summary>Otherwise the window waits, and no frame is shorter than its rate allows.</summary>
    public const int AsFastAsPossible = 2000;

    private const int Frames = 60;

    /// <summary>A frame may begin before the last one is drawn, so a single one tells too little.</summary>
    private const int FramesTogether = 5;

    /// <summary>
    /// Prints what a frame takes in the fastest run of a few, since other work on the machine only ever adds time, and what half of the frames stay below
    /// in bytes: in a few of them something begins.
    /// </summary>
    public static void Measure(GameRun game, string name)
    {
        App.TargetFrameRate = AsFastAsPossible;
        var device = GraphicsDevice.Current;
        var fastest = double.MaxValue;
        var bytes = new long[Frames];
        game.Step();
        var processor = Process.GetCurrentProcess().TotalProcessorTime;
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < Frames; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            game.Step();
            bytes[i] = GC.GetAllocatedBytesForCurrentThread() - before;
            if ((i + 1) % FramesTogether != 0)
                continue;

            fastest = Math.Min(fastest, Stopwatch.GetElapsedTime(start).TotalMilliseconds / FramesTogether);
            start = Stopwatch.GetTimestamp();
        }
        Array.Sort(bytes);
        processor = (Process.GetCurrentProcess().TotalProcessorTime - processor) / Frames;
        Report.Line(name, string.Create(CultureInfo.InvariantCulture,
            $"{fastest,9:0.00} ms {bytes[Frames / 2],10} B {device.DrawCalls,5} draw calls {processor.TotalMilliseconds,6:0} ms on all cores"));
    }
}
