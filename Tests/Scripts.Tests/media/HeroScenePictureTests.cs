using System.Numerics;
using Client;
using Engine;
using ServerData;

namespace Scripts.Tests;

/// <summary>Pictures of heroes in the scenes of their factions, from all sides, for people to look at.</summary>
[Collection("Engine")]
public sealed class HeroScenePictureTests
{
    private static readonly string[] Heroes = ["Samurai", "Wardancer", "BonyWarrior", "Hellborn", "Goblin"];
    private static readonly EFactionId[] Factions = [EFactionId.Human, EFactionId.Elf, EFactionId.Undead, EFactionId.Demon, EFactionId.Monster];

    [WindowFact]
    public void Every_faction_shows_its_heroes_from_all_sides()
    {
        using var game = new TestGame(window: true);
        foreach (var (hero, faction) in Heroes.Zip(Factions))
        {
            var scene = $"{faction}FactionScene";
            var load = Scenes.Load(scene, additive: true);
            game.Run.RunUntil(() => load.IsDone, within: 10);
            Objects.Copy(Content.Find<CCharacterModel>(hero)!, game.Run.Find<CHeroModelHolder>().StandPoint);
            var limits = game.Resolve<CHeroConfigManager>().GetConfig(Enum.Parse<EHeroId>(hero))!.HeroSceneCameraSettings;
            game.Run.Find<CHeroSceneCameraController>().SetupBoundaries(
                limits.MaxCameraHeight, limits.DefaultCameraHeight, limits.MinCameraZoom, limits.MaxCameraZoom, limits.DefaultCameraZoom, limits.CameraOffset);
            var follow = game.Run.Find<Transform>("follow");
            game.Menus.Object.SetActive(false);
            for (var side = 0; side < 4; side++)
            {
                game.Run.Run(seconds: 0.6f);
                game.Run.Shot($"{scene} {side * 90}");
                follow.Rotate(new Vector3(0, 90, 0));
            }
            game.Menus.Object.SetActive(true);
            Scenes.Unload(scene);
            game.Run.Step();
        }
    }
}
