/*
 * Opens one window and builds the scenery of one place after another, shooting it at each quality
 * level in turn. The average byte of each shot must lie in a fixed range, and the first shot of a
 * place must differ clearly from the last one of the place before.
 */
using ContentBuilder;

namespace Engine.Tests;

/// <summary>Draws the game's places as players see them. The pictures are there for people to look at.</summary>
[Collection("Engine")]
public sealed class PlacePictureTests
{
    private static readonly string[] Places =
    [
        "ForestOfNoReturn", "Brnovia", "ForbiddenCity", "EtherealDimension", "PiercingPeeks",
        "UnchartedIsland", "RealmOfDemons", "SanctuaryOfSinfulSummoners", "Mineria", "Manor",
    ];

    [WindowFact]
    public void Every_place_has_a_look_of_its_own_at_every_quality()
    {
        using var game = Windowed.Start(1280, 720);
        ContentBuild.Open("Game");
        var camera = new SceneObject("camera").Add<Camera>();
        camera.Object.Add<PostProcessing>();

        Picture? last = null;
        foreach (var name in Places)
        {
            var scenery = new SceneObject(name).Add<Scenery>();
            // The place is assigned while the object is inactive, so the scenery is switched on
            // with its place already set.
            scenery.Object.SetActive(false);
            var place = scenery.Place = Content.Find<Place>(name)!;
            scenery.Object.SetActive(true);
            (camera.FieldOfView, camera.Transform.Position) = (place.FieldOfView, place.Eye);
            camera.Transform.LookAt(place.LookAt);
            for (var level = 0; level < Quality.Levels.Count; level++)
            {
                App.QualityLevel = level;
                game.Step(frames: 3);
                var shot = game.Shot($"{name}-{level}");
                Assert.InRange(shot.Pixels.Average(part => part), 60, 210);    // neither black nor blinding; every fourth is alpha
                // At level 0, last still holds the previous place at its final quality level; for
                // the first place it is null and nothing is compared.
                if (level == 0 && last != null)
                    Assert.True(shot.DiffersFrom(last, share: 0.7f), $"{name} looks like the place before it");
                last = shot;
            }
            Objects.Destroy(scenery.Object);
            game.Step();
        }
    }
}
