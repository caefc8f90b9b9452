/*
 * Uses the options screen by clicks: graphics settings, language and the deletion of the player.
 * Each test opens it with the player button and ends by looking at the settings or the player of a
 * restarted game, which shows that a choice was saved or a player replaced.
 */
using Client;
using Engine;

namespace Scripts.Tests;

/// <summary>The options as a player uses them.</summary>
[Collection("Engine")]
public sealed class OptionsTests
{
    [Fact]
    public void Choices_take_each_others_place_work_at_once_and_are_saved_even_by_closing_the_window()
    {
        using var game = new TestGame();
        var settings = game.Resolve<CSettings>();
        // Starts from a value that neither click below chooses, so Medium can come from the clicks
        // alone.
        settings.Quality.Value = EQuality.Low;
        game.Click("player");

        game.Click("quality/high");
        game.Click("quality/medium");
        Assert.Equal((EQuality.Medium, 1), (settings.Quality.Value, App.QualityLevel));
        Assert.Equal(["medium"], Marked("quality"));
        game.Click("frames/fps30");
        game.Click("showFps");
        game.Restart();

        // Asked for again, so that the values come from the restarted game and not from the object
        // held before.
        settings = game.Resolve<CSettings>();
        Assert.Equal((EQuality.Medium, EFpsLock.Fps30, true), (settings.Quality.Value, settings.FpsLock.Value, settings.ShowFps.Value));

        string[] Marked(string row) => [.. game.Run.Find<ToggleGroup>(row).Object.GetAllInChildren<Toggle>().Where(toggle => toggle.IsOn).Select(toggle => toggle.Name)];
    }

    [Fact]
    public void Another_language_is_spoken_from_the_next_start_on_if_the_player_agrees()
    {
        using var game = new TestGame();
        var settings = game.Resolve<CSettings>();
        settings.Language.Value = ELanguage.En;
        game.Click("player");

        game.Click("languages/cs");
        // Escape refuses the question: the mark must jump back to English and the setting stay as
        // it was.
        game.Run.Press(Key.Escape);
        game.Run.Run(1);
        Assert.Equal((true, false, ELanguage.En), (IsMarked("en"), IsMarked("cs"), settings.Language.Value));

        game.Click("languages/cs");
        game.Click("right");
        Assert.True(App.IsQuitting);
        game.Restart();
        Assert.Equal(ELanguage.Cs, game.Resolve<CSettings>().Language.Value);

        bool IsMarked(string language) => game.Run.Find<Toggle>($"languages/{language}").IsOn;
    }

    [Fact]
    public void A_player_is_deleted_after_two_questions_and_the_game_closes()
    {
        using var game = new TestGame();
        var before = game.Player.BaseInfo.PublicUid;
        game.Click("player");
        game.Click("profileTab");

        game.Click("delete");
        game.Click("left");
        Assert.False(App.IsQuitting);
        game.Click("delete");
        // A double click answers one question.
        var right = game.Run.Find<RectTransform>("table/right").WorldArea.Center;
        // Both clicks hit the same pixel 0.4 seconds apart. If the second one counted, it would
        // answer the next question too and the game would quit.
        game.Run.Click(right);
        game.Run.Run(0.4f);
        game.Run.Click(right);
        game.Run.Run(1);
        Assert.False(App.IsQuitting);
        game.Click("right");
        Assert.True(App.IsQuitting);

        game.Restart();
        Assert.NotEqual(before, game.Player.BaseInfo.PublicUid);
        Assert.True(game.Player.BaseInfo.IsNewPlayer);
    }
}
