using Client;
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

    private static (EHeroId, int)[] Describe(TestGame game) => [.. game.Player.Heroes.HeroesList.Select(hero => (hero.Id, hero.Level))];
}
