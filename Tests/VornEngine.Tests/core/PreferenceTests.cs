/*
 * Checks that stored preferences read a bool strictly and report failures instead of throwing,
 * each test in lent folders.
 */
using Engine;

namespace VornEngine.Tests;

[Collection("Engine")]
public sealed class PreferenceTests : IDisposable
{
    private readonly LentFolders folders = new();

    public void Dispose() => folders.Dispose();

    [Fact]
    public void Only_the_number_one_is_true()
    {
        Assert.True(CPlayerPrefsX.GetBool("hint", true));
        Assert.True(CPlayerPrefsX.SetBool("hint", false));
        Assert.False(CPlayerPrefsX.GetBool("hint", true));
        CPlayerPrefsX.SetInt("hint", 2);
        Assert.False(CPlayerPrefsX.GetBool("hint"));
    }

    [Fact]
    public void A_value_that_cannot_be_stored_is_no_exception()
    {
        // A file now occupies the path of the data folder, so nothing can be stored below it.
        File.WriteAllText(Folders.Data, "a file where the folder should be");

        Assert.False(CPlayerPrefsX.SetString("name", "x"));
        Assert.False(CPlayerPrefsX.HasKey("name"));
    }
}
