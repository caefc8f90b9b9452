/*
 * Runs the trial scripts in a small scene made for them and reads their findings from the engine's
 * log, then checks how command line words become build settings. The scene is added as text
 * content under the name by which it is loaded afterwards.
 */
using Client;
using Engine;
using ServerData;

namespace Scripts.Tests;

/// <summary>No scene of the game has these, so nothing else would tell when they stop working.</summary>
[Collection("Engine")]
public sealed class TrialTests
{
    private const string Scene = """
        <scene>
          <SceneContext><with.InitTestSceneInstaller initTestScript="@trial"/></SceneContext>
          <InitTestScript name="trial"><with.Lifecycle/><with.CampaignScrollProbability/><with.Callback/></InitTestScript>
        </scene>
        """;

    [Fact]
    public void Experiments_run_in_a_scene_of_their_own_and_tell_what_they_find()
    {
        using var game = new TestGame(player => player.SkipTutorial = ETutorialSequenceId.RankUp);
        game.Run.Expect("Peasant");
        var told = new List<string>();
        // Listening starts before the scene loads, since the scripts may speak as soon as they
        // exist. The event is static, so the handler is removed even if loading fails.
        EngineLog.Received += Note;
        try
        {
            Content.Add(new TextSource(("Scenes/Trials", Scene)));
            var loading = Scenes.Load("Trials");
            game.Run.RunUntil(() => loading.IsDone, within: 5);
            game.Run.Step(2);
        }
        finally
        {
            EngineLog.Received -= Note;
        }

        Assert.Contains("Wisp | Peasant", told);
        Assert.Contains("OnStart (trial)", told);
        // The last message has to be a number from 720 to 739.
        Assert.Matches(@"^7[23]\d \(trial\)$", told[^1]);      // scrolls in a campaign

        void Note(string text, string stack, LogType type) => told.Add(text);
    }

    /// <summary>
    /// An empty line splits into one empty word, which leaves encryption on and the server at
    /// Develop. Upper and lower case count the same.
    /// </summary>
    [Theory]
    [InlineData("", true, EServerType.Develop)]
    [InlineData("NOCRYPT Master", false, EServerType.Master)]
    [InlineData("master none", true, EServerType.None)]
    public void A_command_line_says_how_a_build_speaks_with_its_server(string line, bool doesCrypt, EServerType server)
    {
        var settings = CBuildSettingsParser.GetBuildSettings(line.Split(' '));
        Assert.Equal((doesCrypt, server), (settings.DoCrypt, settings.ServerType));
    }
}
