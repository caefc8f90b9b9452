/*
 * Starts the game headless with broken bundles, blocked files, a second running copy or unusual
 * arguments, and checks that it reaches the scene Start or puts the reason into the label
 * "hindrance". The constructor writes an index with one local bundle, Samurai, but not the bundle
 * itself, which is why many tests expect the message that it does not open. Tests that need other
 * bundles write the index anew before Headless.Start. ExpectWait is the path shared by the tests
 * of waiting: start, read the reason, remove the cause, reach Start.
 */
using Client;
using Engine;
using Game;
using Microsoft.Data.Sqlite;
using VornEngine;

namespace Scripts.Tests;

/// <summary>Whatever is wrong with the player's machine or files, he gets into the game or learns why not.</summary>
[Collection("Engine")]
public sealed class StartTests : IDisposable
{
    private static readonly TextSource FirstScene = new(("Scenes/Start", "<scene><Transform name='start'/></scene>"));

    private readonly LentFolders folders = new();

    /// <summary>
    /// xUnit builds a new instance for each test, and field initialisers run first, so the folders
    /// are lent before Folders.Cache is read here.
    /// </summary>
    public StartTests()
    {
        Folders.Bundles = Path.Combine(Folders.Cache, "Bundles");
        WriteBundles(new BundleRecord(1, "Samurai", BundleDelivery.Local, "", 0, 0, [], []));
    }

    /// <summary>
    /// Scene and OtherServer are static and would otherwise carry over into the next test.
    /// </summary>
    public void Dispose()
    {
        (CPreparationScreen.Scene, CGameServerInstaller.OtherServer) = (null, null);
        folders.Dispose();
    }

    [Fact]
    public void The_game_goes_on_without_a_hero_and_without_the_scene_that_was_asked_for()
    {
        CPreparationScreen.Scene = "Nonsense";
        using var game = Headless.Start("Preparation", content: FirstScene);
        game.Expect("Samurai.bundle does not open");
        game.Expect("There is no scene 'Nonsense'");
        game.RunUntil(() => game.TextOf("hindrance").Contains("Samurai.bundle", StringComparison.Ordinal), within: 5);
        game.RunUntil(() => Scenes.Active.Name == "Start", within: 10);
    }

    [Fact]
    public void Without_a_file_that_others_need_the_player_is_told_its_name()
    {
        // Menus lists 1, the id of Core, among the bundles it needs, so a broken Core holds the
        // player back. Samurai in the test above is needed by no other bundle, and there the game
        // goes on.
        WriteBundles(
            new BundleRecord(1, "Core", BundleDelivery.Local, "", 0, 0, [], []),
            new BundleRecord(2, "Menus", BundleDelivery.Local, "", 0, 0, [1], []));
        File.WriteAllText(Path.Combine(Folders.Bundles, "Core.bundle"), "no bundle");
        using var game = Headless.Start("Preparation", content: FirstScene);
        game.Expect("does not open");
        game.RunUntil(() => game.TextOf("hindrance").Contains("Core.bundle", StringComparison.Ordinal), within: 5);
        Assert.Equal("Preparation", Scenes.Active.Name);
    }

    [Fact]
    public void Bundles_that_come_later_are_not_missed()
    {
        // Neither bundle is Local, so their absence is no hindrance, even though Menus needs Core.
        // No message is expected here.
        WriteBundles(
            new BundleRecord(1, "Core", BundleDelivery.Remote, "", 0, 0, [], []),
            new BundleRecord(2, "Menus", BundleDelivery.Pack, "", 0, 0, [1], ["Menu"]));
        using var game = Headless.Start("Preparation", content: FirstScene);
        game.RunUntil(() => Scenes.Active.Name == "Start", within: 3);
    }

    [Fact]
    public void A_game_that_gives_up_at_the_start_says_how_far_it_came()
    {
        // Every core id gets a record with the same name, so whichever is loaded first fails on
        // the same absent Core.bundle.
        WriteBundles([.. CBundleManager.CoreBundles.Select(id => new BundleRecord(id, "Core", BundleDelivery.Local, "", 0, 0, [], []))]);
        // The block disposes the game before the file it wrote is read below.
        using (var game = Headless.Start("Start", content: new TextSource(
            ("Configs/ConfigServer", "<CConfigServer/>"), ("Configs/ConfigVorn", "<CConfigVorn/>"), ("Scenes/Start", """
                <scene>
                  <SceneContext name="context" autoRun="false"/>
                  <CBundleManager name="bundles"/>
                  <CGameStarter sceneContext="@context" bundleManager="@bundles" loadingStateText="@text"/>
                  <Label name="text"/>
                </scene>
                """))))
        {
            game.Expect("Core.bundle does not open");
            game.Expect("Core bundle load error");
            game.RunUntil(() => App.IsQuitting, within: 5);
        }

        var told = File.ReadAllText(Path.Combine(Folders.Data, CAnalyticsProviderFirebase.FileName));
        Assert.Contains("CoreBundleUnpacking", told, StringComparison.Ordinal);
        Assert.Contains("LoadCoreBundlesFailed", told, StringComparison.Ordinal);
    }

    [Fact]
    public void The_game_begins_only_when_it_can_save()
    {
        // A file that bears the name of the data folder keeps the folder from being created.
        File.WriteAllText(Folders.Data, "in the way");
        using var game = Headless.Start("Preparation", content: FirstScene);
        game.Expect("Samurai.bundle does not open");
        game.Run(seconds: 3);
        Assert.Contains(Folders.Data, game.TextOf("hindrance"), StringComparison.Ordinal);

        File.Delete(Folders.Data);
        game.RunUntil(() => Scenes.Active.Name == "Start", within: 10);
    }

    [Theory]
    [InlineData("Account")]
    [InlineData("Keys.json")]
    [InlineData("Players.db")]
    public void The_game_waits_until_nothing_lies_in_the_place_of_its_files(string name)
    {
        var path = Path.Combine(Folders.Data, name);
        // A directory under the file's name cannot be opened as a file, and its path is what the
        // player has to be shown.
        Directory.CreateDirectory(path);
        ExpectWait(path, () => Directory.Delete(path));
    }

    [Fact]
    public void The_game_waits_until_no_other_program_uses_the_progress()
    {
        Directory.CreateDirectory(Folders.Data);
        var path = Path.Combine(Folders.Data, "Players.db");
        // Without pooling the file is released as soon as the connection is disposed; a pooled
        // connection would keep it open after the test.
        using var players = new SqliteConnection($"Data Source={path};Pooling=False");
        players.Open();
        // BeginTransaction takes the write lock at once, without any statement, and holds it until
        // the rollback that ExpectWait calls.
        using var change = players.BeginTransaction();
        ExpectWait($"Another program uses {path}", change.Rollback);
    }

    [Fact]
    public void A_second_game_waits_for_the_end_of_the_first()
    {
        Directory.CreateDirectory(Folders.Data);
        // FileShare.None makes every other attempt to open the file fail while the stream lives.
        // ExpectWait disposes it early, and the second Dispose at the end of the scope does
        // nothing.
        using var first = new FileStream(Path.Combine(Folders.Data, "Running"), FileMode.Create, FileAccess.Write, FileShare.None);
        ExpectWait("running already", first.Dispose);
    }

    [Theory]
    [InlineData("--server", "127.0.0.1:1100")]
    [InlineData("--scene", "Start")]
    public void A_game_on_another_server_and_a_single_scene_run_beside_the_game(params string[] arguments)
    {
        Directory.CreateDirectory(Folders.Data);
        // This holds the same lock as in the test above, but here it stays until the end, so Start
        // is reached while the first game still counts as running.
        using var first = new FileStream(Path.Combine(Folders.Data, "Running"), FileMode.Create, FileAccess.Write, FileShare.None);
        var read = GameArguments.Parse(arguments);
        (CPreparationScreen.Scene, CGameServerInstaller.OtherServer) = (read.Scene, read.Server);
        using var game = Headless.Start("Preparation", content: FirstScene);
        game.Expect("Samurai.bundle does not open");
        game.RunUntil(() => Scenes.Active.Name == "Start", within: 10);
    }

    /// <summary>
    /// The first string is the beginning of the expected message, the others are the command line.
    /// An option at the very end without a value, such as --check, is reported with the empty value
    /// ''.
    /// </summary>
    [Theory]
    [InlineData("There is no option '--sped'", "--sped", "2")]
    [InlineData("--speed needs another value than '4'", "--scene", "Gallery", "--speed", "4")]
    [InlineData("--speed needs another value than 'fast'", "--speed", "fast")]
    [InlineData("--place needs another value than 'None'", "--place", "None")]          // no chapter is there
    [InlineData("--server needs another value than '127.0.0.1'", "--server", "127.0.0.1")]
    [InlineData("--check needs another value than ''", "--check")]
    public void A_wrong_command_line_is_answered_with_what_is_right(string answer, params string[] arguments) =>
        Assert.StartsWith(answer, Assert.Throws<FormatException>(() => GameArguments.Parse(arguments)).Message, StringComparison.Ordinal);

    /// <summary>
    /// The reason has to show after 1.5 seconds. Then mend removes the cause while the game is
    /// running, so the game must notice by itself that the way is free; nothing restarts it.
    /// </summary>
    private static void ExpectWait(string reason, Action mend)
    {
        using var game = Headless.Start("Preparation", content: FirstScene);
        game.Expect("Samurai.bundle does not open");
        game.Run(seconds: 1.5f);
        Assert.Contains(reason, game.TextOf("hindrance"), StringComparison.Ordinal);

        mend();
        game.RunUntil(() => Scenes.Active.Name == "Start", within: 10);
    }

    private static void WriteBundles(params BundleRecord[] bundles) => new BundleIndex(bundles).Write(Folders.Bundles);
}
