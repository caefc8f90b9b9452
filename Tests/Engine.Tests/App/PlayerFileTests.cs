/*
 * Checks how the player's files are stored and read: preferences, the device id, texts beside the
 * game and file rights. LentFolders is there for the length of each test, and tests spoil or
 * replace the preference file on purpose. A restart of the static state stands for a new start of
 * the game, after which values must come from the file.
 */
using System.Text;

namespace Engine.Tests;

[Collection("Engine")]
public sealed class PlayerFileTests : IDisposable
{
    private readonly LentFolders folders = new();

    private string PreferenceFile => Path.Combine(Folders.Data, "Preferences.json");

    public void Dispose() => folders.Dispose();

    [Fact]
    public void Preferences_survive_a_restart_with_their_types()
    {
        // Looks like a date but has to come back as the very same text.
        Preferences.Set("name", "2024-01-02T03:04:05");
        Preferences.Set("step", 7);
        Preferences.Set("gone", 1);
        Preferences.Delete("gone");

        VornEngine.StaticState.Restart();

        Assert.Equal("2024-01-02T03:04:05", Preferences.GetString("name"));
        Assert.Equal(7, Preferences.GetInt("step"));
        Assert.Equal("none", Preferences.GetString("step", "none"));
        Assert.False(Preferences.Has("gone"));
    }

    [Theory]
    [InlineData("{\"step\": 7")]
    [InlineData("[1, 2]")]
    [InlineData("")]
    public void Damaged_preferences_are_set_aside_and_never_lost(string damaged)
    {
        SafeFile.Write(PreferenceFile, Encoding.UTF8.GetBytes(damaged));

        Assert.Equal(0, Preferences.GetInt("step"));
        // This write needs the place of the damaged file, whose content must survive under another
        // name.
        Preferences.Set("step", 1);

        var kept = Assert.Single(Directory.GetFiles(Folders.Data, "*.damaged"));
        Assert.Equal(damaged, File.ReadAllText(kept));
    }

    [Fact]
    public void A_failed_write_throws_and_keeps_the_old_value()
    {
        Preferences.Set("step", 1);
        File.Delete(PreferenceFile);
        Directory.CreateDirectory(PreferenceFile);    // a folder in the way: the file cannot be replaced

        Assert.ThrowsAny<SystemException>(() => Preferences.Set("step", 2));

        // The file is gone, so the 1 comes from memory, which the failed write must not have
        // changed.
        Assert.Equal(1, Preferences.GetInt("step"));
        Assert.Empty(Directory.GetFiles(Folders.Data, "*.new"));
    }

    [Fact]
    public void Two_games_of_one_player_keep_what_the_other_has_stored()
    {
        Preferences.Set("volume", 5);
        Preferences.Set("language", "en");
        SafeFile.Write(PreferenceFile, "\uFEFF{ \"volume\": 7, \"speed\": 2 }"u8);    // an editor may have put the mark before it

        // Setting one value takes in the file as it is now: volume becomes 7, speed appears, and
        // language is gone because the other game's file has none.
        Preferences.Set("step", 1);
        Assert.Equal((7, 2, 1, ""), (Preferences.GetInt("volume"), Preferences.GetInt("speed"), Preferences.GetInt("step"), Preferences.GetString("language")));

        // Cut off in the middle, so nothing can be taken from it; volume must be written again
        // from memory.
        File.WriteAllText(PreferenceFile, "{ \"volu");
        Preferences.Set("step", 2);
        VornEngine.StaticState.Restart();
        Assert.Equal((7, 2), (Preferences.GetInt("volume"), Preferences.GetInt("step")));
    }

    [Fact]
    public void Preferences_that_cannot_be_read_are_neither_missed_nor_overwritten()
    {
        Directory.CreateDirectory(PreferenceFile);    // as good as a file of somebody else

        Assert.Equal(3, Preferences.GetInt("step", 3));
        Assert.ThrowsAny<SystemException>(() => Preferences.Set("step", 1));
        // The id has its full length and stays the same even when the preference file cannot be
        // used.
        Assert.Equal(32, Device.Id.Length);
        Assert.Equal(Device.Id, Device.Id);
    }

    [Fact]
    public void Texts_beside_the_game_are_found_in_any_letter_case()
    {
        var usual = Folders.Game;
        Folders.Game = Folders.Data;
        SafeFile.Write(Path.Combine(Folders.Game, "Resources", "Scenes", "Start.xml"), "<scene/>"u8);

        Assert.Equal("<scene/>", Resources.Text("scenes/START"));
        // Letter case is forgiven, but the path must be complete.
        Assert.Null(Resources.Text("Start"));

        // Static, so it has to be set back for the tests that follow.
        Folders.Game = usual;
    }

    [Fact]
    public void Only_the_player_can_read_the_players_files()
    {
        // .NET cannot read Unix file modes on Windows.
        if (OperatingSystem.IsWindows())
            return;    // there the folder's rights do that

        SafeFile.Write(PreferenceFile, "x"u8);

        Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(PreferenceFile));
        Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute, File.GetUnixFileMode(Folders.Data));
    }
}
