/*
 * Walks the real scenes from start to menu, fight and back, and checks which scene ends up active
 * and what state goes with it. A test builds its own TestGame, whose setup callback decides
 * whether the player still has the first lessons ahead, and then sets a load going through
 * CSceneManager, CFightStarter or a restart. Loads take many frames, so RunUntil drives the game
 * until a condition holds, and the asserts come after that. Values resolved from the game belong
 * to that one run.
 */
using Client;
using Engine;
using Server;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

/// <summary>The ways from scene to scene, with the real scenes.</summary>
[Collection("Engine")]
public sealed class SceneTests
{
    /// <summary>
    /// Limit for a single wait on a scene, a dialog or a callback. The fight that is played out to
    /// its end gets 600 instead.
    /// </summary>
    private const float LongestWay = 20;

    /// <summary>
    /// SkipTutorial decides the way: None leaves the first fight to be played, so the game ends in
    /// Manor, while RankUp leads to the main menu.
    /// </summary>
    [Theory]
    [InlineData(ETutorialSequenceId.None, "Manor")]
    [InlineData(ETutorialSequenceId.RankUp, "MainMenu")]
    public void The_game_leads_new_players_into_their_first_fight_and_all_others_to_the_main_menu(ETutorialSequenceId lesson, string scene)
    {
        // Begins in Blank, a scene that is neither of the two goals, so reaching one proves that
        // LoadGameRestart led there.
        using var game = new TestGame(player => player.SkipTutorial = lesson, scene: "Blank");
        game.Resolve<CSceneManager>().LoadGameRestart();
        // GameLoad has to be seen active before the goal; a way that left it out would run into
        // the limit here.
        game.Run.RunUntil(() => Scenes.Active.Name == "GameLoad", LongestWay);
        game.Run.RunUntil(() => Scenes.Active.Name == scene, LongestWay);
        // An active scene does not yet mean that the load is over, so one more second passes
        // before the state is read.
        game.Run.Run(seconds: 1);

        // Comparing with the expected scene checks both directions: for Manor a stage must exist
        // and the menu must be closed, for MainMenu the reverse.
        Assert.Equal(scene == "MainMenu", game.Resolve<CSceneManager>().IsMainMenuOpen);
        Assert.Equal(scene == "Manor", game.Resolve<CSceneManager>().CurrentStage != null);
        Assert.False(game.Resolve<CLoadingScreen>().IsShown);
    }

    [Fact]
    public void Menus_and_fights_find_their_bundles_open()
    {
        // The campaign is opened up to chapter 2, stage 3 of Normal, so the first stages of both
        // chapters can be started below, and a Samurai is there to fight them.
        using var game = new TestGame(player =>
        {
            (player.SkipTutorial, player.unlockDifficulty, player.unlockChapter, player.unlockStage) = (ETutorialSequenceId.RankUp, ECampaignDifficultyId.Normal, 2, 3);
            player.defaultHeroes = [new CConnectionData.SHeroSettings { id = EHeroId.Samurai, level = 10, rank = 2 }];
        }, scene: "Start");
        // Without this check the later one would prove nothing, as the hero's bundle might have
        // been loaded from the beginning.
        Assert.DoesNotContain(Bundle.Loaded, bundle => bundle.Name == nameof(EBundleId.HeroSamurai));
        // The loop asserts nothing itself: a missing bundle shows if opening the menu or the
        // second that follows fails.
        foreach (var id in (EMenuId[])[EMenuId.HeroesMenu, EMenuId.QuestsMenu, EMenuId.SummoningMenu, EMenuId.ShopMenu, EMenuId.TraderMenu])
        {
            game.Open(id);
            game.Menus.KillAllMenus();
            game.Run.Run(seconds: 1);
        }

        var scenes = game.Resolve<CSceneManager>();
        // The second fight is started straight out of the first, with no way back through the menu
        // in between.
        foreach (var chapter in game.Player.GameModes.Campaign.GetDifficulty(ECampaignDifficultyId.Normal)!.Chapters.Dungeons[..2])
        {
            var party = new Dictionary<ECellType, CHero?> { [ECellType.FrontLeft] = game.Player.Heroes.HeroesList.Last(hero => hero.Id == EHeroId.Samurai) };
            Assert.True(game.Resolve<CFightStarter>().TryStart(chapter.Stages[0], party, EMissionPayment.Energy));
            game.Run.RunUntil(() => scenes.CurrentStage != null, LongestWay);
            Assert.Contains(Bundle.Loaded, bundle => bundle.Name == nameof(EBundleId.HeroSamurai));
            game.Run.Run(seconds: 3);
        }
    }

    [Fact]
    public void After_the_first_fight_the_main_menu_is_home()
    {
        // No setup callback, so nothing is skipped and the new player stands in Manor as soon as
        // the game is built.
        using var game = new TestGame(scene: "Start");
        Assert.Equal("Manor", Scenes.Active.Name);
        // The scene is active before the fight has its controller, and the two Find calls below
        // need it.
        game.Run.RunUntil(() => Objects.FindAll<CFightController>().Length == 1, LongestWay);
        game.Run.Find<CPlayerController>().SetAutoplay(true);
        // Autoplay fights without any input, and fifty times the speed brings the end within the
        // limit.
        game.Run.Find<CFightController>().TimeController.SetTimescale(50);
        game.Run.RunUntil(() => Scenes.Active.Name == "MainMenu", within: 600);

        // A restart reads the player anew, so this shows that the end of the first fight was kept
        // and not merely remembered by the running game.
        game.Restart();
        Assert.Equal("MainMenu", Scenes.Active.Name);
    }

    [Fact]
    public void Without_a_server_the_player_can_try_again_as_often_as_he_likes()
    {
        using var game = new TestGame(player => player.SkipTutorial = ETutorialSequenceId.RankUp);
        game.Run.Expect("Server error: ");
        game.Faults = new ServerFaults { HitId = EHitId.ServiceConnectRequest, Error = EErrorState.PlannedMaintenance };
        game.Resolve<CSceneManager>().LoadGameRestart();
        // In the rounds 0 and 1 the button is clicked while the server still refuses, so the
        // dialog has to come back. In round 2 the refusal is lifted before the click, and that try
        // gets through to the main menu.
        for (var i = 0; i < 3; i++)
        {
            // Resolved in each round, so that the check does not hold on to a manager from before
            // the last try.
            var dialogs = game.Resolve<CPersistentMenuManager>();
            game.Run.RunUntil(() => dialogs.GetMenu<CDialogMenu>(EMenuId.Dialog) is { MenuState: EMenuState.Opened }, LongestWay);
            Assert.Equal("GameLoad", Scenes.Active.Name);
            if (i == 2)
                game.Faults = new ServerFaults();
            game.Click("single");
        }
        game.Run.RunUntil(() => Scenes.Active.Name == "MainMenu", LongestWay);
    }

    [Fact]
    public void The_loading_screen_covers_everything_before_the_old_scene_goes()
    {
        using var game = new TestGame(player => player.SkipTutorial = ETutorialSequenceId.RankUp);
        var scenes = game.Resolve<CSceneManager>();
        var isThere = false;
        scenes.LoadMainMenu(() => isThere = true);
        // Blank is the stop between the old scene and the new one. The screen must be fully opaque
        // by then, or the player would see the old scene vanish.
        game.Run.RunUntil(() => Scenes.Active.Name == "Blank", LongestWay);
        Assert.Equal(1, game.Resolve<CLoadingScreen>().Object.Get<CanvasGroup>()!.Alpha);
        // The callback marks the end of the whole way, fading included, so the alpha has to be 0
        // at that moment and not some frames later.
        game.Run.RunUntil(() => isThere, LongestWay);
        Assert.Equal(0, game.Resolve<CLoadingScreen>().Object.Get<CanvasGroup>()!.Alpha);
    }

    [Fact]
    public void A_scene_beside_the_menu_comes_and_goes_by_itself()
    {
        using var game = new TestGame(player => player.SkipTutorial = ETutorialSequenceId.RankUp);
        var scenes = game.Resolve<CSceneManager>();
        var (hasCome, hasGone) = (false, false);
        // With setActive the added scene becomes the active one, though the main menu has not been
        // unloaded.
        scenes.LoadAdditiveScene(ESceneId.ScrollMenu, setActive: true, () => hasCome = true);
        game.Run.RunUntil(() => hasCome, LongestWay);
        Assert.Equal("ScrollMenu", Scenes.Active.Name);

        // Nobody asks for the main menu here: it becomes active again because it was there all the
        // time.
        scenes.UnloadAdditiveScene(ESceneId.ScrollMenu, () => hasGone = true);
        game.Run.RunUntil(() => hasGone, LongestWay);
        Assert.Equal("MainMenu", Scenes.Active.Name);
    }
}
