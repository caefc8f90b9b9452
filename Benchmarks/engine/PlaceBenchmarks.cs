using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using ContentBuilder;
using Engine;

namespace Benchmarks;

/// <summary>Frame times of places with ten figures and an effect, at each quality level. Needs a screen.</summary>
internal static class PlaceBenchmarks
{
    private const int Width = 1280;
    private const int Height = 720;
    private const int Frames = 60;

    private static readonly string[] Places = ["ForestOfNoReturn", "Brnovia", "RealmOfDemons"];
    private static readonly string[] Heroes = ["Samurai", "Paladin", "Witch", "Archmage", "Peasant", "Goblin", "Yeti", "BonyWarrior", "DireWolf", "FlyingSkull"];
    private static readonly Vector2[] Cells = [new(2.5f, 1.3f), new(2.3f, -1.35f), new(5.1f, 2.5f), new(4.9f, -0.1f), new(4.7f, -2.7f)];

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
        OpenBundles();
        var camera = new SceneObject("camera").Add<Camera>();
        camera.Object.Add<PostProcessing>();
        AddFigures();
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

    /// <summary>The fastest frame, since other work on the machine only ever adds time; reading a pixel waits until it is drawn.</summary>
    private static void Measure(GameRun game, string name)
    {
        var device = GraphicsDevice.Current;
        var fastest = double.MaxValue;
        var processor = Process.GetCurrentProcess().TotalProcessorTime;
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Frames; i++)
        {
            var start = Stopwatch.GetTimestamp();
            game.Step();
            device.Flush();
            fastest = Math.Min(fastest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        bytes = (GC.GetAllocatedBytesForCurrentThread() - bytes) / Frames;
        processor = (Process.GetCurrentProcess().TotalProcessorTime - processor) / Frames;
        Report.Line(name, string.Create(CultureInfo.InvariantCulture,
            $"{fastest,9:0.00} ms {bytes,10} B {device.DrawCalls,5} draw calls {processor.TotalMilliseconds,6:0} ms on all cores"));
    }

    private static void OpenBundles()
    {
        var content = ContentBuild.Ensure();
        foreach (var bundle in BundleIndex.Read(content.Folder).Bundles)
            Bundle.OpenNow(Path.Combine(content.Folder, bundle.FileName), bundle.Checksum);
    }

    private static void AddFigures()
    {
        for (var i = 0; i < Heroes.Length; i++)
        {
            if (Content.Find<Animator>(Heroes[i]) is not { } template)
                continue;

            var (side, cell) = (i < Cells.Length ? -1 : 1, Cells[i % Cells.Length]);
            var figure = Objects.Copy(template).Transform;
            figure.Position = new Vector3(cell.X * side, 0, cell.Y);
            figure.Euler = new Vector3(0, -90 * side, 0);
        }
    }
}
