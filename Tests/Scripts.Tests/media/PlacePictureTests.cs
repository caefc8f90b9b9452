/*
 * Shows ten places through a SceneEye at every quality, takes a picture of each and checks that it
 * is neither too dark nor too bright and that neighbouring places differ.
 */
using Client;
using ContentBuilder;
using Engine;

namespace Scripts.Tests;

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
        // Comes before the SceneEye, whose constructor already looks for content.
        ContentBuild.Open();
        var eye = new SceneEye();
        Picture? last = null;
        foreach (var name in Places)
        {
            eye.Show(name);
            for (var quality = EQuality.Low; quality <= EQuality.Ultra; quality++)
            {
                eye.Quality = quality;
                game.Step(frames: 3);
                var shot = game.Shot($"{name}-{quality}");
                Assert.InRange(shot.Pixels.Average(part => part), 60, 210);    // neither black nor blinding; every fourth is alpha
                // Compared only at the first quality of a place, when last still holds the Ultra
                // picture of the place before. The very first picture has nothing to compare with.
                if (quality == EQuality.Low && last != null)
                    Assert.True(shot.DiffersFrom(last, share: 0.7f), $"{name} looks like the place before it");
                last = shot;
            }
        }
    }
}
