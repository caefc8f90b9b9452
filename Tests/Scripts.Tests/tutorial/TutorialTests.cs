using Client;
using ServerData;
using static ServerData.ETutorialSequenceId;

namespace Scripts.Tests;

/// <summary>Players who do nothing but what the lessons say.</summary>
[Collection("Engine")]
public sealed class TutorialTests
{
    [Fact]
    public void The_first_summons_lead_to_the_first_stage()
    {
        using var game = new TestGame(player => player.SkipTutorial = FirstSummoning, lessons: true);
        var tutorial = game.Player.Tutorial;
        tutorial.TryActivateTutorial(FirstSummoning, ETutorialTaskId.FirstSummoningInitText);
        var pupil = new Pupil(game);
        pupil.LearnUntil(() => tutorial.IsSequenceDone(FirstSummoning));
        game.Run.RunUntil(() => game.Resolve<CSceneManager>().CurrentStage != null, within: 20);
        Assert.Equal([EHeroId.Witch, EHeroId.WarHound, EHeroId.Valkyrie], game.Player.Heroes.HeroesList.Select(hero => hero.Id));
        Assert.Equal(17, pupil.Steps.Count);

        game.Restart();
        Assert.Equal([EHeroId.Witch, EHeroId.WarHound, EHeroId.Valkyrie], game.Player.Heroes.HeroesList.Select(hero => hero.Id));
    }

    [Fact]
    public void The_first_act_teaches_training_missions_and_more_summons()
    {
        using var game = new TestGame(player => player.SkipTutorial = AffinityTutorial, lessons: true);
        var tutorial = game.Player.Tutorial;
        var pupil = new Pupil(game);
        pupil.LearnUntil(() => tutorial.IsSequenceDone(SecondSummoning), seconds: 3000);
        Assert.Equal("", string.Join(", ", pupil.Steps));
    }
}
