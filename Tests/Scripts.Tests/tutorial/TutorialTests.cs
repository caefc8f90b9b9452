/*
 * Plays the lessons as a beginner would and checks that they lead to their end, also when the
 * window changes, the game is closed or the server fails. Most tests start a game at a chosen
 * lesson, let a Pupil play up to a task, disturb him there, and then look at the tutorial, the
 * menus or the heroes. SkipTutorial names the lesson to begin with, which is itself still played.
 * LearnUntil fails by itself when a lesson gets stuck, so some tests need few assertions of their
 * own. After a restart the state is read through game.Player again.
 */
using System.Numerics;
using Client;
using Engine;
using Newtonsoft.Json.Linq;
using Server;
using ServerData;
using VornEngine;
using static Client.CAnalytics.EFirstTimeGameProgress;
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
        // Stops before the act is clicked, so that the test can spoil the view first.
        pupil.LearnUntil(() => tutorial.ActiveTask?.Id == ETutorialTaskId.FirstSummoningSelectAct, seconds: 400);
        game.Run.Run(1);
        // With the act dragged away, the pupil reaches the next task only if the lesson still
        // gives him a place that works.
        game.Run.Drag("act1", new Vector2(-500, 0));        // out of the picture
        pupil.LearnUntil(() => tutorial.ActiveTask?.Id == ETutorialTaskId.FirstSummoningSelectLevel);
        game.Run.Run(1);
        var (list, button) = (game.Run.Find<RectTransform>("stages/view").WorldArea, game.Run.Find<RectTransform>("stage1/battle").WorldArea);
        // The drag is the distance from the button's middle to the list's upper edge. With the
        // edge at 600 and the middle at 450 it is 150, which puts the middle right on the edge.
        game.Run.Drag("stage1/battle", new Vector2(0, list.Top - button.Center.Y));        // its middle is the first row of pixels outside
        pupil.LearnUntil(() => tutorial.IsSequenceDone(FirstSummoning));
        // The lesson ends before the stage is there, so the test waits for it separately.
        game.Run.RunUntil(() => game.Resolve<CSceneManager>().CurrentStage != null, within: 20);
        // Counts different tasks, since the pupil notes a repeated one once.
        Assert.Equal(29, pupil.Steps.Count);
        // The statistics show where beginners give up. Nothing has to be clicked to leave the first fight.
        Assert.Equal(Enumerable.Range(1, (int)MissionLoaded).Except([(int)ExitToMenuClicked]), ToldSteps(game));

        game.Restart();
        Assert.Equal([EHeroId.Witch, EHeroId.WarHound, EHeroId.Valkyrie], game.Player.Heroes.HeroesList.Select(hero => hero.Id));
    }

    [Fact]
    public void The_first_arrow_goes_on_pointing_when_the_player_makes_the_window_larger()
    {
        using var game = new TestGame(scene: "Start", lessons: true);
        game.Run.RunUntil(() => Objects.FindAll<CUiArrow>().Length > 0, within: 30);
        game.Run.Resize(1600, 720);
        // The hint area is read after the resize, so the arrow must have followed it to its new
        // place.
        Assert.Equal(game.Resolve<COracle>().HintArea.X, game.Run.Find<CUiArrow>().Transform.Position.X, tolerance: 1f);
    }

    /// <summary>
    /// Goes through several lessons in one game, with the campaign played in between, hence the
    /// large budgets. It interferes twice on the way, once with a click beside the lesson and once
    /// with a low window.
    /// </summary>
    [Fact]
    public void The_first_act_teaches_elements_training_missions_and_more_summons()
    {
        using var game = new TestGame(player => player.SkipTutorial = AffinityTutorial, lessons: true);
        var tutorial = game.Player.Tutorial;
        var pupil = new Pupil(game);
        // Waits for a gap: the tutorial is active but has no task, while the level-up menu is
        // open.
        pupil.LearnUntil(() => tutorial is { IsActive: true, ActiveTask: null } && Objects.FindAll<CPlayerLevelUpMenu>() is [{ MenuState: EMenuState.Opened }], seconds: 3000);
        game.Run.Click(game.Run.Find<RectTransform>("field/add").WorldArea.Center);     // leads to the shop at other times
        // The pupil does not play during this pause, so his patience does not run out. The lesson
        // has to go on after it all the same.
        game.Run.Run(70);       // enjoys the first new level
        pupil.LearnUntil(() => tutorial.ActiveTask?.Id == ETutorialTaskId.SecondSummoningClaimStageFirstTimeReward, seconds: 3000);
        game.Run.Resize(1600, 500);         // hides the reward at the list's end
        pupil.LearnUntil(() => tutorial.IsSequenceDone(SecondSummoning), seconds: 600);
        // The pupil waited for the last lesson only, so the ones on the way to it are checked
        // here.
        Assert.All([AffinityTutorial, FirstLevelUp, ProgressionQuestAfterLevelUp, ShowCompleteNotification], lesson => Assert.True(tutorial.IsSequenceDone(lesson), $"{lesson}"));

        // Taken before the restart and compared after it, to show that heroes and levels were
        // stored.
        var heroes = Describe(game);
        game.Restart();
        Assert.Equal(heroes, Describe(game));
        Assert.False(game.Player.Tutorial.IsActive);
    }

    [Fact]
    public void What_belongs_to_a_lesson_can_be_clicked_above_the_dark_and_nothing_else()
    {
        using var game = new TestGame(player => player.SkipTutorial = FirstFight, lessons: true);
        // Two buttons that differ in the lesson they are valid for. They are 90 wide and their
        // places lie 160 apart, so a click on one cannot hit the other.
        Content.Add(new TextSource(("Templates/Elements", """
            <RectTransform size="300 100">
              <Image name="ofLesson" at="-80 0" size="90"><with.Button/><with.CQrTutorialValidUiElement validTutorials="FirstSummoning"/></Image>
              <Image name="ofOtherLesson" at="80 0" size="90"><with.Button/><with.CQrTutorialValidUiElement validTutorials="RankUp"/></Image>
            </RectTransform>
            """)));
        game.Resolve<Container>().Instantiate(Content.Find<RectTransform>("Elements")!, game.Menus.Hud.Transform);
        new Pupil(game).LearnUntil(() => game.Player.Tutorial.ActiveTask?.Id == ETutorialTaskId.FirstSummoningSummonHero1);
        game.Run.Run(3);

        game.Run.Click("ofLesson");
        // The click throws when it cannot reach its target, and that is how the test sees that the
        // button is covered.
        Assert.ThrowsAny<Exception>(() => game.Run.Click("ofOtherLesson"));
        game.Player.Tutorial.SetSequenceDone(FirstSummoning);
        game.Run.Run(1);
        // The same button works once the lesson is over, so it was the lesson that blocked it and
        // not a mistake in the template.
        game.Run.Click("ofOtherLesson");
    }

    /// <summary>He may have clicked on the enemy already while somebody spoke.</summary>
    [Fact]
    public void The_player_can_click_where_his_pointer_stands_already()
    {
        using var game = new TestGame(scene: "Start", lessons: true);
        var tutorial = game.Player.Tutorial;
        var pupil = new Pupil(game);
        pupil.LearnUntil(() => tutorial.ActiveTask?.Id == ETutorialTaskId.FirstFightFirstEnemyText2);
        game.Run.Run(1);
        // The position is read once and used for both clicks, so the pointer does not move between
        // them.
        var enemy = game.Run.Find<CPlayerController>().PossibleTargets[0].ClickPosition;
        game.Run.Click(enemy);
        game.Run.Run(1);
        // The first click ends the words and must not count as an attack as well.
        Assert.Equal(ETutorialTaskId.FirstFightFirstEnemyTarget, tutorial.ActiveTask?.Id);

        game.Run.Click(enemy);
        game.Run.Run(1);
        // The second click on the same spot has to be taken as the choice of the enemy.
        Assert.NotEqual(ETutorialTaskId.FirstFightFirstEnemyTarget, tutorial.ActiveTask?.Id);
    }

    [Fact]
    public void A_window_that_grows_during_a_lesson_shows_no_way_out_of_it()
    {
        using var game = new TestGame(player => player.SkipTutorial = FirstSummoning, scene: "Start", lessons: true);
        new Pupil(game).LearnUntil(() => game.Player.Tutorial.ActiveTask?.Id == ETutorialTaskId.FirstSummoningChooseUncommonScroll);
        game.Run.Run(1);
        game.Run.Resize(1800, 720);
        game.Run.Run(1);

        // Clicks where the add button lies, although the lesson should keep it out of reach in the
        // larger window too.
        game.Run.Click(game.Run.Find<RectTransform>("field/add").WorldArea.Center);
        game.Run.Run(1);
        // Exactly one menu may be open, so a shop on top of the summoning menu would fail.
        Assert.Equal([(int)EMenuId.SummoningMenu], game.Menus.OpenedMenus.Select(menu => menu.GetMenuId()));
    }

    /// <summary>
    /// Has no assertion of its own. If a button could not be reached in a window of 600 by 900, the
    /// pupil's click would fail or he would run out of patience.
    /// </summary>
    [Fact]
    public void The_first_summons_can_be_reached_in_a_window_higher_than_wide()
    {
        using var game = new TestGame(player => player.SkipTutorial = FirstSummoning, lessons: true);
        game.Run.Resize(600, 900);
        new Pupil(game).LearnUntil(() => game.Player.Tutorial.ActiveTask?.Id == ETutorialTaskId.FirstSummoningChooseUncommonScroll);
    }

    /// <summary>Closed there, the game goes on sensibly when it is started again, and both sides know the same heroes.</summary>
    [Fact]
    public void A_lesson_survives_the_end_of_the_game()
    {
        using var game = new TestGame(scene: "Start", lessons: true);
        var pupil = new Pupil(game);
        // The calls follow the order of the lessons, because the pupil can only go forward. The
        // number of heroes shows what a restart keeps: three in the first fight, none in the
        // middle of the first summoning, three once it is done, and four at the second.
        CloseAt(ETutorialTaskId.FirstFightAoeSkillText);
        Assert.Equal("Manor", Scenes.Active.Name);
        CloseAt(ETutorialTaskId.FirstSummoningSummonHero2, heroes: 0);
        CloseAt(ETutorialTaskId.FirstSummoningBackToSummoningMenu, heroes: 0);
        CloseAt(ETutorialTaskId.FirstSummoningSummoningDoneBackToSummoningMenu, heroes: 3);
        CloseAt(ETutorialTaskId.FirstHeroLevelUpOpenQuestsMenuText, heroes: 3);
        CloseAt(ETutorialTaskId.SecondSummoningSummonHero2, heroes: 4);
        // Closing the game at this late task still leaves the lesson done, so the fourth hero
        // cannot be summoned again by repeating it.
        Assert.True(game.Player.Tutorial.IsSequenceDone(SecondSummoning));

        // Plays up to the task, restarts there and counts the heroes. The pupil is shared, so he
        // does not try Escape again at tasks he met before a restart.
        void CloseAt(ETutorialTaskId task, int heroes = 3)
        {
            pupil.LearnUntil(() => game.Player.Tutorial.ActiveTask?.Id == task, seconds: 3000);
            game.Run.Run(1);
            game.Restart();
            Assert.Equal(heroes, game.Player.Heroes.HeroesList.Count);
        }
    }

    [Fact]
    public void When_the_server_fails_the_player_can_answer_and_the_lesson_begins_anew()
    {
        using var game = new TestGame(player => player.SkipTutorial = FirstSummoning, scene: "Start", lessons: true);
        var pupil = new Pupil(game);
        // The faults begin only here, so the start of the game and the way to the summoning work
        // as usual.
        pupil.LearnUntil(() => game.Player.Tutorial.ActiveTask?.Id == ETutorialTaskId.FirstSummoningSummonHero1);
        // The two messages are announced before the faults are switched on, because the errors
        // follow from them.
        game.Run.Expect("InternalServerError");
        game.Run.Expect("ma spatnu hodnotu");           // the server has heard of no summons
        game.Faults = new ServerFaults { Error = EErrorState.InternalServerError };
        pupil.LearnUntil(() => game.Resolve<CPersistentMenuManager>().IsActive());
        game.Run.Run(1);

        // The server must work again before the dialog is answered, or what the click sets off
        // would fail too.
        game.Faults = new ServerFaults();
        game.Click("Dialog/table/single");
        // The lesson has to return to its first text and not go on at the summoning that failed.
        game.Run.RunUntil(() => game.Player.Tutorial.ActiveTask?.Id == ETutorialTaskId.FirstSummoningInitText, within: 20);
        pupil.LearnUntil(() => game.Player.Tutorial.IsSequenceDone(FirstSummoning));
        // Three heroes and no more, so the failed attempt has left nothing behind.
        Assert.Equal(3, game.Player.Heroes.HeroesList.Count);
    }

    [Fact]
    public void Fights_play_themselves_once_the_player_has_been_shown_how()
    {
        using var game = Experienced();
        var tutorial = game.Player.Tutorial;
        // The pupil plays campaign fights until the lesson about autoplay has come up and is done.
        new Pupil(game).LearnUntil(() => tutorial.IsSequenceDone(Autoplay));
        Assert.True(game.Run.Find<CPlayerController>().AutoPlay);
    }

    /// <summary>Also when the mission has led to her, and she is chosen already.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void The_witch_is_promoted(bool isChosenAlready)
    {
        using var game = Experienced();
        var tutorial = game.Player.Tutorial;
        var mission = CTutorialConfig.RankUpGoToHeroesMenuProgressionQuestIndex;
        // Puts the player at the mission that sends him to the heroes, without playing up to it.
        game.Player.ProgressionQuests.SetupTransportData(new(new CTaskTransportData(mission, 0, false, false, null), isUnlock: true));
        // Leaving the main menu and coming back makes the tutorial see the new mission.
        game.Open(EMenuId.GameModes);
        game.Click("back");
        if (isChosenAlready)
        {
            // Finishes the current task by hand and opens the menu with the witch chosen, so the
            // lesson meets a choice that it would otherwise ask for.
            tutorial.SetActiveTaskDone();
            game.Menus.OpenHeroesMenuWithActiveTab(CHeroesMenu.ETab.Upgrade, game.Player.Heroes.HeroesList.Find(hero => hero.Id == EHeroId.Witch), closeCurrentMenu: true, EItemType.None);
        }
        new Pupil(game).LearnUntil(() => tutorial.IsSequenceDone(RankUp));
        Assert.Contains(game.Player.Heroes.HeroesList, hero => hero is { Id: EHeroId.Witch, Rank: 3 });
    }

    /// <summary>Also of those who close the game there.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void The_first_visit_to_the_arena_leaves_a_defence_there(bool goesOn)
    {
        using var game = Experienced();
        var tutorial = game.Player.Tutorial;
        // Opening the arena is enough to bring up the lesson.
        game.Open(EMenuId.ArenaEnemySelectMenu);
        new Pupil(game).LearnUntil(() => tutorial.IsSequenceDone(ArenaDefence));
        game.Run.Run(1);
        if (goesOn)
        {
            // One player leaves by Escape and must have a defence at once. The other goes straight
            // to the restart, so his defence cannot depend on closing the menu.
            game.Run.Press(Key.Escape);
            game.Run.Run(2);
            Assert.True(game.Player.GameModes.Arena.Defense.IsSet);
        }
        game.Restart();
        // Asked of the restarted game, so the defence must have been stored and not just shown.
        Assert.True(game.Player.GameModes.Arena.Defense.IsSet);
        Assert.True(game.Player.Tutorial.IsSequenceDone(ArenaDefence));
    }

    [Fact]
    public void No_lesson_begins_on_a_screen_that_another_one_follows_at_once()
    {
        using var game = Experienced();
        // No frame runs between the two calls, so the quests replace the arena before a lesson
        // could begin there.
        game.Menus.OpenArenaEnemySelectMenu(EMenuId.None);
        game.Menus.OpenQuestsMenu(CQuestsMenu.ETaskTabId.None);         // as by a click on a banner while the arena comes
        game.Run.Run(2);
        Assert.IsType<CQuestsMenu>(Assert.Single(game.Menus.OpenedMenus));
        Assert.False(game.Player.Tutorial.IsActive);

        // Opened by itself, the arena does start its lesson. So the first visit neither used it up
        // nor passed merely because the lesson never comes.
        game.Open(EMenuId.ArenaEnemySelectMenu);
        Assert.True(game.Player.Tutorial.IsActiveSequence(ArenaDefence));
    }

    [Fact]
    public void The_lesson_about_a_finished_mission_begins_on_slow_machines_too()
    {
        using var game = new TestGame(player => player.SkipTutorial = ProgressionQuestAfterLevelUp, lessons: true);
        var mission = CTutorialConfig.ProgressionQuestAfterLevelUpProgressionQuestIndex;
        // The progress is already filled in, so there is a reward to claim as soon as the menu
        // opens.
        game.Player.ProgressionQuests.SetupTransportData(new(new CTaskTransportData(mission, CProgressionQuestsConfig.FirstHeroLvlUpXpPotionCount, false, false, null), isUnlock: true));
        game.Menus.OpenQuestsMenu(CQuestsMenu.ETaskTabId.Missions);
        // Ten long frames imitate a slow machine, and the lesson must have begun by the end of
        // them.
        game.Run.Step(frames: 10, seconds: 0.1);
        Assert.Equal(ETutorialTaskId.ProgressionQuestAfterLevelUpClaimReward, game.Player.Tutorial.ActiveTask?.Id);
    }

    /// <summary>Be it a building of the scene or a button on a dark screen.</summary>
    [Theory]
    [InlineData(ETutorialTaskId.FirstSummoningAfterInitTextArrow)]
    [InlineData(ETutorialTaskId.FirstSummoningChooseUncommonScroll)]
    public void The_arrow_jumps_when_the_player_clicks_elsewhere(ETutorialTaskId task)
    {
        using var game = new TestGame(player => player.SkipTutorial = FirstSummoning, scene: "Start", lessons: true);
        var tutorial = game.Player.Tutorial;
        // The task can be active before its target is known, so both are awaited before the arrow
        // is looked at.
        new Pupil(game).LearnUntil(() => tutorial.ActiveTask?.Id == task && tutorial.TargetArea != null);
        game.Run.Run(1);
        var arrow = tutorial.Object.GetInChildren<CUiArrow>()!;
        // The arrow must be at rest first, or the jump measured below could be left over from its
        // appearance.
        Assert.Equal(1, arrow.Transform.LocalScale.X, 0.01f);

        // In a window of 1280 by 720 this is the point 768, 648.
        game.Run.Click(new Vector2(Screen.Width * 0.6f, Screen.Height * 0.9f));
        game.Run.Run(0.15f);
        // Measured while the jump lasts. A second later the scale must be 1 again, and the task
        // must be the same, as a click elsewhere does not further the lesson.
        Assert.True(arrow.Transform.LocalScale.X > 1.2f);
        game.Run.Run(1);
        Assert.Equal((1, task), (arrow.Transform.LocalScale.X, tutorial.ActiveTask?.Id));
    }

    [Fact]
    public void After_the_first_training_the_arrow_shows_the_way_back_and_points_into_no_window()
    {
        using var game = new TestGame(player => (player.SkipTutorial, player.unlockDifficulty, player.unlockStage) = (FirstLevelUp, ECampaignDifficultyId.Normal, 3), lessons: true);
        game.Open(EMenuId.HeroesMenu);
        // Ends the lesson while the heroes menu is open, which is where an arrow could wrongly
        // appear.
        game.Player.Tutorial.SetSequenceDone(FirstLevelUp);
        game.Click("powerPlate");
        // Long enough for an arrow to show up, so that finding none means something.
        game.Run.Run(4);
        Assert.Empty(Objects.FindAll<CUiArrow>());

        game.Run.Press(Key.Escape);
        game.Run.Run(1);
        // Once the window is closed there is one arrow, neither none nor a second one left over.
        Assert.Single(Objects.FindAll<CUiArrow>());
    }

    /// <summary>Between lessons an arrow shows beginners where to go on. It touches the place from outside, and none of it leaves the screen.</summary>
    [Theory]
    [InlineData(0, "hud/elements/mission")]
    [InlineData(2, "hud/elements/play")]
    public void The_arrow_of_the_main_menu_leaves_words_readable(int mission, string place)
    {
        using var game = new TestGame();
        // The mission decides where the arrow points: with 0 it is the mission button, with 2 the
        // play button.
        game.Player.ProgressionQuests.SetupTransportData(new(new CTaskTransportData(mission, 0, false, false, null), isUnlock: true));
        // The menu is opened and left again so that the main menu is entered with the new mission.
        game.Open(EMenuId.GameModes);
        game.Click("back");
        game.Run.Run(5);

        var arrow = game.Player.Tutorial.Object.GetInChildren<CUiArrow>()!;
        // Takes the area of the picture, since the arrow's own position is the point it touches
        // with.
        var area = ((RectTransform)arrow.Object.GetInChildren<Image>()!.Transform).WorldArea;
        var target = game.Run.Find<RectTransform>(place).WorldArea;
        Assert.True(new Rect(0, 0, Screen.Width, Screen.Height).Contains(area.Center));
        // The middle of the picture must lie outside the button so that its words stay readable,
        // while the arrow's position must lie inside it.
        Assert.False(target.Contains(area.Center));
        Assert.True(target.Contains(new Vector2(arrow.Transform.Position.X, arrow.Transform.Position.Y)));
    }

    /// <summary>Has come far, and learned nothing beyond the first act.</summary>
    private static TestGame Experienced() => new(player =>
    {
        (player.SkipTutorial, player.unlockDifficulty, player.unlockChapter) = (RankUp, ECampaignDifficultyId.Normal, 2);
        // Three heroes of rank 2, two of them the same, so that the player has a party without
        // summoning.
        player.defaultHeroes = [.. new[] { EHeroId.Yeti, EHeroId.Yeti, EHeroId.Samurai }.Select(id => new CConnectionData.SHeroSettings { id = id, rank = 2 })];
        // Enough experience for later features, and energy for the fights that the pupil plays
        // between lessons.
        player.defaultCurrencies = [new() { id = ECurrencyId.PlayerXp, value = 20_000 }, new() { id = ECurrencyId.HeroXpNectar, value = 1 }, new() { id = ECurrencyId.Energy, value = 50 }];
    }, lessons: true);

    /// <summary>
    /// Returns the steps in the order in which they were written. The analytics must be flushed
    /// first, or the latest records might be missing from the file. It holds one JSON record per
    /// line, and records of other events are passed over.
    /// </summary>
    private static IEnumerable<int> ToldSteps(TestGame game)
    {
        game.Resolve<CQrFirebase>().Analytics.Flush();
        return from line in File.ReadLines(Path.Combine(Folders.Data, CAnalyticsProviderFirebase.FileName))
               let record = JObject.Parse(line)
               where (string?)record["event"] == nameof(CAnalytics.FirstTimeGameProgress)
               select (int)record["Index"]!;
    }

    /// <summary>
    /// Copies ids and levels into an array, so the result taken before a restart stays as it was.
    /// The order of the heroes counts in the comparison.
    /// </summary>
    private static (EHeroId, int)[] Describe(TestGame game) => [.. game.Player.Heroes.HeroesList.Select(hero => (hero.Id, hero.Level))];
}
