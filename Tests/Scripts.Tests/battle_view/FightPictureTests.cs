/*
 * Takes screenshots of a fight in three different scenes. Each test hands its scene to Watch,
 * which plays the fight forward with WatchedFight and stops at chosen moments. The checks are few,
 * since the pictures themselves are meant to be judged by eye.
 */
using Client;
using ServerData;

namespace Scripts.Tests;

/// <summary>Pictures for people to look at. The tests fail when a fight cannot be shown or does not get to its boss.</summary>
[Collection("Engine")]
public sealed class FightPictureTests
{
    [WindowFact]
    public void A_fight_in_the_forest_can_be_watched() => Watch(ESceneId.ForestOfNoReturn);

    [WindowFact]
    public void A_fight_in_the_town_can_be_watched() => Watch(ESceneId.Brnovia);

    [WindowFact]
    public void A_fight_in_the_realm_of_demons_can_be_watched() => Watch(ESceneId.RealmOfDemons);

    /// <summary>
    /// Takes the arrival, then one moment of the fight at each quality from Ultra down to Low, then
    /// three hits in each of three rounds at High quality. The third round has to be the boss's.
    /// </summary>
    private static void Watch(ESceneId place)
    {
        using var watched = new WatchedFight(place);
        var fight = watched.Fight;
        watched.Game.Run(seconds: 0.6f);
        watched.Game.Shot($"Fight {place} arrival");
        watched.SkipToHit();
        for (var quality = EQuality.Ultra; quality >= EQuality.Low; quality--)
        {
            watched.Quality = quality;
            watched.Game.Step(frames: 2);
            watched.Game.Shot($"Fight {place} {quality}");
        }
        watched.Quality = EQuality.High;
        for (var round = 1; round <= 3; round++)
        {
            watched.Skip(() => fight.CurrentRound == round);
            for (var hit = 1; hit <= 3; hit++)
            {
                watched.SkipToHit();
                watched.Game.Run(seconds: 0.1f);
                watched.Game.Shot($"Fight {place} round {round} hit {hit}");
            }
        }
        Assert.True(fight.IsBossRound);
    }
}
