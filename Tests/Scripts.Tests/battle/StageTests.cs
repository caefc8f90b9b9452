/*
 * Plays stages of the first chapter on normal difficulty through BareStages and checks the
 * outcome, the progress and the wallet. xUnit makes a new instance for each test, so each has its
 * own game and player, and Dispose ends them. Most tests call Enter, disturb the fight in some
 * way, such as killing the party, leaving, emptying the pools or making the server fail, and then
 * let PlayToResult carry it to its end. The last one opens stages directly and looks only at what
 * stays in memory.
 */
using System.Runtime.CompilerServices;
using Client;
using Server;
using ServerData;

namespace Scripts.Tests;

/// <summary>Fights from the request to the result, with the real server on the other side.</summary>
[Collection("Engine")]
public sealed class StageTests : IDisposable
{
    private readonly BareStages game = new();
    private readonly CCampaignChapter chapter;

    /// <summary>
    /// The initialiser of game has already run here, so its player can be asked. The tests read
    /// progress from this same chapter object after their fights.
    /// </summary>
    public StageTests() => chapter = game.Player.GameModes.Campaign.GetDifficulty(ECampaignDifficultyId.Normal)!.Chapters.Get(ECampaignChapterId.Chapter1);

    private CHero[] Party => [.. game.Player.Heroes.HeroesList];
    private int Energy => game.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.Energy);

    [Fact]
    public void A_chapter_can_be_won_from_its_first_stage_to_its_boss()
    {
        foreach (var stage in chapter.Stages)
        {
            // Stages are played in order, so from the second one on this checks that the win
            // before has opened the next.
            Assert.True(stage.IsUnlocked);
            game.Enter(stage, Party);
            var result = game.PlayToResult();

            Assert.Equal((EFightFinishType.Win, true), (result.FinishType, result.IsNewCompletedStage));
            Claim(result);
        }

        // Both functions read the live player, so their texts have to be kept before connecting
        // again. One text holds all currencies, the other the stars of all stages.
        var (wallet, stars) = (Wallet(), Stars());
        game.Server.Connect(game.Player);
        Assert.Equal((wallet, stars), (Wallet(), Stars()));
        Assert.True(chapter.IsCompleted);

        string Wallet() => string.Join(' ', Enum.GetValues<ECurrencyId>().Select(id => $"{id} {game.Player.PlayerCurrencies.GetValueCurrencyById(id)}"));
        string Stars() => string.Join(' ', chapter.Stages.Select(stage => stage.StarsCount));
    }

    [Fact]
    public void A_lost_fight_pays_for_the_fallen_and_opens_nothing()
    {
        var energy = Energy;
        game.Enter(chapter.Stages[0], Party);
        // By round 2 the enemies of the first round have fallen, and the rewards checked below are
        // for them. A free place gives null, and null < 1 is false, so only a wounded enemy ends
        // the wait.
        game.Game.RunUntil(() => game.Fight is { CurrentRound: 2, RoundInfo.EnemyGroup: var enemies } && enemies.Any(enemy => enemy?.HpController.HpPercent < 1), within: 60);
        foreach (var hero in game.Fight.RoundInfo.PlayerGroup)
            hero?.HpController.ForceKill();
        var result = game.PlayToResult();

        Assert.Equal((EFightFinishType.Lose, 0), (result.FinishType, result.Stars));
        Assert.NotEmpty(result.Rewards);
        Claim(result);
        Assert.Equal((false, false), (chapter.Stages[0].IsCompleted, chapter.Stages[1].IsUnlocked));
        Assert.Equal(energy, Energy);                       // beginners get it back

        game.Server.Connect(game.Player);
        Assert.Equal(energy, Energy);
    }

    [Fact]
    public void A_fight_that_was_left_can_be_fought_again()
    {
        game.Enter(chapter.Stages[0], Party);
        game.Fight.LeaveStage();
        // No frame runs between leaving and this check, so the result has to be there at once.
        Assert.Equal(EFightFinishType.Leave, game.Result!.FinishType);

        game.Enter(chapter.Stages[0], Party);
        Assert.Equal(EFightFinishType.Win, game.PlayToResult().FinishType);
    }

    [Fact]
    public void A_fight_stands_still_when_its_fighters_are_taken_back_before_the_next_place_is_loaded()
    {
        game.Enter(chapter.Stages[0], Party);
        // At a high time scale the 0.2 seconds below could reach past the blow that they are meant
        // to interrupt.
        game.Fight.TimeController.SetTimescale(1);
        var fighter = default(CGameAgent);
        game.Fight.OnTurnBegin.AddListener(() => fighter = game.Fight.CurrentAgent);
        game.Game.RunUntil(() => fighter != null, within: 60);
        game.Game.Run(seconds: 0.2f);                       // in the middle of its blow

        game.Game.Resolve<CPoolManager>().ReturnPoolables();
        // Time enough for anything still running on the returned fighters to throw or to end the
        // fight. Neither may happen, and a new fight must still work.
        game.Game.Run(seconds: 10);

        Assert.False(game.IsOver);
        game.Enter(chapter.Stages[0], Party);
        Assert.Equal(EFightFinishType.Win, game.PlayToResult().FinishType);
    }

    [Fact]
    public void A_result_that_does_not_arrive_is_sent_again()
    {
        game.Enter(chapter.Stages[0], Party);
        // Set after Enter, so that the fight can begin, and before its end, so that the result
        // meets the error.
        game.Server.Faults = new ServerFaults { Error = EErrorState.ConnectionTimeout };
        var menus = game.Game.Resolve<CPersistentMenuManager>();
        // The limit is wide because the whole fight is played before the dialog appears.
        game.Game.RunUntil(() => menus.GetMenu<CDialogMenu>(EMenuId.Dialog) is { IsActive: true }, within: 600);
        game.Game.Run(seconds: 1);
        Assert.Null(game.Result);

        // The fault has to go before the click: the click sends the result again, and it would
        // fail once more.
        game.Server.Faults = new ServerFaults();
        game.Game.Click("single");
        Assert.Equal(EFightFinishType.Win, game.PlayToResult().FinishType);
        Assert.True(chapter.Stages[1].IsUnlocked);
    }

    [Fact]
    public void A_fight_goes_on_after_an_error_that_does_not_end_the_game()
    {
        game.Enter(chapter.Stages[0], Party);
        game.Game.Resolve<CErrorMessageManager>().ShowErrorState(EErrorState.ConnectionTimeout, () => { });
        game.Game.Run(seconds: 1);
        game.Game.Click("single");
        Assert.Equal(EFightFinishType.Win, game.PlayToResult().FinishType);
    }

    [Fact]
    public void Nothing_holds_a_fight_once_the_player_is_elsewhere()
    {
        var past = MeetTheBoss();
        game.Open(chapter.Stages[0], Party);
        game.Open(chapter.Stages[0], Party);
        // Two other stages have been opened by now, so the boss fight need not be released at
        // once, only by this point.
        GC.Collect();
        Assert.False(past.IsAlive);
    }

    /// <summary>A method of its own, so that no variable holds the fight.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference MeetTheBoss()
    {
        // Level 60 lets two heroes last until the boss round at the end of the chapter's last
        // stage.
        game.Open(chapter.Stages[^1], BareGame.CreateHero(game.Game, EHeroId.Samurai, 60), BareGame.CreateHero(game.Game, EHeroId.Paladin, 60));
        game.Game.RunUntil(() => game.Fight.IsBossRound && game.Fight.RoundInfo.EnemyGroup.Any(enemy => enemy?.HpController.HpPercent < 1), within: 600);
        // A weak reference does not keep the fight alive, so IsAlive turns false once nothing else
        // holds it and it is collected.
        return new WeakReference(game.Fight);
    }

    /// <summary>The result menu does that.</summary>
    private void Claim(CFightOutcome result)
    {
        // The outcome only lists the rewards; the player's currencies change when they are
        // claimed, so this comes before any look at the wallet.
        foreach (var reward in result.Rewards)
            reward.Claim(game.Player, CAnalytics.ECurrencyChangedSource.Fight, null);
    }

    public void Dispose() => game.Dispose();
}
