/*
 * Sets up ten idle figures and a looping fire once, then shows one place after another around them
 * and measures its frames at each quality. Figures and effect are shared by all places, so the
 * figures differ by scenery and quality alone. The eye carries both choices: it shows the place
 * and sets the quality.
 */
using System.Numerics;
using Client;
using ContentBuilder;
using Engine;
using Scripts.Tests;

namespace Benchmarks;

/// <summary>Frame times of places with ten figures and an effect, at each quality level. Needs a screen.</summary>
internal static class PlaceBenchmarks
{
    private static readonly string[] Places = ["ForestOfNoReturn", "Brnovia", "RealmOfDemons"];

    public static void Run()
    {
        using var game = Windowed.Start(1280, 720);
        game.DrawsAll = true;
        ContentBuild.Open();
        var eye = new SceneEye();
        FigureBenchmarks.AddTeams("Idle");
        PlayFire();
        game.Step();        // reads the player's settings, and with them his quality
        foreach (var name in Places)
            Measure(game, eye, name);
    }

    private static void PlayFire()
    {
        // Looped, so that the fire still burns when the last place is measured.
        var effect = new SceneObject("effect").Add<ParticleSystem>();
        (effect.Effect, effect.Caster, effect.Loop) = (Content.Find<Effect>("FireExplosion"), new Vector3(-5, 0, 0), true);
        // The first cell of the right team, where the figure with index 5 stands.
        effect.Transform.Position = new Vector3(2.5f, 0, 1.3f);
        effect.Play();
    }

    private static void Measure(GameRun game, SceneEye eye, string name)
    {
        eye.Show(name);
        for (var quality = EQuality.Low; quality <= EQuality.Ultra; quality++)
        {
            eye.Quality = quality;
            // Lets the new quality, and for the first one the new place, settle before the frames
            // count.
            game.Step(frames: 10);
            FrameTimes.Measure(game, $"{name}, quality {quality}");
        }
    }
}
