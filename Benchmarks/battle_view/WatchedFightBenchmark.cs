using System.Globalization;
using Engine;
using Scripts.Tests;
using ServerData;

namespace Benchmarks;

/// <summary>Frame times of a fight at each quality level, and what it allocates while it goes on. Needs a screen.</summary>
internal static class WatchedFightBenchmark
{
    private const int Frames = 600;

    public static void Run()
    {
        WatchedFight watched;
        try
        {
            watched = new WatchedFight(ESceneId.Brnovia, quality: 0);
        }
        catch (InvalidOperationException fault)
        {
            Report.Line("left out", fault.Message);
            return;
        }

        using (watched)
        {
            for (var level = 0; level < Quality.Levels.Count; level++)
            {
                App.QualityLevel = level;
                watched.SkipToHit();
                watched.Game.Step(frames: 3);
                PlaceBenchmarks.Measure(watched.Game, $"five against five, quality {level}");
            }

            var bytes = GC.GetAllocatedBytesForCurrentThread();
            watched.Game.Step(Frames);
            bytes = (GC.GetAllocatedBytesForCurrentThread() - bytes) / Frames;
            Report.Line("ten seconds of fighting", string.Create(CultureInfo.InvariantCulture, $"{bytes} B a frame"));
        }
    }
}
