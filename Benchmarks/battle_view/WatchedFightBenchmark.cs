using System.Diagnostics;
using System.Globalization;
using Client;
using Engine;
using Scripts.Tests;
using ServerData;

namespace Benchmarks;

/// <summary>Frame times of a fight at each quality level, what it allocates while it goes on, and changes from place to place. Needs a screen.</summary>
internal static class WatchedFightBenchmark
{
    private const int Frames = 300;

    /// <summary>The first frames in a new place still tidy up after the last one.</summary>
    private const int FramesOfArrival = 20;

    private static readonly ESceneId[] NextPlaces = [ESceneId.ForestOfNoReturn, ESceneId.RealmOfDemons];

    public static void Run()
    {
        using var watched = new WatchedFight(ESceneId.Brnovia);
        watched.Game.DrawsAll = true;
        for (var quality = EQuality.Low; quality <= EQuality.Ultra; quality++)
        {
            watched.Quality = quality;
            watched.SkipToHit();
            watched.Game.Step(frames: 3);
            FrameTimes.Measure(watched.Game, $"five against five, quality {quality}");
            FrameParts.Measure(watched.Game);
        }

        var bytes = GC.GetAllocatedBytesForCurrentThread();
        watched.Game.Step(Frames);
        bytes = (GC.GetAllocatedBytesForCurrentThread() - bytes) / Frames;
        Report.Line("five seconds of fighting", string.Create(CultureInfo.InvariantCulture, $"{bytes} B a frame"));

        watched.Quality = EQuality.Low;
        foreach (var place in NextPlaces)
            MeasureChange(watched.Game, place);
    }

    /// <summary>From the wish to be elsewhere until the scene there stands, and the longest frame on the way and shortly after.</summary>
    private static void MeasureChange(GameRun game, ESceneId place)
    {
        var services = ProjectContext.Current!.Container;
        var scenes = services.Resolve<CSceneManager>();
        var duration = 0.0;
        var start = Stopwatch.GetTimestamp();
        scenes.LoadScene(services.Resolve<CSceneConfigManager>().GetConfig(place)!, null, null, () =>
        {
            duration = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }, useLoadingScreen: false);

        var longest = 0.0;
        for (var frames = 0; frames < FramesOfArrival; frames += duration > 0 ? 1 : 0)
        {
            var frame = Stopwatch.GetTimestamp();
            game.StepInRealTime();
            GraphicsDevice.Current.Flush();
            longest = Math.Max(longest, Stopwatch.GetElapsedTime(frame).TotalMilliseconds);
        }
        Report.Line($"change to {place}", string.Create(CultureInfo.InvariantCulture, $"{duration,9:0} ms, the longest frame {longest:0} ms"));
    }
}
