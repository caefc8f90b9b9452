using System.Globalization;
using Engine;
using VornEngine;

namespace Benchmarks;

/// <summary>
/// Tells what each part of a frame costs on all cores together: by how much frames get cheaper without it. The parts take
/// turns, so that whatever happens in the scene meets all of them alike.
/// </summary>
internal static class FrameParts
{
    private const int Rounds = 5, FramesToSettle = 2, Frames = 4;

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
        var costs = new double[Parts.Length];
        App.TargetFrameRate = FrameTimes.AsFastAsPossible;
        for (var round = 0; round < Rounds; round++)
            for (var i = 0; i < Parts.Length; i++)
                costs[i] += MeasureWithout([.. Parts[i].Find().Where(part => part.Enabled)], game) / Rounds;

        for (var i = 1; i < Parts.Length; i++)
            Report.Line($"  of it {Parts[i].Name}", string.Create(CultureInfo.InvariantCulture, $"{Math.Max(0, costs[0] - costs[i]),67:0} ms on all cores"));
    }

    private static double MeasureWithout(Component[] part, GameRun game)
    {
        Array.ForEach(part, component => component.Enabled = false);
        game.Step(FramesToSettle);
        GraphicsDevice.Current.Flush();
        var start = Environment.CpuUsage.TotalTime;
        game.Step(Frames);
        GraphicsDevice.Current.Flush();
        var cost = (Environment.CpuUsage.TotalTime - start).TotalMilliseconds / Frames;
        Array.ForEach(part.Where(component => component.Exists()).ToArray(), component => component.Enabled = true);
        return cost;
    }
}
