using System.Numerics;
using ContentBuilder;
using Engine;

namespace Benchmarks;

/// <summary>Frame times of places with ten figures and an effect, at each quality level. Needs a screen.</summary>
internal static class PlaceBenchmarks
{
    private static readonly string[] Places = ["ForestOfNoReturn", "Brnovia", "RealmOfDemons"];

    public static void Run()
    {
        using var game = Windowed.Start(1280, 720);
        ContentBuild.Open();
        var camera = new SceneObject("camera").Add<Camera>();
        camera.Object.Add<PostProcessing>();
        FigureBenchmarks.AddTeams("Idle");
        PlayFireBalls();
        foreach (var name in Places)
            Measure(game, camera, name);
    }

    private static void PlayFireBalls()
    {
        var effect = new SceneObject("effect").Add<ParticleSystem>();
        (effect.Effect, effect.Caster, effect.Loop) = (Content.Find<Effect>("FireBall"), new Vector3(-5, 0, 0), true);
        effect.Transform.Position = new Vector3(2.5f, 0, 1.3f);
        effect.Play();
    }

    private static void Measure(GameRun game, Camera camera, string name)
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
            FrameTimes.Measure(game, $"{name}, quality {level}");
        }
        Objects.Destroy(scenery);
        game.Step();
    }
}
