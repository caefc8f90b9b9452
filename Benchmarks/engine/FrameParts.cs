using System.Diagnostics;
using System.Globalization;
using Engine;
using VornEngine;

namespace Benchmarks;

/// <summary>
/// Tells what each part of a frame costs: by how much the fastest frame gets shorter without it. The parts take turns, so
/// that other work on the machine meets all of them alike.
/// </summary>
internal static class FrameParts
{
    private const int Rounds = 12, FramesToSettle = 3, Frames = 4;

    private static readonly (string Name, Func<IEnumerable<Component>> Find)[] Parts =
    [
        ("all", () => []),
        ("figures", () => Objects.FindAll<SkinnedRenderer>()),
        ("scenery", () => Objects.FindAll<Scenery>()),
        ("effects", () => Objects.FindAll<ParticleSystem>()),
        ("finishing the picture", () => Objects.FindAll<CPostProcessController>()),
        ("canvases", () => Objects.FindAll<Canvas>()),
    ];

    public static void Measure(GameRun game)
    {
        var fastest = new double[Parts.Length];
        Array.Fill(fastest, double.MaxValue);
        App.TargetFrameRate = FrameTimes.AsFastAsPossible;
        for (var round = 0; round < Rounds; round++)
            for (var i = 0; i < Parts.Length; i++)
                fastest[i] = Math.Min(fastest[i], MeasureWithout([.. Parts[i].Find().Where(part => part.Enabled)], game));

        for (var i = 1; i < Parts.Length; i++)
            Report.Line($"  of it {Parts[i].Name}", string.Create(CultureInfo.InvariantCulture, $"{Math.Max(0, fastest[0] - fastest[i]),9:0.00} ms"));
    }

    private static double MeasureWithout(Component[] part, GameRun game)
    {
        Array.ForEach(part, component => component.Enabled = false);
        game.Step(FramesToSettle);
        GraphicsDevice.Current.Flush();
        var fastest = double.MaxValue;
        for (var i = 0; i < Frames; i++)
        {
            var start = Stopwatch.GetTimestamp();
            game.Step();
            GraphicsDevice.Current.Flush();
            fastest = Math.Min(fastest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        Array.ForEach(part.Where(component => component.Exists()).ToArray(), component => component.Enabled = true);
        return fastest;
    }
}
