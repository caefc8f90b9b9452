/*
 * Checks what signing in does to a player's progress: the mission that asks for it, the choice
 * between two progresses, signing in during a lesson, and a change of player in a running game.
 * The tests click through the real menus and read two things, IsAnonymous for the sign-in and
 * PublicUid for the progress that is loaded. Forget drops the sign-in, so the next connection
 * begins with a new player. Restart shows what the server has kept, and Store changes its database
 * directly.
 */
using Client;
using Engine;
using Microsoft.Data.Sqlite;
using Server;
using ServerData;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class AccountTests
{
    [Fact]
    public void The_mission_that_asks_for_the_sign_in_leads_there_and_lets_the_player_go_on()
    {
        using var game = new TestGame(player => player.SkipTutorial = ETutorialSequenceId.RankUp);
        // Follows the missions by index up to the one that asks for the sign-in. Should the
        // configuration have none, the chain ends in null and reading its Index throws.
        var mission = CGameValuesConfig.ProgressionQuestsConfig.GetFirstProgressionQuest();
        while (mission is not CSignInProgressionQuestConfig)
            mission = CGameValuesConfig.ProgressionQuestsConfig.GetProgressionQuest(mission.Index + 1)!;
        game.Run.Run(1);
        // Changes the stored player behind the back of the running game, so the restart is needed
        // before the mission appears.
        Store($"UPDATE Players SET State = json_set(State, '$.Mission.Index', {mission.Index})");
        game.Restart();

        game.Click("mission");
        game.Click("go");
        // The arrow and the exclamation mark point to the sign-in because the way led here from
        // the mission; the tick shows once it is done.
        Assert.True(game.Run.Find<Transform>("profilePage/frame/arrow").Object.ActiveInHierarchy);
        Assert.True(game.Run.Find<Transform>("exclamation").Object.ActiveInHierarchy);
        game.Click("signIn");
        Assert.True(game.Run.Find<Transform>("tick").Object.ActiveInHierarchy);
        game.Click("back");
        game.Click("claim");
        Assert.Equal(mission.Index + 1, game.Player.ProgressionQuests.CurrentProgressionQuest.Index);

        // The claim has moved the index on in the running game; after the restart the same number
        // must come from the server.
        game.Restart();
        Assert.Equal(mission.Index + 1, game.Player.ProgressionQuests.CurrentProgressionQuest.Index);
        Assert.False(game.Resolve<CFirebaseAuth>().IsAnonymous);
    }

    [Fact]
    public void Of_two_progresses_the_player_keeps_one()
    {
        using var game = new TestGame(player => player.SkipTutorial = ETutorialSequenceId.RankUp, scene: "Start");
        var old = game.Player.BaseInfo.PublicUid;
        SignIn();
        // The first progress now belongs to the signed-in account. Forgetting it makes the restart
        // create a second, anonymous player with another id.
        game.Resolve<CFirebaseAuth>().Forget();
        game.Restart();
        var present = game.Player.BaseInfo.PublicUid;
        Assert.NotEqual(old, present);

        // This account already has a progress, so a dialog asks which one to keep. Escape decides
        // nothing, and the player stays anonymous.
        SignIn();
        game.Run.Press(Key.Escape);
        game.Run.Run(1);
        Assert.True(game.Resolve<CFirebaseAuth>().IsAnonymous);
        // Choosing the old progress sends the MigrateRequest, which fails here. The player has to
        // be as anonymous as before, and the profile is still open, so signIn can be clicked
        // without opening it again.
        game.Faults = new ServerFaults { HitId = EHitId.MigrateRequest, Error = EErrorState.InternalServerError };
        game.Run.Expect("InternalServerError");
        game.Click("signIn");
        game.Click("Dialog/table/right");
        game.Click("Dialog/table/single");
        Assert.True(game.Resolve<CFirebaseAuth>().IsAnonymous);

        game.Faults = new ServerFaults();
        game.Click("signIn");
        game.Click("Dialog/table/right");
        // The choice loads the other player and leads to the main menu again, so both the id and
        // the scene are waited for.
        game.Run.RunUntil(() => game.Player.BaseInfo.PublicUid == old && Scenes.Active.Name == "MainMenu", within: 20);
        Assert.False(game.Resolve<CFirebaseAuth>().IsAnonymous);

        // Third round with yet another new player: the left button keeps the present progress,
        // which stays under its id after a restart and is now signed in.
        game.Resolve<CFirebaseAuth>().Forget();
        game.Restart();
        present = game.Player.BaseInfo.PublicUid;
        SignIn();
        game.Click("Dialog/table/left");
        game.Restart();
        Assert.Equal((present, false), (game.Player.BaseInfo.PublicUid, game.Resolve<CFirebaseAuth>().IsAnonymous));

        void SignIn()
        {
            game.Menus.OpenProfile();
            game.Run.Run(1);
            game.Click("signIn");
        }
    }

    [Fact]
    public void Who_has_played_before_signs_in_while_the_first_lesson_speaks()
    {
        // Lessons are on and nothing is skipped, so the first fight stops at its first text, where
        // signIn can be clicked.
        using var game = new TestGame(scene: "Start", lessons: true);
        game.Run.RunUntil(() => game.Player.Tutorial.ActiveTask?.Id == ETutorialTaskId.FirstFightFirstEnemyText, within: 30);
        game.Run.Run(1);
        game.Click("signIn");
        Assert.False(game.Resolve<CFirebaseAuth>().IsAnonymous);
        // The click on signIn must not count as an answer to the lesson, which would move the
        // tutorial on.
        Assert.Equal(ETutorialTaskId.FirstFightFirstEnemyText, game.Player.Tutorial.ActiveTask?.Id);
    }

    [Fact]
    public void Another_progress_keeps_nothing_of_the_old_one()
    {
        // Gives the first player plenty that could be left behind: a far campaign, experience, ore
        // and offers.
        using var game = new TestGame(player =>
        {
            player.SkipTutorial = ETutorialSequenceId.RankUp;
            player.unlockDifficulty = ECampaignDifficultyId.Hard;
            player.unlockChapter = 2;
            player.unlockStage = 3;
            player.defaultCurrencies = [new() { id = ECurrencyId.PlayerXp, value = 100_000 }, new() { id = ECurrencyId.Ore, value = 5_000 }];
        }, offers: true);
        // Puts the default settings in place of those above, so that the player created after
        // Forget starts without them.
        CConfigServer.Instance!.ConnectionData = new CConnectionData();
        game.Resolve<CFirebaseAuth>().Forget();
        var connection = game.Resolve<CServerConnection>();
        // Connects inside the running game, so the new player is read into objects that held the
        // old one. The snapshot taken afterwards would show any remains.
        var connecting = game.Resolve<CServerHits>().Run(connection.Connect(_ => { }));
        game.Run.RunUntil(() => connecting.IsDone, within: 5);
        var taken = StateOf.Player(game.Player);

        // After a restart the same player is read into new objects, which makes this snapshot the
        // measure for the first.
        game.Restart();
        var fresh = StateOf.Player(game.Player);
        // Two nearly empty snapshots would agree as well, so a good number of values is demanded
        // first.
        Assert.True(fresh.Count > 1000, $"{fresh.Count}");
        // The union also finds keys that one side lacks: a key with 5 in taken and nothing in
        // fresh gives "key: 5 / ".
        var differences = string.Join('\n', taken.Keys.Union(fresh.Keys)
            .Where(key => taken.GetValueOrDefault(key) != fresh.GetValueOrDefault(key) && !key.EndsWith(".lastRefreshTime"))      // when the answer came
            .Select(key => $"{key}: {taken.GetValueOrDefault(key)} / {fresh.GetValueOrDefault(key)}"));
        Assert.True(differences.Length == 0, differences);
    }

    /// <summary>
    /// Runs a change on the server's database and insists on exactly one row, so a second or a
    /// missing player is noticed. Without pooling the file is released as soon as the connection is
    /// disposed.
    /// </summary>
    private static void Store(string change)
    {
        using var players = new SqliteConnection($"Data Source={Path.Combine(Folders.Data, "Players.db")};Pooling=False");
        players.Open();
        using var command = players.CreateCommand();
        command.CommandText = change;
        Assert.Equal(1, command.ExecuteNonQuery());
    }
}
