/*
 * Checks the encrypted save files: reading them back, damage, wrong keys, type names hidden in the
 * JSON, and one markers file per player. Each test gets its own lent folders, freshly drawn keys
 * and a controller built from them. A saved text is JSON with a mark appended, encrypted with the
 * save key and followed by a second mark, and two tests build such a text by hand.
 */
using System.Text;
using Client;
using Engine;
using Newtonsoft.Json;
using VornEngine;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class SaveTests : IDisposable
{
    private readonly LentFolders folders = new();
    private readonly CCipherKeyMaterial keys = CCipherKeyMaterial.Draw();
    private readonly CSaveController saves;

    public SaveTests() => saves = new CSaveController(keys);

    /// <summary>
    /// Worked out at each use, because Folders.Data has to be read while the folders are lent.
    /// </summary>
    private static string SettingsFile => Path.Combine(Folders.Data, "Settings");

    public void Dispose() => folders.Dispose();

    /// <summary>
    /// The object field could take a value of any type, which makes it the place where a type named
    /// in the JSON would show.
    /// </summary>
    private sealed class Holder
    {
        public object? Any;
    }

    [Fact]
    public void Settings_survive_a_restart_and_cannot_be_read_by_others()
    {
        Assert.False(saves.Settings.Exists);
        saves.Settings.Save(new CSettingsData { Language = ELanguage.Cs, MusicVolume = 0.25f, ShowFps = true });

        // A new controller with the same keys plays the restart; the one with other keys below
        // must get null, not an exception.
        var loaded = new CSaveController(keys).Settings.Load()!;

        Assert.Equal((ELanguage.Cs, 0.25f, true), (loaded.Language, loaded.MusicVolume, loaded.ShowFps));
        Assert.DoesNotContain("Volume", File.ReadAllText(SettingsFile), StringComparison.Ordinal);
        Assert.Null(new CSaveController(CCipherKeyMaterial.Draw()).Settings.Load());
    }

    [Fact]
    public void A_damaged_file_is_kept_beside_the_new_one()
    {
        saves.Settings.Save(new CSettingsData { ShowFps = true });
        var text = File.ReadAllText(SettingsFile);
        // Replaces the four characters 40 to 43, so the length stays the same and only the content
        // is wrong.
        var damaged = text[..40] + "????" + text[44..];
        File.WriteAllText(SettingsFile, damaged);

        Assert.Null(saves.Settings.Load());
        saves.Settings.Save(new CSettingsData());

        Assert.False(saves.Settings.Load()!.ShowFps);
        // Exactly one damaged copy may exist, and it must hold the damaged text unchanged.
        Assert.Equal(damaged, File.ReadAllText(Assert.Single(Directory.GetFiles(Folders.Data, "Settings.*.damaged"))));
    }

    [Fact]
    public void Files_that_others_wrote_with_the_same_keys_can_be_read()
    {
        // The marks at both ends only count by their length.
        var json = JsonConvert.SerializeObject(new CMarkersData { ActiveMarkers = [3, 1] }) + new string('x', keys.R1.Length);
        // The first mark goes inside the encryption and the second outside. Both are filled with
        // other characters here, so loading may cut them off by length but not compare them.
        var text = CSaveEncryptor.Encrypt(json, keys.SaveKey) + new string('y', keys.R4.Length);

        Assert.Equal([3, 1], saves.MarkersData.Load(text)!.ActiveMarkers);
    }

    [Fact]
    public void A_file_cannot_choose_which_type_is_made()
    {
        const string Json = """{"Any":{"$type":"System.Text.StringBuilder, System.Private.CoreLib"}}""";
        // Real marks are used, so that the text is accepted and the "$type" entry is what gets
        // tested.
        var text = CSaveEncryptor.Encrypt(Json + keys.R1, keys.SaveKey) + keys.R4;

        Assert.IsNotType<StringBuilder>(new CSave<Holder>("Any", keys).Load(text)!.Any);
    }

    // The id comes from a server.
    [Theory]
    [InlineData("", "MarkersData_")]
    [InlineData("aB3-_x", "MarkersData_aB3-_x")]
    [InlineData("../../x", "MarkersData_%002E%002E%002F%002E%002E%002Fx")]
    public void Each_player_has_markers_of_their_own(string uid, string file)
    {
        // The id becomes part of the file name. Letters, digits, "-" and "_" stay; others turn
        // into "%" and four hex digits, "." into %002E and "/" into %002F, so "../../x" remains
        // one name inside the data folder.
        saves.Initialize(uid);
        saves.MarkersData.Save(new CMarkersData { ActiveMarkers = [2] });

        Assert.Equal([file], Directory.GetFiles(Folders.Data).Select(Path.GetFileName));
        saves.MarkersData.Delete();
        // Deleting a file that is already gone must not throw.
        saves.MarkersData.Delete();
        Assert.False(saves.MarkersData.Exists);
    }

    [Fact]
    public void A_key_that_the_cipher_refuses_gives_no_text_instead_of_an_exception()
    {
        Assert.Null(CSaveEncryptor.Encrypt("text", "short"));
        Assert.Null(CSaveDecryptor.Decrypt("dGV4dA==", "short"));
    }

    [Fact]
    public void An_empty_file_counts_as_none()
    {
        SafeFile.Write(SettingsFile, Encoding.UTF8.GetBytes(""));

        Assert.False(saves.Settings.Exists);
        Assert.Null(saves.Settings.Load());
    }
}
