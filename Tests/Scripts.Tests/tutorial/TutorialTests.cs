using Client;
using Engine;
using ServerData;
using static ServerData.ETutorialSequenceId;

namespace Scripts.Tests;

/// <summary>Players who do nothing but what the lessons say.</summary>
[Collection("Engine")]
public sealed class TutorialTests
{
    [Fact]
    public void New_players_lose_their_first_fight_summon_and_come_to_the_first_stage()
    {
        using var game = new TestGame(scene: "Start", lessons: true);
        var tutorial = game.Player.Tutorial;
        var pupil = new Pupil(game);
        pupil.LearnUntil(() => tutorial.IsSequenceDone(FirstSummoning), seconds: 400);
        game.Run.RunUntil(() => game.Resolve<CSceneManager>().CurrentStage != null, within: 20);
        Assert.Equal(29, pupil.Steps.Count);

        game.Restart();
        Assert.Equal([EHeroId.Witch, EHeroId.WarHound, EHeroId.Valkyrie], game.Player.Heroes.HeroesList.Select(hero => hero.Id));
    }

    [Fact]
    public void The_first_act_teaches_elements_training_missions_and_more_summons()
    {
        using var game = new TestGame(player => player.SkipTutorial = AffinityTutorial, lessons: true);
        var tutorial = game.Player.Tutorial;
        new Pupil(game).LearnUntil(() => tutorial.IsSequenceDone(SecondSummoning), seconds: 3000);
        Assert.All([AffinityTutorial, FirstLevelUp, ProgressionQuestAfterLevelUp, ShowCompleteNotification], lesson => Assert.True(tutorial.IsSequenceDone(lesson), $"{lesson}"));

        var heroes = Describe(game);
        game.Restart();
        Assert.Equal(heroes, Describe(game));
        Assert.False(game.Player.Tutorial.IsActive);
    }

    [Fact]
    public void Fights_play_themselves_once_the_player_has_been_shown_how()
    {
        using var game = Experienced();
        var tutorial = game.Player.Tutorial;
        new Pupil(game).LearnUntil(() => tutorial.IsSequenceDone(Autoplay));
        Assert.True(game.Run.Find<CPlayerController>().AutoPlay);
    }

    [Fact]
    public void The_witch_is_promoted()
    {
        using var game = Experienced();
        var tutorial = game.Player.Tutorial;
        var mission = CTutorialConfig.RankUpGoToHeroesMenuProgressionQuestIndex;
        game.Player.ProgressionQuests.SetupTransportData(new(new CTaskTransportData(mission, 0, false, false, null), isUnlock: true));
        game.Open(EMenuId.GameModes);
        game.Click("back");
        new Pupil(game).LearnUntil(() => tutorial.IsSequenceDone(RankUp));
        Assert.Contains(game.Player.Heroes.HeroesList, hero => hero is { Id: EHeroId.Witch, Rank: 3 });
    }

    [Fact]
    public void The_first_visit_to_the_arena_leaves_a_defence_there()
    {
        using var game = Experienced();
        var tutorial = game.Player.Tutorial;
        game.Open(EMenuId.ArenaEnemySelectMenu);
        new Pupil(game).LearnUntil(() => tutorial.IsSequenceDone(ArenaDefence));
        game.Run.Run(1);
        game.Run.Press(Key.Escape);
        game.Run.Run(2);
        Assert.True(game.Player.GameModes.Arena.Defense.IsSet);
        game.Restart();
        Assert.True(game.Player.Tutorial.IsSequenceDone(ArenaDefence));
    }

    /// <summary>Has come far, and learned nothing beyond the first act.</summary>
    private static TestGame Experienced() => new(player =>
    {
        (player.SkipTutorial, player.unlockDifficulty, player.unlockChapter) = (RankUp, ECampaignDifficultyId.Normal, 2);
        player.defaultHeroes = [.. new[] { EHeroId.Yeti, EHeroId.Yeti, EHeroId.Samurai }.Select(id => new CConnectionData.SHeroSettings { id = id, rank = 2 })];
        player.defaultCurrencies = [new() { id = ECurrencyId.PlayerXp, value = 20_000 }, new() { id = ECurrencyId.HeroXpNectar, value = 1 }, new() { id = ECurrencyId.Energy, value = 50 }];
    }, lessons: true);

    private static (EHeroId, int)[] Describe(TestGame game) => [.. game.Player.Heroes.HeroesList.Select(hero => (hero.Id, hero.Level))];
}
