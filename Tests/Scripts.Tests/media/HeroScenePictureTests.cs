/*
 * Loads the faction scenes beside the running game and takes pictures of the heroes in them. The
 * first test leaves its pictures to be looked at, with Shoot placing, framing and removing each
 * hero. The second measures brightness while the view turns. Both need a real window and switch
 * off the damping of the camera, so that each picture shows it at its goal.
 */
using System.Numerics;
using Client;
using Engine;

namespace Scripts.Tests;

/// <summary>Pictures of all heroes in the scenes of their factions, for people to look at.</summary>
[Collection("Engine")]
public sealed class HeroScenePictureTests
{
    private const int Sides = 4;

    [WindowFact]
    public void Every_hero_fits_into_the_scene_of_its_faction()
    {
        using var game = new TestGame(window: true);
        game.Resolve<CSettings>().Quality.Value = EQuality.High;
        game.Run.Resize(640, 360);
        // Hides the menus, which would otherwise cover the scene.
        game.Menus.Object.Get<Canvas>()!.Enabled = false;
        // Grouped by faction, so each scene is loaded once for all its heroes. Bosses are left
        // out.
        foreach (var heroes in game.Resolve<CHeroConfigManager>().GetConfigs().Where(hero => !hero.IsBoss).GroupBy(hero => hero.Faction))
        {
            var scene = game.Resolve<CFactionConfigManager>().GetConfig(heroes.Key)!.HeroesMenuSceneId.ToString();
            var load = Scenes.Load(scene, additive: true);
            game.Run.RunUntil(() => load.IsDone, within: 10);
            game.Run.Find<RigCamera>("rig").Damping = Vector3.Zero;
            foreach (var hero in heroes)
                Shoot(game.Run, hero, $"{scene} {hero.Id}");

            Shoot(game.Run, heroes.First(), scene, Sides);
            // Unloaded before the next scene comes, as the searches by name and type must find the
            // objects of the current one.
            Scenes.Unload(scene);
            game.Run.Step();
        }
    }

    /// <summary>The map of the shadows goes along with the camera, step by step.</summary>
    [WindowFact]
    public void The_sun_keeps_shining_while_the_player_turns_a_hero()
    {
        using var game = new TestGame(window: true);
        game.Resolve<CSettings>().Quality.Value = EQuality.High;
        game.Run.Resize(320, 200);
        var load = Scenes.Load("HumanFactionScene", additive: true);
        game.Run.RunUntil(() => load.IsDone, within: 10);
        game.Run.Find<RigCamera>("rig").Damping = Vector3.Zero;

        var last = Brightness();
        for (var degrees = 0; degrees < 360; degrees += 3)
        {
            game.Run.Find<Transform>("follow").Rotate(new Vector3(0, 3, 0));
            var next = Brightness();
            // Compared with the step before and not with the first picture: brightness may drift
            // over the full turn, but a jump of more than 4 within 3 degrees means that the light
            // flickers.
            Assert.InRange(next, last - 4, last + 4);
            last = next;
        }

        double Brightness() => game.Run.Shot("turning").Pixels.Average(part => part);
    }

    private static void Shoot(GameRun game, CHeroConfig hero, string name, int sides = 1)
    {
        var figure = Objects.Copy(Content.Find<Animator>(hero.ModelConfig.ModelPrefab.Object.FileName)!, game.Find<CHeroModelHolder>().StandPoint);
        // The copied model keeps its controller, but "Idle" is replaced by the clip of this hero.
        figure.Controller = new AnimatorOverride(figure.Controller!) { ["Idle"] = Content.Find<AnimationClip>($"{figure.Name}/Idle") };
        var limits = hero.HeroSceneCameraSettings;
        game.Find<CHeroSceneCameraController>().SetupBoundaries(
            limits.MaxCameraHeight, limits.DefaultCameraHeight, limits.MinCameraZoom, limits.MaxCameraZoom, limits.DefaultCameraZoom, limits.CameraOffset);
        for (var side = 0; side < sides; side++)
        {
            game.Step(frames: 2);
            game.Shot(sides == 1 ? name : $"{name} {side * 360 / sides}");
            // With four sides each turn is 90 degrees, with one side 360. Either way the view ends
            // where it began, ready for the next hero.
            game.Find<Transform>("follow").Rotate(new Vector3(0, 360 / sides, 0));
        }
        // Removed before the next hero is put on the same point.
        Objects.Destroy(figure.Object);
        game.Step();
    }
}
