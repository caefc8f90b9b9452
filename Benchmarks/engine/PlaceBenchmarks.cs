using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using Engine;

namespace Benchmarks;

/// <summary>Frame times of places with ten figures and an effect, at each quality level. Needs a screen.</summary>
internal static class PlaceBenchmarks
{
    private const int Width = 1280;
    private const int Height = 720;
    private const int Frames = 60;

    private static readonly string[] Places = ["ForestOfNoReturn", "Brnovia", "RealmOfDemons"];

    public static void Run()
    {
        WindowHost host;
        try
        {
            host = new WindowHost("Benchmarks", Width, Height);
        }
        catch (InvalidOperationException fault)
        {
            Report.Line("left out", fault.Message);
            return;
        }

        using var game = new GameRun(host, "");
        FigureBenchmarks.OpenBundles();
        var camera = new SceneObject("camera").Add<Camera>();
        camera.Object.Add<PostProcessing>();
        FigureBenchmarks.AddTeams("Idle");
        var effect = new SceneObject("effect").Add<ParticleSystem>();
        (effect.Effect, effect.Caster, effect.Loop) = (Content.Find<Effect>("FireBall"), new Vector3(-5, 0, 0), true);
        effect.Transform.Position = new Vector3(2.5f, 0, 1.3f);
        effect.Play();

        foreach (var name in Places)
        {
            var scenery = new SceneObject(name) { Layer = 0 };
            scenery.SetActive(false);
            var place = scenery.Add<Scenery>().Place = Content.Find<Place>(name)!;
            scenery.SetActive(true);
            camera.FieldOfView = place.FieldOfView;
            camera.Transform.Position = place.Eye;
            camera.Transform.LookAt(place.LookAt);
            for (var level = 0; level < Quality.Levels.Count; level++)
            {
                App.QualityLevel = level;
                game.Step(frames: 10);
                Measure(game, $"{name}, quality {level}");
            }
            Objects.Destroy(scenery);
            game.Step();
        }
    }

    /// <summary>
    /// The fastest frame, since other work on the machine only ever adds time, and what half of the frames stay below in
    /// bytes: in a few of them something begins.
    /// </summary>
    internal static void Measure(GameRun game, string name)
    {
        var device = GraphicsDevice.Current;
        var fastest = double.MaxValue;
        var processor = Process.GetCurrentProcess().TotalProcessorTime;
        var bytes = new long[Frames];
        for (var i = 0; i < Frames; i++)
        {
            var start = Stopwatch.GetTimestamp();
            var before = GC.GetAllocatedBytesForCurrentThread();
            game.Step();
            device.Flush();
            bytes[i] = GC.GetAllocatedBytesForCurrentThread() - before;
            fastest = Math.Min(fastest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        Array.Sort(bytes);
        processor = (Process.GetCurrentProcess().TotalProcessorTime - processor) / Frames;
        Report.Line(name, string.Create(CultureInfo.InvariantCulture,
            $"{fastest,9:0.00} ms {bytes[Frames / 2],10} B {device.DrawCalls,5} draw calls {processor.TotalMilliseconds,6:0} ms on all cores"));
    }
}
