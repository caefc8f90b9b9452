using Client;
using Engine;
using Microsoft.Data.Sqlite;
using ServerData;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class AccountTests
{
    [Fact]
    public void The_mission_that_asks_for_the_sign_in_leads_there_and_lets_the_player_go_on()
    {
        using var game = new TestGame(player => player.SkipTutorial = ETutorialSequenceId.RankUp);
        var mission = CGameValuesConfig.ProgressionQuestsConfig.GetFirstProgressionQuest();
        while (mission is not CSignInProgressionQuestConfig)
            mission = CGameValuesConfig.ProgressionQuestsConfig.GetProgressionQuest(mission.Index + 1)!;
        game.Run.Run(1);
        Store($"UPDATE Players SET State = json_set(State, '$.Mission.Index', {mission.Index})");
        game.Restart();

        game.Click("mission");
        game.Click("go");
        Assert.True(game.Run.Find<Transform>("profilePage/frame/arrow").Object.ActiveInHierarchy);
        game.Click("signIn");
        Assert.True(game.Run.Find<Transform>("tick").Object.ActiveInHierarchy);
        game.Click("back");
        game.Click("claim");
        Assert.Equal(mission.Index + 1, game.Player.ProgressionQuests.CurrentProgressionQuest.Index);

        game.Restart();
        Assert.Equal(mission.Index + 1, game.Player.ProgressionQuests.CurrentProgressionQuest.Index);
        Assert.False(game.Resolve<CFirebaseAuth>().IsAnonymous);
    }

    private static void Store(string change)
    {
        using var players = new SqliteConnection($"Data Source={Path.Combine(Folders.Data, "Players.db")};Pooling=False");
        players.Open();
        using var command = players.CreateCommand();
        command.CommandText = change;
        Assert.Equal(1, command.ExecuteNonQuery());
    }
}
