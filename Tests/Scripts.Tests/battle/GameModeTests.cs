/*
 * Begins stages of the campaign, the item dungeons, the tutorial and the arena on a BareStages
 * game and checks their battlefields or their outcome. The order matters: SetData or SetArenaData
 * describes the fight in CurrentFightInfo, Begin then starts the stage, and only after that can
 * its scene be searched or the fight be played.
 */
using Client;
using ServerData;

namespace Scripts.Tests;

/// <summary>Fights of every kind, each in the place where it belongs.</summary>
[Collection("Engine")]
public sealed class GameModeTests : IDisposable
{
    private readonly BareStages game = new(server: false);

    private CPlayerGameModes Modes => game.Player.GameModes;

    /// <summary>
    /// Each reading creates a new Samurai, so no hero is carried from one stage into the next.
    /// </summary>
    private Dictionary<ECellType, CHero?> Party => new() { [ECellType.FrontLeft] = BareGame.CreateHero(game.Game, EHeroId.Samurai, 60) };

    [Fact]
    public void Every_place_has_a_battlefield_for_each_round()
    {
        // The three kinds of dungeon are cast to CDungeon and paired with their mode, so that one
        // loop can serve them all.
        var dungeons = Modes.Campaign.Difficulties[0].Chapters.Dungeons.Select(chapter => (EGameMode.Campaign, (CDungeon)chapter))
            .Concat(Modes.ItemDungeons.Dungeons.Dungeons.Select(dungeon => (EGameMode.ItemDungeons, (CDungeon)dungeon)))
            .Concat(Modes.Tutorial.Chapters.Dungeons.Select(chapter => (EGameMode.Tutorial, (CDungeon)chapter)));
        foreach (var (mode, dungeon) in dungeons)
        {
            // Bosses have a way of their own.
            foreach (var stage in dungeon.Stages.DistinctBy(stage => stage.IsBossStage))
            {
                // DistinctBy keeps the first stage with a boss and the first without, so at most
                // two stages of a dungeon are begun.
                game.Player.CurrentFightInfo.SetData(Party, dungeon, stage.Index, stage.FightLayout, mode, EMissionPayment.Energy);
                game.Begin(stage);
                var battlefields = game.Game.Find<CFightSceneController>().GetWaypoints(stage.IsBossStage).Count(waypoint => waypoint.IsCombat);
                // The message names the scene and both counts, which a plain comparison of numbers
                // inside this loop would not.
                Assert.True(battlefields == stage.RoundsCount, $"{stage.SceneId} has {battlefields} battlefields for {stage.RoundsCount} rounds");
            }
        }
    }

    [Fact]
    public void An_opponent_in_the_arena_is_beaten_in_one_round()
    {
        var opponent = new CArenaDefenceHeroTransportData(ECellType.Back, new CHeroTransportData(EHeroId.Peasant, 1, [1, 1, 1]));
        var enemy = new CArenaEnemyTransportData(new CArenaDefenseTransportData([opponent], "", ""), [], isWon: false);
        Modes.Arena.SetupTransportData(new CArenaTransportData(true, 0, new CArenaDefenseTransportData([], "", ""), null, [enemy], 0, 0, []));
        var stage = Modes.Arena.GetStage(0);
        game.Player.CurrentFightInfo.SetArenaData(Party, stage.Index, stage.FightLayout, EMissionPayment.Energy);
        game.Begin(stage);

        // Winning is not the end: the result needs the server's reply to CEndFightHitRequest,
        // which the test gives by hand before PlayToResult.
        Assert.Equal(EFightFinishType.Win, game.PlayToEnd());
        ((BareServer)game.Game.Resolve<CServerHits>()).Answer<CEndFightHitRequest>(new CEndFightHitResponse(null!, null, 0));

        Assert.Equal([10, 10], game.PlayToResult().Rewards.Cast<Client.CCurrencyReward>().Select(reward => reward.Currency.Value));
        // The list held one enemy, so beating him leaves no stage to play.
        Assert.Equal((1, 0), (Modes.Arena.WinStreak, Modes.Arena.GetCountRemainingStage()));
    }

    public void Dispose() => game.Dispose();
}
