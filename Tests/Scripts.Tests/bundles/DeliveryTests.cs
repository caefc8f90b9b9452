/*
 * Plays the game from its "Start" scene with hero bundles that are damaged, fetched from a server
 * or delivered as a pack, and with a bundle index that lacks the main menu. Most tests go through
 * Start, whose setup callback creates the bundle folder and keeps it in the shared field, so a
 * test can damage or restore files only once its game exists. From then on each test drives the
 * game by clicks and waits with RunUntil for a dialog, a stage or a bundle state. The game is a
 * local of the test and is disposed before Dispose removes the folder.
 */
using Client;
using Engine;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

/// <summary>Bundles that are damaged or come over the web, as players live through it.</summary>
[Collection("Engine")]
public sealed class DeliveryTests : IDisposable
{
    /// <summary>
    /// Limit handed to RunUntil where a dialog, a stage or a scene has to come up; quicker steps
    /// give their own, shorter limit.
    /// </summary>
    private const float LongestWay = 20;
    private const string Samurai = "HeroSamurai";

    /// <summary>
    /// Assigned inside the setup callback of TestGame, so it is null until a game has been started;
    /// hence the null check in Dispose.
    /// </summary>
    private BundleFolder? folder;

    public void Dispose() => folder?.Dispose();

    [Fact]
    public void A_damaged_hero_ends_in_a_dialog_and_the_fight_begins_when_his_file_is_back()
    {
        using var game = Start(_ => BundleDelivery.Local);
        // The damage is done after the start but before the fight asks for the hero, so the
        // failure shows up while the fight loads.
        folder!.Damage(Samurai + ".bundle");
        game.Run.Expect("does not open");
        StartFight(game);
        game.Run.RunUntil(() => Dialog(game) != null, LongestWay);
        Assert.Contains("install the game anew", game.TextOf("table/text"), StringComparison.Ordinal);
        Assert.True(game.Resolve<CLoadingScreen>().IsShown);

        // Trying again does not help yet.
        game.Click("single");
        game.Run.RunUntil(() => Dialog(game) != null, LongestWay);

        // The file has to be back before the click, because the click is what makes the game try
        // again.
        folder.Restore(Samurai + ".bundle");
        game.Click("single");
        game.Run.RunUntil(() => game.Resolve<CSceneManager>().CurrentStage != null, LongestWay);
    }

    [Fact]
    public void A_damaged_hero_who_is_summoned_joins_all_the_same()
    {
        using var game = Start(_ => BundleDelivery.Local);
        folder!.Damage("HeroUnicorn.bundle");
        game.Run.Expect("does not open");
        game.Menus.OpenSummoningMenu(EScrollRarity.Common);
        game.Run.Run(2);
        var menu = game.Menus.GetMenu<CSummoningMenu>(EMenuId.SummoningMenu)!;
        menu.SummonHeroByGrandRitual(EScrollRarity.Common, rewardIndex: 0);
        game.Run.RunUntil(() => Dialog(game) != null, LongestWay);
        // The summoned hero is already the last one in the player's list while the dialog is still
        // open: the missing bundle holds up his appearance, not his joining.
        Assert.Equal(EHeroId.Unicorn, game.Player.Heroes.HeroesList[^1].Id);

        folder.Restore("HeroUnicorn.bundle");
        game.Click("single");
        // Only when an agent stands in the scene has the hero really been loaded; Escape then has
        // a hero scene to leave.
        game.Run.RunUntil(() => Objects.FindAll<CMenuAgent>().Length > 0, LongestWay);
        game.Run.Run(2);
        game.Run.Press(Key.Escape);
        game.Run.Run(3);
        Assert.False(menu.IsHeroScene);
    }

    [Fact]
    public void Heroes_come_over_the_web_and_a_broken_connection_is_tried_again()
    {
        // Only hero bundles with an id above HeroValkyrie come over the web. The hero checked
        // below must be among them, or he would not be missing from the cache at the start.
        using var game = Start(bundle => bundle.Name.StartsWith("Hero", StringComparison.Ordinal) && bundle.Id > (int)EBundleId.HeroValkyrie ? BundleDelivery.Remote : BundleDelivery.Local);
        Assert.True(game.Resolve<CBundleManager>().BackgroundDownload.IsRunning);
        Assert.False(game.Resolve<CBundleManager>().IsBundleCached((int)EBundleId.HeroLobragTheDestructor));

        // Start has set CountBroken to 1; with 0 the download that is already running is expected
        // to reach its end.
        folder!.CountBroken = 0;
        game.Run.RunUntil(() => game.Resolve<CBundleManager>().BackgroundDownload.IsDone, within: 30);
        Assert.True(game.Resolve<CBundleManager>().IsBundleCached((int)EBundleId.HeroLobragTheDestructor));
        // Cached and loaded are two states: the background download only fills the cache, and
        // loading takes the request below.
        Assert.False(game.Resolve<CBundleManager>().IsBundleLoaded((int)EBundleId.HeroLobragTheDestructor));

        var request = game.Resolve<CBundleManager>().LoadHero(game.Resolve<CHeroConfigManager>().GetConfig(EHeroId.LobragTheDestructor)!);
        game.Run.RunUntil(() => !request.IsDownloading, within: 5);
        // Unpack comes after the download part of the request has ended, and only then is IsDone
        // awaited.
        request.Unpack();
        game.Run.RunUntil(() => request.IsDone, within: 5);
        Assert.True(game.Resolve<CBundleManager>().IsBundleLoaded((int)EBundleId.HeroLobragTheDestructor));
    }

    [Fact]
    public void A_hero_comes_from_a_store_once_the_player_allows_mobile_data()
    {
        // Only the samurai comes as a pack. As mobile data needs consent here, the question
        // appears before any fight has asked for him.
        using var game = Start(bundle => bundle.Name == Samurai ? BundleDelivery.Pack : BundleDelivery.Local, asksForMobileData: true);
        AwaitDialog("Use mobile data?");
        game.Click("left");
        // The left button refuses. Five seconds without a dialog show that the refusal holds as
        // long as nobody needs the hero.
        game.Run.Run(seconds: 5);
        Assert.Null(Dialog(game));

        // Now he is needed, so the question comes back.
        StartFight(game);
        AwaitDialog("Use mobile data?");
        // Refusing now has a consequence: the fight cannot go on, so a second dialog reports the
        // stopped download, and its single button leads back to the question. The right button
        // then allows the download.
        game.Click("left");
        AwaitDialog("Something is missing");
        Assert.Equal("The download was stopped before it was done.", game.TextOf("table/text"));
        game.Click("single");
        AwaitDialog("Use mobile data?");
        game.Click("right");
        game.Run.RunUntil(() => game.Resolve<CSceneManager>().CurrentStage != null, LongestWay);
        Assert.True(game.Resolve<CBundleManager>().IsBundleLoaded((int)EBundleId.HeroSamurai));

        // The title is compared too, since both dialogs use the same menu and an open one alone
        // would not tell them apart. The null check comes first, so texts are read only from an
        // open dialog.
        void AwaitDialog(string title)
        {
            game.Run.RunUntil(() => Dialog(game) != null && game.TextOf("table/title") == title, LongestWay);
        }
    }

    [Fact]
    public void After_the_first_fight_in_a_fresh_clone_the_main_menu_comes_once_it_is_built()
    {
        // Declared outside the callback, which replaces it with the full index, so that the last
        // step can write that index back.
        var all = new BundleIndex([]);
        using var game = new TestGame(_ =>
        {
            folder = new BundleFolder(_ => BundleDelivery.Local);
            all = BundleIndex.Read(Folders.Bundles);
            // Leaves out each bundle that contains the MainMenu scene and marks the index as
            // incomplete, so the game has reason to wait instead of giving up.
            new BundleIndex([.. all.Bundles.Where(bundle => !bundle.Scenes.Contains("MainMenu"))], IsComplete: false).Write(Folders.Bundles);
        }, scene: "Start");
        game.Resolve<CSceneManager>().LoadMainMenu();
        game.Run.Run(seconds: 3);
        Assert.True(game.Resolve<CLoadingScreen>().IsShown);

        // Progress travels through the bundle folder: the percentage is written there and the
        // loading screen has to pick it up by itself.
        BundleProgress.WritePercent(Folders.Bundles, 42);
        game.Run.RunUntil(() => game.TextOf("progressText") == "42%", within: 2);

        BundleProgress.Hindrance = "There is no room.";
        var hindrance = game.Run.Find<Transform>("hindrance").Object;
        game.Run.RunUntil(() => hindrance.ActiveInHierarchy, within: 2);
        Assert.Equal("There is no room.", game.TextOf("hindrance"));
        BundleProgress.Hindrance = null;
        game.Run.RunUntil(() => !hindrance.ActiveInHierarchy, within: 2);

        // With the full index back in place the waiting game has to go on alone; LoadMainMenu is
        // not called a second time.
        all.Write(Folders.Bundles);
        game.Run.RunUntil(() => Scenes.Active.Name == "MainMenu", LongestWay);
    }

    /// <summary>
    /// Gives null both when there is no dialog and when its state is anything but Opened, so a wait
    /// for it does not end on a dialog that exists but is not open.
    /// </summary>
    private static CDialogMenu? Dialog(TestGame game) =>
        game.Resolve<CPersistentMenuManager>().GetMenu<CDialogMenu>(EMenuId.Dialog) is { MenuState: EMenuState.Opened } dialog ? dialog : null;

    /// <summary>
    /// Starts the first stage of the first normal dungeon with one samurai in the front left cell.
    /// It returns as soon as TryStart agrees; callers still have to wait for the stage or for a
    /// dialog.
    /// </summary>
    private static void StartFight(TestGame game)
    {
        var party = new Dictionary<ECellType, CHero?> { [ECellType.FrontLeft] = game.Player.Heroes.HeroesList.Last(hero => hero.Id == EHeroId.Samurai) };
        var stage = game.Player.GameModes.Campaign.GetDifficulty(ECampaignDifficultyId.Normal)!.Chapters.Dungeons[0].Stages[0];
        Assert.True(game.Resolve<CFightStarter>().TryStart(stage, party, EMissionPayment.Energy));
    }

    /// <summary>
    /// Starts a game whose bundles arrive as wayOf decides for each record. Settings, default hero
    /// and server address are set in the callback, so they are in place for the "Start" scene.
    /// </summary>
    private TestGame Start(Func<BundleRecord, BundleDelivery> wayOf, bool asksForMobileData = false) => new(player =>
    {
        CConfigVorn.Instance!.ConfirmMobileData = asksForMobileData;
        player.SkipTutorial = ETutorialSequenceId.RankUp;
        player.defaultHeroes = [new CConnectionData.SHeroSettings { id = EHeroId.Samurai, level = 10, rank = 2 }];
        folder = new BundleFolder(wayOf) { CountBroken = 1 };
        CConfigAddresses.Instance!.BundleServer = folder.Serve();
    }, scene: "Start");
}
